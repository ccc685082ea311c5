namespace Quenvar.DevTools;

/// <summary>Lets testers choose a level in a game that is made of them. Their panel finds it by itself; the businesses have no levels.</summary>
public interface IHasLevels
{
    IEnumerable<string> LevelNames { get; }

    /// <param name="levelIndex">Place of the level among the names.</param>
    void LoadLevel(int levelIndex);

    void RestartCurrentLevel();
}
