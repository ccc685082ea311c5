namespace Quenvar.Places;

/// <summary>Builds all that belongs to a tournament: its button, the board, the sheet on which one joins, and who runs them.</summary>
static class TournamentWindows
{
    const float Width = 960, InnerWidth = Width - 2 * Style.PanelPadding, RowHeight = 150, RowGap = 36, FieldWidth = 640;
    const int Rows = 6;

    static string Title => TournamentAPI.IsPractice ? "PRACTICE CUP" : "TOURNAMENT";

    /// <summary>Builds all of it. The button goes into its corner; everything else hangs below the manager and goes with it.</summary>
    public static TournamentManager Create(ButtonCorners corners) => Scenes.Create("TournamentManager", null, made =>
    {
        var button = CreateButton(corners);
        var entry = CreateEntry(made, button);
        var board = CreateBoard(made, button);
        var join = CreateJoinSheet(made);
        var manager = made.Add<TournamentManager>(it =>
        {
            it.tournamentButtonPanel = entry;
            it.leaderBoardPanel = board;
            it.joinTournamentPanel = join;
        });
        button.button.onClick.Add(entry.OnButtonClicked);
        entry.onButtonClicked.Add(manager.TournamentPanelClicked);
        if (Settings.Current.Tournament.ProfilePage.Length > 0) AddLink(join.rInputField.Object.Parent!, manager.JoinButtonClicked);
        return manager;
    });

    /// <summary>Adds the tournament's button, which slides in from beyond the screen's rim.</summary>
    static TournamentButton CreateButton(ButtonCorners corners)
    {
        var tile = HudButtons.AddSliding(corners, ButtonType.Tournament, Icons.Podium);
        var notice = CreateNotice(tile.Control.Object, "Server not responding", Style.Red, 400);
        AddTimeLeft(tile.Caption, hasLongFormat: false);
        return tile.Control.Object.Add<TournamentButton>(it =>
        {
            it.button = tile.Control;
            it.rectTransform = tile.Control.Rect;
            it.closePos = HudButtons.SlideDistance;
            it.activator = Gauges.Spinner(tile.Control.Object, 96, Style.Blue.Lip).Object;
            it.activator.Active = false;
            it.serverNotResponse = notice;
            tile.Control.Rect.AnchoredPosition = new(it.closePos, 0);
        });
    }

    static TournamentButtonPanel CreateEntry(SceneObject parent, TournamentButton button)
    {
        var layer = Elements.Layer("TournamentEntry", Windows.HudOrder + 1, parent).Object;
        var dimmed = Elements.Box(layer, new BoxLook(Style.Ink), "Dimmed").Fill(-10, -10, -10, -10);
        dimmed.Alpha = 0;
        var hint = CreateNotice(button.Object.Parent!, "Who washes most? Click here!", Style.Blue, 500);
        return layer.Add<TournamentButtonPanel>(it =>
        {
            it.panel = dimmed;
            it.tournamentButton = button;
            it.onboarding = hint;
        });
    }

