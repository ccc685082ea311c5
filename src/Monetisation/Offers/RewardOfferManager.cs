using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>What the player has seen of one kind of offer, as it is saved.</summary>
public sealed class RewardOfferData
{
    public bool didShown, didCamTransitionShown;
}

/// <summary>
/// Lets the offers of a business come and go once the player has had his first tutorial: most on a timer of their own, rides by turns, and lasting
/// ones from then on. They come near the player, and few at a time. All timers begin anew with every visit, but for that of an announced offer,
/// which the player sees counting. The scene brings the offers and binds the end of the tutorial and what the offers tell of their appearance.
/// </summary>
public sealed class RewardOfferManager : Component, ISaveData
{
    const string Key = "RewardTutorials";
    const float FocusSeconds = 1.2f;

    /// <summary>Distance from the player below which an offer is seen without the camera's help.</summary>
    const float MinDistanceToShowCamera = 11.5f;

    static readonly Wait RetryWait = Wait.Seconds(1);

    /// <summary>When the announced offer comes. Its countdown runs on while the player is elsewhere, and what is ready stays ready.</summary>
    static readonly SavedValue<DateTime> SavedAnnouncement = new("announced_offer_time", default);

    public readonly Dictionary<RewardOfferType, RewardOffer> _rewardOffers = [];

    public CameraHandler cameras = null!;
    public RoomSpawnPoint roomSpawnPoint = null!;

    /// <summary>The player's brain that uses what can be ridden.</summary>
    public PlayerBrain rider = null!;

    public PlayerLocation playerLocation = null!;
    public ActivityTracker activityTracker = null!;

    /// <summary>Shows the countdown to the announced offer on the screen.</summary>
    public MysteryTimer? mysteryTimer;

    /// <summary>What the player has seen of the offers, by the name of their kind.</summary>
    public Dictionary<string, RewardOfferData> persistData = [];

    /// <summary>Number of offers that can be seen now.</summary>
    public int currentRewardedCount;

    readonly Dictionary<RewardOfferType, Routine> _timers = [];
    readonly RideOffers _rides;

    /// <summary>When the announced offer comes, in game time. Null before the first one.</summary>
    double? _announcedTime;

    public RewardOfferManager() => _rides = new(this);

    public string DataKey => Key;

    bool IsLearningShoes =>
        playerLocation.Current == RoomType.Shoe && EasyTutorial.Instance && !EasyTutorial.Instance.IsTutorialCompleted;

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

    /// <summary>Opens an announced offer, whose countdown on the screen is over. If it is away, it comes for that, whatever else is there.</summary>
    public void OpenFromScreen(RewardOffer offer)
    {
        if (!offer.content.Active)
        {
            offer.SetSpawnPoint(GetAvailableSpawnPoint());
            offer.Show(true);
            StartOfferRoutine(offer, delay: 0);
        }
        offer.rewardPopupZone.OpenFromScreen();
    }

    /// <summary>Accepts an offer on the player's behalf.</summary>
    public void EarnRewardedForFree(RewardOfferType type)
    {
        if (!TryGetRewardOffer(type, out var offer)) return;
        if (_timers.ContainsKey(type)) StartOfferRoutine(offer, offer.repeatDuration);
        offer.Show(true);
        offer.rewardPopupZone.onRewardComplete.Raise();
    }

    /// <summary>Counts the visible offers: gets +1 from one that appears and -1 from one that goes.</summary>
    public void OnRewardShowed(int change) => currentRewardedCount += change;

    public void OnOnboardingDone() => Begin(isFirstLoad: false);

    /// <summary>Offers rides again when the player has got off one.</summary>
    public void OnUsingFinished(RewardOfferType type)
    {
        if (TryGetRewardOffer(type, out var offer) && offer.isRideable) _rides.Start(isAfterRide: true);
    }

    /// <summary>Shows the worker who wakes people when the first customer sleeps at his machine, as now it makes sense to hire him.</summary>
    public void OnFirstCustomerStuck()
    {
        var seen = GetOrAddSeen(RewardOfferType.Slapper);
        if (seen.didShown || !TryGetRewardOffer(RewardOfferType.Slapper, out var slapper)) return;
        slapper.Show(true);
        ShowByCamera(slapper);
        seen.didShown = true;
        SaveData();
    }

    /// <summary>Whether the camera has yet to show a kind of offer. True only once for each kind.</summary>
    public bool TryMarkAsSeen(RewardOfferType type)
    {
        var seen = GetOrAddSeen(type);
        if (seen.didCamTransitionShown) return false;
        seen.didCamTransitionShown = true;
        SaveData();
        return true;
    }

    public void LoadData() => persistData = SaveStore.LoadSafely(Key, IdleFiles.Offers, persistData);

    /// <summary>Saves what the player has seen. After a repair the camera leaves him alone: he may have seen everything.</summary>
    public void SaveData() => SavedRecords.Save(Key, IdleFiles.Offers, persistData, beforeRepair: () =>
    {
        foreach (var type in Enum.GetValues<RewardOfferType>()) GetOrAddSeen(type).didCamTransitionShown = true;
    }, announcedAs: IdleFiles.Offers);

    /// <summary>
    /// Puts an offer near the player, if there is room and the player has time for it. None comes while a window is open: nobody would see the camera
    /// travel behind one.
    /// </summary>
    internal bool TryShow(RewardOffer offer)
    {
        if (Ui.HasWindow || offer.IsWorking || offer.IsBeingRead || !HasRoomFor(offer)) return false;
        if (IsLearningShoes || GetAvailableSpawnPoint() is not { } point) return false;
        offer.SetSpawnPoint(point);
        offer.Show(true);
        bool isFar = Vector3.Distance(offer.content.Position, rider.Character.Position) > MinDistanceToShowCamera;
        if (TryMarkAsSeen(offer.type) && isFar) ShowByCamera(offer);
        return true;
    }

