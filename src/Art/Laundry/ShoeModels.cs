/*
 * Makes the meshes of shoes in four cuts, as a pair that stands somewhere or as a garment on two
 * feet. Both ways end in AddShoe, which lays a sole, an upper and the details of the cut along one
 * transform, so a shoe looks the same standing and worn. Meshes and garments are kept by cut and
 * cleanliness. They are painted with dyes where the colour is to come from outside: PutPair brings
 * it as materials, a garment carries it along.
 */
using static Quenvar.Engine.HullShapes;

namespace Quenvar.Art.Laundry;

/// <summary>
/// Shoes in four looks, dirty and clean, each made at first use. A pair stands on y = 0 with its toes to +z and fits a column of a table;
/// the same shoe can be worn.
/// </summary>
public static class ShoeModels
{
    /// <summary>Height from one pair of shoes to the next in a stack.</summary>
    public const float PairHeight = 0.2f;

    /// <summary>Distance from the middle of a pair to that of either shoe.</summary>
    const float ShoeDistance = 0.118f;

    const uint Mud = 0x8A6238, MudLight = 0xA97F4E;

    /// <summary>
    /// Indexed by (int)cut, so the order must be that of ShoeCut and a new cut needs an entry. It
    /// must stay above Materials: static fields are set in the order of the text, and Materials is
    /// made from it.
    /// </summary>
    static readonly (uint Main, uint Trim)[] Colours =
        [(Palette.Blue, Palette.White), (0x4CCB74, 0x2F9A57), (0xFFC93A, 0xFF7A5C), (0xFF8FB8, 0xFFE3EE)];

    static readonly (Material Main, Material Trim)[] Materials = Array.ConvertAll(Colours, pair =>
        (new Material("Shoe") { Colour = pair.Main }, new Material("Trim") { Colour = pair.Trim }));

    /// <summary>
    /// Rings run from the top down, each with its height first, and shrink to nothing at both ends,
    /// which closes the hull. The uppers end at 0.03, below the sole's top at 0.06, so that no gap
    /// shows between them.
    /// </summary>
    static readonly Hull
        Sole = Lofted(2.6f, new(0.06f, 0, 0), new(0.056f, 0.102f, 0.19f), new(0.02f, 0.112f, 0.2f), new(0, 0.104f, 0.192f), new(0, 0, 0)),
        Sneaker = Lofted(2.3f, new(0.2f, 0, 0, -0.07f), new(0.195f, 0.066f, 0.085f, -0.08f), new(0.135f, 0.084f, 0.13f, -0.04f),
            new(0.06f, 0.1f, 0.182f, 0), new(0.03f, 0, 0)),
        Clog = Lofted(2.5f, new(0.13f, 0, 0, -0.05f), new(0.125f, 0.09f, 0.12f, -0.05f), new(0.06f, 0.104f, 0.185f, 0), new(0.03f, 0, 0)),
        ClogDome = Ball(0.215f, 0.19f, 0.25f, 2.3f),
        ClogCap = (around, down) => ClogDome(around, down) + new Vector3(0, 0.1f, 0.065f),
        Boot = Lofted(2.2f, new(0.275f, 0, 0, -0.075f), new(0.27f, 0.084f, 0.09f, -0.075f), new(0.17f, 0.08f, 0.092f, -0.07f),
            new(0.1f, 0.092f, 0.14f, -0.03f), new(0.045f, 0.1f, 0.184f, 0), new(0.03f, 0, 0)),
        Slipper = Lofted(2.2f, new(0.155f, 0, 0, 0.05f), new(0.14f, 0.06f, 0.07f, 0.05f), new(0.1f, 0.094f, 0.14f, 0.02f),
            new(0.05f, 0.104f, 0.19f, 0), new(0.03f, 0, 0));

    /// <summary>
    /// Cleanliness belongs in the key because mud is part of the mesh, as paint and as extra
    /// patches; it can't be changed by a material.
    /// </summary>
    static readonly Dictionary<(ShoeCut, bool), MeshData> Pairs = [];
    static readonly Dictionary<(ShoeCut, bool), WornGarment> Garments = [];

    public static MeshData PairOf(ShoeCut cut, bool isClean) => Pairs.FindOrMake((cut, isClean), MakePair);

    /// <summary>Adds a pair of shoes in its colours.</summary>
    public static SceneObject PutPair(SceneObject parent, ShoeCut cut, bool isClean, float x = 0, float y = 0, float z = 0, float yawDegrees = 0)
    {
        var pair = parent.Put(PairOf(cut, isClean), x, y, z, yawDegrees, name: cut.ToString());
        var view = pair.Find<MeshView>()!;
        // The first material colours what was painted with Dye.Main, material 1 what was painted
        // with Dye.Trim. Mud and ink are fixed colours in the mesh.
        view.Material = Materials[(int)cut].Main;
        view.SetMaterial(1, Materials[(int)cut].Trim);
        return pair;
    }

    /// <summary>The shoes on somebody's feet.</summary>
    public static WornGarment GarmentOf(ShoeCut cut, bool isClean) => Garments.FindOrMake((cut, isClean), MakeGarment);

    static MeshData MakePair((ShoeCut Cut, bool IsClean) pair) => SoftShape.Model(shape =>
    {
        // Dirty ones were kicked off: they stand askew.
        float yawRadians = pair.IsClean ? 0.05f : 0.16f, z = pair.IsClean ? 0 : 0.02f;
        // Each shoe turns about its own middle and only then moves aside; in the other order it
        // would swing round the middle of the pair. At side 1 a dirty shoe points its toes some 9
        // degrees outwards and stands 0.02 forward, the other as far back.
        foreach (int side in Sides.Both)
            AddShoe(shape, pair.Cut, pair.IsClean,
                Matrix4x4.CreateRotationY(side * yawRadians) * Matrix4x4.CreateTranslation(side * ShoeDistance, 0, side * z));
    });

