namespace PlovikStudio.RemoteConfigs;

/// <summary>When the carpet room opens and how much is made of it.</summary>
public struct CarpetRoomOpeningConditionContainer()
{
    public CarpetRoomOpeningCondition carpetRoomOpeningCondition = CarpetRoomOpeningCondition.None;
    public bool isFree;
    public bool hasButtonShowcase;
}
