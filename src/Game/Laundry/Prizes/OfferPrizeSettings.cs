using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>All that offers can give. Start-up lets the configuration change the amounts.</summary>
public sealed class OfferPrizeSettings
{
    /// <summary>Of two with the same key the first one counts.</summary>
    public List<OfferPrize> offerPrizes = [];

    public void ResolveDependencies()
    {
        foreach (var prize in offerPrizes) prize.SetConfigs();
    }

    /// <summary>What an offer gives. One that nobody knows is an error.</summary>
    public OfferPrize? Find(string offerKey)
    {
        var found = offerPrizes.Find(prize => prize.offerKey == offerKey);
        if (found is null) Log.Error($"OfferPrize not found with key: {offerKey}");
        return found;
    }
}
