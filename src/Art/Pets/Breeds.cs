/*
 * Describes cats and dogs as pieces that lambdas draw on a SoftShape, each around the origin of
 * its own BoneModel, with places such as Neck and Hip given beside them. A Hull turns two
 * coordinates, around and down, into a point on a surface; the same hull first covers a head or
 * trunk and then carries markings, collars and eyes, so that these follow its form. Helpers build
 * muzzles, ears, eyes and legs from the proportions of a breed. Coat, markings and collar are
 * dyes, so one breed serves animals of many colours.
 */
using static Quenvar.Engine.HullShapes;
using static System.MathF;

namespace Quenvar.Art;

/// <summary>The pieces of an animal and where they sit. Skin is the coat, Main the markings, Trim the collar.</summary>
public sealed record Breed(BoneModel Body, BoneModel Head, BoneModel Eyes, BoneModel Leg, BoneModel Tail, Vector3 Neck,
    Vector3 Rump, Vector3 Hip, float WagRadiansPerSecond);

/// <summary>All breeds of cats and dogs.</summary>
public static class Breeds
{
    /// <summary>
    /// Hulls have to stand above the breeds: static fields are set from top to bottom, and MakeEyes
    /// is handed the hull itself while a breed is being made.
    /// </summary>
    static readonly Hull CatHead = Ball(0.4f, 0.33f, 0.34f, 2.3f), DogHead = Ball(0.38f, 0.36f, 0.36f, 2.3f),
        FluffyHead = Ball(0.4f, 0.38f, 0.38f, 2.2f);
    /// <summary>
    /// The first number is half the length, so the corgi's trunk is 0.66 long and the cat's 0.52.
    /// </summary>
    static readonly Hull CatTrunk = MakeLyingTrunk(0.26f, 0.135f, 0.14f, 0.15f), CorgiTrunk = MakeLyingTrunk(0.33f, 0.16f, 0.165f, 0.175f);

    /// <summary>
    /// Both cats share all proportions; only the markings on trunk and head differ.
    /// </summary>
    public static readonly Breed Tabby = MakeCat(isStriped: true), Tuxedo = MakeCat(isStriped: false);

    /// <summary>
    /// Breast and collar are patches of the trunk's hull, so a new shape of the trunk carries them
    /// along. The tag is placed by hand and has to be moved separately.
    /// </summary>
    public static readonly Breed Corgi = new(
        Body: new(shape => shape
            .Paint(Dye.Skin).Cover(CorgiTrunk, 16, 20)
            .Paint(Dye.Main).Patch(CorgiTrunk, 0.012f, -0.17f, 0.17f, 0.06f, 0.9f) // breast
            .Paint(Dye.Trim).Patch(CorgiTrunk, 0.03f, 0, 1, 0.14f, 0.23f) // collar
            .Paint(0xFFC12E, 0.7f).At(0, -0.13f, 0.3f).Blob(0.07f, 0.07f, 0.05f)), // its tag
        Head: new(shape =>
        {
            // The blaze is centred on 0, the front of the face, and spans 0.035 to both sides.
            shape.Paint(Dye.Skin).Cover(DogHead, 14, 20)
                .Paint(Dye.Main).Patch(DogHead, 0.01f, -0.035f, 0.035f, 0.12f, 0.6f); // blaze
            AddMuzzle(shape, 0.23f, 0.15f, 0.2f);
            foreach (int side in Sides.Both) AddEar(shape, side * 0.13f, 0.2f, 0.13f, 0.22f, side * -0.25f);
        }),
        Eyes: MakeEyes(DogHead, 0.48f),
        Leg: MakeLeg(0.062f, 0.12f),
        Tail: new(shape => shape.Paint(Dye.Skin).At(0, 0.03f, -0.02f, 0, -0.6f).Blob(0.13f, 0.16f, 0.14f)),
        Neck: new(0, 0.5f, 0.33f), Rump: new(0, 0.36f, -0.31f), Hip: new(0.1f, 0.2f, 0.2f), WagRadiansPerSecond: 14);

