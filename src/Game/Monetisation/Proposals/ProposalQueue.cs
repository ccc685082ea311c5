namespace _Game.Scripts;

/// <summary>Hands things out in the order of their arrival, but lets some go first.</summary>
public sealed class ProposalQueue<T>
{
    readonly LinkedList<T> list = [];

    public int Count => list.Count;

    public void Enqueue(T item) => list.AddLast(item);

    public void EnqueueAtBeginning(T item) => list.AddFirst(item);

    public T Peek() => list.First is { } head ? head.Value : throw new InvalidOperationException("Queue is empty.");

    public T Dequeue()
    {
        var head = Peek();
        list.RemoveFirst();
        return head;
    }

    public void Clear() => list.Clear();
}
