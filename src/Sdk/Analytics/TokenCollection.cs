/*
 * Answers token lookups from the one table last handed over, until a reset drops it.
 */
namespace ZandrelSDK.Core.RemoteConfig;

/// <summary>Attribution tokens by store product, as fetched. Never logged.</summary>
public static class TokenCollection
{
    public const string GlobalPurchase = "global_purchase";

    static Dictionary<string, PlatformData>? s_adjustEventTokens;

    static TokenCollection() => Statics.OnReset(() => s_adjustEventTokens = null);

    public static void SetAdjustTokens(Dictionary<string, PlatformData>? tokens) => s_adjustEventTokens = tokens;

    /// <summary>
    /// Gives null while no table is set, and for a product that is missing or has a null entry.
    /// </summary>
    public static string? GetAdjustToken(string productId) => s_adjustEventTokens?.GetValueOrDefault(productId)?.Value;
}
