using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Stands on the top object of a level and knows how far it has been played. Loaded on its first frame.</summary>
public sealed class Level : Component
{
    public enum State { NotLoaded, Loaded, Started, BeforeSuccess, Succeed, BeforeFail, Failed }

    public State state;

    public Player? player { get; private set; }

    public bool IsFinished => state is State.BeforeSuccess or State.Succeed or State.BeforeFail or State.Failed;

    /// <summary>Handler of the input's first touch.</summary>
    public void OnFirstTouch()
    {
        if (state == State.Loaded) state = State.Started;
    }

    protected override void OnStart()
    {
        player = FindInChildren<Player>();
        state = State.Loaded;
    }
}

/// <summary>Marks whom one plays in a level.</summary>
public sealed class Player : Component;

/// <summary>The levels there are: first the sorted ones in their order, then any of the random ones, or of all where none are listed.</summary>
public sealed class LevelSettings : PlovikStudio.Settings.BaseSettings<LevelSettings>
{
    public List<Template<Level>> allLevelPrefabs = [], sortedLevelPrefabs = [], randomLevelPrefabs = [];
}
