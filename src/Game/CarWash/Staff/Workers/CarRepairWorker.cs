/*
 * Takes on repair zones as tasks: he walks to the zone's place, lines up with it, starts the work
 * clip and triggers the zone's stage with himself as the repairman. Other kinds of task are
 * ignored.
 */
using Quenvar.Art;

namespace _Game.Scripts;

/// <summary>Does one repair after the other, whatever it is.</summary>
public sealed class CarRepairWorker : CarWashWorker, ICarRepairman
{
    const float Near = 1, SlideSeconds = 0.5f;

    RepairServiceZone _repairServiceZone = null!;

    public float RepairPower => Power;

    public void FixFeedback() { }

    protected override void OnTargetSet()
    {
        if (MapWorkerTask is not RepairServiceZone zone) return;
        _repairServiceZone = zone;
        IsBusy = true;
        WalkTo(zone.TargetPlace, Near, OnReachedZone);
    }

    protected override void ReturnToIdleSpot()
    {
        Animator.SetAnimTrigger(FigureClips.Idle);
        base.ReturnToIdleSpot();
    }

    void OnReachedZone()
    {
        var place = _repairServiceZone.TargetPlace;
        Tweens.Kill(Object);
        Rotation = place.Rotation;
        // The walk may end up to 1 short, so he slides the rest, keeping his own height.
        this.MoveTo(place.Position with { Y = Position.Y }, SlideSeconds);
        Animator.SetAnimTrigger(FigureClips.Work);
        _repairServiceZone.InvokeStageTrigger(this);
    }
}
