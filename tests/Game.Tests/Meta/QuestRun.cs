namespace Quenvar.Tests;

/// <summary>A whole game in which the quests of the day are done and their reward is claimed.</summary>
public abstract class QuestRun : GameRun
{
    protected static QuestTracker Tracker => QuestTracker.Instance;

    protected static DailyQuestController DailyQuests => Tracker.dailyQuestController;

    /// <summary>Does the next daily quests that are open.</summary>
    protected static void FinishDailyQuests(int count)
    {
        foreach (var row in DailyQuests.questUis.Where(row => !Tracker.HasQuestCompeted(row.activeQuestItem)).Take(count))
            Tracker.UpdateQuest(row.activeQuestItem!.questType, row.activeQuestItem.value, row.activeQuestItem.itemId!, "");
    }

    protected void OpenQuests()
    {
        PressAtRim(ButtonType.Quest);
        World.Run(2.5f); // its rows are filled one after the other
    }

    protected void OpenAndCloseQuests()
    {
        OpenQuests();
        CloseQuests();
    }

    /// <summary>Claims the reward of the day, which the button allows once.</summary>
    protected void ClaimDay()
    {
        OpenQuests();
        Press(DailyQuests.claimButton);
        Assert.False(DailyQuests.claimButton.Find<UiButton>()!.TryPress());
        CloseQuests();
    }

    void CloseQuests()
    {
        Scenes.FindFirst<QuestController>()!.ClosePanel();
        World.RunUntilWindowsRest();
    }
}
