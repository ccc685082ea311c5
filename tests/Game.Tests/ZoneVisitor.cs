/*
 * Stands in a zone as a physical body that can't be snapped, and derives its movement from its
 * position.
 */
namespace Quenvar.Tests;

/// <summary>Somebody who walks wherever he is put, and then stands.</summary>
sealed class ZoneVisitor : Component, IZoneInteractor
{
    Vector3 _lastPosition;

    public bool IsMoving { get; private set; }
    public SceneObject Transform => Object;
    public bool IsSnappable => false;

    public static ZoneVisitor CreateAt(Vector3 place) => Scenes.Create("Walker", null, made =>
    {
        made.Position = place;
        made.Add<PhysicsBody>();
        made.Add<SphereCollider>();
        return made.Add<ZoneVisitor>();
    });

    public void MoveTowardsZone(Vector3 position) { }

    protected override void OnPhysicsStep()
    {
        // Compares with the previous physics step, so one put down away from the origin counts as
        // moving for its first step.
        IsMoving = Position != _lastPosition;
        _lastPosition = Position;
    }
}
