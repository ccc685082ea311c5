/*
 * Makes outfits in two ways: named people are built once and shared through static fields, while
 * workers, engineers and customers are computed from a number at each call, so the number is
 * enough to get the same person back. Workers and engineers take their features from PickFeatures,
 * customers from a Random seeded with the number, and Halloween customers are ordinary ones with
 * more put on. Prepare walks through a hundred customers ahead of time; this helps others too,
 * since recolouring a garment with In keeps its Parts and so the models in them.
 */
using static Quenvar.Art.PeopleColours;

namespace Quenvar.Art;

/// <summary>The people of the town, each a build, a skin and a few garments.</summary>
public static class Townspeople
{
    /// <summary>
    /// The four differ in skin, hair and haircut only; MakeHero gives them the same clothes.
    /// PlayerSkins refers to these very outfits, so a change here changes the player.
    /// </summary>
    public static readonly Outfit MainCharacter = MakeHero(RosySkin, BrownHair, Faces.ShortHair),
        BlackMainCharacter = MakeHero(DarkSkin, BlackHair, Faces.CroppedHair),
        WomanMainCharacter = MakeHero(FairSkin, CopperHair, Faces.LongHair), BlackWomanMainCharacter = MakeHero(BrownSkin, BlackHair, Faces.Bob);

    public static readonly Outfit Student = new(TanSkin, new BodyBuild(0.96f, 0.94f, 1.02f),
        Faces.Grinning.In(0x2E2433), Faces.ShortHair.In(0x382B3D), Faces.Quiff.In(0x382B3D),
        Accessories.Headphones.In(Pink, Plum), Clothes.Hoodie.In(SkyBlue, Palette.White), Clothes.Trousers.In(0x5B6B8C),
        Clothes.Sneakers.In(Pink));

    /// <summary>
    /// Hair and beard share a dye, while the face gets a darker tone of its own.
    /// </summary>
    public static readonly Outfit Gardener = new(FairSkin, new BodyBuild(1.04f, 1.3f, 1.02f),
        Faces.Smiling.In(0xC85A22), Faces.CroppedHair.In(GingerHair), Faces.FullBeard.In(GingerHair),
        Accessories.StrawHat.In(0xF6D27A, Forest), Clothes.Checked.In(Brick, 0xFFE3C2), Clothes.Trousers.In(0x7A5A3C),
        Clothes.Boots.In(0x9A6A3C, 0x5A3D24));

    /// <summary>
    /// Top and skirt have the same main colour so that they read as one dress.
    /// </summary>
    public static readonly Outfit Painter = new(BrownSkin, new BodyBuild(0.99f, 0.92f),
        Faces.Grinning.In(0x33211C), Faces.ShortHair.In(DarkBrownHair), Faces.Afro.In(DarkBrownHair),
        Clothes.DressTop.In(0xFF9F1C, Palette.White), Clothes.Skirt.In(0xFF9F1C), Clothes.Sneakers.In(Palette.White, 0x2EC4B6));

    /// <summary>
    /// A first number of 0.7 and a third of 1.25 give her a child's proportions; the other builds
    /// written out among these fields stay between 0.96 and 1.05 and at no more than 1.02.
    /// </summary>
    public static readonly Outfit Schoolgirl = new(FairSkin, new BodyBuild(0.7f, 1.05f, 1.25f),
        Faces.Grinning.In(0xB5652B), Faces.ShortHair.In(0xD27A35), Faces.Pigtails.In(0xD27A35, Magenta),
        Clothes.Striped.In(Palette.White, Magenta), Clothes.Shorts.In(0x4E7FD6, Palette.White), Clothes.Sneakers.In(Magenta));

    /// <summary>
    /// He is a skin of the player as well. Crown and sceptre are used without In, so they keep the
    /// colours they were defined with.
    /// </summary>
    public static readonly Outfit King = new(RosySkin, new BodyBuild(1.02f, 1.25f, 1.02f),
        Faces.Smiling.In(0x8A5632), Faces.ShortHair.In(0x96603A), Faces.LongBeard.In(0x96603A),
        Accessories.Crown, Clothes.Robe.In(0x7440C8, Golden, 0xFFF3D6), Clothes.RobeSkirt.In(0x7440C8, 0x5A3FA8, Snow),
        Clothes.Boots.In(0x5A3FA8, Golden), Accessories.Ermine.In(0xC9253B), Accessories.Sceptre);

    /// <summary>
    /// Overall and trousers repeat the same blue, as they are separate garments that should look
    /// like one.
    /// </summary>
    public static readonly Outfit Mechanic = new(BrownSkin, new BodyBuild(1.05f, 1.1f),
        Faces.Smiling.In(RavenHair), Faces.CroppedHair.In(RavenHair), Faces.FullBeard.In(RavenHair),
        Accessories.Beanie.In(RoyalBlue, Sunny), Clothes.Overall.In(RoyalBlue, Sunny), Clothes.Trousers.In(RoyalBlue),
        Clothes.Boots.In(0x5B4A42, 0x2F2926), Accessories.Wrench);

