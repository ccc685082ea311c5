namespace _Game.Scripts;

/// <summary>Anybody who can do a job.</summary>
public interface ICanCompleteTasks
{
    /// <summary>Somebody else was faster.</summary>
    void OnSomeoneStartedTask(ICarMapWorkerTask task);

    void OnTaskComplete(ICarMapWorkerTask task);
}
