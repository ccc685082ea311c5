namespace _Game.Scripts;

/// <summary>A place for one offer.</summary>
public sealed class SpawnPoint(SceneObject place)
{
    public readonly SceneObject place = place;

    public bool IsEmpty { get; set; } = true;
}
