using Quenvar.DevTools;

namespace Quenvar.Places;

/// <summary>Builds what the testers' sheets are made of: the game's own elements, set more closely.</summary>
static class TesterElements
{
    /// <summary>Layer of the testers' sheets, above everything that players see.</summary>
    public const int Order = 1100;

    public const float FieldHeight = 88;

    const float Width = 1000, Height = 1660, EdgeMargin = 40, InnerMargin = 36, HeadingHeight = 46;

    static readonly TextStyle ButtonText = Style.Body.At(26), HeadingText = new(24, Rgba.White);
    static readonly BoxLook HeadingLook = new(Style.SoftInk) { Radius = 14 };

    /// <summary>Builds a layer with a sheet at the left rim. In a narrow window it covers nearly everything.</summary>
    public static SheetParts Sheet(SceneObject made, string title)
    {
        made.Add<UiCanvas>(layer => layer.SortingOrder = Order);
        var sheet = Elements.Box(made, Panels.SheetLook.Raised(12, 20, 0.3f), "Sheet").Place(Anchor.Left, EdgeMargin + Width / 2, 0, Width, Height);
        sheet.TakesPointer = true;
        Elements.Text(sheet.Object, title, Style.Heading, Align.Left).AtHead(26, 60, InnerMargin + 12);
        var tool = made.Add<ToolSheet>();
        var close = Buttons.Close(sheet.Object).Place(Anchor.TopRight, -70, -62, 84, 88);
        close.onClick.Add(tool.Close);
        var place = Elements.Holder(sheet.Object, "Place");
        place.Fill(InnerMargin, 26, InnerMargin, 116);
        var list = Panels.List(place.Object, 10);
        return new(tool, list.Scroll, list.Column.Object);
    }

    /// <summary>Adds a heading for the entries that follow.</summary>
    public static void Heading(SceneObject list, string text)
    {
        var line = Elements.Box(list, HeadingLook, "Category");
        line.Rect.Height = HeadingHeight;
        Elements.Text(line.Object, text, HeadingText, Align.Left).Fill(20, 0, 20);
    }

    /// <summary>Adds a row in which buttons share the width.</summary>
    public static SceneObject Row(SceneObject list)
    {
        var row = Elements.Part<UiRow>(list, "Row", it =>
        {
            it.Spacing = 12;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        });
        row.Rect.Height = FieldHeight;
        return row.Object;
    }

    /// <summary>Adds a button, with the name that bots know it by.</summary>
    public static UiButton Button(SceneObject parent, string name, string caption, Action onPress, bool asksTwice = false)
    {
        var button = Buttons.Plain(parent, asksTwice ? Style.Dear : Style.White, 24, name);
        var text = Elements.Text(button.Face.Object, caption, ButtonText).Fill(12, 0, 12);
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
    public static void ButtonsInPairs(SceneObject list, params (string Name, string Caption, Action Press, bool AsksTwice)[] buttons)
    {
        foreach (var pair in buttons.Chunk(2))
        {
            var row = Row(list);
            foreach (var (name, caption, press, asksTwice) in pair) Button(row, name, caption, press, asksTwice);
            if (pair.Length == 1) Elements.Holder(row, "Gap");
        }
    }

    /// <summary>Adds a field with its caption at the left, and returns its right half, for what can be set.</summary>
    public static SceneObject Field(SceneObject list, string name, string caption)
    {
        var card = Elements.Card(list).Named(name);
        card.Rect.Height = FieldHeight;
        var text = Elements.Text(card.Object, caption, ButtonText, Align.Left);
        text.Fill(24, Style.CardLipHeight, 0);
        text.Rect.AnchorMax = new(0.44f, 1);
        var place = Elements.Holder(card.Object, "Value");
        place.Fill(0, Style.CardLipHeight, 12);
        place.AnchorMin = new(0.46f, 0);
        return place.Object;
    }

    /// <summary>Adds a small button at one end of a field.</summary>
    public static void Arrow(SceneObject place, bool isLeft, string sign, Action onPress)
    {
        var button = Button(place, isLeft ? "Less" : "More", sign, onPress);
        button.Place(isLeft ? Anchor.Left : Anchor.Right, isLeft ? 36 : -36, 0, 72, 72);
    }

    public static UiTextField TextField(SceneObject place, float aside)
    {
        var field = Inputs.Field(place, "", 60);
        field.Ground.Fill(aside, 6, aside, 6);
        field.Field.ShownText!.Size = 28;
        field.Field.ShownText.Fill(18, 0, 10);
        return field.Field;
    }

    /// <summary>Adds a choice of one of a few, with arrows.</summary>
    public static ChoiceField Choice(SceneObject place)
    {
        var label = Elements.Text(place, "", ButtonText).Fill(80, 0, 80);
        var choice = place.Add<ChoiceField>(it => it.label = label);
        Arrow(place, true, "<", () => choice.Step(-1));
        Arrow(place, false, ">", () => choice.Step(1));
        return choice;
    }
}

/// <summary>A sheet of the testers: entries go below List.</summary>
sealed record SheetParts(ToolSheet Tool, UiScroll Scroll, SceneObject List);
