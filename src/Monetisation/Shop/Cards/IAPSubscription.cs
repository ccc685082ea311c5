/*
 * Lets an owner fetch a pack's currencies once every 24 hours. A purchase or a claim moves the
 * saved next date one day ahead, then RefreshButtons shows either "Claim" or a countdown. When the
 * countdown runs out it calls RefreshButtons again, which unlocks the button.
 */
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>The card of a pack that is bought once and gives its currencies again every day. They are fetched here.</summary>
public sealed class IAPSubscription : IAPBundleOffer
{
    const string ClaimEvent = "shop:nc_fairy_pack:offer:iap:claim";

    /// <summary>Button that fetches the day's currencies. Stands in the price's place from the purchase on.</summary>
    public ButtonParts claimButton = null!;

    static readonly TimeSpan Day = TimeSpan.FromDays(1);
    static readonly Wait HalfSecond = Wait.Seconds(0.5f);

    Routine? _timer;

    static DateTime NextRewardDate
    {
        // Reading can also write: Shorten is handed the setter to store another end.
        get => SavedWait.Shorten(PersistManager.Instance.NextSubscriptionRewardDate, Day, static end => NextRewardDate = end);
        set => PersistManager.Instance.NextSubscriptionRewardDate = value;
    }

    public override void InitVisuals()
    {
        base.InitVisuals();
        ownedText.Object.Active = false;
        RefreshButtons();
    }

    public void OnClaimButtonClicked()
    {
        if (!IsOwned || Clock.Now < NextRewardDate) return;
        // A claim at 18:00 allows the next at 18:00 the day after, not at midnight.
        NextRewardDate = Clock.Now + Day;
        AnalyticsManager.Instance.SendEvent(ClaimEvent);
        StartBuyProcess(onlyCurrency: true);
        RefreshButtons();
    }

    protected override void OnBuySucceed(IAPProduct product)
    {
        // Buying starts the wait as well, so the first claim comes a day later.
        NextRewardDate = Clock.Now + Day;
        base.OnBuySucceed(product);
        RefreshButtons();
    }

    void RefreshButtons()
    {
        bool isReady = Clock.Now >= NextRewardDate;
        claimButton.Control.Object.Active = IsOwned;
        claimButton.Control.IsInteractable = isReady;
        // Stopped before a new one may start, so that repeated refreshes leave one countdown at
        // most.
        StopRoutine(_timer);
        if (!IsOwned) return;
        if (isReady) claimButton.Text.Text = "Claim";
        else _timer = StartRoutine(CountDown());
    }

    IEnumerator CountDown()
    {
        while (NextRewardDate - Clock.Now is { Ticks: > 0 } left)
        {
            claimButton.Text.Text = left.ToCountdown();
            yield return HalfSecond;
        }
        RefreshButtons();
    }
}
