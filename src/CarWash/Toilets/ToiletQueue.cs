namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>
/// The queue before the toilets. Whoever gets out of a car joins its end; when the first one goes, all move up. While there is no place drivers wait
/// in their cars. Owned by the toilet handler.
/// </summary>
public sealed class ToiletQueue
{
    /// <summary>Places of the queue, the head first.</summary>
    public SceneObject[] queuePoints = [];

    readonly List<ToiletCustomer> _customersOnQueue = [];
    readonly Queue<ToiletCustomer> _inCarCustomers = [];

    public bool IsQueueFull => _customersOnQueue.Count >= queuePoints.Length;

    public void EnlistToWaitingInCar(ToiletCustomer customer) => _inCarCustomers.Enqueue(customer);

    public void EnterQueue(ToiletCustomer customer)
    {
        _customersOnQueue.Add(customer);
        customer.SetQueuePoint(queuePoints[_customersOnQueue.Count - 1], isHead: _customersOnQueue.Count == 1);
    }

    public void ExitQueue(ToiletCustomer customer)
    {
        if (!_customersOnQueue.Remove(customer)) return;
        // The next one may find a free toilet at once and leave the queue, too.
        foreach (var (index, waiting) in _customersOnQueue.ToArray().Index())
            if (_customersOnQueue.IndexOf(waiting) == index) waiting.SetQueuePoint(queuePoints[index], isHead: index == 0);
        if (!IsQueueFull && _inCarCustomers.TryDequeue(out var next)) next.ExitCar();
    }
}
