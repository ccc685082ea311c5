namespace _Game.Scripts;

/// <summary>Hands things out in the order of their arrival, but lets some go first.</summary>
public sealed class ProposalQueue<T>
{
    readonly LinkedList<T> _list = [];

    public int Count => _list.Count;

    public void Enqueue(T item) => _list.AddLast(item);

    public void EnqueueAtBeginning(T item) => _list.AddFirst(item);

    public T Peek() => _list.First is { } head ? head.Value : throw new InvalidOperationException("Queue is empty.");

    public T Dequeue()
    {
        var head = Peek();
        _list.RemoveFirst();
        return head;
    }

    public void Clear() => _list.Clear();
}
