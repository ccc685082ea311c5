namespace _Game.Scripts;

/// <summary>Offers the better machine of a washing bay. All bays share this popup.</summary>
public sealed class PremiumMachineOfferPopup : RewardedPopup
{
    public void Open(PremiumMachineOffer offer)
    {
        SetRewardedEffect(offer);
        Open();
        SoundManager.Instance.PlaySound(SoundType.SuperCleanerPopup);
    }

    /// <summary>Only closes the popup: the offer stays where it is, so it doesn't count as skipped.</summary>
    protected override void OnCloseButtonClicked() => Close();
}
