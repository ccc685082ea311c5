namespace Quenvar.Content;

/// <summary>The boosts that appear in the car wash. When they come and how long they work stands in the configuration.</summary>
public static class CarWashBoosts
{
    public static readonly CarwashRewardedContainer
        Potion = Named("potion"), MoneyBag = Named("money_bag"), Drone = Named("drone"), Tips = Named("tips");

    public static readonly CarwashRewardedContainer[] All = [Potion, MoneyBag, Drone, Tips];

    static CarwashRewardedContainer Named(string key) => new() { eventKey = key, configID = key };
}
