/*
 * Builds the layers over the play and wires them to the components that run them. Create makes the
 * stick, the main canvas with counters, panel and corner buttons, then the windows, and gathers
 * them in the MenuManager that it returns. CreateCanvasFader reads two canvases from that manager,
 * so it needs a finished one. The other public methods add layers of their own, and the sorting
 * orders, set relative to the constants in Windows, decide which layer covers which.
 */
using _Game.Scripts.Scripts_Glimrod;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what always lies over the play: the stick, the counters, the buttons at the rim and whatever flies to a counter.</summary>
public static class HudBuilder
{
    const float RimMargin = 32, RingSize = 300, KnobSize = 136, FlyingNoteSize = 84;

    /// <summary>Size of the button that opens the settings, in the older and in the newer style.</summary>
    static readonly Vector2 GearSize = new(112, 116), NewerGearSize = new(100, 104);

    static readonly BoxLook
        Ring = new(Rgba.White.WithOpacity(0.43f), Style.Blue.Top.WithOpacity(0.35f), Rgba.White.WithOpacity(0.9f)) { Radius = Style.PillRadius,
            BorderWidth = 7 },
        Knob = (Style.White.Box with { Radius = Style.PillRadius, LipHeight = 10 }).Raised(10, 16),
        Letterbox = new(0x20244A);

    /// <summary>A picture of money that flies over the screen.</summary>
    public static readonly Template<UiImage> LargeFlyingNote = new("Note", made =>
    {
        var note = made.Add<UiImage>(image =>
        {
            image.Picture = Icons.Money;
            image.KeepsAspect = true;
            // A note in flight passes over buttons and must not catch presses meant for them.
            image.TakesPointer = false;
        });
        note.Rect.Size = new(FlyingNoteSize);
        return note;
    });

    static readonly Template<FloaterCurrency> Floater = new("Floater", made =>
    {
        made.Add<UiRect>();
        var floater = made.Add<FloaterCurrency>();
        floater.startPoint = Scenes.Create("Start", made);
        floater.halfPoint = Scenes.Create("Half", made);
        floater.endPoint = Scenes.Create("End", made);
        var path = made.Add<Spline>();
        // The order of the points is the way of the flight, from start over half to end. The
        // spline is given the same three objects that the floater keeps in its fields.
        path.Points.AddRange([floater.startPoint, floater.halfPoint, floater.endPoint]);
        floater.picture = Elements.AddIcon(made, picture: null, FlyingNoteSize, isSticker: true);
        floater._splineController = floater.picture.Object.Add<SplineFollower>(follower =>
        {
            follower.Spline = path;
            follower.FacesForward = false;
        });
        return floater;
    });

    /// <summary>Builds all of it, once there is a wallet. The stick is the one on the object that steers the player.</summary>
    public static MenuManager Create(Stick stick)
    {
        CreateStick(stick);
        var main = Elements.AddLayer("MainCanvas", Windows.HudSortingOrder).Object;
        var counters = CurrencyCounterBuilder.Add(main);
        var shop = Elements.AddLayer("ShopCanvas", Windows.NoteSortingOrder).Object;
        var floaters = Elements.AddLayer("Floaters", Windows.FloaterSortingOrder).Object;
        // The panel gets the icon of the first counter, so CountedCurrencies must not be empty, or
        // the index fails here.
        var panel = AddPanel(main, counters.currencyUis[0].icon);
        var corners = HudButtonBuilder.AddCorners(panel.Object);
        HudButtonBuilder.AddGlobalButtons(corners);
        var mysteryTimer = GiftWindows.AddMysteryBoxButton(corners);
        GiftWindows.AddDailyRewardButton(corners, GiftWindows.CreateDailyRewards());
        // The search finds what hangs below the main canvas at this moment, so it has to come
        // after the counters, the panel and the buttons. A setter added later would be missing
        // from the list. Inactive objects count, too.
        main.Add<RemoteUiController>(it => it.remoteUISetters = main.FindAllInChildren<RemoteUISetter>(includesInactive: true));
        var settings = SettingsWindowBuilder.Create();
        var claim = ClaimWindows.Create();
        var detergentClaim = ClaimWindows.CreateDetergentPopup();
        return Scenes.Create("MenuManager", parent: null, made => made.Add<MenuManager>(it =>
        {
            it.gamePanel = panel;
            it.mainCanvas = main;
            it.iAPCanvas = shop;
            it.currencyCanvas = counters.Object;
            // Businesses that earn the same money share a floater: for two of them Distinct leaves
            // one currency, and one floater object is made.
            foreach (var money in Businesses.All.Select(business => business.Money).Distinct())
                it.moneyFloaters[money] = AddFloater(floaters, money);
            it.diamondFloater = AddFloater(floaters, Currencies.Diamond);
            it.ticketFloater = AddFloater(floaters, Currencies.Ticket);
            it.settingsPanel = settings;
            it.claimPopup = claim;
            it.detergentClaimPopup = detergentClaim;
            it.internetConnectionChecker = PromptWindows.CreateConnectionChecker();
            it.mysteryTimer = mysteryTimer;
            // Each line carries the UiRow or UiColumn with which AddCorners made it. Both are a
            // UiFlow, so the search finds one on every line.
            it.verticalLayoutGroup = [.. corners.lines.Select(line => line.Object.Find<UiFlow>()!)];
        }));
    }

