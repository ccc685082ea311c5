/*
 * Builds the wearable models that only the wardrobe needs and lists what it sells, each item with
 * its id, garment and colours. Static fields are filled from top to bottom, so the garments must
 * stay above All; one moved below it would still be null when All reads it. Of searches All by id,
 * and Dress uses it to put chosen items over plain underclothes, giving back an Outfit that a
 * Figure can wear. Several hats are shaped on Faces.Head, so a change to that surface moves them
 * too.
 */
using static Quenvar.Art.Accessories;
using static Quenvar.Art.PeopleColours;
using static System.MathF;

namespace Quenvar.Art;

/// <summary>Something to wear by the id under which it is sold; spooky ones have a shelf colour of their own.</summary>
public sealed record Costume(string Id, WornGarment Garment, bool IsSpooky = false);

/// <summary>What the wardrobe sells, by id, and the pieces that only it needs. Every item goes with every other.</summary>
public static class Costumes
{
    /// <summary>
    /// Dark parts of the headwear, such as eyes and sockets, and the colour of one pair of glasses.
    /// Faces.Eyes holds the same number on its own, so a new value here leaves the eyes of the face
    /// as they were.
    /// </summary>
    const uint Dark = 0x2B2438;

    static readonly WornGarment CatBeanie = MakeHat(shape =>
    {
        // The last function scales the thickness: 1.05 plus or minus 0.05 gives ribs between 1.0
        // and 1.1 times 0.08. The 14 waves are a whole number, so the ribs meet where around wraps
        // from 1 to 0.
        shape.Paint(Dye.Main).Cap(Faces.Head, 0.08f, SlopedEdge(0.34f, 0.5f), (around, down) => 1.05f + 0.05f * Sin(around * Tau * 14))
            .Paint(Dye.Trim).Band(0.28f, 0.44f, height: 0.1f, thickness: 0.1f);
        AddEars(shape);
    });

    /// <summary>
    /// The copy keeps the slot and parts of the plain headphones, which stay unchanged, and gains
    /// the ears as one more part on the head. The ears use Dye.Main and Dye.Trim, so they take the
    /// same two colours as the headphones.
    /// </summary>
    static readonly WornGarment CatHeadphones = Accessories.Headphones with
    {
        Parts = [.. Accessories.Headphones.Parts, new(new BoneModel(AddEars), Bone.Head)],
    };

    /// <summary>
    /// The rings of the loft widen from 0.2 to 0.36 and draw in again to 0.28, so the soft crown
    /// overhangs the band below it.
    /// </summary>
    static readonly WornGarment SailorHat = MakeHat(shape => shape
        .Paint(Dye.Main).Cap(Faces.Head, 0.08f, SlopedEdge(0.24f, 0.36f))
        .At(0, 0.5f, -0.04f, 0, -0.16f).Loft(2, new(0.03f, 0.2f, 0.2f), new(0.12f, 0.32f, 0.32f), new(0.13f, 0.35f, 0.35f), new(0.1f, 0.36f, 0.36f),
            new(-0.03f, 0.32f, 0.32f), new(-0.05f, 0.28f, 0.28f))
        .Paint(Dye.Trim).At(0, 0.47f, -0.045f, 0, -0.16f).Blob(0.665f, 0.05f, 0.665f, 2.6f));

    /// <summary>
    /// Abs folds the sine into nine equal lobes and keeps Sqrt from getting a negative number; the
    /// root makes round lobes with sharp grooves. Thickness runs from 0.75 times 0.11 in a groove
    /// to 1.25 times on a lobe. Min lets the lobes grow from nothing at the top to full depth at
    /// down = 0.4, so they don't clash at the stalk.
    /// </summary>
    static readonly WornGarment PumpkinHat = MakeHat(shape => shape
        .Paint(Dye.Main).Cap(Faces.Head, 0.11f, SlopedEdge(0.33f, 0.5f),
            (around, down) => 0.75f + 0.5f * Sqrt(Abs(Sin(around * PI * 9))) * Min(1, down * 2.5f), 45)
        .Paint(Dye.Trim).At(0, 0.7f, -0.02f, 0, 0, 0.25f)
            .Loft(2, new(0.12f, 0, 0), new(0.1f, 0.03f, 0.03f), new(0, 0.045f, 0.045f), new(-0.07f, 0.1f, 0.1f), new(-0.08f, 0, 0)));

