namespace _Game.Scripts;

/// <summary>Proposals that follow rewarded ads.</summary>
public class RewardedProposalConfigs
{
    public bool isActive = true;
    public List<RewardedProposal> rewardedProposals = [];

    public class RewardedProposal
    {
        public string? rewardedID;

        /// <summary>How often the reward must have been taken before the proposal comes.</summary>
        [JsonPropertyName("amount")] public int triggeredAmount;

        public int repetitionCycle = 1;
        public float delay;
        [JsonPropertyName("ordered_proposal_list")] public List<string> proposals = [];
    }
}
