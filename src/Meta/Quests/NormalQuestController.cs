namespace _Game.Scripts;

/// <summary>The rows of those quests that follow each other in a chain. Part of the quest window.</summary>
public sealed class NormalQuestController : Component
{
    public List<QuestUI> questUis = [];
    public SceneObject allQuestsDoneGo = null!;

    readonly Wait _pause = Wait.Seconds(0.5f);

    public void Refresh()
    {
        foreach (var row in questUis)
            if (row) row.SetValues();
    }

    protected override void OnEnable() => StartRoutine(WaitForEnd());

    /// <summary>Waits for the end of the chain, as the last row may go while the window is open.</summary>
    IEnumerator WaitForEnd()
    {
        while (questUis.Exists(static row => row)) yield return _pause;
        allQuestsDoneGo.Active = true;
    }
}
