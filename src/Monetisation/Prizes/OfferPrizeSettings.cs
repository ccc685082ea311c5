using System.Diagnostics.CodeAnalysis;
using ZandrelIAP;

namespace _Game.Scripts;

/// <summary>All that offers can give. Start-up lets the configuration change the amounts.</summary>
public sealed class OfferPrizeSettings
{
    /// <summary>The prizes of all offers. Of two with the same key the first one counts.</summary>
    public List<OfferPrize> offerPrizes = [];

    /// <summary>What the store sells, with a product for each variant of an offer.</summary>
    public List<ProductIDContainer> Products =>
        [.. offerPrizes.SelectMany(static prize => new[] { prize.basicProductContainer, prize.noAdsProductContainer }).OfType<ProductIDContainer>()];

    public void ResolveDependencies()
    {
        foreach (var prize in offerPrizes) prize.SetConfigs();
    }

    public OfferPrize Of(string offerKey) => offerPrizes.First(prize => prize.offerKey == offerKey);

    /// <summary>What the store sells for an offer. An offer that nobody knows is an error.</summary>
    public bool TryGetProductID(string offerKey, [NotNullWhen(true)] out string? productId)
    {
        productId = offerPrizes.Find(prize => prize.offerKey == offerKey)?.basicProductContainer?.productId;
        if (productId is null) Log.Error($"OfferPrize not found with key: {offerKey}");
        return productId is not null;
    }

    /// <summary>Logs the keys of all offers and copies them, each on a line of its own. For testers, who propose offers by their keys.</summary>
    public void LogOfferKeys()
    {
        foreach (var prize in offerPrizes) Log.Info(prize.offerKey);
        if (App.Host is { } host) host.Clipboard = string.Concat(offerPrizes.Select(static prize => $"{prize.offerKey}\n"));
    }
}
