namespace Quenvar.Art;

/// <summary>A piece of music that repeats without a seam.</summary>
/// <param name="Beats">Beats a minute, four to a bar.</param>
/// <param name="Shift">Semitones from the written key to the heard one.</param>
/// <param name="Swing">How late the off-beats come, as a share of an eighth.</param>
sealed record Song(float Beats, int Shift, float Swing, params Section[] Sections)
{
    public const int EighthsPerBar = 8;

    public float Eighth => 30 / Beats;
    public float Seconds => Sections.Sum(section => section.Bars) * EighthsPerBar * Eighth;
}

/// <summary>Some bars under one groove. Chords and melodies are written bar by bar, with | between them.</summary>
sealed record Section(string Chords, Groove Groove, params Melody[] Melodies)
{
    public int Bars => Chords.Count(letter => letter == '|') + 1;
}

/// <summary>One voice. Notes look like "c5.2": name, octave, eighths held (1 if left out); "-" rests.</summary>
sealed record Melody(Instrument Instrument, string Notes, float Volume, float Side = 0);

/// <summary>
/// What the accompaniment does on the eight eighths of a bar; "-" rests. Bass: the degree of the chord, 1, 3, 5 or 8.
/// Chords: x strums, o strums softly, 1 to 4 pluck a single tone. Drums: x loud, o soft.
/// </summary>
sealed record Groove(string Bass, string Chords, string Kick, string Snap, string Shaker, Instrument? Comping = null);
