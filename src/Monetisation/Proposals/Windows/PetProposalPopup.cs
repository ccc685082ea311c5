namespace _Game.Scripts;

/// <summary>Offers the stray dog. Music steps back while the window is open; once taken, the dog is the player's pet.</summary>
public sealed class PetProposalPopup : ProposalPopup
{
    const float QuietMusicVolume = 0.8f;

    /// <summary>Where the dog goes; lets the player out to see him.</summary>
    public IPrizeKeeper keeper = null!;

    public event Action? onPetOfferBought;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        onWillHide += () => SoundManager.Instance.SetAmbientVolume(1);
    }

    public override bool OpenProposal()
    {
        SoundManager.Instance.PlaySound(SoundType.DogWhine);
        SoundManager.Instance.SetAmbientVolume(QuietMusicVolume);
        return base.OpenProposal();
    }

    public override void OnPurchaseSucceed()
    {
        keeper.LetOutOfWardrobe();
        base.OnPurchaseSucceed();
        onPetOfferBought.Raise();
    }
}
