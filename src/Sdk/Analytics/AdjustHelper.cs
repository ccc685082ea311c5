namespace PlovikStudio.Utilities;

/// <summary>
/// The names of all events that the attribution service may hear of. Their tokens belong to an account, so they stand in the settings.
/// </summary>
public static class AdjustHelper
{
    /// <summary>The event with the lowest number.</summary>
    const int FirstNumber = 2;

    /// <summary>Events that features know by number, in the order of the numbers.</summary>
    static readonly string[] NumberedEvents = Split("""
        SecondMachine ThirdMachine ExpandRoomUnlocked SelfService AllSelfMachineUnlocked FifthSelfMachineUnlocked
        NextRoom10K NextRoom30K NextRoom50K NextRoom70K
        AdLtv010 AdLtv020 AdLtv030 AdLtv040 AdLtv050 AdLtv060 AdLtv070 AdLtv080 AdLtv090 AdLtv100 AdLtv110 AdLtv120
        ShoeRoomUnlocked ShoeFirstCycle ShoeHrUnlocked ShoeFloor1Complete ShoeFloor2Unlocked ShoeFloor2Complete ShoeFloor3Unlocked
        ShoeAllUnlocked ShoeFloor3Complete LaundryPlayerAllUpgraded LaundryHrAllUpgraded ShoeHrAllUpgraded TournamentRegistered
        ShoeNextRoomUnlocked FourthMachineUnlocked FifthMachineUnlocked SixthMachineUnlocked
        CrocsOneUnlocked CrocsTwoUnlocked CrocsThreeUnlocked SneakerOneUnlocked SneakerTwoUnlocked SneakerThreeUnlocked
        HeelsOneUnlocked HeelsTwoUnlocked HeelsThreeUnlocked Vuitton1Unlocked Vuitton2Unlocked Vuitton3Unlocked
        Chanel1Unlocked Chanel2Unlocked Chanel3Unlocked Prada1Unlocked Prada2Unlocked Prada3Unlocked
        ShoeSelfRoomUnlocked Shoe1stSelfUnlocked Shoe2ndSelfUnlocked Shoe3rdSelfUnlocked Shoe4thSelfUnlocked Shoe5thSelfUnlocked
        Shoe6thSelfUnlocked Shoe7thSelfUnlocked Shoe8thSelfUnlocked Shoe9thSelfUnlocked ShoeSelfAllUnlocked Shoe10thSelfUnlocked
        CarpetRoomUnlocked VipCarpetAreaUnlocked BugRoomUnlocked RepairRoomUnlocked
        """);

    /// <summary>The app itself, purchases, and what has no number.</summary>
    static readonly string[] OtherEvents = Split("""
        AppToken IAPNoAds IAPPremiumPack IAPPremiumPackNoAds IAPDiamondPack1 IAPDiamondPack2 IAPDiamondPack3 IAPPremiumPack2
        IAPPremiumPack2NoAds IAPTicketPack1 IAPTicketPack2 IAPTicketPack3 IAPFairyPack IAPBarbiePack IAPBarbieAndKenPack
        IAPBarbiePackNoAds IAPBarbieAndKenPackNoAds InAppPurchased InAppPurchased2 SelfCarpetRoomUnlocked
        """);

    /// <summary>Names of all events but the milestones, which the content names.</summary>
    public static IEnumerable<string> Names => [.. OtherEvents, .. NumberedEvents];

    /// <summary>Token of an event by its name; empty where the settings name none.</summary>
    public static string GetToken(string name) => Quenvar.Common.Settings.Current.AttributionTokens.GetValueOrDefault(name, "");

    /// <summary>Token of an event by its number; empty also for numbers that don't exist.</summary>
    public static string GetToken(int number)
    {
        int index = number - FirstNumber;
        return index >= 0 && index < NumberedEvents.Length ? GetToken(NumberedEvents[index]) : "";
    }

    static string[] Split(string names) => names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
