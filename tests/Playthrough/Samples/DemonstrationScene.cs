/*
 * Puts together the sheet titled SERVICES, where a ZandrelExample gets its buttons, its log and
 * its loading cover. Build makes the sky, a layer and the sheet, then creates the ZandrelExample
 * and fills its fields from inside the callback that receives it: AddRows hands over the rows,
 * AddLog the place and template for log lines, AddLoading the cover. What a press does is left to
 * Row.Click. The class itself keeps only measures, styles and one template; what it builds belongs
 * to the scene.
 */
using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>Builds the demonstration screen: rows as buttons in two columns, the log below them.</summary>
static class DemonstrationScene
{
    /// <summary>
    /// GameServerScene uses these three as well, so a change here resizes or moves both sheets
    /// alike.
    /// </summary>
    public const float Width = 1040, Height = 1800, DistanceBelowMiddle = 30;

    const float LogTopHeight = 700, ButtonHeight = 92, Gap = 12;

    static readonly TextStyle ButtonText = Style.Heading.Sized(30), LogText = new(26, Style.Ink);

    /// <summary>
    /// Static fields are set in the order they are written, so LogText has its value whenever this
    /// template is carried out. The label goes onto the same object as the text, just as in AddRow.
    /// </summary>
    static readonly Template<RowLabel> LogRow = new("LogRow", made =>
    {
        made.Add<UiText>(text =>
        {
            text.TypeSize = LogText.Size;
            text.Look = LogText.Look;
            text.Alignment = TextAlignment.Left;
            text.Wraps = true;
        });
        return made.Add<RowLabel>();
    });

