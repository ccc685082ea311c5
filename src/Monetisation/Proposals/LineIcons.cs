namespace Quenvar.Monetisation;

/// <summary>Names of the icons beside the lines of a proposal, as the configuration writes them, too.</summary>
public static class LineIcons
{
    public const string Money = "money", Diamond = "diamond", Ticket = "ticket", Worker = "worker", Time = "card",
        Gift = "gift", Potion = "potion", Star = "star", Drone = "drone";

    /// <summary>The icons in each business, which has money of its own; the first set stands in for the others.</summary>
    public static MapSpriteConnector[] Sets => [.. Business.All.Select(business => new MapSpriteConnector(business.Type, new()
    {
        [Money] = business.Money.icon!, [Diamond] = Icons.Diamond, [Ticket] = Icons.Ticket, [Worker] = Icons.Washerman,
        [Time] = Icons.Clock, [Gift] = Icons.Gift, [Potion] = Icons.Potion, [Star] = Icons.Star, [Drone] = Icons.Drone,
    }))];
}
