namespace _Game.Scripts;

/// <summary>
/// Keeps how far the player has come with every quest, and chooses which are shown. Lives in the managers scene for the whole run; it hears
/// of all that the player does. Loads with the first business.
/// </summary>
public sealed class QuestTracker : Singleton<QuestTracker>, ISaveData
{
    const string SaveKey = "quest_progressions";

    /// <summary>Seconds of game time between two writes of the whole list.</summary>
    const float SavePause = 3;

    public DailyQuestController dailyQuestController = null!;
    public NormalQuestController normalQuestController = null!;

    /// <summary>Mark on the quest button, shown while there is something to claim.</summary>
    public SceneObject questionMarkGo = null!;

    readonly SavedValue<OrderedDictionary<QuestItem, Quest>> _saved = new(SaveKey, []);
    readonly Action _flush;
    readonly Wait _pause = Wait.Seconds(1);
    float _lastSaveTime = float.NegativeInfinity;

    static QuestTracker() => Statics.OnReset(() => OnQuestTrackerInit = null);

    public QuestTracker() => _flush = () => _saved.SaveAtOnce(QuestProgressions);

    /// <summary>Raised once, when the quests have been loaded for the first time.</summary>
    public static event Action? OnQuestTrackerInit;

    /// <summary>Every quest with its progress, those of the chain first. Quests are told apart by identity.</summary>
    public OrderedDictionary<QuestItem, Quest> QuestProgressions { get; private set; } = [];

    public bool HasBeenInitialized { get; private set; }

    public string DataKey => SaveKey;

    static bool IsWhereQuestsAre => Business.Find(SceneController.activeSceneType) is { HasQuests: true };

    /// <summary>Reports that something was done so many times or with so much; of an upgrade, also which property it improved.</summary>
    public void UpdateQuest(QuestType questType, int value, string itemId, string upgradeProperty)
    {
        bool isCounted = false, isFinished = false;
        foreach (var (quest, progress) in QuestProgressions)
        {
            if (quest.questType != questType || !progress.hasSelected || !itemId.Contains(quest.itemId ?? "")) continue;
            if (questType == QuestType.UpgradeItem && quest.itemId2 is { } property && property != upgradeProperty) continue;
            isCounted = true;
            progress.currentValue += value;
            isFinished |= !progress.hasCompleted && HasQuestCompeted(quest);
            if (questType == QuestType.CompleteDailyQuest) normalQuestController.Refresh();
        }
        if (!isCounted) return;
        if (isFinished)
        {
            ShowFinished();
            SetQuestionMarkActivity();
        }
        SaveData();
    }

    /// <summary>
    /// Chooses a quest for a row; null when none is left. What can't be done any more is passed over, unless the player did it and still has his
    /// reward to claim. A player who has nothing left to spend money on has spent enough.
    /// </summary>
    public QuestItem? GetNextQuest(bool isDailyQuest)
    {
        if (isDailyQuest)
            foreach (var (quest, progress) in QuestProgressions)
                if (progress is { hasSelectedForDailyQuest: true, hasClaimed: true, hasSelected: false }) return Select(quest, progress);
        foreach (var (quest, progress) in QuestProgressions)
        {
            if (quest.isDailyQuest != isDailyQuest || progress.hasClaimed || progress.hasSelected) continue;
            if (progress.hasCompleted || quest.questType == QuestType.SpendCurrency || !HasConditionPassed(quest)) return Select(quest, progress);
        }
        return null;
    }

    /// <summary>Whether a quest can't be done any more and counts as finished.</summary>
    public bool HasConditionPassed(QuestItem? quest) => quest is not null && QuestConditions.IsOver(quest, dailyQuestController);

    /// <summary>Whether a quest is done. One that has reached its goal counts as done from now on, whatever happens to the goal.</summary>
    public bool HasQuestCompeted(QuestItem? quest)
    {
        if (Find(quest) is not { } progress) return false;
        progress.hasCompleted |= progress.currentValue >= quest!.value;
        return progress.hasCompleted;
    }

