namespace _Game.Scripts;

/// <summary>
/// What a pack brings about before everybody's eyes: the shop closes, and the player comes out of a whirl as somebody else. Owned by the shop.
/// </summary>
sealed class PackShow(IAPShop shop)
{
    /// <summary>Seconds in which the player sees in the shop what he has bought.</summary>
    const float BeforeLeaving = 2.5f;

    /// <inheritdoc cref="IAPShop.IsTransforming"/>
    public bool IsOn { get; private set; }

    /// <inheritdoc cref="IAPShop.StartTransformingProcesses"/>
    public void Begin(SceneObject card, BundleType bundle, bool hasNoAds)
    {
        Change? change = bundle switch
        {
            BundleType.Pack1 => new(SkinTypes.Ottoman, 6, HidesCard: true),
            BundleType.Pack2 => new(SkinTypes.Default, 0, HidesCard: true),
            BundleType.FairyPack => new(SkinTypes.Fairy, 6),
            BundleType.BarbiePack => new(SkinTypes.Barbie, 7, PetId: Pets.Disco.Id),
            BundleType.BarbieKenPack => new(SkinTypes.Ken, 7, PetId: Pets.Disco.Id),
            _ => null,
        };
        if (change is null) return;
        if (AnalyticsManager.IsBundleTypeIdMatch(bundle, shop.wardrobeBundle)) AnalyticsManager.Instance.SendItemPremiumInventoryEvent2(bundle);
        IsOn = true;
        // At once: the game may be left before the show has ended.
        OfferPrizeGranter.Current.Keeper.GiveForGood(Products.Prizes.First(prize => prize.bundleType == bundle));
        InputManager.Instance.SetJoystickActive(false, shop.InstanceId);
        shop.StartRoutine(Play(change.Value, card, hasNoAds));
    }

    IEnumerator Play(Change change, SceneObject card, bool hasNoAds)
    {
        try
        {
            yield return Wait.Seconds(BeforeLeaving);
            shop.Leave();
            yield return Wait.Seconds(shop.panelFader.fadeDuration);
            if (change.Skin != SkinTypes.Default) PlayerCharacter.Current.CharacterSwitcher.ConvertCharacterWithAnimation(change.Skin);
            if (change.HidesCard) card.Active = false;
            yield return Wait.Seconds(change.Seconds);
            if (change.PetId != "") OfferPrizeGranter.Current.Keeper.BringPet(change.PetId);
            OfferPrizeGranter.Current.Keeper.SaveData();
            if (hasNoAds) shop.BuyNoAds(true);
        }
        finally
        {
            IsOn = false;
            if (InputManager.Instance) InputManager.Instance.SetJoystickActive(true, shop.InstanceId);
        }
    }

    /// <param name="Skin">Whom the player turns into.</param>
    /// <param name="Seconds">Seconds until the player may walk again.</param>
    /// <param name="HidesCard">Whether the card goes until the shop is opened again.</param>
    /// <param name="PetId">The pet that comes along at the end, if any.</param>
    readonly record struct Change(SkinTypes Skin, float Seconds, bool HidesCard = false, string PetId = "");
}
