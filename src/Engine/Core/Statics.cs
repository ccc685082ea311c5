namespace Quenvar.Engine;

/// <summary>Static state that outlives scenes registers here how to become new again, so that worlds in tests don't see each other.</summary>
public static class Statics
{
    static readonly List<Action> Resets = [];

    public static void OnReset(Action reset)
    {
        lock (Resets) Resets.Add(reset);
    }

    public static void ResetAll()
    {
        Action[] resets;
        lock (Resets) resets = [.. Resets];
        foreach (var reset in resets) reset();
    }
}
