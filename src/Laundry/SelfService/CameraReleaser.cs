namespace _Game.Scripts;

/// <summary>Sits on the camera that shows the first customer who washes for himself, and ends that tutorial if he never arrives.</summary>
public sealed class CameraReleaser : Component
{
    const float MaxTutorialSeconds = 15, LifeSeconds = 25;

    protected override void OnEnable()
    {
        Object.SetParent(null);
        Scenes.Destroy(Object, LifeSeconds);
        CoroutineExecuter.InvokeDelayedInGame(this, MaxTutorialSeconds, () => LaundrySelfServiceRoadManager.EndTutorial(Find<CameraShot>()));
    }
}