    /// <summary>Lets an offer that has come stand there for a while and go, but not from somebody who reads it or walks up to it.</summary>
    internal static IEnumerator StayAndGo(RewardOffer offer)
    {
        if (offer.HasPlace) yield return Wait.Seconds(LaundryRemoteConfig.Current.rewardOfferHideTime);
        yield return Wait.Until(() => !offer.IsBeingRead && StandingOffer.IsLeftAlone(offer.content));
        offer.Show(false);
    }

    protected override void OnStart()
    {
        LoadData();
        bool hasLearnt = PersistManager.Instance.IsOnboardingDone;
        foreach (var (type, offer) in _rewardOffers)
        {
            offer.Init(type, OnRewardOfferComplete);
            offer.Show(isActive: hasLearnt && offer.isNoneConsumable);
        }
        if (hasLearnt) Begin(isFirstLoad: true);
    }

    void Begin(bool isFirstLoad)
    {
        ShowLastingOffers(isFirstLoad);
        foreach (var offer in _rewardOffers.Values)
            if (!offer.isNoneConsumable && !offer.isRideable) StartTimedOffer(offer);
        _rides.Start(isAfterRide: false);
    }

    /// <summary>Shows the lasting offers. The camera leads the player to each new one, unless he gets there in another way.</summary>
    void ShowLastingOffers(bool isFirstLoad)
    {
        foreach (var offer in _rewardOffers.Values)
        {
            if (!offer.isNoneConsumable) continue;
            offer.Show(true);
            if (!isFirstLoad && !offer.skipsCameraIntroduction && TryMarkAsSeen(offer.type)) ShowByCamera(offer);
        }
    }

    void StartTimedOffer(RewardOffer offer)
    {
        if (offer.canCome is { } canCome && !canCome()) return;
        if (offer.requiredRoom && !offer.requiredRoom.IsUnlocked)
        {
            offer.requiredRoom.onUnlocked.Add(() => StartOfferRoutine(offer, offer.spawnDuration));
            return;
        }
        float delay = offer.spawnDuration;
        if (offer.isAnnounced && SavedAnnouncement.Exists)
        {
            var longest = TimeSpan.FromSeconds(MathF.Max(offer.spawnDuration, offer.repeatDuration));
            delay = (float)SavedWait.GetTimeLeft(SavedAnnouncement.Load(), longest).TotalSeconds;
        }
        StartOfferRoutine(offer, delay);
    }

    void StartOfferRoutine(RewardOffer offer, float delay)
    {
        if (_timers.Remove(offer.type, out var running)) running.Stop();
        if (offer.isAnnounced) Announce(delay);
        _timers[offer.type] = StartRoutine(RunOfferTimer(offer, delay));
    }

    /// <summary>
    /// Lets an offer come after its pause, as soon as there is room for it, and go again. One that the player has opened from the screen is there
    /// already.
    /// </summary>
    IEnumerator RunOfferTimer(RewardOffer offer, float delay)
    {
        var pause = Wait.Seconds(offer.repeatDuration);
        yield return Wait.Seconds(delay);
        while (true)
        {
            while (!offer.content.Active && !TryShow(offer)) yield return RetryWait;
            yield return StayAndGo(offer);
            yield return pause;
        }
    }

    void Announce(float delay)
    {
        _announcedTime = Clock.GameTime + delay;
        SavedAnnouncement.SaveWithWallet(Clock.Now.AddSeconds(delay));
        if (mysteryTimer) mysteryTimer.StartTimer(delay);
    }

    /// <summary>Whether an offer may come. One that would still be there when the announced offer comes leaves room for that.</summary>
    bool HasRoomFor(RewardOffer offer)
    {
        bool mustLeaveRoom = !offer.isAnnounced && IsAnnouncedOfferNear() && _rewardOffers.Values.Any(static other => other.isAnnounced);
        int reservedCount = mustLeaveRoom ? 1 : 0;
        return currentRewardedCount + reservedCount < LaundryRemoteConfig.Current.maximumRewardedCount;
    }

    bool IsAnnouncedOfferNear()
    {
        const float slackSeconds = 1;
        if (_announcedTime is not { } time) return false;
        double secondsLeft = time - Clock.GameTime;
        return secondsLeft > -slackSeconds && secondsLeft < LaundryRemoteConfig.Current.rewardOfferHideTime + slackSeconds;
    }

    SpawnPoint? GetAvailableSpawnPoint() =>
        RoomSpawnPoint.GetClosestAvailablePointFor(rider.Character.Object, roomSpawnPoint.GetPoints(playerLocation.Current));

    void OnRewardOfferComplete(RewardOffer offer)
    {
        if (!offer.isNoneConsumable) offer.Show(false);
        if (offer.isRideable) _rides.Stop();
        if (offer.isAnnounced) StartOfferRoutine(offer, offer.repeatDuration);
        activityTracker.RecordRewarded(offer.type.GetEnumMemberValue(), 1);
    }

    void ShowByCamera(RewardOffer offer) => cameras.ShowObject(offer.content, FocusSeconds, isUnasked: true);

    RewardOfferData GetOrAddSeen(RewardOfferType type)
    {
        string name = $"{type}";
        if (!persistData.TryGetValue(name, out var seen)) persistData[name] = seen = new();
        return seen;
    }
}
