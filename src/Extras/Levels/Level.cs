namespace _Game.Scripts;

/// <summary>Stands on the top object of a level and knows how far it has been played. Loaded on its first frame.</summary>
public sealed class Level : Component
{
    public enum State { NotLoaded, Loaded, Started, BeforeSuccess, Succeed, BeforeFail, Failed }

    public LevelEvents levelEvents = new();

    /// <summary>Whether something is shown between the end of play and the verdict.</summary>
    public bool hasLevelBeforeSuccess = true, hasLevelBeforeFail = true;

    public State state;

    public Player? player { get; private set; }

    public bool IsFinished => state is State.BeforeSuccess or State.Succeed or State.BeforeFail or State.Failed;

    /// <summary>Starts the level; called at the first touch.</summary>
    public void OnFirstTouch()
    {
        if (state != State.Loaded) return;
        state = State.Started;
        levelEvents.onLevelStart.Raise();
    }

    /// <summary>Ends the level as won, once what is shown before that is over.</summary>
    public void OnLevelBeforeSuccess() => LevelManager.Instance.SuccessCurrentLevel();

    /// <summary>Ends the level as lost, once what is shown before that is over.</summary>
    public void OnLevelBeforeFail() => LevelManager.Instance.FailCurrentLevel();

    protected override void OnStart()
    {
        state = State.NotLoaded;
        player = FindInChildren<Player>();
        state = State.Loaded;
        levelEvents.onLevelLoad.Raise();
    }
}
