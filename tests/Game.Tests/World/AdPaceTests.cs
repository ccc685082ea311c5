/*
 * Measures when ad breaks fall due by counting calls of InterstitialHandler.onDue in _breaks.
 * Enter starts the game with ads that are always watched, sets the pace and goes to the business;
 * Grow then unlocks the building after which breaks begin. WaitForFirstBreak does both and clears
 * the first ad away, so the tests built on it start with _breaks at 1. They assert a time without
 * a break and then a short wait in which the next must come, which limits the delay from both
 * sides.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>How often ads interrupt play: each business has a pace of its own.</summary>
public sealed class AdPaceTests : GameRun
{
    /// <summary>
    /// The business under test gets the short period and the other the long one, so a break that
    /// followed the wrong pace would not come within the waits.
    /// </summary>
    const int Period = 60, OtherPeriod = 9999;

    int _breaks;

    [Theory, InlineData(SceneType.Laundry), InlineData(SceneType.Carpet)]
    public void Ad_breaks_begin_once_a_business_has_grown(SceneType business)
    {
        Enter(business);
        // One and a half periods pass without a break, so it is the missing growth that holds it
        // back and not the time.
        World.AssertStays(() => _breaks == 0, Period * 1.5f);
        Grow();
        World.WaitUntil(() => _breaks == 1, 40);
    }

    [Theory, InlineData(SceneType.Laundry), InlineData(SceneType.Carpet)]
    public void Ad_breaks_come_at_the_pace_of_their_business(SceneType business)
    {
        WaitForFirstBreak(business);
        World.AssertStays(() => _breaks == 1, Period - 3);
        World.WaitUntil(() => _breaks == 2, 30); // a window in between puts it off
    }

    [Fact]
    public void No_ad_break_spoils_the_joy_at_a_purchase()
    {
        WaitForFirstBreak(SceneType.Laundry);
        World.Run(10); // by now the player has seen nothing but his laundry for a while
        // Moves the clock to a second before the next break. The purchase must then hold it back
        // for at least seven seconds, but for no more than about ten.
        SceneController.Instance.InterstitialHandler!.PassedSeconds = Period - 1;
        BusinessPurchases.Announce(10);
        World.AssertStays(() => _breaks == 1, 7);
        World.WaitUntil(() => _breaks == 2, 3);
    }

    [Theory, InlineData(true, 20), InlineData(false, 10)]
    public void A_window_puts_the_next_ad_break_off_and_most_of_all_that_for_the_staff(bool isForStaff, float delay)
    {
        WaitForFirstBreak(SceneType.Laundry);
        const float half = Period / 2f;
        World.Run(half);
        var window = isForStaff ? SceneController.Instance.HiringWindow! : GameManager.Instance.iapui.popup;
        window.Show();
        World.RunUntilWindowsRest();
        window.Hide();
        // For the staff window the delay is 20, so nothing may come for 46 seconds after closing
        // and the break must follow within 7 more; for the other window these are 36 and 7.
        World.AssertStays(() => _breaks == 1, half + delay - 4);
        World.WaitUntil(() => _breaks == 2, 7);
    }

    [Fact]
    public void No_ad_break_greets_whoever_arrives()
    {
        WaitForFirstBreak(SceneType.Laundry);
        // The break would be due a second later, in the middle of the journey, but has to wait at
        // least fifteen seconds in the new scene.
        SceneController.Instance.InterstitialHandler!.PassedSeconds = Period - 1;
        Visit(SceneType.SceneSelection);
        World.AssertStays(() => _breaks == 1, 15);
        World.WaitUntil(() => _breaks == 2, 20);
    }

    /// <summary>Or a scene that forgets to give them free would end them for good.</summary>
    [Fact]
    public void Ad_breaks_are_held_off_only_until_the_player_leaves()
    {
        StartInLaundry();
        // Nothing here enables the breaks again, so it must be the change of scene that does.
        InterstitialHandler.ActivityHandler.SetDisabled(1);
        Visit(SceneType.SceneSelection);
        World.WaitUntil(() => InterstitialHandler.ActivityHandler.IsActive, 5);
    }

    [Fact]
    public void Ad_breaks_come_in_town_whatever_the_player_owns()
    {
        Start();
        WaitForConfiguration();
        // Set only after the configuration has arrived, which would otherwise replace it. Nothing
        // is bought or unlocked here, unlike in the businesses, where breaks wait for growth.
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        LaundryLesson.Remember();
        WaitAndVisit(SceneType.SceneSelection);
        Initialize.AppOpenCount = 2;
        bool isDue = false;
        InterstitialHandler.onDue += () => isDue = true;
        World.WaitUntil(() => isDue, 60);
    }

    /// <summary>A player who knows the business, which is still small.</summary>
    void Enter(SceneType business)
    {
        bool isLaundry = business == SceneType.Laundry;
        Start("""{ "services": { "ads": { "answers": ["watched"] } } }""");
        WaitForConfiguration();
        var configs = LaundryRemoteConfig.Current;
        (configs.interstitialFrequency, configs.carpetInterstitialFrequency) = isLaundry ? (Period, OtherPeriod) : (OtherPeriod, Period);
        configs.firstInterDelayCarpet = 20;
        LaundryLesson.Remember();
        WaitAndVisit(business);
        WaitForDoors();
        Initialize.AppOpenCount = 2;
        if (EasyTutorial.Instance) EasyTutorial.Instance.StopActiveTutorial();
        // Counting begins last, when the player has arrived and the tutorial is stopped, so
        // nothing from the start is counted.
        InterstitialHandler.onDue += () => _breaks++;
    }

    static void Grow() =>
        CurrentScene.Unlock(SceneController.activeSceneType == SceneType.Laundry ? Buildings.ThirdWashingMachine : Buildings.VipArea);

    /// <summary>Until its ad is over, too.</summary>
    void WaitForFirstBreak(SceneType business)
    {
        Enter(business);
        Grow();
        World.WaitUntil(() => _breaks == 1, Period + 40);
        // The ad's window has to come to rest before it can be closed; left open, it would put off
        // the next break and spoil the measured times.
        World.RunUntilWindowsRest();
        Ui.CloseTop();
    }
}
