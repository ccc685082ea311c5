namespace Quenvar.Idle;

/// <summary>
/// Announces what the player has just bought for one of his businesses. What was given to him, loaded from a save or set by testers is none of it.
/// </summary>
public static class BusinessPurchases
{
    static BusinessPurchases() => Statics.OnReset(() =>
    {
        onBought = null;
        LastBuildingTime = double.NegativeInfinity;
    });

    /// <summary>Raised with the price and what was bought; null for what makes people better, as that is no object.</summary>
    public static event Action<int, SceneObject?>? onBought;

    /// <summary>When something was bought for the last time that one can see coming, in game time.</summary>
    public static double LastBuildingTime { get; private set; } = double.NegativeInfinity;

    public static void Announce(int price, SceneObject? bought = null)
    {
        if (bought) LastBuildingTime = Clock.GameTime;
        onBought.Raise(price, bought);
    }
}
