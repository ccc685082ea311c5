namespace Quenvar.Art;

/// <summary>
/// What the accompaniment does, eighth by eighth, again and again; "-" rests. Bass: 1, 3, 5, 6, 7 or 8, the degree of the chord, or
/// &lt;, which leads to the next chord from below. Chords: x strums, o strums softly, h holds until the next stroke, 1 to 4 pluck a single tone.
/// </summary>
sealed record Groove(string Bass, string Chords, params DrumPattern[] DrumPatterns)
{
    public Instrument BassInstrument { get; init; } = Instruments.Bass;
    public Instrument ChordInstrument { get; init; } = Instruments.Strings;

    /// <summary>How loud the chords are beside plucked strings.</summary>
    public float ChordVolume { get; init; } = 1;

    /// <summary>What the toms add to the last bar of a section, to lead into the next.</summary>
    public string? Fill { get; init; }
}
