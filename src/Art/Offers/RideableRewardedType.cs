namespace _Game.Scripts;

/// <summary>What the player rides.</summary>
public enum RideableRewardedType { None, Broom, Carpet, Hoverboard }
