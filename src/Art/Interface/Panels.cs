/*
 * Builds windows and what goes into them: sheet, ribbon, shade, scrolling list with its bar, and
 * showcase. AddSheet nests a sheet in a frame because two components work on them apart:
 * SheetEnlarger scales the frame, while StackedSheet fades the sheet and switches its presses.
 * Ribbon, body and close button are children of the sheet, so they follow both. Contents go into
 * the returned body, often a list from AddList, to which AddScrollBar can then add a bar. Later
 * children cover earlier ones, which the ribbon and the showcase rely on.
 */
namespace Quenvar.Art;

/// <summary>What windows are made of.</summary>
public static class Panels
{
    /// <summary>The look that sheets are made of.</summary>
    public static readonly BoxLook SheetLook = new(Style.Paper) { Edge = Rgba.White, Radius = Style.PanelRadius, BorderWidth = 12 };

    static readonly BoxLook SkyLook = new(0x93E4FF, 0x4AA6F5, 0x7CCBE8) { Radius = 40, Shine = -5 };

    /// <summary>The sheet every window stands on, with its ribbon and way out.</summary>
    public static SheetParts AddSheet(SceneObject parent, string title, Tone tone, float width, float height)
    {
        var frame = Elements.AddHolder(parent, "Frame");
        frame.Fill();
        var sheet = Elements.AddBox(frame.Object, SheetLook.Raised(20, 40, 0.43f), "Panel");
        // Keeps presses on the sheet from reaching the shade behind it.
        sheet.TakesPointer = true;
        sheet.Place(Anchor.Middle, 0, 0, width, height);
        // Needs both references as soon as it is switched on, and the sheet's size, which is
        // therefore set before. In a window of 1920 x 1080 a sheet of 900 x 800 has room for 1720
        // / 900 and 880 / 800, so the frame is scaled by the smaller, 1.1. It is never scaled
        // below 1.
        var enlarger = frame.Object.Add<SheetEnlarger>(it =>
        {
            it.frame = frame;
            it.sheet = sheet.Rect;
        });
        var group = sheet.Object.Add<UiGroup>();
        // The group must exist first, since StackedSheet reads it when it is switched on.
        sheet.Object.Add<StackedSheet>(it => it.Group = group);
        var body = Elements.AddHolder(sheet.Object, "Body");
        body.Fill(Style.PanelPadding, 40, Style.PanelPadding, 100);
        // The folded ends stand out by 72 on each side, so 390 less leaves 123 free at both edges
        // of the sheet, enough for the close button, which takes up 104 at the right.
        var ribbon = AddRibbon(sheet.Object, title, tone, width - 390);
        var ribbonRect = ribbon.Ground.Rect;
        ribbonRect.Anchor = Anchor.Top;
        ribbonRect.AnchoredPosition = new(0, -8);
        return new(sheet, body, ribbonRect, ribbon.Text, Buttons.AddClose(sheet.Object).Place(Anchor.TopRight, -52, -16, 104, 108), enlarger);
    }

    /// <summary>A band with its ends folded back.</summary>
    public static BadgeParts AddRibbon(SceneObject parent, string text, Tone tone, float width)
    {
        const float height = 124, tailWidth = 92, sinkDepth = 26;
        // The ends lie behind the band, so an empty element carries all three.
        var ribbon = Elements.AddBox(parent, default, "Ribbon").Place(Anchor.Middle, 0, 0, width, height);
        foreach (int side in Sides.Both)
        {
            var spot = side < 0 ? Anchor.Left : Anchor.Right;
            var endLook = new BoxLook(tone.Bottom, tone.Lip, tone.Lip) { Radius = 10, NotchDepth = side * 30 }.Raised(6, 8, 0.2f);
            // The middle of an end lies 12 outside the band's edge. With a width of 120 it shows
            // for 72 and runs on for 48 behind the band, sunk by 26 so that it seems to hang
            // further back.
            Elements.AddBox(ribbon.Object, endLook, "End")
                .Place(spot, side * (tailWidth / 2 - 34), -sinkDepth, tailWidth + 28, height - 22);
            // Covers the first 34 inside the band's edge and straddles its lower rim: the upper 13
            // vanish behind the band, the lower 13 show as the dark side of the fold.
            Elements.AddBox(ribbon.Object, new BoxLook(Rgba.Blend(tone.Lip, Style.Ink, 0.45f)) { Radius = 10 }, "Fold")
                .Place(spot, side * -17, -height / 2, 34, 26);
        }
        var band = Elements.AddBox(ribbon.Object, (tone.Box with { Radius = 24, LipHeight = 10, Shine = 6 }).Raised(6, 10, 0.2f), "Band").Fill();
        return new(ribbon, Elements.AddText(band.Object, text, Style.Title.Edged(Rgba.Blend(tone.Lip, Style.Ink, 0.35f))).Fill(40, 10, 40));
    }

