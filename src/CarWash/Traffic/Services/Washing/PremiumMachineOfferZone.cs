namespace _Game.Scripts;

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
