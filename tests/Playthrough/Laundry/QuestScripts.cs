/*
 * Scripts that complete quests by writing to the quest tracker instead of playing, and then tap
 * through the claiming. Claim reports enough served customers and collected cloth at once.
 * GoAbroad selects the quest for the first carpet area, fulfils it in the carpet scene and comes
 * back to claim it. Lessons are ended first in both.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Quests that are done at once.</summary>
static class QuestScripts
{
    public static ScriptBot Claim() => new(3,
        _ => FinishQuests(), Tap("QuestButton"), LookOn, Tap("ClaimQuest"), LookOn, Tap("ClaimDay"), LookOn, LookOn);

    public static ScriptBot GoAbroad() => new(7,
        _ => SendToCarpets(), Unlock(Buildings.CarpetArea1), GoTo(SceneType.Laundry), Tap("QuestButton"), Tap("ClaimQuest"), LookOn);

    public static void FinishQuests()
    {
        EndTutorials();
        QuestTracker.Instance.UpdateQuest(QuestType.ServeCustomer, 42, Characters.Customer.id, "");
        QuestTracker.Instance.UpdateQuest(QuestType.CollectItem, 60, Currencies.DirtyCloth.id, "");
    }

    static void SendToCarpets()
    {
        EndTutorials();
        var tracker = QuestTracker.Instance;
        var quest = LaundryRemoteConfig.Current.quests.Find(quest => quest.itemId == Buildings.CarpetArea1.id)!;
        // The quest is marked and shown in the first row before the scene changes.
        tracker.QuestProgressions[quest].hasSelected = true;
        tracker.normalQuestController.questUis[0].ResetProps(quest);
        SceneManager.Instance.ChangeScene(SceneType.Carpet);
    }

    static void EndTutorials()
    {
        LaundryLesson.End();
    }
}
