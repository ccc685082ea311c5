using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>How often ads interrupt play: each business has a pace of its own.</summary>
public sealed class AdPaceTests : GameRun
{
    [Theory, InlineData(SceneType.Laundry), InlineData(SceneType.Carpet)]
    public void Ad_breaks_begin_once_a_business_has_grown_and_come_at_its_pace(SceneType business)
    {
        const int period = 60, otherPeriod = 9999;
        bool isLaundry = business == SceneType.Laundry;
        Start("""{ "services": { "ads": { "answers": ["watched"] } } }""");
        WaitForConfiguration();
        var configs = LaundryRemoteConfig.Current;
        (configs.interstitialFrequency, configs.carpetInterstitialFrequency) = isLaundry ? (period, otherPeriod) : (otherPeriod, period);
        configs.firstInterDelayCarpet = 20;
        LaundryLesson.Remember();
        WaitAndVisit(business);
        WaitForDoors();
        Initialize.AppOpenCount = 2;
        if (EasyTutorial.Instance) EasyTutorial.Instance.StopActiveTutorial();
        int breaks = 0;
        InterstitialHandler.onDue += () => breaks++;
        World.AssertStays(() => breaks == 0, period * 1.5f);
        CurrentScene.Unlock(isLaundry ? Buildings.ThirdWashingMachine : Buildings.VipArea);
        World.WaitUntil(() => breaks == 1, 40);
        World.RunUntilWindowsRest();
        Ui.CloseTop();
        World.AssertStays(() => breaks == 1, 15);
        SceneController.Instance.InterstitialHandler!.PassedSeconds = period - 1;
        BusinessPurchases.Announce(10); // a joy that isn't to be spoilt
        World.AssertStays(() => breaks == 1, 7);
        World.WaitUntil(() => breaks == 2, 3);
        World.RunUntilWindowsRest();
        Ui.CloseTop();

        // Other windows put the next one off, most of all that for the staff.
        const float half = period / 2f;
        World.Run(half);
        var (window, delay) = isLaundry ? (SceneController.Instance.HiringWindow!, 20) : (GameManager.Instance.iapui.popup, 10);
        window.Show();
        World.RunUntilWindowsRest();
        window.Hide();
        World.AssertStays(() => breaks == 2, half + delay - 4);
        World.WaitUntil(() => breaks == 3, 7);
    }

    [Fact]
    public void Ad_breaks_come_in_town_whatever_the_player_owns()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.interstitialFrequency = 30;
        LaundryLesson.Remember();
        WaitAndVisit(SceneType.SceneSelection);
        Initialize.AppOpenCount = 2;
        bool isDue = false;
        InterstitialHandler.onDue += () => isDue = true;
        World.WaitUntil(() => isDue, 60);
    }
}
