namespace Quenvar.Laundry;

/// <summary>
/// A worker's sleep while there is nothing to do. He stays where he is or, if his room has resting places, walks on in his sleep to the nearest free
/// one. His brain sends him to sleep, wakes him up, and lets him make room in each frame between.
/// </summary>
public sealed class WorkerSleep(AIWorkerBrain worker)
{
    const float ShiftEasing = 2;

    (SceneObject Place, List<SceneObject> Free)? _rest;

    /// <summary>Sends the worker to sleep or wakes him up.</summary>
    public void SetSleeping(bool isAsleep)
    {
        if (worker.sleepingParticle) worker.sleepingParticle.Active = isAsleep;
        worker.Agent.ClearanceWidth = isAsleep ? GroundAgent.MaxClearanceWidth : GroundAgent.UsualClearanceWidth;
        LeaveRestingPlace();
        if (!isAsleep) return;
        worker.Agent.DropPath();
        StepAside();
    }

    /// <summary>Lets a sleeper shift to where his figure is drawn aside, as nobody sleeps in somebody else or in the player's way.</summary>
    public void MakeRoom()
    {
        var agent = worker.Agent;
        if (!agent.HasPath && agent.DrawnOffset != Vector3.Zero) agent.Move(agent.DrawnOffset * MathF.Min(1, Clock.Delta * ShiftEasing));
    }

    void StepAside()
    {
        var free = worker.roomController.roomsPerRoomType[worker.workableRooms[0]].restingPlaces;
        if (free.Count == 0) return;
        var restingPlace = free.MinBy(each => Vector3.DistanceSquared(each.Position, worker.Position))!;
        free.Remove(restingPlace);
        _rest = (restingPlace, free);
        worker.Agent.GoTo(restingPlace.Position);
    }

    void LeaveRestingPlace()
    {
        if (_rest is { } rest) rest.Free.Add(rest.Place);
        _rest = null;
    }
}
