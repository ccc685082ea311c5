namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>The player's own character.</summary>
public sealed class PlayerItem : CharacterItem
{
    /// <summary>Radius of the money magnet.</summary>
    public float collectRadius;
}
