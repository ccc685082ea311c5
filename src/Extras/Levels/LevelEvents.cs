namespace _Game.Scripts;

/// <summary>Where a level tells what becomes of it. Its scene decides who hears; levels may share channels.</summary>
public sealed class LevelEvents
{
    public VoidEvent onLevelLoad = new();

    /// <summary>Raised by scenes that clear up themselves: the manager replaces a level without a word.</summary>
    public VoidEvent onLevelUnload = new();

    public VoidEvent onLevelStart = new(), onLevelSuccess = new(), onLevelBeforeSuccess = new(), onLevelFail = new(), onLevelBeforeFail = new();

    /// <summary>Raised after a success as after a failure.</summary>
    public VoidEvent onLevelFinished = new();
}
