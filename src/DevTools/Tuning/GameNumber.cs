namespace Quenvar.DevTools;

/// <summary>A number of the running game that testers can see and change.</summary>
/// <param name="Title">Also the key under which a locked one is saved: never change one.</param>
/// <param name="Least">Of the slider. A written number may lie beyond.</param>
/// <param name="Most">Of the slider.</param>
/// <param name="Read">Null where the open scene has nothing to read it from.</param>
/// <param name="Write">Called when a tester has changed it, and only then. Null where there is nothing to change.</param>
public sealed record GameNumber(string Title, float Least, float Most, Func<float?> Read, Action<float>? Write = null)
{
    /// <summary>Below it a row counts as empty.</summary>
    const float Empty = 0.1f;

    /// <summary>Those who have it come and go, so a row that was filled once keeps what the tester left there.</summary>
    public bool IsReadOnce { get; init; }

    /// <summary>Shows it as it is now.</summary>
    public void Fill(RangeInputField row)
    {
        if (IsReadOnce && row.Value >= Empty) return;
        if (Read() is { } value) row.SetInitialValue(value);
    }

    /// <summary>Lets the game know what the tester has set.</summary>
    public void Apply(RangeInputField row)
    {
        if (row.HasChanged) Write?.Invoke(row.Value);
    }
}
