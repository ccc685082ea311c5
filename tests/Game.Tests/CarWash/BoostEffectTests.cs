/*
 * Runs each boost of the car wash in a played scene and compares the game before, during and after
 * it. Take and End from the base class pay for a boost and bring its end near, while Pay and
 * MeasureSkills supply the numbers to compare. Money that is paid flies for a while before it
 * lands, so amounts are read after RunUntilPaid or as Wealth, which also counts what lies at the
 * barriers. Many tests go round twice, to show that the first boost leaves nothing behind that
 * alters the second.
 */
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>What each boost of the car wash does, and that it ends.</summary>
public sealed class BoostEffectTests : BoostRun
{
    /// <summary>
    /// What the tests pay in for one car.
    /// </summary>
    const int Fee = 4;

    static CurrencyStorage[] MoneySpots => CarWashSceneController.Current.CarwashReferenceContainer.CurrencyStorages;

    /// <summary>
    /// The first barrier in use; First throws if there is none.
    /// </summary>
    static CurrencyStorage MoneySpot => MoneySpots.First(spot => spot.IsActivated);

    /// <summary>All that the player has, wherever it lies.</summary>
    static int Wealth => Money + MoneySpots.Sum(spot => spot.moneyAmount);

    /// <summary>What is heard and seen of a potion.</summary>
    static (float MusicPitch, int ColouredRims, bool IsSwaying) PotionSigns =>
        (Audio.Mixer.Get("MusicPitch"), Scenes.FindAll<PotionCanvasFX>().Count, GameManager.Instance.cameraHandler.MainVCam.RollDegrees != 0);

    [Fact]
    public void Each_potion_makes_the_player_faster_at_everything_until_it_ends()
    {
        Enter();
        // Taken before any potion, as the measure for both rounds.
        var usual = MeasureSkills();
        for (int potions = 0; potions < 2; potions++)
        {
            Take(Potion);
            Assert.Equal((usual.Pace * 1.5f, usual.Washing * 1.5f, usual.Repairing * 1.5f, usual.Fixing * 1.5f), MeasureSkills());
            End(Potion);
            // Has to be the same as at first; a factor that wasn't taken back would show here, and
            // again in the second round.
            Assert.Equal(usual, MeasureSkills());
        }
    }

    [Fact]
    public void A_potion_hurries_the_music_colours_the_rim_and_sways_the_camera_until_it_ends()
    {
        Enter();
        Take(Potion);
        // The signs are read only after a step, in which the effect can reach the mixer, the rim
        // and the camera.
        World.Step();
        Assert.Equal((1.25f, 1, true), PotionSigns);
        End(Potion);
        World.RunUntilWindowsRest();
        Assert.Equal((1, 0, false), PotionSigns);
    }

    [Fact]
    public void The_bubbles_round_the_player_are_the_same_on_each_visit()
    {
        Enter();
        for (int visits = 0; visits < 2; visits++)
        {
            Take(Potion);
            // Leaves while the potion still works, so the bubbles aren't cleared by its normal
            // end.
            LeaveAtOnceAndReturn();
        }
        // Inactive ones count too, or a spare copy that is merely hidden would go unnoticed.
        Assert.Single(Scenes.FindAll<PotionParticle>(includesInactive: true));
    }

    [Fact]
    public void Tips_come_on_top_of_each_payment_until_they_end()
    {
        Enter();
        for (int rounds = 0; rounds < 2; rounds++)
        {
            Take(Tips);
            // Each of the three payments must bring the tip, not only the first. Without tips the
            // same three cars leave 12.
            Assert.Equal(3 * (Fee + CarWashBoosts.TipNoteCount), Pay(times: 3));
            End(Tips);
            Assert.Equal(3 * Fee, Pay(times: 3));
        }
    }

    [Fact]
    public void Tips_that_are_still_in_the_air_are_not_lost_when_the_player_leaves()
    {
        Enter();
        Take(Tips);
        // Wealth adds up purse and barriers, so it doesn't matter where the money ends up, only
        // that none is missing.
        int before = Wealth;
        MoneySpot.AddMoney(MoneySpot.Object, Fee);
        // There is no wait before this, so that fee and tips are still flying.
        LeaveAtOnceAndReturn();
        World.Step(); // what lay there lies there again
        Assert.Equal(before + Fee + CarWashBoosts.TipNoteCount, Wealth);
    }

