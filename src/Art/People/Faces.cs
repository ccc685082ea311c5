/*
 * Defines the surface of the head and builds faces, hair and beards on it as garments for an
 * Outfit. Head turns around, one full turn from 0 to 1 starting at the face, and down, from crown
 * to neck, into a point; skin, hair, beards and features are laid on that surface, as are hats
 * elsewhere. MakeHair and MakeFace make the variants, the latter with one builder per mouth.
 * Static fields are filled in order: Skull and Head must come before the places computed from
 * them, and Eyes, Brow and Hand before the faces that use them.
 */
using static Quenvar.Engine.HullShapes;
using static System.MathF;

namespace Quenvar.Art;

/// <summary>Heads, faces, hair and beards, with the origin at the neck. Main is the colour of the hair.</summary>
public static class Faces
{
    /// <summary>The shine of hair and cheeks, which would look like plastic with more.</summary>
    const float MattShine = 0.1f;

    static readonly Hull Skull = Ball(0.64f, 0.6f, 0.6f, 2.3f);

    /// <summary>The skull, a little wider at the cheeks.</summary>
    public static readonly Hull Head = (around, down) =>
    {
        // The factor uses the height before the shift, when 0 is the middle of the skull: at y =
        // 0.25 the width shrinks to 0.96, at y = -0.25 it grows to 1.04. Adding 0.28 first would
        // narrow nearly the whole head.
        var point = Skull(around, down);
        return new Vector3(point.X * (1 - point.Y * 0.16f), point.Y + 0.28f, point.Z);
    };

    /// <summary>Where mouth and brows sit and turn, so that a face shows its mood.</summary>
    public static readonly Matrix4x4 MouthPlace = PlaceOn(Head, 0, 0.605f), LeftBrowPlace = PlaceOn(Head, -0.066f, 0.365f),
        RightBrowPlace = PlaceOn(Head, 0.066f, 0.365f);

    public static readonly WornGarment ShortHair = MakeHair(0.055f, 0.34f, 0.55f, 0.68f), CroppedHair = MakeHair(0.03f, 0.32f, 0.5f, 0.64f, 0),
        Bob = MakeHair(0.06f, 0.35f, 0.72f, 0.78f, 0.4f), LongHair = MakeHair(0.06f, 0.33f, 0.74f, 0.98f, 1),
        WavyHair = MakeHair(0.085f, 0.32f, 0.78f, 1, 1, 0.8f);

    /// <summary>
    /// Uses the slot HairTop, apart from the slot Hair that MakeHair fills, so it can be worn
    /// together with a haircut.
    /// </summary>
    public static readonly WornGarment Bun = WornGarment.Of(BodySlot.HairTop, Bone.Head, shape => shape
        .Paint(Dye.Main).At(0, 0.64f, -0.12f).Blob(0.26f, 0.22f, 0.26f)
        .Paint(Dye.Trim).At(0, 0.585f, -0.1f, 0, -0.15f).Blob(0.22f, 0.06f, 0.22f)); // ribbon

    public static readonly WornGarment Quiff = WornGarment.Of(BodySlot.HairTop, Bone.Head, shape =>
    {
        shape.Paint(Dye.Main, 1, MattShine);
        // Three tufts run from x = 0.13 to -0.11, each a little higher and further back than the
        // last. The step of 0.12 is half their width of 0.24, so they overlap into one wave.
        for (int i = 0; i < 3; i++) shape.At(0.13f - i * 0.12f, 0.545f + i * 0.012f, 0.2f - i * 0.02f, 0.5f, 0.2f, -0.5f).Blob(0.24f, 0.15f, 0.22f);
    });

    public static readonly WornGarment Afro = WornGarment.Of(BodySlot.HairTop, Bone.Head, shape =>
    {
        var ball = Ball(0.92f, 0.8f, 0.76f);
        // Swells and dents the ball by up to 3.5 percent. The last sine fades the curls towards
        // top and bottom, where all values of around meet in one point, and nine whole waves close
        // the pattern around the head.
        float Curls(float around, float down) => 1 + 0.035f * Sin(around * Tau * 9) * Sin(down * 9 * PI) * Sin(down * PI);
        shape.Paint(Dye.Main, 1, MattShine).At(0, 0.49f, -0.11f, 0, -0.2f).Cover((around, down) => ball(around, down) * Curls(around, down), 20, 36);
    });

