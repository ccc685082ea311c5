namespace _Game.Scripts;

/// <summary>Keeps what the player can ride, hidden until his brain shows it.</summary>
public sealed class CharacterRideableSystem : Component
{
    public Dictionary<RewardOfferType, Rideable> rideables = [];

    public void SetActiveItems(bool isActive)
    {
        foreach (var rideable in rideables.Values) rideable.prop.Active = isActive;
    }

    /// <summary>Shows or hides a ride and returns it; null for a kind that there isn't. The action runs once the ride stands there.</summary>
    public Rideable? ShowBy(RewardOfferType type, bool isShown, Action? onComplete = null) =>
        rideables.GetValueOrDefault(type)?.Show(isShown, onComplete);

    protected override void OnCreate() => SetActiveItems(false);
}
