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

    readonly Diary _diary = new();
    readonly Traveller _traveller;

    /// <summary>In the order in which they open.</summary>
    readonly Workplace[] _workplaces;

    /// <summary>Of each business that he knows, how long the next purchase there would take.</summary>
    readonly OrderedDictionary<Workplace, double> _secondsToNextPurchase = [];

    /// <summary>Where he is; null in the town.</summary>
    Workplace? _here;

    Workplace _goal;
    double _arrival, _lastOfferTime, _nextLook;
    bool _isNew;

    public WholeGameBot()
    {
        _traveller = new(_diary.Record);
        _workplaces =
        [
            new LaundryWorkplace(_traveller, FindSavings, _diary.Record), new CarpetWorkplace(FindSavings, _diary.Record),
            new CarWashWorkplace(_diary.Record),
        ];
        _here = _goal = _workplaces[0];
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
        var destination = Destination.Of(SceneController.activeSceneType);
        if (destination != (_here?.Destination ?? Destinations.Town)) Arrive(Array.Find(_workplaces, place => place.Destination == destination));
        if (_here == _goal && Clock.GameTime >= _nextLook)
        {
            _nextLook = Clock.GameTime + ChoicePause;
            _here.LookAbout();
            _goal = Choose(_here);
        }
        if (_here is not null && _here.RunErrand(hands)) return;
        if (_here is null || _here != _goal && _here.CanLeave) _traveller.Travel(hands, _goal.Destination);
        else _here.Work(hands);
    }

    /// <param name="place">Null for the town.</param>
    void Arrive(Workplace? place)
    {
        _here = place;
        if (place is null) return;
        _isNew = !_secondsToNextPurchase.ContainsKey(place);
        _diary.Record(place.Destination.Key, _isNew ? "opened" : "visited");
        _arrival = Clock.GameTime;
        foreach (var workplace in _workplaces) workplace.CloseBooks();
    }

    /// <summary>Where to be now.</summary>
    Workplace Choose(Workplace here)
    {
        var house = FindHouseToSaveFor();
        int? price = house?.HousePrice ?? here.FindNextPrice();
        int money = IdleInventory.Instance.state.GetCurrencyAmountBy(here.Destination.Money);
        _secondsToNextPurchase[here] = price is null ? double.PositiveInfinity
            : Math.Max(0, price.Value - money) / _diary.IncomePerSecond(here.Destination);
        if (house is not null) return money >= price ? house : here;
        if (IsBored) here.ChooseTreat(spareMoney: _secondsToNextPurchase[here] > PatienceSeconds ? money : 0);
        double visit = Clock.GameTime - _arrival;
        if (!here.Destination.HasQuests && visit > QuestWaitSeconds && QuestTracker.Instance.IsThereAnyCompletedQuest())
            return Array.Find(_workplaces, static place => place.Destination.HasQuests)!;
        bool isOffered = price is not null && !(here.IsSoldInTown(price.Value) && money >= price);
        if (isOffered) _lastOfferTime = Clock.GameTime;
        bool isDone = Clock.GameTime > Math.Max(_lastOfferTime, _arrival) + GlanceSeconds;
        double wait = SecondsToNextPurchaseIn(here);
        bool isDull = isDone || isOffered && !_isNew && visit > GlanceSeconds
            && wait > (IsBored ? PatienceSeconds - _diary.WaitSeconds : PatienceSeconds);
        var other = _secondsToNextPurchase.Keys.Where(place => place != here).DefaultIfEmpty(here).MinBy(SecondsToNextPurchaseIn)!;
        if (visit < LeastVisitSeconds && !(isDull && double.IsFinite(SecondsToNextPurchaseIn(other)))) return here;
        return isDone || isOffered && SecondsToNextPurchaseIn(other) + WaySeconds < wait ? other : here;
    }

    /// <summary>Clothes are for times in which there is nothing else to buy.</summary>
    bool IsBored => _diary.WaitSeconds > BoredomSeconds;

    double SecondsToNextPurchaseIn(Workplace place) => IsBored && place.MoneyMissingForTreat is { } missing
        ? Math.Min(_secondsToNextPurchase[place], missing / _diary.IncomePerSecond(place.Destination)) : _secondsToNextPurchase[place];

    int FindSavings() => FindHouseToSaveFor()?.HousePrice ?? 0;

    /// <summary>The next business, once it is for sale and if it is paid with what he earns here.</summary>
    Workplace? FindHouseToSaveFor() =>
        Array.Find(_workplaces, IsForSale) is { } next && next.Destination.House!.cost.currency == _here?.Destination.Money ? next : null;

    bool IsForSale(Workplace place) =>
        !_secondsToNextPurchase.ContainsKey(place) && place.SoldAfter is { } building && BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id);
}
