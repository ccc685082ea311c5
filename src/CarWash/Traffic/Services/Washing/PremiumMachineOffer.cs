namespace _Game.Scripts;

/// <summary>Offers the better machine of a washing bay, once and for good. Resolved by its bay, which then may have that machine already.</summary>
public class PremiumMachineOffer : Component, IRewardedEffect, IUniqueKeyContainer
{
    /// <summary>Its name in analytics.</summary>
    public string eventKey = "premium_machine";

    public PremiumMachineOfferZone offerZone = null!;
    public ParticleBurst premiumMachineParticle = null!;

    CarWashingService _carWashingService = null!;

    public int TicketCost => 1;
    public string ClaimType { get; set; } = "";
    public string UniqueID => _carWashingService.UniqueID + "_machine_offer";
    IRewardedPopup IRewardedEffect.RewardedPopup => RewardedPopup;
    public PremiumMachineOfferPopup RewardedPopup => CarWashSceneController.Current.RewardedHandler.premiumMachineOfferPopup;

    public void ResolveDependencies(CarWashingService service)
    {
        _carWashingService = service;
        offerZone.ResolveDependencies(this);
        offerZone.HideZone(offerZone.Object);
        if (ActivityTracker.Current.Load(UniqueID, false)) service.SetPremiumMachineActive();
        else if (service.IsServiceUnlocked) offerZone.Object.Active = true;
        else WaitForService(service);
    }

    public void OpenPopup() => RewardedPopup.Open(this);

    public void ActivateEffect()
    {
        _carWashingService.SetPremiumMachineActive();
        ActivityTracker.Current.SaveWithWallet(UniqueID, true);
        premiumMachineParticle.Play();
        offerZone.TweenClosed();
    }

    public void SendClaimedEvent() => Send(ClaimType, "no_level");

    public void SendSkipEvent() => Send("null", "skip");

    protected virtual void WaitForService(CarWashingService service) => service.onServiceUnlocked += _ => ActivateOfferZone();

    protected void ActivateOfferZone()
    {
        offerZone.TweenOpen();
        Send("null", "show");
    }

    void Send(string type, string outcome) =>
        AnalyticsManager.Instance.SendSplitEvent(SceneController.Instance.SceneEventCategory, eventKey, "offer", type, outcome);
}

/// <summary>On the first bay the player shall wash a car before.</summary>
public sealed class FirstPremiumMachineOffer : PremiumMachineOffer
{
    protected override void WaitForService(CarWashingService service)
    {
        service.OnTaskComplete += Show;

        void Show(ICarMapWorkerTask task)
        {
            service.OnTaskComplete -= Show;
            ActivateOfferZone();
        }
    }
}

/// <summary>Where the better machine is offered.</summary>
public sealed class PremiumMachineOfferZone : CarwashRewardedZone<PremiumMachineOffer>
{
    public ParticleBurst particleSystem = null!;

    public override void TweenOpen()
    {
        base.TweenOpen();
        particleSystem.Play();
    }

    protected override void OnZoneWaitComplete() => Effect.OpenPopup();
}

/// <summary>One popup for the machines of all bays.</summary>
public sealed class PremiumMachineOfferPopup : RewardedPopup
{
    public void Open(PremiumMachineOffer offer)
    {
        SetRewardedEffect(offer);
        Open();
        SoundManager.Instance.PlaySound(SoundType.SuperCleanerPopup);
    }

    /// <summary>Nothing is skipped: the offer stays where it is.</summary>
    protected override void OnCloseButtonClicked() => Close();
}
