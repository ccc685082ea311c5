using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Knows what the player wears and what that adds. Lives in the managers scene for the whole run.</summary>
public sealed partial class InventoryController : Singleton<InventoryController>
{
    /// <summary>Raised with the new totals whenever what is worn changes.</summary>
    public event Action<WardrobeItemProperties>? onWardrobeItemsUpdated;

    /// <summary>The totals of all that is worn; the same record for the whole run.</summary>
    public WardrobeItemProperties WardrobeItemProperties { get; } = new();

    /// <summary>Sums up anew. Nothing can be put on yet, so there is nothing to add.</summary>
    public void UpdateProps()
    {
        WardrobeItemProperties.Clear();
        onWardrobeItemsUpdated.Raise(WardrobeItemProperties);
    }
}
