namespace _Game.Scripts;

/// <summary>Whatever a <see cref="Stacker"/> can trade with.</summary>
public interface IStackerTarget
{
    Storage.State CurrentState { get; }

    /// <summary>Whether there will be no room once all that is on its way has landed.</summary>
    bool IsFullPotentially { get; }

    bool IsStackerTargetAvailable { get; }
}
