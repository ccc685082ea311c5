namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>Names of the economy's save files.</summary>
public static class IdleFiles
{
    public const int Version = 3;
    public const string FileInventory = "Inventory", FileBuildings = "Buildings", FileOffers = "Offers";

    public static string Inventory { get; } = Name(FileInventory);
    public static string Buildings { get; } = Name(FileBuildings);
    public static string Offers { get; } = Name(FileOffers);

    static string Name(string kind) => $"V{Version}_{kind}";
}
