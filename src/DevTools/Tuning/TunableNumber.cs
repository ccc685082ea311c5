namespace Quenvar.DevTools;

/// <summary>A number of the running game that testers can see and change.</summary>
/// <param name="Title">Names the number, and is the key under which a locked one is saved: never change one.</param>
/// <param name="MinSliderValue">Lower end of the slider. A written number may lie beyond.</param>
/// <param name="MaxSliderValue">Upper end of the slider. A written number may lie beyond.</param>
/// <param name="Read">Tells the number as it is now; null where the open scene has nothing to read it from.</param>
/// <param name="Write">Called when a tester has changed the number, and only then. Null where there is nothing to change.</param>
public sealed record TunableNumber(string Title, float MinSliderValue, float MaxSliderValue, Func<float?> Read, Action<float>? Write = null)
{
    /// <summary>A row with less than this counts as empty.</summary>
    const float MinFilledValue = 0.1f;

    /// <summary>Whether a row that was filled once keeps what the tester left there, as those who have the number come and go.</summary>
    public bool IsReadOnce { get; init; }

    /// <summary>Shows the number in its row as it is now.</summary>
    public void Fill(RangeInputField row)
    {
        if (IsReadOnce && row.Value >= MinFilledValue) return;
        if (Read() is { } value) row.SetInitialValue(value);
    }

    /// <summary>Lets the game know what the tester has set in the row.</summary>
    public void Apply(RangeInputField row)
    {
        if (row.HasChanged) Write?.Invoke(row.Value);
    }
}
