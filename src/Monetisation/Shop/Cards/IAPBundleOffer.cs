/*
 * Draws the card of a pack, picks which of its variants the store sells, and pays out its parts
 * after the purchase. The base class refreshes the card by calling InitData and then InitVisuals,
 * in that order because the second reads the offer and product that the first fetches. When the
 * store reports a sale of the product in iapProduct, the base calls OnBuySucceed, which hands over
 * to StartBuyProcess.
 */
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>The card of a pack: several things at once, some of them with a show of their own once the shop has closed.</summary>
public class IAPBundleOffer : IAPOffer
{
    const float NextCurrencyDelay = 0.5f;

    /// <summary>Amounts in the pack. Each is shown only if there is any.</summary>
    public PortionParts money = null!, diamonds = null!, tickets = null!;

    /// <summary>How each amount is written, with {0} for the number.</summary>
    public string amountFormat = "{0}";

    /// <summary>Says that the pack ends the ad breaks, too.</summary>
    public SceneObject noAdsIcon = null!;

    /// <summary>Holds the whole card.</summary>
    public SceneObject offerItem = null!;

    public BundleType currentBundleType;
    public List<UiText> descriptionTexts = [];
    public SceneObject? limitedOffer, soldCount, countDown;

    /// <summary>The price before a reduction.</summary>
    public UiText? discount;

    Bundle? Contents => offerRemoteItem.Bundle;

    static bool IsAdsOff => AdsManager.Instance.IsAdsOff;

    /// <summary>
    /// Turns false once the ad breaks are off, so the card stops promising their end to a player
    /// who has it.
    /// </summary>
    bool ContainsNoAds => !IsAdsOff && Contents?.noAds == true;

    public override void InitData()
    {
        base.InitData();
        if (Prize is { basicProductContainer: { } basic, noAdsProductContainer: { } withoutAds })
        {
            // Premium packs ignore the configured noAds flag: with it unset and ad breaks still
            // on, Pack1 sells the variant without ads, FairyPack the basic one.
            bool endsAds = currentBundleType.IsPremiumPack() ? !IsAdsOff : ContainsNoAds;
            offerRemoteItem.ProductId = (endsAds ? withoutAds : basic).productId;
        }
        // The base looked the product up by the id from before the choice above, so it is fetched
        // again.
        iapProduct = offerRemoteItem.ProductId is { } id ? IAPManager.Instance.GetProduct(id) : null;
    }

    public override void InitVisuals()
    {
        base.InitVisuals();
        money.Icon.Picture = CurrentBusiness.Money.icon;
        ShowAmount(money, CurrentBusiness.Exchange(Contents?.money ?? 0));
        ShowAmount(diamonds, Contents?.diamond ?? 0);
        ShowAmount(tickets, Contents?.ticket ?? 0);
        noAdsIcon.Active = ContainsNoAds && !IsOwned;
        if (limitedOffer) limitedOffer.Active = Contents?.hasLimitedOffer == true;
        if (soldCount) soldCount.Active = Contents?.hasSoldCount == true;
        if (countDown) countDown.Active = Contents?.hasCountDown == true;
        if (discount) ShowPriceBefore(discount);
        ShowDescriptions();
    }

    /// <summary>Pays what the pack holds.</summary>
    /// <param name="onlyCurrency">Whether the show is left out, which comes only once.</param>
    public void StartBuyProcess(bool onlyCurrency)
    {
        // Unless onlyCurrency is set, iapProduct must not be null; a sale guarantees that, as the
        // base compares the sold product with it first.
        if (!onlyCurrency) shop.StartTransformingProcesses(offerItem, currentBundleType, iapProduct!.ContainsNoAds);
        if (Contents is not { } contents) return;
        var menu = MenuManager.Instance;
        // Grows by half a second per currency paid, so they start one after another: with all
        // three, money waits 0.5 and tickets 1 second; without diamonds, money starts at once.
        float delay = 0;
        if (contents.diamond is > 0 and var diamondAmount)
        {
            menu.DiamondFloater.EarnCurrency(diamonds.Ground.Object.Position, diamondAmount);
            delay += NextCurrencyDelay;
        }
        if (contents.money is > 0 and var moneyAmount)
        {
            menu.EarnCurrency(money.Ground.Object, moneyAmount, iconCount: 0, delay);
            delay += NextCurrencyDelay;
        }
        if (contents.ticket is > 0 and var ticketAmount)
            menu.TicketFloater.EarnCurrency(tickets.Ground.Object.Position, ticketAmount, delay);
    }

    /// <summary>
    /// Doesn't call the base method, which would also pay the offer's single Value, and so raises
    /// the event itself.
    /// </summary>
    protected override void OnBuySucceed(IAPProduct product)
    {
        shop.granter.Keeper.LetOutOfWardrobe();
        onBuySucceed.Raise();
        StartBuyProcess(onlyCurrency: false);
    }

    void ShowAmount(PortionParts portion, int amount)
    {
        portion.Ground.Object.Active = amount > 0;
        portion.Text.Text = string.Format(amountFormat, amount.ToKiloFormat());
    }

    void ShowPriceBefore(UiText text)
    {
        bool isReduced = iapProduct is not null && Contents?.discountedPriceDifference is not null;
        text.Object.Active = isReduced;
        // A price of 7.5 and a difference of 2.5 give 10, written without a currency sign.
        if (isReduced) text.Text = $"{(float)iapProduct!.Price + Contents!.Value.discountedPriceDifference!.Value}";
    }

    void ShowDescriptions()
    {
        foreach (var text in descriptionTexts) text.Object.Active = false;
        if (Contents is not { descriptions: { } lines } contents) return;
        if (ContainsNoAds && contents.noAdsDescription is { } first) lines = [first, .. lines];
        // Zip ends with the shorter list: of three lines for two texts the last is dropped, and
        // spare texts stay hidden.
        foreach (var (text, line) in descriptionTexts.Zip(lines))
        {
            text.Object.Active = true;
            text.Text = line;
        }
    }
}
