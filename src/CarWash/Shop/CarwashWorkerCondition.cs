namespace _Game.Scripts;

/// <summary>Holds while the player is in the car wash and that has room for more workers.</summary>
public sealed class CarwashWorkerCondition : ProposalRequestCondition
{
    public override bool ProcessRequest() => SceneController.Instance is var scene && scene && scene.HasRoomForWorkers;
}
