/*
 * Joins a shared version and a fixed kind into each file name once, when the class is initialised.
 */
namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>Names of the economy's save files.</summary>
public static class IdleFiles
{
    /// <summary>
    /// Goes into all three names: with 4, V3_Inventory would become V4_Inventory, and these
    /// properties would no longer point to files saved before.
    /// </summary>
    public const int Version = 3;
    public const string FileInventory = "Inventory", FileBuildings = "Buildings", FileOffers = "Offers";

    public static string Inventory { get; } = MakeName(FileInventory);
    public static string Buildings { get; } = MakeName(FileBuildings);
    public static string Offers { get; } = MakeName(FileOffers);

    static string MakeName(string kind) => $"V{Version}_{kind}";
}