    /// <summary>Whether a quest's row offers its reward, unless that was claimed.</summary>
    public bool IsFinished(QuestItem? quest) => HasQuestCompeted(quest) || HasConditionPassed(quest);

    /// <summary>
    /// Counts a quest as finished that can't be done any more while a row shows it. Its reward waits for the player like any other.
    /// </summary>
    public void Complete(QuestItem quest)
    {
        if (Find(quest) is not { hasCompleted: false } progress) return;
        progress.hasCompleted = true;
        SaveData();
    }

    public bool HasQuestClaimed(QuestItem? quest) => Find(quest) is { hasClaimed: true };

    /// <summary>Notes that a quest's reward was claimed. The caller pays it, and both reach the disk together.</summary>
    public void ClaimQuest(QuestItem quest)
    {
        if (Find(quest) is not { } progress) return;
        progress.hasClaimed = true;
        SetQuestionMarkActivity();
        progress.hasSelected = false;
        _saved.SaveWithWallet(QuestProgressions);
    }

    public void CompleteDailyQuest(QuestItem quest)
    {
        if (Find(quest) is { } progress) progress.hasClaimed = true;
    }

    /// <summary>Ends the day for its quests. What the player hasn't claimed comes first on the next, finished or not, as after a restart.</summary>
    public void ResetDailyQuestSelection()
    {
        foreach (var (quest, progress) in QuestProgressions)
            if (quest.isDailyQuest) progress.hasSelected = progress.hasSelectedForDailyQuest = false;
        SaveData();
    }

    public int GetQuestValue(QuestItem? quest) => Find(quest)?.currentValue ?? 0;

    /// <summary>Number of a quest in the order of the chain, counted from 1.</summary>
    public int GetQuestIndex(QuestItem quest) => QuestProgressions.IndexOf(quest) + 1;

    /// <summary>Whether a quest is one of today's and has been claimed.</summary>
    public bool IsDailyQuestSelected(QuestItem? quest) => Find(quest) is { hasSelectedForDailyQuest: true, hasClaimed: true };

    /// <summary>Whether there will be quests of the day, today or later.</summary>
    public bool HasDailyQuestsLeft()
    {
        foreach (var (quest, progress) in QuestProgressions)
            if (quest.isDailyQuest && !progress.hasClaimed) return true;
        return false;
    }

    public bool HasDailyQuestsCompleted() =>
        dailyQuestController.questUis.TrueForAll(row => row && Find(row.activeQuestItem) is { hasCompleted: true });

    public bool IsThereAnyCompletedQuest()
    {
        foreach (var progress in QuestProgressions.Values)
            if (progress is { hasSelected: true, hasCompleted: true, hasClaimed: false }) return true;
        return false;
    }

    /// <summary>Shows the mark on the quest button if there is something to claim. Only where rewards are claimed.</summary>
    public void SetQuestionMarkActivity()
    {
        if (IsWhereQuestsAre)
            questionMarkGo.Active = CountClaimable(dailyQuestController.questUis) >= DailyQuestController.QuestsForReward
                || CountClaimable(normalQuestController.questUis) > 0;
    }

    public void SetInActiveQuestionMark() => questionMarkGo.Active = false;

    /// <summary>Writes the quests, at most every few seconds; what comes in between is written when the player turns away.</summary>
    public void SaveData()
    {
        if (Clock.GameTime - _lastSaveTime >= SavePause) Write();
        else PendingSaves.Add(_flush);
    }

    /// <summary>Loads the quests, once a run. A list that can't be read begins anew.</summary>
    public void LoadData()
    {
        if (HasBeenInitialized) return;
        if (_saved.Exists) QuestProgressions = _saved.Load();
        // Earlier versions kept the list in a file of its own.
        else if (SaveStore.HasFile(SaveKey)) QuestProgressions = SaveStore.LoadSafely(SaveKey, SaveKey, QuestProgressions);
        // In a damaged save the progress of a quest may be missing.
        foreach (var quest in QuestProgressions.Keys.ToList()) (QuestProgressions[quest] ??= new()).hasSelected = false;
        AddNewQuests();
        HasBeenInitialized = true;
        OnQuestTrackerInit.Raise();
    }

