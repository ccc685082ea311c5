namespace Quenvar.CarWash;

/// <summary>A worker who goes to a zone and stands there while he works.</summary>
public abstract class ZoneWorker<TResolver, TWorker> : CarWashWorker
    where TResolver : IZoneResolver where TWorker : class, ICanCompleteTasks
{
    WorkZone<TResolver, TWorker> _zone = null!;

    /// <summary>Distance to the zone from which on the worker has arrived.</summary>
    protected abstract float ArrivalDistance { get; }

    protected override void OnTargetSet()
    {
        if (MapWorkerTask is not WorkZone<TResolver, TWorker> zone) return;
        _zone = zone;
        IsBusy = true;
        WalkTo(zone.TargetPlace, ArrivalDistance, OnReachedZone);
    }

    protected override void ReturnToIdleSpot()
    {
        Animator.SetAnimTrigger(FigureClips.Idle);
        base.ReturnToIdleSpot();
    }

    /// <summary>Lets the worker stand as his work wants it.</summary>
    protected virtual void TakePlace(SceneObject zone) => Rotation = zone.Rotation;

    void OnReachedZone()
    {
        TakePlace(_zone.TargetPlace);
        Animator.SetAnimTrigger(FigureClips.Work);
        _zone.InvokeStageTrigger(this);
    }
}
