namespace Quenvar.Engine;

/// <summary>Smooth two-dimensional gradient noise: always the same picture, 0..1, and 0.5 at whole numbers.</summary>
public static class Noise
{
    public static float At(float x, float y)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float u = x - column, v = y - row;
        float low = Blend(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), Fade(u));
        float high = Blend(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), Fade(u));

        // Unit gradients reach at most half the square root of 2 either way.
        return Math.Clamp(0.5f + Blend(low, high, Fade(v)) / MathF.Sqrt(2), 0, 1);
    }

    static float Blend(float a, float b, float t) => a + (b - a) * t;

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static float Slope(int column, int row, float u, float v)
    {
        uint hash = (uint)column * 0x9E3779B1u ^ (uint)row * 0x85EBCA77u;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
        hash = (hash ^ hash >> 12) * 0x297A2D39u;
        (float sine, float cosine) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return Vector2.Dot(new(cosine, sine), new(u, v));
    }
}
