namespace Quenvar.Content;

/// <summary>Under which the car wash saves what has no building of its own. Whoever changes one takes it from all players.</summary>
public static class CarWashKeys
{
    /// <summary>Barriers, with the cars that have passed, their money and their worker.</summary>
    public const string WashBarrier = "wash_barrier", RepairBarrier = "repair_barrier", ToiletBarrier = "toilet_barrier";

    /// <summary>The bays that come with their section, with the money that lies there.</summary>
    public const string FirstRepairBay = "car_repair_service_1", FirstSelfServiceBay = "auto_washing_service_1";

    /// <summary>How far the player and his staff have come.</summary>
    public const string PlayerLevels = "carwash_player_levels", WorkerLevels = "carwash_worker_levels";

    /// <summary>What guests of the toilets have paid.</summary>
    public const string ToiletMoney = "toilets";

    /// <summary>What has been paid for the club, and the money that lies there once.</summary>
    public const string Club = "nitro_club", ClubMoney = "nitro_club_money";
}
