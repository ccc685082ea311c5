namespace Quenvar.CarWash;

/// <summary>
/// Keys under which the car wash saves what has no building of its own. Whoever changes one takes what it stands for from all players.
/// </summary>
public static class CarWashSaveKeys
{
    /// <summary>Keys of the barriers, with the cars that have passed, their money and their worker.</summary>
    public const string WashBarrier = "wash_barrier", RepairBarrier = "repair_barrier", ToiletBarrier = "toilet_barrier";

    /// <summary>Keys of the bays that come with their section, with the money that lies there.</summary>
    public const string FirstRepairBay = "car_repair_service_1", FirstSelfServiceBay = "auto_washing_service_1";

    /// <summary>Keys of the levels that the player and his staff have reached.</summary>
    public const string PlayerLevels = "carwash_player_levels", WorkerLevels = "carwash_worker_levels";

    /// <summary>Keys of the lessons that begin at a barrier, and are learnt once the car is served.</summary>
    public const string WashingLesson = "wash_a_car_tutorial", PaintingLesson = "paint_a_car_tutorial";

    /// <summary>Key of the money that guests of the toilets have paid.</summary>
    public const string ToiletMoney = "toilets";

    /// <summary>Keys of what has been paid for the club, and of the money that lies there once.</summary>
    public const string Club = "nitro_club", ClubMoney = "nitro_club_money";
}
