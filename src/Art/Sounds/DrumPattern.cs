namespace Quenvar.Art;

/// <summary>The strokes of one drum: x loud, o soft.</summary>
readonly record struct DrumPattern(Drum Drum, string Strokes);
