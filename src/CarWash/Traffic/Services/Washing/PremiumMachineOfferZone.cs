namespace _Game.Scripts;

/// <summary>The zone where the better machine of a washing bay is offered.</summary>
public sealed class PremiumMachineOfferZone : CarwashRewardedZone<PremiumMachineOffer>
{
    public ParticleEmitter particleSystem = null!;

    public override void TweenOpen()
    {
        base.TweenOpen();
        particleSystem.Play();
    }

    protected override void OnZoneWaitComplete() => Effect.OpenPopup();
}
