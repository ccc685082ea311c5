namespace _Game.Scripts;

/// <summary>Describes a scene: its number in the list of scenes, what it is, and the key that offers know it by.</summary>
public sealed record SceneContainer(int index, SceneType sceneType, string sceneKey);
