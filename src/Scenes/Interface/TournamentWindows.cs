/*
 * Builds the tournament's button, hint layer, board and join sheet, and ties them to one
 * TournamentManager. Create starts with the button, because the hint layer and the board both need
 * it, and makes the manager last, from the finished panels. A click on the button goes to the hint
 * layer, whose own event passes it on to the manager. Texts depend on TournamentAPI.IsPractice and
 * the profile link on the settings; both are read while building, so a later change does not reach
 * windows that already stand.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds all that belongs to a tournament: its button, the board, the sheet on which one joins, and who runs them.</summary>
static class TournamentWindows
{
    const float Width = 960, InnerWidth = Width - 2 * Style.PanelPadding, RowHeight = 150, RowGap = 36, FieldWidth = 640;
    /// <summary>
    /// The height of the mask, the number of containers and the choice of the last row hang on
    /// this, so a change here also needs a look at the sheet's fixed height.
    /// </summary>
    const int RowCount = 6;

    /// <summary>What a piece is worth once it is paid for. Shoes that customers wash for themselves bring none.</summary>
    const string WhatCounts = "Clothes bring 1 point, shoes at the desk 2";

    /// <summary>Whether there is a page with the player's profile, to which a link leads.</summary>
    static bool HasProfilePage => Settings.Current.Tournament.ProfilePage.Length > 0;

    static string Title => TournamentAPI.IsPractice ? "PRACTICE CUP" : "TOURNAMENT";

    /// <summary>Builds all of it. The button goes into its corner; everything else hangs below the manager and goes with it.</summary>
    public static TournamentManager Create(ButtonCorners corners) => Scenes.Create("TournamentManager", parent: null, made =>
    {
        var button = AddButton(corners);
        var hintLayer = AddHintLayer(made, button);
        var board = AddBoard(made, button);
        var join = AddJoinSheet(made);
        var manager = made.Add<TournamentManager>(it =>
        {
            it.tournamentButtonPanel = hintLayer;
            it.leaderBoardPanel = board;
            it.joinTournamentPanel = join;
            it.buttons = corners;
        });
        button.button.onClick.Add(hintLayer.OnButtonClicked);
        hintLayer.onButtonClicked.Add(manager.TournamentPanelClicked);
        // The link needs the manager, which does not exist yet when AddJoinSheet runs. That method
        // has already made the sheet taller under the same condition.
        if (HasProfilePage) AddLink(join.rInputField.Object.Parent!, manager.JoinButtonClicked);
        return manager;
    });

    /// <summary>Adds the tournament's button, which slides in from beyond the screen's rim.</summary>
    static TournamentButton AddButton(ButtonCorners corners)
    {
        var tile = HudButtonBuilder.AddSliding(corners, ButtonType.Tournament, Icons.Podium);
        var notice = AddNotice(tile.Control.Object, "Server not responding", Style.Red, 400);
        AddTimeLeft(tile.Caption, hasLongFormat: false);
        return tile.Control.Object.Add<TournamentButton>(it =>
        {
            it.button = tile.Control;
            it.rectTransform = tile.Control.Rect;
            it.closePos = HudButtonBuilder.SlideDistance;
            it.activator = Gauges.AddSpinner(tile.Control.Object, 96, Style.Blue.Lip).Object;
            it.activator.Active = false;
            it.serverNotResponse = notice;
            // Starts the tile at its hidden place beyond the rim. It has to follow the line that
            // sets closePos, which it reads.
            tile.Control.Rect.AnchoredPosition = new(it.closePos, 0);
        });
    }

    static TournamentButtonPanel AddHintLayer(SceneObject parent, TournamentButton button)
    {
        // One above the HUD, so that the dimmed ground lies over the HUD's buttons and gets the
        // clicks.
        var layer = Elements.AddLayer("TournamentEntry", Windows.HudSortingOrder + 1, parent).Object;
        // Negative margins make it reach 10 past each rim of the layer.
        var dimmed = Elements.AddBox(layer, new BoxLook(Style.Ink), "Dimmed").Fill(-10, -10, -10, -10);
        dimmed.Alpha = 0;
        string question = TournamentAPI.IsPractice ? "Can you beat the house?" : "Who washes most?";
        // Hung on the button's parent and not on the button, so it stays in place while the tile
        // slides. The notice about the server is a child of the tile and moves with it.
        var hint = AddNotice(button.Object.Parent!, $"{question}\nClick here!", Style.Blue, 500);
        return layer.Add<TournamentButtonPanel>(it =>
        {
            dimmed.Object.Add<UiButton>().onClick.Add(it.Close); // whoever wants to go on playing clicks anywhere
            it.panel = dimmed;
            it.tournamentButton = button;
            it.onboarding = hint;
        });
    }

    static TournamentLeaderBoardPanel AddBoard(SceneObject parent, TournamentButton button)
    {
        const float rowsTop = 96;
        var layer = Elements.AddLayer("TournamentBoard", Windows.WindowSortingOrder, parent).Object;
        var shade = Windows.AddOverlay(layer);
        shade.Object.Active = false;
        var sheet = Panels.AddSheet(layer, Title, Style.Blue, Width, 1500);
        var body = sheet.Body.Object;
        var time = Elements.AddText(body, "", Style.Heading.Sized(42)).AtHead(0, 60);
        var subtitle = Elements.AddText(body, TournamentAPI.IsPractice ? "You play against the house" : "", Style.Body.In(Style.SoftInk))
            .AtHead(56, 44);
        // The outer object is needed, not the row: the image to be placed is found in it, and it
        // goes as a whole to the time counter as one of its closeObjs.
        var invitation = Labels.AddSmallPrint(body, WhatCounts, Icons.Star).Row.Object.Parent!;
        invitation.Find<UiImage>()!.AtFoot(10, 96);
        AddTimeLeft(time, hasLongFormat: true, invitation);
        // Rows slide in and out behind the sheet's edge.
        var rows = Elements.AddHolder(body, "Rows");
        // The mask reaches out over the padding to 14 from the sheet's edge, and AddRow takes the
        // same PanelPadding - 14 back in, so cards keep the body's width but are cut only near the
        // edge. Change both together. Six rows of 150 + 36 make it 1116 high.
        rows.AtHead(rowsTop + 14, RowCount * (RowHeight + RowGap), -Style.PanelPadding + 14);
        rows.Object.Add<UiMask>();
        List<TournamentLeaderboardContainer> containers = [.. Enumerable.Range(0, RowCount).Select(row => AddRow(rows.Object, row))];
        // Sheet and shade start switched off, but the layer stays on: the board's component sits
        // there and has to work while both are hidden.
        sheet.Sheet.Object.Active = false;
        var board = layer.Add<TournamentLeaderBoardPanel>(it =>
        {
            it.panel = sheet.Sheet.Object;
            it.bgImage = shade;
            it.containers = containers;
            it.tournamentButton = button;
            it.closeButton = sheet.Close;
        });
        sheet.Close.onClick.Add(board.Close);
        return board;
    }

    static TournamentLeaderboardContainer AddRow(SceneObject rows, int index)
    {
        var slot = Elements.AddHolder(rows, $"Row {index + 1}");
        // Row 0 starts at the top of the mask and row 3 at 3 * 186 = 558 below it.
        slot.AtHead(index * (RowHeight + RowGap), RowHeight, Style.PanelPadding - 14);
        var rank = ListEntries.AddRank(slot.Object, index + 1);
        rank.Card.Fill();
        // The look the card was built with serves as the normal one. The player's look is a
        // changed copy of it, so whatever is not named there stays the same for both.
        var plain = rank.Card.Box!.Value;
        return slot.Object.Add<TournamentLeaderboardContainer>(it =>
        {
            it.bg = rank.Card;
            it.normalBg = plain;
            it.playerBg = (plain with { Top = 0xFFF3C4, Bottom = 0xFFDC78, Edge = Style.Yellow.Bottom, BorderWidth = 8 }).Raised(5, 12);
            it.nameTmp = rank.Name;
            it.scoreTmp = rank.Score;
            it.rankText = rank.Number;
            it.rankCircle = rank.Circle;
            // True for index 5 alone, the last of six. The others are marked as keeping the ranks
            // 1 to 5 they were built with.
            it.isRankChangeable = index == RowCount - 1;
            it.container = rank.Card.Object;
            // A whole sheet's width, so a row moved by it lies fully outside the mask.
            it.offset = Width;
            // Comes last, when the fields above are filled.
            it.CloseContainer();
        });
    }

    static JoinTournamentPanel AddJoinSheet(SceneObject parent)
    {
        const float height = 1030, linkHeight = 60, podiumHeight = 300, fieldHeight = 116, restingFieldDistance = 585;
        // The sheet is 1030 high, or 1030 + 60 = 1090 where a profile link has to fit in at the
        // foot.
        var (fader, sheet) = Windows.AddScreen<JoinTournamentPanel>(
            "TournamentJoin", Title, Style.Blue, Width, height + (HasProfilePage ? linkHeight : 0), parent);
        // The screen was made with this type of fader, so the cast gets back the panel itself.
        var panel = (JoinTournamentPanel)fader;
        var body = sheet.Body.Object;
        var podium = Panels.AddShowcase(body, Icons.Podium, 250);
        podium.Ground.Place(Anchor.Top, 0, -podiumHeight / 2, InnerWidth, podiumHeight);
        string invitation = TournamentAPI.IsPractice
            ? $"You play against the house. {WhatCounts}. What is your name?"
            : $"{WhatCounts}. Which name shall all others see?";
        Elements.AddText(body, invitation, Style.Body.Sized(35), wraps: true).Place(Anchor.Top, 0, -podiumHeight - 110, InnerWidth * 0.92f, 174);
        // A point without size that marks where the name field rests. It shares
        // restingFieldDistance with the field, so the field can return to exactly the place where
        // it was built.
        var restingPlace = Elements.AddHolder(body, "Resting").Place(Anchor.Top, 0, -restingFieldDistance, 0, 0);
        var nameField = InputElements.AddField(body, "Your name", JoinTournamentPanel.MaxNameCharacters);
        nameField.Ground.Place(Anchor.Top, 0, -restingFieldDistance, FieldWidth, fieldHeight);
        // Nothing is written yet, so the full number stands here; UpdateMaxCharacter runs at each
        // change.
        nameField.EndText.Text = $"{JoinTournamentPanel.MaxNameCharacters}";
        var join = Buttons.AddLabelled(body, Style.Green, "JOIN", size: 54);
        join.Ground.Place(Anchor.Top, 0, -restingFieldDistance - 165, FieldWidth, 136);
        panel.notice = Elements.AddText(body, "", Style.Body.In(Style.SoftInk)).Place(Anchor.Top, 0, -restingFieldDistance - 275, InnerWidth, 44);
        panel.joinButton = join.Control;
        panel.enableButton = Buttons.LookOf(Style.Green);
        panel.disableButton = Buttons.LookOf(Style.Stone);
        panel.closeWebViewButton = sheet.Close;
        panel.inputTopPosition = podium.Ground.Object; // whoever writes sees his name in the light
        panel.inputBottomPosition = restingPlace.Object;
        panel.inputField = nameField.Ground.Object;
        panel.winTournament = podium.Icon.Object;
        panel.rInputField = nameField.Field.Named("NameField");
        panel.maxCharacter = nameField.EndText;
        nameField.Field.onValueChanged.Add(panel.UpdateCurrentId);
        nameField.Field.onValueChanged.Add(panel.UpdateMaxCharacter);
        // Wrapped because Change is called without the text that the event hands over.
        nameField.Field.onValueChanged.Add(_ => panel.Change());
        nameField.Field.onSelect.Add(panel.OnInputFiledSelect);
        nameField.Field.onDeselect.Add(panel.OnInputFiledDeSelect);
        join.Control.Named("JoinButton").onClick.Add(panel.OnJoinButtonClicked);
        return panel;
    }

    /// <summary>Adds a small button that leads to the page of the tournament's players.</summary>
    static void AddLink(SceneObject body, Action open)
    {
        var link = Elements.AddText(body, "See my profile", Style.Small.In(Style.Blue.Lip)).AtFoot(0, 44);
        link.TakesPointer = true;
        link.Object.Add<UiButton>().onClick.Add(open);
    }

    /// <summary>
    /// A call without invitations, as for the button, gives an empty list and not null.
    /// </summary>
    static void AddTimeLeft(UiText text, bool hasLongFormat, params List<SceneObject> invitations)
    {
        var counter = text.Object.Add<TimeCounter>();
        text.Object.Add<TournamentButtonCounter>(it =>
        {
            it.counter = counter;
            it.text = text;
            it.hasLongFormat = hasLongFormat;
            it.closeObjs = invitations;
        });
    }

    /// <summary>Adds a bubble at the left of the button, hidden at first.</summary>
    static SceneObject AddNotice(SceneObject button, string text, Tone tone, float width)
    {
        const float height = 104;
        var bubble = Elements.AddHolder(button, "Notice");
        // With the pivot at its right and the anchor at the button's left, the bubble ends 24
        // before the button and a greater width makes it grow to the left.
        bubble.Pivot = Anchor.Right;
        bubble.Place(Anchor.Left, -24, 0, width, height);
        // A square on its corner. Half its diagonal is about 31 and its middle lies 4 inside the
        // rim, so about 27 stick out towards the button. The face is added later and covers the
        // rest, which leaves just a pointed tip.
        Elements.AddBox(bubble.Object, new BoxLook(tone.Bottom) { Radius = 8 }.Raised(8, 10), "Tip").Place(Anchor.Right, -4, 0, 44, 44)
            .Rect.TurnDegrees = 45;
        var face = Elements.AddBox(bubble.Object,
            new BoxLook(Rgba.White, Style.White.Bottom, tone.Bottom) { Radius = 44, BorderWidth = 8 }.Raised(8, 12), "Face").Fill();
        Elements.AddText(face.Object, text, Style.Body, wraps: true).Fill(28, 10, 28, 10);
        bubble.Object.Active = false;
        return bubble.Object;
    }
}