    protected override void OnEnable()
    {
        SceneManager.onSceneLoaded += OnSceneLoaded;
        PlayerDeeds.onDone += UpdateQuest;
        IdleInventory.onEarned += RecordEarned;
        IdleInventory.onSpent += RecordSpent;
    }

    protected override void OnDisable()
    {
        SceneManager.onSceneLoaded -= OnSceneLoaded;
        PlayerDeeds.onDone -= UpdateQuest;
        IdleInventory.onEarned -= RecordEarned;
        IdleInventory.onSpent -= RecordSpent;
    }

    protected override void OnStart() => StartRoutine(WatchForRewards());

    /// <summary>Counts earned money for the quests. What other businesses earn is no merit of the laundry, to which they belong.</summary>
    void RecordEarned(Currency currency, int amount)
    {
        if (IsWhereQuestsAre) UpdateQuest(QuestType.EarnCurrency, amount, currency.id, "");
    }

    void RecordSpent(Currency currency, int amount) => UpdateQuest(QuestType.SpendCurrency, amount, currency.id, "");

    void OnSceneLoaded(SceneType sceneType)
    {
        if (sceneType == SceneType.Managers) return;
        SetInActiveQuestionMark();
        try
        {
            LoadData();
            SaveData();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Loading the quests");
        }
    }

    /// <summary>
    /// Adds what the list lacks behind it: all quests for a new player, and for others those that have come since. What they know may be said in
    /// other words by now.
    /// </summary>
    void AddNewQuests()
    {
        foreach (var quest in LaundryRemoteConfig.Current.dailyQuests) quest.isDailyQuest = true;
        var known = QuestProgressions.Keys.ToLookup(static quest => quest.Goal);
        foreach (var quest in LaundryRemoteConfig.Current.quests.Concat(LaundryRemoteConfig.Current.dailyQuests))
        {
            if (!known.Contains(quest.Goal)) QuestProgressions.Add(quest, new());
            foreach (var same in known[quest.Goal]) same.questDescription = quest.questDescription;
        }
    }

    QuestItem Select(QuestItem quest, Quest progress)
    {
        progress.hasSelected = true;
        progress.hasSelectedForDailyQuest |= quest.isDailyQuest;
        if (quest is { questType: QuestType.BuyItem, isDailyQuest: false })
        {
            progress.currentValue = Math.Max(progress.currentValue, QuestConditions.CountHired(quest));
            HasQuestCompeted(quest);
        }
        SaveData();
        return quest;
    }

    Quest? Find(QuestItem? quest) => quest is null ? null : QuestProgressions.GetValueOrDefault(quest);

    /// <summary>
    /// Lets each day begin in time and keeps the mark right: what a quest asks for may also be gone, and a row may take a quest that is done already.
    /// </summary>
    IEnumerator WatchForRewards()
    {
        while (true)
        {
            if (HasBeenInitialized) dailyQuestController.StartDayInTime();
            SetQuestionMarkActivity();
            yield return _pause;
        }
    }

    int CountClaimable(List<QuestUI> rows) => rows.Count(row => row && !HasQuestClaimed(row.activeQuestItem) && IsFinished(row.activeQuestItem));

    /// <summary>Shows finished quests in the open window: the game goes on behind it, and they can be claimed at once.</summary>
    void ShowFinished()
    {
        if (!normalQuestController.Object.IsActiveInScene) return;
        normalQuestController.Refresh();
        foreach (var row in dailyQuestController.questUis)
            if (row) row.SetValues();
    }

    void Write()
    {
        PendingSaves.Remove(_flush);
        _lastSaveTime = (float)Clock.GameTime;
        _saved.Save(QuestProgressions);
    }
}