    /// <summary>
    /// Being an iterator, it builds nothing until the caller asks for the first value; when the 1
    /// comes out, the whole screen stands.
    /// </summary>
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        AddSky();
        var layer = Elements.AddLayer("Demonstration", 0).Object;
        var sheet = Panels.AddSheet(layer, "SERVICES", Style.Blue, Width, Height);
        sheet.Sheet.Rect.AnchoredPosition = new(0, -DistanceBelowMiddle);
        // Nothing is attached to the close button here, so it is hidden; GameServerScene keeps its
        // own and gives it a way back.
        sheet.Close.Object.Active = false;
        Scenes.Create("ZandrelExample", layer, made => made.Add<ZandrelExample>(screen =>
        {
            AddRows(sheet.Body.Object, screen);
            AddLog(sheet.Body.Object, screen);
            AddLoading(screen);
        }));
        yield return 1;
    }

    /// <summary>What lies behind both screens.</summary>
    static void AddSky() => SplashPicture.AddSky("Sky", null).Find<UiCanvas>()!.SortingOrder = -1;

    /// <summary>
    /// Each AddLine starts a new line and the rows after it go there, so the order of these calls
    /// is the order of the lines. Another row in a line makes its neighbours narrower, since they
    /// share the width.
    /// </summary>
    static void AddRows(SceneObject body, ZandrelExample screen)
    {
        // Ten lines with a gap each take 10 * (92 + 12) = 1040. The 10 is the number of AddLine
        // calls below and has to change with them.
        var column = Elements.AddPart<UiColumn>(body, "Rows", it =>
        {
            it.Spacing = Gap;
            it.Widths = ChildSize.Fill;
        }).AtHead(0, 10 * (ButtonHeight + Gap));
        var line = AddLine(column.Object);
        screen.testBridge = AddRow(line, "TestBridge", "Ask the bridge", Style.White);
        var field = InputElements.AddField(line, "for an echo", 40);
        field.Field.ShownText!.Fill(34, 0, 20);
        // The field is set on the row, so the row has to be there first. It takes the place of a
        // second button in this line.
        screen.testBridge.inputField = field.Field;

        line = AddLine(column.Object);
        screen.consentStatus = AddRow(line, "ConsentStatus", "Consent", Style.White);
        screen.idfa = AddRow(line, "Idfa", "Advertising id", Style.White);
        line = AddLine(column.Object);
        screen.alert = AddRow(line, "Alert", "Alert", Style.White);
        screen.forceUpdate = AddRow(line, "ForceUpdate", "Forced update", Style.White);
        line = AddLine(column.Object);
        screen.privacyPopup = AddRow(line, "PrivacyPopup", "Terms", Style.White);
        screen.cmp = AddRow(line, "Cmp", "Consent form", Style.White);
        line = AddLine(column.Object);
        screen.bannerAd = AddRow(line, "BannerAd", "Show banner", Style.Blue);
        screen.bannerHideAd = AddRow(line, "BannerHideAd", "Hide banner", Style.Blue);
        line = AddLine(column.Object);
        screen.mRecAd = AddRow(line, "MRecAd", "Show rectangle", Style.Blue);
        screen.mRecHideAd = AddRow(line, "MRecHideAd", "Hide rectangle", Style.Blue);
        line = AddLine(column.Object);
        screen.interAd = AddRow(line, "InterAd", "Break", Style.Blue);
        screen.rwAd = AddRow(line, "RwAd", "Reward", Style.Blue);
        // This is the button that AddRow put into the row, so rwAd must be assigned before it.
        screen.rewardButton = screen.rwAd.button;
        line = AddLine(column.Object);
        screen.iapNoads = AddRow(line, "IapNoads", "Buy: no breaks", Style.Green);
        screen.iapNoadsBundle = AddRow(line, "IapNoadsBundle", "Buy: bundle", Style.Green);
        line = AddLine(column.Object);
        screen.maxDebugger = AddRow(line, "MaxDebugger", "State of the cards", Style.White);
        screen.appRating = AddRow(line, "AppRating", "Rating", Style.White);
        line = AddLine(column.Object);
        screen.offlineView = AddRow(line, "OfflineView", "No connection", Style.White);
        screen.nakamaScene = AddRow(line, "NakamaScene", "Game server", Style.Purple);
    }

    static SceneObject AddLine(SceneObject column)
    {
        var line = Elements.AddPart<UiRow>(column, "Line", it =>
        {
            it.Spacing = Gap;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        // The column is told to fill widths only, so each line brings its own height, which its
        // buttons then fill.
        line.Rect.Height = ButtonHeight;
        return line.Object;
    }

    static Row AddRow(SceneObject line, string name, string caption, Tone tone)
    {
        var parts = Buttons.AddPlain(line, tone, 28, name);
        // White buttons take the shared heading look; other tones take the on-button look, edged
        // with their own Lip.
        var look = tone == Style.White ? ButtonText : Style.OnButton.Sized(32).Edged(tone.Lip);
        var text = Elements.AddText(parts.Face.Object, caption, look).Fill(16, 0, 16);
        // Label and button are filled in while the row is made; the click can be attached only
        // afterwards, because it is the row's own method.
        var row = parts.Control.Object.Add<Row>(it =>
        {
            it.rowLabel = text.Object.Add<RowLabel>();
            it.button = parts.Control;
        });
        parts.Control.onClick.Add(row.Click);
        return row;
    }

    static void AddLog(SceneObject body, ZandrelExample screen)
    {
        // A sheet of 1800 centred in 1920 leaves 60 below it, and 30 once it is moved down; with
        // the 40 added that makes 70. The well is therefore 700 - 70 = 630 high, which puts its
        // top at 700.
        const float belowBody = (1920 - Height) / 2 - DistanceBelowMiddle + 40;
        var well = Elements.AddWell(body).AtFoot(0, LogTopHeight - belowBody);
        var list = Panels.AddList(well.Object, 10);
        // Log texts wrap, so a row must be as high as its text and not of one fixed height.
        list.Column.Heights = ChildSize.Fit;
        screen.logScrollRect = list.Scroll.Fill(20, 10, 20, 10);
        screen.logsParent = list.Column.Object;
        screen.logRowPrefab = LogRow;
    }

    static void AddLoading(ZandrelExample screen)
    {
        var layer = Elements.AddLayer("Loading", 100).Object;
        Panels.AddShade(layer);
        var gauge = Gauges.AddLoadingBar(layer, Style.Yellow);
        gauge.Ground.Place(Anchor.Middle, 0, 0, 784, 100);
        // The layer as a whole is the loading content, so shade, bar and text appear and vanish
        // together.
        screen.loadingContent = layer;
        screen.loadingImage = gauge.Fill;
        // The bar reaches 50 below the middle; the text, 60 high and centred at 110 below, starts
        // at 80 and leaves 30 free.
        screen.loadingText = Elements.AddText(layer, "", Style.Outlined(42, Style.Ink)).Place(Anchor.Middle, 0, -110, 900, 60);
    }
}
