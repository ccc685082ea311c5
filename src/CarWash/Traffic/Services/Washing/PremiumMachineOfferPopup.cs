namespace _Game.Scripts;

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
