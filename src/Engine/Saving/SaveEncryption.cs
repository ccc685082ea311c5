namespace Quenvar.Engine;

/// <summary>How a save file is written: as plain text or encrypted with a password.</summary>
public sealed class SaveEncryption
{
    SaveEncryption(string? password) => Password = password;

    public static SaveEncryption Plain { get; } = new(null);

    public bool IsEncrypted => Password is not null;

    internal string? Password { get; }

    public static SaveEncryption Encrypted(string password) => new(password);
}
