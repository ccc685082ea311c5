using static Quenvar.Engine.ReliefShape;

namespace Quenvar.Art;

/// <summary>Arrows that show a new player where to go.</summary>
public static class ArrowModels
{
    /// <summary>An arrow that hovers over a goal and points down, to be seen from the front.</summary>
    public static readonly Lazy<MeshData> Flat = new(() => MakeRelief().Build(stands: false));

    /// <summary>An arrow that points down and looks the same all round.</summary>
    public static readonly Lazy<MeshData> Round = new(() => new Shape()
        .Paint(Palette.Yellow, glow: 0.2f).At(0, 0.4f, 0).Cylinder(0.22f, 0.66f, 0.07f) // shaft
        .At(0, 0.1f, 0).Lathe((0, 0.06f), (0.5f, 0.06f), (0.56f, 0), (0.54f, -0.07f), (0.07f, -0.7f), (0, -0.73f)) // tip
        .Paint(Palette.White).At(0, 0.62f, 0).Cylinder(0.27f, 0.16f, 0.06f) // white bands
        .At(0, 0.12f, 0).Cylinder(0.6f, 0.12f, 0.05f).Build(stands: false));

    /// <summary>An arrow that lies on the floor and points to +z.</summary>
    public static readonly Lazy<MeshData> Lying = new(() => MakeRelief().Bend(Matrix4x4.CreateRotationX(-MathF.PI / 2)).Build(stands: false));

    /// <summary>The plan of a flat arrow: golden with a white rim, its tip down.</summary>
    public static ReliefShape MakeRelief() => new ReliefShape()
        .Paint(Palette.White).At(0, 0.3f).AddCushion(0.08f, Block(0.56f, 0.86f, 0.16f))
        .At(0, -0.1f).AddCushion(0.08f, OutlineHead(1.24f))
        .Paint(Palette.Yellow, glow: 0.2f).At(0, 0.3f, 0.06f).AddCushion(0.14f, Block(0.36f, 0.66f, 0.1f))
        .At(0, -0.1f, 0.06f).AddCushion(0.14f, OutlineHead(0.94f));

    static Vector2[] OutlineHead(float width) =>
        Mirror((0, width * -0.5f), (width * 0.08f, width * -0.46f), (width * 0.5f, width * 0.06f), (width * 0.42f, width * 0.16f));
}
