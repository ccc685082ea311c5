namespace _Game.Scripts;

/// <summary>What is proposed after a certain building was bought.</summary>
public class TargetBuildingProposal
{
    /// <summary>Seconds between the purchase and the proposal.</summary>
    [JsonPropertyName("proposal_reveal_delay")] public float proposalTime;

    public string? buildingID;
    [JsonPropertyName("ordered_proposal_list")] public List<string> proposals = [];
}
