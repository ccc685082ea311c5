namespace _Game.Scripts;

/// <summary>
/// A row that shows one quest and lets the player claim its reward; then it flips over and comes back with the next one. Asks the tracker for its
/// quest as soon as that has loaded, and goes when there is none left.
/// </summary>
public class QuestUI : Component
{
    const float FillSeconds = 0.5f, FillDelay = 0.3f, FullFillSeconds = 0.005f, FullShare = 0.99f, HalfTurnSeconds = 0.25f, ResetDelay = 1.5f;
    const float EdgeOnDegrees = -90;
    const string NoReward = "Rows of the day have no reward of their own.";
    const float GrowSeconds = 0.3f, SwapSeconds = 0.2f, TickSeconds = 0.5f, TickDelay = 0.25f, PunchDegrees = 35, PunchSeconds = 0.15f;

    /// <summary>Raised when the claim button is pressed, or by a row that needs no press when its quest is finished.</summary>
    public readonly WiredEvent onClaimButtonTapped = new();

    /// <summary>The quest that the row shows.</summary>
    public QuestItem? activeQuestItem;

    /// <summary>The whole row, which turns and grows.</summary>
    public UiRect row = null!;

    /// <summary>Picture of what the quest is about.</summary>
    public UiImage icon = null!;

    public UiImage fillImage = null!, bg = null!;
    public UiText description = null!, value = null!, valueStatic = null!;
    public SceneObject tick = null!;

    /// <summary>The two parts of the row that show the reward: one until the quest is finished, the other from then on.</summary>
    [Unwired(NoReward)]
    public SceneObject progressGo = null!, claimRewardGo = null!;

    [Unwired(NoReward)]
    public UiButton claimButton = null!;

    /// <summary>Pictures of the reward, one beside the quest and one on the button.</summary>
    [Unwired(NoReward)]
    public UiImage rewardIcon = null!, claimIcon = null!;

    [Unwired(NoReward)]
    public UiText rewardValue = null!, claimValue = null!;

    /// <summary>Looks of the row's ground: of a finished quest, and of any other.</summary>
    public BoxLook enableSprite, disableSprite;

    bool _isCompleted, _hasQuest;
    float _turnDegrees;

    protected static QuestTracker Tracker => QuestTracker.Instance;

    protected virtual bool IsDaily => false;

    /// <summary>Scale at which a finished row stands out.</summary>
    protected virtual float FinishedScale => 1.1f;

    /// <summary>Shows another quest from its start; without one the row goes.</summary>
    public void ResetProps(QuestItem? quest)
    {
        if (quest is null)
        {
            Scenes.Destroy(Object);
            return;
        }
        activeQuestItem = quest;
        _isCompleted = false;
        _hasQuest = true;
        fillImage.FillShare = 0;
        fillImage.Box = Gauges.FillLookOf(Style.Yellow);
        icon.Picture = QuestPictures.Of(quest);
        value.Text = $"{Tracker.GetQuestValue(quest)}";
        valueStatic.Text = $"/{quest.value}";
        tick.Active = false;
        PrepareReward();
    }

    /// <summary>Shows how far the player has come with the quest. A finished one stays as it is until the next.</summary>
    public void SetValues()
    {
        if (_isCompleted || !_hasQuest) return;
        var quest = activeQuestItem!;
        bool isOver = Tracker.HasConditionPassed(quest);
        bool isFinished = Tracker.IsFinished(quest);
        if (isOver) Tracker.Complete(quest);
        int shown = isOver ? quest.value : Tracker.GetQuestValue(quest);
        float doneShare = shown / (float)quest.value;
        // What is done needn't be watched any more.
        var (duration, delay) = doneShare > FullShare ? (FullFillSeconds, 0) : (FillSeconds, FillDelay);
        Tweens.Kill(fillImage);
        Tweens.Kill(value);
        fillImage.FillTo(doneShare, duration).Ease(Ease.Linear).Delay(delay).InRealTime().OnComplete(() => OnFillEnded(isFinished));
        description.Text = quest.questDescription ?? "";
        value.DoParsedText(isFinished ? quest.value : shown, duration, Ease.Linear, delay);
        valueStatic.Text = $"/{quest.value}";
        _isCompleted = isFinished;
    }

    /// <summary>Claims the quest's reward. Bound to the claim button.</summary>
    public virtual void ClaimReward()
    {
        if (activeQuestItem is not { } quest || Tracker.HasQuestClaimed(quest)) return;
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        Tracker.ClaimQuest(quest);
        onClaimButtonTapped.Raise();
        if (quest.rewardItem is { } reward) IapController.Instance.ClaimReward(reward, rewardIcon.Object.Position);
        ShowClaimable(false);
        ScaleTo(1, Ease.OutBack);
        PlayResetAnim(ResetDelay);
    }

