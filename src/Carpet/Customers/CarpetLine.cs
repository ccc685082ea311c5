namespace _Game.Scripts.Carpet;

/// <summary>All places of the customers' way through the shop, in the order in which they are given out. Set up by the scene; has no hooks.</summary>
public sealed class CarpetLine : Component
{
    public CarpetLineDot spawnPoint = null!, checkoutPoint = null!, exitPoint = null!;

    /// <summary>Places of the waiting lines, each from the end of its line to the head.</summary>
    public List<CarpetLineDot> vipWaitingLineDots = [], bugWaitingLineDots = [], repairWaitingLineDots = [], waitingLineDots = [];

    public List<CarpetLineDot> chairDots = [], pickUpDots = [];

    /// <summary>The next free place of a kind, if there is one. The three single places are always free.</summary>
    public CarpetLineDot? GetAvailableDot(CarpetLineDotType type) => type switch
    {
        CarpetLineDotType.ChairDot => chairDots.Find(static dot => dot.Object.IsActiveInScene && !dot.isOccupied),
        CarpetLineDotType.PickUpDot => pickUpDots.Find(static dot => !dot.isOccupied),
        CarpetLineDotType.SpawnDot => spawnPoint,
        CarpetLineDotType.EndDot => exitPoint,
        CarpetLineDotType.CheckoutDot => checkoutPoint,
        _ => DotsOf(type)!.FindLast(static dot => !dot.isOccupied),
    };

    /// <summary>Whether no place of a kind is free.</summary>
    public bool IsFull(CarpetLineDotType type) => DotsOf(type) is not { } dots || dots.TrueForAll(static dot => dot.isOccupied);

    List<CarpetLineDot>? DotsOf(CarpetLineDotType type) => type switch
    {
        CarpetLineDotType.FirstRoad => waitingLineDots,
        CarpetLineDotType.FirstVipRoad => vipWaitingLineDots,
        CarpetLineDotType.FirstBugRoad => bugWaitingLineDots,
        CarpetLineDotType.FirstRepairRoad => repairWaitingLineDots,
        CarpetLineDotType.ChairDot => chairDots,
        CarpetLineDotType.PickUpDot => pickUpDots,
        _ => null,
    };
}
