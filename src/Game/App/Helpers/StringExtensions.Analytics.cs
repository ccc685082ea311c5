/*
 * Shortens words in analytics event names by running a name through a fixed table of replacements.
 * The four event methods differ only in the table they hand to Shorten, which applies its pairs
 * from first to last through ReplaceShort. A pair works on the result of the pairs before it, so a
 * new entry can also hit text that an earlier one produced.
 */
namespace PlovikStudio.Utilities.Extensions;

// Event names have a greatest length, so long words are shortened. The order counts: "female" goes before "male".
public static partial class StringExtensions
{
    static readonly (string Word, string Short)[] InventoryWords =
    [
        ("inventory_button", "ib"), ("character", "Chr"), ("main", "Mn"), ("black", "Blck"), ("stickman", "Sckmn"), ("female", "fml"),
        ("male", "ml"), ("currency", "crncy"), ("diamond", "dmd"), ("rewarded", "rwr"), ("select", "slc"), ("laundry", "lnd"),
        ("orange", "orng"), ("accessories", "acsry"), ("hawaiinecklace", "hwainck"), ("sunglasses", "sngls"), ("hat", "ht"),
        ("sailor", "slr"), ("halloween", "hlw"), ("pants", "pnts"),
    ];

    /// <summary>
    /// "currency" becomes "crny" here but "crncy" in InventoryWords, so sharing one table would
    /// change event names.
    /// </summary>
    static readonly (string Word, string Short)[] CarpetWords = [("worker", "wrkr"), ("capacity", "cpc"), ("currency", "crny")];
    static readonly (string Word, string Short)[] RewardedWords = [("carpet", "crp"), ("speed", "spd"), ("boost", "bst")];

    static readonly (string Word, string Short)[] TournamentWords =
        [("nolevel", "no_level"), ("success", "scs"), ("tournament_button", "t_btn")];

    public static string AbInventoryEvent(this string text) => Shorten(text, InventoryWords);

    public static string AbCarpetEvent(this string text) => Shorten(text, CarpetWords);

    public static string AbRewardedEvent(this string text) => Shorten(text, RewardedWords);

    public static string AbTournamentEvent(this string text) => Shorten(text, TournamentWords);

    public static string ReplaceShort(this string text, string oldPart, string newPart, out string result) =>
        result = text.Replace(oldPart, newPart);

    static string Shorten(string text, (string Word, string Short)[] words)
    {
        // Matching is case-sensitive and also hits parts of words. "inventory_button_female_hat"
        // turns into "ib_female_hat", then "ib_fml_hat", then "ib_fml_ht".
        foreach (var (word, replacement) in words) text.ReplaceShort(word, replacement, out text);
        return text;
    }
}
