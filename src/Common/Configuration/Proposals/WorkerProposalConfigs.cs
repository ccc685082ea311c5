namespace _Game.Scripts;

/// <summary>Proposals that follow the hiring of a worker.</summary>
public class WorkerProposalConfigs
{
    public bool isActive = true;
    [JsonPropertyName("ordered_proposal_list")] public List<string> proposals = [];
    [JsonPropertyName("proposal_delay")] public float delay = 5;
}
