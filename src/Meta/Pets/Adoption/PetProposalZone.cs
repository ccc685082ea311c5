namespace _Game.Scripts;

/// <summary>Whoever stands before the stray dog is asked to take him home.</summary>
public sealed class PetProposalZone : SnapZone<PetOfferHandler>
{
    PetOfferHandler _handler = null!;

    protected override void Resolve(PetOfferHandler handler) => _handler = handler;

    protected override void OnZoneWaitComplete() => _handler.Propose();
}
