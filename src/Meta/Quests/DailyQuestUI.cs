namespace _Game.Scripts;

/// <summary>
/// A row of the day: it has no reward of its own but counts towards that of the day, and keeps its quest until tomorrow.
/// Says through its event that it is finished.
/// </summary>
public sealed class DailyQuestUI : QuestUI
{
    /// <summary>Shown once the day's reward was claimed for this quest.</summary>
    public SceneObject claimedUI = null!;

    protected override bool IsDaily => true;
    protected override float FinishedScale => 1;

    public override void ClaimReward() => Tracker.UpdateQuest(QuestType.CompleteDailyQuest, 1, "daily_quest", "");

    /// <summary>Shows whether the quest was claimed with today's reward.</summary>
    public void ShowClaimed() => claimedUI.Active = Tracker.IsDailyQuestSelected(activeQuestItem);

    protected override void PrepareReward() => ShowClaimed();

    protected override void ShowFinished(bool isFinished) => bg.Box = isFinished ? enableSprite : disableSprite;

    protected override void ShowTick()
    {
        base.ShowTick();
        onClaimButtonTapped.Raise();
    }

    protected override void PlayOtherHalfResetAnim() { }

    protected override void SendEvent() { }
}
