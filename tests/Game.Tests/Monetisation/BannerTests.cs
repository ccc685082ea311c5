namespace Quenvar.Tests;

/// <summary>The banner, where a server wants one, and the button above it that ends it.</summary>
public sealed class BannerTests : GameRun
{
    readonly LoopbackServer _server = new(_ => LoopbackServer.MakeReply("""{ "banner_enabled": true, "remove_banner": false }"""));

    static BannerButton Button => AdsManager.Instance.bannerButton;

    static float HeightBelowButtons => GameManager.Instance.iapui.corners.Find<UiRect>()!.OffsetMin.Y;

    [Fact]
    public void Whoever_thinks_better_of_the_button_above_the_banner_can_press_it_again()
    {
        WaitForBanner();
        for (int round = 0; round < 2; round++)
        {
            Press(Button.button);
            World.RunUntilWindowsRest();
            Assert.True(World.Tap("Not now"));
            World.RunUntilWindowsRest();
        }
        Assert.True(Scenes.FindByName("Banner"));
    }

    [Fact]
    public void The_banner_goes_with_the_ad_breaks_and_leaves_its_place_to_the_buttons()
    {
        WaitForBanner();
        Assert.Equal(AdScreens.BannerHeight, HeightBelowButtons);
        AdsManager.Instance.TurnAdsOff();
        World.WaitUntil(() => !Scenes.FindByName("Banner") && !Button.button.IsUsable, 1);
        Assert.Equal(0, HeightBelowButtons);
    }

    [Fact]
    public void Whoever_has_no_ad_breaks_sees_no_banner_either()
    {
        StartWithServer();
        World.WaitUntil(() => AdsManager.Instance, 30);
        AdsManager.Instance.SetNoAds(true);
        WaitForGame();
        World.AssertStays(() => !Scenes.FindByName("Banner"), 10);
    }

    void StartWithServer()
    {
        Start($$"""{ "configurationAddress": "{{_server.Address}}" }""");
        World.Server = _server;
    }

    void WaitForBanner()
    {
        StartWithServer();
        World.WaitUntil(() => Scenes.FindByName("Banner"), 30);
        WaitForDoors();
    }
}
