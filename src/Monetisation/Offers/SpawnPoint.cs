namespace _Game.Scripts;

/// <summary>A place for one offer.</summary>
public sealed class SpawnPoint(SceneObject host)
{
    public readonly SceneObject host = host;

    public bool IsEmpty { get; set; } = true;
}
