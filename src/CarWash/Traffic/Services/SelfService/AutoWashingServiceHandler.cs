namespace _Game.Scripts;

/// <summary>All self-service bays, which share one count to the next breakdown.</summary>
public sealed class AutoWashingServiceHandler : CarServiceHandler<AutoWashingService>, IHasHireableWorkerZone
{
    public EngineerWorkerOfferZone engineerWorkerOfferZone = null!;

    /// <summary>Raised when one of the machines has broken down.</summary>
    public event Action? onAutoServiceNeedMaintenance;

    public AutoWashMaintenanceHandler AutoWashMaintenanceHandler { get; } = new();

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        foreach (var service in carServices)
        {
            service.SetMaintenanceHandler(AutoWashMaintenanceHandler);
            service.onNeedMaintenance += () => onAutoServiceNeedMaintenance.Raise();
        }
        AutoWashMaintenanceHandler.ResolveDependencies();
        engineerWorkerOfferZone.ResolveDependencies(this);
    }

    public void OnWorkerClaimed() { }
}
