namespace Quenvar.CarWash;

/// <summary>The boosts that appear in the car wash. When they come and how long they work stands in the configuration.</summary>
public sealed class CarWashBoosts
{
    /// <summary>Notes that tips add to each payment.</summary>
    public const int TipNoteCount = 2;

    /// <summary>What the popup promises of tips.</summary>
    public const string TipPromise = "Two notes on top of every payment";

    public readonly CarwashRewardedContainer
        Potion = Make("potion"), MoneyBag = Make("money_bag"), Drone = Make("drone"), Tips = Make("tips");

    public CarwashRewardedContainer[] All => [Potion, MoneyBag, Drone, Tips];

    static CarwashRewardedContainer Make(string key) => new() { eventKey = key, configID = key };
}
