using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>What the laundry pays beside its customers' money: for the time away, and all piles at once.</summary>
static class LaundryEarnings
{
    const int Notes = 5;

    /// <summary>The greeting of a player who was away for long.</summary>
    public static OfflineEarning AddOfflineEarning(SceneObject owner)
    {
        var (zone, claim) = OfferWindows.Add(owner, new(
            RewardedPopupKeys.OnboardMoney, "offline_earning", "WELCOME BACK!", "Your laundry was busy without you.", "", Icons.MoneyPile, "x3"), "COLLECT");
        zone.changeRewardedCount = false;
        zone.ticketButton.Object.Parent!.Parent!.Active = false;
        zone.detailText.Size = 80;
        zone.detailText.Color = Style.Ink;
        owner.Add<UIFloater>(it =>
        {
            it.startPosRec = zone.detailText.Object;
            it.creatingObjectPerItem = Notes;
        });
        var earning = owner.Add<OfflineEarning>(it =>
        {
            it.rewardPopupZone = zone;
            it.badgeText = zone.bubbleText!;
        });
        zone.onRewardComplete.Add(earning.GetReward);
        zone.popup.closeButton!.onClick.Add(earning.CloseButtonClick);
        claim.onClick.Add(earning.ClaimButtonClick);
        return earning;
    }
}
