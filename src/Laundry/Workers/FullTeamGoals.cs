namespace Quenvar.Laundry;

/// <summary>Says when a team is complete, which is a goal of the business. The workers' manager asks at the start and after each hire.</summary>
static class FullTeamGoals
{
    public static void ReportFullTeams()
    {
        foreach (var team in IdleInventory.Instance.idleReferences.workerShopItems)
            if (team.IsReallyMax && Array.Find(LaundryJobs.All, job => job.Kind == team.item) is { } job)
                GameEndController.Instance.SetComplete(job.FullTeamGoal);
    }
}
