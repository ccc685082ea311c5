namespace Quenvar.DevTools;

/// <summary>A game that is made of levels lets testers choose one. They find it by itself; the businesses have none.</summary>
public interface IHasLevels
{
    IEnumerable<string> LevelNames { get; }

    /// <param name="levelIndex">Place of the level among the names.</param>
    void LoadLevel(int levelIndex);

    void RestartCurrentLevel();
}
