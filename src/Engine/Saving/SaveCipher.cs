using System.Security.Cryptography;
using System.Text;

namespace Quenvar.Engine;

/// <summary>
/// Encrypts save files: a mark, the salt, a fresh nonce, the tag, then the encrypted text. Deriving a key takes a tenth of a
/// second, so it happens once a start; the salt of the first file met serves all files written afterwards.
/// </summary>
static class SaveCipher
{
    const int SaltLength = 16, NonceLength = 12, TagLength = 16, Rounds = 600_000;

    static readonly Dictionary<(string Password, string Salt), AesGcm> Keys = [];
    static readonly Dictionary<string, byte[]> Salts = [];

    static ReadOnlySpan<byte> Mark => "QSAVE1\0\0"u8;

    static int HeaderLength => Mark.Length + SaltLength + NonceLength + TagLength;

    public static bool IsEncrypted(ReadOnlySpan<byte> file) => file.StartsWith(Mark);

    public static byte[] Encrypt(ReadOnlySpan<byte> text, string password)
    {
        if (!Salts.TryGetValue(password, out byte[]? salt)) salt = RandomNumberGenerator.GetBytes(SaltLength);
        byte[] file = new byte[HeaderLength + text.Length];
        Mark.CopyTo(file);
        salt.CopyTo(file.AsSpan(Mark.Length));
        var (nonce, tag, body) = Parts(file);
        RandomNumberGenerator.Fill(nonce);
        Key(password, salt).Encrypt(nonce, text, body, tag, file.AsSpan(0, Mark.Length + SaltLength));
        return file;
    }

    /// <summary>Gives the text, or throws a <see cref="CryptographicException"/> for a wrong password or a damaged file.</summary>
    public static byte[] Decrypt(byte[] file, string password)
    {
        if (file.Length < HeaderLength) throw new CryptographicException("The file is too short.");
        var (nonce, tag, body) = Parts(file);
        byte[] text = new byte[body.Length];
        byte[] salt = file.AsSpan(Mark.Length, SaltLength).ToArray();
        Key(password, salt).Decrypt(nonce, body, tag, text, file.AsSpan(0, Mark.Length + SaltLength));
        return text;
    }

    static Split Parts(byte[] file)
    {
        var rest = file.AsSpan(Mark.Length + SaltLength);
        return new(rest[..NonceLength], rest.Slice(NonceLength, TagLength), rest[(NonceLength + TagLength)..]);
    }

    static AesGcm Key(string password, byte[] salt)
    {
        Salts.TryAdd(password, salt);
        var id = (password, Convert.ToHexString(salt));
        if (!Keys.TryGetValue(id, out var key))
        {
            byte[] bytes = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(password), salt, Rounds, HashAlgorithmName.SHA256, 32);
            Keys[id] = key = new(bytes, TagLength);
        }
        return key;
    }

    readonly ref struct Split(Span<byte> nonce, Span<byte> tag, Span<byte> body)
    {
        readonly Span<byte> _nonce = nonce, _tag = tag, _body = body;

        public void Deconstruct(out Span<byte> nonce, out Span<byte> tag, out Span<byte> body) => (nonce, tag, body) = (_nonce, _tag, _body);
    }
}
