/*
 * Plays the practice cup through the whole game, driving it by taps and keys and reading the
 * result from the panels of the TournamentManager singleton. All tests but one begin with
 * StartUntilCupIsIntroduced, which waits until the cup has presented itself. Join comes after
 * that, because it taps the button that the introduction brings in. The remaining test starts
 * without the cup's settings and earns the invitation by unlocking the laundry.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>The cup against the house, in the whole game.</summary>
public sealed class PracticeCupTests : GameRun
{
    const string Settings = """{"services":{"tournament":{"present":true}}}""";

    static TournamentManager Manager => TournamentManager.Instance;

    [Fact]
    public void Whoever_joins_the_practice_cup_with_his_name_is_on_the_board()
    {
        StartUntilCupIsIntroduced();
        Join();
        // The last row must carry the typed "é b" as "EB": the accent and the space are gone and
        // the letters are capitals.
        World.WaitUntil(() => Manager.leaderBoardPanel.containers[^1].nameTmp.Text == "EB", 3);
    }

    [Fact]
    public void Whoever_has_bought_all_of_the_laundry_is_invited()
    {
        StartAndWalk();
        LaundryLesson.Remember();
        World.Run(12);
        Assert.Null(Scenes.FindByName("TournamentButton"));
        CurrentScene.UnlockAll();
        World.WaitUntil(() => Manager.tournamentButtonPanel.panel.Alpha > 0, 30);
    }

    [Fact]
    public void A_name_is_short_and_of_plain_letters()
    {
        StartUntilCupIsIntroduced();
        Join();
        Assert.Equal(("eb", "8"), (Manager.joinTournamentPanel.rInputField.Text, Manager.joinTournamentPanel.maxCharacter.Text));
    }

    [Fact]
    public void Whoever_wants_no_cup_today_can_go_on_and_join_tomorrow()
    {
        StartUntilCupIsIntroduced();
        World.Press(Key.Escape);
        AssertCanWalk();
        RestartAndWalk(Settings);
        WaitForDoors();
        var button = Manager.tournamentButtonPanel.tournamentButton;
        // Join taps this button, so it must have slid all the way to its open position first.
        World.WaitUntil(() => button.rectTransform.AnchoredPosition.X == button.openPos, 2);
        Join();
        World.WaitUntil(() => Manager.leaderBoardPanel.containers[^1].nameTmp.Text == "EB", 3);
    }

    [Fact]
    public void Whoever_has_joined_the_cup_can_go_on_playing()
    {
        StartUntilCupIsIntroduced();
        Join();
        World.WaitUntil(() => Manager.leaderBoardPanel.panel.Active, 3);
        World.RunUntilWindowsRest();
        Ui.CloseTop();
        World.RunUntilWindowsRest();
        Assert.False(Ui.HasWindow);
        AssertCanWalk();
    }

    [Fact]
    public void The_board_of_the_cup_can_be_closed_and_opened_again()
    {
        StartUntilCupIsIntroduced();
        Join();
        World.RunUntilWindowsRest();
        Ui.CloseTop();
        World.RunUntilWindowsRest();
        Assert.True(InterstitialHandler.ActivityHandler.IsActive);
        Tap("TournamentButton");
        World.WaitUntil(() => Ui.HasWindow, 3);
    }

    [Fact]
    public void The_next_cup_begins_though_the_game_stays_open()
    {
        StartUntilCupIsIntroduced();
        Join();
        World.Now += TimeSpan.FromDays(7);
        World.Run(3);
        // Points are compared with the count before, so whatever was forwarded in the cup that ran
        // out a moment ago doesn't matter.
        int before = ScoreCounter.Instance.ForwardedPoints;
        ScoreCounter.Instance.AddScore(3);
        Assert.Equal(3, ScoreCounter.Instance.ForwardedPoints - before);
        Assert.All(Scenes.FindAll<TournamentButtonCounter>(), static counter => Assert.StartsWith("6", counter.text.Text));
    }

    void StartUntilCupIsIntroduced()
    {
        StartAndWalk(Settings);
        LaundryLesson.Remember();
        World.WaitUntil(() => Ui.HasWindow, 10);
        World.Run(2); // the screen darkens, then the button slides in
    }

    void Join()
    {
        Tap("TournamentButton");
        Tap("JoinButton");
        Tap("NameField");
        World.Type("é b");
        // The field needs to take in the typed keys before the button is pressed a second time.
        World.Step(2);
        Tap("JoinButton");
    }

    /// <summary>
    /// Fails at once with the name of what couldn't be pressed, then waits for the windows, so that
    /// the next tap meets a screen at rest.
    /// </summary>
    void Tap(string name)
    {
        Assert.True(World.Tap(name), $"{name} can't be pressed.");
        World.RunUntilWindowsRest();
    }
}
