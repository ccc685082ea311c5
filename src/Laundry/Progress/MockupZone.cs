namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>A zone that only tells something: once to each visitor, who may keep walking. Set up on its first frame.</summary>
public class MockupZone : WaitZone
{
    const float PopSeconds = 0.35f;

    /// <summary>Sign in the world with what the zone has to say.</summary>
    public SceneObject canvasTransform = null!;

    protected virtual void SetUp()
    {
        canvasTransform.Active = false;
        canvasTransform.LocalScale = Vector3.Zero;
        onZoneWaitComplete.Add(OnZoneWaitComplete);
        onZoneExit.Add(OnZoneExit);
    }

    protected override void OnStart() => SetUp();

    protected override void OnTriggerStay(Collider other)
    {
        if (!isReady && IsInteractor(other, out _)) Count();
    }

    protected static void PopUp(SceneObject shown)
    {
        shown.Active = true;
        Tweens.Kill(shown);
        shown.ScaleTo(Vector3.One, PopSeconds).Ease(Ease.OutBack);
    }

    void OnZoneWaitComplete() => PopUp(canvasTransform);

    void OnZoneExit()
    {
        Tweens.Kill(canvasTransform);
        canvasTransform.ScaleTo(Vector3.Zero, PopSeconds).Ease(Ease.InBack).OnComplete(() => canvasTransform.Active = false);
    }
}
