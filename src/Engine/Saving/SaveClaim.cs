namespace Quenvar.Engine;

/// <summary>
/// Keeps the folder of saves for this program until it ends, in whatever way:
/// the system itself lets go of the file. Where files can't be locked everybody may have the folder.
/// </summary>
static class SaveClaim
{
    const string FileName = "in-use.lock";

    /// <summary>What the systems call a file that another program has locked.</summary>
    const int WouldBlockError = 11, WouldBlockErrorOnMac = 35, SharingViolationError = unchecked((int)0x80070020);

    static FileStream? s_file;

    /// <summary>The claimed folder; null until there is one.</summary>
    public static string? Folder => Path.GetDirectoryName(s_file?.Name);

    /// <summary>Whether somebody has deleted the claimed folder.</summary>
    public static bool HasVanished => s_file is not null && !File.Exists(s_file.Name);

    public static bool IsClaimFile(string name) => name == FileName;

    /// <summary>Claims a folder; false if another program has it. First finishes the writes that an earlier program didn't come to finish.</summary>
    public static bool TryTake(string folder)
    {
        try
        {
            Folders.Create(folder);
            s_file = new(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            AtomicFiles.FinishWrites(folder);
        }
        catch (IOException failure) when (failure.HResult is WouldBlockError or WouldBlockErrorOnMac or SharingViolationError)
        {
            return false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{folder} can't be kept from other games: {failure.Message}");
        }
        return true;
    }

    public static void Release()
    {
        s_file?.Dispose();
        s_file = null;
    }
}
