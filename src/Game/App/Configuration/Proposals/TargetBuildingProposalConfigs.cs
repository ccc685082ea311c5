using System.Text.Json.Serialization;

namespace _Game.Scripts;

/// <summary>Proposals that follow the purchase of a building.</summary>
public class TargetBuildingProposalConfigs
{
    public bool isActive = true;
    public List<BuildingProposalHandler.TargetBuildingProposal> targetBuildingProposals = [];
}

public partial class BuildingProposalHandler
{
    public class TargetBuildingProposal
    {
        /// <summary>Seconds between the purchase and the proposal.</summary>
        [JsonPropertyName("proposal_reveal_delay")] public float proposalTime;

        public string? buildingID;
        [JsonPropertyName("ordered_proposal_list")] public List<string> proposals = [];
    }
}
