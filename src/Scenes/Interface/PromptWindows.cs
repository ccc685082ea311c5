/*
 * Builds popups together with the components that own them, each on a root object of its own. The
 * version checker gets several update popups and one of thanks, the rater a popup with stars, and
 * the connection checker a popup that its two events show and hide. AddUpdatePopup puts its window
 * together from layer, overlay and sheet, while the others start from Windows.AddPopup. AddButton
 * gives the sheets their green button.
 */
using PlovikStudio.Utilities.AppRating;
using PlovikStudio.Utilities.AppVersionChecker;
using PlovikStudio.Utilities.InternetConnection;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the popups about new versions and a lost connection and the question for a rating, with the components that show them.</summary>
static class PromptWindows
{
    const float Width = 860, InnerWidth = Width - 2 * Style.PanelPadding;
    const string UpdateText = "There is a new version with more to wash, fold and iron. Your laundry comes along.";

    public static AppVersionChecker CreateVersionChecker() =>
        Scenes.Create("AppVersionChecker", parent: null, made => made.Add<AppVersionChecker>(it =>
        {
            // The first one serves every layout without a popup of its own.
            AddUpdatePopup(it, made, "Update", Style.Blue, picture: null);
            // Pairs each popup with the type of layout it stands for. Their update buttons all
            // call OpenStore on this same checker, so they differ in looks alone.
            it.updatePopupContainers =
            [
                (AddUpdatePopup(it, made, "UpdateWithIcon", Style.Blue, Icons.Gift), UpdatePopUpType.WithIcon),
                (AddUpdatePopup(it, made, "UpdateWithoutIcon", Style.Green, picture: null), UpdatePopUpType.WithoutIcon),
                (AddUpdatePopup(it, made, "UpdateSideHeader", Style.Purple, picture: null, isTilted: true), UpdatePopUpType.WithoutIconSideHeader),
            ];
            it.updatedPopup = AddThanksPopup(made);
        }));

    public static AppRater CreateRater() => Scenes.Create("AppRater", parent: null, made =>
    {
        var (_, sheet) = Windows.AddPopup("Rating", "HAVING FUN?", Style.Yellow, Width, 880, made);
        // Without a picture the showcase serves as a mere ground, on which the stars are laid.
        var showcase = Panels.AddShowcase(sheet.Body.Object, picture: null, size: 10);
        showcase.Ground.Place(Anchor.Top, 0, -150, InnerWidth, 300);
        for (int i = 0; i < 5; i++)
        {
            // Lays the five stars in an arch, counted from the middle one. For i = 0, aside is -2,
            // which gives a size of 126 at -272, -10; for i = 2 it is 0, which gives 150 at 0, 18.
            float aside = i - 2, size = 150 - 12 * MathF.Abs(aside);
            Elements.AddIcon(showcase.Ground.Object, Icons.Star, size, isSticker: true)
                .Place(Anchor.Middle, aside * 136, 18 - 14 * MathF.Abs(aside), size, size);
        }
        Elements.AddText(sheet.Body.Object, "How do you like the game?", Style.Heading).Place(Anchor.Top, 0, -360, InnerWidth, 60);
        Elements.AddText(sheet.Body.Object, "A few stars from you help others to find it.", Style.Body.In(Style.SoftInk), wraps: true)
            .Place(Anchor.Top, 0, -445, InnerWidth - 60, 100);
        // The rater has to exist before the button, whose press is bound to its method.
        var rater = made.Add<AppRater>();
        AddButton(sheet, "RATE IT", Icons.Star, rater.OpenStoragePage);
        return rater;
    });

