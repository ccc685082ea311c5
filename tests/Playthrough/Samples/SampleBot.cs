/*
 * Walks through the demonstration as one long routine, Steps, which Play resumes a piece at a
 * time. Each number that Steps yields is how many calls of Play to let pass before the next piece.
 * Open dialogs go first and hold the routine up until they are answered. The constructor prepares
 * the server's answers and writes the settings that lead the game to it. The counters filled on
 * the way come out through Figures.
 */
using System.Text.Json;
using ZandrelSDK;

namespace Quenvar.Playthrough;

/// <summary>Presses every row of the demonstration, then the game server's screen: first without a server, then with its stand-in.</summary>
sealed class SampleBot : Bot
{
    /// <summary>
    /// Counted in calls of Play, not in seconds.
    /// </summary>
    const int MomentFrames = 20, LookFrames = 70;

    /// <summary>The friendly way out of each dialog. Ads go by themselves.</summary>
    static readonly string[] DialogAnswers = ["OK", "I agree", "TAKE IT", "TryAgain"];

    /// <summary>
    /// News comes last, so the screen is left on the tab where the first of ServerTaps, "Delete",
    /// is to be found.
    /// </summary>
    static readonly string[] Tabs = ["Leaders", "Contests", "Faces", "News"];

    /// <summary>What is pressed while there is a server, from the last tab on.</summary>
    static readonly string[] ServerTaps =
        ["Delete", "Faces", "Frame", "SaveProfile", "Contests", "Send score", "Leaders", "Send score", "Ranks", "Back"];

    /// <summary>
    /// The index is the number in the picture's address. GameServerStandIn hands out 0 to 5, so all
    /// six are needed.
    /// </summary>
    static readonly Picture[] Avatars = [Icons.Cashier, Icons.Washerman, Icons.Runner, Icons.SuperWorker, Icons.Maverick, Icons.Starlet];

    readonly ZandrelServerStandIn _zandrelServer = new();
    /// <summary>
    /// A set, so the row of the game server's screen counts once although it is pressed twice.
    /// </summary>
    readonly HashSet<Row> _pressed = [];
    IEnumerator? _steps;
    int _framesToWait, _failedLists, _deeds, _timesBack;

    /// <summary>The server knows addresses of pictures. Nobody is asked for these, as they are known already.</summary>
    public SampleBot()
    {
        for (int i = 0; i < Avatars.Length; i++)
        {
            // A source belongs to one picture only.
            var source = (PhotographSource)Avatars[i].Source!;
            // The copy is a source of its own and gets its models from the first one, so both
            // pictures can be shown.
            Pictures.Add(GameServerStandIn.AvatarAddress(i), source with { MakeModels = () => source.MakeModels() });
        }
        string avatars = JsonSerializer.Serialize(new { avatars = Avatars.Select((_, i) => GameServerStandIn.AvatarAddress(i)) });
        // Replace looks for this exact text. If the greeting is worded differently, nothing is
        // replaced and the terms are missing without any error.
        _zandrelServer.Greeting = _zandrelServer.Greeting.Replace("\"compliance\": null", """
            "compliance": { "tos": { "title": "Our terms", "content": "Be kind to customers, also to those who bring a single sock." } }
            """);
        // The empty string leaves all other requests to the server's usual answers. Requests for
        // avatars are answered before the signature is checked.
        _zandrelServer.SpecialAnswer = request => request.Path.EndsWith("/avatars") ? LoopbackServer.MakeReply(avatars) : "";
        Directory.CreateDirectory(Folders.Data);
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), _zandrelServer.Settings);
    }

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("rows_pressed", _pressed.Count), ("lists_failed_politely", _failedLists), ("deeds_on_server", _deeds), ("times_back", _timesBack)];

    static NakamaExample? Screen => Scenes.FindFirst<NakamaExample>();

    public override void Play(PlayerHands hands)
    {
        if (hands is HeadlessWorld world) world.Server = _zandrelServer.Server;
        // After a pause of 20, twenty calls return here and the next one goes on.
        if (_framesToWait-- > 0) return;
        if (App.Overlay is not null || Scenes.FindByName("TryAgain"))
        {
            // Exists stops at the first answer that could be tapped, so at most one button is
            // pressed before the next look.
            _ = Array.Exists(DialogAnswers, hands.Tap);
            _framesToWait = LookFrames;
            return;
        }
        _steps ??= Steps(hands);
        // Anything but an int counts as no pause, so an inner routine must be stepped through by
        // its caller and not yielded itself.
        _framesToWait = _steps.MoveNext() && _steps.Current is int pause ? pause : 0;
    }

    IEnumerator Steps(PlayerHands hands)
    {
        ZandrelExample? screen;
        while (!(screen = Scenes.FindFirst<ZandrelExample>()) || screen.loadingContent.Active) yield return MomentFrames;
        yield return LookFrames;
        screen.testBridge!.inputField!.Text = "Hello?";
        foreach (var row in Scenes.FindAll<Row>())
        {
            // Both are pressed later, in a fixed order: the game server's screen twice, and the
            // forced update at the very end.
            if (row == screen.nakamaScene || row == screen.forceUpdate) continue;
            while (!row.button.IsUsable) yield return MomentFrames;
            yield return Press(hands, row);
        }
        yield return Press(hands, screen.nakamaScene!);
        for (var look = LookAround(hands); look.MoveNext();) yield return look.Current;
        for (var leave = Leave(hands); leave.MoveNext();) yield return leave.Current;
        // Added only after the first visit, so that the screen is seen once without a server and
        // once with one.
        AdapterLoader.AddAdapter<INakamaAdapter>(GameServerStandIn.Instance);
        yield return Press(hands, screen.nakamaScene!);
        for (var look = LookAround(hands); look.MoveNext();) yield return look.Current;
        for (var use = UseServer(hands); use.MoveNext();) yield return use.Current;
        for (var leave = Leave(hands); leave.MoveNext();) yield return leave.Current;
        // There is no way back from this one.
        yield return Press(hands, screen.forceUpdate!);
        while (true) yield return LookFrames;
    }

    int Press(PlayerHands hands, Row row)
    {
        hands.Tap(row.button.Rect.ScreenCentre);
        _pressed.Add(row);
        return LookFrames;
    }

    IEnumerator LookAround(PlayerHands hands)
    {
        foreach (string tab in Tabs)
        {
            hands.Tap(tab);
            yield return LookFrames;
        }
        var screen = Screen!;
        ScrollerViewState[] states = [screen.scrollerLeaderboards.State, screen.scrollerTournaments.State, screen.scrollerNotifications.State];
        // Read after every tab has been opened. A visit adds between 0 and 3, one for each list
        // that failed.
        _failedLists += states.Count(state => state == ScrollerViewState.Failed);
    }

    IEnumerator UseServer(PlayerHands hands)
    {
        foreach (string press in ServerTaps)
        {
            hands.Tap(press);
            yield return LookFrames;
        }
        GameServerStandIn.Instance.Send(new() { Code = Nakama.NotificationCode.EarnedReward, Content = """{ "prize": 20 }""" });
        // Counted after the last tap's pause, which gives the deeds time to be noted.
        _deeds = GameServerStandIn.Instance.Deeds.Count;
    }

    IEnumerator Leave(PlayerHands hands)
    {
        hands.Tap("Close");
        yield return LookFrames;
        // Counts only if the screen is really gone after the pause.
        if (!Screen) _timesBack++;
    }
}
