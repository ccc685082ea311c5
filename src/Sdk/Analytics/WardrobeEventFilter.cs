namespace Quenvar.Sdk;

/// <summary>Keeps what was told about the wardrobe in this run, so that each thing is seen and chosen once.</summary>
public sealed class WardrobeEventFilter
{
    readonly HashSet<(object About, EventOutcome Outcome)> _told = [];

    /// <summary>Whether to tell what became of a thing. Skips may repeat, for some things only until they were chosen.</summary>
    public bool TryAdmit(object about, EventOutcome outcome, bool isSkipEnding = false) => outcome == EventOutcome.Skip
        ? !isSkipEnding || !_told.Contains((about, EventOutcome.No_Level))
        : _told.Add((about, outcome));
}
