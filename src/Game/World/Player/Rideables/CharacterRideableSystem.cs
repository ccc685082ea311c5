using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Keeps what the player can ride, hidden until his brain shows it.</summary>
public sealed class CharacterRideableSystem : Component
{
    public Dictionary<RewardOfferType, Rideable> rideables = [];

    public void SetActiveItems(bool isActive)
    {
        foreach (var rideable in rideables.Values) rideable.prop.Active = isActive;
    }

    /// <summary>Null for a kind that there isn't.</summary>
    public Rideable? ShowBy(RewardOfferType type, bool isShown)
    {
        var rideable = rideables.GetValueOrDefault(type);
        rideable?.Show(isShown);
        return rideable;
    }

    protected override void OnCreate()
    {
        foreach (var (type, rideable) in rideables) rideable.type = type;
        SetActiveItems(false);
    }
}
