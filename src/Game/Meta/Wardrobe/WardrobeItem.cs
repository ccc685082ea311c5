namespace _Game.Scripts;

/// <summary>The shelves of the wardrobe.</summary>
public enum TabType { Character, Clothes, Accessories, Premium, Pet }

/// <summary>Where something is worn, and the part of a shelf that shows it. A character fills both colours.</summary>
public enum SubTabType { Character, Premium, TopCloth, BottomCloth, Shoe, Hat, Glasses, Necklace, Pets, MainColor, SecondColor }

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

    /// <summary>Of the offer in the shop that sells it, if one does.</summary>
    public string offerKey { get; init; } = "";

    public bool IsEmpty => id.StartsWith(Empty, StringComparison.Ordinal);

    /// <summary>Photographed when first asked for.</summary>
    public Picture icon => _icon ??= IsEmpty ? Icons.Nothing : Photograph();

    protected abstract Picture Photograph();
}

public sealed class ClothItem(string id, SubTabType subTabType) : WardrobeItem(id, TabType.Clothes, subTabType)
{
    protected override Picture Photograph() => Portraits.Of(this.id, Costumes.Of(this.id));
}

public sealed class AccessoryItem(string id, SubTabType subTabType) : WardrobeItem(id, TabType.Accessories, subTabType)
{
    protected override Picture Photograph() => Portraits.Of(this.id, Costumes.Of(this.id));
}

public sealed class CharacterModelItem(SkinTypes skin, SubTabType subTabType)
    : WardrobeItem(InventoryController.ConvertSkinIdStr(skin), TabType.Character, subTabType)
{
    protected override Picture Photograph() => Portraits.Bust(id, PlayerSkins.Of(skin));
}

/// <summary>Without a kind it is the choice of having none.</summary>
public sealed class PetItem(PetKind? kind) : WardrobeItem(kind?.Id ?? $"{Empty}Pet", TabType.Pet, SubTabType.Pets)
{
    protected override Picture Photograph() => kind!.Portrait;
}
