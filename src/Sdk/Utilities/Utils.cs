/*
 * Gives the service layer its time stamps, facts about the device, request signatures and lenient
 * access to maps of loosely typed values. The time stamps go through Now, which reads the clock on
 * each call, so two readings may differ. The typed getters look their key up through Find, the
 * numeric ones by way of ParseNumber, and return the caller's fallback when the value is missing
 * or does not fit. Nothing here keeps state between calls.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace ZandrelSDK;

/// <summary>Time stamps, signatures and loosely typed maps.</summary>
public static class Utils
{
    /// <summary>
    /// Searched as plain text, which works because the codes are two letters long and parted by
    /// spaces; keep both when adding one. "pt" is found and kept, "hi" is not and becomes "en".
    /// </summary>
    const string KnownLanguages = "af ar bg ca cs da de el es et eu fi fo fr hu is it ja ko lt lv nl pl pt ro ru sk sl sv th tr uk vi zh";

    public static long TimestampSeconds => Now.ToUnixTimeSeconds();

    public static long TimestampMilliseconds => Now.ToUnixTimeMilliseconds();

    public static long TimestampMicroseconds => Now.ToUnixTimeMicroseconds();

    public static float RealTimeSinceStartup => (float)Clock.RealTime;

    /// <summary>The player's language in two letters, as the server knows them. Whoever speaks something else counts as English.</summary>
    public static string LanguageCode => CultureInfo.InstalledUICulture.TwoLetterISOLanguageName switch
    {
        "be" => "by",
        "he" => "iw",
        "id" => "in",
        "nb" or "nn" => "no",
        "bs" or "hr" or "sr" => "sh",
        var code => KnownLanguages.Contains(code) ? code : "en",
    };

    public static string DeviceCpuArch => RuntimeInformation.ProcessArchitecture switch
    {
        Architecture.Arm64 => "ARM64", Architecture.Arm => "ARM", Architecture.X86 => "x86", _ => "x86_64",
    };

    static DateTimeOffset Now => new(Clock.Now);

    /// <summary>
    /// The number holds the kind of the date, local or UTC, besides its ticks, so
    /// DateTime.FromBinary can restore it.
    /// </summary>
    public static string NowToBinaryString() => $"{Clock.Now.ToBinary()}";

    /// <summary>
    /// Cuts off the fraction: 1999 milliseconds are 1 second.
    /// </summary>
    public static long ToSeconds(long milliseconds) => milliseconds / 1000;

    /// <summary>The signature of a request: HMAC-SHA256 in lower-case hexadecimal digits.</summary>
    public static string GenerateHash(string data, string secretKey) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secretKey), Encoding.UTF8.GetBytes(data)));

    public static string ReplaceEscapeCharsForUrl(string text) => Uri.EscapeDataString(text);

    public static string ToTimeAgo(DateTime time)
    {
        var span = Now.UtcDateTime - time.ToUniversalTime();
        // The arms must stay in order from short to long. Each relies on those above it: Minutes
        // is the whole span only because an hour or more goes further down. Months count 30 days
        // and years 365, so 364 days give "12 months ago" and 400 days "1 years ago".
        return span switch
        {
            { TotalSeconds: < 60 } => $"{span.Seconds} seconds ago",
            { TotalMinutes: < 60 } => $"{span.Minutes} minutes ago",
            { TotalHours: < 24 } => $"{span.Hours} hours ago",
            { TotalDays: < 30 } => $"{span.Days} days ago",
            { TotalDays: < 365 } => $"{(int)(span.TotalDays / 30)} months ago",
            _ => $"{(int)(span.TotalDays / 365)} years ago",
        };
    }

    /// <summary>Reads a date; an empty text gives the first of all dates.</summary>
    public static DateTime Parse(string? date) => string.IsNullOrEmpty(date) ? DateTime.MinValue : DateTime.Parse(date, CultureInfo.InvariantCulture);

    public static void ThrowIfEmptyOrNull(string? text)
    {
        // A text of blanks alone passes.
        if (string.IsNullOrEmpty(text)) throw new ArgumentException("Value is empty or null!");
    }

    /// <summary>
    /// A null gives an empty text, and numbers get a decimal point whatever the player's culture.
    /// </summary>
    public static string InvariantCultureToString(object? value) => string.Create(CultureInfo.InvariantCulture, $"{value}");

    public static string GetStringFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, string fallback = "") =>
        Find(map, key)?.ToString() ?? fallback;

    public static IReadOnlyDictionary<string, object?>? GetDictionaryFromDictionary(
        IReadOnlyDictionary<string, object?>? map, string key, IReadOnlyDictionary<string, object?>? fallback = null) =>
        Find(map, key) as IReadOnlyDictionary<string, object?> ?? fallback;

    /// <summary>
    /// The value must itself be a List of objects; an array or a list of another type gives the
    /// fallback.
    /// </summary>
    public static List<object?>? GetListFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, List<object?>? fallback = null) =>
        Find(map, key) as List<object?> ?? fallback;

    /// <summary>
    /// Goes by the value's text, so a bool and the text "true" both work, while the number 1 gives
    /// the fallback.
    /// </summary>
    public static bool GetBoolFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, bool fallback = false) =>
        bool.TryParse(Find(map, key)?.ToString(), out bool value) ? value : fallback;

    public static int GetIntFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, int fallback = 0) =>
        ParseNumber(map, key, fallback);

    public static long GetLongFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, long fallback = 0) =>
        ParseNumber(map, key, fallback);

    public static float GetFloatFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, float fallback = 0) =>
        ParseNumber(map, key, fallback);

    /// <summary>
    /// The type is named because the int fallback would otherwise make this parse an int, and 2.5
    /// would be refused.
    /// </summary>
    public static double GetDoubleFromDictionary(IReadOnlyDictionary<string, object?>? map, string key, int fallback = 0) =>
        ParseNumber<double>(map, key, fallback);

    static object? Find(IReadOnlyDictionary<string, object?>? map, string key) => map?.GetValueOrDefault(key);

    /// <summary>
    /// Going through text lets numbers of any type and numeric texts serve alike. For an int, 2.0
    /// gives 2, but 2.5 and 3000000000 give the fallback, as does a null, whose text is empty.
    /// </summary>
    static T ParseNumber<T>(IReadOnlyDictionary<string, object?>? map, string key, T fallback) where T : INumber<T> =>
        T.TryParse(InvariantCultureToString(Find(map, key)), NumberStyles.Any, CultureInfo.InvariantCulture, out var value) ? value : fallback;
}
