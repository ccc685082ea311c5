namespace _Game.Scripts;

/// <summary>Anybody who can do a job.</summary>
public interface ICanCompleteTasks
{
    /// <summary>Called when somebody else has started a job before its worker got there.</summary>
    void OnSomeoneStartedTask(ICarMapWorkerTask task);

    void OnTaskComplete(ICarMapWorkerTask task);
}
