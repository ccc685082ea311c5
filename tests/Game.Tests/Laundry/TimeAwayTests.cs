/*
 * Checks when an absence is paid, how much, and that no hour is paid twice. Tests create absence
 * in three ways: restarting at a later time, minimising the window, or moving World.Now with no
 * frames run, as when a computer sleeps. They then look at IsAbsencePaid, or let Collect accept
 * the offer and compare the gain with MoneyPerHour. Time in which the game runs must not count,
 * which is why several tests first run for PresencePause.
 */
namespace Quenvar.Tests;

/// <summary>The laundry's staff earns while the player is away, and he gets it whatever he does.</summary>
public sealed class TimeAwayTests : GameRun
{
    /// <summary>
    /// Quit stands for restarting with the offer still unanswered, which must pay the single amount
    /// all the same.
    /// </summary>
    public enum Answer { Collect, Close, Watch, Quit }

    /// <summary>Seconds within which it is noted that the player is here.</summary>
    const float PresencePause = 62;

    static int MoneyPerHour => LaundryRemoteConfig.Current.rewardMoneyPerHour;

    /// <summary>
    /// Looked up on each use, because restarts and visits to other scenes happen in the middle of
    /// tests.
    /// </summary>
    static RewardPopupZone Offer => Scenes.FindFirst<OfflineEarning>()!.rewardPopupZone;

    /// <summary>
    /// The factor is whole hours times level, each capped: 110 minutes on level 2 give 1 * 2 = 2,
    /// and 30 hours on level 5 give 10 * 3 = 30.
    /// </summary>
    [Theory]
    [InlineData(60, 1, 1)]
    [InlineData(110, 2, 2)]
    [InlineData(60 * 30, 5, 10 * 3)]
    public void It_pays_whole_hours_and_levels_up_to_ten_hours_and_three_levels(int minutes, int level, int times)
    {
        StartAndWalk();
        PersistManager.Instance.GameLevel = level;
        RestartAt(World.Now.AddMinutes(minutes));
        Assert.Equal(times * MoneyPerHour, Collect());
    }

    [Fact]
    public void Less_than_an_hour_pays_nothing()
    {
        StartAndWalk();
        RestartAt(World.Now.AddMinutes(59));
        Assert.False(IsAbsencePaid);
    }

    [Fact]
    public void The_hour_that_summer_time_skips_is_no_time_away()
    {
        using var journey = new Journey();
        // 0:30 UTC is 1:30 in Berlin, and 59 minutes later the clocks there show 3:29. Subtracting
        // local times would give 1:59 and pay an hour that never passed.
        var moment = new DateTime(2026, 3, 29, 0, 30, 0, DateTimeKind.Utc); // half an hour before Berlin's clocks jump from two to three
        StartAndWalk();
        World.Now = journey.GoTo("Europe/Berlin", moment);
        // Saved after the move to Berlin, so that the absence starts at this moment and in this
        // zone.
        OfflineEarning.SaveQuitDate();
        // The minutes are added in UTC and converted afterwards; added to the local time they
        // would give 2:29, which does not exist that night.
        RestartAt(moment.AddMinutes(59).ToLocalTime());
        Assert.False(IsAbsencePaid);
    }

    [Theory]
    [InlineData(Answer.Collect, 1)]
    [InlineData(Answer.Close, 1)]
    [InlineData(Answer.Watch, 2)]
    [InlineData(Answer.Quit, 1)]
    public void It_is_paid_once_whatever_the_player_answers(Answer answer, int times)
    {
        StartAndWalk();
        RestartAt(World.Now.AddMinutes(90));
        if (answer == Answer.Close) Press(Offer.popup.closeButton!);
        else if (answer == Answer.Watch) Offer.onRewardComplete.Raise();
        else if (answer == Answer.Collect) Assert.True(World.Tap("COLLECT"));
        if (answer != Answer.Quit) World.RunUntilPaid();
        // The second restart adds no time. It shows that the money was saved and that the same
        // absence is not offered again.
        RestartAt(World.Now);
        Assert.Equal((times * MoneyPerHour, false), (IdleInventory.TotalMoney, IsAbsencePaid));
    }

    [Fact]
    public void It_can_be_multiplied_though_the_last_ad_was_just_used_for_something_else()
    {
        StartAndWalk();
        World.WaitUntil(static () => AdsManager.Instance.IsRewardedAdsReady, 10);
        bool isOver = false;
        // Uses up the ad that was ready, so the reward button below depends on another one
        // becoming available within its 15 seconds.
        AdsManager.Instance.DisplayRewardedAd(_ => isOver = true);
        World.WaitUntil(() => isOver, 10);
        World.Minimise(60 * 60);
        World.RunUntilWindowsRest();
        Press(Offer.rewardButton);
        World.WaitUntil(() => IdleInventory.TotalMoney == MoneyPerHour * LaundryRemoteConfig.Current.onboardingRewardMultiplier, 15);
    }

    [Fact]
    public void Hours_in_the_laundry_do_not_count_as_time_away_after_a_short_visit_to_town()
    {
        StartAndWalk();
        StayForHours();
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        World.AssertStays(() => !IsAbsencePaid, 2);
    }

