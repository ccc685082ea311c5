using System.Diagnostics.CodeAnalysis;

namespace _Game.Scripts;

/// <summary>All that offers can give. Start-up lets the configuration change the amounts.</summary>
public sealed class OfferPrizeSettings
{
    /// <summary>The prizes of all offers. Of two with the same key the first one counts.</summary>
    public List<OfferPrize> offerPrizes = [];

    public void ResolveDependencies()
    {
        foreach (var prize in offerPrizes) prize.SetConfigs();
    }

    /// <summary>What the store sells for an offer. An offer that nobody knows is an error.</summary>
    public bool TryGetProductID(string offerKey, [NotNullWhen(true)] out string? productId)
    {
        productId = offerPrizes.Find(prize => prize.offerKey == offerKey)?.basicProductContainer?.productId;
        if (productId is null) Log.Error($"OfferPrize not found with key: {offerKey}");
        return productId is not null;
    }
}
