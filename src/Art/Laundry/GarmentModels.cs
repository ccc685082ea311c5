using static Quenvar.Engine.ReliefShape;
using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

namespace Quenvar.Art.Laundry;

/// <summary>One garment in its three states; cloth takes the view's first colour, trimmings the second.</summary>
/// <param name="Dirty">Tossed and stained, lying on y = 0.</param>
/// <param name="Hung">Upright about the middle, facing +z.</param>
/// <param name="Folded">A parcel of 0.5 x 0.1 x 0.4, lying on y = 0.</param>
public sealed record GarmentModel(MeshData Dirty, MeshData Hung, MeshData Folded);

/// <summary>Cuts garments as soft reliefs, then tosses, hangs or folds them. Each is made once, at first use.</summary>
public static class GarmentModels
{
    /// <summary>Distance from the middle of a hung garment to its hook on the rail.</summary>
    public const float HookHeight = 0.58f;

    /// <summary>Length of the arm that keeps clothes beside the rail, where it hides nothing.</summary>
    public const float ArmReach = 0.46f;

    const float HungThickness = 0.05f, TossedThickness = 0.13f, HungScale = 0.82f, TossedScale = 0.7f, TossedShade = 0.93f;

    static readonly Vector2[]
        TrousersCut = Mirror((0, 0.06f), (0.09f, -0.54f), (0.38f, -0.54f), (0.34f, 0.1f), (0.28f, 0.46f), (0, 0.46f)),
        DressCut = Mirror((0, -0.52f), (0.24f, -0.56f), (0.48f, -0.46f), (0.16f, 0.06f), (0.24f, 0.3f), (0.2f, 0.46f), (0.12f, 0.46f), (0, 0.3f)),
        TopCut = Mirror((0, -0.46f), (0.31f, -0.46f), (0.3f, 0.08f), (0.47f, 0), (0.62f, 0.18f), (0.34f, 0.42f), (0.13f, 0.46f), (0, 0.38f));

    static readonly Dictionary<(ClothItem, bool), GarmentModel> Models = [];

    /// <summary>The trolley that runs on the rail at the origin and holds an arm out to +x.</summary>
    public static readonly MeshData Trolley = Shape.Model(trolley => trolley
        .Paint(Palette.Yellow).Box(0.2f, 0.2f, 0.24f, 0.06f, 1)
        .Paint(Palette.Ink).At(ArmReach / 2, 0, 0, 0, 0, MathF.PI / 2).Capsule(0.035f, ArmReach, 2, 6), stands: false);

    /// <summary>The hanger of a hung garment, to be put where the garment's middle is.</summary>
    public static readonly MeshData Hanger = Shape.Model(hanger => hanger
        .Paint(Palette.Metal).At(0, HookHeight - 0.08f, 0).Capsule(0.02f, 0.16f, 2, 6)
        .Paint(Palette.WoodDark).At(-0.12f, 0.4f, 0, 0, 0, MathF.PI / 2 + 0.3f).Capsule(0.022f, 0.24f, 2, 6)
        .At(0.12f, 0.4f, 0, 0, 0, MathF.PI / 2 - 0.3f).Capsule(0.022f, 0.24f, 2, 6), stands: false).WithoutShadow();

    public static GarmentModel Of(ClothItem kind, bool isVip = false) => Models.FindOrMake((kind, isVip), MakeModel);

