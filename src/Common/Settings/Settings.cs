using ZandrelSDK;

namespace Quenvar.Common;

/// <summary>What the owner of this computer may set, read once at start from settings.json. May hold passwords: never log it.</summary>
public sealed class Settings
{
    const string FileName = "settings.json";

    static Settings() => Statics.OnReset(() =>
    {
        Current = new();
        Mistake = "";
        FilePath = "";
    });

    public static Settings Current { get; private set; } = new();

    /// <summary>What is wrong with settings.json, so that all settings have their defaults; empty if nothing is.</summary>
    public static string Mistake { get; private set; } = "";

    /// <summary>The file that the settings were read from.</summary>
    public static string FilePath { get; private set; } = "";

    /// <summary>Name of the game on screen.</summary>
    public string ProductTitle { get; set; } = "Quenvar";

    /// <summary>Password for save files that are encrypted.</summary>
    public string SavePassword { get; set; } = "";

    public QualityChoice RenderQuality { get; set; }

    /// <summary>Size from corner to corner of the device that the game takes the window for. Above 6.5 it is a tablet.</summary>
    public float ScreenInches { get; set; } = Screen.PhoneDiagonalInches;

    /// <summary>Folder for preferences, cache and log, seen from the one that holds this file; empty for that one.</summary>
    public string DataFolder { get; set; } = "";

    /// <summary>Folder for saves alone, seen from the same one; empty for the one inside the data folder.</summary>
    public string SaveFolder { get; set; } = "";

    /// <summary>Where this game can be rated and updated; empty while there is no such page.</summary>
    public string StorePage { get; set; } = "";

    /// <summary>Of all that is used up the store gives one thing a day. Testers switch that off.</summary>
    public bool StoreHasDailyStock { get; set; } = true;

    /// <summary>The privacy page; empty for the game's own few words.</summary>
    public string PrivacyPage { get; set; } = "";

    /// <summary>Tokens of the attribution service by the name of their event. An empty one sends nothing. Never logged.</summary>
    public Dictionary<string, string> AttributionTokens { get; set; } = [];

    /// <summary>The service layer with its server.</summary>
    public ZandrelSettings Zandrel { get; set; } = new();

    /// <summary>
    /// Address that answers a GET with an object like configuration.json, with as few of its keys as one likes. Empty for what ships with the game.
    /// </summary>
    public string ConfigurationAddress { get; set; } = "";

    public TournamentSettings Tournament { get; set; } = new();

    /// <summary>Install ids of testers by name.</summary>
    public Dictionary<string, string> Testers { get; set; } = [];

    /// <summary>Four digits that open the testers' tools, to keep their guests out.</summary>
    public string TesterCode { get; set; } = "0000";

    /// <summary>How the simulated outside services behave.</summary>
    public ServiceScripts Services { get; set; } = new();

    /// <summary>Whether some server hears of the player.</summary>
    [JsonIgnore] public bool TellsOfPlayer => Zandrel.address.Length > 0 || Tournament.Address.Length > 0;

    /// <summary>Whether something that the game asks runs on another computer.</summary>
    [JsonIgnore] public bool HasDistantServer =>
        new[] { Zandrel.address, ConfigurationAddress, Tournament.Address }.Any(address => address.Length > 0 && !new Uri(address).IsLoopback);

    /// <summary>Reads the file and lets the folders and the title take effect. The first step of a start.</summary>
    /// <param name="attributionEvents">All that the attribution service may hear of, so that a new file shows them.</param>
    public static void Load(IEnumerable<string> attributionEvents)
    {
        FilePath = Path.Combine(Folders.Data, FileName);
        var defaults = new Settings { AttributionTokens = attributionEvents.ToDictionary(static name => name, static _ => "") };
        Current = SettingsFile.ReadOrCreate(FileName, defaults, out string mistake);
        Mistake = mistake;
        string home = Folders.Data;
        if (Current.DataFolder.Length > 0) Folders.Data = Path.Combine(home, Current.DataFolder);
        if (Current.SaveFolder.Length > 0) Folders.Saves = Path.Combine(home, Current.SaveFolder);
        App.ProductName = Current.ProductTitle;
        Current.Zandrel.address = DropUnsafeAddress(Current.Zandrel.address, "zandrel.address");
        Current.ConfigurationAddress = DropUnsafeAddress(Current.ConfigurationAddress, "configurationAddress");
        Current.Tournament.Address = DropUnsafeAddress(Current.Tournament.Address, "tournament.address");
        if (Current.ScreenInches > 0) Screen.DiagonalInches = Current.ScreenInches;
    }

    /// <summary>The server's address; empty if nothing may be sent there.</summary>
    static string DropUnsafeAddress(string address, string key)
    {
        address = address.Trim();
        if (address.Length == 0 || Web.IsSafe(address)) return address.TrimEnd('/');
        Log.Warning($"{FilePath}: {key} is no https address without a password, so the game goes on without this server.");
        return "";
    }
}