    static readonly WornGarment PirateHat = MakeHat(shape =>
    {
        var disc = HullShapes.Ball(0.9f, 0.05f, 0.8f, 2.2f);
        shape.Paint(Dye.Main).At(0, 0.5f, -0.03f, 0, -0.2f)
            .Loft(2.3f, new(0.26f, 0, 0), new(0.25f, 0.16f, 0.16f), new(0.12f, 0.28f, 0.28f), new(0, 0.32f, 0.32f), new(-0.02f, 0, 0))
            .Cover(Brim, 8, 32)
            .Paint(Dye.Trim).At(0, 0.74f, 0.36f, 0, -0.75f).Blob(0.19f, 0.17f, 0.07f) // skull
            .At(0, 0.655f, 0.375f, 0, -0.75f).Blob(0.11f, 0.09f, 0.06f);
        // Without IsFine the skull goes without its eye sockets; the rest of the hat is the same
        // either way.
        if (shape.IsFine)
            foreach (int side in Sides.Both) shape.Paint(Dark).At(side * 0.042f, 0.755f, 0.385f, 0, -0.75f)
                .Blob(0.05f, 0.055f, 0.03f);

        // Turned up at the front and at the back.
        Vector3 Brim(float around, float down)
        {
            // Squaring z lifts front and back alike, whatever its sign: at z = 0.4 or -0.4 a point
            // rises by 0.16 * 1.9 - 0.03 = 0.274, while the middle sinks by 0.03. The sides, where
            // z is near 0, stay low.
            var point = disc(around, down);
            return point + Vector3.UnitY * (point.Z * point.Z * 1.9f - 0.03f);
        }
    });

    /// <summary>A mask that covers the eyes only: the mouth laughs below.</summary>
    static readonly WornGarment FoxMask = MakeHat(shape =>
    {
        AddEars(shape);
        // The patch ends at 0.55 of the way down, short of Faces.MouthPlace at 0.605. A lower edge
        // would start to bury the mouth.
        shape.At(0, 0, 0).Paint(Dye.Main).Patch(Faces.Head, 0.05f, -0.2f, 0.2f, 0.33f, 0.55f);
        foreach (int side in Sides.Both)
        {
            shape.Paint(Dye.Trim).On(Faces.Head, side * 0.15f, 0.52f, side * 0.5f, 0.04f).Blob(0.2f, 0.1f, 0.05f) // cheeks
                .Paint(Dark, 0.6f).On(Faces.Head, side * 0.066f, 0.455f, side * 0.35f, 0.05f).Blob(0.13f, 0.1f, 0.04f); // eyes
            // The shift of 0.01 is not multiplied by side, so both glints sit towards the same
            // side, as if from one light, instead of mirroring each other.
            if (shape.IsFine) shape.Paint(Palette.White).On(Faces.Head, side * 0.066f + 0.01f, 0.44f, 0, 0.072f).Blob(0.03f, 0.03f, 0.02f);
        }
        shape.Paint(Dye.Main).On(Faces.Head, 0, 0.525f, 0, 0.05f).Blob(0.13f, 0.09f, 0.14f) // snout
            .Paint(Dark, 0.6f).On(Faces.Head, 0, 0.52f, 0, 0.12f).Blob(0.07f, 0.055f, 0.05f);
    }) with { HidesGlasses = true };

