namespace Quenvar.Laundry;

/// <summary>
/// Puts customers back into their queue when the player returns to the laundry, with empty hands, and
/// replaces what they would wait for in vain. The queue calls it.
/// </summary>
sealed class CustomerQueueRestorer(CustomerManager queue)
{
    public void Rebuild(Template<LaundryCustomerRoadController> template, int count)
    {
        for (int i = 0; i < Math.Min(count, queue.cashDeskPoints.Count); i++) Rebuild(template, queue.cashDeskPoints[i].point);
        if (queue.basket && queue.roomController) queue.StartRoutine(ReplaceLostPieces(queue.basket, queue.roomController));
    }

    void Rebuild(Template<LaundryCustomerRoadController> template, SceneObject place)
    {
        var customer = Pool.Take(template, place.Position, place.Rotation, queue.Object).Brain!;
        customer.SetCustomerManager(queue);
        customer.Initialize();
        customer.LeaveRoad();
        var animator = customer.CharacterAnimatorController;
        if (animator) animator.SetAnimFloat(CharacterAnimatorController.Magnitude, 0);
        customer.CustomerStacker.mainItemIcon = queue.cleanItem?.icon;
        queue.TryAddCustomer(customer);
    }

    /// <summary>
    /// Brings new pieces for those that were on bands, on rails and in workers' hands, which don't come back: without them the queue would wait for
    /// ever. Runs once all storages have got theirs.
    /// </summary>
    IEnumerator ReplaceLostPieces(Storage basket, RoomController rooms)
    {
        yield return null;
        var present = new HashSet<ResourceItem>();
        int awaitedCount = 0;
        foreach (var room in rooms.rooms)
            foreach (var storage in room.storages) present.UnionWith(storage.items);
        if (SceneController.Instance.PlayerBrain.Stacker is IdleStack hands) present.UnionWith(hands.allResItems);
        foreach (var point in queue.cashDeskPoints)
            if (point.customerInside) awaitedCount += point.customerInside.CustomerStacker.CollectCapacity;
        int presentCount = present.Count(piece => basket.HasCurrency(piece.currency) || piece.currency == queue.cleanItem);
        basket.BuildStorage(awaitedCount - presentCount);
    }
}
