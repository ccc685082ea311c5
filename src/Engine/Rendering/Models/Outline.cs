namespace Quenvar.Engine;

/// <summary>Corner lists of flat shapes, y up.</summary>
public static class Outline
{
    public static (float X, float Y)[] Star(int points, float outerRadius, float innerRadius) =>
        Polar(points * 2, i => i % 2 == 0 ? outerRadius : innerRadius);

    public static (float X, float Y)[] Polar(int corners, Func<int, float> radius) =>
        [.. Enumerable.Range(0, corners).Select(i =>
            (radius(i) * MathF.Sin(i * MathF.Tau / corners), radius(i) * MathF.Cos(i * MathF.Tau / corners)))];

    /// <summary>Points on a circle's arc, counter-clockwise; it begins at the right with 0, and 1 is a whole turn.</summary>
    public static (float X, float Y)[] Arc(float x, float y, float radius, float fromTurns, float toTurns, int steps = 8) =>
        [.. Enumerable.Range(0, steps + 1).Select(i => (fromTurns + (toTurns - fromTurns) * i / steps) * MathF.Tau)
            .Select(radians => (x + radius * MathF.Cos(radians), y + radius * MathF.Sin(radians)))];
}
