/*
 * Checks the windows shared by the whole game: settings, privacy page, reward for coming back from
 * idling, rewarded ads, news of versions and the question for a rating. A test starts the game
 * through GameRun, waits where needed until the configuration is fetched or a checker exists, and
 * then writes its own values into LaundryRemoteConfig.Current. From there it drives World through
 * time and reads popups, clock and balance. Tests over several runs dispose the world and start
 * again, relying on what was saved. Local functions such as Look and StartWithQuestion hold the
 * steps of one such start.
 */
using PlovikStudio.Utilities.AppRating;
using PlovikStudio.Utilities.AppVersionChecker;

namespace Quenvar.Tests;

/// <summary>Windows that belong to no business, in the whole game.</summary>
public sealed class SharedWindowTests : GameRun
{
    /// <summary>
    /// Both are constants, so that SettingsWithPage can be the default value of a parameter further
    /// down; the doubled braces put StorePage into the JSON.
    /// </summary>
    const string StorePage = "https://example.org/game", SettingsWithPage = $$"""{ "storePage": "{{StorePage}}" }""";

    [Fact]
    public void Escape_opens_and_closes_the_settings_and_the_game_stands_still_between()
    {
        StartInLaundry();
        var panel = MenuManager.Instance.SettingsPanel;
        PressEscape();
        Assert.Equal((true, true), (panel.audioToggle.IsOn, panel.musicToggle.IsOn));
        Assert.Contains(App.Version, panel.versionText.Text);
        Assert.False(panel.consentButton.Active); // nobody has to be asked here
        PressEscape();
        // Sound is turned off behind the closed window, so the reopened one must read the record
        // again and not show its earlier switches.
        PersistManager.Instance.SoundsEnabled = false;
        for (int round = 0; round < 2; round++)
        {
            PressEscape();
            // The record is compared with the switches before and after they are turned. Every
            // round leaves sound off and music on, which is what the next one expects.
            Assert.Equal((true, 0f, false, true), (panel.Object.Active, Clock.TimeScale, panel.audioToggle.IsOn, panel.musicToggle.IsOn));
            Assert.Equal((false, true), (PlayerRecord.isSoundEnabled, PlayerRecord.isMusicEnabled));
            (panel.audioToggle.IsOn, panel.musicToggle.IsOn) = (true, false);
            Assert.Equal((true, false), (PlayerRecord.isSoundEnabled, PlayerRecord.isMusicEnabled));
            (panel.audioToggle.IsOn, panel.musicToggle.IsOn) = (false, true);
            PressEscape();
            Assert.Equal((false, 1f), (panel.Object.Active, Clock.TimeScale));
        }
    }

    [Fact]
    public void The_settings_lead_to_the_owners_page_and_to_a_mail_to_him()
    {
        StartInLaundry("""{ "privacyPage": "https://example.org/privacy" }""");
        LaundryRemoteConfig.Current.contactUsMail = "help@example.org";
        var host = new RecordingHost();
        // The host must be exchanged before the links are pressed, because it receives the
        // addresses.
        App.Host = host;
        PressEscape();
        foreach (string link in new[] { "Privacy and terms", "Write to us" }) Press(Scenes.FindByName(link)!.Find<UiButton>()!);
        // Only the part up to the path is compared, so whatever a link adds behind it is left
        // open.
        Assert.Equal(["https://example.org/privacy", "mailto:help@example.org"],
            host.OpenedAddresses.Select(page => page.GetLeftPart(UriPartial.Path)));
    }

    /// <summary>Doors move in game time, which the settings would stop.</summary>
    [Fact]
    public void Escape_does_nothing_while_doors_move()
    {
        StartInLaundry();
        foreach (var scene in new[] { SceneType.SceneSelection, SceneType.Carwash })
        {
            // Without this, an entry from an earlier journey could end the wait below too soon.
            SceneEvents.Clear();
            SceneManager.Instance.ChangeScene(scene);
            PressInVain();
            World.WaitUntil(() => SceneEvents.Contains($"loaded {scene}"), 10);
            PressInVain();
            // The next journey starts only when the doors are at rest, so that each press belongs
            // to one known journey.
            World.WaitUntil(() => QuietMoment.IsNowForNewcomers, 5);
        }

        void PressInVain()
        {
            // The key is pressed without letting time run afterwards, so the doors are still
            // moving at the check, as the false QuietMoment confirms.
            World.Press(Key.Escape);
            Assert.Equal((false, 1f, false), (MenuManager.Instance.SettingsPanel.Object.Active, Clock.TimeScale, QuietMoment.IsNowForNewcomers));
        }
    }

    [Theory]
    [InlineData("zandrel")]
    [InlineData("tournament")]
    public void The_first_start_with_a_server_says_what_it_is_told_and_Escape_closes_that(string server)
    {
        // The name of the server becomes the key in the JSON, so both cases share one test: either
        // server alone must bring up the privacy page.
        Start($$"""{ "{{server}}": { "address": "http://localhost:9" } }""");
        WaitForPrivacyPage();
        PressEscape();
        Assert.False(ConsentManager.Instance.IsShowing);
    }

