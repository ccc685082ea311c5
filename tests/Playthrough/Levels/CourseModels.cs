/*
 * Builds the shapes of a course as shared meshes, once, when the class is first used. A shape is
 * put together by chaining on its builder: a paint stays in force for the solids after it until
 * the next paint, and a position is set before the solid that it places. The sizes in the
 * constants are also read by CourseProps, which places triggers and pivots by them, so drawing and
 * contact stay in step when a constant changes. Numbers written into a single shape have no such
 * link and must be matched by hand.
 */
namespace Quenvar.Playthrough;

/// <summary>How the pieces of levels look.</summary>
static class CourseModels
{
    /// <summary>
    /// Two gates of 3.3 side by side take 6.6 of the 7.2 wide floor. BarReach is half of the bar,
    /// measured from its middle. BrushHeight less BrushLength leaves 0.9 between the floor and a
    /// brush that hangs straight down.
    /// </summary>
    public const float GateWidth = 3.3f, GateHeight = 2.5f, BarReach = 2.5f, BrushLength = 2.4f, BrushHeight = 3.3f, HoleRadius = 0.95f;

    /// <summary>Half a curtain, from x = 0 on.</summary>
    public static readonly MeshData Pleats = Shape.Model(curtain =>
    {
        // Pleats are 0.3 apart but 0.36 thick, so neighbours overlap and leave no slit. They run
        // from x = 0.16 to 3.16, and odd ones stand 0.07 deeper to make the folds.
        for (int i = 0; i < 11; i++)
            curtain.Paint(i % 2 == 0 ? Palette.Rose : Palette.White).At(i * 0.3f + 0.16f, 1.25f, i % 2 * 0.07f).Capsule(0.18f, 2, 4, 10);
    });

    public static readonly MeshData Rail = Shape.Model(rail =>
    {
        // The posts stand at the edges of the floor, whose half width is 3.6, and the rod of 7.1
        // reaches from the middle of one to the middle of the other.
        foreach (int side in Sides.Both) rail.Paint(Palette.White).At(side * 3.55f, 1.35f, 0).Box(0.3f, 2.7f, 0.5f, 0.1f);
        rail.Paint(Palette.Yellow).Roller(0, 2.62f, 0, 0.09f, 7.1f);
    });

    /// <summary>A frame for the pane, in its colour.</summary>
    public static readonly MeshData Gate = Shape.Model(gate =>
    {
        // Posts and crossbar share the radius 0.14, so they meet at the corners without a step.
        foreach (int side in Sides.Both)
            gate.Paint(Dye.Main).At(side * GateWidth / 2, GateHeight / 2, 0).Capsule(0.14f, GateHeight - 0.1f, 4, 10)
                .Paint(Palette.White).At(side * GateWidth / 2, 0.1f, 0).Cylinder(0.3f, 0.2f, 0.05f);
        gate.Paint(Dye.Main).Roller(0, GateHeight, 0, 0.14f, GateWidth);
    });

    /// <summary>
    /// The pane is 3.06 wide while the posts leave 3.02 free, so each edge sinks 0.02 into the
    /// frame and no gap shows.
    /// </summary>
    public static readonly MeshData Pane = Shape.Model(pane => pane.Paint(Dye.Main, shine: 0.4f)
        .At(0, GateHeight / 2 + 0.06f, 0).Box(GateWidth - 0.24f, GateHeight - 0.2f, 0.06f, 0.03f), stands: false);

    /// <summary>Looks the same after half a turn.</summary>
    public static readonly MeshData Bar = Shape.Model(bar =>
    {
        // Nine pieces of 0.52 at a distance of 0.5 overlap slightly. For negative odd numbers the
        // remainder is -1, so only the comparison with 0 keeps the stripes alike on both sides.
        for (int i = -4; i <= 4; i++) bar.Paint(i % 2 == 0 ? Palette.Red : Palette.White).Roller(i * 0.5f, 0.75f, 0, 0.17f, 0.52f);
        foreach (int side in Sides.Both) bar.Paint(Palette.Yellow).At(side * (BarReach - 0.15f), 0.75f, 0).Ball(0.3f);
    }, stands: false);

    /// <summary>
    /// The ball on top hides the end of the pole, which stops at y = 1. The bar turns at y = 0.75
    /// and so passes through the pole.
    /// </summary>
    public static readonly MeshData Post = Shape.Model(post => post.Paint(Palette.Ink).At(0, 0.12f, 0).Cylinder(0.55f, 0.24f, 0.08f)
        .Paint(Palette.Metal).At(0, 0.5f, 0).Cylinder(0.16f, 1).Paint(Palette.Yellow).At(0, 1.02f, 0).Ball(0.24f));

    public static readonly MeshData Cart = Shape.Model(cart =>
    {
        cart.Wheels(0.16f, 0.42f, 0.16f, 1.1f).Wheels(0.16f, -0.42f, 0.16f, 1.1f)
            .Paint(Palette.Blue).At(0, 0.66f, 0).Box(1.5f, 0.74f, 1.1f, 0.16f).Paint(Palette.White).At(0, 1.02f, 0).Box(1.64f, 0.12f, 1.24f, 0.06f);
        // One colour for each turn of the loop below; the two counts must agree.
        uint[] clothes = [Palette.Rose, Palette.Yellow, Palette.Clean, Palette.Violet, Palette.White];
        // Each ball is 2.4 radians, about 137 degrees, further round an oval, which scatters them
        // without a visible pattern. Sideways they reach 0.4 + 0.34 = 0.74, just within the cart's
        // half width of 0.75.
        for (int i = 0; i < 5; i++)
            cart.Paint(clothes[i]).At(MathF.Sin(i * 2.4f) * 0.4f, 1.12f + i % 2 * 0.12f, MathF.Cos(i * 2.4f) * 0.26f).Ball(0.34f, 0.75f, 6, 10);
    });

