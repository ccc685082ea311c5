namespace _Game.Scripts.Carpet;

/// <summary>What a place in the carpet shop is for. The four roads are waiting lines, one for each kind of customer.</summary>
public enum CarpetLineDotType { FirstRoad, ChairDot, PickUpDot, SpawnDot, EndDot, CheckoutDot, FirstVipRoad, FirstBugRoad, FirstRepairRoad }
