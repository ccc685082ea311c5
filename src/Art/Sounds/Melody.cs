namespace Quenvar.Art;

/// <summary>One voice. Notes look like "c5.2": name, octave, eighths held (1 if left out); "-" rests.</summary>
sealed record Melody(Instrument Instrument, string Notes, float Volume, float Side = 0);
