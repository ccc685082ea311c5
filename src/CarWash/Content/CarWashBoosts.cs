namespace Quenvar.CarWash;

/// <summary>The boosts that appear in the car wash. When they come and how long they work stands in the configuration.</summary>
public static class CarWashBoosts
{
    /// <summary>Notes that tips add to each payment.</summary>
    public const int TipNoteCount = 2;

    /// <summary>What the popup promises of tips.</summary>
    public const string TipPromise = "Two notes on top of every payment";

    static readonly List<CarwashRewardedContainer> Rows = [];

    public static readonly CarwashRewardedContainer
        Potion = Add("potion"), MoneyBag = Add("money_bag"), Drone = Add("drone"), Tips = Add("tips");

    public static readonly CarwashRewardedContainer[] All = [.. Rows];

    static CarwashRewardedContainer Add(string key)
    {
        var row = new CarwashRewardedContainer { eventKey = key, configID = key };
        Rows.Add(row);
        return row;
    }
}
