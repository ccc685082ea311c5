using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace _Game.Scripts;

/// <summary>Offers the first worker of a kind that can be hired at the desk, too.</summary>
public abstract class StaffOfferZone : HireableWorkerZone
{
    public WorkerContainer workerContainer = null!;

    static CarwashWorkerHireHandler HireHandler => CarWashSceneController.Current.CarWashWorkerManager.CarwashWorkerHireHandler;

    public override bool IsTaken => HireHandler.GetHiredWorkerCount(workerContainer.workerKey) > 0;

    protected override void HireWorker() => HireHandler.HireWorker(workerContainer);
}

/// <summary>For who brings paper to the toilets, once that has run out.</summary>
public sealed class ToiletWorkerOfferZone : StaffOfferZone
{
    public ToiletHandler toiletHandler = null!;

    /// <summary>Rolls that were used up until then.</summary>
    public int activationThreshold = 1;

    protected override string ActionName => "toilet worker offer action";
    protected override bool IsDue => toiletHandler.FinishedPaperCount >= activationThreshold;

    protected override void Listen(bool isListening)
    {
        toiletHandler.onToiletPaperFinished -= OnChore;
        if (isListening) toiletHandler.onToiletPaperFinished += OnChore;
    }
}

public sealed class ToiletWorkerOfferPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.ToiletWorker;
}

/// <summary>For who mends self-service machines, once one has broken down.</summary>
public sealed class EngineerWorkerOfferZone : StaffOfferZone
{
    public AutoWashingServiceHandler autoWashingServiceHandler = null!;

    protected override string ActionName => "engineer worker offer action";
    protected override float FocusSeconds => 3.2f;

    protected override bool IsDue =>
        autoWashingServiceHandler.AutoWashMaintenanceHandler.BrokenAutoServiceCount >= GameManager.configs.carWashConfigs.engineerSpawnThreshold;

    protected override void Listen(bool isListening)
    {
        autoWashingServiceHandler.onAutoServiceNeedMaintenance -= OnChore;
        if (isListening) autoWashingServiceHandler.onAutoServiceNeedMaintenance += OnChore;
    }
}

public sealed class EngineerWorkerPopup : HireableWorkerPopup
{
    public override string ConfigKey => RewardedPopupKeys.CarwashEngineer;
}
