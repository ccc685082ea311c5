/*
 * Checks when the game takes a player for idle, stops its clock and greets him with a diamond.
 * StartWithIdling sets a short limit in the fetched configuration before the first step is walked,
 * and StartWithoutAdBreaks also turns ads off, without which no greeting comes. WaitUntilIdle then
 * leads to the greeting and TakeDiamond closes it.
 */
namespace Quenvar.Tests;

/// <summary>The game waits for a player who has touched nothing for long, and greets him with a diamond.</summary>
public sealed class IdlePlayerTests : GameRun
{
    /// <summary>
    /// Serves both as the configured limit and as the measure for the waits, which allow a second
    /// more or less around it.
    /// </summary>
    const float IdleSeconds = 5;

    static ClaimPopup Greeting => MenuManager.Instance.ClaimPopup;

    [Fact]
    public void The_game_stands_still_until_an_idle_player_takes_his_diamond()
    {
        StartWithoutAdBreaks();
        WaitUntilIdle();
        Assert.Equal(0, Clock.TimeScale);
        TakeDiamond();
        Assert.Equal((false, 1f, Popup.State.Hidden), (GameManager.Instance.isAfk, Clock.TimeScale, Greeting.state));
    }

    [Fact]
    public void A_player_back_from_idling_gets_one_diamond_each_time_however_often_he_presses()
    {
        StartWithoutAdBreaks();
        // The counter is also the expected total: 1 after the first greeting and 2 after the
        // second, though the button is pressed four times.
        for (int diamonds = 1; diamonds <= 2; diamonds++)
        {
            WaitUntilIdle();
            TakeDiamond();
            Assert.Equal(diamonds, IdleInventory.TotalDiamond);
        }
    }

    [Theory]
    [InlineData(Key.Enter, 1)]
    [InlineData(Key.Space, 0)] // somebody may wash a car while a window comes
    public void Only_Enter_presses_the_green_button_of_a_window(Key key, int diamonds)
    {
        StartWithoutAdBreaks();
        WaitUntilIdle();
        World.Press(key);
        World.RunUntilPaid();
        Assert.Equal(diamonds, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void Whoever_touches_a_key_now_and_then_is_not_idle()
    {
        StartWithoutAdBreaks();
        for (int touch = 0; touch < 3; touch++)
        {
            World.Press(Key.Space);
            // Three rounds of four seconds make twelve, well beyond the limit of five, so only the
            // touches in between keep him from being idle.
            World.AssertStays(() => !GameManager.Instance.isAfk, IdleSeconds - 1);
        }
    }

    /// <summary>Unless the configuration says otherwise, they are interrupted often enough.</summary>
    [Fact]
    public void Whoever_has_ad_breaks_is_not_greeted_for_idling()
    {
        StartWithIdling();
        World.AssertStays(() => !GameManager.Instance.isAfk, IdleSeconds + 1);
    }

    [Fact]
    public void Where_the_configuration_wants_no_greeting_nobody_is_greeted()
    {
        StartWithoutAdBreaks(isWanted: false);
        World.AssertStays(() => !GameManager.Instance.isAfk, IdleSeconds + 1);
    }

    void StartWithoutAdBreaks(bool isWanted = true)
    {
        StartWithIdling(isWanted);
        AdsManager.Instance.SetNoAds(true);
    }

    void StartWithIdling(bool isWanted = true)
    {
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        // Replaces the whole container, and must come after the fetch and before play begins.
        LaundryRemoteConfig.Current.AfkControllerContainer = new() { hasAfkControl = isWanted, afkControlDuration = IdleSeconds };
        WalkTheFirstStep();
    }

    void WaitUntilIdle()
    {
        World.WaitUntil(() => GameManager.Instance.isAfk, IdleSeconds + 1);
        World.RunUntilWindowsRest();
    }

    void TakeDiamond()
    {
        Press(Greeting.button);
        // The second press is deliberate: it must not bring another diamond.
        Press(Greeting.button);
        World.RunUntilPaid();
    }
}
