/*
 * Runs the game as a tester and checks who gets the tools, how the code opens them, what options,
 * editor and logs do, and that testers stay out of the statistics. The helpers build on each
 * other: StartAsTester restarts the game with settings that name this installation, OpenPanel
 * presses F12 and types the code, and OpenEditor goes on from there to the editor. Tests then
 * change numbers through the editor's rows, which are found by key, and compare them with the
 * running game.
 */
using Quenvar.DevTools;
using ZandrelSDK.Core.RemoteConfig;

namespace Quenvar.Tests;

public sealed class TesterTests : GameRun
{
    [Fact]
    public void Players_see_no_tools_until_a_list_names_their_computer()
    {
        StartAndWalk();
        World.Press(Key.F12);
        Assert.Null(Scenes.FindByName("TesterButton"));
        Assert.Null(Scenes.FindFirst<CodePad>());
        // The id decides and not the name beside it, so a list with somebody else's id changes
        // nothing.
        RemoteDebugger.AddRemotePremiumUsers(new() { ["somebody"] = "else" });
        Assert.Null(SROptions.Current);
        // The list may arrive more than once, but the tools must be made only once.
        for (int i = 0; i < 2; i++) RemoteDebugger.AddRemotePremiumUsers(new() { ["me"] = InstallId.Value });
        Assert.Single(Scenes.FindAll<TesterTools>());
    }

    [Fact]
    public void A_wrong_code_opens_no_tools()
    {
        StartAsTester();
        World.Press(Key.F12);
        EnterCode("1234");
        Assert.Null(Scenes.FindByName("OptionsPanel"));
        // The pad is still open after the wrong code, so F12 isn't pressed again.
        EnterCode("0000");
        Assert.NotNull(Scenes.FindByName("OptionsPanel"));
    }

    [Fact]
    public void The_code_is_asked_for_once_a_run()
    {
        StartAsTester();
        OpenPanel();
        // This press closes the open panel; the next one opens it without asking for the code.
        World.Press(Key.F12);
        Assert.Null(Scenes.FindByName("OptionsPanel"));
        World.Press(Key.F12);
        Assert.NotNull(Scenes.FindByName("OptionsPanel"));
    }

    [Fact]
    public void An_option_keeps_its_limits_and_nonsense_leaves_it()
    {
        StartAsTester();
        var option = DebugOption.FindOptions(SROptions.Current!).SelectMany(group => group).Single(it => it.Name == nameof(SROptions.Amplitude));
        // The order counts: -1 is raised to 0, 7 is lowered to 1, and the word that is no number
        // then has to leave that 1 alone.
        foreach (var (written, value) in new[] { ("0.5", 0.5f), ("-1", 0), ("7", 1), ("much", 1) })
        {
            option.SetFromText(written);
            Assert.Equal(value, option.Value);
        }
    }

    [Fact]
    public void The_log_on_the_screen_keeps_the_latest_lines()
    {
        StartAsTester();
        OpenPanel();
        for (int i = 1; i <= 250; i++) Log.Info($"line {i}");
        var console = TesterTools.Instance.console;
        console.Toggle();
        string[] lines = console.linesText.Text.Split('\n');
        Assert.Equal((200, "line 51", "line 250"), (lines.Length, lines[0], lines[^1]));
    }

    [Fact]
    public void Testers_get_money_while_the_game_goes_on()
    {
        StartAsTester();
        OpenPanel();
        double before = Clock.GameTime;
        World.Tap("EarnLaundryMoney");
        World.Run(1);
        Assert.Equal(10000, IdleInventory.TotalMoney);
        // The game clock has to move on with the world: a panel that paused the game would leave
        // the difference near zero.
        Assert.Equal(1, Clock.GameTime - before, 0.1);
        Assert.False(Ui.HasWindow);
    }

    [Fact]
    public void The_key_that_closes_the_tools_opens_no_settings()
    {
        StartAsTester();
        OpenPanel();
        World.Press(Key.Escape);
        Assert.Null(Scenes.FindByName("OptionsPanel"));
        // The tools have to use the key up, or the same press would go on to the menu and open the
        // settings.
        Assert.False(MenuManager.Instance.SettingsPanel.Object.Active);
    }

