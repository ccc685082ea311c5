using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Knows what the player wears and what that adds. Lives in the managers scene for the whole run.</summary>
public sealed class InventoryController : Singleton<InventoryController>
{
    readonly List<WardrobeItemProperties> _bonuses = [];

    /// <summary>Raised with the new totals whenever what is worn changes.</summary>
    public event Action<WardrobeItemProperties>? onWardrobeItemsUpdated;

    /// <summary>The totals of all that is worn; the same record for the whole run.</summary>
    public WardrobeItemProperties WardrobeItemProperties { get; } = new();

    /// <summary>Adds something that isn't in the wardrobe, such as gloves for a while, or takes it away.</summary>
    public void SetBonus(WardrobeItemProperties bonus, bool isOn)
    {
        _bonuses.Remove(bonus);
        if (isOn) _bonuses.Add(bonus);
        UpdateProps();
    }

    /// <summary>Sums up anew. Nothing can be put on yet, so there are only the bonuses to add.</summary>
    public void UpdateProps()
    {
        WardrobeItemProperties.Clear();
        foreach (var bonus in _bonuses) WardrobeItemProperties.AddProperty(bonus);
        onWardrobeItemsUpdated.Raise(WardrobeItemProperties);
    }
}
