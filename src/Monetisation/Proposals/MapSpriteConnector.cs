namespace _Game.Scripts;

/// <summary>The icons of proposals in one business, by their names.</summary>
public sealed record MapSpriteConnector(SceneType sceneType, Dictionary<string, Picture> spriteContainers);
