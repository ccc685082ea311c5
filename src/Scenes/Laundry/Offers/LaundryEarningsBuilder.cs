/*
 * Builds two reward windows and wires their events to the components that pay out. The offline
 * window reports completion, closing and claiming to OfflineEarning. The offer for all piles can
 * be opened from a button on the screen or a sign in the world; both go through the local Open,
 * which refreshes the offer before it shows the window. In both cases the payout hangs on the
 * zone's onRewardComplete.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds what the laundry pays beside its customers' money: for the time away, and all piles at once.</summary>
static class LaundryEarningsBuilder
{
    const int FlyingNoteCount = 10;
    const float CounterPunchScale = 0.3f, PunchSeconds = 0.3f;
    /// <summary>
    /// Measured from the screen's top right corner; AddCollectAllButton negates both margins, so
    /// the button lies 110 to the left and 1240 down.
    /// </summary>
    const float RightMargin = 110, TopMargin = 1240, ButtonSize = 150;

    /// <summary>Adds the window that greets a player who was away for an hour or more.</summary>
    public static void AddOfflineEarning(SceneObject laundry) => Scenes.Create("OfflineEarning", laundry, owner =>
    {
        var offer = new RewardOfferWords(
            RewardedPopupKeys.OnboardMoney, "offline_earning", "WELCOME BACK!", "Your laundry was busy without you.", "", Icons.MoneyPile, "x3");
        var (zone, claimButton) = RewardOfferWindows.Add(owner, offer, "COLLECT");
        zone.EnlargeAmount().changeRewardedCount = false;
        var notes = owner.Add<UIFloater>(it =>
        {
            // The notes start at the window's detail text.
            it.sendingObject = HudBuilder.LargeFlyingNote;
            it.startPosRec = zone.detailText.Object;
            it.creatingObjectPerItem = FlyingNoteCount;
            it.circleRadius = 190;
            it.rotatingVec = new(0, 0, 360);
            it.scaleVec = new(0.6f);
        });
        // The counter is looked up only when the notes have arrived, so it needn't exist while the
        // scene is being built.
        notes.onMoveComplete.Add(static () =>
            CurrencyUIController.Instance.currencyPoints[Currencies.Money].PunchScale(new(CounterPunchScale), PunchSeconds, swings: 1));
        var earning = owner.Add<OfflineEarning>(it =>
        {
            it.rewardPopupZone = zone;
            it.badgeText = zone.bubbleText!;
        });
        // OfflineEarning hears of the window's outcome only through these three handlers, so each
        // way out needs its own.
        zone.onRewardComplete.Add(earning.GetReward);
        zone.popup.closeButton!.onClick.Add(earning.CloseButtonClick);
        claimButton.onClick.Add(earning.ClaimButtonClick);
    });

    /// <summary>
    /// Adds an offer to collect all piles at once, while much lies there: a button at the screen's rim, or a sign at its owner's place.
    /// </summary>
    public static void AddCollectAllOffer(SceneObject laundry)
    {
        // The offer component and its window hang on this owner, beside the container and not in
        // it, so they don't go inactive with the container.
        var owner = laundry.AddEmpty("Collect all", LaundryPlan.CollectAllPlace);
        var zone = RewardOfferWindows.Add(Scenes.Create("Offer", owner), new(
            RewardedPopupKeys.Magnet, "collect_all", "COLLECT ALL", "All your money, without a step!", "", Icons.MoneyPile));
        zone.EnlargeAmount().changeRewardedCount = false;
        var container = Scenes.Create("Shown", owner);
        var layer = HudBuilder.AddFadingLayer("Screen", container);
        var (button, amount) = AddCollectAllButton(layer);
        var offer = owner.Add<GetAllMoneyOffer>(it =>
        {
            // Waits until the scene is built, because builders that run after this one may still
            // add piles. The list is gathered once, with inactive piles included.
            laundry.Scene.WhenBuilt(() => it.cStorages = laundry.FindAllInChildren<CurrencyStorage>(includesInactive: true));
            it.moneyText = amount;
            it.container = container;
            it.uiObjects = layer;
            // Passes "it", because "offer" is not assigned until Add has returned.
            it.worldObjects = ZoneProps.AddOpenerZone(
                container.AddEmpty("Sign", default), zone.title, Icons.MoneyPile, () => Open(it, isOnScreen: false)).Object;
        });
        zone.onRewardComplete.Add(offer.RealizeCollectedMoney);
        button.onClick.Add(() => Open(offer, isOnScreen: true));

        void Open(GetAllMoneyOffer offer, bool isOnScreen)
        {
            offer.UpdateOffer(); // the player may have collected the money himself since it last looked
            // UpdateOffer may have just withdrawn the offer, for instance when the piles were
            // emptied a moment ago; then no window opens.
            if (!container.Active) return;
            // Copied after the refresh, so that the window names the same sum as the button. It is
            // not updated here while the window is open.
            zone.SetDetailText(amount.Text);
            // Set before Show, so that the zone already knows which entrance was used when the
            // window appears.
            zone.openedByUI = isOnScreen;
            zone.popup.Show();
        }
    }

    /// <summary>
    /// The amount starts empty; the caller gives it to the offer as moneyText.
    /// </summary>
    static (UiButton Button, UiText Amount) AddCollectAllButton(SceneObject layer)
    {
        var holder = Elements.AddHolder(layer, "Button").Place(Anchor.TopRight, -RightMargin, -TopMargin, ButtonSize, ButtonSize);
        HudButtonBuilder.MoveToFreeCorner(holder.Object);
        var button = Buttons.AddPlain(holder.Object, Style.Green, 38, "CollectAll");
        button.Ground.Fill();
        Elements.AddIcon(button.Face.Object, Icons.MoneyPile).Fill(10, 14, 10, 6);
        button.Control.Object.Add<RuntimeEnvImageAdder>(it =>
        {
            it.image = button.Control.Find<UiImage>()!;
            it.environment = BusinessBuilder.Shared.environmentController;
        });
        Elements.AddIcon(button.Control.Object, Icons.Video).Place(Anchor.TopLeft, 6, -8, 66, 66);
        Elements.AddText(holder.Object, "COLLECT", Style.OnWorld.Sized(30)).Place(Anchor.Bottom, 0, -4, 220, 44); // it is no present
        // Sits 34 below the caption, at -38 against -4. Both boxes are 44 high and so overlap by
        // 10; larger letters need more distance.
        return (button.Control, Elements.AddText(holder.Object, "", Style.OnWorld.Sized(32)).Place(Anchor.Bottom, 0, -38, 220, 44));
    }
}
