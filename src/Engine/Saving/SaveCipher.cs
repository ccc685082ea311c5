using System.Security.Cryptography;
using System.Text;

namespace Quenvar.Engine;

/// <summary>
/// Encrypts save files: a mark, the salt, a fresh nonce, the tag, then the encrypted text. Deriving a key takes a tenth of a
/// second, so it happens once a start; the salt of the first file met serves all files written afterwards.
/// </summary>
static class SaveCipher
{
    const int SaltLength = 16, NonceLength = 12, TagLength = 16, KeyLength = 32, KeyRounds = 600_000;

    static readonly Dictionary<(string Password, string Salt), AesGcm> Keys = [];
    static readonly Dictionary<string, byte[]> Salts = [];

    static ReadOnlySpan<byte> Mark => "QSAVE1\0\0"u8;

    static int PlainHeaderLength => Mark.Length + SaltLength;

    static int HeaderLength => PlainHeaderLength + NonceLength + TagLength;

    public static bool IsEncrypted(ReadOnlySpan<byte> file) => file.StartsWith(Mark);

    public static byte[] Encrypt(ReadOnlySpan<byte> text, string password)
    {
        if (!Salts.TryGetValue(password, out byte[]? salt)) salt = RandomNumberGenerator.GetBytes(SaltLength);
        byte[] file = new byte[HeaderLength + text.Length];
        Mark.CopyTo(file);
        salt.CopyTo(file.AsSpan(Mark.Length));
        var nonce = file.AsSpan(PlainHeaderLength, NonceLength);
        RandomNumberGenerator.Fill(nonce);
        var tag = file.AsSpan(PlainHeaderLength + NonceLength, TagLength);
        DeriveKey(password, salt).Encrypt(nonce, text, file.AsSpan(HeaderLength), tag, file.AsSpan(0, PlainHeaderLength));
        return file;
    }

    /// <summary>Gives the text, or throws a <see cref="CryptographicException"/> for a wrong password or a damaged file.</summary>
    public static byte[] Decrypt(byte[] file, string password)
    {
        if (file.Length < HeaderLength) throw new CryptographicException("The file is too short.");
        byte[] text = new byte[file.Length - HeaderLength];
        byte[] salt = file[Mark.Length..PlainHeaderLength];
        var nonce = file.AsSpan(PlainHeaderLength, NonceLength);
        var tag = file.AsSpan(PlainHeaderLength + NonceLength, TagLength);
        DeriveKey(password, salt).Decrypt(nonce, file.AsSpan(HeaderLength), tag, text, file.AsSpan(0, PlainHeaderLength));
        return text;
    }

    static AesGcm DeriveKey(string password, byte[] salt)
    {
        Salts.TryAdd(password, salt);
        var id = (password, Convert.ToHexString(salt));
        if (!Keys.TryGetValue(id, out var key))
        {
            byte[] bytes = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, KeyRounds, HashAlgorithmName.SHA256, KeyLength);
            Keys[id] = key = new(bytes, TagLength);
        }
        return key;
    }
}
