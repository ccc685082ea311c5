/*
 * Plays the whole game to check that ad breaks stop once their end is bought, and when the rim
 * button that sells it appears. The tests start through StartAfter, which changes the remote
 * configuration between its fetch and the first steps of play, so that the button's delay is
 * settled in time. Buy then takes one of the ways in the enum, and AssertHasNoBreaks looks for the
 * effect. Where a test disposes of the world and starts again, the second run shows what was kept
 * of the first.
 */
namespace Quenvar.Tests;

/// <summary>A player can end the ad breaks for good, with the button at the screen's rim or when it is proposed.</summary>
public sealed class EndOfAdBreaksTests : GameRun
{
    public enum Way { AtOnce, InWindow, InPack, Proposed }

    static SceneObject RimButton => GameManager.Instance.iapui.noAdsButton;

    [Theory]
    [InlineData(Way.AtOnce)]
    [InlineData(Way.InWindow)]
    [InlineData(Way.InPack)]
    [InlineData(Way.Proposed)]
    public void Whoever_buys_the_end_of_ad_breaks_is_thanked_and_has_none_from_then_on(Way way)
    {
        StartWithButton();
        Buy(way);
        // Up to six seconds are allowed for the thanks to appear. The tap comes only after the
        // window has come to rest.
        World.WaitUntil(() => GameManager.Instance.iapui.popup.state == Popup.State.Showing, 6);
        World.RunUntilWindowsRest();
        Assert.True(World.Tap("ThankYou"));
        World.RunUntilWindowsRest();
        AssertHasNoBreaks();
        AssertCanWalk();
    }

    [Theory]
    [InlineData(Way.AtOnce)]
    [InlineData(Way.InPack)]
    public void Whoever_has_ended_ad_breaks_has_none_the_next_day_either(Way way)
    {
        StartWithButton();
        Buy(way);
        World.RunUntilWindowsRest();
        World.Dispose();
        // The second start sets the delay to 0 again, so a missing button can only come from the
        // purchase and not from waiting.
        StartWithButton();
        AssertHasNoBreaks();
    }

    [Fact]
    public void The_button_that_ends_ad_breaks_comes_after_a_while_and_the_first_break()
    {
        const int delay = 20;
        StartAfter(configs => configs.noAdsButtonShowDelay = delay, PlainSettings);
        WaitForGame();
        // The delay alone is not enough: 25 seconds pass, five more than the 20 configured, and
        // the button is still away. Once the break is counted it has one second to come.
        World.AssertStays(() => !RimButton.Active, delay + 5);
        AdsManager.Instance.ResetInterFrequency(); // as after a break that was refused
        World.WaitUntil(() => RimButton.Active, 1);
    }

    [Fact]
    public void The_button_that_ends_ad_breaks_can_wait_until_the_player_has_learnt_the_laundry()
    {
        StartAfter(Wait, PlainSettings);
        WalkTheFirstStep();
        World.AssertStays(() => !RimButton.Active, 2);
        LaundryLesson.End();
        Assert.True(RimButton.Active);
        World.Dispose();
        StartAfter(Wait, PlainSettings);
        // Nobody gives the lesson in this second run, so the button shows that its end was
        // remembered.
        WaitForGame();
        Assert.True(RimButton.Active);

        static void Wait(LaundryRemoteConfig configs) => (configs.noAdsButtonShowAfterTutorial, configs.noAdsButtonShowDelay) = (true, 0);
    }

    [Fact]
    public void The_pack_that_ends_ad_breaks_stays_open_while_the_store_is_asked()
    {
        StartWithButton();
        // Four seconds keep the store's answer open while Escape is pressed, for Buy returns
        // without waiting for it.
        Settings.Current.Services.Store.DelaySeconds = 4;
        Buy(Way.InPack);
        World.RunUntilWindowsRest();
        World.Press(Key.Escape);
        World.RunUntilWindowsRest();
        Assert.True(GameManager.Instance.iapui.noAdsBundle.panelFader.panel.Active);
    }

    [Fact]
    public void Whoever_thinks_better_of_ending_ad_breaks_sees_the_price_again()
    {
        // With PlainSettings the purchase leads to a question that can be answered with "Not now".
        StartAfter(configs => configs.noAdsButtonShowDelay = 0, PlainSettings);
        WalkTheFirstStep();
        Buy(Way.InWindow);
        World.RunUntilWindowsRest();
        Assert.True(World.Tap("Not now"));
        World.RunUntilWindowsRest();
        Assert.True(Scenes.FindFirst<NoAdsOffer>()!.priceText.Object.IsActiveInScene);
    }

    /// <summary>Usually the button comes after ten minutes.</summary>
    void StartWithButton()
    {
        StartAfter(configs => configs.noAdsButtonShowDelay = 0, GenerousStore);
        WalkTheFirstStep();
    }

    /// <summary>
    /// Waits for the fetch first, because the change is made to the configuration then in force.
    /// Callers let the game go on only afterwards.
    /// </summary>
    void StartAfter(Action<LaundryRemoteConfig> change, string settings)
    {
        Start(settings);
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        change(LaundryRemoteConfig.Current);
    }

    /// <summary>
    /// Only presses, and leaves it to the caller to wait for the outcome. The configured state
    /// decides what the rim button opens: Shop and Bundle lead to a second button found by its
    /// name, while AtOnce falls to the default case, whose empty name means that the press at the
    /// rim is already the purchase.
    /// </summary>
    void Buy(Way way)
    {
        if (way == Way.Proposed)
        {
            var proposer = GameManager.Instance.laundryPurchaseProposer;
            proposer.ForceShowingProposal("no_ads", "zone");
            Press(proposer.defaultPopup.buyButton);
            return;
        }
        var (atRim, button) = way switch
        {
            Way.InWindow => (NoAdsShowingStates.Shop, "BuyNoBreaks"),
            Way.InPack => (NoAdsShowingStates.Bundle, "Buy premium_pack_2"),
            _ => (NoAdsShowingStates.Default, ""),
        };
        LaundryRemoteConfig.Current.noAdsShowingState = atRim;
        PressAtRim(ButtonType.NoAds);
        World.RunUntilWindowsRest();
        if (button != "") Press(Scenes.FindByName(button)!.Find<UiButton>()!);
    }

    /// <summary>
    /// The last check means something only if the button would otherwise be there, as it is after
    /// StartWithButton.
    /// </summary>
    static void AssertHasNoBreaks()
    {
        Assert.False(AdsManager.Instance.TryShowingInterstitialAds());
        Assert.True(ZandrelSDK.Zandrel.ApplovinMaxAdapter!.IsPauseInterstitial); // the service may show some by itself
        Assert.False(RimButton.Active);
    }
}
