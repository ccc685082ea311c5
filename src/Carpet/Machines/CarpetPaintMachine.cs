namespace Quenvar.Carpet;

/// <summary>The machine that gives mended carpets their colours back.</summary>
public sealed class CarpetPaintMachine : CarpetRestoringMachine;
