namespace _Game.Scripts;

/// <summary>The laundry's part of the camera, which only follows the player.</summary>
public sealed class LaundryCameraZoomer : CameraZoomer;