    static WornGarment MakeGarment((ShoeCut Cut, bool IsClean) pair)
    {
        // Lowered by the height of the ankle, because the model hangs from the foot bone while
        // AddShoe builds it up from y = 0. One model serves both feet.
        var model = new BoneModel(shape =>
            AddShoe(shape, pair.Cut, pair.IsClean, Matrix4x4.CreateTranslation(0, -Skeleton.AnkleHeight, 0.055f)));
        var (main, trim) = Colours[(int)pair.Cut];
        return new(BodySlot.Shoes, [new(model, Bone.LeftFoot, Bone.RightFoot)], main, trim);
    }

    static void AddShoe(SoftShape shape, ShoeCut cut, bool isClean, Matrix4x4 transform)
    {
        // The hull that mud and dots are placed on. For a clog it is the dome over the toes, not
        // the low body.
        var top = cut switch { ShoeCut.Sneaker => Sneaker, ShoeCut.Clog => ClogCap, ShoeCut.Boot => Boot, _ => Slipper };
        float shade = isClean ? 1 : 0.88f, shine = isClean ? 0.5f : 0.05f;
        // This paint is for the sole alone. A clean clog is all of one colour, so its sole takes a
        // darker main dye where the others take the trim.
        if (!isClean) shape.Paint(Mud, 0.05f);
        else if (cut == ShoeCut.Clog) shape.Paint(Dye.Main, 0.82f);
        else shape.Paint(Dye.Trim);
        // The paint set last here is the one the upper gets: each method below starts with Cover
        // and relies on this transform and paint.
        shape.At(transform).Cover(Sole, 3, 12).Paint(Dye.Main, shade, shine);
        switch (cut)
        {
            case ShoeCut.Sneaker: AddSneaker(); break;
            case ShoeCut.Clog: AddClog(); break;
            case ShoeCut.Boot: AddBoot(); break;
            default: AddSlipper(); break;
        }
        if (isClean) return;
        // Two flat lumps of mud on the upper. They are placed on the hull first and then moved
        // with the shoe, so they stay put on it at any yaw.
        foreach (var (around, down, size) in new[] { (-0.09f, 0.5f, 0.09f), (0.1f, 0.62f, 0.07f) })
            shape.At(PlaceOn(top, around, down) * transform).Paint(MudLight, 0.05f).Cover(Ball(size, size, 0.03f), 2, 6);

        void AddSneaker()
        {
            shape.Cover(Sneaker, 5, 12);
            AddOpening(0.195f, -0.085f, 0.11f, 0.14f);
            // Laces are left out of a coarse shape; the sneaker is recognisable without them.
            if (!shape.IsFine) return;
            for (int lace = 0; lace < 2; lace++) AddDot(0, 0.42f + lace * 0.13f, 0.1f, 0.028f, Dye.Trim);
        }

        void AddClog()
        {
            shape.Cover(Clog, 3, 12).Cover(ClogCap, 5, 10);
            AddOpening(0.125f, -0.09f, 0.14f, 0.17f);
            if (!shape.IsFine) return;
            foreach (int side in Sides.Both) AddDot(side * 0.12f, 0.3f, 0.034f, 0.034f, Dye.None);
        }

        void AddBoot()
        {
            // The band below follows the hull from 0.2 to 0.32 of the way down, widened in x only:
            // the leg lies behind z = 0, so stretching z would push the band backwards. It sets
            // transform and paint again because AddOpening has changed both.
            shape.Cover(Boot, 6, 10);
            AddOpening(0.272f, -0.075f, 0.14f, 0.15f);
            if (!shape.IsFine) return;
            // A band round the leg.
            shape.At(transform).Paint(Dye.Trim, shade, shine)
                .Cover((around, down) => Boot(around, 0.2f + down * 0.12f) * new Vector3(1.1f, 1, 1), 1, 10);
        }

        // With the ears and eyes of a rabbit.
        void AddSlipper()
        {
            shape.Cover(Slipper, 5, 10);
            AddOpening(0.1f, -0.09f, 0.14f, 0.15f);
            foreach (int side in Sides.Both)
            {
                // An ear leans back and outwards about its own middle, then moves to the top of
                // the slipper, then goes along with the shoe. Ears are kept in a coarse shape, as
                // they make the outline; the eyes are not.
                shape.At(Matrix4x4.CreateRotationX(-0.5f) * Matrix4x4.CreateRotationZ(-side * 0.3f)
                    * Matrix4x4.CreateTranslation(side * 0.045f, 0.19f, 0.03f) * transform)
                    .Paint(Dye.Trim, shade).Cover(Ball(0.055f, 0.14f, 0.035f), 3, 6);
                if (shape.IsFine) AddDot(side * 0.07f, 0.45f, 0.026f, 0.03f, Dye.None);
            }
        }

        // The hulls are closed, so the opening is only a flat, dark, dull ball laid on top. y has
        // to follow the height of the hull there, or the ball sinks in or floats.
        void AddOpening(float y, float z, float width, float depth) =>
            shape.At(Matrix4x4.CreateTranslation(0, y, z) * transform).Paint(Dye.Main, 0.45f, 0).Cover(Ball(width, 0.024f, depth), 2, 8);

        void AddDot(float around, float down, float width, float height, Dye dye)
        {
            // Leaves its own transform and paint behind, so whatever is added after a dot must set
            // both. Dye.None stands for ink here.
            shape.At(PlaceOn(top, around, down) * transform);
            if (dye == Dye.None) shape.Paint(Palette.Ink);
            else shape.Paint(dye);
            shape.Cover(Ball(width, height, 0.03f), 2, 6);
        }
    }
}
