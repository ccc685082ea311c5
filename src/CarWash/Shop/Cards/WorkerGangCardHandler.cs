namespace _Game.Scripts;

/// <summary>Hides the card of the worker pack once there is nobody left to be hired.</summary>
public sealed class WorkerGangCardHandler : ShopCardHandler
{
    public override bool CanReveal => base.CanReveal && SceneController.Instance.HasRoomForWorkers;
}
