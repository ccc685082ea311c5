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

    /// <summary>Presses the button for the reward of the day, whether or not its window is open.</summary>
    protected static void ClaimDay() => DailyQuests.claimButton.Find<UiButton>()!.onClick.Raise();

    protected void OpenQuests()
    {
        WaitForDoors();
        Scenes.FindFirst<QuestController>()!.OpenPanel();
        World.Run(2.5f); // its rows are filled one after the other
    }

    protected void OpenAndCloseQuests()
    {
        OpenQuests();
        Scenes.FindFirst<QuestController>()!.ClosePanel();
        World.RunUntilWindowsRest();
    }
}
