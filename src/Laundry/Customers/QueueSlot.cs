namespace _Game.Scripts;

/// <summary>Marks a place in a scene that can be taken. Empty from its first frame on.</summary>
public sealed class QueueSlot : Component
{
    public enum State { Empty, Full }

    public State state;

    protected override void OnStart() => state = State.Empty;
}
