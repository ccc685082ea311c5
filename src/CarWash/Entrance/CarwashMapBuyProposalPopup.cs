namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>Sells the way into the car wash, to the sound of a horn. The house hears of the purchase, too, and opens by itself.</summary>
public sealed class CarwashMapBuyProposalPopup : ProposalPopup
{
    const float QuietMusicVolume = 0.8f;

    public override bool OpenProposal()
    {
        SoundManager.Instance.PlaySound(SoundType.CarHorn1);
        SoundManager.Instance.SetAmbientVolume(QuietMusicVolume);
        return base.OpenProposal();
    }

    public override bool CloseProposal()
    {
        if (!base.CloseProposal()) return false;
        SoundManager.Instance.SetAmbientVolume(1);
        return true;
    }

    public override void OnPurchaseSucceed()
    {
        InAppPurchaseHandler.StopListeningPurchases();
        SoundManager.Instance.SetAmbientVolume(1);
        Hide();
    }
}
