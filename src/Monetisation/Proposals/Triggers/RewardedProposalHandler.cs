/*
 * Compares each recorded reward grant with the configured rules and asks the proposer for the
 * offers of those that match, each after its own delay.
 */
namespace _Game.Scripts;

/// <summary>Proposes something to those who have taken a reward so many times.</summary>
public sealed class RewardedProposalHandler : IProposalHandler
{
    LaundryPurchaseProposer _proposer = null!;
    List<RewardedProposalConfigs.RewardedProposal> _rules = [];

    public void ResolveDependencies(LaundryPurchaseProposer proposer)
    {
        _proposer = proposer;
        var configs = LaundryRemoteConfig.Current.rewardedProposalConfigs;
        if (!configs.isActive || configs.rewardedProposals.Count == 0) return;
        _rules = configs.rewardedProposals;
        proposer.activityTracker.onRewardedGrantRecorded += OnRewardedGranted;
    }

    void OnRewardedGranted(string rewardId, int total)
    {
        // One grant can set off several rules. With triggeredAmount 3 and repetitionCycle 2 a rule
        // matches at totals 3, 5 and 7, with cycle 0 only at 3.
        foreach (var rule in _rules)
            if (rule.rewardedID == rewardId && Recurrence.Matches(total, rule.triggeredAmount, rule.repetitionCycle))
                _proposer.RequestAfter(rule.delay, rule.proposals, IAPTriggerEventKeys.RewardedGrant);
    }
}
