namespace Quenvar.Engine;

/// <summary>
/// Marks something that moves. Contacts need a body on one side at least,
/// and its object hears those of all colliders at or below it, down to the next body.
/// </summary>
public sealed class PhysicsBody : Component
{
    protected override void OnCreate() => ColliderTree.MarkBodiesChanged();

    protected override void OnDestroy() => ColliderTree.MarkBodiesChanged();
}
