namespace _Game.Scripts;

/// <summary>A truck that carries a couch. The line drives it, with routines of its own.</summary>
public abstract class CouchTruck
{
    public SceneObject truckTransform = null!, doorTransform = null!;

    /// <summary>Holds the couch that rides in the truck.</summary>
    public SceneObject couchHost = null!;

    /// <summary>Angles of the truck's door when it is open and closed, in degrees.</summary>
    public Vector3 openedLocalEuler, closedLocalEuler;

    public void CloseDoor() => doorTransform.LocalEulerAngles = closedLocalEuler;

    public IEnumerator OpenDoor(float seconds) => TurnDoor(seconds, closedLocalEuler, openedLocalEuler);

    public IEnumerator CloseDoor(float seconds) => TurnDoor(seconds, openedLocalEuler, closedLocalEuler);

    protected IEnumerator GoToTargetTransform(float seconds, SceneObject from, SceneObject to) =>
        TimedMove.Run(seconds, ratio => truckTransform.Position = Vectors.Lerp(from.Position, to.Position, ratio));

    IEnumerator TurnDoor(float seconds, Vector3 from, Vector3 to) =>
        TimedMove.Run(seconds, ratio => doorTransform.LocalEulerAngles = Vectors.Lerp(from, to, ratio));
}

/// <summary>The truck that brings dirty couches.</summary>
public sealed class EntranceTruck : CouchTruck
{
    /// <summary>Where the truck waits for the next couch, and where it opens its door at the road.</summary>
    public SceneObject entrancePoint = null!, unloadPoint = null!;

    public IEnumerator GoToUnloadPoint(float seconds) => GoToTargetTransform(seconds, entrancePoint, unloadPoint);

    public IEnumerator GoToEntrancePoint(float seconds) => GoToTargetTransform(seconds, unloadPoint, entrancePoint);
}

/// <summary>The truck that takes clean couches away.</summary>
public sealed class ExitTruck : CouchTruck
{
    /// <summary>Where the truck goes, and where it takes a couch from the road.</summary>
    public SceneObject exitPoint = null!, loadPoint = null!;

    public IEnumerator GoToLoadPoint(float seconds) => GoToTargetTransform(seconds, exitPoint, loadPoint);

    public IEnumerator GoToExitPoint(float seconds) => GoToTargetTransform(seconds, loadPoint, exitPoint);
}
