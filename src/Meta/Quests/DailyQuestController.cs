namespace _Game.Scripts;

/// <summary>
/// The quests of the day, of which two earn a common reward, and the time until the next ones.
/// Part of the quest window; sets itself up whenever that opens, and before its rows do.
/// </summary>
public sealed class DailyQuestController : Component, ISaveData
{
    /// <summary>What is saved of the quests of the day.</summary>
    public sealed class DailyQuestData
    {
        public DateTime nextDailyQuestDate = Clock.Now + Day;
        public int completedDailyQuests;

        /// <summary>Number of days that have begun so far; chooses the reward of the day.</summary>
        [Limits(0)] public int earnedDailyQuestsRewards;

        public bool isDailyQuestsClaimed;
    }

    const string SaveKey = "DailyQuests";

    /// <summary>Number of quests that a player must finish for the day's reward.</summary>
    public const int QuestsForReward = 2;

    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>The reward of each day if the configuration names none.</summary>
    static readonly RewardItem UsualReward = new() { RewardType = RewardType.Money, Value = 250, ItemLevel = 3 };

    public DailyQuestData data = new();

    /// <summary>Shows the time until the next quests.</summary>
    public UiText timer = null!;

    public List<QuestUI> questUis = [];

    /// <summary>Shown in place of the claim button once the reward is claimed.</summary>
    public SceneObject claimUI = null!;

    public SceneObject allQuestsDoneGo = null!;

    /// <summary>The day's reward and the time until the next quests, which go with the last quest.</summary>
    public SceneObject[] rewardAndTimer = [];

    public UiImage rewardImage = null!;
    public UiText rewardValue = null!;
    public AnimatedButton claimButton = null!;

    readonly Wait _halfSecond = Wait.Seconds(0.5f);
    Routine? _countdown;
    RewardItem _currentRewardItem = null!;

    public string DataKey => SaveKey;

    static QuestTracker Tracker => QuestTracker.Instance;

    /// <summary>Lets the next day begin once its time has come. The tracker sees to it, as quests count before anybody opens the window.</summary>
    public void StartDayInTime()
    {
        if (HasNextDayCome()) InitValues();
    }

    /// <summary>
    /// Counts the finished quests of the day, when a row has finished one. Rows say so again after each start, so it doesn't just add one.
    /// </summary>
    public void IncreaseValue()
    {
        int finished = questUis.Count(static row => row && Tracker.HasQuestCompeted(row.activeQuestItem));
        if (finished > data.completedDailyQuests)
        {
            data.completedDailyQuests = finished;
            SaveData();
        }
        RefreshClaimButton();
    }

    /// <summary>Claims the day's reward. Bound to the claim button.</summary>
    public void ClaimValue()
    {
        if (data.isDailyQuestsClaimed) return;
        AnalyticsManager.Instance.SendDailyQuestEvent(["daily_quest", $"{data.earnedDailyQuestsRewards + 1}"]);
        claimButton.IsEnabled = false;
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        foreach (var row in questUis)
        {
            if (!row || row.activeQuestItem is not { } quest) continue;
            Tracker.ClaimQuest(quest);
            Tracker.UpdateQuest(QuestType.CompleteDailyQuest, 1, "daily_quest", "");
            Tracker.CompleteDailyQuest(quest);
            if (row is DailyQuestUI daily) daily.ShowClaimed();
        }
        claimUI.Active = true;
        data.isDailyQuestsClaimed = true;
        IapController.Instance.ClaimReward(_currentRewardItem, rewardImage.Object.Position);
        SaveData();
    }

    public void SaveData() => SavedRecords.Save(SaveKey, data);

    public void LoadData() => data = SaveStore.LoadSafely(SaveKey, SaveKey, data);

    protected override void OnCreate() => LoadData();

    protected override void OnEnable()
    {
        if (Tracker.HasBeenInitialized) InitValues();
        else
        {
            QuestTracker.OnQuestTrackerInit -= InitValues;
            QuestTracker.OnQuestTrackerInit += InitValues;
        }
    }

    protected override void OnDestroy() => QuestTracker.OnQuestTrackerInit -= InitValues;

    void InitValues()
    {
        RefreshDay();
        InitReward();
        ShowIfAllDone();
    }

    /// <summary>Starts a new day with new quests, once its time has come.</summary>
    void RefreshDay()
    {
        if (HasNextDayCome()) StartDay();
        _countdown?.Stop();
        if (Object.IsActiveInScene) _countdown = StartRoutine(CountDown());
        claimUI.Active = data.isDailyQuestsClaimed;
        RefreshClaimButton();
        SaveData();
    }

    bool HasNextDayCome() => Clock.Now >= SavedWait.Shorten(data.nextDailyQuestDate, Day, end => data.nextDailyQuestDate = end);

    void StartDay()
    {
        data.isDailyQuestsClaimed = false;
        data.nextDailyQuestDate = Clock.Now + Day;
        data.completedDailyQuests = 0;
        data.earnedDailyQuestsRewards++;
        Tracker.ResetDailyQuestSelection();
        foreach (var row in questUis)
        {
            if (!row) continue;
            row.ResetProps(Tracker.GetNextQuest(isDailyQuest: true));
            row.SetValues();
        }
    }

    void InitReward()
    {
        var rewards = LaundryRemoteConfig.Current.dailyQuestsRewards;
        _currentRewardItem = rewards.Count == 0 ? UsualReward : rewards[data.earnedDailyQuestsRewards % rewards.Count];
        rewardImage.Picture = IapController.Instance.GetIcon(_currentRewardItem.RewardType, _currentRewardItem.ItemLevel, hasColouredGround: true);
        rewardValue.Text = $"{_currentRewardItem.Value}".GetCurrencyToString(_currentRewardItem.RewardType, noDollarIcon: true);
    }

    void ShowIfAllDone()
    {
        if (!questUis.TrueForAll(static row => !row)) return;
        allQuestsDoneGo.Active = true;
        foreach (var part in rewardAndTimer) part.Active = false;
    }

    void RefreshClaimButton() =>
        claimButton.IsEnabled = !data.isDailyQuestsClaimed && data.completedDailyQuests >= QuestsForReward && questUis.Exists(static row => row);

    IEnumerator CountDown()
    {
        while (data.nextDailyQuestDate > Clock.Now)
        {
            var left = data.nextDailyQuestDate - Clock.Now;
            timer.Text = $"REFRESHES IN {left.ToCountdown()}";
            yield return _halfSecond;
            ShowIfAllDone();
        }
    }
}
