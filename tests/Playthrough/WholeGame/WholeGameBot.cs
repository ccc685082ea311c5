namespace Quenvar.Playthrough;

/// <summary>
/// Plays all of the game like a sensible person: begins in the laundry, saves for the next business as soon as it is for sale, and from then on goes
/// where the next thing can be bought soonest, and home now and then for the rewards of quests.
/// </summary>
sealed class WholeGameBot : Bot
{
    const double SecondsBetweenChoices = 5, BoredomSeconds = 90, QuestWaitSeconds = 15 * 60;

    /// <summary>Nobody runs off at once, unless he knows the place and has to save for long; and the way takes its time, too.</summary>
    const double MinVisitSeconds = 150, GlanceSeconds = 15, PatienceSeconds = 150, WaySeconds = 30;

    /// <summary>How long he works in the laundry when he has all: only then everything there is at work at once.</summary>
    const double LastVisitSeconds = 6 * 60;

    readonly Diary _diary = new();
    readonly Traveller _traveller;

    /// <summary>In the order in which they open.</summary>
    readonly Workplace[] _workplaces;

    /// <summary>Of each business that he knows, how long the next purchase there would take.</summary>
    readonly OrderedDictionary<Workplace, double> _secondsToNextPurchase = [];

    /// <summary>Where he is; null in the town.</summary>
    Workplace? _here;

    Workplace _goal;
    double _arrivalTime, _lastOfferTime, _nextChoiceTime;
    bool _isFirstVisit;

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

    public override bool IsDone => HasAll && _here == _workplaces[0] && VisitSeconds > LastVisitSeconds;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("bought", _diary.Purchases), ("quests_claimed", _diary.ClaimedQuests), ("longest_wait_minutes", (float)(_diary.LongestWaitSeconds / 60)),
        ("waits_above_3_minutes", _diary.LongWaits), ("minutes_since_purchase", (float)(_diary.SecondsSincePurchase / 60)),
    ];

    public override void Play(PlayerHands hands)
    {
        hands.Hold(Key.Space, held: false);
        if (!CanPlay || !QuestTracker.Instance.HasBeenInitialized)
        {
            hands.Stick = default;
            return;
        }
        _diary.Update();
        if (PopupShopper.Decline(hands)) return;
        var business = Business.Of(SceneController.activeSceneType);
        if (business != (_here?.Business ?? Businesses.Town)) Arrive(Array.Find(_workplaces, place => place.Business == business));
        if (_here == _goal && Clock.GameTime >= _nextChoiceTime)
        {
            _nextChoiceTime = Clock.GameTime + SecondsBetweenChoices;
            _here.LookAbout();
            _goal = ChooseGoal(_here);
        }
        if (_here is not null && _here.RunErrand(hands)) return;
        if (_here is null || _here != _goal && _here.CanLeave) _traveller.Travel(hands, _goal.Business);
        else _here.Work(hands);
    }

    /// <param name="place">Null for the town.</param>
    void Arrive(Workplace? place)
    {
        _here = place;
        if (place is null) return;
        _isFirstVisit = !_secondsToNextPurchase.ContainsKey(place);
        _diary.Record(place.Business.Key, _isFirstVisit ? "opened" : "visited");
        _arrivalTime = Clock.GameTime;
        foreach (var workplace in _workplaces) workplace.CloseBooks();
    }

    /// <summary>Decides where to be now.</summary>
    Workplace ChooseGoal(Workplace here)
    {
        int money = IdleInventory.Instance.state.GetCurrencyAmountBy(here.Business.Money);
        if (FindHouseToSaveFor() is { } next)
        {
            RememberWait(here, next.HousePrice - money);
            return money >= next.HousePrice ? next : here;
        }
        int? price = here.FindNextPrice();
        RememberWait(here, price - money);
        if (HasAll) return _workplaces[0];
        if (IsBored) here.ChooseTreat(spareMoney: _secondsToNextPurchase[here] > PatienceSeconds ? money : 0);
        if (IsMissingRewards(here)) return Array.Find(_workplaces, static place => place.Business.HasQuests)!;
        var other = _secondsToNextPurchase.Keys.Where(place => place != here).DefaultIfEmpty(here).MinBy(SecondsToNextPurchaseIn)!;
        // What is sold in town he buys in passing, so once he has the money for it nothing keeps him.
        bool isOffered = price is not null && !(money >= price && here.IsSoldInTown(price.Value));
        if (isOffered) _lastOfferTime = Clock.GameTime;
        return (isOffered ? IsWorthTheWay(here, other) : HasSeenAll(other)) ? other : here;
    }

    /// <param name="missingMoney">What he still has to earn for the next thing; null if there is none.</param>
    void RememberWait(Workplace here, int? missingMoney) => _secondsToNextPurchase[here] =
        missingMoney is { } missing ? Math.Max(0, missing) / _diary.IncomePerSecond(here.Business) : double.PositiveInfinity;

    /// <summary>Rewards wait where quests are claimed, but nobody runs there for each one.</summary>
    bool IsMissingRewards(Workplace here) =>
        !here.Business.HasQuests && VisitSeconds > QuestWaitSeconds && QuestTracker.Instance.IsThereAnyCompletedQuest();

    /// <summary>With something to earn for he only goes where he can buy sooner, and not at once unless the wait is too long.</summary>
    bool IsWorthTheWay(Workplace here, Workplace other)
    {
        double waitSeconds = SecondsToNextPurchaseIn(here);
        return (VisitSeconds >= MinVisitSeconds || IsTooLong(waitSeconds)) && SecondsToNextPurchaseIn(other) + WaySeconds < waitSeconds;
    }

    /// <summary>A new business is interesting enough for a whole visit. Once he is bored, the time since his last purchase counts, too.</summary>
    bool IsTooLong(double waitSeconds) =>
        !_isFirstVisit && VisitSeconds > GlanceSeconds && waitSeconds > PatienceSeconds - (IsBored ? _diary.WaitSeconds : 0);

    /// <summary>More may come on offer, so he looks about for a moment; for a whole visit if the other place has nothing, either.</summary>
    bool HasSeenAll(Workplace other) => Clock.GameTime > Math.Max(_lastOfferTime, _arrivalTime) + GlanceSeconds
        && (VisitSeconds >= MinVisitSeconds || double.IsFinite(SecondsToNextPurchaseIn(other)));

    /// <summary>He has every building, and no business has anything left to sell.</summary>
    bool HasAll => _secondsToNextPurchase.Count == _workplaces.Length && !_secondsToNextPurchase.Values.Any(double.IsFinite)
        && !Diary.BuildingsLeft.Any();

    double VisitSeconds => Clock.GameTime - _arrivalTime;

    /// <summary>Treats such as clothes are for times in which there is nothing else to buy.</summary>
    bool IsBored => _diary.WaitSeconds > BoredomSeconds;

    double SecondsToNextPurchaseIn(Workplace place) => IsBored && place.MoneyMissingForTreat is { } missing
        ? Math.Min(_secondsToNextPurchase[place], missing / _diary.IncomePerSecond(place.Business)) : _secondsToNextPurchase[place];

    int FindSavings() => FindHouseToSaveFor()?.HousePrice ?? 0;

    /// <summary>The next business, once it is for sale and if it is paid with what he earns here.</summary>
    Workplace? FindHouseToSaveFor() =>
        Array.Find(_workplaces, IsForSale) is { } next && next.Business.House!.cost.currency == _here?.Business.Money ? next : null;

    bool IsForSale(Workplace place) =>
        !_secondsToNextPurchase.ContainsKey(place) && place.SoldAfter is { } building && BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id);
}
