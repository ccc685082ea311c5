namespace PlovikStudio.ArcadeIdleSystem.Configs;

/// <summary>Decides at the very start, before anything is loaded, whether save files are encrypted. The choice of the first start stays.</summary>
public static class IdleFileMigration
{
    const string VersionKey = "IdleFileVersion", IsEncryptedKey = "FileEncryptionDone", FilePath = "FileMigration", LogPrefix = "**MIGRATION**";

    /// <summary>
    /// Settles whether save files are encrypted.
    /// False if there is an encrypted game that the password doesn't open: then nothing was touched, and nothing may be.
    /// </summary>
    public static bool CheckMigration()
    {
        string password = Quenvar.Common.Settings.Current.SavePassword;
        bool isLocked = SaveStore.IsLocked(SaveEncryption.Plain);
        if (password.Length > 0)
        {
            var encrypted = SaveEncryption.Encrypted(password);
            bool opensLockedGame = isLocked && !SaveStore.IsLocked(encrypted);
            if (SaveStore.IsEmpty || TryOpen(encrypted) || opensLockedGame) SaveStore.DefaultEncryption = encrypted;
            else if (!isLocked) Log.Warning($"{LogPrefix} The game began without a password, so it is read and written as plain text.");
        }
        if (isLocked && !SaveStore.DefaultEncryption.IsEncrypted) return false;
        try
        {
            WriteChoice();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"{LogPrefix} Writing \"{FilePath}\"");
        }
        return true;
    }

    /// <summary>Whether files were encrypted with this password so far.</summary>
    static bool TryOpen(SaveEncryption encrypted)
    {
        try
        {
            return SaveStore.Has(IsEncryptedKey, FilePath, encrypted);
        }
        catch (SaveException failure)
        {
            Log.Info($"{LogPrefix} {failure.Message}");
        }
        try
        {
            return SaveStore.TryRestoreBackup(FilePath, encrypted);
        }
        catch (SaveException)
        {
            return false;
        }
    }

    static void WriteChoice()
    {
        var file = SaveStore.KeepInMemory(FilePath);
        file.Save(VersionKey, 0);
        file.Save(IsEncryptedKey, SaveStore.DefaultEncryption.IsEncrypted);
        file.Write();
    }
}
