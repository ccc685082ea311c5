/*
 * Registers a listener through WaitForProposals, lets the player accept or decline what is
 * proposed, and checks when the answer arrives and what it is. True means that something was
 * bought during the wait, false that the break may come.
 */
namespace Quenvar.Tests;

/// <summary>Whoever is about to begin an ad break waits for the proposals and hears whether something was bought, which spares the player the break.</summary>
public sealed class BreakAfterProposalTests : ProposalRun
{
    /// <summary>
    /// Answers in the order they came; while it is empty, the break is still waiting.
    /// </summary>
    readonly List<bool> _answers = [];

    [Fact]
    public void A_break_waits_for_the_last_proposal_though_others_are_refused()
    {
        StartWithStore();
        Propose("ticket_1", "ticket_1", "ticket_2", "ticket_2");
        WaitForProposals();
        // Two refusals end the wait though four names were proposed: a repeated name counts once.
        Decline();
        Assert.Empty(_answers);
        Decline();
        Assert.Equal([false], _answers);
    }

    [Fact]
    public void A_break_hears_only_of_purchases_that_were_made_while_it_waited()
    {
        StartWithStore();
        AskFor("premium_pack_2");
        WaitForProposals();
        Accept();
        Assert.Equal([true], _answers);
        AskFor("ticket_2");
        WaitForProposals();
        Decline();
        // The purchase of the first wait must not colour the second answer.
        Assert.Equal([true, false], _answers);
    }

    [Fact]
    public void A_break_does_not_wait_where_it_is_too_soon_for_another_proposal()
    {
        StartWithStore();
        Propose("ticket_2");
        Decline();
        LaundryRemoteConfig.Current.interstitialProposalConfigs.interstitialThreshold = 1;
        LaundryRemoteConfig.Current.interstitialProposalConfigs.prioProposals.Add("ticket_1");
        PersistManager.Instance.CanShowInter = true;
        // A proposal was declined just before, so ticket_1 is not shown and the answer comes at
        // once.
        WaitForProposals();
        Assert.Equal([false], _answers);
    }

    [Fact]
    public void Nobody_waits_any_more_for_a_proposal_that_stayed_behind_a_door()
    {
        StartWithStore();
        Propose("ticket_1", "no_ads");
        WaitForProposals();
        Visit(SceneType.SceneSelection);
        Assert.Equal([false], _answers);
    }

    void WaitForProposals() => Proposer.InterstitialProposalHandler.ShowProposalsPrior(_answers.Add);
}
