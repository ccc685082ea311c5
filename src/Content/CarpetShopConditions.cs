namespace Quenvar.Content;

/// <summary>Which purchase in the laundry opens the way to the carpet shop, for each condition that the configuration can choose.</summary>
public static class CarpetShopConditions
{
    public static readonly Dictionary<CarpetRoomOpeningCondition, BuildingItem> All = new()
    {
        [CarpetRoomOpeningCondition.ThirdWashMach] = Buildings.ThirdWashingMachine,
        [CarpetRoomOpeningCondition.ShoeRoom] = Buildings.ShoeRoom,
        [CarpetRoomOpeningCondition.SelfRoom] = Buildings.SelfService,
        [CarpetRoomOpeningCondition.LaundryExpand] = Buildings.LaundryExpansion,
        [CarpetRoomOpeningCondition.ShoeExpand] = Buildings.ShoeExpansion,
        [CarpetRoomOpeningCondition.SelfBag] = Buildings.SelfWash4,
        [CarpetRoomOpeningCondition.SecondSelfMach] = Buildings.SelfWash4,
        [CarpetRoomOpeningCondition.SecondCrocs] = Buildings.ShoeMachine2,
        [CarpetRoomOpeningCondition.SecondSneakers] = Buildings.ShoeMachine3,
    };
}
