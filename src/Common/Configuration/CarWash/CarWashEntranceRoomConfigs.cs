namespace _Game.Scripts;

/// <summary>The way into the car wash: its house in town.</summary>
public class CarWashEntranceRoomConfigs
{
    public bool isEntranceActive = true;
    public bool isNonconsumablePurchase;

    /// <summary>Price of the entrance by currency; empty keeps the price of the scene.</summary>
    [ReplacedWhole, NeverEmpty] public OrderedDictionary<string, int> inGameOpeningCost = [];

    public string prerequisiteBuilding = "washing_machine_1";
    public string lockedZoneText = "unlock_carpet_room";
}
