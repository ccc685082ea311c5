using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>What the player has seen of one kind of offer, as it is saved.</summary>
public sealed class RewardOfferData
{
    public bool didShown, didCamTransitionShown;
}

/// <summary>
/// Lets the offers of a business come and go once the player has had his first lesson: most on a timer of their own, rides one after the other,
/// and lasting ones from then on. They come near the player, and few at a time. All timers begin anew with every visit, but for the mystery
/// box's, which the player sees counting. The scene brings the offers and binds the end of the lesson and what the offers tell of their appearance.
/// </summary>
public sealed class RewardOfferManager : Component, ISaveData
{
    const string Key = "RewardTutorials";
    const float FocusSeconds = 1.2f;
    const int FocusPriority = 7;

    /// <summary>What appears nearer than that is seen without the camera's help.</summary>
    const float MinDistanceToShowCamera = 11.5f;

    static readonly Wait Retry = Wait.Seconds(3);

    /// <summary>Nobody sees the camera travel behind an open window.</summary>
    static readonly Wait Attention = Wait.Until(static () => !Ui.HasWindow);

    /// <summary>When the announced offer comes, in game time: its countdown runs on while the player is elsewhere. None before the first.</summary>
    static double? s_promisedTime;

    public readonly Dictionary<RewardOfferType, RewardOffer> _rewardOffers = [];

    public RoomSpawnPoint roomSpawnPoint = null!;

    /// <summary>Who would use what can be ridden.</summary>
    public PlayerBrain rider = null!;

    public PlayersRoom playersRoom = null!;

    /// <summary>The mystery box's countdown on the screen.</summary>
    public MysteryTimer? mysteryTimer;

    /// <summary>By the name of the kind.</summary>
    public Dictionary<string, RewardOfferData> persistData = [];

    /// <summary>Offers that can be seen.</summary>
    public int currentRewardedCount;

    readonly Dictionary<RewardOfferType, Routine> _timers = [];
    Routine? _rideableTimer;
    int _currentRideableOrder;
    bool _isWaitingRideable, _hasOfferedRide;

    static RewardOfferManager() => Statics.OnReset(() => s_promisedTime = null);

    public string DataKey => Key;

    static bool ShouldSuperWorkerOffered => IdleInventory.WorkerCount >= GameManager.configs.superWorkerShowAfterWorker;

    public bool TryGetRewardOffer(RewardOfferType type, [NotNullWhen(true)] out RewardOffer? offer) => _rewardOffers.TryGetValue(type, out offer);

    /// <summary>Takes an offer away and lets it come again after its usual pause.</summary>
    public void RestartOfferBy(RewardOfferType type)
    {
        if (!TryGetRewardOffer(type, out var offer)) return;
        offer.Show(false);
        StartOfferRoutine(offer, offer.repeatDuration);
    }

    /// <summary>Lets an offer come every so many seconds from now on.</summary>
    public void SetPause(RewardOfferType type, float seconds)
    {
        if (!TryGetRewardOffer(type, out var offer)) return;
        offer.spawnDuration = offer.repeatDuration = seconds;
        StartOfferRoutine(offer, seconds);
    }

    /// <summary>Accepts an offer on the player's behalf.</summary>
    public void EarnRewardedForFree(RewardOfferType type)
    {
        if (!TryGetRewardOffer(type, out var offer)) return;
        if (_timers.ContainsKey(type)) StartOfferRoutine(offer, offer.repeatDuration);
        offer.Show(true);
        offer.rewardPopupZone.onRewardComplete.Raise();
    }

    /// <summary>Hears +1 from an offer that appears and -1 from one that goes.</summary>
    public void OnRewardShowed(int value) => currentRewardedCount += value;

    public void OnOnboardingDone() => Begin(isFirstLoad: false);

    /// <summary>The player has got off.</summary>
    public void OnUsingFinished(RewardOfferType type)
    {
        if (!TryGetRewardOffer(type, out var offer) || !offer.isRideable) return;
        StartRides(afterUseFinished: true);
    }

    public void LoadData() => persistData = SaveStore.LoadSafely(Key, IdleFiles.Offers, persistData);

    /// <summary>After a repair the camera leaves the player alone: he may have seen everything.</summary>
    public void SaveData()
    {
        bool isClean = SaveStore.SaveSafely(Key, IdleFiles.Offers, persistData, beforeRetry: () =>
        {
            foreach (var type in Enum.GetValues<RewardOfferType>()) SeenOf(type).didCamTransitionShown = true;
        });
        if (!isClean) AnalyticsManager.Instance.SendBugFixEvent(IdleFiles.Offers);
    }

