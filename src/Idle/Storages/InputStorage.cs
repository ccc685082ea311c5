namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>A storage that stacks drop into. It takes only its own kinds, and one item at a time where a conveyor begins.</summary>
public class InputStorage : Storage
{
    bool _isConveyorEntrance;

    public override bool CanAccept(ResourceItem item, bool beyondCapacity = false) =>
        base.CanAccept(item, beyondCapacity) && HasCurrency(item.currency) && !(_isConveyorEntrance && slots[0].ChildCount > 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        _isConveyorEntrance = slots[0].Find<SplineFollower>();
    }
}