    /// <summary>A curly breed. Curls are a few smooth puffs; a wavy skin would only look dented.</summary>
    public static readonly Breed Fluffy = new(
        Body: new(shape =>
        {
            // This trunk is a blob without a hull, so nothing can be patched onto it; the collar
            // is a closed tube instead, whose size must suit the puffs.
            shape.Paint(Dye.Skin).Blob(0.36f, 0.36f, 0.56f, 2.3f); // trunk
            // The puffs step back from z 0.2 to -0.2, alternate between x -0.06 and 0.06, and vary
            // in height from 0.1 to 0.04, so that they don't line up. They keep the coat's dye, as
            // nothing repaints before them.
            for (int i = 0; i < 5; i++) shape.At(i % 2 * 0.12f - 0.06f, 0.1f - i % 3 * 0.03f, 0.2f - i * 0.1f).Blob(0.3f, 0.26f, 0.24f);
            foreach (int side in Sides.Both)
                shape.At(side * 0.12f, -0.02f, 0.13f).Blob(0.22f, 0.28f, 0.26f) // shoulders
                    .At(side * 0.12f, -0.01f, -0.14f).Blob(0.22f, 0.3f, 0.28f); // haunches
            // Collar.
            shape.Paint(Dye.Trim).At(0, 0.1f, 0.24f, 0, 0.7f).Tube(0.035f, isClosed: true, new(0, 0, 0.16f), new(0.16f, 0, 0), new(0, 0, -0.16f),
                new(-0.16f, 0, 0));
        }),
        Head: new(shape =>
        {
            shape.Paint(Dye.Skin).Cover(FluffyHead, 12, 18).At(0, 0.2f, -0.03f).Blob(0.3f, 0.24f, 0.28f);
            // Leaves the shape painted in the colour of nose or tongue, which is why the puffs
            // after it ask for the coat again.
            AddMuzzle(shape, 0.2f, 0.15f, 0.17f);
            foreach (int side in Sides.Both)
                shape.Paint(Dye.Skin).At(side * 0.11f, 0.16f, -0.02f).Blob(0.22f, 0.2f, 0.26f)
                    .Paint(Dye.Main).At(side * 0.22f, 0.03f, -0.02f, 0, 0, side * 0.3f).Blob(0.15f, 0.22f, 0.2f) // ears
                    .At(side * 0.25f, -0.09f, -0.01f).Blob(0.17f, 0.18f, 0.2f)
                    .Paint(Dye.Trim).At(side * 0.065f, 0.29f, 0.09f, 0, -0.4f, side * 0.4f).Blob(0.14f, 0.1f, 0.06f); // bow
        }),
        Eyes: MakeEyes(FluffyHead, 0.49f),
        Leg: new(shape => shape
            .Paint(Dye.Skin).Limb(0.07f, 0.16f, 0.06f)
            .At(0, -0.13f, 0.01f).Blob(0.18f, 0.14f, 0.19f)
            .Paint(Dye.Main).At(0, -0.215f, 0.025f).Blob(0.13f, 0.09f, 0.17f)),
        Tail: new(shape => shape
            .Paint(Dye.Skin).Tube(0.03f, isClosed: false, new(0, -0.04f, 0.04f), new(0, 0.06f, -0.05f), new(0, 0.16f, -0.08f))
            .At(0, 0.2f, -0.09f).Blob(0.19f, 0.19f, 0.19f)),
        Neck: new(0, 0.7f, 0.3f), Rump: new(0, 0.54f, -0.27f), Hip: new(0.11f, 0.27f, 0.17f), WagRadiansPerSecond: 10);

    /// <summary>
    /// The lambdas capture isStriped, so each cat gets models of its own, even for the legs and
    /// tail that look alike.
    /// </summary>
    static Breed MakeCat(bool isStriped) => new(
        Body: new(shape =>
        {
            // From 0 to 1 is the whole way around, which closes the collar.
            shape.Paint(Dye.Skin).Cover(CatTrunk, 14, 18)
                .Paint(Dye.Trim).Patch(CatTrunk, 0.02f, 0, 1, 0.12f, 0.2f); // collar
            // Stripes lie across the back, centred on 0.5, at 0.30 to 0.37, 0.45 to 0.52, 0.60 to
            // 0.67 and 0.75 to 0.82 of the way to the rump. The other cat has one patch along the
            // belly, centred on 0.
            if (isStriped)
                for (int i = 0; i < 4; i++) shape.Paint(Dye.Main).Patch(CatTrunk, 0.008f, 0.27f, 0.73f, 0.3f + i * 0.15f, 0.37f + i * 0.15f);
            else shape.Paint(Dye.Main).Patch(CatTrunk, 0.008f, -0.16f, 0.16f, 0.1f, 0.8f);
        }),
        Head: new(shape =>
        {
            shape.Paint(Dye.Skin).Cover(CatHead, 14, 20);
            // Three narrow stripes on the forehead, drawn in fine shapes only. The middle one
            // reaches down to 0.34, its neighbours to 0.30, all above the eyes at 0.46.
            if (isStriped && shape.IsFine)
                for (int i = -1; i <= 1; i++) shape.Paint(Dye.Main)
                    .Patch(CatHead, 0.008f, i * 0.055f - 0.016f, i * 0.055f + 0.016f, 0.12f, 0.34f - Abs(i) * 0.04f);
            AddMuzzle(shape, 0.17f, 0.1f, 0.08f);
            foreach (int side in Sides.Both) AddEar(shape, side * 0.125f, 0.175f, 0.15f, 0.16f, side * -0.2f);
        }),
        Eyes: MakeEyes(CatHead, 0.46f),
        Leg: MakeLeg(0.048f, 0.14f),
        Tail: new(shape => shape
            .Paint(Dye.Skin).Tube(0.036f, isClosed: false, new(0, -0.03f, 0.04f), new(0, 0.02f, -0.1f), new(0, 0.15f, -0.18f), new(0, 0.29f, -0.15f),
                new(0, 0.37f, -0.2f))
            .Paint(Dye.Main).At(0, 0.35f, -0.185f, 0, -0.5f).Blob(0.085f, 0.12f, 0.085f)),
        Neck: new(0, 0.47f, 0.26f), Rump: new(0, 0.33f, -0.24f), Hip: new(0.075f, 0.2f, 0.15f), WagRadiansPerSecond: 2.5f);

