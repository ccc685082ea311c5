namespace Quenvar.Art;

/// <summary>Presents that come by the day or by luck.</summary>
public static class GiftElements
{
    static readonly TextStyle TakenStyle = new(112, new TextLook(Style.Green.Top, Style.Green.Bottom).Outlined(Rgba.White, 0.09f, 0.04f));

    /// <summary>Seven days of presents in two rows; the last one is twice as wide. Fills the height of 2 x 270 and a gap.</summary>
    public static GiftDayParts[] AddWeek(SceneObject parent)
    {
        const int columns = 4;
        const float height = 272;
        var column = Elements.AddPart<ReverseVerticalGroup>(parent, "Week", it =>
        {
            it.Spacing = Style.Gap;
            it.Widths = ChildSize.Fill;
        }).AtHead(0, 2 * height + Style.Gap);
        var places = ShopElements.AddGrid(column.Object, 2 * columns - 1, columns, height);
        // The last present reaches to the end of its row.
        var last = places[^1];
        last.AnchorMax = Anchor.TopRight;
        last.OffsetMax = default;
        return [.. places.Select((holder, i) => AddDay(holder.Object, i + 1, isSpecial: i == places.Length - 1))];
    }

    /// <summary>One day's present.</summary>
    public static GiftDayParts AddDay(SceneObject parent, int number, bool isSpecial = false)
    {
        var card = Elements.AddCard(parent).Named("Day").Fill();
        var title = Elements.AddText(card.Object, "", Style.Plain.Sized(32)).AtHead(14, 44, 8);
        var icon = Elements.AddIcon(card.Object, picture: null).Fill(14, 70, 14, 62);
        var text = Elements.AddText(card.Object, "", Style.Plain.Sized(40)).AtFoot(16, 54, 8);
        var check = Elements.AddText(card.Object, $"{Symbols.Check}", TakenStyle).Fill(0, 10, 0, 0);
        var day = new GiftDayParts(number, isSpecial, card, title, icon, text, check);
        day.Show(GiftDayState.Coming);
        return day;
    }

    /// <summary>A strip for five cards that run past a pointer; the outer two lie out of sight.</summary>
    public static ReelParts AddReel(SceneObject parent)
    {
        const float rimWidth = 16, cardGap = 270;
        var frame = Elements.AddBox(parent, (Style.Yellow.Box with { Radius = 52, LipHeight = 10, Shine = 6 }).Raised(8, 14), "Reel");
        var window = Elements.AddBox(frame.Object, new BoxLook(0x5C3FA8, 0x8A63E8, 0x4A2F92) { Radius = 38, BorderWidth = 5, Shine = -8 }, "Window");
        window.Fill(rimWidth, rimWidth + 10, rimWidth, rimWidth);
        var strip = Elements.AddHolder(window.Object, "Strip");
        strip.Fill(6, 6, 6, 6);
        strip.Object.Add<UiMask>();
        var places = new UiRect[5];
        for (int i = 0; i < places.Length; i++)
            places[i] = Elements.AddHolder(strip.Object, $"Place {i + 1}")
                .Place(Anchor.Middle, (i - places.Length / 2) * cardGap, 0, cardGap - 26, 250);
        // Both ends lie in the dark, as if the strip ran round a drum.
        foreach (int side in Sides.Both)
            Elements.AddBox(strip.Object, new BoxLook(((Rgba)0x3B2480).WithOpacity(0.8f), ((Rgba)0x3B2480).WithOpacity(0), default) { Radius = 32 },
                "Dark")
                .Place(side < 0 ? Anchor.Left : Anchor.Right, side * -80, 0, 266, 160).Rect.TurnDegrees = side * -90;
        AddPointer(frame.Object, Anchor.Top, 45);
        AddPointer(frame.Object, Anchor.Bottom, 45);
        return new(frame, places);
    }

    /// <summary>A card for a prize on the strip.</summary>
    public static PrizeCardParts AddPrize(SceneObject parent)
    {
        var card = Elements.AddBox(parent, new BoxLook(Rgba.White) { Radius = 30, BorderWidth = 5, LipHeight = 6 }.Raised(5, 8), "Prize").Fill();
        var icon = Elements.AddIcon(card.Object, picture: null).Fill(16, 92, 16, 12);
        return new(card, icon, Elements.AddText(card.Object, "", Style.Heading.Sized(36), wraps: true).AtFoot(12, 80, 8));
    }

    /// <summary>A red tip that looks into the frame from its edge.</summary>
    static void AddPointer(SceneObject parent, Vector2 anchor, float turnDegrees) =>
        Elements.AddBox(parent, new BoxLook(Style.Red.Top, Style.Red.Bottom, Rgba.White) { Radius = 12, BorderWidth = 7 }.Raised(3, 8, 0.4f), "Tip")
            .Place(anchor, 0, 0, 64, 64).Rect.TurnDegrees = turnDegrees;
}
