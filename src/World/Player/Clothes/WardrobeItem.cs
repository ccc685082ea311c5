namespace _Game.Scripts;

/// <summary>Something that the player can own and wear. The id is its key in saves, prices and bonuses.</summary>
public abstract class WardrobeItem(string id, TabType tabType, SubTabType subTabType)
{
    /// <summary>Begins the ids of the choices by which something is taken off.</summary>
    public const string Empty = "UnSelect";

    Picture? _icon;

    public string id { get; } = id;
    public TabType tabType { get; } = tabType;
    public SubTabType subTabType { get; } = subTabType;

    public bool isHalloween { get; init; }

    /// <summary>Key of the shop's offer that sells the item; empty if none does.</summary>
    public string offerKey { get; init; } = "";

    public bool IsEmpty => id.StartsWith(Empty, StringComparison.Ordinal);

    /// <summary>Picture of the item, photographed when first asked for.</summary>
    public Picture icon => _icon ??= IsEmpty ? Icons.Nothing : Photograph();

    protected abstract Picture Photograph();
}
