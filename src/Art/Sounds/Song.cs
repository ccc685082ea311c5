namespace Quenvar.Art;

/// <summary>A piece of music that repeats without a seam.</summary>
/// <param name="Beats">Beats a minute, each two eighths long.</param>
/// <param name="Shift">Semitones from the written key to the heard one.</param>
/// <param name="Swing">How late the off-beats come, as a share of an eighth.</param>
sealed record Song(float Beats, int Shift, float Swing, params Section[] Sections)
{
    /// <summary>Eighths in a bar: 8 to march, 6 for a waltz.</summary>
    public int Bar { get; init; } = 8;

    public float Eighth => 30 / Beats;
    public float Seconds => Sections.Sum(section => section.Bars) * Bar * Eighth;
}

/// <summary>Some bars under one groove. Chords and melodies are written bar by bar, with | between them.</summary>
sealed record Section(string Chords, Groove Groove, params Melody[] Melodies)
{
    public int Bars => Chords.Count(letter => letter == '|') + 1;
}

/// <summary>One voice. Notes look like "c5.2": name, octave, eighths held (1 if left out); "-" rests.</summary>
sealed record Melody(Instrument Instrument, string Notes, float Volume, float Side = 0);

/// <summary>
/// What the accompaniment does, eighth by eighth, again and again; "-" rests. Bass: 1, 3, 5, 6, 7 or 8, the degree of the chord, or
/// &lt;, which leads to the next chord from below. Chords: x strums, o strums softly, h holds until the next stroke, 1 to 4 pluck a single tone.
/// </summary>
sealed record Groove(string Bass, string Chords, params Beat[] Beats)
{
    public Instrument Low { get; init; } = Instruments.Bass;
    public Instrument Comping { get; init; } = Instruments.Strings;

    /// <summary>How loud the chords are beside plucked strings.</summary>
    public float Strum { get; init; } = 1;

    /// <summary>What the toms add to the last bar of a section, to lead into the next.</summary>
    public string? Fill { get; init; }
}

/// <summary>The strokes of one drum: x loud, o soft.</summary>
readonly record struct Beat(Drum Drum, string Strokes);
