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
