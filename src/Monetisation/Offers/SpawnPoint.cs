namespace _Game.Scripts;

/// <summary>A place for one offer.</summary>
public sealed class SpawnPoint(SceneObject marker)
{
    public readonly SceneObject marker = marker;

    public bool IsEmpty { get; set; } = true;
}
