namespace _Game.Scripts;

/// <summary>Offers the better machine of a washing bay, once and for good. Resolved by its bay, which then may have that machine already.</summary>
public class PremiumMachineOffer : Component, IRewardedEffect, IUniqueKeyContainer
{
    /// <summary>Name of the offer in analytics.</summary>
    public string eventKey = "premium_machine";

    public PremiumMachineOfferZone offerZone = null!;

    /// <summary>The popup of the offer, which all bays share.</summary>
    public PremiumMachineOfferPopup popup = null!;

    public ParticleEmitter premiumMachineParticle = null!;

    CarWashingService _carWashingService = null!;

    public int TicketCost => 1;
    public string ClaimType { get; set; } = "";
    public string UniqueID => _carWashingService.UniqueID + "_machine_offer";
    public IRewardedPopup RewardedPopup => popup;

    SavedValue<bool> SavedClaim => new(UniqueID, false);

    public void ResolveDependencies(CarWashingService service)
    {
        _carWashingService = service;
        offerZone.ResolveDependencies(this);
        offerZone.HideZone(offerZone.Object);
        if (SavedClaim.Load()) service.SetPremiumMachineActive();
        else if (service.IsServiceUnlocked) offerZone.Object.Active = true;
        else WaitForService(service);
    }

    public void OpenPopup() => popup.Open(this);

    public void ActivateEffect()
    {
        _carWashingService.SetPremiumMachineActive();
        SavedClaim.SaveWithWallet(true);
        premiumMachineParticle.Play();
        offerZone.TweenClosed();
    }

    public void SendClaimedEvent() => CarWashReports.SendOfferClaimed(eventKey, ClaimType);

    public void SendSkipEvent() => CarWashReports.SendOfferSkipped(eventKey);

    protected virtual void WaitForService(CarWashingService service) => service.onServiceUnlocked += _ => ActivateOfferZone();

    protected void ActivateOfferZone()
    {
        offerZone.TweenOpen();
        CarWashReports.SendOfferShown(eventKey);
    }
}
