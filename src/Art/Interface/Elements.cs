namespace Quenvar.Art;

/// <summary>
/// The simple elements that everything on the screen is made of. Each is made below a parent and returned,
/// to be placed with <see cref="ElementPlacing"/> and wired by its owner; names can be changed with Named.
/// </summary>
public static class Elements
{
    /// <summary>How pictures lie on their ground.</summary>
    internal static readonly PictureLook
        ShadowedLook = new PictureLook(Rgba.White).Shadow(6, 5, Style.Ink.WithOpacity(0.31f)),
        StickerLook = new PictureLook(Rgba.White) { RimWidth = 5, Edge = Rgba.White }.Shadow(8, 5, Style.Ink.WithOpacity(0.31f));

    /// <summary>Colours of what can't be had yet: a shadow in a hollow.</summary>
    public static readonly Rgba SilhouetteColour = 0xB3A6BB, LockedCardColour = 0xFAF1E4;
    internal static readonly BoxLook LockedWellLook = new(0xE7DACB) { Radius = 26, Shine = -4 },
        WellLook = new(0xE6F5FF, 0xC2E4FF, Rgba.White) { Radius = 26 };

    static readonly BoxLook CardLook = new(Style.Card) { Radius = Style.CardRadius, BorderWidth = 4, LipHeight = Style.CardLipHeight };

    /// <summary>An empty element that holds others.</summary>
    public static UiRect AddHolder(SceneObject parent, string name = "Holder") => Scenes.Create(name, parent, made => made.Add<UiRect>());

    /// <summary>A layer that covers the window; elements hang on its object.</summary>
    public static UiCanvas AddLayer(string name, int sortingOrder, SceneObject? parent = null) =>
        Scenes.Create(name, parent, made => made.Add<UiCanvas>(layer => layer.SortingOrder = sortingOrder));

    public static UiImage AddBox(SceneObject parent, BoxLook look, string name = "Box") => AddPart<UiImage>(parent, name, box =>
    {
        box.Box = look;
        box.TakesPointer = false;
    });

    /// <summary>A picture with a soft shadow, or with a white rim like a sticker.</summary>
    public static UiImage AddIcon(SceneObject parent, Picture? picture, float size = 100, bool isSticker = false) =>
        AddPart<UiImage>(parent, "Icon", icon =>
        {
            icon.Picture = picture;
            icon.KeepsAspect = true;
            icon.TakesPointer = false;
            icon.PictureLook = isSticker ? StickerLook : ShadowedLook;
            icon.Rect.Size = new(size);
        });

    /// <summary>Text that shrinks if its rectangle is too small for it.</summary>
    public static UiText AddText(SceneObject parent, string text, TextStyle style, TextAlignment align = TextAlignment.Centre, bool wraps = false) =>
        AddPart<UiText>(parent, "Text", line =>
        {
            line.Text = text;
            line.TypeSize = style.Size;
            line.Look = style.Look;
            line.Alignment = align;
            line.Wraps = wraps;
            line.MinTypeSize = MathF.Min(Style.MinTypeSize, style.Size);
        });

    /// <summary>An icon and a text side by side, centred together. Either may be changed or switched off later.</summary>
    public static LabelParts AddLabel(SceneObject parent, string text, Picture? picture, TextStyle style)
    {
        var row = AddPart<UiRow>(parent, "Label", row =>
        {
            row.Spacing = style.Size * 0.28f;
            row.Alignment = Anchor.Middle;
            row.Widths = ChildSize.Fit;
            row.Heights = ChildSize.Own;
        });
        var icon = AddIcon(row.Object, picture, style.Size * 1.4f);
        icon.PictureLook = new PictureLook(Rgba.White) { RimWidth = 3, Edge = Rgba.White }.Shadow(4, 4, Style.Ink.WithOpacity(0.31f));
        icon.Object.Active = picture is not null;
        var line = AddText(row.Object, text, style, wraps: true);
        line.Rect.Height = style.Size * 2.3f; // two lines, if it comes to that
        return new(row, icon, line);
    }

    /// <summary>A light sheet for one entry of a list or grid.</summary>
    public static UiImage AddCard(SceneObject parent, Rgba? fill = null, Rgba? edge = null) =>
        AddBox(parent, CardLook with { Top = fill ?? Style.Card, Bottom = fill ?? Style.Card, Edge = edge ?? Style.Line }, "Card");

    /// <summary>A hollow for pictures, progress and grids.</summary>
    public static UiImage AddWell(SceneObject parent) =>
        AddBox(parent, new BoxLook(Style.Well) { Radius = Style.WellRadius, Shine = -5 }, "Well");

    /// <summary>Makes an object with one part that is set up before it wakes.</summary>
    public static T AddPart<T>(SceneObject parent, string name, Action<T> setUp) where T : UiPart, new() =>
        Scenes.Create(name, parent, made => made.Add(setUp));
}
