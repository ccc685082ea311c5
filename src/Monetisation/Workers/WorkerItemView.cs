namespace _Game.Scripts;

/// <summary>The row of offers for workers. It goes when all its cards are closed, and looks again in every business.</summary>
public sealed class WorkerItemView : IAPOfferItemView
{
    protected override void OnCreate() => SceneController.onSceneStarted += ShowAgain;

    protected override void OnEnable()
    {
        base.OnEnable();
        bool isOpen = LaundryRemoteConfig.Current.extraWorkerConfigs.isActive
            && iapOffers.Exists(static offer => offer is IParentCloser { IsClosed: false });
        if (!isOpen) Object.Active = false;
    }

    protected override void OnDestroy() => SceneController.onSceneStarted -= ShowAgain;

    void ShowAgain(SceneType scene) => Object.Active = true;
}
