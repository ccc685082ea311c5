/*
 * Checks how a proposal shown at the start of an ad break decides about that break: buying cancels
 * it, declining lets it go on. WaitForProposal configures the proposal, asks for a break and
 * returns once the window is showing; each test then presses one of its buttons and watches
 * IsBreak.
 */
namespace Quenvar.Tests;

/// <summary>A break may begin with a proposal. Nobody is thanked for a purchase by an ad.</summary>
public sealed class ProposalBeforeAdBreakTests : AdBreakRun
{
    static ProposalPopup Proposal => GameManager.Instance.laundryPurchaseProposer.defaultPopup;

    /// <summary>
    /// Covers both kinds of break under test: one announced by the present window, and one that
    /// only slows or stops the clock.
    /// </summary>
    static bool IsBreak => PresentPopup.state == Popup.State.Showing || Clock.TimeScale < 1;

    [Theory]
    [InlineData(InterCondition.GooglePlay)]
    [InlineData(InterCondition.NonePlatform)]
    public void Whoever_buys_what_is_proposed_before_an_ad_break_is_spared_that_one(InterCondition presents)
    {
        WaitForProposal(presents);
        Press(Proposal.buyButton);
        World.AssertStays(() => !IsBreak, 5);
        // A second request brings a break again, so the purchase spared him just the one.
        AdsManager.Instance.TryShowingInterstitialAds();
        World.WaitUntil(() => IsBreak, 3);
    }

    [Theory]
    [InlineData(InterCondition.GooglePlay)]
    [InlineData(InterCondition.NonePlatform)]
    public void An_ad_break_waits_until_the_proposal_before_it_is_declined(InterCondition presents)
    {
        WaitForProposal(presents);
        World.AssertStays(() => !IsBreak, 5);
        Press(Proposal.closeButton!);
        World.WaitUntil(() => IsBreak, 3);
    }

    void WaitForProposal(InterCondition presents)
    {
        StartWithBreaks(GenerousStore);
        var configs = LaundryRemoteConfig.Current;
        configs.InterContainer.interCondition = presents;
        // A threshold of 1 makes the very first break bring a proposal.
        configs.interstitialProposalConfigs.interstitialThreshold = 1;
        configs.interstitialProposalConfigs.prioProposals.Add("ticket_1");
        AdsManager.Instance.TryShowingInterstitialAds();
        World.RunUntilWindowsRest();
        Assert.Equal(Popup.State.Showing, Proposal.state);
    }
}
