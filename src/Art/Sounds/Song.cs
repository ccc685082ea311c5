namespace Quenvar.Art;

/// <summary>A piece of music that repeats without a seam.</summary>
/// <param name="BeatsPerMinute">A beat is two eighths long.</param>
/// <param name="KeyShift">Semitones from the written key to the heard one.</param>
/// <param name="SwingShare">How late the off-beats come, as a share of an eighth.</param>
sealed record Song(float BeatsPerMinute, int KeyShift, float SwingShare, params SongSection[] Sections)
{
    /// <summary>Eighths in a bar: 8 to march, 6 for a waltz.</summary>
    public int EighthsPerBar { get; init; } = 8;

    public float EighthSeconds => 30 / BeatsPerMinute;
    public float Seconds => Sections.Sum(section => section.BarCount) * EighthsPerBar * EighthSeconds;
}

/// <summary>Some bars under one groove. Chords and melodies are written bar by bar, with | between them.</summary>
sealed record SongSection(string Chords, Groove Groove, params Melody[] Melodies)
{
    public int BarCount => Chords.Count(letter => letter == '|') + 1;
}
