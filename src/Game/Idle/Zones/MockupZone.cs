using System.Numerics;
using _Game.Scripts;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>Shows a sign to whoever has been inside for a while, standing or not, once a visit.</summary>
public class MockupZone : WaitZone
{
    protected const float PopSeconds = 0.35f;

    /// <summary>The sign; its size is 1 when open.</summary>
    public SceneObject canvasTransform = null!;

    public void OnZoneWaitComplete()
    {
        canvasTransform.Active = true;
        Tweens.Kill(canvasTransform);
        canvasTransform.ScaleTo(1, PopSeconds).Ease(Ease.OutBack);
    }

    public void OnZoneExit()
    {
        Tweens.Kill(canvasTransform);
        canvasTransform.ScaleTo(0, PopSeconds).Ease(Ease.InBack).OnComplete(() => canvasTransform.Active = false);
    }

    protected override void OnStart()
    {
        canvasTransform.LocalScale = Vector3.Zero;
        canvasTransform.Active = false;
        onZoneExit.Add(OnZoneExit);
        onZoneWaitComplete.Add(OnZoneWaitComplete);
    }

    protected override void OnTriggerStay(Collider other)
    {
        if (!isReady && IsInteractor(other, out _)) Count();
    }
}

/// <summary>The same, hidden until its building is bought.</summary>
public sealed class CompleteOthersZone : MockupZone
{
    public IBuilding building = null!;

    public void ScaleUp()
    {
        building.OnUnlocked.Remove(ScaleUp);
        Object.Active = true;
        this.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (building.IsUnlocked) return;
        Object.Active = false;
        building.OnUnlocked.Add(ScaleUp);
    }
}