    public static readonly Outfit Cashier = new(FairSkin, new BodyBuild(1, 0.95f),
        Faces.Grinning.In(0xA8482B), Faces.LongHair.In(CopperHair),
        Accessories.Visor.In(Emerald, 0x7BE0A0), Clothes.Waistcoat.In(Emerald, Emerald, Palette.White), Accessories.BowTie.In(Pink),
        Clothes.Trousers.In(0x4A4560), Clothes.Shoes.In(0x4A3540));

    /// <summary>Hats for Halloween, without the pumpkin, which looks like the heroes' cap from afar.</summary>
    static readonly WornGarment[] SpookyHats = [Costumes.Of("PirateHat"), Costumes.Of("JasonMask"), Costumes.Of("FrankensteinHat")];

    /// <summary>Models what customers wear on a worker thread, for several come at once as soon as a business opens.</summary>
    public static Task Prepare() => Task.Run(() =>
    {
        // Going through people rather than lists of garments finds what MakeCustomer really hands
        // out, but a garment that none of these hundred draws isn't read, nor are the Halloween
        // clothes. Each slot makes the person again, which is harmless because the seed fixes the
        // result. The range of slots relies on the order of BodySlot.
        for (int person = 0; person < 100; person++)
            for (var slot = BodySlot.Body; slot <= BodySlot.Bag; slot++)
                foreach (var part in MakeCustomer(person).PartsOf(slot)) _ = part.Model.Mesh;
    });

    /// <summary>A worker who washes, irons and carries in the uniform of the house; the number tells workers apart.</summary>
    public static Outfit MakeWorker(int number)
    {
        // The same number gives a worker and an engineer the same features, and they repeat after
        // five: 7 looks like 2.
        var (skin, hair, cut) = PickFeatures(number);
        // Records compare by value, colours included, so this has to look at the cut before In
        // dyes it. Numbers 0 and 3 get the headscarf, 1, 2 and 4 the visor.
        bool hasLongHair = cut == Faces.Bob || cut == Faces.LongHair;
        var hat = hasLongHair ? Accessories.Headscarf.In(HouseTeal, HouseCoral) : Accessories.Visor.In(HouseTeal, 0x7BE0C0);
        return new(skin, BodyBuild.Adult, Faces.Smiling.In(hair), cut.In(hair), hat, Clothes.Uniform.In(Palette.White, HouseTeal, HouseTeal),
            Clothes.Trousers.In(Denim), Clothes.Sneakers.In(HouseTeal));
    }

    /// <summary>A worker who repairs machines, with helmet and wrench.</summary>
    public static Outfit MakeEngineer(int number)
    {
        var (skin, hair, cut) = PickFeatures(number);
        return new(skin, new BodyBuild(1.02f, 1.08f), Faces.Smiling.In(hair), cut.In(hair), Accessories.HardHat.In(Golden, Palette.White),
            Clothes.Overall.In(Orange, 0xFFE066), Clothes.Trousers.In(Orange), Clothes.Boots.In(0x6B5A52, 0x2F2926), Accessories.Wrench);
    }

    /// <summary>
    /// The last arm takes remainder 4, and also the negative remainders that negative numbers
    /// leave.
    /// </summary>
    static (uint Skin, uint Hair, WornGarment Cut) PickFeatures(int number) => (number % 5) switch
    {
        0 => (TanSkin, 0x4A2F2A, Faces.Bob), 1 => (FairSkin, BrownHair, Faces.ShortHair), 2 => (DarkSkin, BlackHair, Faces.CroppedHair),
        3 => (RosySkin, CopperHair, Faces.LongHair), _ => (BrownSkin, 0x33211C, Faces.ShortHair),
    };

    /// <summary>A character for the player. All heroes wear the clothes of the house: who plays is known from afar.</summary>
    static Outfit MakeHero(uint skin, uint hair, WornGarment cut) => new(skin, BodyBuild.Adult, Faces.Grinning.In(hair), cut.In(hair),
        Accessories.Beret.In(Sunny, HouseTeal), Clothes.Uniform.In(Sunny, Palette.White, HouseTeal), Clothes.Trousers.In(Denim),
        Clothes.Sneakers.In(Palette.White, Sunny));

    /// <summary>A customer dressed up for Halloween: nobody goes without a hat, and some wear a robe.</summary>
    public static Outfit MakeHalloweenCustomer(int seed)
    {
        // The seed must not be negative, for the remainder is an index. Seed 8 gets the third hat,
        // as 8 % 3 is 2, and the robe too, as 8 % 4 is 0; hats and robes pair up anew every twelve
        // seeds.
        var outfit = MakeCustomer(seed).With(SpookyHats[seed % SpookyHats.Length]);
        return seed % 4 == 0 ? outfit.With(Costumes.Of("TshirtHalloween1")).With(Costumes.Of("PantsHalloween1")) : outfit;
    }

