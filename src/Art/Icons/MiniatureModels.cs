/*
 * Builds small figures from coloured solids, with y pointing up and the front toward positive z.
 * MakePerson and MakeBust both begin with MakeHead, which creates the shape, and add a body shaped
 * by OutlineRoundedBall. Stroke and Notes add to a shape the caller already has. Paint colours the
 * solids that follow it, so order within a chain matters. Shapes are returned unbuilt, so a caller
 * can add more.
 */
namespace Quenvar.Art;

/// <summary>People and things of the game's world in miniature, for icons.</summary>
public static class MiniatureModels
{
    const float DetailScale = Icons.DetailScale;

    /// <summary>Mirrors models of the world, which the photographer sees the other way round.</summary>
    internal static readonly Matrix4x4 Mirrored = Matrix4x4.CreateScale(-1, 1, 1);

    /// <summary>Colours of clean clothes, by turns.</summary>
    public static readonly uint[] ClothColours = [0xFF8FA3, 0x7CC6F2, 0xFFDD55, 0xA6E07A, 0xC9A6F2];

    /// <summary>A chain of round rods through the points, standing at depth z.</summary>
    public static Shape Stroke(this Shape shape, float radius, float z, params (float X, float Y)[] points)
    {
        for (int i = 0; i + 1 < points.Length; i++)
        {
            float x = points[i + 1].X - points[i].X, y = points[i + 1].Y - points[i].Y;
            // A rod is upright until turned, and a turn by a points it along (-sin a, cos a),
            // hence Atan2(-x, y). From (0, 0) to (2, 0) this puts a rod of length 2 at (1, 0),
            // turned by -π/2 to lie flat.
            shape.At((points[i].X + points[i + 1].X) / 2, (points[i].Y + points[i + 1].Y) / 2, z, 0, 0, MathF.Atan2(-x, y))
                .Capsule(radius, MathF.Sqrt(x * x + y * y));
        }
        return shape;
    }

    public static Shape MakePerson(uint shirt, uint trousers, uint hair, uint skin)
    {
        // The shirt spans heights 0.45 to 1.07 and the trousers 0.36 to 0.64, so they overlap and
        // leave no gap at the waist.
        var person = MakeHead(hair, skin).Paint(shirt).At(0, 0.76f, 0).Lathe(OutlineRoundedBall(0.28f, 0.31f, 0.7f))
            .Paint(trousers).At(0, 0.5f, 0).Lathe(OutlineRoundedBall(0.265f, 0.14f, 0.6f));
        // The chain's result is dropped, as the calls change the shape itself. Multiplying offsets
        // and tilts by side mirrors the limbs.
        foreach (int side in Sides.Both)
            person.Paint(trousers).At(side * 0.135f, 0.32f, 0).Capsule(0.125f, 0.22f)
                .Paint(Palette.White).At(side * 0.145f, 0.09f, 0.05f).Box(0.23f, 0.18f, 0.36f, 0.09f)
                .Paint(shirt).At(side * 0.28f, 0.9f, 0, 0, 0, side * 0.5f).Capsule(0.1f, 0.16f)
                .Paint(skin).At(side * 0.385f, 0.72f, 0.02f, 0, 0, side * 0.25f).Capsule(0.075f, 0.2f).At(side * 0.42f, 0.58f, 0.03f).Ball(0.1f);
        return person;
    }

    /// <summary>Head and shoulders, for portraits.</summary>
    public static Shape MakeBust(uint shirt, uint hair, uint skin) =>
        MakeHead(hair, skin).Paint(shirt).At(0, 0.78f, 0).Lathe([.. OutlineRoundedBall(0.42f, 0.3f, 0.75f).Take(17), (0, 0)]);

    static Shape MakeHead(uint hair, uint skin)
    {
        var head = new Shape(DetailScale).Paint(skin).At(0, 1.36f, 0).Ball(0.37f, 0.98f, 14, 20)
            .Paint(0xD9775C).Stroke(0.016f, 0.352f, (-0.065f, 1.215f), (-0.03f, 1.192f), (0.03f, 1.192f), (0.065f, 1.215f)) // mouth
            .Paint(hair).At(0, 1.43f, -0.055f).Ball(0.4f, 0.93f, 14, 20) // hair
            .At(0.07f, 1.56f, 0.1f, 0, 0, -0.2f).Ball(0.32f, 0.7f, 12, 20);
        // The glint's 0.014 is not multiplied by side, so both eyes catch the light from the same
        // direction.
        foreach (int side in Sides.Both)
            head.Paint(skin).At(side * 0.36f, 1.34f, 0).Ball(0.085f) // ears
                .Paint(0x2B2D42).At(side * 0.135f, 1.34f, 0.335f).Ball(0.053f, 1.45f) // eyes
                .Paint(Palette.White).At(side * 0.135f + 0.014f, 1.37f, 0.38f).Ball(0.019f)
                .Paint(hair).At(side * 0.135f, 1.475f, 0.32f, 0, 0, MathF.PI / 2 - side * 0.12f).Capsule(0.018f, 0.08f) // brows
                .Paint(0xFFA58F).At(side * 0.225f, 1.235f, 0.268f, side * 0.6f).Ball(0.05f, 0.7f); // cheeks
        return head;
    }

