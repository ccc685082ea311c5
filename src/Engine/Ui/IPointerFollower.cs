namespace Quenvar.Engine;

/// <summary>A component that follows the pointer as long as it is held.</summary>
public interface IPointerFollower
{
    /// <summary>
    /// Whether the follower takes over at once; others wait until the pointer has moved a little. Whatever else was pressed is let go then.
    /// </summary>
    bool TakesOverAtOnce { get; }

    void OnDragStart(Vector2 pixels);
    void OnDrag(Vector2 pixels);
    void OnDragEnd();
}
