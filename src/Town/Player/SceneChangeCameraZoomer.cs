namespace _Game.Scripts;

/// <summary>The zoomer of the town's camera, which only follows the player.</summary>
public sealed class SceneChangeCameraZoomer : CameraZoomer;
