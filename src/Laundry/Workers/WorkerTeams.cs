namespace _Game.Scripts;

/// <summary>Says when a team is complete, which is a goal of the business. The workers' manager asks at the start and after each hire.</summary>
static class WorkerTeams
{
    static readonly Dictionary<CharacterItem, LevelEndTypes> Goals = new()
    {
        [Characters.WorkerClean] = LevelEndTypes.LaundryCleanMaxWorkerBought,
        [Characters.WorkerDirty] = LevelEndTypes.LaundryDirtyMaxWorkerBought,
        [Characters.WorkerShoe] = LevelEndTypes.LaundryShoeMaxWorkerBought,
    };

    public static void Report()
    {
        foreach (var kind in IdleInventory.Instance.idleReferences.workerShopItems)
            if (kind.IsReallyMax && Goals.TryGetValue(kind.item, out var goal)) GameEndController.Instance.SetComplete(goal);
    }
}
