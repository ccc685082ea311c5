namespace _Game.Scripts;

/// <summary>Whoever can repair cars.</summary>
public interface ICarRepairman : ICanCompleteTasks
{
    /// <summary>Seconds of work done in a second.</summary>
    float RepairPower { get; }

    /// <summary>Called in every frame of work.</summary>
    void FixFeedback();
}
