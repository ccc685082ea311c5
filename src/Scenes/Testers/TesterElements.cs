using Quenvar.DevTools;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what the testers' sheets are made of: the game's own elements, set more closely.</summary>
static class TesterElements
{
    /// <summary>Layer of the testers' sheets, above everything that players see.</summary>
    public const int SortingOrder = 1100;

    public const float FieldHeight = 88;

    const float Width = 1000, Height = 1660, EdgeMargin = 40, InnerMargin = 36, HeadingHeight = 46;

    static readonly TextStyle ButtonText = Style.Body.Sized(26), HeadingText = new(24, Rgba.White);
    static readonly BoxLook HeadingLook = new(Style.SoftInk) { Radius = 14 };

    /// <summary>Builds a layer with a sheet at the left rim. In a narrow window it covers nearly everything.</summary>
    public static TesterSheetParts BuildSheet(SceneObject made, string title)
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = SortingOrder);
        var sheet = Elements.AddBox(made, Panels.SheetLook.Raised(12, 20, 0.3f), "Sheet")
            .Place(Anchor.Left, EdgeMargin + Width / 2, 0, Width, Height);
        sheet.TakesPointer = true;
        Elements.AddText(sheet.Object, title, Style.Heading, TextAlignment.Left).AtHead(26, 60, InnerMargin + 12);
        var tool = made.Add<ToolSheet>();
        var close = Buttons.AddClose(sheet.Object).Place(Anchor.TopRight, -70, -62, 84, 88);
        close.onClick.Add(tool.Close);
        var holder = Elements.AddHolder(sheet.Object, "Place");
        holder.Fill(InnerMargin, 26, InnerMargin, 116);
        var list = Panels.AddList(holder.Object, 10);
        return new(tool, list.Scroll, list.Column.Object);
    }

    /// <summary>Adds a heading for the entries that follow.</summary>
    public static void AddHeading(SceneObject list, string text)
    {
        var line = Elements.AddBox(list, HeadingLook, "Category");
        line.Rect.Height = HeadingHeight;
        Elements.AddText(line.Object, text, HeadingText, TextAlignment.Left).Fill(20, 0, 20);
    }

    /// <summary>Adds a row in which buttons share the width.</summary>
    public static SceneObject AddRow(SceneObject list)
    {
        var row = Elements.AddPart<UiRow>(list, "Row", it =>
        {
            it.Spacing = 12;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.Rect.Height = FieldHeight;
        return row.Object;
    }

    /// <summary>Adds a button, with the name that bots know it by.</summary>
    public static UiButton AddButton(SceneObject parent, string name, string caption, Action onPress, bool asksTwice = false)
    {
        var button = Buttons.AddPlain(parent, asksTwice ? Style.Dear : Style.White, 24, name);
        var text = Elements.AddText(button.Face.Object, caption, ButtonText).Fill(12, 0, 12);
        if (!asksTwice)
        {
            button.Control.onClick.Add(onPress);
            return button.Control;
        }
        var second = button.Control.Object.Add<SecondPress>(it =>
        {
            it.caption = text;
            it.action = onPress;
        });
        button.Control.onClick.Add(second.Press);
        return button.Control;
    }

    /// <summary>Adds buttons in two columns.</summary>
    public static void AddButtonsInPairs(SceneObject list, params TesterAction[] actions)
    {
        foreach (var pair in actions.Chunk(2))
        {
            var row = AddRow(list);
            foreach (var action in pair) AddButton(row, action.Name, action.Caption, action.Run, action.AsksTwice);
            if (pair.Length == 1) Elements.AddHolder(row, "Gap");
        }
    }

    /// <summary>Adds a field with its caption at the left, and returns its right half, for what can be set.</summary>
    public static SceneObject AddField(SceneObject list, string name, string caption)
    {
        var card = Elements.AddCard(list).Named(name);
        card.Rect.Height = FieldHeight;
        var text = Elements.AddText(card.Object, caption, ButtonText, TextAlignment.Left);
        text.Fill(24, Style.CardLipHeight, 0);
        text.Rect.AnchorMax = new(0.44f, 1);
        var holder = Elements.AddHolder(card.Object, "Value");
        holder.Fill(0, Style.CardLipHeight, 12);
        holder.AnchorMin = new(0.46f, 0);
        return holder.Object;
    }

    /// <summary>Adds a small button at one end of a field.</summary>
    public static void AddArrow(SceneObject host, bool isLeft, string sign, Action onPress)
    {
        var button = AddButton(host, isLeft ? "Less" : "More", sign, onPress);
        button.Place(isLeft ? Anchor.Left : Anchor.Right, isLeft ? 36 : -36, 0, 72, 72);
    }

    public static UiTextField AddTextField(SceneObject host, float sideMargin)
    {
        var field = InputElements.AddField(host, "", 60);
        field.Ground.Fill(sideMargin, 6, sideMargin, 6);
        field.Field.ShownText!.TypeSize = 28;
        field.Field.ShownText.Fill(18, 0, 10);
        return field.Field;
    }

    /// <summary>Adds a choice of one of a few, with arrows.</summary>
    public static ChoiceField AddChoice(SceneObject host)
    {
        var label = Elements.AddText(host, "", ButtonText).Fill(80, 0, 80);
        var choice = host.Add<ChoiceField>(it => it.label = label);
        AddArrow(host, isLeft: true, "<", () => choice.Step(-1));
        AddArrow(host, isLeft: false, ">", () => choice.Step(1));
        return choice;
    }
}