    /// <summary>Hangs down from y = 0.</summary>
    public static readonly MeshData Brush = Shape.Model(brush =>
    {
        brush.Paint(Palette.Wood).At(0, -BrushLength / 2 + 0.15f, 0).Capsule(0.09f, BrushLength - 0.5f)
            .Paint(Palette.WoodDark).At(0, -BrushLength + 0.42f, 0).Box(1.3f, 0.24f, 0.6f, 0.1f);
        // Three rows of five tufts: the remainder gives the column and the whole quotient the row.
        // Number 7 is column 2 in row 1, which is the middle of the head.
        for (int i = 0; i < 15; i++)
            brush.Paint(i % 2 == 0 ? Palette.Clean : Palette.CleanSoft).At(i % 5 * 0.26f - 0.52f, -BrushLength + 0.14f, i / 5 * 0.2f - 0.2f)
                .Capsule(0.1f, 0.26f, 2, 6);
    }, stands: false);

    /// <summary>
    /// The ball in the middle of the beam is at BrushHeight, the point from which CourseProps hangs
    /// the brush.
    /// </summary>
    public static readonly MeshData Gallows = Shape.Model(arch =>
    {
        foreach (int side in Sides.Both)
            arch.Paint(Palette.Violet).At(side * 3.55f, BrushHeight / 2, 0).Box(0.3f, BrushHeight, 0.4f, 0.1f)
                .Paint(Palette.White).At(side * 3.55f, 0.1f, 0).Box(0.5f, 0.2f, 0.6f, 0.06f);
        arch.Paint(Palette.Violet).Roller(0, BrushHeight, 0, 0.14f, 7.2f).Paint(Palette.Yellow).At(0, BrushHeight, 0).Ball(0.26f);
    });

    /// <summary>Lies just above the floor.</summary>
    public static readonly MeshData Hole = Shape.Model(hole => hole.At(0, 0.01f, 0).Lathe((0, 0), (HoleRadius, 0)), stands: false);

    /// <summary>A rim with bars on which one can walk, and the pipe below.</summary>
    public static readonly MeshData Drain = Shape.Model(drain =>
    {
        // The pairs are radius and height. The ring runs from 0.9 to 1.09 and thereby covers the
        // edge of the hole at 0.95.
        drain.Paint(Palette.Metal).At(0, 0, 0)
            .Lathe((HoleRadius - 0.05f, -0.02f), (HoleRadius - 0.03f, 0.05f), (HoleRadius + 0.1f, 0.05f), (HoleRadius + 0.14f, 0));
        // Each bar is as long as the circle is wide at its place: 2 * sqrt(r² - x²), with 0.2 for
        // 0.45². The middle one measures 1.9, the outer ones about 1.68.
        for (int i = -1; i <= 1; i++)
            drain.At(i * 0.45f, 0.02f, 0).Box(0.09f, 0.05f, 2 * MathF.Sqrt(HoleRadius * HoleRadius - i * i * 0.2f), 0.02f);
    }, stands: false);

    public static readonly MeshData Soap = Shape.Model(soap => soap.Paint(0xFF5FA8, 0.6f).Box(0.74f, 0.3f, 0.5f, 0.14f)
        .Paint(0xFFC2DD, 0.5f).At(0, 0.15f, 0).Box(0.48f, 0.04f, 0.26f, 0.02f)
        .Paint(Palette.White, 0.8f).At(0.26f, 0.22f, 0.1f).Ball(0.12f).At(0.36f, 0.14f, -0.1f).Ball(0.08f)
        .At(-0.3f, 0.2f, -0.08f).Ball(0.09f), stands: false);

    /// <summary>Foam that drifts beside the way.</summary>
    public static readonly MeshData Foam = Shape.Model(foam => foam.Paint(0xF4FCFF, 0.1f).Ball(1, 0.5f, 6, 16)
        .At(0.95f, -0.08f, 0.3f).Ball(0.62f, 0.6f, 5, 13).At(-0.85f, -0.08f, -0.25f).Ball(0.68f, 0.55f, 5, 13)
        .Paint(Palette.White, 0.3f).At(0.25f, 0.32f, -0.5f).Ball(0.3f, 1, 4, 10).At(-0.35f, 0.4f, -0.1f).Ball(0.22f, 1, 4, 9)
        .Paint(0xC4EEFA, 0.8f).At(0.6f, 0.3f, -0.15f).Ball(0.17f, 1, 4, 8), stands: false);

    /// <summary>
    /// The bright spot lies 0.9 from the middle with a radius of 0.14, so it just breaks through
    /// the skin of the bubble, on the side towards negative Z.
    /// </summary>
    public static readonly MeshData Bubble = Shape.Model(bubble => bubble.Paint(0xE8FAFF, 1, transparency: 0.68f).Ball(1, 1, 10, 16)
        .Paint(Palette.White, glow: 0.6f).At(-0.42f, 0.5f, -0.62f).Ball(0.14f, 1, 5, 8), stands: false);
}
