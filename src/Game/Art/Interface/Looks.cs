using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Ready-made parts of the interface in the style of the game. Each is made below a parent and returned, to be placed with
/// <see cref="Placing"/> and wired by its owner; names can be changed with Named.</summary>
public static partial class Looks
{
    /// <summary>An empty element that holds others.</summary>
    public static UiRect Holder(SceneObject parent, string name = "Holder")
    {
        UiRect? rect = null;
        Scenes.Create(name, parent, made => rect = made.Add<UiRect>());
        return rect!;
    }

    /// <summary>A layer that covers the window; elements hang on its object.</summary>
    public static UiCanvas Layer(string name, int order, SceneObject? parent = null)
    {
        UiCanvas? canvas = null;
        Scenes.Create(name, parent, made => canvas = made.Add<UiCanvas>(layer => layer.SortingOrder = order));
        return canvas!;
    }

    public static UiImage Box(SceneObject parent, BoxLook look, string name = "Box") => Part<UiImage>(parent, name, box =>
    {
        box.Box = look;
        box.TakesPointer = false;
    });

    /// <summary>A picture with a soft shadow, or with a white rim like a sticker.</summary>
    public static UiImage Icon(SceneObject parent, Picture? picture, float size = 100, bool isSticker = false) => Part<UiImage>(parent, "Icon", icon =>
    {
        icon.Picture = picture;
        icon.KeepsAspect = true;
        icon.TakesPointer = false;
        icon.PictureLook = isSticker
            ? new PictureLook(Rgba.White) { Rim = 5, Edge = Rgba.White }.Shadow(8, 5, Style.Ink.Fade(0.31f))
            : new PictureLook(Rgba.White).Shadow(6, 5, Style.Ink.Fade(0.31f));
        icon.Rect.Size = new(size);
    });

    /// <summary>Text that shrinks if its rectangle is too small for it.</summary>
    public static UiText Text(SceneObject parent, string text, TextStyle style, Align align = Align.Centre, bool wraps = false) => Part<UiText>(parent, "Text", line =>
    {
        line.Text = text;
        line.Size = style.Size;
        line.Look = style.Look;
        line.Align = align;
        line.Wraps = wraps;
        line.LeastSize = MathF.Min(Style.LeastType, style.Size);
    });

    /// <summary>An icon and a text side by side, centred together. Either may be changed or switched off later.</summary>
    public static LabelParts Label(SceneObject parent, string text, Picture? picture, TextStyle style)
    {
        var row = Part<UiRow>(parent, "Label", row =>
        {
            row.Spacing = style.Size * 0.28f;
            row.Alignment = Spot.Middle;
            row.Widths = ChildSize.Fit;
            row.Heights = ChildSize.Own;
        });
        var icon = Icon(row.Object, picture, style.Size * 1.4f);
        icon.PictureLook = new PictureLook(Rgba.White) { Rim = 3, Edge = Rgba.White }.Shadow(4, 4, Style.Ink.Fade(0.31f));
        icon.Object.Active = picture is not null;
        var line = Text(row.Object, text, style, wraps: true);
        line.Rect.Height = style.Size * 2.3f; // two lines, if it comes to that
        return new(row, icon, line);
    }

    /// <summary>A light sheet for one entry of a list or grid.</summary>
    public static UiImage Card(SceneObject parent, Rgba? fill = null, Rgba? edge = null) =>
        Box(parent, new BoxLook(fill ?? Style.Card, fill ?? Style.Card, edge ?? Style.Line) { Radius = Style.CardRadius, Border = 4, Lip = Style.CardLip }, "Card");

    /// <summary>A hollow for pictures, progress and grids.</summary>
    public static UiImage Well(SceneObject parent, Rgba? fill = null) =>
        Box(parent, new BoxLook(fill ?? Style.Well) { Radius = Style.WellRadius, Shine = -5 }, "Well");

    /// <summary>A red dot that says how many things wait.</summary>
    public static BadgeParts Badge(SceneObject parent, string text)
    {
        var dot = Box(parent, new BoxLook(Style.Red.Top, Style.Red.Bottom, Rgba.White) { Radius = Style.Pill, Border = 5 }.Raised(4, 5), "Badge");
        dot.Rect.Size = new(50);
        return new(dot, Text(dot.Object, text, Style.Plain.At(26)).Fill(4, 0, 4));
    }

    /// <summary>A small tilted flag for the corner of an offer.</summary>
    public static BadgeParts Flag(SceneObject parent, string text, Tone tone, float size = 27)
    {
        var flag = Box(parent, new BoxLook(tone.Top, tone.Bottom, tone.Lip) { Radius = 16, Lip = 6, Shine = 3 }.Raised(5, 6), "Flag");
        flag.Rect.Size = new(Lettering.Width(text, size) + 44, size * 2.05f);
        flag.Rect.Turn = 3.5f;
        return new(flag, Text(flag.Object, text, Style.Outlined(size, tone.Lip, 0.105f, 0.035f)).Fill(8, 6, 8));
    }

    /// <summary>A speech bubble whose tip points down to whoever speaks; the tip lies at the lower edge of its rectangle.</summary>
    public static BubbleParts Bubble(SceneObject parent, Tone tone)
    {
        const float tip = 30;
        var bubble = Holder(parent, "Bubble");
        Box(bubble.Object, new BoxLook(tone.Bottom) { Radius = 8 }.Raised(8, 10), "Tip").Place(Spot.Bottom, 0, tip, 44, 44).Rect.Turn = 45;
        return new(bubble, Box(bubble.Object, new BoxLook(Rgba.White, Style.White.Bottom, tone.Bottom) { Radius = 52, Border = 9 }.Raised(10, 14), "Face").Fill(bottom: tip));
    }

    /// <summary>Makes an object with one part that is set up before it wakes.</summary>
    static T Part<T>(SceneObject parent, string name, Action<T> setUp) where T : UiPart, new()
    {
        T? part = null;
        Scenes.Create(name, parent, made => part = made.Add(setUp));
        return part!;
    }
}

/// <summary>An icon beside a text.</summary>
public sealed record LabelParts(UiRow Row, UiImage Icon, UiText Text);

/// <summary>A short text on a coloured ground.</summary>
public sealed record BadgeParts(UiImage Ground, UiText Text);

/// <summary>A speech bubble: place the whole, put contents below the face.</summary>
public sealed record BubbleParts(UiRect Whole, UiImage Face);
