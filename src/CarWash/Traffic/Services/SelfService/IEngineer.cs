namespace _Game.Scripts;

/// <summary>Somebody who can fix self-service machines.</summary>
public interface IEngineer : ICanCompleteTasks
{
    /// <summary>How many seconds of work this person does in a second.</summary>
    float FixPower { get; }

    /// <summary>Called in every frame of work, to let it be felt.</summary>
    void FixFeedback();
}
