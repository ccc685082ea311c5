namespace Quenvar.Art;

/// <summary>Chances that fall the same way each time a sound is made.</summary>
struct RepeatableRandom(uint seed)
{
    /// <summary>The next number, from 0 to 1.</summary>
    public float Next()
    {
        seed = seed * 1664525 + 1013904223;
        return (seed >> 8) / (float)(1 << 24);
    }
}
