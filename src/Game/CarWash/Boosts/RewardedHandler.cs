using Quenvar.Engine;
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Holds the popups of what the car wash offers for watching the card or for tickets.</summary>
public sealed class RewardedHandler : Component, IPopupResolver
{
    public PremiumMachineOfferPopup premiumMachineOfferPopup = null!;

    protected override void OnStart()
    {
        premiumMachineOfferPopup.ResolveDependencies(this);
    }
}
