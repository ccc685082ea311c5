namespace _Game.Scripts;

/// <summary>Queues that go round for ever.</summary>
public static class LaundryExtensions
{
    /// <summary>Takes the first element of the queue and appends it again.</summary>
    public static T DequeueEnqueue<T>(this Queue<T> queue)
    {
        var element = queue.Dequeue();
        queue.Enqueue(element);
        return element;
    }
}
