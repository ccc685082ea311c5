namespace Quenvar.Common;

/// <summary>What all that the player wears adds. The wardrobe keeps it up to date; his feet, his hands and his income go by it.</summary>
public static class WornBonus
{
    static WornBonus() => Statics.OnReset(() =>
    {
        Total = new();
        onChanged = null;
    });

    /// <summary>The same record for the whole run.</summary>
    public static WardrobeItemProperties Total { get; private set; } = new();

    /// <summary>With the new totals.</summary>
    public static event Action<WardrobeItemProperties>? onChanged;

    public static void Announce() => onChanged.Raise(Total);
}
