namespace Quenvar.Art;

/// <summary>Words that stand above contents and beside them: headings, times left, numbers of things that wait, speech, also in the world.</summary>
public static class Labels
{
    /// <summary>Length of one canvas unit in the world, if nothing else is said.</summary>
    public const float CanvasUnitLength = 0.01f;

    static readonly BoxLook DarkLook = new(Style.Ink.WithOpacity(0.62f)) { Radius = Style.PillRadius },
        LightLook = new(Style.Well) { Radius = Style.PillRadius, Shine = -4 };

    /// <summary>The name of a section, at the left of a line whose right end may hold the time left.</summary>
    public static HeadingParts AddHeading(SceneObject parent, string text, string timeLeft = "")
    {
        var line = Elements.AddHolder(parent, "Heading");
        line.Height = 72;
        var name = Elements.AddText(line.Object, text, Style.Heading.Sized(44), TextAlignment.Left).Fill(8, 0, 240);
        var time = AddTimer(line.Object, timeLeft);
        time.Ground.Place(Anchor.Right, -98, 0, 196, 56).Object.Active = timeLeft != "";
        return new(line, name, time);
    }

    /// <summary>A label that says how long something still lasts. On pictures it is dark.</summary>
    public static BadgeParts AddTimer(SceneObject parent, string timeLeft, bool isOnPicture = false)
    {
        var pill = Elements.AddBox(parent, isOnPicture ? DarkLook : LightLook, "Timer");
        pill.Rect.Size = new(196, 56);
        var type = isOnPicture ? Style.Plain : Style.Body.In(Style.SoftInk);
        return new(pill, Elements.AddText(pill.Object, $"{Symbols.Clock} {timeLeft}", type.Sized(31)).Fill(14, 0, 14));
    }

    /// <summary>A line for small print and for what opens later.</summary>
    public static LabelParts AddSmallPrint(SceneObject parent, string text, Picture? picture = null)
    {
        var ground = Elements.AddWell(parent).Named("Note");
        ground.Rect.Height = 96;
        var label = Elements.AddLabel(ground.Object, text, picture, Style.Body.In(Style.SoftInk).Sized(29));
        label.Row.Fill(20, 0, 20);
        return label;
    }

    /// <summary>A red dot that says how many things wait.</summary>
    public static BadgeParts AddBadge(SceneObject parent, string text)
    {
        var dot = AddDot(parent, Style.Red, 50).Named("Badge");
        return new(dot, Elements.AddText(dot.Object, text, Style.Plain.Sized(26)).Fill(4, 0, 4));
    }

    /// <summary>A green dot with a tick: worn, taken, done.</summary>
    public static BadgeParts AddTick(SceneObject parent)
    {
        var dot = AddDot(parent, Style.Green, 58).Named("Tick");
        return new(dot, Elements.AddText(dot.Object, $"{Symbols.Check}", Style.Plain.Sized(30)).Fill());
    }

    /// <summary>A small tilted flag for the corner of an offer.</summary>
    public static BadgeParts AddFlag(SceneObject parent, string text, Tone tone, float size = 27)
    {
        var flag = Elements.AddBox(parent, (tone.Box with { Radius = 16, LipHeight = 6, Shine = 3 }).Raised(5, 6), "Flag");
        flag.Rect.Size = new(TextLayouts.MeasureWidth(text, size) + 44, size * 2.05f);
        flag.Rect.TurnDegrees = 3.5f;
        return new(flag, Elements.AddText(flag.Object, text, Style.Outlined(size, tone.Lip, 0.105f, 0.035f)).Fill(8, 6, 8));
    }

    /// <summary>A speech bubble whose tip points down to whoever speaks; the tip lies at the lower edge of its rectangle.</summary>
    public static BubbleParts AddBubble(SceneObject parent, Tone tone)
    {
        const float tipHeight = 30;
        var bubble = Elements.AddHolder(parent, "Bubble");
        Elements.AddBox(bubble.Object, new BoxLook(tone.Bottom) { Radius = 8 }.Raised(8, 10), "Tip").Place(Anchor.Bottom, 0, tipHeight, 44, 44)
            .Rect.TurnDegrees = 45;
        var look = new BoxLook(Rgba.White, Style.White.Bottom, tone.Bottom) { Radius = 52, BorderWidth = 9 }.Raised(10, 14);
        return new(bubble, Elements.AddBox(bubble.Object, look, "Face").Fill(bottom: tipHeight));
    }

    /// <summary>A bubble over somebody or something in the world, as large as its board.</summary>
    /// <inheritdoc cref="AddBoard"/>
    public static BubbleParts AddBubbleOver(SceneObject host, Tone tone, float width, float height, float unitLength = CanvasUnitLength)
    {
        var bubble = AddBubble(AddBoard(host, width, height, unitLength), tone);
        bubble.Whole.Fill();
        return bubble;
    }

    /// <summary>An invisible board in the world that always faces the camera. What it shows hangs on what this returns.</summary>
    /// <param name="host">The middle of the board.</param>
    /// <param name="width">In canvas units.</param>
    /// <param name="height">In canvas units.</param>
    /// <param name="unitLength">Length of one canvas unit in the world.</param>
    public static SceneObject AddBoard(SceneObject host, float width, float height, float unitLength = CanvasUnitLength) =>
        host.Add<WorldPanel>(board =>
        {
            board.IsBillboard = true;
            board.Size = new(width, height);
            board.UnitLength = unitLength;
        }).Content;

    /// <summary>An invisible board that is turned as its host is, to write on signs and floors. What it shows hangs on what this returns.</summary>
    /// <param name="host">The middle of the board.</param>
    /// <param name="width">In units of the world, like the height.</param>
    public static SceneObject AddFixedBoard(SceneObject host, float width, float height) => host.Add<WorldPanel>(board =>
    {
        board.Size = new Vector2(width, height) / CanvasUnitLength;
        board.UnitLength = CanvasUnitLength;
    }).Content;

    static UiImage AddDot(SceneObject parent, Tone tone, float size)
    {
        var dot = Elements.AddBox(parent, new BoxLook(tone.Top, tone.Bottom, Rgba.White) { Radius = Style.PillRadius, BorderWidth = 5 }.Raised(4, 5));
        dot.Rect.Size = new(size);
        return dot;
    }
}