    protected override void OnStart()
    {
        LoadData();
        bool hasLearnt = PersistManager.Instance.IsOnboardingDone;
        foreach (var (type, offer) in _rewardOffers)
        {
            SetDurations(type, offer);
            offer.Init(type, RewardOfferComplete);
            offer.Show(isActive: hasLearnt && offer.isNoneConsumable);
        }
        if (hasLearnt) Begin(isFirstLoad: true);
    }

    static void SetDurations(RewardOfferType type, RewardOffer offer)
    {
        var configs = GameManager.configs;
        (offer.spawnDuration, offer.repeatDuration) = type switch
        {
            RewardOfferType.MoneyBag => (configs.moneyBagShowDelay, configs.moneyBagRepeatTime),
            RewardOfferType.SuperWorker => (configs.superWorkerShowDelay, configs.superWorkerRepeatTime),
            RewardOfferType.MysteryBox => (configs.mysteryBoxShowDelay, configs.mysteryBoxRepeatTime),
            RewardOfferType.CarpetMoneyBag => (configs.carpetMoneyShowDelay, configs.carpetMoneyRepeatTime),
            RewardOfferType.CarpetSpeedBoost => (configs.carpetSpeedBoostShowDelay, configs.carpetSpeedBoostRepeatTime),
            RewardOfferType.GoldenCarpet => (configs.goldenCarpetShowDelay, configs.goldenCarpetRepeatTime),
            RewardOfferType.CapacityHand => (0, configs.glovesRepeatTime),
            _ => (offer.spawnDuration, offer.repeatDuration),
        };
    }

    void Begin(bool isFirstLoad)
    {
        SetNoneConsumables(isFirstLoad);
        foreach (var offer in _rewardOffers.Values)
            if (!offer.isNoneConsumable && !offer.isRideable) SetNoneRideable(offer);
        StartRides(afterUseFinished: false);
    }

    /// <summary>Lasting offers appear; each new one is shown to the player, unless he is led to it in another way.</summary>
    void SetNoneConsumables(bool isFirstLoad)
    {
        foreach (var offer in _rewardOffers.Values)
        {
            if (!offer.isNoneConsumable) continue;
            offer.Show(true);
            bool isSeenLater = offer.type == RewardOfferType.Slapper || offer.type == RewardOfferType.Cashier && GameManager.configs.hasCashierDemo;
            if (!isFirstLoad && !isSeenLater && IsNew(offer.type)) ShowRewarded(offer);
        }
    }

    void SetNoneRideable(RewardOffer offer)
    {
        if (offer.type == RewardOfferType.SuperWorker && !ShouldSuperWorkerOffered) return;
        if (offer.type == RewardOfferType.CapacityHand)
        {
            if (!GameManager.configs.hasGloves) return;
            if (offer.room is var room && room && !room.IsUnlocked)
            {
                room.onUnlocked.Add(() => StartOfferRoutine(offer, offer.spawnDuration));
                return;
            }
        }
        StartOfferRoutine(offer, offer.IsAnnounced && s_promisedTime is { } time ? (float)Math.Max(0, time - Clock.GameTime) : offer.spawnDuration);
    }

    void StartOfferRoutine(RewardOffer offer, float delay)
    {
        if (_timers.Remove(offer.type, out var running)) running.Stop();
        _timers[offer.type] = StartRoutine(SetOfferTimer(offer, delay));
    }

    /// <summary>An offer that is being read stays until its next turn.</summary>
    IEnumerator SetOfferTimer(RewardOffer offer, float delay)
    {
        var stay = Wait.Seconds(GameManager.configs.rewardOfferHideTime);
        for (; ; delay = offer.repeatDuration)
        {
            if (offer.IsAnnounced) Announce(delay);
            yield return Wait.Seconds(delay);
            yield return Attention;
            // Nothing comes that can't be had, unless it was promised.
            if (!offer.IsAnnounced && !offer.rewardPopupZone.IsWithinReach || !TryShow(offer)) continue;
            yield return stay;
            if (!IsBeingRead(offer)) offer.Show(false);
        }
    }

    void Announce(float delay)
    {
        s_promisedTime = Clock.GameTime + delay;
        if (mysteryTimer) mysteryTimer.StartTimer(delay);
    }

    void StartRides(bool afterUseFinished)
    {
        _isWaitingRideable = true;
        _rideableTimer?.Stop();
        foreach (var offer in _rewardOffers.Values)
            if (offer.isRideable) offer.Show(false);
        _rideableTimer = StartRoutine(SetRideableTimer(afterUseFinished));
    }

