namespace Quenvar.Monetisation;

/// <summary>Writes what windows say that propose something from the store. An offer without words of its own says what it gives.</summary>
public static class ProposalTexts
{
    /// <param name="offer">Something that the store sells.</param>
    /// <param name="prize">What it gives in this game.</param>
    public static ProposePopupBox Of(ShopOffer offer, OfferPrize prize)
    {
        var words = offer.Words ?? new(offer.Title.ToUpperInvariant(), PictureOf(prize), [.. Contents(prize)]);
        return new()
        {
            productIDContainer = prize.basicProductContainer!,
            header = words.Header,
            icon = words.Icon,
            descriptions = [.. words.Lines.Select(line => new ProposeDescriptionContainer { sprite = line.Icon, text = line.Text })],
            proposalType = offer.ProposalWindow,
            conditions = offer.Conditions,
        };
    }

    static IEnumerable<(string Icon, string Text)> Contents(OfferPrize prize)
    {
        if (prize.isGrantingCostume) yield return (LineIcons.Gift, "A costume of your own");
        if (prize.isBoostingWorker) yield return (LineIcons.Worker, "Faster workers for good, in every business");
        if (prize.laundryMoney > 0) yield return (LineIcons.Money, $"{prize.laundryMoney} money");
        if (prize.diamonds > 0) yield return (LineIcons.Diamond, $"{prize.diamonds} {"diamond".Plural(prize.diamonds)}");
        if (prize.tickets > 0) yield return (LineIcons.Ticket, $"{prize.tickets} {"ticket".Plural(prize.tickets)}");
    }

    static Picture PictureOf(OfferPrize prize) =>
        prize.isBoostingWorker ? Icons.Runner
        : prize.isGrantingCostume ? Icons.Shirt
        : prize.laundryMoney > 0 ? Icons.Gift
        : prize.diamonds > 0 ? Icons.Diamonds
        : prize.tickets > 0 ? Icons.Tickets
        : Icons.Gift;
}
