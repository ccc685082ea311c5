namespace Quenvar.Monetisation;

/// <summary>
/// What a pack brings about before everybody's eyes: the shop closes, and the player comes out of a whirl as somebody else. Owned by the shop.
/// </summary>
sealed class PackShow(IAPShop shop)
{
    /// <summary>Seconds in which the player sees in the shop what he has bought.</summary>
    const float LeaveDelay = 2.5f;

    /// <summary>Seconds from the whirl until the player may walk again, without and with a pet that comes along.</summary>
    const float WhirlSeconds = 6, WhirlBeforePetSeconds = 7;

    /// <inheritdoc cref="IAPShop.IsTransforming"/>
    public bool IsOn { get; private set; }

    /// <inheritdoc cref="IAPShop.StartTransformingProcesses"/>
    public void Begin(SceneObject card, BundleType bundle, bool hasNoAds)
    {
        var prize = SharedSettings.Find<OfferPrizeSettings>()!.offerPrizes.First(prize => prize.bundleType == bundle);
        bool hidesCard = bundle.IsPremiumPack();
        if (!prize.isGrantingCostume && !hidesCard) return;
        if (AnalyticsManager.IsBundleTypeIdMatch(bundle, shop.wardrobeBundle)) AnalyticsManager.Instance.SendItemPremiumInventoryEvent2(bundle);
        IsOn = true;
        // At once: the game may be left before the show has ended.
        shop.granter.Keeper.GiveForGood(prize);
        InputManager.Instance.SetJoystickActive(isActive: false, shop.InstanceId);
        shop.StartRoutine(Play(prize, hidesCard ? card : null, hasNoAds));
    }

    /// <param name="prize">Says whom the player turns into, and which pet comes along at the end.</param>
    /// <param name="card">The card that goes until the shop is opened again, if one does.</param>
    /// <param name="hasNoAds">Whether the pack ends the ad breaks, too.</param>
    IEnumerator Play(OfferPrize prize, SceneObject? card, bool hasNoAds)
    {
        try
        {
            yield return Wait.Seconds(LeaveDelay);
            shop.Leave();
            yield return Wait.Seconds(shop.panelFader.fadeDuration);
            shop.granter.PutOnCostume(prize);
            if (card) card.Active = false;
            if (prize.isGrantingCostume) yield return Wait.Seconds(prize.hasPet ? WhirlBeforePetSeconds : WhirlSeconds);
            if (prize.hasPet) shop.granter.Keeper.ActivatePet(prize.petId);
            shop.granter.Keeper.SaveData();
            if (hasNoAds) shop.BuyNoAds(showPopup: true);
        }
        finally
        {
            IsOn = false;
            InputManager.Instance.SetJoystickActive(isActive: true, shop.InstanceId);
        }
    }
}
