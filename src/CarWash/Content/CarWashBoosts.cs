namespace Quenvar.CarWash;

/// <summary>The boosts that appear in the car wash. When they come and how long they work each visit reads anew.</summary>
public sealed class CarWashBoosts
{
    /// <summary>Notes that tips add to each payment.</summary>
    public const int TipNoteCount = 2;

    /// <summary>What the popup promises of tips.</summary>
    public const string TipPromise = "Two notes on top of every payment";

    /// <summary>All boosts. Each joins when it is made.</summary>
    public readonly List<CarwashRewardedContainer> All = [];

    public readonly CarwashRewardedContainer Potion, MoneyBag, Drone, Tips;

    public CarWashBoosts()
    {
        Potion = Add("potion");
        MoneyBag = Add("money_bag");
        Drone = Add("drone");
        Tips = Add("tips");
    }

    CarwashRewardedContainer Add(string key)
    {
        var row = new CarwashRewardedContainer { eventKey = key, configID = key };
        All.Add(row);
        return row;
    }
}