    /// <summary>A shade that sets a window apart from what lies behind it and catches presses beside it.</summary>
    public static UiImage AddShade(SceneObject parent)
    {
        // Reaches 10 beyond its parent on all sides. It has to be added before the window it
        // belongs to, or it would cover it.
        var shade = Elements.AddBox(parent, new BoxLook(((Rgba)0x3A3F7E).WithOpacity(0.4f)), "Shade").Fill(-10, -10, -10, -10);
        shade.TakesPointer = true;
        return shade;
    }

    /// <summary>Rays that turn slowly behind a prize.</summary>
    public static UiRays AddRays(SceneObject parent, float opacity = 0.43f) =>
        Elements.AddPart<UiRays>(parent, "Rays", rays => rays.Colour = Rgba.White.WithOpacity(opacity));

    /// <summary>A column of contents that scrolls; put entries below <see cref="ListParts.Column"/>.</summary>
    public static ListParts AddList(SceneObject parent, float gap = Style.Gap)
    {
        var scroll = Scenes.Create("List", parent, made =>
        {
            made.Add<UiImage>(ground => ground.Colour = Rgba.Clear);
            made.Add<UiMask>(mask => mask.FadeDistance = 14);
            return made.Add<UiScroll>();
        });
        var column = Elements.AddPart<UiColumn>(scroll.Fill().Object, "Column", column =>
        {
            column.Spacing = gap;
            // The 14 equals the mask's FadeDistance, so that the outermost entries come clear of
            // the faded edge when the list is scrolled to its end. Change both together.
            column.Padding = new Margins(0, 0, 14, 14);
            column.Widths = ChildSize.Fill;
            var rect = column.Rect;
            rect.AnchorMin = Anchor.TopLeft;
            rect.AnchorMax = Anchor.TopRight;
            // The column is as wide as the list and takes its height from its entries. With the
            // pivot at the top it grows downwards, and the first entry stays where it is.
            rect.Pivot = Anchor.Top;
            rect.OffsetMin = Vector2.Zero;
            rect.OffsetMax = Vector2.Zero;
            rect.FitsHeight = true;
        });
        scroll.Content = column.Rect;
        return new(scroll, column);
    }

    /// <summary>A bar that shows where a list is and moves it, in the rim at the right of a sheet's body.</summary>
    public static UiScrollBar AddScrollBar(SceneObject body, UiScroll list)
    {
        const float width = 16, margin = 30;
        var ground = Elements.AddBox(body, new BoxLook(Style.Well) { Radius = Style.PillRadius }, "ScrollBar");
        ground.TakesPointer = true;
        ground.Rect.AnchorMin = Anchor.BottomRight;
        ground.Rect.AnchorMax = Anchor.TopRight;
        // Anchored to the body's right edge, the bar lies outside the body, in the middle of the
        // sheet's padding: with a padding of 60 it would span 22 to 38. The parent must therefore
        // have that padding beside it.
        ground.Rect.OffsetMin = new((Style.PanelPadding - width) / 2, margin);
        ground.Rect.OffsetMax = new((Style.PanelPadding + width) / 2, -margin);
        var handle = Elements.AddBox(ground.Object, new BoxLook(Style.SoftInk.WithOpacity(0.6f)) { Radius = Style.PillRadius }, "Handle").Fill();
        var bar = ground.Object.Add<UiScrollBar>(it => it.Handle = handle.Rect);
        // Bar and list need one another: the bar holds its handle, and the list has to know the
        // bar.
        list.Bar = bar;
        return bar;
    }

    /// <summary>A picture before a sky with slowly turning rays.</summary>
    public static ShowcaseParts AddShowcase(SceneObject parent, Picture? picture, float size)
    {
        var ground = Elements.AddBox(parent, SkyLook, "Showcase");
        var inside = Elements.AddHolder(ground.Object, "Light");
        inside.Fill(6, 6, 6, 6);
        inside.Object.Add<UiMask>();
        AddRays(inside.Object, 0.34f).Place(Anchor.Middle, 0, 0, 1300, 1300);
        // Hangs on the ground and not on the masked light, so a large picture is not cut off as
        // the rays are. The ground gets no size here; that is up to the caller.
        return new(ground, Elements.AddIcon(ground.Object, picture, size).Place(Anchor.Middle, 0, 0, size, size));
    }
}
