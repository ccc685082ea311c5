/*
 * Puts together the sheet titled GAME SERVER and connects it to a NakamaExample. Build lays out
 * the profile at the top, the tabs under it and a holder for the lists in the rest, then fills the
 * screen's fields inside the callback that creates it. Every list comes from AddList, which joins
 * a scroll area, a hint and a spinner to a data source; AddReload and AddHead add the buttons in
 * the room left for them. Leaderboards and tournaments each have a second list, for ranks, lying
 * over the first. Presses go to methods of the screen, the lists or the profile; only the look of
 * the tabs is handled here.
 */
using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>Builds the game server's screen: the player's profile, four tabs and the list that belongs to the chosen one.</summary>
static class GameServerScene
{
    /// <summary>
    /// ButtonLineHeight is the room a list leaves for a button at its head or foot: the button
    /// itself and one gap between the two.
    /// </summary>
    const float ProfileHeight = 226, TabsHeight = 104, ButtonHeight = 92, ButtonLineHeight = ButtonHeight + Style.Gap;

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        var layer = Elements.AddLayer("GameServer", 10).Object;
        var sheet = Panels.AddSheet(layer, "GAME SERVER", Style.Purple, DemonstrationScene.Width, DemonstrationScene.Height);
        sheet.Sheet.Rect.AnchoredPosition = new(0, -DemonstrationScene.DistanceBelowMiddle);
        var body = sheet.Body.Object;
        // The order of the names fixes the indexes by which the buttons are handed to the screen
        // below.
        var tabs = AddTabs(body, "Leaders", "Contests", "Faces", "News");
        var holder = Elements.AddHolder(body, "Lists");
        // One gap lies between profile and tabs, the other between tabs and lists.
        holder.Fill(top: ProfileHeight + TabsHeight + 2 * Style.Gap);
        // The reload and close buttons call methods of the screen, so they are connected in here,
        // where it exists.
        Scenes.Create("NakamaExample", layer, made => made.Add<NakamaExample>(screen =>
        {
            screen.playerInfo = AddProfile(body);
            screen.btnLeaderboard = tabs[0];
            screen.btnTournament = tabs[1];
            screen.btnAvatar = tabs[2];
            screen.btnNotification = tabs[3];
            // Leaderboards and tournaments hand over a panel that holds the list together with its
            // ranks; faces and news have no ranks, so there the list alone is enough.
            screen.leaderboardContainer = AddLeaderboards(holder.Object, screen);
            screen.tournamentContainer = AddTournaments(holder.Object, screen);
            // No head or foot is given, because AddList would not use them together with AddStrip.
            screen.scrollerAvatar = AddList<AvatarScroller, List<AvatarViewModel>>(holder.Object, GameServerCells.Avatar, AddStrip);
            screen.scrollerNotifications = AddList<NotificationScroller, Nakama.NotificationList>(
                holder.Object, GameServerCells.Notification, foot: ButtonLineHeight);
            // The button is hung on the list, so the list must be assigned first.
            AddReload(screen.scrollerNotifications.Object, screen.OnGetNotificationsClick);
            sheet.Close.onClick.Add(screen.OnGoBackClick);
        }));
        yield return 1;
    }

    /// <summary>Names side by side in a hollow; the one that was pressed last stands out.</summary>
    static UiButton[] AddTabs(SceneObject body, params string[] names)
    {
        // The rim also ties the two radii together: 40 for the hollow less 8 gives the 32 of the
        // tab inside, so the curves run parallel.
        const float rimWidth = 8;
        var ground = Elements.AddWell(body).Named("Tabs").AtHead(ProfileHeight + Style.Gap, TabsHeight);
        // Box is a nullable value, so the look is copied with a new radius and put back.
        ground.Box = ground.Box!.Value with { Radius = 40 };
        var row = Elements.AddPart<UiRow>(ground.Object, "Row", it =>
        {
            it.Spacing = rimWidth;
            it.Widths = ChildSize.Fill;
            it.Heights = ChildSize.Fill;
        }).Fill(rimWidth, rimWidth, rimWidth, rimWidth);
        var chosen = (Style.Purple.Box with { Radius = 32, LipHeight = 7, Shine = 5 }).Raised(3, 6);
        // Stored as a list so that the faces are made once. Left as a bare query, it would add new
        // ones to the row each time it is gone through, in Show as well.
        List<(UiImage Ground, UiText Name)> faces = [.. names.Select(name =>
        {
            var face = Elements.AddBox(row.Object, chosen, name);
            face.TakesPointer = true;
            return (face, Elements.AddText(face.Object, name, Style.Plain.Sized(35)).Fill(12, 7, 12));
        })];
        // The first tab looks chosen before anyone has pressed one.
        Show(faces[0].Ground);
        return [.. faces.Select(face =>
        {
            var press = face.Ground.Object.Add<UiButton>();
            // This changes looks only; no list is shown or hidden here.
            press.onClick.Add(() => Show(face.Ground));
            return press;
        })];

        void Show(UiImage pressed)
        {
            foreach (var (face, name) in faces)
            {
                // The other faces turn transparent but stay active, so they keep their place in
                // the row and their names stay readable on the hollow.
                face.Alpha = face == pressed ? 1 : 0;
                name.Colour = face == pressed ? Rgba.White : Style.SoftInk;
            }
        }
    }

    static PlayerInfo AddProfile(SceneObject body)
    {
        const float fieldHeight = 84, buttonWidth = 240;
        var holder = Elements.AddHolder(body, "Profile").AtHead(0, ProfileHeight);
        var name = InputElements.AddField(holder.Object, "Your name", 30);
        // The right edge is drawn in by the 240 of the save button and a gap. Y can be 0 because
        // the field starts at the very top.
        name.Ground.AtHead(0, fieldHeight).Rect.OffsetMax = new(-buttonWidth - Style.Gap, 0);
        var avatar = InputElements.AddField(holder.Object, "Address of your picture", 200);
        // It runs from 94 to 178 and so stays clear of the two texts at the foot, which begin at
        // 226 - 36 = 190.
        avatar.Ground.AtHead(fieldHeight + 10, fieldHeight);
        avatar.Field.ShownText!.Fill(34, 0, 20).TypeSize = 28;
        var save = Buttons.AddLabelled(holder.Object, Style.Green, "SAVE", size: 36);
        save.Ground.Named("SaveProfile").Place(Anchor.TopRight, -buttonWidth / 2, -fieldHeight / 2, buttonWidth, fieldHeight);
        var id = Elements.AddText(holder.Object, "", Style.Small.Sized(24), TextAlignment.Left).AtFoot(0, 36, 8);
        // It shares one strip with the id; they keep apart by being aligned to opposite sides.
        var device = Elements.AddText(holder.Object, "", Style.Small.Sized(24), TextAlignment.Right).AtFoot(0, 36, 8);
        // A child of the save button, so it moves along with it.
        var busy = Gauges.AddSpinner(save.Ground.Object, 50).Place(Anchor.Left, 44, 6, 50, 50);
        var profile = holder.Object.Add<PlayerInfo>(it =>
        {
            it.txtId = id;
            it.txtDeviceId = device;
            it.txDisplayName = name.Field;
            it.txtFieldAvatar = avatar.Field;
            it.loadingObject = busy.Object;
        });
        // Attached last, since the method belongs to the profile, which in turn needs the fields
        // made above.
        save.Control.onClick.Add(profile.UpdateUser);
        return profile;
    }

    static SceneObject AddLeaderboards(SceneObject host, NakamaExample screen)
    {
        var panel = Elements.AddHolder(host, "Leaderboards");
        panel.Fill();
        var list = AddList<LeaderboardScroller, Nakama.LeaderboardList>(panel.Object, GameServerCells.Leaderboard, foot: ButtonLineHeight);
        AddReload(list.Object, screen.OnGetLeaderboardsClick);
        // Made after the list and in the same panel, so that the ranks cover it. The list keeps
        // hold of them and also provides the method that closes them.
        list.rankScroller = AddList<LeaderboardRankScroller, Nakama.LeaderboardRecordList>(
            panel.Object, GameServerCells.Rank, head: ButtonLineHeight);
        list.rankScroller.txtLeaderboardId = AddHead(list.rankScroller.Object, list.OnRankListCloseClick);
        screen.scrollerLeaderboards = list;
        return panel.Object;
    }

    /// <summary>
    /// Built like AddLeaderboards, with the tournament types. The ranks use the same cell as there,
    /// so a change to GameServerCells.Rank shows in both.
    /// </summary>
    static SceneObject AddTournaments(SceneObject host, NakamaExample screen)
    {
        var panel = Elements.AddHolder(host, "Tournaments");
        panel.Fill();
        var list = AddList<TournamentScroller, Nakama.TournamentList>(panel.Object, GameServerCells.Tournament, foot: ButtonLineHeight);
        AddReload(list.Object, screen.OnGetTournamentsClick);
        list.rankScroller = AddList<TournamentRankScroller, Nakama.TournamentRecordList>(panel.Object, GameServerCells.Rank, head: ButtonLineHeight);
        list.rankScroller.txtTournamentId = AddHead(list.rankScroller.Object, list.OnRankListCloseClick);
        screen.scrollerTournaments = list;
        return panel.Object;
    }

    /// <summary>A list with room for what stands above and below it.</summary>
    static TList AddList<TList, T>(SceneObject host, Template<Component> cell, Action<SceneObject>? addScroll = null, float head = 0, float foot = 0)
        where TList : ScrollDataSource<T>, new()
        where T : new()
    {
        // The name of the source's type becomes the name of the object, which tells the lists
        // apart in the scene.
        var holder = Elements.AddHolder(host, typeof(TList).Name);
        holder.Fill();
        // Ranks lie over the list to which they belong.
        Elements.AddBox(holder.Object, new BoxLook(Style.Paper), "Ground").Fill(-10, -20, -10).TakesPointer = true;
        // Fill takes left, bottom, right, top, so foot comes before head. Both count only for the
        // upright list; an addScroll has to arrange its own room.
        if (addScroll is not null) addScroll(holder.Object);
        else Panels.AddList(holder.Object, 14).Scroll.Fill(0, foot, 0, head);
        // Hint and spinner follow the ground and the scroll area so that they lie on top of them.
        var hint = Elements.AddText(holder.Object, "", Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Middle, 0, 0, 700, 120);
        var busy = Gauges.AddSpinner(holder.Object).Place(Anchor.Middle, 0, 0, 110, 110);
        // Hidden at first; the source gets it as loadingObject.
        busy.Object.Active = false;
        // The source sits on the holder, so its Object is where AddReload and AddHead put their
        // buttons.
        return holder.Object.Add<TList>(it =>
        {
            it.hint = hint;
            it.loadingObject = busy.Object;
            it.cellTemplate = cell;
        });
    }

    /// <summary>A row that scrolls sideways.</summary>
    static void AddStrip(SceneObject holder)
    {
        var scroll = Scenes.Create("Strip", holder, made =>
        {
            made.Add<UiImage>(ground => ground.Colour = Rgba.Clear);
            made.Add<UiMask>();
            return made.Add<UiScroll>(it =>
            {
                it.IsHorizontal = true;
                it.IsVertical = false;
            });
        }).AtHead(0, GameServerCells.AvatarWidth);
        // Anchored along the left edge with no offsets, the row is as high as the strip. Its pivot
        // is on the left and its width follows its cells, so it grows to the right as cells are
        // added.
        var row = Elements.AddPart<UiRow>(scroll.Object, "Row", it =>
        {
            it.Spacing = Style.Gap;
            it.Heights = ChildSize.Fill;
            it.Rect.AnchorMin = Anchor.BottomLeft;
            it.Rect.AnchorMax = Anchor.TopLeft;
            it.Rect.Pivot = Anchor.Left;
            it.Rect.OffsetMin = default;
            it.Rect.OffsetMax = default;
            it.Rect.FitsWidth = true;
        });
        // The scroll area moves this row, so it must be set once the row exists.
        scroll.Content = row.Rect;
    }

    /// <summary>Whose ranks these are, and the way back from them.</summary>
    static UiText AddHead(SceneObject ranks, Action goBack)
    {
        // Placed by its middle, the button touches the right and top edges: half of 200 and half
        // of 92 inward.
        var button = Buttons.AddLabelled(ranks, Style.Blue, "BACK", size: 34);
        button.Ground.Named("Back").Place(Anchor.TopRight, -100, -ButtonHeight / 2, 200, ButtonHeight);
        button.Control.onClick.Add(goBack);
        // Starts empty and is returned so that the caller can hand it to the rank list, which has
        // the id to show.
        return Elements.AddText(ranks, "", Style.Heading, TextAlignment.Left).AtHead(0, ButtonHeight, 20);
    }

    static void AddReload(SceneObject list, Action press)
    {
        // Standing on the lower edge, it fills 92 of the foot that the list leaves free; the
        // remaining gap parts it from the cells. A list made without that foot would run behind
        // it.
        var button = Buttons.AddLabelled(list, Style.Blue, "LOAD AGAIN", size: 34);
        button.Ground.Named("LoadAgain").Place(Anchor.Bottom, 0, ButtonHeight / 2, 400, ButtonHeight);
        button.Control.onClick.Add(press);
    }
}