    /// <summary>Adds dark bars above and below for films, over the counters and below all windows.</summary>
    public static CinematicEffect CreateLetterbox()
    {
        const float height = 150;
        var layer = Elements.AddLayer("Letterbox", Windows.HudSortingOrder + 1).Object;
        var bars = Elements.AddHolder(layer, "Bars");
        bars.Fill();
        // The negative distances push the bars 10 past the rims, so that 140 of their height of
        // 150 is seen.
        Elements.AddBox(bars.Object, Letterbox, "Top").AtHead(-10, height, -10);
        Elements.AddBox(bars.Object, Letterbox, "Bottom").AtFoot(-10, height, -10);
        var group = bars.Object.Add<UiGroup>();
        return layer.Add<CinematicEffect>(it => it.canvasGroup = group);
    }

    /// <summary>Adds the cover of the screen for fading: over everything but the doors between two scenes.</summary>
    public static CameraFader CreateCameraFader()
    {
        var layer = Elements.AddLayer("Fader", Windows.FloaterSortingOrder + 1).Object;
        var image = Elements.AddBox(layer, new BoxLook(Rgba.Black), "Dark").Fill();
        // Transparent and switched off at the start, so the cover stays out of the way until its
        // image is switched on and its opacity raised.
        image.Alpha = 0;
        image.Object.Active = false;
        return layer.Add<CameraFader>(it => it.image = image);
    }

    /// <summary>Adds a layer for buttons that belong to one scene. They go while something else is to be seen.</summary>
    public static SceneObject AddFadingLayer(string name, SceneObject parent)
    {
        var layer = Elements.AddLayer(name, Windows.HudSortingOrder, parent).Object;
        var group = layer.Add<UiGroup>();
        layer.Add<FadingLayer>(it =>
        {
            it.group = group;
            // The fader is read once, while the layer is built. It has to be in place by then, as
            // the layer would not notice one that is set later.
            it.fader = BusinessBuilder.Shared.canvasFader;
        });
        return layer;
    }

    /// <summary>Adds the fader that lets counters and buttons go while something else is to be seen.</summary>
    public static UiFader CreateCanvasFader(MenuManager menu)
    {
        var main = menu.mainCanvas;
        // The counters' canvas hangs below the main one and still gets a group of its own, so the
        // fader holds two groups.
        return main.Add<UiFader>(it => it.canvasGroups = [main.Add<UiGroup>(), menu.currencyCanvas.Add<UiGroup>()]);
    }

    static void CreateStick(Stick stick)
    {
        // One step below the counters and buttons, so that these cover the stick where they meet.
        var layer = Elements.AddLayer("Stick", Windows.HudSortingOrder - 1).Object;
        var ring = Elements.AddBox(layer, Ring, "Ring").Place(Anchor.Middle, 0, 0, RingSize, RingSize);
        var knob = Elements.AddBox(ring.Object, Knob, "Knob").Place(Anchor.Middle, 0, 0, KnobSize, KnobSize);
        // The stick starts out invisible. The view gets this group and with it the means to show
        // it.
        var group = layer.Add<UiGroup>(it => it.Alpha = 0);
        layer.Add<StickView>(view =>
        {
            view.stick = stick;
            view.group = group;
            view.ring = ring.Rect;
            view.knob = knob.Rect;
        });
    }

    static GamePanel AddPanel(SceneObject parent, SceneObject moneyIcon) => Scenes.Create("GamePanel", parent, made =>
    {
        made.Add<UiRect>().Fill();
        var notes = Elements.AddHolder(made, "Notes");
        notes.Fill();
        var gear = Buttons.AddPlain(made, Style.White, 38, "SettingsButton");
        // The position is that of the button's middle: 32 + 56 puts it 88 from the right rim, and
        // half the width of 112 leaves the margin of 32. Whoever changes the width of GearSize has
        // to change the offset, too.
        gear.Control.Place(Anchor.TopRight, -RimMargin - 56, -RimMargin - 52, GearSize.X, GearSize.Y);
        gear.Control.Object.Add<RemoteUIDeltaAdjuster>(it =>
        {
            it.defaultSizeDelta = GearSize;
            it.newSizeDelta = NewerGearSize;
        });
        Elements.AddIcon(gear.Face.Object, Icons.Gear).Place(Anchor.Middle, 0, 0, 84, 84);
        var panel = made.Add<GamePanel>(it =>
        {
            it.settingsButton = gear.Control;
            it.referances = moneyIcon;
            it.moneyImage = LargeFlyingNote;
            it.moneys = notes;
        });
        gear.Control.onClick.Add(panel.SettingsButtonTapped);
        return panel;
    });

    /// <summary>
    /// Makes the floater of one currency. They all share the template Floater, so a change there
    /// reaches each currency.
    /// </summary>
    static CurrencyFloater AddFloater(SceneObject layer, Currency currency) => Scenes.Create($"{currency.id}Floater", layer, made =>
    {
        made.Add<UiRect>();
        return made.Add<CurrencyFloater>(it =>
        {
            it.currency = currency;
            it.floaterCurrencyPrefab = Floater;
        });
    });
}