    /// <summary>
    /// Nose and tongue move forward by half the length, as the front of the muzzle does, so they
    /// stay on it for any breed: the nose sits at z 0.215 on a cat and 0.275 on a corgi. Their
    /// sizes follow the width.
    /// </summary>
    static void AddMuzzle(SoftShape shape, float width, float height, float length)
    {
        shape.Paint(Dye.Main).At(0, -0.06f, 0.13f).Blob(width, height, length + 0.12f, 2.2f);
        shape.Paint(0x3A2A35, 0.45f).At(0, -0.02f, 0.175f + length / 2).Blob(width * 0.33f, width * 0.25f, 0.05f); // nose
        if (shape.IsFine) shape.Paint(0xFF7F8E).At(0, -0.06f - height * 0.42f, 0.13f + length / 2).Blob(width * 0.35f, 0.03f, 0.1f); // tongue
    }

    /// <summary>
    /// Sections of no width close the ear at the tip and at its flat base. The pink inside has the
    /// same tilt but lies 0.026 further forward, so it shows from the front. For a pair, callers
    /// flip x and roll by side.
    /// </summary>
    static void AddEar(SoftShape shape, float x, float y, float width, float height, float rollRadians) => shape
        .Paint(Dye.Skin).At(x, y, -0.01f, 0, -0.1f, rollRadians)
            .Loft(2.2f, new(height * 0.55f, 0, 0), new(height * 0.45f, width * 0.14f, 0.02f), new(0, width * 0.4f, 0.035f),
                new(-height * 0.5f, width * 0.55f, 0.045f), new(-height * 0.5f, 0, 0))
        .Paint(0xFFA9A0).At(x, y - height * 0.06f, 0.016f, 0, -0.1f, rollRadians).Blob(width * 0.55f, height * 0.7f, 0.035f);

    /// <summary>
    /// Eyes are set on the hull of the head, so they need the same one that the head is covered
    /// with. The glint shifts the same way in both eyes instead of being mirrored, as light from
    /// one side would make it.
    /// </summary>
    static BoneModel MakeEyes(Hull head, float down) => new(shape =>
    {
        foreach (int side in Sides.Both)
        {
            shape.Paint(0x2B2438, 0.45f).On(head, side * 0.085f, down).Blob(0.075f, 0.095f, 0.03f);
            if (shape.IsFine) shape.Paint(Palette.White).On(head, side * 0.085f - 0.008f, down - 0.04f, 0, 0.013f).Blob(0.026f, 0.03f, 0.012f);
        }
    });

    /// <summary>
    /// The leg hangs down from its origin, and the paw's centre lies just below its end: at -0.132
    /// for the corgi. The length doesn't move Hip, so a longer leg needs a higher body as well.
    /// </summary>
    static BoneModel MakeLeg(float radius, float length) => new(shape => shape
        .Paint(Dye.Skin).Limb(radius * 1.1f, length, radius)
        .Paint(Dye.Main).At(0, -length - radius * 0.2f, 0.015f).Blob(radius * 2.4f, radius * 1.7f, radius * 2.9f, 2.4f));

    /// <summary>A trunk from the chest at +z to the rump; around 0 is the belly, 0.5 the back.</summary>
    static Hull MakeLyingTrunk(float half, float chest, float middle, float rump)
    {
        // Built standing, with the chest on top; the empty first and last sections close both
        // ends.
        var upright = Lofted(2.1f, new(half, 0, 0), new(half * 0.9f, chest * 0.75f, chest * 0.75f), new(half * 0.5f, chest, chest),
            new(0, middle, middle), new(-half * 0.55f, rump, rump), new(-half * 0.92f, rump * 0.72f, rump * 0.72f), new(-half, 0, 0));
        // Lays the trunk down by a quarter turn about x: the top at y 0.26 comes to z 0.26, and
        // what faced +z now faces the ground. Negating Z keeps this a rotation; without it the
        // surface would be mirrored.
        return (around, down) =>
        {
            var point = upright(around, down);
            return new(point.X, -point.Z, point.Y);
        };
    }
}
