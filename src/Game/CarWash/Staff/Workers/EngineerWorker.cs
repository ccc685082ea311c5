/*
 * Takes on self-service washing zones as tasks: walks up, turns as the target place is turned,
 * starts the work clip and triggers the zone's stage. Other kinds of task leave him as he was.
 */
using Quenvar.Art;

namespace _Game.Scripts;

/// <summary>Mends machines that cars wash themselves with.</summary>
public sealed class EngineerWorker : CarWashWorker, IEngineer
{
    const float Near = 1.2f;

    AutoWashingServiceZone _autoWashingServiceZone = null!;

    public float FixPower => Power;

    public void FixFeedback() { }

    protected override void OnTargetSet()
    {
        if (MapWorkerTask is not AutoWashingServiceZone zone) return;
        _autoWashingServiceZone = zone;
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
        // Only the rotation is taken over, so he works from wherever the walk ended.
        Rotation = _autoWashingServiceZone.TargetPlace.Rotation;
        Animator.SetAnimTrigger(FigureClips.Work);
        _autoWashingServiceZone.InvokeStageTrigger(this);
    }
}
