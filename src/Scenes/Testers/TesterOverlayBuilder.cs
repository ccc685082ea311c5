/*
 * Sets up the testers' tools in one call to Create. The game panel's button, the log console and
 * the frame display are built at once; code pad, options, advertisements and event log are handed
 * to TesterTools as templates, and the editor panel as a function. A press on the button goes to
 * TesterTools.Toggle, which has all of these at hand. Overlays share one layer order, just below
 * that of the sheets and the pad.
 */
using Quenvar.DevTools;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the testers' button and pad, and what they can lay over the running game.</summary>
static class TesterOverlayBuilder
{
    /// <summary>
    /// Comes to 1100 - 10 = 1090, so an open sheet or the pad covers the overlays.
    /// </summary>
    const int SortingOrder = TesterElements.SortingOrder - 10;

    static readonly BoxLook Dark = new(Style.Ink.WithOpacity(0.72f)) { Radius = 24 };
    static readonly TextStyle LineStyle = new(26, Rgba.White), EventStyle = new(26, Style.Ink);

    /// <summary>
    /// One line of the event log. Its ground ignores the pointer, so that lines don't catch presses
    /// meant for the game behind them.
    /// </summary>
    static readonly Template<DebuggerEventText> EventLine = new("Event", made =>
    {
        var ground = made.Add<UiImage>(image => image.TakesPointer = false);
        ground.Rect.Height = 36;
        var text = Elements.AddText(made, "", EventStyle, TextAlignment.Left).Fill(14, 0, 14);
        return made.Add<DebuggerEventText>(it =>
        {
            it.background = ground;
            it.tmp = text;
        });
    });

    /// <summary>Builds everything that must be there before the first panel opens.</summary>
    public static TesterTools Create() => Scenes.Create("TesterTools", parent: null, made =>
    {
        // The monitors are made once here and captured by the template below, so the advertisement
        // sheet shows this same list whenever it is built.
        var ads = AdMonitor.WatchAll();
        // The button hangs in the game panel and not under the tools, so MenuManager.Instance and
        // its panel must exist before Create runs.
        var button = AddButton(MenuManager.Instance.gamePanel.Object);
        var console = AddConsole(made);
        var frames = AddFrames(made);
        var tools = made.Add<TesterTools>(it =>
        {
            it.padTemplate = new("CodePad", BuildPad);
            it.panelTemplate = OptionsSheetBuilder.Template;
            it.mediationTemplate = new("Mediation", sheet => BuildAdSheet(sheet, ads));
            it.eventLogTemplate = new("EventLog", BuildEventLog);
            // The statistics display is an argument, so it is made before the panel that stores
            // it. Each call makes a new pair of both.
            it.buildEditor = () => EditorSheetBuilder.Add(made, AddStats(made));
            it.console = console;
            it.frames = frames;
        });
        button.onClick.Add(tools.Toggle);
        return tools;
    });

    /// <summary>Adds the testers' button below the settings, with which it goes.</summary>
    static UiButton AddButton(SceneObject panel)
    {
        var button = Buttons.AddPlain(panel, Style.White, 28, "TesterButton");
        button.Control.Place(Anchor.TopRight, -88, -210, 80, 84);
        Elements.AddIcon(button.Face.Object, Icons.Wrench).Place(Anchor.Middle, 0, 0, 58, 58);
        return button.Control;
    }

    static CodePad BuildPad(SceneObject made)
    {
        // Keys stand 150 + 16 = 166 apart. Three of them with two gaps take 482, the width of the
        // code field above.
        const float keySize = 150, gap = 16;
        made.Add<UiCanvas>(layer => layer.SortingOrder = TesterElements.SortingOrder);
        var sheet = Elements.AddBox(made, Panels.SheetLook.Raised(12, 20, 0.3f), "Sheet").Place(Anchor.Middle, 0, 0, 620, 960);
        sheet.TakesPointer = true;
        var field = InputElements.AddField(sheet.Object, "CODE", CodePad.DigitCount);
        field.Ground.Place(Anchor.Top, 0, -110, 482, 112);
        // The pad must exist before the keys are added, as their actions are bound to it.
        var pad = made.Add<CodePad>(it => it.field = field.Field);
        AddDigit(0, row: 3, column: 1);
        // Fills three rows from the top: 5 gives row 4 / 3 = 1 and column 4 % 3 = 1, the middle,
        // and 7 gives row 2, column 0. Zero stands apart in the fourth row, between CLEAR and
        // CLOSE.
        for (int digit = 1; digit < 10; digit++) AddDigit(digit, (digit - 1) / 3, (digit - 1) % 3);
        AddKey("ClearCode", "CLEAR", pad.Clear, row: 3, column: 0);
        AddKey("LeaveCode", "CLOSE", pad.Close, row: 3, column: 2);
        return pad;

        // The digit arrives as a parameter, so each key keeps its own. An action that captured the
        // loop's variable directly would see 10 on all nine keys, its value after the loop.
        void AddDigit(int digit, int row, int column) => AddKey($"Digit{digit}", $"{digit}", () => pad.Press(digit), row, column);

        void AddKey(string name, string caption, Action press, int row, int column) =>
            TesterElements.AddButton(sheet.Object, name, caption, press)
                .Place(Anchor.Top, (column - 1) * (keySize + gap), -280 - row * (keySize + gap), keySize, keySize);
    }

