namespace Quenvar.Playthrough;

/// <summary>The laundry in a whole game. Only here he gets rewards, gifts and clothes.</summary>
sealed class LaundryWorkplace : Workplace
{
    const float QuestPriceScale = 1.5f;

    readonly Traveller _traveller;
    readonly Func<int> _findSavings;
    readonly QuestClaimer _quests = new();
    readonly GiftTaker _gifts;
    readonly WardrobeShopper _wardrobe;
    readonly LaundryBot _player;

    /// <param name="traveller">Knows what the pet salon costs, which stands in the town.</param>
    /// <param name="findSavings">Finds how much he is saving for a house; 0 if he isn't.</param>
    /// <param name="note">Hears of each thing that he gets, and how.</param>
    public LaundryWorkplace(Traveller traveller, Func<int> findSavings, Action<string, string> note) : base(Businesses.Laundry)
    {
        _traveller = traveller;
        _findSavings = findSavings;
        _gifts = new(note);
        _wardrobe = new(note);
        _player = new(takesFreeOffers: true, note) { Wish = FindWish };
    }

    public override int? MoneyMissingForTreat => _wardrobe.MissingMoney;

    public override int? FindNextPrice() =>
        AvailableOffers.FindCheapest() is { } offer && !(_traveller.SalonPrice < offer.Price) ? offer.Price : _traveller.SalonPrice;

    public override bool IsSoldInTown(int price) => price == _traveller.SalonPrice;

    public override void LookAbout() => _gifts.CheckForGift();

    public override void ChooseTreat(int spareMoney)
    {
        if (PersistManager.Instance.IsOnboardingDone) _wardrobe.Choose(spareMoney);
    }

    public override bool RunErrand(PlayerHands hands)
    {
        if (_quests.IsWanted) _quests.Claim(hands);
        else if (_gifts.IsWanted) _gifts.Take(hands);
        else if (_wardrobe.IsWanted) _wardrobe.Buy(hands);
        else return false;
        return true;
    }

    public override void Work(PlayerHands hands) => _player.Play(hands);

    /// <summary>Whoever saves for a house buys nothing else. What a quest asks for is worth a little more than the cheapest thing.</summary>
    AvailableOffer? FindWish()
    {
        if (_findSavings() is > 0 and var savings) return new(savings, default);
        var wish = QuestClaimer.FindWish();
        return wish is not null && wish.Price <= AvailableOffers.FindCheapest()!.Price * QuestPriceScale ? wish : null;
    }
}
