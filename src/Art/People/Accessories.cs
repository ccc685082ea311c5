/*
 * Models what people wear on head, face, neck and back or hold in the hand. A garment is a static
 * field whose delegate draws on a SoftShape; the Make methods at the end tie that delegate to a
 * slot and a bone, and the shape is measured from that bone, with y up and z to the front. Paint,
 * At and On stay in force until the next such call, so the order of calls matters and many steps
 * rely on what the step before has set. Dyes are left open for In to fill, other colours are
 * fixed, and small details are added only if IsFine is set.
 */
using static Quenvar.Art.PeopleColours;
using static Quenvar.Engine.HullShapes;
using static System.MathF;

namespace Quenvar.Art;

/// <summary>Hats, glasses, necklaces, capes and things in the hand.</summary>
public static class Accessories
{
    /// <summary>A cap with a white front. Its peak is short and points up, or it would hide the eyes from the camera above.</summary>
    public static readonly WornGarment Cap = MakeHat(shape =>
    {
        // The white front is raised by 0.08 against 0.07 for the cap, or both would lie in the
        // same surface. It ends at 0.3 down, just where the cap has its front edge.
        shape.Paint(Dye.Main).Cap(Faces.Head, 0.07f, SlopedEdge(0.3f, 0.46f))
            .Paint(Palette.White).Patch(Faces.Head, 0.08f, -0.13f, 0.13f, 0.1f, 0.3f);
        shape.Paint(Dye.Trim).At(0, 0.54f, 0.265f, 0, -0.5f).Cover((around, down) =>
        {
            // Bends the flat peak down towards its sides with the square of the distance from the
            // middle: 0.2 to either side it is 0.036 lower, in the middle not at all.
            var point = Ball(0.46f, 0.05f, 0.27f, 2.6f)(around, down);
            return point - Vector3.UnitY * point.X * point.X * 0.9f;
        }, 10, 20);
    });

    /// <summary>A soft cap without a peak, with a clothes peg on its band.</summary>
    public static readonly WornGarment Beret = MakeHat(shape =>
    {
        // Rows are height, half width and half depth. The first is 0 wide and closes the top; the
        // last stays 0.3 wide, where the head and the band are.
        var crown = Lofted(2, new(0.15f, 0, 0), new(0.14f, 0.16f, 0.16f), new(0.09f, 0.31f, 0.3f), new(0, 0.4f, 0.38f), new(-0.08f, 0.37f, 0.36f),
            new(-0.18f, 0.3f, 0.3f));
        // Seven soft folds swell and shrink the crown by up to 4.5 percent. The second sine is 0
        // at the top and at the lower edge, so the folds fade out there.
        shape.Paint(Dye.Main, 1, 0.1f).At(0.02f, 0.52f, -0.08f, 0, -0.26f, -0.08f)
            .Cover((around, down) => crown(around, down) * (1 + 0.045f * Sin(around * Tau * 7) * Sin(down * PI)), 12, 42)
            .At(0.03f, 0.69f, -0.12f, 0, -0.26f, -0.08f).Blob(0.07f, 0.1f, 0.07f) // stalk
            .At(0, 0, 0).Paint(Dye.Trim, 1, 0.1f).Band(0.24f, 0.46f, height: 0.085f, thickness: 0.08f);
        if (!shape.IsFine) return;
        // The two legs of the peg lie 0.018 of a turn apart and differ in angle by 0.16, so they
        // spread.
        foreach (int side in Sides.Both)
            shape.Paint(HouseCoral).On(Faces.Head, 0.1f + side * 0.009f, 0.25f, 0.15f + side * 0.08f, 0.085f).Blob(0.035f, 0.2f, 0.05f, 4);
    });