    /// <summary>
    /// One of many thousand customers; the same number always gives the same person. None wears the heroes' yellow or hair that looks like their cap.
    /// </summary>
    public static Outfit MakeCustomer(int seed)
    {
        // Everything below draws from this one sequence. Adding, removing or moving a draw, or
        // changing the length of a list, turns existing seeds into other people.
        var random = new Random(seed);
        // Naming a choice twice doubles its chance: trousers come up in two of three cases against
        // shorts.
        T Any<T>(params ReadOnlySpan<T> choices) => choices[random.Next(choices.Length)];
        bool OneIn(int many) => random.Next(many) == 0;
        // Each call draws anew, so a colour that must match elsewhere is kept in a variable, as
        // main is.
        uint Colour() => Any<uint>(0x7CC7EE, 0xFF9F6E, HouseTeal, SkyBlue, 0xE0568C, 0x8E6AD8, 0x57B86A, Palette.White);

        bool isWoman = OneIn(2), isOld = OneIn(6);
        uint skin = Any(FairSkin, RosySkin, TanSkin, BrownSkin, DarkSkin), main = Colour();
        // Old people skip the draw for hair, and dark skins choose from dark tones only.
        uint hair = isOld ? 0xE4E1EEu : skin is BrownSkin or DarkSkin ? Any<uint>(DarkBrownHair, BlackHair, 0x4A2F2A)
            : Any<uint>(DarkBrownHair, 0x6B3E26, 0x9A6240, 0xEBD7A8, BlackHair);
        // The first number runs from 0.92 to just under 1.08. Multiplying two random numbers
        // favours small results, so the second averages 1.0 and rarely comes near its limit of
        // 1.3.
        var build = new BodyBuild(Any(0.92f, 0.96f, 1, 1.04f) + random.NextSingle() * 0.04f, 0.9f + random.NextSingle() * random.NextSingle() * 0.4f);
        var top = Any(Clothes.Tee, Clothes.Striped, Clothes.Hoodie, Clothes.Jacket, Clothes.Checked, Clothes.DungareeShirt, Clothes.Waistcoat);
        uint legs = Any<uint>(Denim, 0x5B6B8C, 0x4A4560, 0x7A5A3C, 0x4E7FD6);
        // Dungarees take the colour of the legs as their third, so that bib and trousers match.
        // The comparison needs the undyed top.
        var outfit = new Outfit(skin, build, Any(Faces.Smiling, Faces.Grinning).In(hair),
            top.In(main, Ivory, top == Clothes.DungareeShirt ? legs : Ivory),
            Any(Clothes.Trousers, Clothes.Trousers, Clothes.Shorts).In(legs), Any(Clothes.Sneakers, Clothes.Shoes).In(Colour()));
        outfit = isWoman ? AsWoman(outfit) : AsMan(outfit);
        // Drawn whether or not it is worn; the two colours are drawn only for those who wear it.
        var hat = Any(Accessories.Cap, Accessories.Beanie, Accessories.StrawHat, Accessories.Headphones);
        if (OneIn(3)) outfit = outfit.With(hat.In(Colour(), Colour()));
        var glasses = Any(Accessories.RoundGlasses, Accessories.SquareGlasses, Accessories.Sunglasses);
        // Half of the old and a fifth of the others wear glasses, about a quarter of all
        // customers.
        if (OneIn(isOld ? 2 : 5)) outfit = outfit.With(glasses.In(Any<uint>(0x2B2438, 0xC2457A)));
        return outfit;

        // Continues the shared sequence and uses the hair, skin and main colour drawn above. The
        // chances are independent, so one woman may be given a skirt, then a dress, then a bun, in
        // that order. The dress uses main twice to match.
        Outfit AsWoman(Outfit outfit)
        {
            outfit = outfit.With(Any(Faces.Bob, Faces.LongHair, Faces.WavyHair, Faces.ShortHair).In(hair));
            if (OneIn(3)) outfit = outfit.With(Any(Clothes.Skirt, Clothes.LongSkirt).In(Colour(), skin, Palette.White));
            if (OneIn(5)) outfit = outfit.With(Clothes.DressTop.In(main)).With(Clothes.Skirt.In(main));
            if (OneIn(3)) outfit = outfit.With(Any(Faces.Bun, Faces.Afro, Faces.Pigtails).In(hair, Colour()));
            return OneIn(5) ? outfit.With(Accessories.Handbag.In(Colour(), Sunny)) : outfit;
        }

        // Starts from a plain haircut, which a quiff or an afro joins for one man in six; one in
        // four gets a moustache or a beard in the colour of his hair.
        Outfit AsMan(Outfit outfit)
        {
            outfit = outfit.With(Any(Faces.ShortHair, Faces.CroppedHair).In(hair));
            if (OneIn(4)) outfit = outfit.With(Any(Faces.Moustache, Faces.FullBeard).In(hair));
            return OneIn(6) ? outfit.With(Any(Faces.Quiff, Faces.Afro).In(hair)) : outfit;
        }
    }
}
