namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>The offer of the laundry's cashier, who can be tried for free once, if the configuration says so.</summary>
public sealed class CashierRewardPopupZone : RewardPopupZone
{
    public override void UpdateCost()
    {
        if (!TryShowDemoOffer()) base.UpdateCost();
    }

    bool TryShowDemoOffer()
    {
        bool isFree = CashierTrial.IsLeft;
        if (CashierTrial.IsActive)
        {
            if (bubbleText) bubbleText.Text = isFree ? "FREE" : "HIRE";
            detailText.Text = isFree ? "GET A CASHIER FOR FREE!" : "SPECIAL OFFER TO HIRE FOREVER!";
        }
        Buttons.ShowRewardButton(!isFree);
        if (isFree) Buttons.ShowTicketButton(false);
        if (demoButton) demoButton.Active = isFree;
        return isFree;
    }
}