    static readonly WornGarment FrogCap = MakeHat(shape =>
    {
        shape.Paint(Dye.Main).Cap(Faces.Head, 0.08f, SlopedEdge(0.27f, 0.5f))
            .Paint(Dye.Trim).Band(0.23f, 0.45f, height: 0.07f, thickness: 0.09f);
        // Lid, white and pupil lie one before the other, at z = 0.14, 0.2 and 0.24. Keep that
        // order when moving them, or the lid swallows the white or the white swallows the pupil.
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Main).At(side * 0.17f, 0.62f, 0.14f).Blob(0.2f, 0.21f, 0.18f) // eyes
                .Paint(Palette.White, 0.45f).At(side * 0.17f, 0.645f, 0.2f, 0, -0.3f).Blob(0.14f, 0.14f, 0.09f)
                .Paint(Dark, 0.45f).At(side * 0.165f, 0.655f, 0.24f, 0, -0.3f).Blob(0.07f, 0.085f, 0.04f);
    });

    /// <summary>Wings that stand off the back, so that they show from above and from the front. One model serves both sides, as it is flat.</summary>
    public static readonly WornGarment Wings = new(BodySlot.Back, [new(new BoneModel(shape => shape
        .Paint(Dye.Main, 1, 0.8f).At(0.29f, 0.2f, 0, 0, 0, -0.75f).Blob(0.34f, 0.78f, 0.04f, 2.1f)
        .At(0.25f, -0.22f, 0, 0, 0, -2.1f).Blob(0.26f, 0.5f, 0.04f, 2.1f)
        .Paint(Dye.Trim, 1, 0.8f).At(0.33f, 0.24f, 0, 0, 0, -0.75f).Blob(0.17f, 0.42f, 0.06f, 2.1f)), Bone.LeftWing, Bone.RightWing)]);

    /// <summary>
    /// Painted with Dye.Skin, which Figure fills from the outfit's skin and not from the garment's
    /// colours, so the feet match whoever wears them. They use the slot of shoes, and so give way
    /// when shoes are put on.
    /// </summary>
    static readonly WornGarment BareFeet = new(BodySlot.Shoes,
        [new(new BoneModel(shape => shape.Paint(Dye.Skin).Loft(2.3f, new(0.04f, 0, 0), new(0.03f, 0.06f, 0.06f),
            new(-0.03f, 0.075f, 0.11f, 0.035f), new(-0.085f, 0.085f, 0.14f, 0.05f), new(-0.1f, 0, 0, 0.05f))), Bone.LeftFoot, Bone.RightFoot)]);

    /// <summary>
    /// Ids are keys to look up and needn't describe the garment: CapHat gives a beret and
    /// FrankensteinHat gives the frog cap. Keep them unique, because Of stops at the first match
    /// and a second entry with the same id could not be reached.
    /// </summary>
    public static readonly Costume[] All =
    [
        new("CapHat", Accessories.Beret.In(Sunny, HouseTeal)), new("SailorHat", SailorHat.In(Palette.White, SkyBlue)),
        new("HarryHat", Accessories.StrawHat.In(0xF6D27A, HouseTeal)), new("KingHat", Accessories.Crown),
        new("CatHat1", CatBeanie.In(0xF59A3C, Peach)), new("CatHat2", CatHeadphones.In(Magenta, 0xFFD0E4)),
        new("PumpkinHat", PumpkinHat.In(Orange, Forest), IsSpooky: true), new("PirateHat", PirateHat.In(0x4A4060, Palette.White), IsSpooky: true),
        new("JasonMask", FoxMask.In(Orange, Ivory), IsSpooky: true), new("FrankensteinHat", FrogCap.In(0x6CC25A, 0xC4EC8E), IsSpooky: true),

        new("Tie1", Accessories.Tie.In(HouseCoral)), new("Tie2", Accessories.BowTie.In(Pink)),
        new("HawaiiNecklace1", Accessories.Lei), new("HawaiiNecklace2", Accessories.Pearls.In(Peach)),
        new("Glasses1", Accessories.RoundGlasses.In(Dark)), new("Glasses2", Accessories.SquareGlasses.In(Brick)),
        new("Sunglasses1", Accessories.Sunglasses.In(Sunny)), new("Sunglasses2", Accessories.Sunglasses.In(Magenta)),

        new("Tshirt1", Clothes.Uniform.In(Sunny, Palette.White, HouseTeal)), new("Tshirt2", Clothes.Hoodie.In(Sunny, Palette.White)),
        new("Tshirt3", Clothes.Jacket.In(0x3F62B8, 0x3F62B8, Palette.White)), new("Tshirt4", Clothes.Striped.In(Palette.White, SkyBlue)),
        new("Singlet", Clothes.Singlet.In(Pink, Palette.White)),
        new("TshirtHalloween1", Clothes.Robe.In(0x5A4FCF, Lime, Orange), IsSpooky: true),
        new("TshirtHalloween2", Clothes.LongStriped.In(Plum, Palette.White), IsSpooky: true),

        new("Pants1", Clothes.Trousers.In(Denim)), new("Pants2", Clothes.Shorts.In(HouseTeal, Palette.White)),
        new("Skirt1", Clothes.Skirt.In(0xFF7FA8)), new("Skirt2", Clothes.LongSkirt.In(0x6C7FC4, Ivory, Sunny)),
        new("PantsHalloween1", Clothes.RobeSkirt.In(0x5A4FCF, Plum, Lime), IsSpooky: true),
        new("PantsHalloween2", Clothes.Trousers.In(Plum), IsSpooky: true),

        new("Shoes1", Clothes.Sneakers.In(Palette.White, Sunny)), new("Shoes2", Clothes.Sneakers.In(Pink)),
        new("Shoes3", Clothes.Boots.In(Forest, 0x2D7A44)), new("Shoes4", Clothes.Shoes.In(Golden)),
        new("ShoesHalloween1", Clothes.Shoes.In(Lime), IsSpooky: true),
        new("ShoesHalloween2", Clothes.Boots.In(0x4A4060, Orange), IsSpooky: true),
    ];

    /// <summary>
    /// Compares ids exactly, including upper and lower case. An unknown id ends in an exception
    /// rather than in a missing garment.
    /// </summary>
    public static WornGarment Of(string id) => Array.Find(All, costume => costume.Id == id)?.Garment
        ?? throw new ArgumentException($"There is no costume {id}.", nameof(id));

    /// <summary>A body in underclothes with what is worn on top.</summary>
    public static Outfit Dress(Outfit body, params IEnumerable<string> ids)
    {
        // The hat is taken off by name because nothing in the underclothes would replace it. Hair,
        // beard and face are not touched and stay those of the body.
        var outfit = body.Without(BodySlot.Hat)
            .With(Clothes.Singlet.In(Palette.White, Palette.White)).With(Clothes.Shorts.In(Palette.White, Palette.White)).With(BareFeet);
        // With hands back the new outfit, so its result has to be kept each time. Items go on in
        // the order given, after the underclothes; without ids the body stays in underclothes, and
        // an unknown id throws before anything is returned.
        foreach (string id in ids) outfit = outfit.With(Of(id));
        return outfit;
    }

    /// <summary>
    /// Shared by the beanie, the headphones and the fox mask, so a change shows on all three.
    /// Multiplying sideways position and tilt by side mirrors one ear into the other.
    /// </summary>
    static void AddEars(SoftShape shape)
    {
        foreach (int side in Sides.Both)
            shape
                .Paint(Dye.Main).At(side * 0.2f, 0.66f, -0.02f, 0, -0.1f, side * -0.35f)
                    .Loft(2.2f, new(0.13f, 0, 0), new(0.1f, 0.03f, 0.03f), new(0, 0.085f, 0.05f), new(-0.1f, 0.11f, 0.06f), new(-0.12f, 0, 0))
                .Paint(Dye.Trim).At(side * 0.2f, 0.645f, 0.03f, 0, -0.1f, side * -0.35f).Blob(0.1f, 0.15f, 0.04f);
    }
}
