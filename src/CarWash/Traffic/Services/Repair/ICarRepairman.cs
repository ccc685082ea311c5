namespace _Game.Scripts;

/// <summary>Somebody who can repair cars.</summary>
public interface ICarRepairman : ICanCompleteTasks
{
    /// <summary>How many seconds of work this person does in a second.</summary>
    float RepairPower { get; }

    /// <summary>Called in every frame of work, to let it be felt.</summary>
    void FixFeedback();
}
