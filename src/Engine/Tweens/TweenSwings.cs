namespace Quenvar.Engine;

/// <summary>Offsets of punches and shakes as shares of their strength. Both begin and end at zero.</summary>
static class TweenSwings
{
    /// <summary>A punch: out to full strength first, then to and fro, each swing weaker; elasticity is the share reached on the far side.</summary>
    public static float Punch(float t, int swings, float elasticity)
    {
        int swing = Math.Clamp((int)(t * swings), 0, swings - 1);
        float reach = 1 - swing / (float)swings;
        float wave = MathF.Sin((t * swings - swing) * MathF.PI) * reach;
        return swing % 2 == 0 ? wave : -wave * elasticity;
    }

    /// <summary>A shake: from one scattered point to the next. Randomness 0 swings evenly to and fro, 90 leaves nothing to foresee.</summary>
    public static Vector3 Shake(float t, int swings, float randomness, bool fadesOut, int seed)
    {
        t = Math.Clamp(t, 0, 1);
        float distance = t * (swings + 1);
        int last = (int)distance;
        float blend = Numbers.Smooth(distance - last);
        var offset = Vector3.Lerp(Point(last, swings, randomness, seed), Point(last + 1, swings, randomness, seed), blend);
        return fadesOut ? offset * (1 - t) : offset;
    }

    static Vector3 Point(int index, int swings, float randomness, int seed)
    {
        if (index <= 0 || index > swings) return Vector3.Zero;
        float side = index % 2 == 0 ? -1 : 1;
        return side * new Vector3(Scatter(index, 0), Scatter(index, 1), Scatter(index, 2));

        float Scatter(int swing, int axis)
        {
            uint mix = (uint)(seed + swing * 31 + axis * 7919) * 2654435761u;
            mix = (mix ^ (mix >> 15)) * 2246822519u;
            return MathF.Cos((mix >> 8) / (float)(1 << 24) * 2 * randomness * Angles.RadiansPerDegree);
        }
    }
}
