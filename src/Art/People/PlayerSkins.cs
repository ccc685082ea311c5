using static Quenvar.Art.PeopleColours;

namespace Quenvar.Art;

/// <summary>How the player looks in each skin.</summary>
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

    static readonly Outfit BlueStickMan = MakeStickMan(SkyBlue), OrangeStickMan = MakeStickMan(Orange);

    public static Outfit Of(SkinTypes skin) => skin switch
    {
        SkinTypes.BlackMainCharacter => Townspeople.BlackMainCharacter,
        SkinTypes.WomanMainCharacter => Townspeople.WomanMainCharacter,
        SkinTypes.BlackWomanMainCharacter => Townspeople.BlackWomanMainCharacter,
        SkinTypes.Ottoman => Ottoman,
        SkinTypes.Fairy => Fairy,
        SkinTypes.Barbie => DiscoQueen,
        SkinTypes.Ken => DiscoDancer,
        SkinTypes.BlueStickMan => BlueStickMan,
        SkinTypes.OrangeStickMan => OrangeStickMan,
        SkinTypes.King => Townspeople.King,
        _ => Townspeople.MainCharacter,
    };

    /// <summary>Whether a skin shows clothes from the wardrobe; all others have their own.</summary>
    public static bool IsDressable(SkinTypes skin) => skin is SkinTypes.MainCharacter or SkinTypes.BlackMainCharacter
        or SkinTypes.WomanMainCharacter or SkinTypes.BlackWomanMainCharacter;

    /// <summary>
    /// How the player looks in clothes from the wardrobe, over underclothes. Only the main characters wear any; the others have their own.
    /// </summary>
    public static Outfit Dress(SkinTypes skin, IEnumerable<string> clothes) =>
        IsDressable(skin) ? Costumes.Dress(Of(skin), clothes) : Of(skin);

    /// <summary>One colour from head to toe.</summary>
    static Outfit MakeStickMan(uint colour) => new(colour, new BodyBuild(1.02f, 0.85f), Faces.Grinning.In(colour), Clothes.Tee.In(colour, colour),
        Clothes.Trousers.In(colour), Clothes.Shoes.In(colour));
}
