namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>Empties the storage beside it at a steady pace. Whoever listens to that storage's take event must catch the items.</summary>
public sealed class InputTransporter : Component
{
    /// <summary>Pause between two items.</summary>
    public Wait pause = Wait.Seconds(1);

    InputStorage _inputStorage = null!;
    bool _isDraining;

    protected override void OnCreate() => _inputStorage = Find<InputStorage>()!;

    protected override void OnEnable() => _inputStorage.onAddItem.Add(TakeOutVip);

    protected override void OnDisable()
    {
        _isDraining = false;
        _inputStorage.onAddItem.Remove(TakeOutVip);
    }

    protected override void OnFrame()
    {
        if (!_isDraining && _inputStorage.items.Count > 0) StartRoutine(Drain());
    }

    IEnumerator Drain()
    {
        _isDraining = true;
        while (_inputStorage.TakeLastItem()) yield return pause;
        _isDraining = false;
    }

    void TakeOutVip(ResourceItem item)
    {
        if (item.isVip) _inputStorage.TakeItem(item);
    }
}
