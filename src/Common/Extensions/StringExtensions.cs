using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace PlovikStudio.Utilities.Extensions;

/// <summary>Turns amounts into the texts that the game shows, and names into those that analytics sends.</summary>
public static partial class StringExtensions
{
    const double Thousand = 1_000, Million = 1_000_000;

    const string LettersAndDigits = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    static readonly (string Word, string Short)[] InventoryWords =
    [
        ("inventory_button", "ib"), ("character", "Chr"), ("main", "Mn"), ("black", "Blck"), ("stickman", "Sckmn"), ("female", "fml"),
        ("male", "ml"), ("currency", "crncy"), ("diamond", "dmd"), ("rewarded", "rwr"), ("select", "slc"), ("laundry", "lnd"),
        ("orange", "orng"), ("accessories", "acsry"), ("hawaiinecklace", "hwainck"), ("sunglasses", "sngls"), ("hat", "ht"),
        ("sailor", "slr"), ("halloween", "hlw"), ("pants", "pnts"),
    ];

    static readonly (string Word, string Short)[] CarpetWords = [("worker", "wrkr"), ("capacity", "cpc"), ("currency", "crny")];
    static readonly (string Word, string Short)[] RewardedWords = [("carpet", "crp"), ("speed", "spd"), ("boost", "bst")];

    static readonly (string Word, string Short)[] TournamentWords = [("nolevel", "no_level"), ("success", "scs"), ("tournament_button", "t_btn")];

    /// <summary>A number for counters: 9999, 12.5K, 1.23M.</summary>
    public static string ToKiloFormat(this int number) => number switch
    {
        <= 9_999 => number.ToString("#0"),
        <= 99_999 => (number / Thousand).ToString("0.##K"),
        <= 999_999 => (number / Thousand).ToString("0.#K"),
        <= 99_999_999 => (number / Million).ToString("0.##M"),
        _ => (number / Million).ToString("0.#M"),
    };

    /// <summary>A price that drains away, shortened only where next to nothing gets lost, so that every step shows.</summary>
    public static string ToKiloFormat2(this int number) => number switch
    {
        _ when number % 10_000 == 0 => (number / Thousand).ToString("0.##K"),
        <= 99_999 => number.ToString("#0"),
        <= 999_999 => (number / Thousand).ToString("0.#K"),
        <= 99_999_999 => (number / Million).ToString("0.##M"),
        _ => (number / Million).ToString("0.#M"),
    };

    /// <summary>The word for one thing or for several.</summary>
    public static string Plural(this string noun, int amount) => amount == 1 ? noun : noun + (char.IsUpper(noun[^1]) ? 'S' : 's');

    /// <summary>A reward's amount with its unit. Rewards that run out are counted in minutes.</summary>
    public static string GetCurrencyToString(this string? value, RewardType rewardType, bool noDollarIcon = false) => rewardType switch
    {
        RewardType.SuperWorker or RewardType.Hoverboard or RewardType.Broom or RewardType.FlyingCarpet => value + " min",
        RewardType.Diamond or RewardType.Ticket => value ?? "",
        RewardType.Money => noDollarIcon ? value ?? "" : Currency.Write(value),
        _ => "NaN",
    };

    public static string ConvertUpgradeToString(this CharacterLevelUpgradeType type) => type switch
    {
        CharacterLevelUpgradeType.CollectCapacity => "collect_capacity",
        CharacterLevelUpgradeType.MovementSpeed => "movement_speed",
        CharacterLevelUpgradeType.StackDuration => "stack_duration",
        _ => "error",
    };

    /// <summary>Whether a is a later version than b. Only the first three numbers count, and only those that both have.</summary>
    public static bool IsBiggerSemantic(this string a, string b)
    {
        var (first, second) = (a.ToVersionIntegerList(), b.ToVersionIntegerList());
        for (int i = 0; i < Math.Min(3, Math.Min(first.Count, second.Count)); i++)
            if (first[i] != second[i]) return first[i] > second[i];
        return false;
    }

    /// <summary>The numbers between the dots; what is no number is left out.</summary>
    public static List<int> ToVersionIntegerList(this string version)
    {
        var numbers = new List<int>();
        foreach (string part in version.Split('.'))
            if (int.TryParse(part, out int number)) numbers.Add(number);
        return numbers;
    }

    public static string RemoveSpace(this string text) => text.Replace(" ", "");

    public static string RemoveDiacritics(this string text)
    {
        var plain = new StringBuilder(text.Length);
        foreach (char letter in text.Normalize(NormalizationForm.FormD))
            if (CharUnicodeInfo.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark) plain.Append(letter);
        return plain.ToString().Normalize(NormalizationForm.FormC);
    }

    public static string? Truncate(this string? text, int maxLength) => text is null || text.Length <= maxLength ? text : text[..maxLength];

    /// <summary>What stands between two anchors; a missing anchor means the start or the end of the text.</summary>
    public static string Substring(
        this string text, string? from = null, string? until = null, StringComparison comparison = StringComparison.InvariantCulture)
    {
        int start = 0, end = text.Length;
        if (!string.IsNullOrEmpty(from))
        {
            int found = text.IndexOf(from, comparison);
            if (found < 0) throw new ArgumentException("from: Failed to find an instance of the first anchor");
            start = found + from.Length;
        }
        if (!string.IsNullOrEmpty(until))
        {
            end = text.IndexOf(until, start, comparison);
            if (end < 0) throw new ArgumentException("until: Failed to find an instance of the last anchor");
        }
        return text[start..end];
    }

    /// <summary>Removes what stands between each pair of these tags, but keeps the tags.</summary>
    public static string RemoveBetween(this string text, string startTag, string endTag) =>
        Regex.Replace(text, Regex.Escape(startTag) + "(.*?)" + Regex.Escape(endTag), _ => startTag + endTag, RegexOptions.RightToLeft);

    public static string RandomString(int length) => new(new Random().GetItems<char>(LettersAndDigits, length));

    /// <summary>Fills "{Member}" and "{Member:format}" with what the object holds under that name. Unknown names stay as they are.</summary>
    public static string ToString(this object source, string template, IFormatProvider? provider) =>
        PlaceholderPattern().Replace(template, placeholder =>
        {
            string[] parts = placeholder.Groups[1].Value.Split(':', 2);
            var type = source.GetType();
            object? value;
            if (type.GetProperty(parts[0]) is { } property) value = property.GetValue(source);
            else if (type.GetField(parts[0]) is { } field) value = field.GetValue(source);
            else return placeholder.Value;
            return (parts.Length > 1 && value is IFormattable number ? number.ToString(parts[1], provider) : value?.ToString()) ?? "";
        });

    public static string AbInventoryEvent(this string text) => Shorten(text, InventoryWords);

    public static string AbCarpetEvent(this string text) => Shorten(text, CarpetWords);

    public static string AbRewardedEvent(this string text) => Shorten(text, RewardedWords);

    public static string AbTournamentEvent(this string text) => Shorten(text, TournamentWords);

    public static string ReplaceShort(this string text, string oldPart, string newPart, out string result) =>
        result = text.Replace(oldPart, newPart);

    [GeneratedRegex("{([^}]+)}")]
    private static partial Regex PlaceholderPattern();

    static string Shorten(string text, (string Word, string Short)[] words)
    {
        foreach (var (word, replacement) in words) text.ReplaceShort(word, replacement, out text);
        return text;
    }
}
