namespace _Game.Scripts;

/// <summary>The player is in the car wash, which has room for more workers.</summary>
public sealed class CarwashWorkerCondition : ProposalRequestCondition
{
    public override bool ProcessRequest() =>
        SceneController.activeSceneType == SceneType.Carwash && SceneController.Instance && SceneController.Instance.HasRoomForWorkers;
}
