using PlovikStudio.Utilities.AppVersionChecker;

namespace Quenvar.Tests;

/// <summary>Windows that belong to no business, in the whole game.</summary>
public sealed class SharedWindowTests : GameRun
{
    [Fact]
    public void Escape_opens_and_closes_the_settings_and_the_game_stands_still_between()
    {
        StartInLaundry();
        PersistManager.Instance.SoundsEnabled = false;
        var panel = MenuManager.Instance.SettingsPanel;
        for (int round = 0; round < 2; round++)
        {
            PressEscape();
            Assert.Equal((true, 0f, false, true), (panel.Object.Active, Clock.TimeScale, panel.audioToggle.IsOn, panel.musicToggle.IsOn));
            Assert.Equal((false, true), (PlayerRecord.isSoundEnabled, PlayerRecord.isMusicEnabled));
            panel.musicToggle.IsOn = false;
            Assert.False(PlayerRecord.isMusicEnabled);
            panel.musicToggle.IsOn = true;
            PressEscape();
            Assert.Equal((false, 1f), (panel.Object.Active, Clock.TimeScale));
        }
    }

    /// <summary>Doors move in game time, which the settings would stop.</summary>
    [Fact]
    public void Escape_does_nothing_while_doors_move()
    {
        StartInLaundry();
        foreach (var scene in new[] { SceneType.SceneSelection, SceneType.Carwash })
        {
            SceneEvents.Clear();
            SceneManager.Instance.ChangeScene(scene);
            PressInVain();
            World.WaitUntil(() => SceneEvents.Contains($"loaded {scene}"), 10);
            PressInVain();
            World.WaitUntil(() => QuietMoment.IsNowForNewcomers, 5);
        }

        void PressInVain()
        {
            World.Press(Key.Escape);
            Assert.Equal((false, 1f, false), (MenuManager.Instance.SettingsPanel.Object.Active, Clock.TimeScale, QuietMoment.IsNowForNewcomers));
        }
    }

    [Theory]
    [InlineData("zandrel")]
    [InlineData("tournament")]
    public void The_first_start_with_a_server_says_what_it_is_told_and_Escape_closes_that(string server)
    {
        Start($$"""{ "{{server}}": { "address": "http://localhost:9" } }""");
        WaitForPrivacyPage();
        PressEscape();
        Assert.False(ConsentManager.Instance.IsShowing);
    }

    [Fact]
    public void A_player_back_from_idling_gets_one_diamond_each_time_however_often_he_presses_and_time_runs_again()
    {
        StartAndWalk();
        var popup = MenuManager.Instance.ClaimPopup;
        for (int diamonds = 1; diamonds <= 2; diamonds++)
        {
            AfkController.SetAfk();
            Assert.Equal((true, 0f), (GameManager.Instance.isAfk, Clock.TimeScale));
            World.RunUntilWindowsRest();
            Press(popup.button);
            Press(popup.button);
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
        bool? answer = null;
        double gameTime = Clock.GameTime;
        AdsManager.Instance.DisplayRewardedAd(earned => answer = earned);
        World.AssertStays(() => answer is null, watches ? adSeconds - 0.1f : 1);
        Assert.InRange(Clock.GameTime - gameTime, 0, 0.1);
        if (!watches)
        {
            PressEscape();
            Assert.Null(answer);
            World.Tap("LEAVE");
        }
        World.WaitUntil(() => answer is not null, 0.5f);
        Assert.Equal(watches, answer);
        World.AssertStays(() => !AdsManager.Instance.IsRewardedAdsReady, pauseSeconds - 1);
        World.WaitUntil(() => AdsManager.Instance.IsRewardedAdsReady, 2);
    }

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
        World.WaitUntil(() => Scenes.FindFirst<AppVersionChecker>(), 10);
        LaundryRemoteConfig.Current.appVersions = new()
        {
            [first] = new() { updateType = firstType, message = "first" }, [second] = new() { updateType = secondType, message = "second" },
        };
        World.Run(3); // it looks once, soon after the start
        var shown = Scenes.FindAll<DefaultPopup>().Where(popup => popup.state == Popup.State.Showing).ToList();
        Assert.Equal(told == "" ? [] : [told], shown.Select(popup => popup.description.Text));
        Assert.Equal(canClose, shown.Exists(popup => popup.closeButton));
    }

    void PressEscape()
    {
        World.Press(Key.Escape);
        World.RunUntilWindowsRest();
    }
}
