using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;

namespace PlovikStudio.Utilities.Extensions;

/// <summary>Turns amounts into the texts that the game shows, and names into those that analytics sends.</summary>
public static partial class StringExtensions
{
    const double Thousand = 1_000, Million = 1_000_000;

    /// <summary>For counters: 9999, 12.5K, 1.23M.</summary>
    public static string ToKiloFormat(this int num) => num switch
    {
        <= 9_999 => num.ToString("#0"),
        <= 99_999 => (num / Thousand).ToString("0.##K"),
        <= 999_999 => (num / Thousand).ToString("0.#K"),
        <= 99_999_999 => (num / Million).ToString("0.##M"),
        _ => (num / Million).ToString("0.#M"),
    };

    /// <summary>For prices that drain away: shortened only where next to nothing gets lost, so that every step shows.</summary>
    public static string ToKiloFormat2(this int num) => num switch
    {
        _ when num % 10_000 == 0 => (num / Thousand).ToString("0.##K"),
        <= 99_999 => num.ToString("#0"),
        <= 999_999 => (num / Thousand).ToString("0.#K"),
        <= 99_999_999 => (num / Million).ToString("0.##M"),
        _ => (num / Million).ToString("0.#M"),
    };

    /// <summary>A reward's amount with its unit. Rewards that run out are counted in minutes.</summary>
    public static string GetCurrencyToString(this string? value, RewardType rewardType, bool noDollarIcon = false) => rewardType switch
    {
        RewardType.SuperWorker or RewardType.Hoverboard or RewardType.Broom or RewardType.FlyingCarpet => value + " min",
        RewardType.Diamond or RewardType.Ticket => value ?? "",
        RewardType.Money => noDollarIcon ? value ?? "" : "$" + value,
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
}
