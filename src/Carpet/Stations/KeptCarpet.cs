namespace Quenvar.Carpet;

/// <summary>How far the work on a carpet is.</summary>
public enum CarpetWorkStep { First, Second, Done }

/// <summary>A carpet that waits on its station while the player is elsewhere.</summary>
/// <param name="Look">How the carpet looks.</param>
/// <param name="Cells">What the carpet's cloth shows.</param>
/// <param name="WorkLeft">What is left of the present step, as the station measures it.</param>
public sealed record KeptCarpet(CarpetTextureData Look, CarpetWorkStep Step, byte[] Cells, float WorkLeft);
