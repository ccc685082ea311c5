namespace _Game.Scripts;

/// <summary>The map's camera only follows.</summary>
public sealed class SceneChangeCameraZoomer : CameraZoomer;
