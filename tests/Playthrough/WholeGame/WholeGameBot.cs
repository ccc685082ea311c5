namespace Quenvar.Playthrough;

/// <summary>
/// Plays all of the game like a sensible person: begins in the laundry, saves for the next business as soon as it is for sale, and from then on goes
/// where the next thing can be bought soonest, and home now and then for the rewards of quests.
/// </summary>
sealed class WholeGameBot : Bot
{
    /// <summary>In seconds. Nobody runs off at once, unless he knows the place and has to save for long; and the way takes its time, too.</summary>
    const double LeastVisitSeconds = 150, GlanceSeconds = 15, PatienceSeconds = 150, WaySeconds = 30, BoredomSeconds = 90, QuestWaitSeconds = 15 * 60,
        ChoicePause = 5;

    const float QuestPriceScale = 1.5f;

    readonly Diary _diary = new();
    readonly Traveller _traveller;
    readonly QuestClaimer _quests = new();
    readonly GiftTaker _gifts;
    readonly WardrobeShopper _wardrobe;
    readonly LaundryBot _laundry;

    /// <summary>Of each business that he knows, how long the next purchase there would take.</summary>
    readonly OrderedDictionary<Business, double> _secondsToNextPurchase = [];

    Business _business = Businesses.Laundry, _goal = Businesses.Laundry;
    CarpetBot? _carpets;
    CarWashBot? _carWash;
    double _arrival, _lastOfferTime, _nextLook;
    bool _isNew;

    public WholeGameBot()
    {
        _traveller = new(_diary.Record);
        _gifts = new(_diary.Record);
        _wardrobe = new(_diary.Record);
        _laundry = new(takesFreeOffers: true, _diary.Record) { Wish = FindWish };
    }

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("bought", _diary.Purchases), ("quests_claimed", _diary.ClaimedQuests), ("longest_wait_minutes", (float)(_diary.LongestWaitSeconds / 60)),
    ];

    public override void Play(PlayerHands hands)
    {
        hands.Hold(Key.Space, false);
        if (!CanPlay || !QuestTracker.Instance.HasBeenInitialized)
        {
            hands.Stick = default;
            return;
        }
        _diary.Update();
        if (Business.Of(SceneController.activeSceneType) is var business && business != _business) Arrive(business);
        if (_goal == _business && Clock.GameTime >= _nextLook)
        {
            _nextLook = Clock.GameTime + ChoicePause;
            _goal = Choose();
            if (_business == Businesses.Laundry) _gifts.CheckForGift();
        }
        if (_business == Businesses.Laundry && _quests.IsWanted) _quests.Claim(hands);
        else if (_business == Businesses.Laundry && _gifts.IsWanted) _gifts.Take(hands);
        else if (_business == Businesses.Laundry && _wardrobe.IsWanted) _wardrobe.Buy(hands);
        else if (_goal != _business && !GoldenCarpetBreaker.IsPlayerThere) _traveller.Travel(hands, _goal);
        else if (_business == Businesses.Carpet) _carpets!.Play(hands);
        else if (_business == Businesses.CarWash) _carWash!.Play(hands);
        else _laundry.Play(hands);
    }

    void Arrive(Business business)
    {
        _business = business;
        if (business == Businesses.Town) return;
        _isNew = !_secondsToNextPurchase.ContainsKey(business);
        _diary.Record(business.Key, _isNew ? "opened" : "visited");
        _arrival = Clock.GameTime;
        _carpets?.CloseBooks();
        _carWash?.CloseBooks();
        _carpets = new(note: _diary.Record);
        _carWash = new(note: _diary.Record);
    }

    /// <summary>Where to be now.</summary>
    Business Choose()
    {
        var next = NextHouse();
        _carpets?.Savings = next == Businesses.CarWash ? next.House!.cost.amount : 0;
        int? price = next is not null && next.House!.cost.currency == _business.Money ? next.House.cost.amount : NextPrice();
        int money = IdleInventory.Instance.state.GetCurrencyAmountBy(_business.Money);
        _secondsToNextPurchase[_business] = price is null ? double.PositiveInfinity
            : Math.Max(0, price.Value - money) / _diary.IncomePerSecond(_business);
        if (next is not null && next.House!.cost.currency == _business.Money) return money >= price ? next : _business;
        if (_business == Businesses.Laundry && PersistManager.Instance.IsOnboardingDone && IsBored)
            _wardrobe.Choose(spareMoney: _secondsToNextPurchase[_business] > PatienceSeconds ? money : 0);
        double visit = Clock.GameTime - _arrival;
        if (_business != Businesses.Laundry && visit > QuestWaitSeconds && QuestTracker.Instance.IsThereAnyCompletedQuest())
            return Businesses.Laundry;
        bool isOffered = price is not null && !(IsForSalon(price) && money >= price);
        if (isOffered) _lastOfferTime = Clock.GameTime;
        bool isDone = Clock.GameTime > Math.Max(_lastOfferTime, _arrival) + GlanceSeconds;
        double wait = SecondsToNextPurchaseIn(_business);
        bool isDull = isDone || isOffered && !_isNew && visit > GlanceSeconds
            && wait > (IsBored ? PatienceSeconds - _diary.WaitSeconds : PatienceSeconds);
        var other = _secondsToNextPurchase.Keys.Where(business => business != _business).DefaultIfEmpty(_business).MinBy(SecondsToNextPurchaseIn)!;
        if (visit < LeastVisitSeconds && !(isDull && double.IsFinite(SecondsToNextPurchaseIn(other)))) return _business;
        return isDone || isOffered && SecondsToNextPurchaseIn(other) + WaySeconds < wait ? other : _business;
    }

    /// <summary>Clothes are for times in which there is nothing else to buy.</summary>
    bool IsBored => _diary.WaitSeconds > BoredomSeconds;

    double SecondsToNextPurchaseIn(Business business) => business == Businesses.Laundry && IsBored && _wardrobe.MissingMoney is { } missing
        ? Math.Min(_secondsToNextPurchase[business], missing / _diary.IncomePerSecond(business)) : _secondsToNextPurchase[business];

    int? NextPrice() =>
        _business == Businesses.Carpet ? CarpetBot.NextPrice : _business == Businesses.CarWash ? CarWashShopper.NextPrice
        : AvailableOffers.FindCheapest() is { } offer && !(_traveller.SalonPrice < offer.Price) ? offer.Price : _traveller.SalonPrice;

    /// <summary>It is paid with the laundry's money, but stands in the town.</summary>
    bool IsForSalon(int? price) => _business == Businesses.Laundry && price == _traveller.SalonPrice;

    /// <summary>The business that is for sale.</summary>
    Business? NextHouse() =>
        !_secondsToNextPurchase.ContainsKey(Businesses.Carpet) ? IsBought(Buildings.ThirdWashingMachine) ? Businesses.Carpet : null
        : !_secondsToNextPurchase.ContainsKey(Businesses.CarWash) && IsBought(Buildings.VipArea) ? Businesses.CarWash : null;

    static bool IsBought(BuildingItem building) => BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id);

    /// <summary>Whoever saves for a house buys nothing else. What a quest asks for is worth a little more than the cheapest thing.</summary>
    AvailableOffer? FindWish()
    {
        if (NextHouse() == Businesses.Carpet) return new(Buildings.CarpetHouse.cost.amount, default);
        var wish = QuestClaimer.FindWish();
        return wish is not null && wish.Price <= AvailableOffers.FindCheapest()!.Price * QuestPriceScale ? wish : null;
    }
}
