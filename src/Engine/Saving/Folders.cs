namespace Quenvar.Engine;

/// <summary>
/// Where the game keeps its files. All folders belong to the game alone. The variable QUENVAR_HOME moves them all;
/// settings may move the saves. Preferences and settings lie in <see cref="Data"/>, outside the folder that a reset wipes.
/// </summary>
public static class Folders
{
    static string? s_data;
    static string? s_saves;

    static Folders() => Statics.OnReset(() =>
    {
        s_data = null;
        s_saves = null;
    });

    public static string Data
    {
        get => s_data ??= Environment.GetEnvironmentVariable("QUENVAR_HOME") is { Length: > 0 } home ? Path.GetFullPath(home)
            : UsualData ?? throw new InvalidOperationException("There is no folder for the game's data. Set QUENVAR_HOME to one.");
        set => s_data = Path.GetFullPath(value);
    }

    public static string Saves
    {
        get => s_saves ?? Path.Combine(Data, "saves");
        set => s_saves = Path.GetFullPath(value);
    }

    /// <summary>Whether somebody chose the folder of saves, and may keep other things there.</summary>
    public static bool AreSavesMoved => s_saves is not null;

    /// <summary>Whether somebody said where the game is saved, rather than to leave that to the system.</summary>
    internal static bool AreChosen => AreSavesMoved || Data != UsualData;

    public static string Cache => Path.Combine(Data, "cache");

    public static string Logs => Path.Combine(Data, "log");

    /// <summary>The game's folder in the user's data folder, if he has one.</summary>
    static string? UsualData
    {
        get
        {
            string? shared = Environment.GetEnvironmentVariable("XDG_DATA_HOME");
            if (!Path.IsPathFullyQualified(shared ?? ""))
                shared = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            return shared is { Length: > 0 } ? Path.Combine(shared, "quenvar") : null;
        }
    }

    /// <summary>Creates a folder that only its owner may enter.</summary>
    internal static void Create(string folder)
    {
        if (Directory.Exists(folder)) return;
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
