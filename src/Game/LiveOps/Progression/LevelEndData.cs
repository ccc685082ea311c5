/*
 * Holds one flag for each goal, which GameEndController loads, saves and combines to see whether a
 * business is finished. The indexer leads from a LevelEndTypes value to its flag by reference, so
 * one switch serves both reading and writing. SetComplete does both: it reads the flag to learn
 * whether the goal is new, then sets it.
 */
namespace _Game.Scripts;

/// <summary>Which goals are reached, as it is saved.</summary>
public sealed class LevelEndData
{
    public bool
        isLaundryBuildingsCompleted, isLaundryUpgradesCompleted, isLaundryDirtyMaxWorkerBought, isLaundryCleanMaxWorkerBought, isShoeMaxWorkerBought,
        isLaundryWorkerUpgradesCompleted, isShoeBuildingsCompleted, isShoeWorkerUpgradesCompleted, isCarpetBuildingsCompleted,
        isCarpetUpgradesCompleted, isCarpetMaxWorkerBought, isCarpetWorkerUpgradesCompleted;

    /// <summary>Whether a goal is reached.</summary>
    public ref bool this[LevelEndTypes type]
    {
        get
        {
            switch (type)
            {
                case LevelEndTypes.LaundryBuildingsCompleted: return ref isLaundryBuildingsCompleted;
                case LevelEndTypes.LaundryUpgradesCompleted: return ref isLaundryUpgradesCompleted;
                case LevelEndTypes.LaundryDirtyMaxWorkerBought: return ref isLaundryDirtyMaxWorkerBought;
                case LevelEndTypes.LaundryCleanMaxWorkerBought: return ref isLaundryCleanMaxWorkerBought;
                // Named for the laundry in the enum, yet this flag counts towards IsShoeEnd and
                // not towards IsLaundryEnd.
                case LevelEndTypes.LaundryShoeMaxWorkerBought: return ref isShoeMaxWorkerBought;
                case LevelEndTypes.LaundryWorkerUpgradesCompleted: return ref isLaundryWorkerUpgradesCompleted;
                case LevelEndTypes.ShoeBuildingsCompleted: return ref isShoeBuildingsCompleted;
                case LevelEndTypes.ShoeWorkerUpgradesCompleted: return ref isShoeWorkerUpgradesCompleted;
                case LevelEndTypes.CarpetMaxWorkerBought: return ref isCarpetMaxWorkerBought;
                case LevelEndTypes.CarpetBuildingsCompleted: return ref isCarpetBuildingsCompleted;
                case LevelEndTypes.CarpetUpgradesCompleted: return ref isCarpetUpgradesCompleted;
                case LevelEndTypes.CarpetWorkerUpgradesCompleted: return ref isCarpetWorkerUpgradesCompleted;
                // A goal added to the enum without a case above ends here as soon as SetComplete
                // is called with it.
                default: throw new ArgumentOutOfRangeException(nameof(type));
            }
        }
    }
}
