namespace _Game.Scripts;

/// <summary>Walks an animal that belongs to nobody to where it is sent, and looks in each frame whether it has arrived.</summary>
public sealed class PetOfferMovement : Component
{
    public GroundAgent agent = null!;

    /// <summary>Raised when the animal has arrived, or there is no way on.</summary>
    public event Action<PetOfferMovement>? OnReachedZone;

    public bool IsMoving { get; private set; }

    public void MoveIntoZone(SceneObject target)
    {
        IsMoving = true;
        agent.GoTo(target.Position);
    }

    protected override void OnFrame()
    {
        if (!IsMoving || agent.HasPath) return;
        IsMoving = false;
        OnReachedZone.Raise(this);
    }
}
