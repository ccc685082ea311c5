using static _Game.Scripts.SubTabType;
using ClothItem = _Game.Scripts.ClothItem;

namespace Quenvar.Meta;

/// <summary>All that the wardrobe holds, in the order in which it lies there. Prices and bonuses stand in <see cref="WardrobeTable"/>.</summary>
public static class WardrobeItems
{
    /// <summary>Characters who come in two colours, first the lighter and then the darker one. Premium characters have only one.</summary>
    static readonly (CharacterModelItem First, CharacterModelItem Second)[] ColourPairs =
    [
        MakePair(SkinTypes.MainCharacter, SkinTypes.BlackMainCharacter),
        MakePair(SkinTypes.WomanMainCharacter, SkinTypes.BlackWomanMainCharacter),
        MakePair(SkinTypes.BlueStickMan, SkinTypes.OrangeStickMan),
    ];

    static readonly CharacterModelItem[] Characters =
        [.. ColourPairs.Select(static pair => pair.First), .. ColourPairs.Select(static pair => pair.Second)];

    public static readonly CharacterModelItem[] PremiumCharacters =
    [
        .. from skin in PlayerSkins.All
           where skin.IsPremium
           select new CharacterModelItem(skin.Type, MainColor) { offerKey = OfferOf(skin.Id) },
    ];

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

    /// <summary>The same character in his other colour; null for whatever has none.</summary>
    public static WardrobeItem? FindInOtherColour(WardrobeItem item)
    {
        foreach (var (first, second) in ColourPairs)
        {
            if (item == first) return second;
            if (item == second) return first;
        }
        return null;
    }

    /// <summary>What lies in one part of a wardrobe's shelf; first the choice to wear nothing, where that is one.</summary>
    public static WardrobeItem[] In(SubTabType tab) => tab switch
    {
        Premium => PremiumCharacters,
        MainColor or SecondColor => [.. Characters.Where(item => item.subTabType == tab)],
        SubTabType.Pets => [new PetItem(null), .. PetItems],
        _ => [Make($"{WardrobeItem.Empty}{tab}", tab), .. Clothes.Where(item => item.subTabType == tab)],
    };

    static (CharacterModelItem First, CharacterModelItem Second) MakePair(SkinTypes first, SkinTypes second) =>
        (new(first, MainColor), new(second, SecondColor));

    static string OfferOf(string id) => Products.OfWardrobeItem(id)?.Key ?? "";

    static WardrobeItem Make(string id, SubTabType tab, bool isSpooky = false) =>
        tab is TopCloth or BottomCloth or Shoe
            ? new ClothItem(id, tab) { isHalloween = isSpooky }
            : new AccessoryItem(id, tab) { isHalloween = isSpooky };
}
