namespace Quenvar.Art;

/// <summary>Round parts that run between two points or lie on their side.</summary>
public static class RodShapes
{
    /// <summary>Adds a bar with round ends from one point to another.</summary>
    public static Shape Bar(this Shape shape, Vector3 from, Vector3 to, float radius, int rings = 0, int columns = 0)
    {
        var offset = to - from;
        float level = MathF.Sqrt(offset.X * offset.X + offset.Z * offset.Z), yaw = level > 0.001f ? MathF.Atan2(offset.X, offset.Z) : 0;
        var middle = (from + to) / 2;
        return shape.At(middle.X, middle.Y, middle.Z, yaw, MathF.Atan2(level, offset.Y)).Capsule(radius, offset.Length(), rings, columns);
    }

    /// <summary>Adds a cylinder that lies along x.</summary>
    public static Shape Roller(this Shape shape, float x, float y, float z, float radius, float length, float bevel = 0.03f) =>
        shape.At(x, y, z, 0, 0, MathF.PI / 2).Cylinder(radius, length, bevel);

    /// <summary>Adds wheels on both ends of an axle along x, with bright caps.</summary>
    public static Shape Wheels(this Shape shape, float y, float z, float radius, float trackWidth, float thickness = 0.12f)
    {
        foreach (int side in Sides.Both)
            shape.Paint(Palette.Ink).Roller(side * trackWidth / 2, y, z, radius, thickness)
                .Paint(Palette.White).Roller(side * (trackWidth / 2 + thickness * 0.45f), y, z, radius * 0.5f, thickness * 0.3f, 0.01f);
        return shape;
    }
}
