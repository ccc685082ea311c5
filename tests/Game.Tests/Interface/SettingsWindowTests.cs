/*
 * Checks the settings window and the Escape key that opens and closes it. Most tests start in the
 * laundry, press Escape and compare the window with what lies behind it: the clock, the player's
 * record or the recording host. An open window sets Clock.TimeScale to 0, which is why Escape must
 * be ignored while doors move or an announcement fades. PressEscape waits until the windows rest,
 * whereas tests about bad moments press the key directly to stay within that moment.
 */
namespace Quenvar.Tests;

/// <summary>The settings, in the whole game.</summary>
public sealed class SettingsWindowTests : GameRun
{
    static SettingsPanel Window => MenuManager.Instance.SettingsPanel;

    [Fact]
    public void Escape_opens_and_closes_the_settings_and_the_game_stands_still_between()
    {
        StartInLaundry();
        for (int round = 0; round < 2; round++)
        {
            PressEscape();
            Assert.Equal((true, 0f), (Window.Object.Active, Clock.TimeScale));
            PressEscape();
            Assert.Equal((false, 1f), (Window.Object.Active, Clock.TimeScale));
        }
    }

    [Fact]
    public void Sound_and_music_are_switched_each_by_its_own_switch()
    {
        StartInLaundry();
        // Sound starts off and music on, so that switches which were mixed up would show in the
        // first check.
        PersistManager.Instance.SoundsEnabled = false;
        for (int round = 0; round < 2; round++)
        {
            PressEscape();
            Assert.Equal((false, true), (Window.audioToggle.IsOn, Window.musicToggle.IsOn));
            (Window.audioToggle.IsOn, Window.musicToggle.IsOn) = (true, false);
            // Both values are turned at once and each must land in its own field. The round ends
            // as it began, at sound off and music on, so the next one can expect the same after
            // reopening.
            Assert.Equal((true, false), (PlayerRecord.isSoundEnabled, PlayerRecord.isMusicEnabled));
            (Window.audioToggle.IsOn, Window.musicToggle.IsOn) = (false, true);
            Assert.Equal((false, true), (PlayerRecord.isSoundEnabled, PlayerRecord.isMusicEnabled));
            PressEscape();
        }
    }

    [Fact]
    public void The_settings_name_the_version_and_lead_to_the_owners_page_and_to_a_mail_to_him()
    {
        StartInLaundry("""{ "privacyPage": "https://example.org/privacy" }""");
        LaundryRemoteConfig.Current.contactUsMail = "help@example.org";
        var host = new RecordingHost();
        // Put in place before the links are pressed, so that the addresses are recorded instead of
        // opened.
        App.Host = host;
        PressEscape();
        Assert.Contains(App.Version, Window.versionText.Text);
        foreach (string link in new[] { "Privacy and terms", "Write to us" }) Press(Scenes.FindByName(link)!.Find<UiButton>()!);
        // GetLeftPart drops what follows the path, so a subject in the mail address would not
        // matter here.
        Assert.Equal(["https://example.org/privacy", "mailto:help@example.org"],
            host.OpenedAddresses.Select(page => page.GetLeftPart(UriPartial.Path)));
    }

    [Fact]
    public void On_a_desktop_the_settings_fill_the_screen_and_end_the_game()
    {
        StartInLaundry();
        var host = new RecordingHost();
        App.Host = host;
        PressEscape();
        Window.fullScreenToggle.IsOn = true;
        Assert.True(host.FillsScreen);
        // The change comes from the host and not from the toggle, which must follow it within a
        // tenth of a second although the game stands still.
        host.FillsScreen = false; // by its key
        World.Run(0.1f);
        Assert.False(Window.fullScreenToggle.IsOn);
        Press(Scenes.FindByName("Quit")!.Find<UiButton>()!);
        Assert.True(host.HasQuit);
    }

    [Fact]
    public void Where_the_owner_has_no_address_there_is_no_link_to_a_mail()
    {
        StartInLaundry();
        // The address is emptied before the window opens, since the button is judged once it is
        // open.
        LaundryRemoteConfig.Current.contactUsMail = "";
        PressEscape();
        Assert.False(Window.contactUsButton.Active);
    }

    /// <summary>Doors move in game time, which the settings would stop.</summary>
    [Fact]
    public void Escape_does_nothing_while_doors_move()
    {
        StartInLaundry();
        foreach (var scene in new[] { SceneType.SceneSelection, SceneType.Carwash })
        {
            // Old entries are dropped, so that the "loaded" entry awaited below belongs to this
            // journey.
            SceneEvents.Clear();
            SceneManager.Instance.ChangeScene(scene);
            // Pressed once as the journey begins and once just after the scene has loaded, while
            // the doors still move.
            PressInVain();
            World.WaitUntil(() => SceneEvents.Contains($"loaded {scene}"), 10);
            PressInVain();
            World.WaitUntil(() => QuietMoment.IsNowForNewcomers, 5);
        }

        void PressInVain()
        {
            World.Press(Key.Escape);
            // QuietMoment must be false as well: it proves that the press really fell into a
            // moment when doors were moving.
            Assert.Equal((false, 1f, false), (Window.Object.Active, Clock.TimeScale, QuietMoment.IsNowForNewcomers));
        }
    }

    [Fact]
    public void Settings_that_are_opened_in_the_dark_come_to_light()
    {
        StartInLaundry();
        var fader = GameManager.Instance.cameraFader;
        fader.Fade(0.3f, static () => { });
        // The fade is caught when the screen is nearly black, not when it has ended.
        World.WaitUntil(() => fader.image.Alpha > 0.9f, 1);
        PressEscape();
        Assert.Equal((true, false), (Window.Object.Active, fader.image.Object.Active));
    }

    /// <summary>A double press that leaves the advertisement, for example.</summary>
    [Fact]
    public void Escape_does_nothing_while_the_announcement_of_a_break_goes_away()
    {
        StartInLaundry();
        var announcement = (FadingAdAnnouncement)AdsManager.Instance.adBreakContainers[AdBreakPopupCondition.Default];
        // The announcement is shown directly, without waiting for a break to fall due.
        announcement.StartRoutine(announcement.Show());
        World.Run(1); // it is all there
        announcement.Hide();
        World.Press(Key.Escape);
        // The container stays active while it fades, so the key fell into that time. Checking
        // after it has gone also catches settings that open late.
        World.WaitUntil(() => !announcement.container.Active, 2);
        Assert.False(Window.Object.Active);
    }

    void PressEscape()
    {
        World.Press(Key.Escape);
        World.RunUntilWindowsRest();
    }
}