    /// <summary>Flips the row over to the next quest.</summary>
    public void PlayResetAnim(float delay) => Turn(EdgeOnDegrees, delay).OnComplete(PlayOtherHalfResetAnim);

    protected override void OnCreate()
    {
        if (Tracker.HasBeenInitialized) TakeQuest();
        else QuestTracker.OnQuestTrackerInit += TakeQuest;
    }

    protected override void OnEnable()
    {
        SetValues();
        onClaimButtonTapped.Add(SendEvent);
    }

    protected override void OnDisable() => onClaimButtonTapped.Remove(SendEvent);

    protected override void OnDestroy() => QuestTracker.OnQuestTrackerInit -= TakeQuest;

    /// <summary>Takes a quest, unless a new day has brought one: a second that is asked for and not shown would never come again today.</summary>
    void TakeQuest()
    {
        if (activeQuestItem is null) ResetProps(Tracker.GetNextQuest(IsDaily));
    }

    /// <summary>Shows what the quest gives, not to be claimed yet.</summary>
    protected virtual void PrepareReward()
    {
        ShowClaimable(false);
        progressGo.LocalScale = Vector3.One;
        progressGo.Active = true;
        claimRewardGo.Active = false;
        if (activeQuestItem!.rewardItem is not { } reward) return;
        rewardValue.Text = claimValue.Text = $"{reward.Value}".GetCurrencyToString(reward.RewardType);
        rewardIcon.Picture = claimIcon.Picture = IapController.Instance.GetIcon(reward.RewardType, reward.ItemLevel, hasColouredGround: true);
    }

    /// <summary>Shows whether the quest is finished, once its bar has come to its end.</summary>
    protected virtual void ShowFinished(bool isFinished) => ShowClaimable(isFinished);

    /// <summary>Lets the row of a finished quest stand out and gives it a tick.</summary>
    protected virtual void ShowTick()
    {
        if (progressGo) Swap(progressGo, claimRewardGo);
        tick.Active = true;
        tick.LocalScale = Vector3.Zero;
        Tweens.Sequence(tick).InRealTime()
            .Append(tick.ScaleTo(1, TickSeconds).Ease(Ease.OutBack).Delay(TickDelay))
            .Append(tick.PunchRotation(new(0, 0, PunchDegrees), PunchSeconds))
            .Append(tick.PunchRotation(new(0, 0, -PunchDegrees), PunchSeconds).Delay(PunchSeconds));
    }

    protected virtual void PlayOtherHalfResetAnim()
    {
        ResetProps(Tracker.GetNextQuest(IsDaily));
        SetValues();
        Turn(0, delay: 0);
    }

    protected virtual void SendEvent()
    {
        if (activeQuestItem is { } quest)
            AnalyticsManager.Instance.SendQuestEvent(quest.questType, quest.value, quest.itemId ?? "", Tracker.GetQuestIndex(quest), quest.itemId2);
    }

    void ScaleTo(float scale, Ease ease, Action? onComplete = null) =>
        Tween.To(this, static it => it.row.Scale.X, static (it, size) => it.row.Scale = new(size), scale, GrowSeconds).Ease(ease).InRealTime()
            .OnComplete(() => onComplete?.Invoke());

    static void Swap(SceneObject hidden, SceneObject shown) =>
        hidden.ScaleTo(0, SwapSeconds).Ease(Ease.InQuad).InRealTime().OnComplete(() =>
        {
            hidden.Active = false;
            shown.Active = true;
            shown.LocalScale = Vector3.Zero;
            shown.ScaleTo(1, SwapSeconds).Ease(Ease.InQuart).InRealTime();
        });

    void ShowClaimable(bool isReady)
    {
        bg.Box = isReady ? enableSprite : disableSprite;
        claimButton.IsInteractable = isReady;
    }

    void OnFillEnded(bool isFinished)
    {
        ShowFinished(isFinished);
        if (!isFinished) return;
        fillImage.Box = Gauges.FillLookOf(Style.Green);
        ScaleTo(FinishedScale, Ease.InBack, ShowTick);
    }

    /// <summary>Turns the row about its own length, which on a flat screen only changes the height.</summary>
    Tween Turn(float degrees, float delay) => Tween.To(this, static it => it._turnDegrees, static (it, turnDegrees) =>
    {
        it._turnDegrees = turnDegrees;
        it.row.Scale = new(it.row.Scale.X, MathF.Cos(turnDegrees * Angles.RadiansPerDegree));
    }, degrees, HalfTurnSeconds).Ease(Ease.Linear).Delay(delay).InRealTime();
}
