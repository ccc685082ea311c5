namespace _Game.Scripts;

/// <summary>Something that must hold for a proposal to open.</summary>
public abstract class ProposalRequestCondition
{
    public abstract bool ProcessRequest();
}

/// <summary>Holds while the player is in one of the given businesses. Without any it never holds.</summary>
public sealed class TargetMapCondition(params SceneType[] sceneType) : ProposalRequestCondition
{
    public override bool ProcessRequest() => sceneType.Contains(SceneController.activeSceneType);
}

/// <summary>Holds while the laundry has room for more workers.</summary>
public sealed class LaundryWorkerCondition : ProposalRequestCondition
{
    public override bool ProcessRequest() => !AdditionalWorkerHandler.IsAllWorkersBought;
}
