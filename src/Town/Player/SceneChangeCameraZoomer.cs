namespace _Game.Scripts;

/// <summary>The camera of the map, which only follows the player.</summary>
public sealed class SceneChangeCameraZoomer : CameraZoomer;