    /// <summary>
    /// Adds what watches the connection. Its popup keeps everything from being used until the connection is back, so it can't be closed.
    /// </summary>
    public static InternetConnectionChecker CreateConnectionChecker() => Scenes.Create("InternetConnectionChecker", parent: null, made =>
    {
        var checker = made.Add<InternetConnectionChecker>();
        var (popup, sheet) = Windows.AddPopup("Offline", "NO CONNECTION", Style.Red, Width, 700, made);
        sheet.Close.Object.Active = false;
        // Hiding the sheet's button takes it from sight, and this takes it from the popup as well,
        // so that the popup no longer refers to a button that is not to be used.
        popup.closeButton = null;
        // Below windows that stop the game's time: with it the search for the network would stand still, too.
        popup.Find<UiCanvas>()!.SortingOrder = Windows.WindowSortingOrder - 1;
        var showcase = Panels.AddShowcase(sheet.Body.Object, picture: null, size: 10);
        showcase.Ground.Place(Anchor.Top, 0, -150, InnerWidth, 300);
        Gauges.AddSpinner(showcase.Ground.Object).Rect.Place(Anchor.Middle, 0, 0, 150, 150);
        Elements.AddText(sheet.Body.Object, "The network is gone.", Style.Heading).Place(Anchor.Top, 0, -370, InnerWidth, 60);
        Elements.AddText(sheet.Body.Object, "The game goes on as soon as it is back.", Style.Body.In(Style.SoftInk), wraps: true)
            .Place(Anchor.Top, 0, -450, InnerWidth - 60, 60);
        // These two events drive the popup: a lost connection shows it, and the return of the
        // connection hides it. Without the second the player would be stuck, as there is no button
        // to close it.
        EventListenerProps.Listen(made, checker.onDisconnected, popup.Show);
        EventListenerProps.Listen(made, checker.onConnected, popup.Hide);
        return checker;
    });

    static DefaultPopup AddUpdatePopup(AppVersionChecker checker, SceneObject parent, string name, Tone tone, Picture? picture, bool isTilted = false)
    {
        // The sheet grows and the text moves down by this height. With a picture the sheet is 910
        // high and the text's middle lies at -440, below the showcase, which ends at -300. Without
        // one the sheet is 570 high and the text lies at -100, where the showcase would be.
        float pictureHeight = picture is null ? 0 : 340;
        var layer = Elements.AddLayer(name, Windows.WindowSortingOrder, parent).Object;
        var overlay = Windows.AddOverlay(layer);
        var sheet = Panels.AddSheet(layer, "NEW VERSION", tone, Width, 570 + pictureHeight);
        if (isTilted)
        {
            sheet.Ribbon.AnchoredPosition = new(-110, 6);
            sheet.Ribbon.TurnDegrees = 4;
        }
        var showcase = Panels.AddShowcase(sheet.Body.Object, picture, 260);
        // The showcase is built even without a picture, as the popup's icon field needs its icon.
        // It is only switched off then, so that it doesn't cover the text that has moved up into
        // its place.
        showcase.Ground.Place(Anchor.Top, 0, -150, InnerWidth, 300).Object.Active = picture is not null;
        var text = Elements.AddText(sheet.Body.Object, UpdateText, Style.Body.Sized(38), wraps: true)
            .Place(Anchor.Top, 0, -100 - pictureHeight, InnerWidth - 40, 190);
        AddButton(sheet, "UPDATE", icon: null, checker.OpenStore);
        return layer.Add<DefaultPopup>(popup =>
        {
            // Wire gets the overlay and the sheet because this window is put together by hand. The
            // fields after it hand over the title, text and icon.
            popup.Wire(overlay, sheet);
            popup.title = sheet.Title;
            popup.description = text;
            popup.icon = showcase.Icon;
        });
    }

    static Popup AddThanksPopup(SceneObject parent)
    {
        var (popup, sheet) = Windows.AddPopup("Updated", "UP TO DATE!", Style.Green, Width, 820, parent);
        Panels.AddShowcase(sheet.Body.Object, Icons.Trophy, 260).Ground.Place(Anchor.Top, 0, -150, InnerWidth, 300);
        Elements.AddText(sheet.Body.Object, "You are playing the newest version. Thank you!", Style.Body, wraps: true)
            .Place(Anchor.Top, 0, -390, InnerWidth - 40, 120);
        AddButton(sheet, "GREAT", icon: null, popup.Hide);
        return popup;
    }

    /// <summary>
    /// Adds the button at the foot of a sheet. Its middle lies 76 above the bottom, so with a
    /// height of 140 its lower edge is 6 above it. A press does just what onPress does: the window
    /// stays open unless that closes it, as popup.Hide does for the thanks.
    /// </summary>
    static void AddButton(SheetParts sheet, string caption, Picture? icon, Action onPress)
    {
        var button = Buttons.AddLabelled(sheet.Body.Object, Style.Green, caption, icon, 48);
        button.Ground.Place(Anchor.Bottom, 0, 76, 480, 140);
        button.Control.onClick.Add(onPress);
    }
}