    static TournamentLeaderBoardPanel CreateBoard(SceneObject parent, TournamentButton button)
    {
        const float rowsTop = 96;
        // It comes while the sheet on which one joins still goes.
        var layer = Elements.Layer("TournamentBoard", Windows.ShopOrder + 1, parent).Object;
        var shade = Windows.Overlay(layer);
        shade.Object.Active = false;
        var sheet = Panels.Sheet(layer, Title, Style.Blue, Width, 1500);
        var body = sheet.Body.Object;
        var time = Elements.Text(body, "", Style.Heading.At(42)).AtHead(0, 60);
        var subtitle = Elements.Text(body, TournamentAPI.IsPractice ? "You play against the house" : "", Style.Body.In(Style.SoftInk)).AtHead(56, 44);
        var invitation = Labels.Note(body, "Everything paid for in the laundry is a point", Icons.Star).Row.Object.Parent!;
        invitation.Find<UiImage>()!.AtFoot(10, 96);
        AddTimeLeft(time, hasLongFormat: true, invitation);
        // Rows slide in and out behind the sheet's edge.
        var rows = Elements.Holder(body, "Rows");
        rows.AtHead(rowsTop + 14, Rows * (RowHeight + RowGap), -Style.PanelPadding + 14);
        rows.Object.Add<UiMask>();
        List<TournamentLeaderboardContainer> containers = [.. Enumerable.Range(0, Rows).Select(row => CreateRow(rows.Object, row))];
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

    static TournamentLeaderboardContainer CreateRow(SceneObject rows, int index)
    {
        var slot = Elements.Holder(rows, $"Row {index + 1}");
        slot.AtHead(index * (RowHeight + RowGap), RowHeight, Style.PanelPadding - 14);
        var rank = ListEntries.Rank(slot.Object, index + 1);
        rank.Card.Fill();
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
            it.isRankChangeable = index == Rows - 1;
            it.container = rank.Card.Object;
            it.offset = Width;
            it.CloseContainer();
        });
    }

    static JoinTournamentPanel CreateJoinSheet(SceneObject parent)
    {
        const float podiumHeight = 300, fieldHeight = 116, restingFieldDistance = 585, raisedFieldDistance = 330;
        var (fader, sheet) = Windows.Screen<JoinTournamentPanel>("TournamentJoin", Title, Style.Blue, Width, 1030, parent);
        var panel = (JoinTournamentPanel)fader;
        var body = sheet.Body.Object;
        var podium = Panels.Showcase(body, Icons.Podium, 250);
        podium.Ground.Place(Anchor.Top, 0, -podiumHeight / 2, InnerWidth, podiumHeight);
        var text = Elements.Text(body, TournamentAPI.IsPractice
            ? "You play against the house. Everything paid for in the laundry is a point. What is your name?"
            : "Everything paid for in the laundry is a point. Which name shall all others see?", Style.Body.At(26), wraps: true);
        text.Place(Anchor.Top, 0, -podiumHeight - 110, InnerWidth / 1.45f, 130).Object.LocalScale = new(JoinTournamentPanel.DescriptionScale);
        var raisedPlace = Elements.Holder(body, "Raised").Place(Anchor.Top, 0, -raisedFieldDistance, 0, 0);
        var restingPlace = Elements.Holder(body, "Resting").Place(Anchor.Top, 0, -restingFieldDistance, 0, 0);
        var nameField = Inputs.Field(body, "Your name", JoinTournamentPanel.MostNameCharacters);
        nameField.Ground.Place(Anchor.Top, 0, -restingFieldDistance, FieldWidth, fieldHeight);
        nameField.EndText.Text = $"{JoinTournamentPanel.MostNameCharacters}";
        var join = Buttons.Labelled(body, Style.Green, "JOIN", size: 54);
        join.Ground.Place(Anchor.Top, 0, -restingFieldDistance - 165, FieldWidth, 136);
        panel.notice = Elements.Text(body, "", Style.Body.In(Style.SoftInk)).Place(Anchor.Top, 0, -restingFieldDistance - 275, InnerWidth, 44);
        panel.joinButton = join.Control;
        panel.enableButton = Buttons.LookOf(Style.Green);
        panel.disableButton = Buttons.LookOf(Style.Stone);
        panel.closeWebViewButton = sheet.Close;
        panel.descriptions = [text.Object];
        panel.inputTopPosition = raisedPlace.Object;
        panel.inputBottomPosition = restingPlace.Object;
        panel.inputField = nameField.Ground.Object;
        panel.winTournament = podium.Ground.Object;
        panel.rInputField = nameField.Field.Named("NameField");
        panel.maxCharacter = nameField.EndText;
        nameField.Field.onValueChanged.Add(panel.UpdateCurrentId);
        nameField.Field.onValueChanged.Add(panel.UpdateMaxCharacter);
        nameField.Field.onValueChanged.Add(_ => panel.Change());
        nameField.Field.onSelect.Add(panel.OnInputFiledSelect);
        nameField.Field.onDeselect.Add(panel.OnInputFiledDeSelect);
        join.Control.Named("JoinButton").onClick.Add(panel.OnJoinButtonClicked);
        return panel;
    }

    /// <summary>Adds a small button that leads to the page of the tournament's players.</summary>
    static void AddLink(SceneObject body, Action open)
    {
        var link = Elements.Text(body, "See my profile", Style.Small.In(Style.Blue.Lip)).AtFoot(0, 44);
        link.TakesPointer = true;
        link.Object.Add<UiButton>().onClick.Add(open);
    }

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
    static SceneObject CreateNotice(SceneObject button, string text, Tone tone, float width)
    {
        const float height = 104;
        var bubble = Elements.Holder(button, "Notice");
        bubble.Pivot = Anchor.Right;
        bubble.Place(Anchor.Left, -24, 0, width, height);
        Elements.Box(bubble.Object, new BoxLook(tone.Bottom) { Radius = 8 }.Raised(8, 10), "Tip").Place(Anchor.Right, -4, 0, 44, 44).Rect.Turn = 45;
        var face = Elements.Box(bubble.Object,
            new BoxLook(Rgba.White, Style.White.Bottom, tone.Bottom) { Radius = 44, BorderWidth = 8 }.Raised(8, 12), "Face").Fill();
        Elements.Text(face.Object, text, Style.Body, wraps: true).Fill(28, 10, 28, 10);
        bubble.Object.Active = false;
        return bubble.Object;
    }
}
