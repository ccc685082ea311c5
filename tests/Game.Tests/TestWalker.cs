/*
 * Gives zones an interactor with a body and a collider that never walks by itself, and works out
 * at each physics step whether somebody has moved it.
 */
namespace Quenvar.Tests;

/// <summary>Somebody who walks wherever he is put, and then stands.</summary>
sealed class TestWalker : Component, IZoneInteractor
{
    Vector3 _last;

    public bool IsMoving { get; private set; }
    public SceneObject Transform => Object;
    public bool IsSnappable => false;

    public static TestWalker At(Vector3 place) => Scenes.Create("Walker", null, made =>
    {
        made.Position = place;
        made.Add<Body>();
        made.Add<SphereCollider>();
        return made.Add<TestWalker>();
    });

    public void MoveTowardsZone(Vector3 position) { }

    protected override void OnPhysicsStep()
    {
        // _last begins at zero, so a walker placed elsewhere counts as moving in its first step
        // and as standing from the next.
        IsMoving = Position != _last;
        _last = Position;
    }
}
