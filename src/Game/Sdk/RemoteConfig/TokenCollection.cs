/*
 * Keeps one replaceable token table in static state, which the hook given to Statics.OnReset
 * clears; with no table, or no entry for the product, a lookup gives null.
 */
namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>Attribution tokens by store product, as fetched. Never logged.</summary>
public static class TokenCollection
{
    public const string GlobalPurchase = "global_purchase";

    static Dictionary<string, PlatformData>? AdjustEventTokens;

    static TokenCollection() => Statics.OnReset(() => AdjustEventTokens = null);

    public static void SetAdjustTokens(Dictionary<string, PlatformData>? tokens) => AdjustEventTokens = tokens;

    public static string? GetAdjustToken(string productId) => AdjustEventTokens?.GetValueOrDefault(productId)?.Value;
}
