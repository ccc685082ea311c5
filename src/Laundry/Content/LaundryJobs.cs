using static PlovikStudio.ArcadeIdleSystem.Items.CharacterLevelUpgradeType;

namespace Quenvar.Laundry;

/// <summary>A kind of worker as the laundry hires it.</summary>
/// <param name="Kind">The worker who is hired.</param>
/// <param name="Title">Name of the job on its row in the hiring window.</param>
/// <param name="Description">What the worker does, as the row tells it.</param>
/// <param name="Caption">On the small button that now and then offers one for free.</param>
/// <param name="Room">The room in which the worker works.</param>
/// <param name="FullTeamGoal">The goal that is reached when no more of this kind can be hired.</param>
/// <param name="GetCoolDownEnd">Reads from the player's record until when nobody of this kind can be hired.</param>
/// <param name="SetCoolDownEnd">Writes that time into the player's record.</param>
public sealed record LaundryJob(
    WorkerItem Kind, string Title, string Description, string Caption, RoomType Room, LevelEndTypes FullTeamGoal,
    Func<PersistManager, DateTime> GetCoolDownEnd, Action<PersistManager, DateTime> SetCoolDownEnd);

/// <summary>Something in which a kind of character gets better. Its levels and prices stand in configuration.json.</summary>
public sealed record LaundryUpgrade(CharacterItem Kind, CharacterLevelUpgradeType Type, Picture Icon, string Title, string Description);

/// <summary>Who works in the laundry, and what he and the player can learn there.</summary>
public static class LaundryJobs
{
    public static readonly LaundryJob
        DirtyClothesCarrier = new(Characters.DirtyClothesCarrier, "Loader", "Feeds the machines", "LOADER", RoomType.Laundry,
            LevelEndTypes.LaundryDirtyMaxWorkerBought,
            static record => record.DirtyWorkerCdEndTime, static (record, end) => record.DirtyWorkerCdEndTime = end),
        CleanClothesCarrier = new(Characters.CleanClothesCarrier, "Folder", "Fills the rail", "FOLDER", RoomType.Laundry,
            LevelEndTypes.LaundryCleanMaxWorkerBought,
            static record => record.CleanWorkerCdEndTime, static (record, end) => record.CleanWorkerCdEndTime = end),
        ShoeCarrier = new(Characters.ShoeCarrier, "Shoe carrier", "Looks after all shoes", "CARRIER", RoomType.Shoe,
            LevelEndTypes.LaundryShoeMaxWorkerBought,
            static record => record.ShoeWorkerCdEndTime, static (record, end) => record.ShoeWorkerCdEndTime = end);

    /// <summary>All jobs, in the order of their rows in the hiring window.</summary>
    public static readonly LaundryJob[] All = [DirtyClothesCarrier, CleanClothesCarrier, ShoeCarrier];

    /// <summary>All trainings, in the order of their rows in the window. What loaders learn, folders learn with them.</summary>
    public static readonly LaundryUpgrade[] Upgrades =
    [
        new(Characters.DirtyClothesCarrier, CollectCapacity, Icons.Cloth, "Strong arms", "For loaders and folders"),
        new(Characters.DirtyClothesCarrier, MovementSpeed, Icons.Shoe, "Quick feet", "For loaders and folders"),
        new(Characters.ShoeCarrier, CollectCapacity, Icons.ShoeBoxes, "Shoe boxes", "Carriers take more pairs"),
        new(Characters.ShoeCarrier, MovementSpeed, Icons.Shoe, "Own sneakers", "Carriers walk faster"),
        new(Characters.Player, CollectCapacity, Icons.Cloth, "My arms", "Carry more, get more"),
        new(Characters.Player, MovementSpeed, Icons.Shoe, "My shoes", "Walk faster"),
        new(Characters.Player, StackDuration, Icons.Hand, "My hands", "Grab and drop faster"),
    ];

    /// <summary>
    /// For each kind of character, the goal that is reached when it has nothing more to learn, and its number among the milestones.
    /// </summary>
    public static readonly Dictionary<CharacterItem, (LevelEndTypes Goal, int Milestone)> FullyUpgraded = new()
    {
        [Characters.Player] = (LevelEndTypes.LaundryUpgradesCompleted, 33),
        [Characters.DirtyClothesCarrier] = (LevelEndTypes.LaundryWorkerUpgradesCompleted, 34),
        [Characters.ShoeCarrier] = (LevelEndTypes.ShoeWorkerUpgradesCompleted, 35),
    };
}
