/*
 * Chooses between plain and encrypted save files by setting SaveStore.Defaults, so it has to run
 * before anything relies on those defaults. CheckMigration takes the encrypted settings only for
 * an empty store or when LoadData confirms them against the marker file. SaveData then rewrites
 * that marker with the outcome, and LoadData consults it at a later start.
 */
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>Decides at the very start, before anything is loaded, whether save files are encrypted. The choice of the first start stays.</summary>
public static class IdleFileMigration
{
    const string DataKey = "IdleFileVersion", HasEncryption = "FileEncryptionDone", FilePath = "FileMigration", LogPrefix = "**MIGRATION**";

    public static void CheckMigration()
    {
        string password = Quenvar.Game.Settings.Current.SavePassword;
        if (password.Length > 0)
        {
            var encrypted = SaveSettings.Encrypted(password);
            if (SaveStore.IsEmpty || LoadData(encrypted)) SaveStore.Defaults = encrypted;
            else Log.Warning($"{LogPrefix} The save files don't belong to the password that is set, so they are read and written as plain text.");
        }
        try
        {
            SaveData();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{LogPrefix} Writing \"{FilePath}\"");
        }
    }

    /// <summary>Whether files were encrypted with this password so far.</summary>
    static bool LoadData(SaveSettings encrypted)
    {
        try
        {
            // Only the key's presence counts, not its value. A missing key ends here with false;
            // only a SaveException leads on to Restore.
            return SaveStore.Has(HasEncryption, FilePath, encrypted);
        }
        catch (SaveException failure)
        {
            Log.Info($"{LogPrefix} {failure.Message}");
        }
        try
        {
            return SaveStore.Restore(FilePath, encrypted);
        }
        catch (SaveException)
        {
            return false;
        }
    }

    static void SaveData()
    {
        var file = SaveStore.KeepInMemory(FilePath);
        file.Save(DataKey, 0);
        // Records the defaults as they stand, so the choice must be made before.
        file.Save(HasEncryption, SaveStore.Defaults.IsEncrypted);
        file.Write();
    }
}