    [Fact]
    public void Hours_in_the_laundry_do_not_count_as_time_away_when_the_game_dies_there()
    {
        StartAndWalk();
        StayForHours();
        // Frozen before the restart, so the new session can rely only on what was saved while the
        // game ran, not on anything written at shutdown.
        SaveStore.Freeze();
        RestartAndWalk();
        Assert.False(IsAbsencePaid);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_computer_that_sleeps_with_the_game_open_counts_as_away_once(bool isLeftAtOnce)
    {
        StartAndWalk();
        // Lets the player's presence be noted before the clock jumps, so that the jump measures
        // one hour.
        World.Run(PresencePause);
        World.Now = World.Now.AddHours(1);
        // Leaving at once makes the scene change meet the gap before the regular check has had its
        // time. Either way must pay exactly one hour.
        if (isLeftAtOnce) Visit(SceneType.SceneSelection, SceneType.Laundry);
        World.WaitUntil(static () => IsAbsencePaid, PresencePause);
        Assert.Equal(MoneyPerHour, Collect());
        World.AssertStays(static () => !IsAbsencePaid, PresencePause);
    }

    [Fact]
    public void A_computer_that_sleeps_before_the_money_is_taken_counts_as_away_again()
    {
        StartAndWalk();
        World.Minimise(60 * 60);
        // The sleep falls after the first hour was offered but before it is taken. That offer
        // stays at one hour, and the three new ones come as a second offer.
        World.Now = World.Now.AddHours(3);
        Assert.Equal(MoneyPerHour, Collect());
        World.WaitUntil(static () => IsAbsencePaid, PresencePause);
        Assert.Equal(3 * MoneyPerHour, Collect());
    }

    /// <summary>The staff earns by itself meanwhile.</summary>
    [Fact]
    public void Hours_in_which_the_game_goes_on_do_not_count_though_the_money_was_not_taken()
    {
        // Frames of a tenth of a second keep the 61 minutes below to 36,600 steps.
        Start(frameSeconds: 0.1f);
        WalkTheFirstStep();
        World.Minimise(60 * 60);
        World.Run(61 * 60);
        Collect();
        World.AssertStays(static () => !IsAbsencePaid, PresencePause);
    }

    [Fact]
    public void A_minimised_window_counts_as_away_once()
    {
        StartAndWalk();
        World.Minimise(60 * 60);
        Assert.Equal(MoneyPerHour, Collect());
        // One minute is too short to be paid by itself; an offer here would mean that the first
        // hour was counted again.
        World.Minimise(60);
        World.AssertStays(() => !IsAbsencePaid, 1);
    }

    [Fact]
    public void A_game_that_was_closed_while_minimised_pays_from_then_on()
    {
        StartAndWalk();
        App.SetMinimised(true);
        // The hour passes while the window is minimised and the restart adds nothing, so the pay
        // must be reckoned from the minimising.
        World.Now = World.Now.AddHours(1);
        RestartAt(World.Now);
        Assert.Equal(MoneyPerHour, Collect());
    }

    [Fact]
    public void A_configuration_can_end_it()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.rewardMoneyPerHour = 0;
        World.Minimise(60 * 60);
        World.AssertStays(() => !IsAbsencePaid, 1);
    }

    [Fact]
    public void As_many_notes_fly_each_time()
    {
        StartAndWalk();
        var notes = new List<int>();
        for (int i = 0; i < 2; i++)
        {
            World.Minimise(60 * 60);
            World.RunUntilWindowsRest();
            Offer.onRewardComplete.Raise();
            // Read after the reward is raised and before the payout ends, while the notes are set
            // up. The second round must not build on a value left by the first.
            notes.Add(Scenes.FindFirst<OfflineEarning>()!.Find<UIFloater>()!.creatingObjectPerItem);
            World.RunUntilPaid();
        }
        Assert.Equal(notes[0], notes[1]);
    }

    [Fact]
    public void It_is_offered_once_the_window_is_closed_that_was_open_meanwhile()
    {
        StartAndWalk();
        World.Run(PresencePause);
        PressAtRim(ButtonType.DailyReward);
        World.Now = World.Now.AddHours(1);
        // The other window holds the offer back for a whole check interval, and closing it must
        // bring the offer without a further absence.
        World.AssertStays(static () => !IsAbsencePaid, PresencePause);
        World.Press(Key.Escape);
        World.WaitUntil(static () => IsAbsencePaid, 5);
    }

    /// <summary>Lets three hours pass in which the game runs.</summary>
    void StayForHours()
    {
        // Four steps of 45 minutes make three hours. Each step stays below a paid hour and is
        // followed by enough running time for the presence to be noted.
        for (int i = 0; i < 4; i++)
        {
            World.Now = World.Now.AddMinutes(45);
            World.Run(PresencePause);
        }
    }

    /// <summary>Accepts what is offered; returns how much that was.</summary>
    int Collect()
    {
        World.RunUntilWindowsRest();
        int before = IdleInventory.TotalMoney;
        // Fails when nothing is offered, so a missing offer cannot pass as a gain of zero.
        Assert.True(World.Tap("COLLECT"));
        World.RunUntilPaid();
        return IdleInventory.TotalMoney - before;
    }
}