    [Fact]
    public void A_player_back_from_idling_gets_one_diamond_each_time_however_often_he_presses_and_time_runs_again()
    {
        const float idleSeconds = 5;
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        // Replaces the fetched values, hence the wait before it; 5 seconds of idling are enough
        // from here on.
        LaundryRemoteConfig.Current.AfkControllerContainer = new() { hasAfkControl = true, afkControlDuration = idleSeconds };
        WalkTheFirstStep();
        // Unless the configuration says otherwise, ad breaks interrupt those who have them often enough.
        World.AssertStays(() => !GameManager.Instance.isAfk, idleSeconds + 1);
        // From here the player has no ads, and the same idling must now be noticed.
        AdsManager.Instance.SetNoAds(true);
        var popup = MenuManager.Instance.ClaimPopup;
        for (int diamonds = 1; diamonds <= 2; diamonds++)
        {
            World.WaitUntil(() => GameManager.Instance.isAfk, idleSeconds + 1);
            // The game stands still while the popup waits for him.
            Assert.Equal((true, 0f), (GameManager.Instance.isAfk, Clock.TimeScale));
            World.RunUntilWindowsRest();
            Press(popup.button);
            // The second press comes at once and must earn nothing: the balance is 1 after the
            // first round and 2 after the second.
            Press(popup.button);
            // The balance is read after the payment has arrived, since a diamond still on its way
            // is not in it.
            World.RunUntilPaid();
            Assert.Equal((diamonds, false, 1f, Popup.State.Hidden),
                (IdleInventory.TotalDiamond, GameManager.Instance.isAfk, Clock.TimeScale, popup.state));
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_ad_rewards_whoever_watches_it_to_its_end_and_the_next_comes_after_a_minute(bool watches)
    {
        const float adSeconds = 5, pauseSeconds = 60;
        StartInLaundry();
        // Three states are needed: null until the ad has answered, then true for a reward or false
        // for none.
        bool? answer = null;
        double gameTime = Clock.GameTime;
        AdsManager.Instance.DisplayRewardedAd(earned => answer = earned);
        // Whoever watches gets no answer for 4.9 seconds, and the wait below allows 0.5 more, so
        // it must come at about 5. Whoever leaves does so after one second.
        World.AssertStays(() => answer is null, watches ? adSeconds - 0.1f : 1);
        // Game time has to stand still behind the ad; a tenth of a second is allowed for the
        // moment it begins.
        Assert.InRange(Clock.GameTime - gameTime, 0, 0.1);
        if (!watches)
        {
            // Escape alone decides nothing: the ad is left by the tap on LEAVE, and until then
            // there is no answer.
            PressEscape();
            Assert.Null(answer);
            World.Tap("LEAVE");
        }
        World.WaitUntil(() => answer is not null, 0.5f);
        Assert.Equal(watches, answer);
        Assert.False(Scenes.FindByName("BreakCard"));
        // With no ad ready the callback comes within the call itself, so no time has to run before
        // the check.
        AdsManager.Instance.DisplayRewardedAd(earned => answer = earned);
        Assert.False(answer); // there is none now
        // Not ready for 59 seconds and ready within 2 more puts the end of the pause between 59
        // and 61 seconds.
        World.AssertStays(() => !AdsManager.Instance.IsRewardedAdsReady, pauseSeconds - 1);
        World.WaitUntil(() => AdsManager.Instance.IsRewardedAdsReady, 2);
    }

    /// <summary>
    /// Rows give two announced versions with their types, the message expected and whether its
    /// popup can be closed. An empty message stands for no popup; of the two newer versions in the
    /// third row, the higher one is told.
    /// </summary>
    public static TheoryData<string, UpdateType, string, UpdateType, string, bool> Versions => new()
    {
        { "2.18.0", UpdateType.Soft, "2.17.6", UpdateType.Hard, "", false },
        { "9.0.0", UpdateType.Soft, "1.0.0", UpdateType.Hard, "first", true },
        { "9.0.0", UpdateType.Soft, "9.1.0", UpdateType.Hard, "second", false },
        { "9.0.0", UpdateType.Hidden, "1.0.0", UpdateType.Hidden, "", false },
    };

    [Theory]
    [MemberData(nameof(Versions))]
    public void Old_versions_are_told_about_new_ones(
        string first, UpdateType firstType, string second, UpdateType secondType, string told, bool canClose)
    {
        Start();
        // The checker must exist before the versions are written, and they must be there before it
        // looks.
        World.WaitUntil(() => Scenes.FindFirst<AppVersionChecker>(), 10);
        LaundryRemoteConfig.Current.appVersions = new()
        {
            [first] = new() { updateType = firstType, message = "first" }, [second] = new() { updateType = secondType, message = "second" },
        };
        World.Run(3); // it looks once, soon after the start
        var shown = Scenes.FindAll<DefaultPopup>().Where(popup => popup.state == Popup.State.Showing).ToList();
        // The comparison covers all showing popups, so a second one would fail the test too.
        Assert.Equal(told == "" ? [] : [told], shown.Select(popup => popup.description.Text));
        // A soft update leaves a close button, a hard one has none; with no popup at all Exists
        // gives false, as the silent rows expect.
        Assert.Equal(canClose, shown.Exists(popup => popup.closeButton));
    }

    [Fact]
    public void Whoever_was_told_of_a_new_version_is_thanked_once_when_he_has_it()
    {
        var host = Look(new() { ["99.0.0"] = new() { updateType = UpdateType.Soft, title = "<b>BIGGER</b>" } });
        var told = (DefaultPopup)FindOpenPopup()!;
        Assert.Equal("BIGGER", told.title.Text);
        // Presses the button that is not for closing, which is the one that leads to the store
        // page.
        Press(told.Object.FindAllInChildren<UiButton>().Find(button => button != told.closeButton)!);
        Assert.Equal([StorePage], host.OpenedAddresses.Select(page => page.AbsoluteUri));
        // The news has been shown in the run before. The first start with nothing newer must thank
        // the player, and the second must stay quiet.
        foreach (bool isThanked in new[] { true, false })
        {
            World.Dispose();
            Look([]);
            // A popup that is not there is null, which the cast turns into false.
            Assert.Equal(isThanked, (bool)FindOpenPopup());
        }

        // Makes one start of the game with the given versions and returns the host that recorded
        // its opened pages. The caller disposes the earlier world first.
        RecordingHost Look(OrderedDictionary<string, AppVersionGroup> versions)
        {
            Start(SettingsWithPage);
            var desktop = new RecordingHost();
            App.Host = desktop;
            World.WaitUntil(() => Scenes.FindFirst<AppVersionChecker>(), 10);
            LaundryRemoteConfig.Current.appVersions = versions;
            World.Run(3);
            return desktop;
        }
    }

    [Fact]
    public void A_player_is_asked_for_a_rating_once_a_run_until_he_has_been_to_the_page()
    {
        const float playSeconds = 20;
        var (popup, host) = StartWithQuestion(PlainSettings); // there is no page to go to
        // The question would be due after 20 seconds; 25 without it show that it does not come.
        World.AssertStays(() => popup.state == Popup.State.Hidden, playSeconds + 5);

        // A new run with a page to go to: now the question must come, and closing it silences it
        // for the rest of this run.
        World.Dispose();
        (popup, host) = StartWithQuestion();
        World.WaitUntil(() => popup.state == Popup.State.Showing, playSeconds + 2);
        World.RunUntilWindowsRest();
        Assert.False(popup.closeButton!.IsUsable); // he shall read it first
        // The press is tried until the button takes it, at most 5 seconds after the popup came to
        // rest.
        World.WaitUntil(popup.closeButton.TryPress, 5);
        World.AssertStays(() => popup.state == Popup.State.Hidden, playSeconds + 5);

        // Closing did not count as an answer, so the next run asks again, and this time the player
        // goes to the page.
        World.Dispose();
        (popup, host) = StartWithQuestion();
        World.WaitUntil(() => popup.state == Popup.State.Showing, playSeconds + 2);
        Press(popup.Object.FindAllInChildren<UiButton>().Find(button => button != popup.closeButton)!);
        Assert.Equal((StorePage, Popup.State.Hidden), (host.OpenedAddresses.Single().AbsoluteUri, popup.state));
        // Lets the closing popup finish before the world is taken down.
        World.RunUntilWindowsRest();

        // Having been to the page is remembered, so this last run must stay silent past the 20
        // seconds.
        World.Dispose();
        (popup, _) = StartWithQuestion();
        World.AssertStays(() => popup.state == Popup.State.Hidden, playSeconds + 5);

        (Popup Popup, RecordingHost Host) StartWithQuestion(string settings = SettingsWithPage)
        {
            Start(settings);
            World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
            (LaundryRemoteConfig.Current.isAppRatingActive, LaundryRemoteConfig.Current.appRatingDuration) = (true, (int)playSeconds);
            // Comes after the rating values are set, so that the play time counted towards the
            // question runs with them.
            WalkTheFirstStep();
            var desktop = new RecordingHost();
            App.Host = desktop;
            // The popup is fetched while it is still hidden, which is why inactive objects are
            // searched. It belongs to this world, so a new run needs the new pair.
            return (Scenes.FindFirst<AppRater>(includesInactive: true)!.FindInChildren<Popup>(includesInactive: true)!, desktop);
        }
    }

    static Popup? FindOpenPopup() => Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing);

    /// <summary>
    /// Waits for the windows to rest, so that checks see the finished state; tests that need the
    /// moment of the press use World.Press themselves.
    /// </summary>
    void PressEscape()
    {
        World.Press(Key.Escape);
        World.RunUntilWindowsRest();
    }
}
