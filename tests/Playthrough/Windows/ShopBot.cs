/*
 * Plays through the purchases step by step: Play prepares the game once, notes what has been
 * granted, and on every 45th counted frame tries one action. Open thanks and dialogs come first,
 * then whatever offer is showing, then the next untapped card of the shop; with nothing open,
 * OpenNext chooses where to go. The sets remember what was done and feed Figures. Browse and
 * LiftDailyLimit are static and need no bot.
 */
namespace Quenvar.Playthrough;

/// <summary>Takes the end of all breaks, everything in the shop and the stray dog, each once and by tapping it.</summary>
sealed class ShopBot : Bot
{
    /// <summary>In frames: all clocks stand still while the store asks.</summary>
    const int FramesBetweenTaps = 45;

    readonly HashSet<string> _products = [], _granted = [], _tapped = [];
    int _frames;
    bool _isReady, _isDogAsked;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("products", _products.Count), ("granted", _granted.Count), ("diamonds", IdleInventory.TotalDiamond), ("tickets", IdleInventory.TotalTicket),
    ];

    static IAPShop Shop => IapController.Instance.IAPShop;

    static Popup Thanks => Shop.iapUi.popup;

    /// <summary>Shows one section after the other.</summary>
    public static void Browse()
    {
        Shop.Open();
        ShopOfferType[] stops = [ShopOfferType.DiamondOffers, ShopOfferType.MoneyOffers, ShopOfferType.AladdinOffer, ShopOfferType.BarbieAndKenOffer];
        for (int i = 0; i < stops.Length; i++)
        {
            var stop = stops[i];
            // The stops come at 8, 16, 24 and 32 seconds. The lambda holds the local stop, because
            // i has already run past the end of the array when it is called.
            Later.InRealTime(8 + 8 * i, () => Shop.Scroll(0, 0.6f, stop));
        }
    }

    /// <summary>Lets everything be taken in one day.</summary>
    public static void LiftDailyLimit() => ((SimulatedStore)OutsideServices.Current.Store!).HasDailyStock = false;

    public override void Play(PlayerHands hands)
    {
        if (!CurrentScene.IsShown) return;
        if (!_isReady) Prepare();
        // Looked up before the frame check, so a grant is noted even between taps; the set ignores
        // repeats.
        if (AdsManager.Instance.IsAdsOff) _granted.Add("no_ads");
        if (InventoryController.Instance.wearingData.HasBought(Pets.Stray.Id)) _granted.Add(Pets.Stray.Id);
        // The order matters: a successful tap on TAKE IT ends the turn, and ThankYou is tried only
        // while its popup is showing.
        if (++_frames % FramesBetweenTaps != 0 || hands.Tap("TAKE IT") || Thanks.state == Popup.State.Showing && hands.Tap("ThankYou")) return;
        if (!Shop.panelFader.panel.Active)
        {
            if (IapController.Instance.noAdsOffers.panelFader.panel.Active) hands.Tap("BuyNoBreaks");
            else if (GameManager.Instance.laundryPurchaseProposer.IsShowingProposal) hands.Tap("Adopt");
            else if (InputManager.Instance.joystick!.Enabled) OpenNext(hands);
            return;
        }
        var next = Cards().Find(card => !_tapped.Contains(card.offerKey));
        if (Shop.closeLock || Shop.IsTransforming || !next) return;
        var button = next.price.Button.Control.Rect;
        float middle = Shop.scrollContent.Object.Parent!.Find<UiRect>()!.ScreenCentre.Y;
        // A button more than a quarter of the screen from the middle is scrolled nearer first, and
        // the turn ends there. Once the list can't move further, Scroll gives false and the button
        // is tapped where it is.
        if (MathF.Abs(button.ScreenCentre.Y - middle) > Screen.Height / 4f && Scroll(middle - button.ScreenCentre.Y)) return;
        _tapped.Add(next.offerKey);
        hands.Tap(button.ScreenCentre);
    }

    /// <summary>
    /// Goes by what is still missing: first the end of the breaks, then the shop while cards are
    /// left untapped, and last the dog, proposed once.
    /// </summary>
    void OpenNext(PlayerHands hands)
    {
        if (!AdsManager.Instance.IsAdsOff) hands.Tap("NoAdsButton");
        else if (_tapped.Count < Cards().Count) hands.Tap("ShopButton");
        else if (!_isDogAsked)
        {
            _isDogAsked = true;
            GameManager.Instance.laundryPurchaseProposer.ForceShowingProposal("nc_adopt_me", IAPTriggerEventKeys.Inventory);
        }
    }

    static List<IAPOffer> Cards() => Shop.Object.FindAllInChildren<IAPOffer>(includesInactive: true);

    /// <summary>False at the ends of the list.</summary>
    static bool Scroll(float pixels)
    {
        var scroll = Shop.Object.FindInChildren<UiScroll>()!;
        float before = scroll.Progress;
        // Turns pixels into a share of the distance that can be scrolled: 300 pixels at scale 2
        // are 150 units, which is 0.15 when the content is 1000 units taller than the view.
        scroll.Progress += pixels / Screen.Scale / (Shop.scrollContent.Height - scroll.Rect.Height);
        return MathF.Abs(scroll.Progress - before) > 0.001f;
    }

    /// <summary>
    /// Must run once, since it subscribes to purchases and to the cards. A product is counted when
    /// its purchase completes, a grant when its card reports success, so the two figures can be
    /// compared.
    /// </summary>
    void Prepare()
    {
        _isReady = true;
        LiftDailyLimit();
        LaundryLesson.Remember();
        IAPManager.Instance.OnPurchaseCompleted += product => _products.Add(product.Id);
        LaundryRemoteConfig.Current.noAdsButtonShowDelay = 0;
        GameManager.Instance.iapui.HandleNoAdsProduct(false);
        foreach (var button in Scenes.FindAll<ButtonAfterTutorial>()) button.activator.OpenButton();
        foreach (var card in Cards()) card.onBuySucceed.Add(() => _granted.Add(card.offerKey));
    }
}