    /// <summary>
    /// The ribs are a factor that swings 14 times round the head between 0.97 and 1.13. The band is
    /// thicker than the cap and starts higher, at 0.28 in front against the cap's edge at 0.34, so
    /// it covers that edge.
    /// </summary>
    public static readonly WornGarment Beanie = MakeHat(shape => shape
        .Paint(Dye.Main).Cap(Faces.Head, 0.08f, SlopedEdge(0.34f, 0.5f), (around, down) => 1.05f + 0.08f * Sin(around * Tau * 14))
        .Paint(Dye.Trim).Band(0.28f, 0.44f, height: 0.1f, thickness: 0.1f)
        .At(0, 0.72f, 0).Blob(0.17f, 0.16f, 0.17f)); // bobble

    public static readonly WornGarment Headscarf = MakeHat(shape =>
    {
        // The cloth reaches much further down at the back, 0.56 against 0.27 in front, and the
        // factor grows on the way, from 1 at the top to about 1.17 at the back edge.
        shape.Paint(Dye.Main).Cap(Faces.Head, 0.075f, SlopedEdge(0.27f, 0.56f), (_, down) => 1 + 0.3f * down);
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Trim).At(side * 0.11f, 0.665f, 0.13f, 0, -0.5f, side * 0.45f)
                .Blob(0.2f, 0.13f, 0.08f, 2.4f); // ends of the knot
        // Without a Paint of its own the knot keeps the Dye.Trim of its ends.
        shape.At(0, 0.635f, 0.15f).Blob(0.09f, 0.09f, 0.09f);
    });

    /// <summary>
    /// Loft takes half widths but Blob full ones: the ribbon's 0.68 is twice the 0.34 at which the
    /// crown meets the brim. Change both together, or the ribbon sinks in or stands off.
    /// </summary>
    public static readonly WornGarment StrawHat = MakeHat(shape => shape
        .Paint(Dye.Main).At(0, 0.5f, -0.05f, 0, -0.32f)
            // Crown and brim.
            .Loft(2, new(0.27f, 0, 0), new(0.25f, 0.2f, 0.2f), new(0.1f, 0.3f, 0.3f), new(0.01f, 0.34f, 0.34f), new(0.005f, 0.46f, 0.46f),
                new(-0.02f, 0.48f, 0.48f), new(-0.03f, 0.4f, 0.4f), new(-0.03f, 0, 0))
        .Paint(Dye.Trim).At(0, 0.55f, -0.065f, 0, -0.32f).Blob(0.68f, 0.09f, 0.68f, 2.6f)); // ribbon

    public static readonly WornGarment Visor = MakeHat(shape => shape
        .Paint(Dye.Main).Band(0.27f, 0.42f, height: 0.09f, thickness: 0.075f)
        .Paint(Dye.Trim, 1, 0.45f).At(0, 0.525f, 0.28f, 0, -0.34f).Blob(0.46f, 0.045f, 0.32f, 2.5f)); // peak

    public static readonly WornGarment Crown = MakeHat(shape =>
    {
        // Half of 0.52 is 0.26, which keeps the cloth inside the inner gold wall at 0.271. The
        // place and tilt set here also hold for the wall and the ring below.
        shape.Paint(0xC9253B).At(0, 0.53f, -0.03f, 0, -0.08f).Blob(0.52f, 0.34f, 0.52f); // cloth inside
        shape.Paint(Golden, 0.7f).Cover((around, down) =>
        {
            // One surface makes both sides of the wall: up climbs from 0 to 1 while down goes to
            // 0.5, on the inside, and falls back to 0 on the outside. At 0.25 the radius is 0.286,
            // at 0.75 it is 0.314. The height goes from 0.09 between spikes to 0.21 at a tip.
            float spike = 0.15f + 0.06f * Cos(around * Tau * 7), up = 1 - Abs(down * 2 - 1),
                radius = 0.285f + up * 0.03f + (down < 0.5f ? -0.014f : 0.014f);
            return new Vector3(Sin(around * Tau) * radius, up * spike, Cos(around * Tau) * radius);
        }, 6, 56);
        shape.Tube(0.032f, isClosed: true, OutlineRing(8, 0.295f, 0.01f));
        for (int i = 0; i < 7; i++)
        {
            // The same sevenths of a turn at which the cosine of the spikes peaks, so each ball
            // sits on a tip.
            float x = Sin(i * Tau / 7), z = Cos(i * Tau / 7);
            // At replaces the tilt of the crown, so it is worked into the numbers: at a radius of
            // 0.315 a tilt of 0.08 lifts the front by 0.025 and lowers the back as much. Whoever
            // tilts the crown must change these too.
            shape.Paint(Golden, 0.7f).At(x * 0.315f, 0.755f + z * 0.025f, z * 0.315f - 0.05f).Blob(0.065f, 0.065f, 0.065f);
            if (shape.IsFine)
                shape.Paint(i % 2 == 0 ? 0x2F7DE1u : Scarlet, 1)
                    .At(x * 0.315f, 0.61f + z * 0.02f, z * 0.315f - 0.035f).Blob(0.06f, 0.07f, 0.06f);
        }
    });

    public static readonly WornGarment Headphones = MakeHat(shape =>
    {
        // The bow starts and ends on the sides of the head, a quarter turn from the front and 4
        // percent outside the surface.
        shape.At(0, 0, 0).Paint(Dye.Main).Tube(0.034f, isClosed: false, Faces.Head(0.25f, 0.5f) * 1.04f, new(0.33f, 0.5f, 0), new(0.2f, 0.645f, 0),
            new(0, 0.69f, 0), new(-0.2f, 0.645f, 0), new(-0.33f, 0.5f, 0), Faces.Head(-0.25f, 0.5f) * 1.04f);
        // The outer shell reaches 0.435 to the side and the pad only 0.415, so the shell shows in
        // its own colour.
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Trim).At(side * 0.36f, 0.3f, 0).Blob(0.11f, 0.2f, 0.2f, 2.6f)
                .Paint(Dye.Main).At(side * 0.4f, 0.3f, 0).Blob(0.07f, 0.15f, 0.15f, 2.6f);
    });

    public static readonly WornGarment HardHat = MakeHat(shape => shape
        .Paint(Dye.Main, 1, 0.45f).Cap(Faces.Head, 0.095f, SlopedEdge(0.36f, 0.46f))
        .At(0, 0.44f, 0.02f, 0, -0.14f).Blob(0.8f, 0.06f, 0.84f, 2.3f) // brim
        .Paint(Dye.Trim, 1, 0.45f).At(0, 0, 0)
            .Tube(0.05f, isClosed: false, new(0, 0.52f, 0.3f), new(0, 0.65f, 0.18f), new(0, 0.695f, 0), new(0, 0.65f, -0.19f), new(0, 0.5f, -0.32f)));

    public static readonly WornGarment FlowerCrown = MakeHat(shape =>
    {
        uint[] petals = [0xFF7FA8, Palette.White, Sunny, Lavender];
        for (int i = 0; i < 11; i++)
        {
            // Flowers follow the same slope as SlopedEdge, from 0.26 in front to 0.4 at the back.
            // With eleven flowers in four colours the last has colour 2 and the first colour 0, so
            // no neighbours match where the ring closes.
            shape.On(Faces.Head, i / 11f, float.Lerp(0.26f, 0.4f, 0.5f - 0.5f * Cos(i * Tau / 11)), 0, 0.07f)
                .Paint(petals[i % 4]).Cover(MakeFlower(0.1f), 6, 20);
            // Drawn at the place that On set for the flower. The flower in Sunny gets another
            // heart, which would not show in its own colour.
            if (shape.IsFine) shape.Paint(i % 4 == 2 ? HouseCoral : Sunny).Blob(0.06f, 0.06f, 0.09f);
        }
    });

    /// <summary>
    /// The second number is the exponent of the outline: 2 gives circles, 4 squares with round
    /// corners.
    /// </summary>
    public static readonly WornGarment RoundGlasses = MakeGlasses(0.085f, 2, isDark: false), SquareGlasses = MakeGlasses(0.085f, 4, isDark: false),
        Sunglasses = MakeGlasses(0.095f, 2.3f, isDark: true);

    public static readonly WornGarment BowTie = MakeChestPiece(BodySlot.Necklace, shape =>
    {
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Main)
                .At(side * 0.065f, 0.385f, 0.165f, side * 0.3f, 0, side * 0.25f).Blob(0.11f, 0.09f, 0.055f, 2.6f); // both halves
        shape.Paint(Dye.Main, 0.85f).At(0, 0.385f, 0.175f).Blob(0.05f, 0.055f, 0.05f); // knot
    });

    /// <summary>
    /// The knot is lifted by 0.025 and the cloth by 0.014, so the knot lies in front.
    /// </summary>
    public static readonly WornGarment Tie = MakeChestPiece(BodySlot.Necklace, shape => shape
        .Paint(Dye.Main).On(Clothes.Trunk, 0, 0.29f, 0, 0.025f).Blob(0.085f, 0.07f, 0.05f, 3) // knot
        .On(Clothes.Trunk, 0, 0.5f, 0, 0.014f)
            .Loft(3, new(0.15f, 0, 0), new(0.14f, 0.024f, 0.02f), new(-0.02f, 0.05f, 0.036f), new(-0.11f, 0.046f, 0.034f), new(-0.17f, 0, 0)));

    public static readonly WornGarment Pearls = MakeChestPiece(BodySlot.Necklace, shape =>
    {
        // Eleven pearls: the middle one hangs lowest, at 0.36 down, and the outer ones end at
        // 0.23, 0.3 of a turn to either side.
        for (int i = -5; i <= 5; i++)
            shape.Paint(Dye.Main, 1, 0.7f)
                .On(Clothes.Trunk, i * 0.06f, 0.36f - Abs(i) * 0.026f, 0, 0.02f).Blob(0.06f, 0.06f, 0.06f);
    });

    /// <summary>
    /// The ribbon hangs to 0.46 down in front and rises to 0.26 at both sides. The factors push it
    /// out of the chest but leave its height alone, and the star hangs right below its lowest
    /// point.
    /// </summary>
    public static readonly WornGarment Medal = MakeChestPiece(BodySlot.Necklace, shape => shape
        .Paint(Golden, 0.7f).Tube(0.014f, isClosed: false,
            [.. Enumerable.Range(-4, 9).Select(i => Clothes.Trunk(i * 0.06f, 0.46f - Abs(i) * 0.05f) * new Vector3(1.08f, 1, 1.1f))])
        .On(Clothes.Trunk, 0, 0.48f, 0, 0.03f).Cover(MakeStar(0.09f), 6, 30));

    public static readonly WornGarment Lei = MakeChestPiece(BodySlot.Necklace, shape =>
    {
        uint[] petals = [Pink, Sunny, Palette.White];
        // Flower 0 is in front at a height of 0.34, flower 6 at the back at 0.46. The index also
        // serves as an angle, so that neighbours are turned differently.
        for (int i = 0; i < 12; i++)
            shape.Paint(petals[i % 3])
                .At(Sin(i * Tau / 12) * 0.19f, 0.4f - Cos(i * Tau / 12) * 0.06f, 0.02f + Cos(i * Tau / 12) * 0.17f, i).Blob(0.12f, 0.1f, 0.12f);
    });

    public static readonly WornGarment Boa = MakeChestPiece(BodySlot.Back, shape =>
    {
        for (int i = 0; i < 15; i++)
        {
            // From one end on the chest round the neck to the other.
            float yawRadians = (i - 7) / 7f * 2.55f, behind = -Cos(yawRadians), before = Cos(yawRadians);
            // Piece 7 has a yaw of 0 and lies lowest, at a height of 0.3. Every other piece is a
            // little darker, which keeps them apart to the eye.
            shape.Paint(Dye.Main, i % 2 == 0 ? 1 : 0.96f)
                .At(Sin(yawRadians) * 0.26f, 0.4f - Max(0, behind) * -0.02f - Max(0, before) * 0.1f, behind * -0.19f, i).Blob(0.17f, 0.15f, 0.17f);
        }
    });

    public static readonly WornGarment Ermine = new(BodySlot.Back,
    [
        new(new BoneModel(shape =>
        {
            shape.Paint(Snow).At(0, 0.39f, -0.03f)
                .Tube(0.075f, isClosed: false, new(0.13f, -0.08f, 0.19f), new(0.22f, 0, 0.06f), new(0.2f, 0.03f, -0.1f),
                new(0, 0.04f, -0.16f), new(-0.2f, 0.03f, -0.1f), new(-0.22f, 0, 0.06f), new(-0.13f, -0.08f, 0.19f));
            // Seven spots along a half circle, from one side round the back to the other; spot 3
            // is in the middle of the back.
            for (int i = 0; i < 7 && shape.IsFine; i++)
                shape.Paint(0x3A3340)
                    .At(Cos(i * PI / 6) * 0.25f, 0.46f, -Sin(i * PI / 6) * 0.21f).Blob(0.035f, 0.05f, 0.035f);
        }), Bone.Chest),
        new(new BoneModel(shape => shape
            .Paint(Dye.Main).Loft(3, new(0.04f, 0, 0), new(0.02f, 0.19f, 0.04f), new(-0.3f, 0.26f, 0.05f, -0.02f), new(-0.68f, 0.36f, 0.06f, -0.05f),
                new(-0.72f, 0, 0, -0.05f))
            .Paint(Snow).At(0, -0.69f, -0.05f).Blob(0.78f, 0.11f, 0.17f, 2.6f)), Bone.Cape),
    ]);

    /// <summary>A wrench. Tools lie along the thumb, which points up when the forearm is held forward.</summary>
    public static readonly WornGarment Wrench = MakeTool(shape => shape
        .Paint(0xC4D0E0, 0.7f).At(0, -0.05f, 0.12f, 0, PI / 2).Limb(0.04f, 0.36f, 0.04f) // shank
        .At(0, -0.05f, -0.34f, 0, -PI / 2)
            .Tube(0.045f, isClosed: false, new(-0.075f, 0.1f, 0), new(-0.09f, 0.01f, 0), new(0, -0.07f, 0), new(0.09f, 0.01f, 0),
                new(0.075f, 0.1f, 0)));

    /// <summary>
    /// A limb hangs down from its place, and the quarter turn lays it along z, from 0.16 to -0.3.
    /// The ball round -0.34 swallows its end.
    /// </summary>
    public static readonly WornGarment Sceptre = MakeTool(shape => shape
        .Paint(Golden, 0.7f).At(0, -0.05f, 0.16f, 0, PI / 2).Limb(0.028f, 0.46f, 0.028f)
        .At(0, -0.05f, -0.34f).Blob(0.13f, 0.13f, 0.13f) // ball
        .Paint(0x2F7DE1, 1).At(0, -0.05f, -0.43f).Blob(0.09f, 0.09f, 0.1f)); // jewel

    /// <summary>
    /// The handle is measured from the middle of the bag, as its At still holds: 0.07 is 0.17 below
    /// the hand, just inside the bag, whose top is 0.145 below.
    /// </summary>
    public static readonly WornGarment Handbag = WornGarment.Of(BodySlot.Bag, Bone.RightHand, shape => shape
        .Paint(Dye.Main, 1, 0.45f).At(0, -0.24f, 0).Blob(0.12f, 0.19f, 0.26f, 3.2f) // bag
        .Paint(Dye.Trim, 1, 0.45f).Tube(0.014f, isClosed: false, new(0, 0.07f, -0.09f), new(0, 0.17f, -0.06f), new(0, 0.17f, 0.06f),
            new(0, 0.07f, 0.09f))
        .At(0, -0.22f, 0).Blob(0.14f, 0.05f, 0.06f)); // clasp

    /// <summary>How far down a hat reaches: so far at the front, so far at the back, and in between all around.</summary>
    internal static Func<float, float> SlopedEdge(float front, float back) => around => float.Lerp(front, back, 0.5f - 0.5f * Cos(around * Tau));

    /// <summary>Adds a band round the head. It begins as far down as <see cref="SlopedEdge"/> says.</summary>
    internal static SoftShape Band(this SoftShape hat, float front, float back, float height, float thickness) =>
        hat.Patch((around, down) => Faces.Head(around, SlopedEdge(front, back)(around) + down * height), thickness, 0, 1, 0, 1);

    internal static WornGarment MakeHat(Action<SoftShape> model) => WornGarment.Of(BodySlot.Hat, Bone.Head, model);
    static WornGarment MakeChestPiece(BodySlot slot, Action<SoftShape> model) => WornGarment.Of(slot, Bone.Chest, model);
    static WornGarment MakeTool(Action<SoftShape> model) => WornGarment.Of(BodySlot.Tool, Bone.RightHand, model);

    static WornGarment MakeGlasses(float size, float squareness, bool isDark) => WornGarment.Of(BodySlot.Glasses, Bone.Head, shape =>
    {
        foreach (int side in Sides.Both)
        {
            // Sets paint and place for both kinds of glasses. Each side is turned outward a little
            // to follow the face.
            shape.Paint(Dye.Main, 1, 0.45f).At(side * 0.122f, 0.305f, 0.32f, side * 0.22f, -0.06f);
            // A dark lens is two solids of equal depth. The smaller one lies 0.009 further forward
            // and comes through the larger, whose edge remains as the frame.
            if (isDark)
                shape.Cover(Ball(size * 2.1f, size * 1.9f, 0.035f, squareness), 8, 20)
                    .Paint(0x2A2342, 1).At(side * 0.124f, 0.305f, 0.329f, side * 0.22f, -0.06f)
                        .Cover(Ball(size * 1.75f, size * 1.55f, 0.035f, squareness), 8, 20);
            else shape.Tube(0.0125f, isClosed: true, OutlineRim(size, squareness));
            // Back to the measures of the head for the earpiece, and back to the frame's dye, as
            // the dark lens has changed both.
            shape.Paint(Dye.Main, 1, 0.45f).At(0, 0, 0)
                .Tube(0.012f, isClosed: false, new(side * 0.205f, 0.325f, 0.295f), new(side * 0.3f, 0.325f, 0.17f), new(side * 0.335f, 0.31f, 0));
        }
        shape.At(0, 0.32f, 0.33f).Blob(0.07f, 0.024f, 0.024f);
    });

    /// <summary>
    /// Takes eight points from the widest circle of a ball, halfway down, and turns z into y, so
    /// that the rim stands upright before the eye.
    /// </summary>
    static Vector3[] OutlineRim(float size, float squareness) =>
        [.. Enumerable.Range(0, 8).Select(i => Ball(size * 2, size * 2, size * 2, squareness)(i / 8f, 0.5f))
            .Select(point => new Vector3(point.X, point.Z, 0))];

    /// <summary>
    /// The first point is in front and is not repeated at the end, so the tube through them has to
    /// be closed.
    /// </summary>
    static Vector3[] OutlineRing(int count, float radius, float y) =>
        [.. Enumerable.Range(0, count).Select(i => new Vector3(Sin(i * Tau / count) * radius, y, Cos(i * Tau / count) * radius))];

    static Hull MakeFlower(float size) => MakePetals(size, 0.85f, 0.2f);
    /// <summary>
    /// Rays reach from 0.46 to 1.1 times the size, against 0.65 to 1.05 for a flower, which makes
    /// them sharper.
    /// </summary>
    static Hull MakeStar(float size) => MakePetals(size, 0.78f, 0.32f);

    /// <summary>A flat disc that faces the front, with five rays.</summary>
    static Hull MakePetals(float size, float middle, float depth) => (around, down) =>
    {
        // The ball is flat from top to bottom; the return below swaps its axes so that the flat
        // side faces forward.
        var point = Ball(size * 2, size * 0.6f, size * 2)(around, down);
        // The angle is counted from what becomes the top, where the cosine is 1, so one ray points
        // straight up.
        float reach = middle + depth * Cos(Atan2(point.X, -point.Z) * 5);
        return new Vector3(point.X * reach, -point.Z * reach, point.Y);
    };
}
