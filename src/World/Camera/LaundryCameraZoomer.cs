namespace _Game.Scripts;

/// <summary>The laundry's camera only follows.</summary>
public sealed class LaundryCameraZoomer : CameraZoomer;
