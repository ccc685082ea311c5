namespace _Game.Scripts;

/// <summary>
/// Offers the staff room: at once, or, if the configuration puts purchases into an order, as
/// soon as the player has some money. Goes when that is done.
/// </summary>
public sealed class HRStateController : Component
{
    const int MinMoney = 50;

    /// <summary>The staff room.</summary>
    public Building building = null!;

    /// <summary>Whether the room is offered once the player has some money. Otherwise it waits until somebody else offers it.</summary>
    public bool checkMoney = true;

    static IdleEvents Events => IdleInventory.Instance.events;

    public void ControlState()
    {
        if (IdleInventory.TotalMoney <= MinMoney) return;
        building.MakeAvailable(isLastInList: true, building.buildingFeedbacks);
        Scenes.Destroy(this);
    }

    protected override void OnStart()
    {
        if (building.IsAvailable) Scenes.Destroy(this);
        else if (!LaundryRemoteConfig.Current.isSecondMachinesOrdered)
        {
            building.SetAvailable();
            Scenes.Destroy(this);
        }
        else if (checkMoney) Events.onMoneyChange.Add(ControlState);
    }

    protected override void OnDestroy() => Events.onMoneyChange.Remove(ControlState);
}