    [Fact]
    public void One_press_resets_nothing_and_a_second_soon_after_it_erases_all_saves()
    {
        StartAsTester();
        OpenPanel();
        IdleInventory.Instance.CacheBuildingPersistData();
        var reset = Scenes.FindByName("Reset")!.Find<UiButton>()!;
        reset.TryPress();
        // Read while the button waits for its second press, to be compared with the caption it has
        // after giving up.
        string caption = reset.Find<SecondPress>()!.caption.Text;
        World.Run(4); // by then it has forgotten the first press
        Assert.NotEqual(caption, reset.Find<SecondPress>()!.caption.Text);
        // Counts as a first press again, since the earlier one is forgotten; only the next one,
        // straight after it, resets.
        reset.TryPress();
        Assert.False(SROptions.isReset);
        reset.TryPress();
        Visit(SceneType.SceneSelection);
        Assert.True(SROptions.isReset);
        Assert.DoesNotContain(Directory.EnumerateFiles(Folders.Saves), file => file.EndsWith(".es3", StringComparison.Ordinal));
    }

    [Fact]
    public void Only_numbers_that_were_changed_reach_the_game()
    {
        StartAsTester();
        var panel = OpenEditor();
        var machine = Scenes.FindAll<Machine>().Find(machine => machine.buildingItem.id == "washing_machine")!;
        var (capacity, seconds, rail) = (machine.persistData.inputCapacity, machine.persistData.produceDuration, panel.rows["raySpeed"].Value);
        // Nothing was changed in the panel yet, so loading must leave the machine's numbers as
        // they are.
        panel.LoadLevelButtonTapped();
        Assert.Equal((capacity, seconds), (machine.persistData.inputCapacity, machine.persistData.produceDuration));
        panel.rows["raySpeed"].OnSliderChanged(rail * 2);
        // A capacity of 0 reaches the machine as 1, the least it can have. The duration isn't
        // touched, so it must come through unchanged.
        panel.rows["machineInputCapacity"].OnInputFieldEndEditing("0");
        panel.LoadLevelButtonTapped();
        panel.CloseButtonTapped();
        // Opening the panel again shows whether the rail's new speed lasts beyond the row it was
        // typed into.
        panel.Display();
        Assert.Equal(rail * 2, panel.rows["raySpeed"].Value);
        Assert.Equal((1, seconds), (machine.persistData.inputCapacity, machine.persistData.produceDuration));
    }

    [Fact]
    public void Each_number_that_testers_tune_changes_what_it_shows()
    {
        StartAndWalk();
        foreach (var number in TunableNumbers.All)
        {
            // The rails' pause is shown as configured.
            if (number.Write is null || number.Title == "rayStackDuration" || number.Read() is not { } value) continue;
            // Only whole parts are compared, so small differences in the fractions don't matter.
            // The title stands on both sides just to name the number when the check fails.
            number.Write(value + 2);
            Assert.Equal((number.Title, (int)value + 2), (number.Title, (int)number.Read()!));
        }
    }

    [Fact]
    public void A_number_is_rounded_and_nonsense_leaves_it()
    {
        StartAsTester();
        var row = OpenEditor().rows["moneyMultiplier"];
        // Two decimals are kept and halves go away from zero, on both sides of it; rounding to
        // even would give 0.12. The "x" comes after -0.125 and has to leave -0.13 in place.
        foreach (var (written, shown) in new[] { ("0.125", 0.13f), ("-0.125", -0.13f), ("x", -0.13f), ("7", 7) })
        {
            row.OnInputFieldEndEditing(written);
            Assert.Equal(shown, row.Value);
        }
    }

    [Theory]
    [InlineData("SessionLink", "https://films.invalid/player/latest")]
    [InlineData("VisitorLink", "https://films.invalid/player")]
    [InlineData("OfferKeys", "diamond_1\n")]
    public void What_testers_pass_on_is_copied(string button, string copied)
    {
        StartAsTester();
        var host = new RecordingHost();
        App.Host = host;
        OpenEditor();
        OutsideServices.Current.SessionRecording!.Send("visit");
        Press(Scenes.FindByName(button)!.Find<UiButton>()!);
        // The clipboard may hold more than the row names, so only this piece is looked for.
        Assert.Contains(copied, host.Clipboard);
    }

