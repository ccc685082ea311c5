/*
 * Turns the stick into steps of the ground agent and a turn of the body, frame by frame, and tells
 * zones whether the walker stands still.
 */
namespace Quenvar.Playthrough;

/// <summary>Walks where the stick points. Reads the stick and the ground agent beside it, every frame.</summary>
sealed class GalleryWalker : Component, IZoneInteractor
{
    const float Speed = 5.5f, TurnDegreesPerSecond = 900;

    Stick _stick = null!;
    GroundAgent _agent = null!;

    public bool IsStanding { get; private set; } = true;
    public bool IsMoving => !IsStanding;
    public bool IsSnappable => false;
    public SceneObject Transform => Object;

    public void MoveTowardsZone(Vector3 position) => _agent.PlaceAt(position);

    protected override void OnCreate()
    {
        _stick = Find<Stick>()!;
        _agent = Find<GroundAgent>()!;
    }

    protected override void OnFrame()
    {
        var direction = new Vector3(_stick.Horizontal, 0, _stick.Vertical);
        IsStanding = direction == Vector3.Zero;
        // Without a direction there is nothing to turn to, so the last facing stays.
        if (IsStanding) return;
        // The stick's length counts: pushed halfway it gives 2.75 a second.
        _agent.Move(direction * (Speed * Clock.Delta));
        Rotation = Rotations.RotateTowards(Rotation, Rotations.LookRotation(direction, Rotation), TurnDegreesPerSecond * Clock.Delta);
    }
}
