namespace PlovikStudio.Utilities;

/// <summary>Notices the player walking into the object's trigger and out of it again. The body that carries the collider needs the tag.</summary>
public abstract class ColliderStateBehaviour : Component
{
    public enum State { TriggerEnter, TriggerExit }

    public string targetTag = PlayerCharacter.PlayerTag;

    bool _isTriggered;

    protected abstract void OnStateChange(State state);

    protected override void OnTriggerEnter(Collider other) => Change(other, isInside: true);

    /// <summary>With two such bodies inside, the first to leave counts.</summary>
    protected override void OnTriggerExit(Collider other) => Change(other, isInside: false);

    void Change(Collider other, bool isInside)
    {
        if (_isTriggered == isInside || other.Object.Tag != targetTag) return;
        _isTriggered = isInside;
        OnStateChange(isInside ? State.TriggerEnter : State.TriggerExit);
    }
}
