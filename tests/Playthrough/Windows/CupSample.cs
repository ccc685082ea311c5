/*
 * Fills a window from the fixed list of players and adds a form to join, so it shows a board
 * without any real results. Nothing is sorted or computed: the order of the list gives the ranks,
 * and its last entry is taken for the player's own.
 */
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>A board of names and the line to write one's own on.</summary>
static class CupSample
{
    /// <summary>
    /// Keep the scores falling and the own entry last, as Open goes by position and looks at
    /// neither score nor name.
    /// </summary>
    static readonly (string Name, string Score, Outfit Face)[] Players =
    [
        ("Pearl", "912", Cast.Granny), ("MrLint", "604", Cast.Manager), ("Fluff", "418", Cast.Schoolgirl), ("Suds", "271", Cast.Mechanic),
        ("Peg", "166", Cast.Painter), ("You", "148", Cast.MainCharacter),
    ];

    public static void Open()
    {
        var body = SampleWindow.Open("PRACTICE CUP", Style.Blue, 960, 1470).Body.Object;
        Looks.Icon(body, Icons.Podium).Place(Spot.TopLeft, 52, -34, 92, 92);
        Looks.Text(body, "You play against the house", Style.Body.In(Style.SoftInk), Align.Left).AtHead(8, 56, 116);
        Labels.Timer(body, "2 days").Ground.Place(Spot.TopRight, -100, -36, 196, 56);
        var column = Looks.Holder(body, "Board").AtHead(84, 940).Object.Add<UiColumn>(it =>
        {
            it.Spacing = 14;
            it.Widths = ChildSize.Fill;
        }).Object;
        for (int i = 0; i < Players.Length; i++)
        {
            var (name, score, face) = Players[i];
            bool isOwn = i == Players.Length - 1;
            // Pearl, at index 0, gets rank 1 and Show(1, false); You, at index 5, gets rank 6 but
            // Show(8, true).
            Entries.Rank(column, i + 1, Portraits.Bust($"sample {name}", face), name, score).Show(isOwn ? 8 : i + 1, isOwn);
        }
        Labels.Heading(body, "YOUR NAME").Line.AtHead(1014, 72);
        var field = Inputs.Field(body, "Write your name", 10);
        field.Ground.Place(Spot.BottomLeft, 270, 150, 540, 112);
        // The field and the tick below are filled in beforehand, so the form appears as if
        // somebody had used it.
        field.Field.Text = "Bubbl";
        Keys.Button(body, Style.Green, "JOIN", size: 50).Ground.Place(Spot.BottomRight, -146, 150, 292, 120);
        var agreed = Inputs.Check(body, "Show my name on the board");
        agreed.Toggle.Rect.Place(Spot.BottomLeft, 300, 36, 600, 88);
        agreed.Toggle.Value = true;
    }
}
