namespace Quenvar.Common;

/// <summary>The bonuses of all that the player wears. The wardrobe keeps them up to date; his speed, his load and his income go by them.</summary>
public static class WornBonus
{
    static WornBonus() => Statics.OnReset(() =>
    {
        Total = new();
        onChanged = null;
    });

    /// <summary>Sum of all bonuses, in the same record for the whole run.</summary>
    public static WardrobeItemProperties Total { get; private set; } = new();

    /// <summary>Raised with the new totals when they have changed.</summary>
    public static event Action<WardrobeItemProperties>? onChanged;

    public static void Announce() => onChanged.Raise(Total);
}
