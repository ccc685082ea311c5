namespace Quenvar.Common;

/// <summary>What a piece keeps through every machine: a garment its cut and colour, a pair of shoes its model.</summary>
public readonly record struct PieceLikeness((ClothItem Cut, int Colour)? Garment, string? Model);
