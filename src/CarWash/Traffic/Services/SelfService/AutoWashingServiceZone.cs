namespace _Game.Scripts;

/// <summary>Whoever can fix machines.</summary>
public interface IEngineer : ICanCompleteTasks
{
    /// <summary>Seconds of work done in a second.</summary>
    float FixPower { get; }

    /// <summary>Called in every frame of work.</summary>
    void FixFeedback();
}

/// <summary>Where a broken machine is fixed. Opened by its fixer.</summary>
public sealed class AutoWashingServiceZone : WorkZone<AutoServiceFixer, IEngineer>
{
    public IEngineer? CurrentEngineer
    {
        get => Worker;
        set => Worker = value;
    }
}
