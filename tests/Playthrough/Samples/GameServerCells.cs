/*
 * Defines the templates from which the lists of leaderboards, tournaments, notifications, ranks
 * and avatars make their cells; GameServerScene passes them to its AddList, which can take any of
 * them because they share the type Template<Component>. Each lambda builds the shapes under the
 * object it is given, adds the cell component and hands it the parts it fills in. Leaderboard,
 * Tournament and Notification share one layout: Card makes the background, Title and Line stack
 * texts on the left, Button stacks buttons on the right. Rank and Avatar place their parts
 * themselves.
 */
using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>What the lists of the game server's screen are made of.</summary>
static class GameServerCells
{
    /// <summary>
    /// Also the height of the strip in GameServerScene, since an avatar cell is square.
    /// </summary>
    public const float AvatarWidth = 300;

    const float RimWidth = 24, ButtonsWidth = 210, ButtonHeight = 68, TitleHeight = 48, LineHeight = 34;

    static readonly TextStyle SmallText = Style.Small.Sized(25);

    /// <summary>Behind faces.</summary>
    static readonly BoxLook AvatarGround = new(0xE6F5FF, 0xC2E4FF, Rgba.White);

    /// <summary>
    /// In a height of 190 the third line ends at 66 + 3 * 34 = 168 and the second button at 18 + 2
    /// * 68 + 8 = 162.
    /// </summary>
    public static readonly Template<Component> Leaderboard = new("LeaderboardCell", made =>
    {
        var card = Card(made, 190);
        var cell = made.Add<LeaderboardCell>(it =>
        {
            it.txtTitle = Title(card);
            it.txtDescription = Line(card, 0);
            it.txtId = Line(card, 1);
            it.txtCreateDate = Line(card, 2);
        });
        // The buttons come after the cell because they call methods of that very cell.
        Button(card, 0, Style.Purple, "Ranks", cell.OnShowRanksClick);
        Button(card, 1, Style.Green, "Send score", cell.OnSubmitScoreClick);
        return cell;
    });

    /// <summary>
    /// Four lines end at 66 + 4 * 34 = 202, but three buttons reach 18 + 3 * 68 + 2 * 8 = 238, so
    /// here it is the buttons that decide the height.
    /// </summary>
    public static readonly Template<Component> Tournament = new("TournamentCell", made =>
    {
        var card = Card(made, 260);
        var cell = made.Add<TournamentCell>(it =>
        {
            it.txtTitle = Title(card);
            it.txtDescription = Line(card, 0);
            it.txtId = Line(card, 1);
            it.txtStartDate = Line(card, 2);
            it.txtEndDate = Line(card, 3);
        });
        Button(card, 0, Style.Purple, "Ranks", cell.OnShowRanksClick);
        // Unlike Ranks, this button and the next are handed to the cell, which can then reach them
        // later.
        cell.btnJoin = Button(card, 1, Style.Blue, "Join", cell.OnJoinClick);
        cell.btnSubmitScore = Button(card, 2, Style.Green, "Send score", cell.OnSubmitScoreClick);
        return cell;
    });

    public static readonly Template<Component> Notification = new("NotificationCell", made =>
    {
        var card = Card(made, 156);
        var cell = made.Add<NotificationCell>(it =>
        {
            it.txtSubject = Title(card);
            it.txtId = Line(card, 0);
            it.txtCreateDate = Line(card, 1);
        });
        Button(card, 0, Style.Red, "Delete", cell.OnDeleteClick);
        return cell;
    });