    /// <summary>One ride after the other, until one is taken.</summary>
    IEnumerator SetRideableTimer(bool afterUseFinished)
    {
        var configs = GameManager.configs;
        var rides = configs.rideableOrders.FindAll(_rewardOffers.ContainsKey);
        if (rides.Count == 0) yield break;
        Wait pause = Wait.Seconds(configs.rideableRepeatTime), stay = Wait.Seconds(configs.rewardOfferHideTime);
        if (afterUseFinished) yield return pause;
        while (_isWaitingRideable)
        {
            if (!_hasOfferedRide) yield return Wait.Seconds(configs.rideableSpawnTime);
            yield return Attention;
            _hasOfferedRide = true;
            var offer = _rewardOffers[rides[_currentRideableOrder % rides.Count]];
            bool isRiding = rider.IsOnRideable || PersistManager.Instance.PlayerOnInfiniteRideable;
            bool isWithinReach = offer.rewardPopupZone.IsWithinReach;
            if (isRiding || !isWithinReach || !TryShow(offer))
            {
                // Others have their turn first when the player can pay again.
                yield return isWithinReach ? Retry : pause;
                continue;
            }
            _currentRideableOrder++;
            do yield return stay;
            while (IsBeingRead(offer));
            offer.Show(false);
            yield return pause;
        }
    }

    static bool IsBeingRead(RewardOffer offer) => offer.rewardPopupZone.popup.state == Popup.State.Showing;

    /// <summary>Puts an offer near the player, if there is room and he has time for it.</summary>
    bool TryShow(RewardOffer offer)
    {
        if (offer.IsWorking || IsBeingRead(offer) || !HasRoomFor(offer)) return false;
        bool isLearning = playersRoom.Current == RoomType.Shoe
            && EasyTutorial.Instance is var lesson && lesson && !lesson.IsTutorialCompleted;
        if (isLearning || GetAvailableSpawnPoint() is not { } point) return false;
        offer.SetSpawnPoint(point);
        offer.Show(true);
        bool isFar = Vector3.Distance(offer.content.Position, PlayerMovement.Current.Position) > MinDistanceToShowCamera;
        if (IsNew(offer.type) && isFar) ShowRewarded(offer);
        return true;
    }

    /// <summary>Whatever would still be there when the announced offer comes leaves room for it.</summary>
    bool HasRoomFor(RewardOffer offer)
    {
        const float slack = 1;
        double left = s_promisedTime - Clock.GameTime ?? double.PositiveInfinity;
        bool isNear = left > -slack && left < GameManager.configs.rewardOfferHideTime + slack;
        int kept = isNear && !offer.IsAnnounced && _rewardOffers.Values.Any(static other => other.IsAnnounced) ? 1 : 0;
        return currentRewardedCount + kept < GameManager.configs.maximumRewardedCount;
    }

    SpawnPoint? GetAvailableSpawnPoint()
    {
        var room = PersistManager.Instance.currentScene == SceneType.Carpet ? RoomType.Laundry : playersRoom.Current;
        return RoomSpawnPoint.GetClosestAvailablePointFor(PlayerMovement.Current.Object, roomSpawnPoint.GetPoints(room));
    }

    void RewardOfferComplete(RewardOffer offer)
    {
        if (!offer.isNoneConsumable) offer.Show(false);
        if (offer.isRideable) _isWaitingRideable = false;
        ActivityTracker.Current.RecordRewarded(offer.type.GetEnumMemberValue(), 1);
    }

    /// <summary>Somebody sleeps at his machine: now it makes sense to hire one who wakes people.</summary>
    public void OnFirstCustomerStuck()
    {
        var seen = SeenOf(RewardOfferType.Slapper);
        if (seen.didShown || !TryGetRewardOffer(RewardOfferType.Slapper, out var slapper)) return;
        slapper.Show(true);
        ShowRewarded(slapper);
        seen.didShown = true;
        SaveData();
    }

    static void ShowRewarded(RewardOffer offer) => CameraHandler.Current.ShowObject(offer.content, FocusSeconds, FocusPriority);

    /// <summary>True once for each kind: the camera hasn't shown it yet.</summary>
    public bool IsNew(RewardOfferType type)
    {
        var seen = SeenOf(type);
        if (seen.didCamTransitionShown) return false;
        seen.didCamTransitionShown = true;
        SaveData();
        return true;
    }

    RewardOfferData SeenOf(RewardOfferType type)
    {
        string name = $"{type}";
        if (!persistData.TryGetValue(name, out var seen)) persistData[name] = seen = new();
        return seen;
    }
}
