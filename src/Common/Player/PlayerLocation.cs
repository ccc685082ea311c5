namespace Quenvar.Common;

/// <summary>The room that the player stands in. The game manager keeps it up to date; builders hand it to whoever works or reports by room.</summary>
public sealed class PlayerLocation
{
    public RoomType Current { get; set; }

    /// <summary>The room's name in events.</summary>
    public string NameInEvents => $"{Current}".ToLowerInvariant();
}
