namespace _Game.Scripts.BuildingSystem;

/// <summary>Size, place and words of a lock.</summary>
public sealed class LockGroupSettings
{
    /// <summary>The lock that is hung up.</summary>
    public Template<LockGroup> template = null!;

    public float textSize = 14;
    public string text = "Complete others to unlock this service";
    public Vector2 textAnchoredPosition, lockAnchoredPosition;
    public Vector2 textRectSize = new(100, 50), lockRectSize = new(50, 50);
}
