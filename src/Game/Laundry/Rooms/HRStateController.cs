using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>
/// Offers the staff room: at once, or, if the configuration puts purchases into an order, as soon as the player has some money. Goes when
/// that is done.
/// </summary>
public sealed class HRStateController : Component
{
    const int SomeMoney = 50;

    /// <summary>The staff room.</summary>
    public Building building = null!;

    public bool checkMoney = true;

    /// <summary>Stands there while the player is waited for.</summary>
    public SceneObject? destroy;

    static IdleEvents Events => IdleInventory.Instance.events;

    public void ControlState()
    {
        if (IdleInventory.TotalMoney <= SomeMoney) return;
        building.MakeAvailable(isLastInList: true, building.buildingFeedbacks);
        Scenes.Destroy(this);
    }

    protected override void OnStart()
    {
        bool isOffered = building.IsAvailable;
        if (!isOffered && GameManager.configs.isSecondMachinesOrdered)
        {
            if (checkMoney) Events.onMoneyChange.Add(ControlState);
            return;
        }
        Scenes.Destroy(destroy);
        if (!isOffered) building.MakeAvailable();
        Scenes.Destroy(this);
    }

    protected override void OnDestroy()
    {
        if (IdleInventory.Instance) Events.onMoneyChange.Remove(ControlState);
    }
}
