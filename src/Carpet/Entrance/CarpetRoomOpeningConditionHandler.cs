using _Game.Scripts.BuildingSystem;
using Building = PlovikStudio.ArcadeIdleSystem.Buildings.Building;

namespace _Game.Scripts.Carpet;

/// <summary>What has to be bought in the laundry for a condition: its save key and its name.</summary>
public sealed record OpeningConditionContainer(CarpetRoomOpeningCondition carpetRoomOpeningCondition, string dataKey, string name);

/// <summary>
/// Offers the carpet shop in town, or opens it for free, once the purchase has been made that the configuration asks for.
/// Looks when the player comes to town.
/// </summary>
public sealed class CarpetRoomOpeningConditionHandler : Component
{
    const float OfferDelay = 3;

    public Building building = null!;

    /// <summary>Opens the carpet shop where it is free.</summary>
    public OrderedBuildingUnlocker unlocker = null!;

    /// <summary>The lock over the carpet shop, which says what is missing.</summary>
    public LockGroup lockGroup = null!;

    public List<OpeningConditionContainer> openingConditionContainers = [];

    protected override void OnStart()
    {
        lockGroup.SetClose();
        if (building.IsUnlocked) return;
        var condition = openingConditionContainers.Find(static container =>
            container.carpetRoomOpeningCondition == LaundryRemoteConfig.Current.CarpetRoomOpeningCondition.carpetRoomOpeningCondition);
        if (condition is null || BuildingUniqueKeyConnection.IsBuildingUnlocked(condition.dataKey)) HandleBuilding();
        else SetLockedText($"UNLOCK {condition.name}");
    }

    public void HandleBuilding()
    {
        if (LaundryRemoteConfig.Current.CarpetRoomOpeningCondition.isFree)
            CoroutineExecuter.InvokeDelayedInGame(this, OfferDelay, unlocker.UnlockNextBuilding);
        else if (!building.IsAvailable)
            CoroutineExecuter.InvokeDelayedInGame(this, OfferDelay, building.MakeBuildingAvailableWithCamera);
    }

    public void SetLockedText(string text)
    {
        lockGroup.text.Text = text;
        lockGroup.SetOpen();
    }
}
