namespace _Game.Scripts;

/// <summary>How far the work on a carpet is.</summary>
public enum CarpetStep { First, Second, Done }

/// <summary>A carpet that waits on its station while the player is elsewhere.</summary>
/// <param name="Look">Which one it is.</param>
/// <param name="Cells">What its cloth shows.</param>
/// <param name="WorkLeft">Of the step, as its station measures it.</param>
public sealed record KeptCarpet(CarpetTextureData Look, CarpetStep Step, byte[] Cells, float WorkLeft);