    static DebuggerEventPanel BuildEventLog(SceneObject made)
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = SortingOrder);
        var ground = Elements.AddBox(made, new BoxLook(Rgba.White.WithOpacity(0.25f)), "Ground").Fill(20, 0, 20, 20);
        // Raises the lower edge to the middle of the screen, so the log takes the upper half. It
        // follows Fill, which lays the ground out first.
        ground.Rect.AnchorMin = new(0, 0.5f);
        var list = Panels.AddList(ground.Object, 2);
        // The list's own image would otherwise catch presses over the whole log.
        list.Scroll.Find<UiImage>()!.TakesPointer = false;
        // No action is added here; the cross goes to the DebuggerEventPanel through closeButton.
        var close = Buttons.AddClose(ground.Object).Place(Anchor.TopRight, -60, -60, 84, 88);
        return made.Add<DebuggerEventPanel>(it =>
        {
            it._debuggerEventTextPrefab = EventLine;
            it.closeButton = close;
            it.scrollRect = list.Scroll;
            it.parent = list.Column.Object;
        });
    }

    /// <summary>Adds the display of statistics, which lets presses through.</summary>
    static SceneObject AddStats(SceneObject tools) => Scenes.CreateInactive("StatsShower", tools, made =>
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = SortingOrder);
        var ground = Elements.AddBox(made, Dark, "Ground").Place(Anchor.Bottom, 0, 170, 620, 300);
        var text = Elements.AddText(ground.Object, "", LineStyle, wraps: true).Fill(16, 10, 16, 10);
        made.Add<StatsDebugger>(it => it.details = text);
    });

    /// <summary>
    /// Created inactive, so frames are not shown until something switches the object on.
    /// </summary>
    static FrameMonitor AddFrames(SceneObject tools) => Scenes.CreateInactive("Frames", tools, made =>
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = SortingOrder);
        var ground = Elements.AddBox(made, Dark, "Ground").Place(Anchor.BottomRight, -140, 80, 240, 120);
        var text = Elements.AddText(ground.Object, "", LineStyle).Fill(8, 6, 8, 6);
        return made.Add<FrameMonitor>(it => it.text = text);
    });

    /// <summary>
    /// Unlike the statistics and frames, the console's object is active from the start. Bubble and
    /// lines are switched off one by one instead, so that the LogConsole is in place while nothing
    /// of it is seen.
    /// </summary>
    static LogConsole AddConsole(SceneObject tools) => Scenes.Create("LogConsole", tools, made =>
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = SortingOrder);
        var bubble = Buttons.AddPlain(made, Style.Yellow, 40, "LogBubble");
        bubble.Control.Place(Anchor.TopLeft, 56, -1140, 88, 92);
        bubble.Control.Object.Active = false;
        var number = Elements.AddText(bubble.Face.Object, "0", Style.Heading.Sized(32)).Fill(6, 0, 6);
        var ground = Elements.AddBox(made, Dark, "Lines").Fill(20, 20, 20, 970);
        ground.TakesPointer = true;
        ground.Object.Active = false;
        var list = Panels.AddList(ground.Object);
        list.Column.Padding = new(20, 120, 14, 14);
        var lines = Elements.AddText(list.Column.Object, "", LineStyle.Sized(22), TextAlignment.Left, wraps: true);
        lines.MinTypeSize = 0;
        // The text grows with its lines, which gives the list something to scroll.
        lines.Rect.FitsHeight = true;
        var console = made.Add<LogConsole>(it =>
        {
            it.bubble = bubble.Control.Object;
            it.countText = number;
            it.linesSheet = ground.Object;
            it.linesText = lines;
            it.scroll = list.Scroll;
        });
        bubble.Control.onClick.Add(console.Toggle);
        // The cross calls the same Toggle as the bubble, so both ways of opening and closing share
        // one state in the console.
        Buttons.AddClose(ground.Object).Place(Anchor.TopRight, -60, -60, 84, 88).onClick.Add(console.Toggle);
        return console;
    });

    static ToolSheet BuildAdSheet(SceneObject made, List<AdMonitor> ads)
    {
        var sheet = TesterElements.BuildSheet(made, "ADVERTISEMENTS");
        // Each monitor gets a card with an AdMonitorText that ties it to the card's text. With no
        // monitors the sheet holds just the buttons.
        foreach (var ad in ads)
        {
            var card = Elements.AddCard(sheet.List);
            card.Rect.Height = 170;
            var text = Elements.AddText(card.Object, "", Style.Body, TextAlignment.Left, wraps: true).Fill(28, 10, 28, 10);
            card.Object.Add<AdMonitorText>(it =>
            {
                it.monitor = ad;
                it.text = text;
            });
        }
        var debugger = made.Add<AdsDebugger>();
        // The amounts here are captions only; what is paid out is decided in AdsDebugger, so the
        // two must be changed together.
        TesterElements.AddButtonsInPairs(sheet.List,
            new("ShowInterstitial", "Show interstitial", debugger.ShowInterstitial),
            new("ShowRewarded", "Show rewarded", debugger.ShowRewarded),
            new("EarnMoney", "10000 laundry money", debugger.EarnMoney),
            new("EarnDiamonds", "10 diamonds", debugger.EarnDiamonds),
            new("EarnTicket", "1 ticket", debugger.EarnTicket),
            new("EarnCarpetMoney", "5000 carpet money", debugger.EarnCarpetMoney),
            new("EarnCarwashMoney", "5000 car wash money", debugger.EarnCarwashMoney),
            new("CheatTime", "Daily gifts and quests now", debugger.CheatTime));
        return sheet.Tool;
    }
}