    public static readonly WornGarment Locks = WornGarment.Of(BodySlot.HairTop, Bone.Head, shape =>
    {
        // The points swing outwards and inwards on their way down, which gives the strand its
        // waves; side mirrors it.
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Main).Tube(0.088f, isClosed: false, new(side * 0.31f, 0.26f, 0), new(side * 0.345f, 0.1f, 0.07f),
                new(side * 0.29f, -0.03f, 0.12f), new(side * 0.33f, -0.16f, 0.13f), new(side * 0.28f, -0.26f, 0.16f));
    });

    public static readonly WornGarment Pigtails = WornGarment.Of(BodySlot.HairTop, Bone.Head, shape =>
    {
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Main).At(side * 0.36f, 0.36f, -0.06f, 0, 0, side * 0.45f)
                .Loft(2, new(0.09f, 0, 0), new(0.05f, 0.07f, 0.07f), new(-0.06f, 0.1f, 0.1f), new(-0.17f, 0.07f, 0.07f), new(-0.27f, 0, 0))
                .Paint(Dye.Trim).At(side * 0.335f, 0.42f, -0.06f).Blob(0.1f, 0.1f, 0.1f); // hair tie
    });

    public static readonly WornGarment Moustache = WornGarment.Of(BodySlot.Beard, Bone.Head, AddWhiskers);

    public static readonly WornGarment FullBeard = WornGarment.Of(BodySlot.Beard, Bone.Head, shape =>
    {
        // Starts at 0.635, just below MouthPlace at 0.605, and reaches almost to the ears at 0.25
        // on either side. LongBeard repeats these numbers, so change both together.
        shape.Paint(Dye.Main).Patch(Head, 0.07f, -0.235f, 0.235f, 0.635f, 0.9f);
        AddWhiskers(shape);
    });

    public static readonly WornGarment LongBeard = WornGarment.Of(BodySlot.Beard, Bone.Head, shape =>
    {
        shape.Paint(Dye.Main).Patch(Head, 0.07f, -0.235f, 0.235f, 0.635f, 0.9f);
        shape.At(0, 0.03f, 0.22f, 0, 0.15f).Loft(2.2f, new(0.1f, 0, 0), new(0.06f, 0.17f, 0.09f), new(-0.08f, 0.13f, 0.08f), new(-0.26f, 0, 0));
        AddWhiskers(shape);
    });

    static readonly BoneModel Eyes = new(shape =>
    {
        // The model hangs on Bone.Eyes and has its origin at eye height, while Head has it at the
        // neck. Without lowering the surface by EyeHeight the eyes would sit that much too high.
        Hull low = (around, down) => Head(around, down) - Vector3.UnitY * Skeleton.EyeHeight;
        foreach (int side in Sides.Both)
        {
            shape.Paint(0x2B2438, 0.45f).On(low, side * 0.064f, 0.48f).Bump(0.09f, 0.132f, 0.04f);
            if (shape.IsFine) shape.Paint(Palette.White).On(low, side * 0.064f - 0.006f, 0.452f, 0, 0.017f).Blob(0.03f, 0.036f, 0.014f);
        }
    }, throwsShadow: false);

    static readonly BoneModel Brow = new(shape => shape.Paint(Dye.Main, 0.8f).Bump(0.11f, 0.034f, 0.035f));

    /// <summary>
    /// One model serves both hands: the thumb lies at x = 0, so nothing needs mirroring.
    /// </summary>
    static readonly BoneModel Hand = new(shape =>
    {
        shape.Paint(Dye.Skin).At(0, -0.045f, 0).Blob(0.12f, 0.15f, 0.14f, 2.3f);
        if (shape.IsFine) shape.At(0, -0.02f, -0.06f, 0, 0.5f).Blob(0.06f, 0.11f, 0.065f); // thumb
    }, throwsShadow: false);

    public static readonly WornGarment Smiling = MakeFace(AddSmile), Grinning = MakeFace(AddGrin), RedLips = MakeFace(AddLips);

    /// <summary>
    /// The faces differ in the mouth alone and share the models of eyes, brows and hands. Each of
    /// these has bones of its own, so that it can move apart from the head.
    /// </summary>
    static WornGarment MakeFace(Action<SoftShape> mouth) => new(BodySlot.Body,
    [
        new(new BoneModel(shape =>
        {
            shape.Paint(Dye.Skin, 1, MattShine).Cover(Head, 12, 20);
            // The coarse head is bare skin; ears, cheeks and nose below are for the fine one.
            if (!shape.IsFine) return;
            foreach (int side in Sides.Both)
            {
                shape.Paint(Dye.Skin, 0.95f).On(Head, side * 0.25f, 0.52f).Blob(0.1f, 0.14f, 0.1f); // ears
                shape.Paint(0xFF8F80).On(Head, side * 0.108f, 0.59f).Blob(0.095f, 0.055f, 0.01f); // cheeks
            }
            shape.Paint(Dye.Skin, 0.92f).On(Head, 0, 0.535f).Blob(0.066f, 0.056f, 0.08f); // nose
        }), Bone.Head),
        new(Eyes, Bone.Eyes), new(Brow, Bone.LeftBrow, Bone.RightBrow), new(new BoneModel(mouth), Bone.Mouth),
        new(Hand, Bone.LeftHand, Bone.RightHand),
    ]);

    static void AddSmile(SoftShape shape)
    {
        // The points of the tube come from Head, in the space of the head, but the mouth's model
        // has its origin at MouthPlace. The inverse carries them over; without it the mouth would
        // be offset twice. The middle lies lower, at 0.638, than the corners at 0.605, which makes
        // the smile.
        Matrix4x4.Invert(MouthPlace, out var fromHead);
        shape.Paint(0x93404A).At(fromHead)
            .Tube(0.011f, isClosed: false, Head(-0.036f, 0.605f), Head(-0.02f, 0.63f), Head(0, 0.638f), Head(0.02f, 0.63f), Head(0.036f, 0.605f));
    }

    /// <summary>
    /// Both half-moons have their flat edge at the same height, so the white one, half as high and
    /// slightly in front, covers the upper part as teeth and leaves red below.
    /// </summary>
    static void AddGrin(SoftShape shape) => shape
        .Paint(0xD8404E).Cover(MakeHalfMoon(0.16f, 0.095f, 0.02f), 8, 12)
        .Paint(Palette.White).At(0, 0, 0.008f).Cover(MakeHalfMoon(0.145f, 0.05f, 0.02f), 6, 10);

    static void AddLips(SoftShape shape) => shape
        .Paint(0xD7263D, 0.45f).Cover(MakeHalfMoon(0.11f, 0.038f, 0.04f), 6, 10)
        .At(0, 0, 0, 0, 0, PI).Cover(MakeHalfMoon(0.09f, 0.022f, 0.04f), 6, 10);

    /// <summary>Flat above and round below, with the corners drawn up.</summary>
    static Hull MakeHalfMoon(float width, float height, float thick) => (around, down) =>
    {
        var point = Ball(width, height * 2, thick)(around, down);
        // Min leaves points below 0 alone and squeezes those above to a tenth, which is why the
        // ball is made twice as high: with a height of 0.095 the shape reaches 0.095 down but
        // 0.0095 up. The square of x then lifts both corners, by 0.0128 at x = 0.08.
        return point with { Y = Min(point.Y, point.Y * 0.1f) + point.X * point.X * 2 };
    };

    static void AddWhiskers(SoftShape shape)
    {
        foreach (int side in Sides.Both)
            shape.Paint(Dye.Main, 0.92f).On(Head, side * 0.032f, 0.6f, side * -0.35f, 0.01f)
                .Blob(0.15f, 0.065f, 0.07f);
    }

    /// <summary>Hair ends at the given heights at the forehead, the ears and the nape; what falls hangs down instead of following the neck.</summary>
    static WornGarment MakeHair(float thickness, float front, float ears, float nape, float fall = 0, float wave = 0.45f)
    {
        float Edge(float around)
        {
            // Runs from 0 at the forehead through 1 at the ears to 2 at the nape.
            float back = 1 - Cos(around * Tau);
            // The front height holds until back is 0.35 and has become that of the ears by 0.75,
            // so the two branches meet without a step. ShortHair gives 0.34, 0.55 and 0.68 at
            // around = 0, 0.25 and 0.5, before the ripple.
            float edge = back < 1 ? float.Lerp(front, ears, Numbers.Smooth((back - 0.35f) / 0.4f)) : float.Lerp(ears, nape, back - 1);
            // The ripple of at most 0.015 is strongest at the forehead and gone at the nape.
            return edge + 0.015f * Sin(around * Tau * 5 + 1) * (2 - back) / 2;
        }
        Hull hanging = (around, down) =>
        {
            var point = Head(around, down);
            if (down < 0.5f) return point;
            // Straight down from the widest ring. Both surfaces agree at down = 0.5, so there is
            // no kink whatever the fall; with a fall of 1, hair ending at 0.98 hangs 0.48 * 0.95 =
            // 0.456 below that ring.
            var below = Head(around, 0.5f) - Vector3.UnitY * (down - 0.5f) * 0.95f;
            return Vector3.Lerp(point, below, fall);
        };
        // Nine strands, slanted by the share of down. They start at down = 0.19 and are full at
        // 0.81, so the crown stays smooth. The bracket lies between -0.6 and 0.4: a wave of 0.45
        // gives 0.73 to 1.18 times the thickness, and 0 gives even hair.
        float Strands(float around, float down) =>
            1 + wave * Numbers.Smooth(down * 1.6f - 0.3f) * (Sqrt(Abs(Sin((around + down * 0.12f) * PI * 9))) - 0.6f);
        float Pressed(float around, float down)
        {
            // Here down runs from 0 at the crown to 1 at the hair's end, so multiplying by Edge
            // gives the place on the head. The hair counts as covered above 0.32 in front and 0.5
            // behind, and becomes free within the next 0.08.
            float free = Numbers.Smooth((down * Edge(around) - float.Lerp(0.32f, 0.5f, 0.5f - 0.5f * Cos(around * Tau))) / 0.08f);
            // Dividing by thickness cancels the later multiplication, so every haircut is pressed
            // to the same 0.025, thinner than the hats' shells of 0.08 and more.
            return float.Lerp(0.025f / thickness, Strands(around, down), free);
        }
        WornGarmentPart[] Part(Func<float, float, float> swell) =>
            [new(new BoneModel(shape => shape.Paint(Dye.Main, 1, MattShine).Cap(hanging, thickness, Edge, swell, 30)), Bone.Head)];
        // Both versions share surface, edge and thickness and differ in the swell, so the hairline
        // stays put when a hat goes on.
        return new(BodySlot.Hair, Part(Strands)) { PartsUnderHat = Part(Pressed) };
    }
}
