namespace _Game.Scripts;

/// <summary>
/// A free reward every day, in a fixed round that waits for whoever misses a day. Opened by its entry points. One of the rewards only exists
/// in the laundry, so it opens nowhere else.
/// </summary>
public sealed class DailyRewardController : Component, IPanelBase
{
    const float OpenDelay = 0.8f, PunchShare = -0.2f, PunchSeconds = 0.2f;

    static readonly TimeSpan RewardPeriod = TimeSpan.FromDays(1), ReminderDelay = TimeSpan.FromMinutes(1);

    /// <summary>The cards, in the order of their days.</summary>
    public List<DailyReward> dailyRewards = [];

    public PanelFader panelFader = null!;

    /// <summary>Whether the panel stays open whatever the player does.</summary>
    public bool closeLock;

    public UiButton claimButton = null!;
    public UiText claimText = null!;

    /// <summary>Shows the time until the next gift.</summary>
    public TimeCounter counter = null!;

    readonly Dictionary<int, DailyReward> _cardsByDay = [];

    /// <summary>Whether a gift can be claimed.</summary>
    public static bool IsReady => Clock.Now >= SavedWait.Shorten(
        PersistManager.Instance.NextDailyRewardDate, RewardPeriod, static end => PersistManager.Instance.NextDailyRewardDate = end);

    public void Open()
    {
        if (SceneController.activeSceneType == SceneType.Laundry && panelFader.TryOpenAdFree()) SetButtonParams();
    }

    /// <summary>
    /// Opens the panel after a moment, for the entry point in the world: its present opens first. Not for somebody to whom something else is shown by
    /// then.
    /// </summary>
    public IEnumerator OpenWithDelay()
    {
        yield return Wait.Seconds(OpenDelay);
        if (!Ui.HasWindow && InputManager.Instance.IsPlayerFree) Open();
    }

    public void Close()
    {
        if (!closeLock && panelFader.TryCloseAdFree()) counter.StopTimer();
    }

    /// <summary>Lets the player claim a gift, or shows how long he has to wait for it.</summary>
    public void SetButtonParams()
    {
        var record = PersistManager.Instance;
        record.ClaimedRewardCount = SkipMissingDays(record.ClaimedRewardCount);
        bool isReady = IsReady;
        claimButton.IsInteractable = isReady;
        foreach (var card in dailyRewards) card.ShowState();
        counter.StopTimer();
        counter.targetTime = record.NextDailyRewardDate;
        if (isReady) claimText.Text = "Claim";
        else counter.StartTimer();
    }

    public void OnClaimButtonClicked()
    {
        var record = PersistManager.Instance;
        if (!IsReady) return;
        ClaimReward(out int day);
        _cardsByDay[day].Object.PunchScale(new Vector3(PunchShare), PunchSeconds, 1, 1).Ease(Ease.InOutQuad);
        var next = Clock.Now + RewardPeriod;
        record.ClaimedRewardCount++;
        record.NextDailyRewardDate = next;
        NotificationManager.Instance.ScheduleFor(NotificationChannel.DailyReward, next + ReminderDelay);
        SetButtonParams();
        AnalyticsManager.Instance.SendEvent("global", "dailyreward", "unlock", CostType.Time, day);
    }

    /// <summary>Hands out today's reward. Kinds that aren't meant for this give nothing.</summary>
    public void ClaimReward(out int day)
    {
        day = PersistManager.Instance.ClaimedRewardCount + 1;
        var card = _cardsByDay[day];
        if (card.dailyRewardItem is { RewardType: RewardType.Money or RewardType.Diamond or RewardType.Ticket or RewardType.SuperWorker } item)
            IapController.Instance.ClaimReward(item, card.card.Icon.Object.Position);
        PlayerDeeds.Tell(QuestType.CompleteDailyReward, "daily_reward");
    }

    protected override void OnStart()
    {
        foreach (var card in dailyRewards) _cardsByDay.Add(card.day, card);
        counter.onTextChange.Add(left => claimText.Text = left);
        counter.onTimerComplete.Add(SetButtonParams);
    }

    /// <summary>Number of claimed days after which there is one that the configuration knows. After the last day the round begins anew.</summary>
    int SkipMissingDays(int claimed)
    {
        while (claimed < dailyRewards.Count && !LaundryRemoteConfig.Current.dailyRewards.ContainsKey(claimed + 1)) claimed++;
        return claimed < dailyRewards.Count ? claimed : 0;
    }
}