    [Fact]
    public void Tips_come_and_end_also_at_a_barrier_that_opens_meanwhile()
    {
        Enter();
        Take(Tips);
        CurrentScene.Unlock(Buildings.CarRepairSection);
        // This barrier comes into use only after the tips have begun, so they have to reach it
        // later.
        var newSpot = FindMoneySpot(CarWashSaveKeys.RepairBarrier);
        World.WaitUntil(() => newSpot.IsActivated, 5);
        newSpot.AddMoney(newSpot.Object, Fee);
        World.RunUntilPaid();
        Assert.Equal(Fee + CarWashBoosts.TipNoteCount, newSpot.moneyAmount);
        // Ended directly, as only the stars at the barriers are of interest from here on.
        Tips.FinishEffect();
        World.WaitUntil(() => Scenes.FindAll<DoubleIncomeStar>().Count == 0, 2);
    }

    [Fact]
    public void The_drone_brings_all_money_to_the_player()
    {
        Enter();
        Pay(times: 5);
        Take(Drone);
        int before = Wealth;
        // Makes sure that something lies outside the purse; otherwise the last check would hold
        // without any drone.
        Assert.NotEqual(before, Money);
        World.WaitUntil(() => Array.TrueForAll(MoneySpots, spot => !spot.HasMoney), 60);
        // An empty barrier isn't enough, since the money may still be on its way to the player.
        World.RunUntilPaid();
        Assert.Equal(before, Money);
    }

    [Fact]
    public void The_drone_flies_away_when_its_time_is_over_and_the_next_one_works_as_well()
    {
        Enter();
        for (int drones = 0; drones < 2; drones++)
        {
            Pay(times: 1);
            Take(Drone);
            // The drone must have done its work before its time is cut short.
            World.WaitUntil(() => !MoneySpot.HasMoney, 30);
            End(Drone);
            // The next round starts only when this drone is gone, so that its own arrival is
            // tested.
            World.WaitUntil(() => !Drone.drone.Object.Active, 10);
        }
    }

    [Fact]
    public void A_drone_that_is_offered_again_just_as_it_leaves_stays()
    {
        Enter();
        Take(Drone);
        // Puts money down without a flight, which gives the drone somewhere to go.
        MoneySpot.AddMoneyOnInstant(Fee);
        World.Step(2);
        Drone.FinishEffect(); // while it is on its way there
        // The new offer comes before the drone has left, so the departure already begun must not
        // hide it later.
        Drone.RevealZone();
        World.AssertStays(() => Drone.drone.Object.Active, 8);
    }

    [Fact]
    public void A_drone_that_is_bought_while_the_ad_for_one_runs_stays()
    {
        Enter();
        Open(Drone);
        Press(Drone.RewardedPopup.offerButtons.rewardedButton);
        // The drone is bought right after the press, before the ad can have paid.
        Boosts.nonconsumableDrone.OnPurchaseSucceed();
        World.AssertStays(() => !Drone.IsEffectActive, 10); // which would end, and the drone with it
    }

    [Fact]
    public void Nobody_is_offered_a_drone_while_one_works()
    {
        Enter();
        Take(Drone);
        World.RunUntilWindowsRest();
        // The call must have no effect while the drone works.
        Drone.RevealZone();
        Assert.False(Drone.IsZoneActive);
    }

    [Fact]
    public void Each_money_bag_pays_what_it_promises()
    {
        Enter();
        for (int bags = 1; bags <= 2; bags++)
        {
            Take(MoneyBag);
            World.WaitUntil(() => !MoneyBag.IsZoneActive, 20);
            World.RunUntilPaid();
            // Money adds up over the rounds: once the reward after the first bag, twice after the
            // second.
            Assert.Equal(bags * MoneyBag.RewardValue, Money);
        }
    }

    [Fact]
    public void Whoever_leaves_while_a_money_bag_bursts_gets_all_of_it_in_car_wash_money()
    {
        Enter();
        Take(MoneyBag);
        // Read before the visit, which takes the bag's scene away.
        int promised = MoneyBag.RewardValue;
        // The glitter marks the moment at which the bag is paid for but its money hasn't all
        // arrived.
        World.WaitUntil(() => MoneyBag.burst.explosionGlitter.IsPlaying, 2);
        Visit(SceneType.SceneSelection);
        World.RunUntilPaid();
        Assert.Equal(promised, Money);
    }