    [Fact]
    public void A_locked_number_outlives_a_restart_until_it_is_reset()
    {
        StartAsTester();
        var row = OpenEditor().rows["moneyMultiplier"];
        row.OnInputFieldEndEditing("7");
        row.ToggleLock();
        // The settings are passed again so that this computer still counts as a tester after the
        // restart.
        RestartAndWalk(TesterSettings);
        var panel = OpenEditor();
        World.Step();
        panel.Display(); // which shows the numbers of the running game
        row = panel.rows["moneyMultiplier"];
        Assert.Equal(7, row.Value);
        Press(row.Object.FindAllInChildren<UiButton>().Find(static button => button.Object.Name == "Undo")!);
        // Undo has to do both: show the configured value again and delete the stored one, which
        // would otherwise return at the next start.
        Assert.Equal(LaundryRemoteConfig.Current.moneyValueMultiplier, row.Value);
        Assert.False(DebugManager.Instance.CheckEditorDataExists("moneyMultiplier"));
    }

    [Fact]
    public void Every_storage_is_where_storages_are_looked_for()
    {
        StartAndWalk();
        LaundryToolBar.FindCorruptStorages();
        foreach (var business in Businesses.All.Reverse())
        {
            Visit(business.Type);
            LaundryToolBar.FindCorruptStorages();
        }
        var storage = Scenes.FindAll<Storage>().Find(storage => storage.trigger)!;
        // Takes one trigger out of the layer it belongs in. This shows that the search does report
        // a misplaced storage, without which its silence above would prove little.
        storage.trigger!.Object.Layer = 0;
        World.ExpectError($"Corrupt Storage: {storage.Name}");
        LaundryToolBar.FindCorruptStorages();
    }

    [Fact]
    public void What_testers_do_is_not_counted()
    {
        StartAsTester();
        AnalyticsManager.Instance.SendEvent("tried_out");
        foreach (var service in new[] { OutsideServices.Current.Analytics, OutsideServices.Current.GameAnalytics })
            Assert.DoesNotContain(((SimulatedEventSink)service!).Events, sent => sent.Name.Contains("tried_out"));
    }

    [Fact]
    public void The_log_of_events_keeps_the_latest_ones_although_testers_are_not_counted()
    {
        StartAsTester();
        SROptions.Current!.OpenEventPanel();
        var log = Scenes.FindFirst<DebuggerEventPanel>()!;
        // With room for three, the fourth event pushes out "first".
        log._maxCount = 3;
        var pusher = AnalyticsManager.Instance.EventPusher;
        Assert.True(pusher.IsAnalyticsOff);
        // The events are sent while the panel is off, so it must collect them meanwhile and show
        // them once it is on again.
        log.Deactivate();
        pusher.PushGAEvent("first");
        pusher.PushGAEvent("a:b");
        pusher.PushFirebaseEvent("a_b");
        pusher.PushAdjustEvent("token");
        log.Activate();
        Assert.Equal(["<color=\"red\">GA: a:b", "<#0000FF>FB: a_b", "Adjust: token"],
            log.parent.FindAllInChildren<DebuggerEventText>().Select(line => line.tmp.Text));
        Assert.Equal(["a_b"], log.events);
    }

    /// <summary>
    /// With two dollar signs only doubled braces insert a value, so the single ones stay as part of
    /// the JSON. The id is read anew at each call.
    /// </summary>
    static string TesterSettings => $$"""{ "testers": { "me": "{{InstallId.Value}}" } }""";

    void StartAsTester()
    {
        Start();
        string settings = TesterSettings; // known only once there is an installation
        RestartAndWalk(settings);
    }

    /// <summary>
    /// The frames afterwards give the pad time to take the digits in before a test looks at the
    /// result.
    /// </summary>
    void EnterCode(string code)
    {
        World.Type(code);
        World.Step(3);
    }

    void OpenPanel()
    {
        World.Press(Key.F12);
        EnterCode("0000");
    }

    /// <summary>
    /// Works only after StartAsTester, because SROptions.Current stays null for anybody who isn't
    /// named as a tester.
    /// </summary>
    EditorPanel OpenEditor()
    {
        App.IsDebugBuild = true;
        OpenPanel();
        SROptions.Current!.OpenOldDebug();
        World.Step(2);
        return TesterTools.Instance.editor!;
    }
}
