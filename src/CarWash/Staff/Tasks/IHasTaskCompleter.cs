namespace _Game.Scripts;

/// <summary>A job that is told who does it before it is done.</summary>
public interface IHasTaskCompleter : ICarMapWorkerTask
{
    void SetTaskCompleter(ICanCompleteTasks completer);
}