    /// <summary>The profile of a ball pressed toward a cylinder: the smaller the power, the squarer.</summary>
    static (float, float)[] OutlineRoundedBall(float radius, float halfHeight, float power) =>
        [.. Enumerable.Range(0, 33).Select(i => i * MathF.PI / 32)
            .Select(turnRadians => (radius * MathF.Pow(MathF.Sin(turnRadians) + 1e-6f, power),
                halfHeight * MathF.Sign(MathF.Cos(turnRadians)) * MathF.Pow(MathF.Abs(MathF.Cos(turnRadians)), power)))];

    public static Shape MakeWasher(uint trim = 0x3D8BF0)
    {
        var washer = new Shape(DetailScale).Paint(Palette.White).At(0, 0.85f, 0).Box(1.6f, 1.7f, 1.4f, 0.18f, 4) // housing
            .Paint(trim).At(0, 1.46f, 0.05f).Box(1.5f, 0.34f, 1.4f, 0.12f) // console
            .Paint(Palette.White).At(-0.32f, 1.46f, 0.74f).Box(0.56f, 0.17f, 0.06f, 0.03f) // drawer for the soap
            .Paint(0xFFD23F).At(0.48f, 1.46f, 0.77f, 0, MathF.PI / 2).Cylinder(0.11f, 0.1f) // knob
            // Ring of the porthole.
            .Paint(0xB8C4DC).At(0, 0.7f, 0.7f, 0, MathF.PI / 2).Lathe((0.38f, 0.1f), (0.48f, 0.13f), (0.55f, 0.08f), (0.57f, 0), (0.55f, -0.05f))
            .Paint(0x4CB4F0).At(0, 0.7f, 0.6f).Ball(0.41f); // glass
        // Steps of 2.1 radians, about a third of a turn, spread the bundles evenly. They reach z
        // 1.05 and the glass only 1.01, so they stick out and can be seen. Colours 0, 2 and 4 are
        // used; a fourth bundle would index past the array's end.
        for (int i = 0; i < 3; i++)
            washer.Paint(ClothColours[i * 2]).At(MathF.Cos(i * 2.1f + 0.5f) * 0.15f, 0.66f + MathF.Sin(i * 2.1f + 0.5f) * 0.13f, 0.9f)
                .Ball(0.15f, 0.8f);
        return washer.Paint(Palette.White).Stroke(0.028f, 1.005f, Outline.Arc(0, 0.7f, 0.25f, 0.3f, 0.42f, 3));
    }

    public static Shape MakeClothPile(int height)
    {
        var pile = new Shape(DetailScale);
        // Layers are as thick as their spacing, so they touch. The turn looks random but depends
        // only on i: layers 0, 1 and 2 give -5, 2 and -1, times 0.03 radians.
        for (int i = 0; i < height; i++)
            pile.Paint(ClothColours[i % 5]).At(0, 0.09f + i * 0.17f, 0, (i * 37 % 10 - 5) * 0.03f).Box(0.62f, 0.17f, 0.48f, 0.08f);
        return pile;
    }

    /// <summary>A bundle of banknotes standing on (x, y, z).</summary>
    public static Shape Notes(this Shape shape, int layers, float x = 0, float y = 0, float z = 0, uint strap = 0xE4F9DC)
    {
        for (int i = 0; i < layers; i++)
            shape.Paint(i % 2 == 0 ? 0x45BE5Fu : 0x6BD67Eu)
                .At(x + i % 2 * 0.02f, y + 0.07f + i * 0.13f, z, i % 3 * 0.03f).Box(0.62f, 0.13f, 0.34f, 0.05f, 2);
        // The strap is slightly larger than the stack, so their faces don't coincide. With three
        // layers and y 0 the notes span 0.005 to 0.395 and the strap -0.002 to 0.4.
        return shape.Paint(strap).At(x, y + layers * 0.065f + 0.004f, z).Box(0.15f, layers * 0.13f + 0.012f, 0.36f, 0.03f, 2);
    }
}
