namespace _Game.Scripts;

/// <summary>Goes once there is nobody left to be hired.</summary>
public sealed class WorkerGangCardHandler : ShopCardHandler
{
    public override bool CanReveal => base.CanReveal && SceneController.Instance.HasRoomForWorkers;
}
