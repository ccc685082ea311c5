namespace Quenvar.Playthrough;

/// <summary>
/// Plays all of the game like a sensible person: begins in the laundry, saves for the next business as soon as it is for sale, and from then on goes
/// where the next thing can be bought soonest, and home now and then for the rewards of quests.
/// </summary>
sealed class WholeGameBot : Bot
{
    /// <summary>Nobody runs off at once, unless he knows the place and has to save for long; and the way takes its time, too.</summary>
    const double LeastVisitSeconds = 150, GlanceSeconds = 15, PatienceSeconds = 150, WaySeconds = 30,
        BoredomSeconds = 90, QuestWaitSeconds = 15 * 60, ChoicePause = 5;

    const float QuestPriceScale = 1.5f;

    readonly Diary _diary = new();
    readonly Traveller _traveller;
    readonly QuestClaimer _quests = new();
    readonly GiftTaker _gifts;
    readonly WardrobeShopper _wardrobe;
    readonly LaundryBot _laundry;

    /// <summary>Of each business that he knows, how long the next purchase there would take.</summary>
    readonly OrderedDictionary<Destination, double> _secondsToNextPurchase = [];

    Destination _destination = Destinations.Laundry, _goal = Destinations.Laundry;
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
        if (Destination.Of(SceneController.activeSceneType) is var destination && destination != _destination) Arrive(destination);
        if (_goal == _destination && Clock.GameTime >= _nextLook)
        {
            _nextLook = Clock.GameTime + ChoicePause;
            _goal = Choose();
            if (_destination == Destinations.Laundry) _gifts.CheckForGift();
        }
        if (_destination == Destinations.Laundry && _quests.IsWanted) _quests.Claim(hands);
        else if (_destination == Destinations.Laundry && _gifts.IsWanted) _gifts.Take(hands);
        else if (_destination == Destinations.Laundry && _wardrobe.IsWanted) _wardrobe.Buy(hands);
        else if (_goal != _destination && !GoldenCarpetBreaker.IsPlayerThere) _traveller.Travel(hands, _goal);
        else if (_destination == Destinations.Carpet) _carpets!.Play(hands);
        else if (_destination == Destinations.CarWash) _carWash!.Play(hands);
        else _laundry.Play(hands);
    }

    void Arrive(Destination destination)
    {
        _destination = destination;
        if (destination == Destinations.Town) return;
        _isNew = !_secondsToNextPurchase.ContainsKey(destination);
        _diary.Record(destination.Key, _isNew ? "opened" : "visited");
        _arrival = Clock.GameTime;
        _carpets?.CloseBooks();
        _carWash?.CloseBooks();
        _carpets = new(note: _diary.Record);
        _carWash = new(note: _diary.Record);
    }

    /// <summary>Where to be now.</summary>
    Destination Choose()
    {
        var next = NextHouse();
        _carpets?.Savings = next == Destinations.CarWash ? next.House!.cost.amount : 0;
        int? price = next is not null && next.House!.cost.currency == _destination.Money ? next.House.cost.amount : NextPrice();
        int money = IdleInventory.Instance.state.GetCurrencyAmountBy(_destination.Money);
        _secondsToNextPurchase[_destination] = price is null ? double.PositiveInfinity
            : Math.Max(0, price.Value - money) / _diary.IncomePerSecond(_destination);
        if (next is not null && next.House!.cost.currency == _destination.Money) return money >= price ? next : _destination;
        if (_destination == Destinations.Laundry && PersistManager.Instance.IsOnboardingDone && IsBored)
            _wardrobe.Choose(spareMoney: _secondsToNextPurchase[_destination] > PatienceSeconds ? money : 0);
        double visit = Clock.GameTime - _arrival;
        if (_destination != Destinations.Laundry && visit > QuestWaitSeconds && QuestTracker.Instance.IsThereAnyCompletedQuest())
            return Destinations.Laundry;
        bool isOffered = price is not null && !(IsForSalon(price) && money >= price);
        if (isOffered) _lastOfferTime = Clock.GameTime;
        bool isDone = Clock.GameTime > Math.Max(_lastOfferTime, _arrival) + GlanceSeconds;
        double wait = SecondsToNextPurchaseIn(_destination);
        bool isDull = isDone || isOffered && !_isNew && visit > GlanceSeconds
            && wait > (IsBored ? PatienceSeconds - _diary.WaitSeconds : PatienceSeconds);
        var other = _secondsToNextPurchase.Keys.Where(destination => destination != _destination).DefaultIfEmpty(_destination)
            .MinBy(SecondsToNextPurchaseIn)!;
        if (visit < LeastVisitSeconds && !(isDull && double.IsFinite(SecondsToNextPurchaseIn(other)))) return _destination;
        return isDone || isOffered && SecondsToNextPurchaseIn(other) + WaySeconds < wait ? other : _destination;
    }

    /// <summary>Clothes are for times in which there is nothing else to buy.</summary>
    bool IsBored => _diary.WaitSeconds > BoredomSeconds;

    double SecondsToNextPurchaseIn(Destination destination) => destination == Destinations.Laundry && IsBored && _wardrobe.MissingMoney is { } missing
        ? Math.Min(_secondsToNextPurchase[destination], missing / _diary.IncomePerSecond(destination)) : _secondsToNextPurchase[destination];

    int? NextPrice() =>
        _destination == Destinations.Carpet ? CarpetBot.NextPrice : _destination == Destinations.CarWash ? CarWashShopper.NextPrice
        : AvailableOffers.FindCheapest() is { } offer && !(_traveller.SalonPrice < offer.Price) ? offer.Price : _traveller.SalonPrice;

    /// <summary>It is paid with the laundry's money, but stands in the town.</summary>
    bool IsForSalon(int? price) => _destination == Destinations.Laundry && price == _traveller.SalonPrice;

    /// <summary>The business that is for sale.</summary>
    Destination? NextHouse() =>
        !_secondsToNextPurchase.ContainsKey(Destinations.Carpet) ? IsBought(Buildings.ThirdWashingMachine) ? Destinations.Carpet : null
        : !_secondsToNextPurchase.ContainsKey(Destinations.CarWash) && IsBought(Buildings.VipArea) ? Destinations.CarWash : null;

    static bool IsBought(BuildingItem building) => BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id);

    /// <summary>Whoever saves for a house buys nothing else. What a quest asks for is worth a little more than the cheapest thing.</summary>
    AvailableOffer? FindWish()
    {
        if (NextHouse() == Destinations.Carpet) return new(Buildings.CarpetHouse.cost.amount, default);
        var wish = QuestClaimer.FindWish();
        return wish is not null && wish.Price <= AvailableOffers.FindCheapest()!.Price * QuestPriceScale ? wish : null;
    }
}
