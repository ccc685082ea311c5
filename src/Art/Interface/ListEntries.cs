/*
 * Builds two kinds of cards for lists: a row with picture, texts and room for a button, and a line
 * on a board of names. Positions are worked out from the card's height, its margins and the lip at
 * its lower edge, which contents must keep clear of. The returned parts hold what callers fill in
 * later, such as the row's foot and end or the rank's name and points.
 */
namespace Quenvar.Art;

/// <summary>Entries of lists that read from left to right.</summary>
public static class ListEntries
{
    /// <summary>Colours of the ranks on a board of names: gold, silver, bronze, and all others.</summary>
    static readonly (Rgba Fill, Rgba Edge)[] PodiumColours =
        [(0xFFF5D6, 0xF0C24B), (0xEEF1FA, 0xBFC8DE), (0xFBE0CB, 0xDDA677), (Style.Card, Style.Line)];

    static readonly BoxLook PlateLook = new(0xFFEBB0, 0xFFCB6B, Rgba.White) { Radius = Style.WellRadius };

    /// <summary>A row that says who or what, how far along, and at the end what can be done about it.</summary>
    public static RowParts AddRow(SceneObject parent, Picture? picture, string title, string description = "", float height = 206,
        float endWidth = 236)
    {
        const float margin = 18, endHeight = 128;
        var card = Elements.AddCard(parent).Named("Row");
        card.Rect.Height = height;
        // The plate is a square as high as the card without margins and lip: 170 less the lip for
        // a height of 206. Raising it by half the lip centres it on the face of the card.
        float plateSize = height - 2 * margin - Style.CardLipHeight, middle = Style.CardLipHeight / 2;
        var plate = Elements.AddBox(card.Object, PlateLook, "Plate").Place(Anchor.Left, margin + plateSize / 2, middle, plateSize, plateSize);
        var icon = Elements.AddIcon(plate.Object, picture).Fill(8, 6, 8, 8);
        var body = Elements.AddHolder(card.Object, "Body");
        // Leaves a gap of 26 on both sides: after the plate, and before the end, which takes up
        // margin + endWidth at the right.
        body.Fill(margin + plateSize + 26, margin + Style.CardLipHeight, endWidth + 2 * margin + 8, margin);
        // Without a description the body has two lines, name and foot, otherwise three. This is
        // settled here: a description written later into a row made without one would lie on the
        // foot.
        float bodyHeight = height - 2 * margin - Style.CardLipHeight, lineHeight = bodyHeight / (description == "" ? 2 : 3);
        var name = Elements.AddText(body.Object, title, Style.Heading, TextAlignment.Left).AtHead(0, lineHeight + 2);
        var text = Elements.AddText(body.Object, description, Style.Small, TextAlignment.Left).AtHead(lineHeight, lineHeight - 6);
        var foot = Elements.AddHolder(body.Object, "Foot").AtHead(bodyHeight - lineHeight + (description == "" ? 2 : 6), description == "" ? 48 : 36);
        var end = Elements.AddHolder(card.Object, "End").Place(Anchor.Right, -margin - endWidth / 2, middle, endWidth, endHeight);
        return new(card, plate, icon, name, text, foot, end);
    }

    /// <summary>A line on a board of names. The first ranks carry medals, later ones a number.</summary>
    public static RankParts AddRank(SceneObject parent, int rank)
    {
        bool hasMedal = rank <= Icons.Medals.Length;
        // Ranks count from 1, and all beyond the table share its last entry: rank 2 takes index 1,
        // ranks 4 and 50 both take index 3. A rank of 0 would throw.
        var (fill, edge) = PodiumColours[Math.Min(rank, PodiumColours.Length) - 1];
        var card = Elements.AddCard(parent, fill, edge).Named("Rank");
        var circle = Elements.AddBox(card.Object, new BoxLook(hasMedal ? Rgba.Clear : Style.Well) { Radius = Style.PillRadius }, "Circle")
            .Place(Anchor.Left, 80, 3, 96, 96);
        // Negative insets let the medal stand out of its clear circle by 14 all round, 124 instead
        // of 96. It ends at 142 from the left, before the name at 162.
        if (hasMedal) Elements.AddIcon(circle.Object, Icons.Medals[rank - 1]).Fill(-14, -14, -14, -14);
        var number = Elements.AddText(card.Object, "", Style.Heading).Place(Anchor.Left, 80, 3, 110, 60);
        var name = Elements.AddText(card.Object, "", Style.Heading.Sized(44), TextAlignment.Left).Fill(162, Style.CardLipHeight, 270);
        var points = Elements.AddLabel(card.Object, "", Icons.Star, Style.Heading.Sized(44));
        points.Row.Alignment = Anchor.Right;
        points.Row.Place(Anchor.Right, -138, 3, 220, 70);
        return new(card, circle.Rect, number, name, points.Text);
    }
}
