using static _Game.Scripts.SubTabType;
using ClothItem = _Game.Scripts.ClothItem;

namespace Quenvar.Meta;

/// <summary>All that the wardrobe holds, in the order in which it lies there. Prices and bonuses stand in <see cref="WardrobeTable"/>.</summary>
public static class WardrobeItems
{
    /// <summary>Characters who come in two colours: first the lighter ones, then the darker. Premium characters have only one.</summary>
    static readonly CharacterModelItem[] Characters =
    [
        new(SkinTypes.MainCharacter, MainColor), new(SkinTypes.WomanMainCharacter, MainColor), new(SkinTypes.BlueStickMan, MainColor),
        new(SkinTypes.BlackMainCharacter, SecondColor), new(SkinTypes.BlackWomanMainCharacter, SecondColor),
        new(SkinTypes.OrangeStickMan, SecondColor),
    ];

    public static readonly CharacterModelItem[] PremiumCharacters =
        [.. SkinIds.Premium.Select(skin => new CharacterModelItem(skin, MainColor) { offerKey = OfferOf(SkinIds.Of(skin)) })];

    static readonly WardrobeItem[] Clothes =
    [
        .. Costumes.All.Select(costume => Make(costume.Id, costume.Garment.Slot switch
        {
            BodySlot.Top => TopCloth, BodySlot.Bottom => BottomCloth, BodySlot.Shoes => Shoe, BodySlot.Hat => Hat, BodySlot.Glasses => Glasses,
            _ => Necklace,
        }, costume.IsSpooky)),
    ];

    static readonly PetItem[] PetItems = [.. Content.Pets.All.Select(kind => new PetItem(kind) { offerKey = OfferOf(kind.Id) })];

    static readonly Dictionary<string, WardrobeItem> ById =
        ((IEnumerable<WardrobeItem>)[.. Characters, .. PremiumCharacters, .. Clothes, .. PetItems]).ToDictionary(item => item.id);

    /// <summary>Items that everybody owns and wears from the start.</summary>
    public static readonly WardrobeItem[] FirstWorn = [.. new[] { "MainCharacter", "CapHat", "Tshirt1", "Pants1", "Shoes1" }.Select(id => ById[id])];

    public static IReadOnlyCollection<WardrobeItem> All => ById.Values;

    /// <summary>The item with an id; null for one that the wardrobe doesn't know.</summary>
    public static WardrobeItem? Find(string id) => ById.GetValueOrDefault(id);

    /// <summary>What lies in one part of a wardrobe's shelf; first the choice to wear nothing, where that is one.</summary>
    public static WardrobeItem[] In(SubTabType tab) => tab switch
    {
        Premium => PremiumCharacters,
        MainColor or SecondColor => [.. Characters.Where(item => item.subTabType == tab)],
        SubTabType.Pets => [new PetItem(null), .. PetItems],
        _ => [Make($"{WardrobeItem.Empty}{tab}", tab), .. Clothes.Where(item => item.subTabType == tab)],
    };

    static string OfferOf(string id) => Products.OfWardrobeItem(id)?.Key ?? "";

    static WardrobeItem Make(string id, SubTabType tab, bool isSpooky = false) =>
        tab is TopCloth or BottomCloth or Shoe
            ? new ClothItem(id, tab) { isHalloween = isSpooky }
            : new AccessoryItem(id, tab) { isHalloween = isSpooky };
}