    /// <summary>The folded parcel as it must be cut to lie flat on an object turned by these angles.</summary>
    public static MeshData MakeParcelFor(GarmentModel model, Vector3 angles) =>
        model.Folded.Moved(Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Angles.ToQuaternion(angles))));

    static GarmentModel MakeModel((ClothItem Kind, bool IsVip) garment)
    {
        var (kind, isVip) = garment;
        var (cut, middle) = CutOf(kind);
        var covered = ModelPlacing.MakeFineAndCoarse(detail => Toss(MakeCloth(kind, isVip, detail, TossedThickness, 1, TossedShade, hasBack: false)));
        return new(
            ModelPlacing.MakeFineAndCoarse(detail => MakeTossed(kind, isVip, detail)).ForHeaps(covered, Toss(new ReliefShape().AddBack(cut, middle))),
            ModelPlacing.MakeFineAndCoarse(detail => MakeHung(kind, isVip, detail)),
            Shape.Model(parcel => AddParcel(parcel, kind, isVip)));
    }

    static MeshData MakeHung(ClothItem kind, bool isVip, float detail) =>
        MakeRelief(kind, isVip, detail, HungThickness, 0).Bend(Matrix4x4.CreateScale(HungScale)).Build(stands: false);

    static MeshData MakeTossed(ClothItem kind, bool isVip, float detail)
    {
        var cloth = MakeRelief(kind, isVip, detail, TossedThickness, 1, TossedShade).Paint(0x8A6238, shine: 0.05f);
        foreach (var (x, y, size) in new[] { (0.12f, -0.2f, 0.11f), (-0.13f, 0.1f, 0.08f) })
            cloth.At(x, y, TossedThickness * 1.08f).AddCushion(0.03f, Disc(size, 0.16f, 3, detail < 1 ? 5 : 9), bevel: 0.03f);
        return Toss(cloth);
    }

    static MeshData Toss(ReliefShape cloth) =>
        cloth.Bend(Crumple).Bend(Matrix4x4.CreateScale(TossedScale) * Matrix4x4.CreateRotationX(-MathF.PI / 2)).Build(stands: false);

    /// <summary>Draws cloth together and throws it into a few wide folds.</summary>
    static Vector3 Crumple(Vector3 point) => new(
        point.X * 0.84f + 0.06f * MathF.Sin(point.Y * 5), point.Y * 0.84f + 0.06f * MathF.Sin(point.X * 5 + 1),
        point.Z + MathF.Min(point.Z / TossedThickness, 1) * 0.035f * (1 + MathF.Sin(point.X * 12 + point.Y * 5)));

    static ReliefShape MakeRelief(ClothItem kind, bool isVip, float detail, float thickness, int weave, float shade = 1)
    {
        var cloth = MakeCloth(kind, isVip, detail, thickness, weave, shade);
        float top = thickness * 1.05f;
        if (kind == ClothItem.Pants)
            cloth.Paint(Dye.Main, shade * 0.72f).At(0, 0.41f, 0.02f).AddCushion(thickness, OutlineSlab(0.56f, 0.11f), bevel: 0.03f);
        else if (kind == ClothItem.Polo)
            cloth.Paint(Dye.Trim, shade).At(0, -0.2f, top - 0.02f).AddCushion(0.025f, OutlineSlab(0.58f, 0.11f), bevel: 0.02f);
        else if (kind == ClothItem.TShirt)
            cloth.Paint(Dye.Main, shade * 0.72f).At(0, 0.4f, top - 0.02f).AddCushion(0.02f, Disc(0.12f, 0, 1, 8), bevel: 0.03f);
        if (isVip) return AddCrown(cloth, kind == ClothItem.Pants ? 0.2f : 0, top);
        if (kind == ClothItem.Pants) return cloth;
        float emblemHeight = kind switch { ClothItem.Dress => 0.07f, ClothItem.Polo => 0.35f, _ => -0.02f };
        return AddEmblem(cloth.Paint(Dye.Trim, shade), kind, emblemHeight, top - 0.01f);
    }

    /// <summary>The outline of a garment, and the height of a point inside from which all of it can be seen.</summary>
    static (Vector2[] Outline, float MiddleHeight) CutOf(ClothItem kind) =>
        kind switch { ClothItem.Pants => (TrousersCut, 0.26f), ClothItem.Dress => (DressCut, 0.08f), _ => (TopCut, 0.3f) };

    /// <summary>The cloth itself, without what is sewn on it: all that sticks out below another garment.</summary>
    static ReliefShape MakeCloth(ClothItem kind, bool isVip, float detail, float thickness, int weave, float shade, bool hasBack = true)
    {
        var cloth = new ReliefShape(detail).Paint(Dye.Main, shade, isVip ? 0.6f : 0.16f);
        var (cut, middle) = CutOf(kind);
        cloth.AddCushion(thickness, cut, middle, thickness * 0.8f, weave, hasBack);
        if (kind != ClothItem.Pants) return cloth;
        return cloth.Paint(Dye.Trim, shade).At(0.25f, -0.47f, 0.02f).AddCushion(thickness, OutlineSlab(0.27f, 0.1f), bevel: 0.03f)
            .At(-0.25f, -0.47f, 0.02f).AddCushion(thickness, OutlineSlab(0.27f, 0.1f), bevel: 0.03f);
    }

    /// <summary>A neat parcel; a hint of the cut stays on top.</summary>
    static void AddParcel(Shape parcel, ClothItem kind, bool isVip)
    {
        parcel.Paint(Dye.Main, 0.88f, isVip ? 0.6f : 0.16f).At(0, 0.026f, 0).Box(0.5f, 0.05f, 0.4f, 0.025f, 1)
            .Paint(Dye.Main, 1, isVip ? 0.6f : 0.16f).At(0, 0.072f, 0).Box(0.49f, 0.052f, 0.39f, 0.026f, 2);
        var sign = new ReliefShape(0.5f).Paint(Dye.Trim);
        if (isVip) AddCrown(sign, 0, 0.03f);
        else if (kind == ClothItem.Pants) sign.At(0, 0, 0.03f).AddCushion(0.02f, OutlineSlab(0.08f, 0.62f), bevel: 0.02f);
        else AddEmblem(sign, kind, kind == ClothItem.Polo ? 0.2f : 0, 0.03f);
        parcel.At(Matrix4x4.CreateScale(0.62f, 0.62f, 0.3f) * Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.089f, 0))
            .Put(sign.Build(stands: false));
    }

    /// <summary>What tells the kinds apart from afar: a bow, a collar, a star.</summary>
    static ReliefShape AddEmblem(ReliefShape cloth, ClothItem kind, float y, float z) => kind switch
    {
        ClothItem.Dress => cloth
            .At(0, y, z).AddCushion(0.02f, OutlineSlab(0.36f, 0.08f), bevel: 0.02f)
            .At(-0.09f, y, z + 0.02f, 0.3f).AddCushion(0.04f, Disc(0.08f, 0, 1, 8))
            .At(0.09f, y, z + 0.02f, -0.3f).AddCushion(0.04f, Disc(0.08f, 0, 1, 8)),
        ClothItem.Polo => cloth
            .At(-0.11f, y, z, 0.6f).AddCushion(0.03f, OutlineSlab(0.26f, 0.13f), bevel: 0.03f)
            .At(0.11f, y, z, -0.6f).AddCushion(0.03f, OutlineSlab(0.26f, 0.13f), bevel: 0.03f)
            .At(0, y - 0.19f, z - 0.01f).AddCushion(0.02f, OutlineSlab(0.07f, 0.2f), bevel: 0.02f),
        _ => cloth.At(0, y, z).AddCushion(0.03f, Star(5, 0.17f, 0.085f), bevel: 0.03f),
    };

    static ReliefShape AddCrown(ReliefShape cloth, float y, float z) => cloth.Paint(Palette.Gold, 0.6f).At(0, y, z)
        .AddCushion(0.04f, [new(-0.15f, -0.1f), new(0.15f, -0.1f), new(0.2f, 0.12f), new(0.08f, 0.02f),
            new(0, 0.17f), new(-0.08f, 0.02f), new(-0.2f, 0.12f)], -0.04f, 0.02f);

    /// <summary>A small rectangle with cut corners: few triangles where nobody looks closely.</summary>
    static Vector2[] OutlineSlab(float width, float height)
    {
        float x = width / 2, y = height / 2, cut = MathF.Min(x, y) * 0.4f;
        return [new(x, y - cut), new(x - cut, y), new(cut - x, y), new(-x, y - cut),
            new(-x, cut - y), new(cut - x, -y), new(x - cut, -y), new(x, cut - y)];
    }
}
