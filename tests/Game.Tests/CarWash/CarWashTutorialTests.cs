/*
 * Follows a newcomer through the guided start of the car wash and checks that lessons come in
 * order, come once and survive interruption. Bots play until a condition holds or time runs out,
 * while the tests watch the onboarding object, its arrow, the hints and the reported steps. Other
 * tests skip the bots and trigger single steps directly, then restart or crash the game to see
 * what was stored. The onboarding object is searched for on each use, so it can be read after a
 * restart without being fetched again.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;

namespace Quenvar.Tests;

/// <summary>What is learnt in the car wash, from the first money on.</summary>
public sealed class CarWashTutorialTests : CarWashRun
{
    static CarWashOnboarding Tutorial => Scenes.FindFirst<CarWashOnboarding>()!;

    /// <summary>
    /// Guidance is either an arrow with a target or the staff window being open, so tests that
    /// expect quiet need both to be gone.
    /// </summary>
    static bool IsGuided => Tutorial.arrow.Target || Staff.CarWashHrPopup.canvasGroup.Object.Active;

    [Fact]
    public void A_newcomer_gets_from_the_carpet_shop_to_his_first_washed_car_and_out_and_in_again()
    {
        Start();
        var bot = new WayToCarWashBot();
        // The game does not start in the car wash, so the tutorial may not exist yet; the first
        // half of the condition keeps the second from reading a missing object.
        PlayUntil(bot, () => Tutorial && Tutorial.isOnboardingDone, 90);
        PlayUntil(bot, () => bot.Visits == 2, 60);
        Assert.InRange(bot.SecondsToFirstWash, 1, 60);
        Assert.True(Tutorial.isOnboardingDone);
    }

    [Fact]
    public void Nobody_can_leave_before_he_has_washed_a_car()
    {
        Enter();
        var leaving = GlobalButtonController.Instance.SceneChangeButton.activityHandler;
        PlayUntil(new CarWashTutorialBot(), () => Brain.IsWashing, 60);
        Assert.False(leaving.IsActive); // without money there would be nothing to come back to
        PlayUntil(new CarWashTutorialBot(), () => Tutorial.isOnboardingDone, 30);
        Assert.True(leaving.IsActive);
    }

    [Fact]
    public void During_his_first_wash_the_player_sees_the_car_from_near_and_how_it_goes()
    {
        Enter();
        PlayUntil(new CarWashTutorialBot(), () => Brain.IsWashing, 60);
        // Only hints with an alpha of exactly 1 are counted, so fading has to be over before they
        // are read, here and after the wash.
        World.RunUntilWindowsRest();
        Assert.Equal((1, 6), FindHelp());
        PlayUntil(new CarWashTutorialBot(), () => Tutorial.isOnboardingDone, 30);
        World.RunUntilWindowsRest();
        Assert.Equal((0, 0), FindHelp());
        Assert.Equal(1, Pathwalker.timeScale); // the first car was in a hurry

        static (int Hints, int CameraPriority) FindHelp() =>
        (
            Scenes.FindAll<UiGroup>().Count(group => group.Name == "Hint" && group.Alpha == 1),
            Scenes.FindFirst<CarWashingService>()!.vcam.Priority
        );
    }

    [Fact]
    public void Arrows_lead_through_every_lesson_and_none_comes_twice()
    {
        Enter();
        var bot = new CarWashTutorialBot();
        // Every step has to be counted exactly once and the guidance has to be gone; a step that
        // came twice would keep this from ever being true.
        PlayUntil(bot, () => bot.Figures.All(step => step.Value == 1) && !IsGuided, 300);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        World.AssertStays(() => !IsGuided, 5);
        Assert.All(bot.Figures, step => Assert.Equal(1, step.Value));
    }

    [Fact]
    public void Only_the_first_car_is_let_in_as_a_lesson()
    {
        Enter();
        PlayUntil(new CarWashTutorialBot(), () => Tutorial.isOnboardingDone, 90);
        // Taken before the second car. The same list must come back after that car has passed,
        // which shows that it added no tutorial step.
        var taught = FindReports("tutorial:other:other");
        bool hasPassed = false;
        Scenes.FindFirst<CarBarrier>()!.OnCustomerPassed += () => hasPassed = true;
        OpenBarriers();
        World.WaitUntil(() => hasPassed, 60);
        Assert.Equal(taught, FindReports("tutorial:other:other"));
        Assert.Equal(1, Pathwalker.timeScale);
    }

    [Fact]
    public void The_arrow_stays_with_a_lesson_until_that_is_over()
    {
        Enter();
        var first = Tutorial.arrow.Target!;
        // A second target is offered while the first is unfinished, and the arrow must refuse it.
        Tutorial.arrow.StartTutorialTarget(Brain.Object, 1, showWithCamera: false);
        Assert.Same(first, Tutorial.arrow.Target);
    }

    [Fact]
    public void The_owner_learns_how_far_newcomers_get()
    {
        Enter();
        PlayUntil(new CarWashTutorialBot(), () => Tutorial.isOnboardingDone, 90);
        // The sequence is compared as a whole, so a missing, repeated or misplaced step fails.
        Assert.Equal(
            ["start", "took_money", "area_unlock", "barrier", "machine_took", "foam_done", "wash_done"], FindReports("tutorial:other:other"));
    }

    [Fact]
    public void The_first_money_is_enough_for_the_first_bay_whatever_that_costs()
    {
        const int price = 700;
        Start(frameSeconds: LongFrameSeconds);
        // The price can be replaced only once the configuration is there, and must be replaced
        // before arriving, when the prize is laid out.
        WaitForConfiguration();
        var bay = LaundryRemoteConfig.Current.buildings[Buildings.CarWashingService1.id];
        bay[IdleRemotePropertyType.Buy] = new() { [1] = new() { Cost = price } };
        Arrive();
        Assert.Equal(price, Scenes.FindFirst<CarwashMoneyPrize>()!.moneyAmount);
    }

    [Fact]
    public void Whoever_is_interrupted_before_the_first_money_is_in_his_wallet_finds_it_again()
    {
        Enter();
        int gift = LaundryRemoteConfig.Current.carWashConfigs.onboardingMoney;
        Scenes.FindFirst<CarwashMoneyPrize>()!.CollectMoney();
        World.WaitUntil(() => Money == gift, 5);
        // The bay is still unpaid and the wallet empty, so the same gift must lie there after the
        // restart.
        IdleInventory.SpendMoney(gift, Currencies.CarWashMoney); // as if it had never arrived
        Restart();
        Arrive();
        Assert.Equal(gift, Scenes.FindFirst<CarwashMoneyPrize>()!.moneyAmount);
    }

    [Fact]
    public void Whoever_is_interrupted_while_he_pays_for_the_first_bay_is_not_given_money_again()
    {
        Enter();
        Scenes.FindFirst<CarwashMoneyPrize>()!.CollectMoney();
        int gift = LaundryRemoteConfig.Current.carWashConfigs.onboardingMoney;
        World.WaitUntil(() => Money == gift, 5);
        var bay = (Building)CurrentScene.Find(Buildings.CarWashingService1);
        // He pays by standing there. Stepping back as soon as the wallet drops leaves the bay paid
        // in part and still locked; that partial payment is what sets this case apart from an
        // empty wallet with nothing bought.
        WalkUntil(bay.LockedTransform.Position, () => Money < gift, 30);
        StepBack();
        Assert.False(bay.IsUnlocked);
        Restart();
        Arrive();
        Assert.Null(Scenes.FindFirst<CarwashMoneyPrize>());
    }

    [Fact]
    public void The_first_money_lies_there_once()
    {
        Enter();
        Scenes.FindFirst<CarwashMoneyPrize>()!.CollectMoneyToTransform(GameManager.Instance.playerMovement.Object); // as drones do
        // The crash follows at once, with no frame run by the test in between, so taking the prize
        // must be remembered straight away. The bay must still be on offer, or the player would be
        // stuck.
        CrashAndRestart();
        Arrive();
        Assert.Null(Scenes.FindFirst<CarwashMoneyPrize>());
        Assert.True(CurrentScene.Find(Buildings.CarWashingService1).IsAvailable);
    }

    [Fact]
    public void Toilets_can_be_filled_after_a_restart_in_the_middle_of_their_lesson()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        // The purchase must be stored before the restart, or there would be no toilet lesson to
        // come back to.
        World.RunUntilSaved();
        Restart();
        Arrive();
        Assert.All(Scenes.FindAll<Toilet>(), toilet => Assert.True(toilet.noPaperLeft.Active && toilet.toiletPaperZone.Object.IsActiveInScene));
    }

    [Fact]
    public void Whoever_leaves_with_paper_has_to_fetch_it_anew_and_is_led_on_by_it()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ToiletSection);
        // The first round picks up paper, and the second begins by leaving with it. The empty
        // hands checked after that visit show that it was not carried over.
        for (int visit = 0; visit < 2; visit++)
        {
            Visit(SceneType.SceneSelection, SceneType.Carwash);
            Assert.False(Hands.IsHolding);
            // The arrow keeps an unfinished target, so that one has to end before the paper can
            // lead it to a toilet.
            Tutorial.arrow.FinishForTargetTutorial(Tutorial.arrow.Target!); // it pointed at something else
            StandOn(Scenes.FindFirst<ToiletPaperGenerator>()!.toiletPaperZone);
            World.WaitUntil(() => Hands.IsHolding, 10);
            Assert.Contains(Scenes.FindAll<Toilet>(), toilet => toilet.toiletPaperZone.Object == Tutorial.arrow.Target);
        }
    }

    [Fact]
    public void Nobody_is_taught_again_after_a_crash()
    {
        Enter();
        PlayUntil(new CarWashTutorialBot(), () => Tutorial.isOnboardingDone, 90);
        CrashAndRestart();
        Arrive();
        World.AssertStays(() => !IsGuided, 5);
    }

    [Fact]
    public void The_end_of_the_tutorial_outlives_a_crash_some_seconds_later()
    {
        Enter();
        // Ended directly, without playing the lessons, so that only the storing of the end is
        // tested.
        Tutorial.FinishIntroBoarding();
        CrashAndRestart();
        Arrive();
        Assert.True(Tutorial.isOnboardingDone);
    }
}
