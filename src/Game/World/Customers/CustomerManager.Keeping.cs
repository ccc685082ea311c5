using System.Collections;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;

namespace _Game.Scripts;

// What stays of the row while another scene is open.
public sealed partial class CustomerManager
{
    /// <summary>Those who stood in the row are made from it.</summary>
    public Template<LaundryCustomerRoadController>? customerTemplate;

    /// <summary>What the row waits for.</summary>
    public Currency? cleanItem;

    /// <summary>Gets dirty pieces for those that were lost on their way when the scene was left.</summary>
    public Storage? basket;

    string Key => FormattableString.Invariant($"({Position.X:F2}, {Position.Y:F2}, {Position.Z:F2})");

    public KeyValuePair<string, object?> SaveQuitData() => new(Key, _customerCount);

    /// <summary>Puts as many customers as there were into the row, with empty hands.</summary>
    public void LoadQuitData()
    {
        if (customerTemplate is null || !DataSaveManager.Instance.savingObjects.TryGetValue(Key, out object? saved) || saved is not int count) return;
        for (int i = 0; i < Math.Min(count, cashDeskPoints.Count); i++) Rebuild(cashDeskPoints[i].point);
        if (basket) StartRoutine(ReplaceLostPieces(basket));
    }

    public void Subscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.Subscribe(this);
    }

    public void UnSubscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.UnSubscribe(this);
    }

    void Rebuild(SceneObject place)
    {
        var customer = Pool.Take(customerTemplate!, place.Position, place.Rotation, Object).Brain;
        customer.SetCustomerManager(this);
        customer.Initialize();
        customer.LeaveRoad();
        if (customer.CharacterAnimatorController is var animator && animator)
            animator.SetAnimFloat(CharacterAnimatorController.Magnitude, 0);
        customer.CustomerStacker.mainItemIcon = cleanItem?.icon;
        TryAddCustomer(customer);
    }

    /// <summary>
    /// Pieces on bands, on rails and in workers' hands don't come back. Without others for them the row would wait for ever. Runs once all
    /// storages have got theirs.
    /// </summary>
    IEnumerator ReplaceLostPieces(Storage basket)
    {
        yield return null;
        var present = new HashSet<ResourceItem>();
        int awaited = 0;
        foreach (var room in LaundryManager.Instance.roomController.rooms)
            foreach (var storage in room.storages) present.UnionWith(storage.items);
        if (SceneController.Instance.PlayerBrain.Stacker is IdleStack hands) present.UnionWith(hands.allResItems);
        foreach (var place in cashDeskPoints)
            if (place.customerInside) awaited += place.customerInside.CustomerStacker.CollectCapacity;
        int kinds = present.Count(piece => basket.HasCurrency(piece.currency) || piece.currency == cleanItem);
        basket.BuildStorage(awaited - kinds);
    }
}