    /// <summary>
    /// Measured from the left, the rank takes 21 to 131, the face 144 to 236, and the name starts
    /// at 260. The name stops 260 short of the right edge, where the score takes 250 to 30.
    /// Widening one of them means moving its neighbours.
    /// </summary>
    public static readonly Template<Component> Rank = new("LeaderboardRecordCell", made =>
    {
        const float face = 92;
        var card = Card(made, 120);
        // The look is copied with another radius, so the avatar cells keep theirs.
        var plate = Elements.AddBox(card, AvatarGround with { Radius = Style.PillRadius }, "Plate").Place(Anchor.Left, 190, 3, face, face);
        return made.Add<LeaderboardRecordCell>(it =>
        {
            it.txtRank = Elements.AddText(card, "", Style.Heading).Place(Anchor.Left, 76, 3, 110, 60);
            it.txtUsername = Elements.AddText(card, "", Style.Heading.Sized(42), TextAlignment.Left).Fill(260, Style.CardLipHeight, 260);
            it.txtScore = Elements.AddText(card, "", Style.Heading.Sized(42), TextAlignment.Right).Place(Anchor.Right, -140, 3, 220, 60);
            it.imageAvatar = Elements.AddIcon(plate.Object, null).Fill(4, 4, 4, 4);
        });
    });

    public static readonly Template<Component> Avatar = new("AvatarCell", made =>
    {
        made.Add<UiRect>().Size = new(AvatarWidth);
        var frame = Elements.AddBox(made, new BoxLook(Rgba.White) { Radius = Style.CardRadius }, "Frame").Fill();
        frame.Colour = Style.Line;
        // The select button is added to the frame, so the frame is what has to take the pointer.
        frame.TakesPointer = true;
        var ground = Elements.AddBox(frame.Object, AvatarGround with { Radius = Style.WellRadius }, "Ground").Fill(12, 12, 12, 12);
        var tick = Elements.AddBox(frame.Object, new BoxLook(Rgba.White) { Radius = Style.PillRadius }, "Tick")
            .Place(Anchor.BottomRight, -38, 38, 64, 64);
        tick.Colour = Style.Green.Bottom;
        Elements.AddText(tick.Object, $"{Symbols.Check}", Style.Plain.Sized(34)).Fill();
        return made.Add<AvatarCell>(it =>
        {
            it.avatar = Elements.AddIcon(ground.Object, null).Fill(6, 6, 6, 6);
            it.frame = frame;
            it.tick = tick;
            it.selectButton = frame.Object.Add<UiButton>();
        });
    });

    /// <summary>
    /// The root gets the height and the card only fills it. Contents belong on the returned card,
    /// not on the root.
    /// </summary>
    static SceneObject Card(SceneObject made, float height)
    {
        made.Add<UiRect>().Height = height;
        return Elements.AddCard(made).Fill().Object;
    }

    static UiText Title(SceneObject card) => Place(Elements.AddText(card, "", Style.Heading, TextAlignment.Left), 14, TitleHeight);

    static UiText Line(SceneObject card, int number) =>
        Place(Elements.AddText(card, "", SmallText, TextAlignment.Left), 14 + TitleHeight + 4 + number * LineHeight, LineHeight);

    static UiText Place(UiText text, float below, float height)
    {
        text.AtHead(below, height, RimWidth);
        // The right edge is drawn in to 210 + 2 * 24 = 258, one rim short of the buttons, which
        // begin at 234. Y is kept, since it belongs to the height that AtHead has set.
        text.Rect.OffsetMax = text.Rect.OffsetMax with { X = -ButtonsWidth - 2 * RimWidth };
        return text;
    }

    static UiButton Button(SceneObject card, int number, Tone tone, string caption, Action press)
    {
        var button = Buttons.AddLabelled(card, tone, caption, size: 28);
        // Place takes the middle of the button, hence the halves: button 0 covers 18 to 86 from
        // the top, button 1 covers 94 to 162. The caption serves as the object's name too, so
        // cells of one list have buttons of equal names.
        button.Ground.Named(caption)
            .Place(Anchor.TopRight, -RimWidth - ButtonsWidth / 2, -18 - ButtonHeight / 2 - number * (ButtonHeight + 8), ButtonsWidth, ButtonHeight);
        button.Control.onClick.Add(press);
        return button.Control;
    }
}
