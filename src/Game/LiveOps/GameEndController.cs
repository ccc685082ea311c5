using PlovikStudio.Utilities;
using Quenvar.Engine;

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

/// <summary>Knows which goals this run has found reached. Features tell it; they find out anew in every run.</summary>
public sealed class GameEndController : Singleton<GameEndController>
{
    readonly HashSet<LevelEndTypes> _reached = [];

    static GameEndController() => Statics.OnReset(() => OnLevelEndReached = null);

    public static event Action<LevelEndTypes>? OnLevelEndReached;

    /// <summary>Marking a goal again changes nothing.</summary>
    public void SetComplete(LevelEndTypes type)
    {
        if (_reached.Add(type)) OnLevelEndReached.Raise(type);
    }
}
