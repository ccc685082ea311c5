/*
 * Names the goals that features pass to GameEndController.SetComplete; each member needs its own
 * case in the indexer of LevelEndData.
 */
namespace _Game.Scripts;

/// <summary>The goals that together end a business.</summary>
public enum LevelEndTypes
{
    LaundryBuildingsCompleted,
    LaundryUpgradesCompleted,
    LaundryDirtyMaxWorkerBought,
    LaundryCleanMaxWorkerBought,
    LaundryShoeMaxWorkerBought,
    LaundryWorkerUpgradesCompleted,
    ShoeBuildingsCompleted,
    ShoeWorkerUpgradesCompleted,
    CarpetMaxWorkerBought,
    CarpetBuildingsCompleted,
    CarpetUpgradesCompleted,
    CarpetWorkerUpgradesCompleted,
}
