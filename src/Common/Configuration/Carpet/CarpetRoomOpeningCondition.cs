namespace _Game.Scripts;

/// <summary>The laundry building whose purchase opens the carpet room.</summary>
public enum CarpetRoomOpeningCondition
{
    None,
    ThirdWashMach,
    ShoeRoom,
    SelfRoom,
    LaundryExpand,
    ShoeExpand,
    SelfBag,
    SecondSelfMach,
    SecondCrocs,
    SecondSneakers,
}
