using static Quenvar.Art.PeopleColours;

namespace Quenvar.Art;

/// <summary>Somebody whom the player can be.</summary>
/// <param name="Type">What code and saves know him by.</param>
/// <param name="Id">What the wardrobe and saves call him. His price and bonus stand under it in <see cref="WardrobeTable"/>.</param>
/// <param name="Look">How he looks, without what the wardrobe adds.</param>
/// <param name="IsDressable">Whether he shows clothes from the wardrobe; all others have their own.</param>
public sealed record PlayerSkin(SkinTypes Type, string Id, Outfit Look, bool IsDressable = false)
{
    /// <summary>Whether only the shop sells him. The bonus of such a character replaces that of all clothes.</summary>
    public bool IsPremium { get; } = WardrobeTable.IsSoldInShop(Id);

    /// <summary>Whether he comes on a flying carpet of his own, and needs no other ride.</summary>
    public bool HasCarpet { get; init; }

    /// <summary>Whether he has wings, which beat faster while he walks.</summary>
    public bool HasWings { get; init; }

    /// <summary>How the laundry looks while he is there.</summary>
    public EnvironmentTypes Theme { get; init; }
}

/// <summary>The skins of the player. What each costs and adds stands in <see cref="WardrobeTable"/>.</summary>
public static class PlayerSkins
{
    const uint Curls = 0x33211C, Aqua = 0x2CC5D2, Silver = 0xD3DAEA, Violet = Palette.Violet;

    static readonly Outfit Ottoman = new(TanSkin, new BodyBuild(1, 1.15f),
        Faces.Smiling.In(RavenHair), Faces.CroppedHair.In(RavenHair), Faces.FullBeard.In(RavenHair),
        Accessories.Headscarf.In(Ivory, Scarlet), Clothes.Robe.In(HouseTeal, Golden, 0xFFF3D6), Clothes.Trousers.In(Brick),
        Clothes.Shoes.In(Golden), Rides.WornCarpet);

    static readonly Outfit Fairy = new(FairSkin, new BodyBuild(0.98f, 0.9f),
        Faces.RedLips.In(0xD9A23A), Faces.WavyHair.In(0xFF9FC0),
        Accessories.FlowerCrown, Clothes.DressTop.In(Lavender, Golden), Clothes.Skirt.In(Lavender), Clothes.Shoes.In(Golden),
        Accessories.Lei, Accessories.Sceptre, Costumes.Wings.In(0xC6B4FF, Palette.White));

    static readonly Outfit DiscoQueen = new(BrownSkin, new BodyBuild(1.03f, 0.92f),
        Faces.RedLips.In(Curls), Faces.Bob.In(Curls), Faces.Afro.In(Curls),
        Clothes.DressTop.In(Aqua, Silver), Clothes.Skirt.In(Violet), Accessories.Pearls.In(Silver), Clothes.Shoes.In(Silver));

    static readonly Outfit DiscoDancer = new(TanSkin, new BodyBuild(1.05f, 1),
        Faces.Grinning.In(Curls), Faces.ShortHair.In(Curls), Faces.Afro.In(Curls),
        Clothes.Jacket.In(Violet, Silver, Aqua), Clothes.Trousers.In(Silver), Clothes.Sneakers.In(Aqua));

    /// <summary>All whom the player can be. Premium ones stand on a shelf of the wardrobe in this order.</summary>
    public static readonly PlayerSkin[] All =
    [
        new(SkinTypes.MainCharacter, "MainCharacter", Townspeople.MainCharacter, IsDressable: true),
        new(SkinTypes.Ottoman, "Aladdin", Ottoman) { HasCarpet = true },
        new(SkinTypes.Fairy, "Fairy", Fairy) { HasWings = true },
        new(SkinTypes.Barbie, "Barbie", DiscoQueen) { Theme = EnvironmentTypes.Barbie },
        new(SkinTypes.Ken, "Ken", DiscoDancer) { Theme = EnvironmentTypes.Barbie },
        new(SkinTypes.BlackMainCharacter, "MainCharacterBlack", Townspeople.BlackMainCharacter, IsDressable: true),
        new(SkinTypes.WomanMainCharacter, "FemaleMainCharacter", Townspeople.WomanMainCharacter, IsDressable: true),
        new(SkinTypes.BlackWomanMainCharacter, "FemaleMainCharacterBlack", Townspeople.BlackWomanMainCharacter, IsDressable: true),
        new(SkinTypes.BlueStickMan, "StickmanBlue", MakeStickMan(SkyBlue)),
        new(SkinTypes.OrangeStickMan, "StickmanOrange", MakeStickMan(Orange)),
        new(SkinTypes.King, "King", Townspeople.King),
    ];

    /// <summary>The row of a skin; the first one for a skin that isn't in the table, as a save may name.</summary>
    public static PlayerSkin RowOf(SkinTypes skin) => FindRow(skin) ?? All[0];

    /// <summary>How the player looks in a skin.</summary>
    public static Outfit Of(SkinTypes skin) => RowOf(skin).Look;

    /// <summary>What the wardrobe calls a skin.</summary>
    public static string IdOf(SkinTypes skin) => FindRow(skin)?.Id ?? "Default";

    /// <summary>The skin that has this id in the wardrobe; the default one for anything else.</summary>
    public static SkinTypes Find(string id) => FindRow(id)?.Type ?? SkinTypes.Default;

    /// <inheritdoc cref="PlayerSkin.IsPremium"/>
    public static bool IsPremium(string id) => FindRow(id) is { IsPremium: true };

    /// <summary>Whether a skin shows clothes from the wardrobe; all others have their own.</summary>
    public static bool IsDressable(SkinTypes skin) => FindRow(skin) is { IsDressable: true };

    /// <summary>
    /// How the player looks in clothes from the wardrobe, over underclothes. Only the main characters wear any; the others have their own.
    /// </summary>
    public static Outfit Dress(SkinTypes skin, IEnumerable<string> clothes) =>
        IsDressable(skin) ? Costumes.Dress(Of(skin), clothes) : Of(skin);

    static PlayerSkin? FindRow(SkinTypes skin) => Array.Find(All, row => row.Type == skin);

    static PlayerSkin? FindRow(string id) => Array.Find(All, row => row.Id == id);

    /// <summary>One colour from head to toe.</summary>
    static Outfit MakeStickMan(uint colour) => new(colour, new BodyBuild(1.02f, 0.85f), Faces.Grinning.In(colour), Clothes.Tee.In(colour, colour),
        Clothes.Trousers.In(colour), Clothes.Shoes.In(colour));
}
