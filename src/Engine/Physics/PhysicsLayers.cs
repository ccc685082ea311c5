namespace Quenvar.Engine;

/// <summary>Names of the layers that objects can be on, and masks of them for queries.</summary>
public static class PhysicsLayers
{
    /// <summary>The mask of all layers.</summary>
    public const int AllMask = -1;

    const int MaxLayers = 32;

    static readonly List<string> Names = ["Default"];

    /// <summary>Gives the number of the layer with that name; a new name gets the next free one.</summary>
    public static int GetOrAdd(string name)
    {
        int number = NumberOf(name);
        if (number >= 0) return number;
        if (Names.Count == MaxLayers) throw new InvalidOperationException($"No layer is left for {name}.");
        Names.Add(name);
        return Names.Count - 1;
    }

    /// <summary>The layer's number, -1 if there is none of that name.</summary>
    public static int NumberOf(string name) => Names.IndexOf(name);

    internal static bool Includes(int mask, int layer) => (mask & 1 << layer) != 0;
}