    [Fact]
    public void A_money_bag_that_bursts_is_not_offered_once_more()
    {
        Enter();
        Take(MoneyBag);
        World.WaitUntil(() => MoneyBag.burst.explosionGlitter.IsPlaying, 2);
        // The zone may still be there during the burst, so the popup itself has to refuse.
        MoneyBag.OpenPopup();
        Assert.False(MoneyBag.RewardedPopup.IsOpen);
    }

    [Fact]
    public void A_money_bag_holds_more_for_each_part_of_the_yard_that_was_bought_now_or_earlier()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarRepairSection);
        // One part is bought before this visit and one after it, so the amount needs both the
        // saved purchases and the new one.
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        Open(MoneyBag);
        Assert.Equal(("+ $200", 200), (MoneyBag.moneybagRewardedPopup.moneyText.Text, MoneyBag.RewardValue));
    }

    [Fact]
    public void A_timer_at_the_rim_says_how_long_a_boost_still_works()
    {
        Enter();
        Take(Tips);
        Tips.countdown.SecondsLeft = Tips.RewardTime / 2;
        World.Step(2);
        var timer = Assert.Single(Scenes.FindAll<RewardedTimer>());
        // The two steps have already taken a little off the half, so the share is rounded: with 60
        // seconds, 29.97 / 60 is 0.4995 and becomes 0.5.
        Assert.Equal((Tips.LeftTime.GetCountdownAsTimeFormat(), 0.5f), (timer.timeText.Text, MathF.Round(timer.fillImage.FillShare, 1)));
        End(Tips);
        World.WaitUntil(() => Scenes.FindAll<RewardedTimer>().Count == 0, 1);
    }

    [Fact]
    public void Timers_of_boosts_make_room_for_the_wardrobe()
    {
        Enter();
        // Activated without offer or ticket, since only the timer matters here.
        Potion.ActivateEffect();
        World.RunUntilWindowsRest();
        var timer = Scenes.FindFirst<RewardedTimer>()!.Object;
        PressAtRim(ButtonType.Clothes);
        // A hidden timer is shrunk to nothing and not removed, so the same object can be watched
        // as it returns.
        World.WaitUntil(() => timer.LocalScale.X == 0, 3);
        World.Run(3); // until he stands before the mirror
        Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => timer.LocalScale.X == 1, 5);
    }

    [Fact]
    public void Timers_of_boosts_go_with_all_else_that_hides_for_a_film()
    {
        Enter();
        Potion.ActivateEffect();
        World.RunUntilWindowsRest();
        var timer = Scenes.FindFirst<RewardedTimer>()!.Object;
        // The fader hides what else is on the screen, and the timer has to follow it both ways.
        GameManager.Instance.canvasFader.ActivityHandler.SetDisabled(1);
        World.WaitUntil(() => timer.LocalScale.X == 0, 2);
        GameManager.Instance.canvasFader.ActivityHandler.SetEnabled(1);
        World.WaitUntil(() => timer.LocalScale.X == 1, 2);
    }

    [Fact]
    public void Boosts_end_when_the_player_leaves()
    {
        Enter();
        var usual = MeasureSkills();
        // None of them is given time to end, so leaving alone must stop all three.
        foreach (var boost in new CarwashRewarded[] { Potion, Tips, Drone }) boost.ActivateEffect();
        Visit(SceneType.SceneSelection);
        Assert.Equal((1, 0, false), PotionSigns);
        Assert.Empty(Scenes.FindAll<RewardedTimer>());
        Visit(SceneType.Carwash);
        // The player has to be able to walk before his pace is measured.
        WaitForDoors();
        Assert.Equal(usual, MeasureSkills());
    }

    /// <summary>Lets cars pay, and tells how much more lies there then.</summary>
    int Pay(int times)
    {
        // Only the difference is returned, so what lay there before doesn't disturb the count.
        int lying = MoneySpot.moneyAmount;
        for (int i = 0; i < times; i++) MoneySpot.AddMoney(MoneySpot.Object, Fee);
        World.RunUntilPaid();
        return MoneySpot.moneyAmount - lying;
    }

    (float Pace, float Washing, float Repairing, float Fixing) MeasureSkills()
    {
        World.Stick = new(0, 1);
        World.Step(2);
        float pace = GameManager.Instance.playerMovement.AppliedMovementVector.Length();
        World.Stick = default;
        return (MathF.Round(pace, 2), Brain.MaxCleaningSpeed, Brain.RepairPower, Brain.FixPower);
    }
}
