namespace Quenvar.Engine;

/// <summary>The random numbers that decide how play goes on. Only tests seed them.</summary>
public static class GameRandom
{
    static RandomNumbers s_play = new(new());

    /// <summary>Random numbers for all that is only seen or heard: however many are drawn, play goes on as it would without.</summary>
    public static RandomNumbers Cosmetic { get; private set; } = new(new());

    public static void Seed(int seed)
    {
        s_play = new(new(seed));
        Cosmetic = new(new(seed));
    }

    /// <inheritdoc cref="RandomNumbers.Int"/>
    public static int Int(int from, int until) => s_play.Int(from, until);

    /// <inheritdoc cref="RandomNumbers.Float"/>
    public static float Float(float from, float to) => s_play.Float(from, to);

    public static Vector3 InUnitSphere() => s_play.InUnitSphere();
}
