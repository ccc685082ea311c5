namespace _Game.Scripts;

/// <summary>Whoever can fix machines.</summary>
public interface IEngineer : ICanCompleteTasks
{
    /// <summary>Seconds of work done in a second.</summary>
    float FixPower { get; }

    /// <summary>Called in every frame of work.</summary>
    void FixFeedback();
}
