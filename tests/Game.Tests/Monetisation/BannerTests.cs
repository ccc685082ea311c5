/*
 * Starts a game whose configuration comes from a local server that asks for a banner, and then
 * tries the two ways of dealing with it: pressing its button and declining, or turning ads off.
 * WaitForBanner brings each test to the point where the banner is there and the doors are done.
 */
namespace Quenvar.Tests;

/// <summary>The banner, where a server wants one, and the button above it that ends it.</summary>
public sealed class BannerTests : GameRun
{
    /// <summary>
    /// Gives the same reply whatever is asked.
    /// </summary>
    readonly LoopbackServer _server = new(_ => LoopbackServer.MakeReply("""{ "banner_enabled": true, "remove_banner": false }"""));

    static BannerButton Button => AdsManager.Instance.bannerButton;

    [Fact]
    public void Whoever_thinks_better_of_the_button_above_the_banner_can_press_it_again()
    {
        WaitForBanner();
        // The second round shows that declining leaves the button usable.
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
    public void The_banner_goes_with_the_ad_breaks()
    {
        WaitForBanner();
        AdsManager.Instance.TurnAdsOff();
        World.WaitUntil(() => !Scenes.FindByName("Banner") && !Button.button.IsUsable, 1);
    }

    void WaitForBanner()
    {
        Start($$"""{ "configurationAddress": "{{_server.Address}}" }""");
        World.Server = _server;
        World.WaitUntil(() => Scenes.FindByName("Banner"), 30);
        WaitForDoors();
    }
}
