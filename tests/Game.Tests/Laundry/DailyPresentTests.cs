/*
 * Tests the daily present from the player's side: when it can be taken, what it brings, which day
 * follows which, and where the game draws attention to it. Most tests begin with EnterWith, which
 * puts a table of presents, keyed by day, into the configuration before the game is up. They then
 * move World.Now to let days go by, and open the window or take the present with OpenPresents and
 * TakePresent. Money is compared only after RunUntilPaid.
 */
namespace Quenvar.Tests;

/// <summary>The laundry's present for every day.</summary>
public sealed class DailyPresentTests : GameRun
{
    /// <summary>
    /// Inactive objects are searched too, so this finds the controller whether or not it is
    /// switched on.
    /// </summary>
    static DailyRewardController Presents => Scenes.FindFirst<DailyRewardController>(includesInactive: true)!;

    /// <summary>Draws the player's eye to a present that he can take.</summary>
    static SceneObject Mark => Scenes.FindFirst<DailyRewardExclamationAnimator>()!.questionMark;

    [Fact]
    public void A_present_can_be_taken_once_and_the_next_one_a_day_later()
    {
        EnterWith(new() { [1] = Money(10), [2] = Money(20) });
        TakePresent();
        Assert.False(Presents.claimButton.TryPress());
        // 23 hours are still too few, and the one added below completes the day that has to lie
        // between two presents.
        World.Now += TimeSpan.FromHours(23);
        OpenPresents();
        Assert.False(Presents.claimButton.TryPress());
        World.Now += TimeSpan.FromHours(1);
        TakePresent();
        World.RunUntilPaid();
        Assert.Equal(10 + 20, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Whoever_waits_before_the_open_window_can_take_the_next_present_as_soon_as_it_is_there()
    {
        EnterWith(new() { [1] = Money(10), [2] = Money(20) });
        TakePresent();
        // This leaves ten seconds to wait. The window is opened before they are over and not
        // again, so the button has to wake up by itself.
        World.Now += TimeSpan.FromDays(1) - TimeSpan.FromSeconds(10);
        OpenPresents();
        Assert.False(Presents.claimButton.TryPress());
        // The condition presses the button at each try, so the wait ends with the present taken.
        World.WaitUntil(static () => Presents.claimButton.TryPress(), 12);
    }

    [Theory]
    [InlineData(RewardType.Money, "$3", 3, 0, 0)]
    [InlineData(RewardType.Diamond, "3", 0, 3, 0)]
    [InlineData(RewardType.Ticket, "3", 0, 0, 3)]
    public void A_present_is_what_its_card_says(RewardType kind, string said, int money, int diamonds, int tickets)
    {
        // The same value 3 serves each row, so only the kind decides the text and which of the
        // three purses grows. Only money has the dollar sign.
        EnterWith(new() { [1] = new() { RewardType = kind, Value = 3 } });
        TakePresent();
        World.RunUntilPaid();
        Assert.Equal(said, Presents.dailyRewards[0].card.Amount.Text);
        Assert.Equal((money, diamonds, tickets), Purse);
    }

    [Fact]
    public void A_super_worker_who_is_a_present_works_as_long_as_it_says_and_later_as_long_as_usual()
    {
        EnterWith(new() { [1] = new() { RewardType = RewardType.SuperWorker, Value = 1 } });
        TakePresent();
        var worker = LaundryManager.Instance.workerManager.superWorker!;
        // The present's value counts minutes: 1 makes 60 seconds, whatever the configuration gives
        // a super worker otherwise.
        Assert.Equal((true, 60f), (worker.IsWorking, worker.workDuration));
        World.WaitUntil(() => !worker.IsWorking, 90);
        // The shorter time was for the present alone; once he stops, the configured one has to be
        // back for later hirings.
        Assert.Equal(LaundryRemoteConfig.Current.superWorkerTimer, worker.workDuration);
    }

    [Fact]
    public void Days_without_a_present_are_left_out_and_after_the_last_one_the_first_comes_again()
    {
        // Days 2, 4 and 5 are missing. Four presents on four successive days therefore bring 10,
        // 20 and 40, and then 10 again.
        EnterWith(new() { [1] = Money(10), [3] = Money(20), [6] = Money(40) });
        int[] expected = [10, 20, 40, 10];
        foreach (int money in expected)
        {
            int before = IdleInventory.TotalMoney;
            TakePresent();
            World.RunUntilPaid();
            // Only the difference is compared, since the total still holds the money of the days
            // before.
            Assert.Equal(money, IdleInventory.TotalMoney - before);
            World.Now += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void Quests_hear_of_each_present()
    {
        EnterWith(new() { [1] = Money(10) });
        var deeds = new List<QuestType>();
        // Listening begins after the entry, so what happened on the way in is not in the list.
        PlayerDeeds.onDone += (kind, _, _, _) => deeds.Add(kind);
        TakePresent();
        // Exactly one deed of this kind has to be there; deeds of other kinds would not matter.
        Assert.Single(deeds, QuestType.CompleteDailyReward);
    }

    [Fact]
    public void The_card_of_the_day_says_so_until_it_is_taken()
    {
        EnterWith(new() { [1] = Money(10), [2] = Money(20) });
        var card = Presents.dailyRewards[0].card;
        OpenPresents();
        Assert.Equal(("TODAY", false), (card.Title.Text, card.Check.Object.Active));
        // The window stays open here, so the card has to show its check mark without being opened
        // anew.
        Press(Presents.claimButton);
        Assert.True(card.Check.Object.Active);
    }

    [Fact]
    public void A_mark_on_the_screen_tells_of_a_present_until_it_is_taken()
    {
        EnterWith(new() { [1] = Money(10), [2] = Money(20) });
        World.WaitUntil(() => Mark.Active, 2);
        TakePresent();
        World.WaitUntil(() => !Mark.Active, 2);
        World.Now += TimeSpan.FromDays(1);
        World.WaitUntil(() => Mark.Active, 2);
    }

    [Fact]
    public void After_a_clock_that_was_years_ahead_the_next_present_comes_in_a_day()
    {
        EnterWith(new() { [1] = Money(10) });
        // This is the date that a clock two years ahead would have left behind. Taken at its word
        // it would bar the presents for two years; the wait has to shrink to a day, so the first
        // press fails and the one a day later works.
        PlayerRecord.nextDailyRewardDate = Clock.Now.AddYears(2);
        OpenPresents();
        Assert.False(Presents.claimButton.TryPress());
        World.Now += TimeSpan.FromDays(1);
        TakePresent();
    }

    [Theory]
    [InlineData(RewardShowingStates.Both, true, true)]
    [InlineData(RewardShowingStates.World, true, false)]
    [InlineData(RewardShowingStates.UI, false, true)]
    [InlineData(RewardShowingStates.None, false, false)]
    public void Presents_are_offered_where_the_configuration_wants_them(RewardShowingStates places, bool isInHall, bool isOnScreen)
    {
        Start();
        WaitForConfiguration();
        // The places have to be set after the configuration has arrived, which could overwrite
        // them, and before the game that reads them is up.
        LaundryRemoteConfig.Current.rewardShowingState = places;
        WaitForGame();
        WaitForDoors();
        LaundryLesson.End();
        World.Step(2);
        Assert.Equal((isInHall, isOnScreen),
            (Scenes.FindFirst<DailyRewardZone>().IsAlive(), Scenes.FindAll<DailyRewardExclamationAnimator>().Count > 0));
    }

    [Fact]
    public void A_present_stands_in_the_hall_for_whoever_knows_the_laundry_until_he_has_taken_it()
    {
        StartInLaundry();
        var zone = Scenes.FindFirst<DailyRewardZone>()!;
        var present = zone.animController.Object;
        // As long as the lesson goes on, the present has to stay out of sight.
        World.AssertStays(() => !present.Active, 2);
        LaundryLesson.End();
        World.WaitUntil(() => present.Active, 2);
        // Nobody presses a button here: the walk to the zone alone has to open the window.
        WalkUntil(zone.Position, () => Presents.claimButton.Object.IsActiveInScene, 20);
        World.RunUntilWindowsRest();
        Press(Presents.claimButton);
        Presents.Close();
        World.WaitUntil(() => !present.Active, 3);
    }

    [Theory, InlineData("ShopButton"), InlineData("ClothesButton"), InlineData(nameof(SceneChangeButton))]
    public void Whoever_asks_for_something_else_before_the_present_has_opened_gets_only_that(string button)
    {
        StartInLaundry();
        LaundryLesson.End();
        var zone = Scenes.FindFirst<DailyRewardZone>()!;
        World.WaitUntil(() => zone.animController.Object.Active, 2);
        // The model leaves the floor when the present begins to open, so from here on its window
        // is on the way.
        WalkUntil(zone.Position, () => zone.animController.model.LocalPosition.Y > 0, 20);
        World.Run(0.6f); // just before the window comes
        Assert.True(World.Tap(button));
        // Four seconds are well beyond the moment at which the window would have come, so it was
        // called off and not merely late.
        World.AssertStays(() => !Presents.claimButton.Object.IsActiveInScene, 4);
    }

    static DailyRewardItem Money(int amount) => new() { RewardType = RewardType.Money, Value = amount };

    /// <summary>Opens the laundry for somebody who has learnt it.</summary>
    void EnterWith(OrderedDictionary<int, DailyRewardItem> presents)
    {
        // The order matters: the table can only be replaced once the configuration is there, and
        // has to be in place before the game starts with it. The lesson ends last, because no
        // present shows before that.
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.dailyRewards = presents;
        WaitForGame();
        WaitForDoors();
        LaundryLesson.End();
    }

    void OpenPresents()
    {
        // A window left open by an earlier step is closed first, so that each call opens it afresh
        // and shows the state at the present time.
        Presents.Close();
        World.RunUntilWindowsRest();
        PressAtRim(ButtonType.DailyReward);
        World.RunUntilWindowsRest();
    }

    void TakePresent()
    {
        OpenPresents();
        Press(Presents.claimButton);
    }
}
