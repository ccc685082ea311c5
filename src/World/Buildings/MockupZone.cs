namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>A zone that only tells something: once to each visitor, who may keep walking. Set up on its first frame.</summary>
public class MockupZone : WaitZone
{
    const float PopSeconds = 0.35f;

    /// <summary>What it has to say, in the world.</summary>
    public SceneObject canvasTransform = null!;

    protected virtual void SetUp()
    {
        canvasTransform.Active = false;
        canvasTransform.LocalScale = Vector3.Zero;
        onZoneWaitComplete.Add(OnZoneWaitComplete);
        onZoneExit.Add(OnZoneExit);
    }

    protected override void OnStart() => SetUp();

    /// <summary>It asks for nothing, so whoever begins here may read it as well.</summary>
    protected override void OnTriggerEnter(Collider other)
    {
        base.OnTriggerEnter(other);
        isReady = false;
    }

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

/// <summary>Says what has to be bought first, from the moment on in which its place can be seen until that is done.</summary>
public sealed class CompleteOthersZone : MockupZone
{
    /// <summary>Its purchase reveals the zone.</summary>
    public Building building = null!;

    /// <summary>Comes on sale after all others.</summary>
    public Building last = null!;

    protected override void SetUp()
    {
        base.SetUp();
        if (last.IsAvailable)
        {
            Scenes.Destroy(Object);
            return;
        }
        last.onSetAvailable.Add(() => Scenes.Destroy(Object));
        if (building.IsUnlocked) return;
        Object.Active = false;
        building.onUnlocked.Add(ScaleUp);
    }

    void ScaleUp()
    {
        building.onUnlocked.Remove(ScaleUp);
        if (!this) return;
        Object.LocalScale = Vector3.Zero;
        PopUp(Object);
    }
}
