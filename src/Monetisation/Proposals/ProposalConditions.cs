namespace _Game.Scripts;

/// <summary>Must hold for a proposal to open.</summary>
public abstract class ProposalRequestCondition
{
    public abstract bool ProcessRequest();
}

/// <summary>The player is in one of these businesses. Without any it never holds.</summary>
public sealed class TargetMapCondition(params SceneType[] sceneType) : ProposalRequestCondition
{
    public override bool ProcessRequest() => sceneType.Contains(SceneController.activeSceneType);
}

/// <summary>The laundry has room for more workers.</summary>
public sealed class LaundryWorkerCondition : ProposalRequestCondition
{
    public override bool ProcessRequest() => !AdditionalWorkerHandler.IsAllWorkersBought;
}

/// <summary>The player is in the car wash, which has room for more workers.</summary>
public sealed class CarwashWorkerCondition : ProposalRequestCondition
{
    public override bool ProcessRequest() =>
        SceneController.activeSceneType == SceneType.Carwash && SceneController.Instance && SceneController.Instance.HasRoomForWorkers;
}
