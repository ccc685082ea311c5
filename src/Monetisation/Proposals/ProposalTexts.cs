namespace Quenvar.Monetisation;

/// <summary>What windows say that propose something from the store. An offer without words of its own says what it gives.</summary>
public static class ProposalTexts
{
    const string Money = "money", Diamond = "diamond", Ticket = "ticket", Worker = "worker", Time = "card",
        Gift = "gift", Potion = "potion", Star = "star", Drone = "drone";

    static readonly Dictionary<string, Words> OwnWords = new()
    {
        ["c_extra_worker"] = new("TWO MORE HANDS", Icons.Helpers, (Worker, "One for dirty clothes, one for clean"), (Gift, "Beyond the limit"))
        {
            Conditions = [new TargetMapCondition(SceneType.Laundry), new LaundryWorkerCondition()],
        },
        ["ticket_1"] = new("NO WAITING", Icons.Tickets, (Ticket, "Tickets pay for offers at once")),
        ["nc_carwash"] = new("THE CAR WASH", Icons.Car, (Gift, "A business of your own"), (Worker, "Wash, repair and hire")),
        ["no_ads"] = new("NO BREAKS", Icons.Clock, (Time, "No more breaks, for good"), (Gift, "Free offers stay")),
        ["starter_pack"] = new("STARTER PACK", Icons.Cashier,
            (Worker, "Somebody at every barrier"), (Money, "Money to build with"), (Ticket, "Tickets for offers")),
        ["auto_gang"] = new("THE GANG", Icons.Helpers, (Worker, "One more worker of each kind"))
        {
            Conditions = [new CarwashWorkerCondition()],
        },
        ["drone"] = new("OWN DRONE", Icons.Drone, (Drone, "Fetches your money, for good")),
        ["potion_pack_1"] = Potions("SMALL POTION"),
        ["potion_pack_2"] = Potions("POTION"),
        ["potion_pack_3"] = Potions("BIG POTION"),
        ["booster_card_pack"] = new("BOOSTER CARDS", Icons.Star, (Potion, "Potions whenever you like"), (Star, "And tips, too")),
    };

    /// <summary>The icons beside the lines in each business; the first set stands in for the others.</summary>
    public static MapSpriteConnector[] IconSets => [.. Business.All.Select(business => new MapSpriteConnector(business.Type, new()
    {
        [Money] = business.Money.icon!, [Diamond] = Icons.Diamond, [Ticket] = Icons.Ticket, [Worker] = Icons.Washerman,
        [Time] = Icons.Clock, [Gift] = Icons.Gift, [Potion] = Icons.Potion, [Star] = Icons.Star, [Drone] = Icons.Drone,
    }))];

    /// <param name="prize">What a product of the store gives.</param>
    public static ProposePopupBox Of(OfferPrize prize)
    {
        var product = prize.basicProductContainer!;
        var words = OwnWords.GetValueOrDefault(prize.offerKey) ?? new(product.Title.ToUpperInvariant(), PictureOf(prize), [.. Contents(prize)]);
        return new()
        {
            productIDContainer = product,
            header = words.Header,
            icon = words.Icon,
            descriptions = [.. words.Lines.Select(line => new ProposeDescriptionContainer { sprite = line.Icon, text = line.Text })],
            proposalType =
                prize is CarwashOfferPrize ? ProposePopUpSettings.ProposalType.InsideCarwash
                : prize.offerKey == "nc_carwash" ? ProposePopUpSettings.ProposalType.Carwash
                : prize.petId == Pets.Stray.Id ? ProposePopUpSettings.ProposalType.Pet
                : ProposePopUpSettings.ProposalType.Default,
            conditions = words.Conditions,
        };
    }

    static Words Potions(string header) => new(header, Icons.Potion, (Potion, "Run, wash and repair faster"), (Time, "Works on when you come back"));

    static IEnumerable<(string Icon, string Text)> Contents(OfferPrize prize)
    {
        if (prize.isGrantingCostume) yield return (Gift, "A costume of your own");
        if (prize.isBoostingWorker) yield return (Worker, "Faster workers for good, in every business");
        if (prize.laundryMoney > 0) yield return (Money, $"{prize.laundryMoney} money");
        if (prize.diamonds > 0) yield return (Diamond, $"{prize.diamonds} {"diamond".Plural(prize.diamonds)}");
        if (prize.tickets > 0) yield return (Ticket, $"{prize.tickets} {"ticket".Plural(prize.tickets)}");
    }

    static Picture PictureOf(OfferPrize prize) =>
        prize.isBoostingWorker ? Icons.Runner
        : prize.isGrantingCostume ? Icons.Shirt
        : prize.laundryMoney > 0 ? Icons.Gift
        : prize.diamonds > 0 ? Icons.Diamonds
        : prize.tickets > 0 ? Icons.Tickets
        : Icons.Gift;

    sealed record Words(string Header, Picture Icon, params (string Icon, string Text)[] Lines)
    {
        public ProposalRequestCondition[] Conditions { get; init; } = [];
    }
}
