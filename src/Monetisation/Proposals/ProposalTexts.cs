/*
 * Builds the row of content for a proposal window from a store offer and its prize. Of takes the
 * offer's own words or makes some from its title, a picture and the extras, then adds the prize's
 * amounts.
 */
namespace Quenvar.Monetisation;

/// <summary>Writes what windows say that propose something from the store: the offer's own words, if it has any, and how much it gives.</summary>
public static class ProposalTexts
{
    /// <param name="offer">Something that the store sells.</param>
    /// <param name="prize">What it gives in this game.</param>
    public static ProposePopupBox Of(ShopOffer offer, OfferPrize prize)
    {
        var words = offer.Words ?? new(offer.Title.ToUpperInvariant(), PictureOf(prize), [.. Extras(prize)]);
        // Amounts follow the offer's own lines too, so an amount named there as well appears
        // twice. Icons stay names here; the window's layout looks up the pictures.
        return new()
        {
            productIDContainer = prize.basicProductContainer!,
            header = words.Header,
            icon = words.Icon,
            descriptions =
            [
                .. from line in words.Lines.Concat(Amounts(prize)) select new ProposeDescriptionContainer { sprite = line.Icon, text = line.Text },
            ],
            proposalType = offer.ProposalWindow,
            conditions = offer.Conditions,
        };
    }

    static IEnumerable<(string Icon, string Text)> Extras(OfferPrize prize)
    {
        if (prize.isGrantingCostume) yield return (LineIcons.Gift, "A costume of your own");
        if (prize.isBoostingWorker) yield return (LineIcons.Worker, "Faster workers for good, in every business");
    }

    /// <summary>
    /// An amount of zero gets no line: money 0, diamonds 1 and tickets 3 give a diamond line, then
    /// a ticket line.
    /// </summary>
    static IEnumerable<(string Icon, string Text)> Amounts(OfferPrize prize)
    {
        var (money, diamonds, tickets) = prize.Amounts;
        if (money > 0) yield return (LineIcons.Money, Currency.Write(money));
        if (diamonds > 0) yield return (LineIcons.Diamond, $"{diamonds} {"diamond".Plural(diamonds)}");
        if (tickets > 0) yield return (LineIcons.Ticket, $"{tickets} {"ticket".Plural(tickets)}");
    }

    /// <summary>
    /// The first match wins, so a prize with both a worker boost and diamonds shows the runner.
    /// </summary>
    static Picture PictureOf(OfferPrize prize) =>
        prize.isBoostingWorker ? Icons.Runner
        : prize.isGrantingCostume ? Icons.Shirt
        : prize.laundryMoney > 0 ? Icons.Gift
        : prize.diamonds > 0 ? Icons.Diamonds
        : prize.tickets > 0 ? Icons.Tickets
        : Icons.Gift;
}
