namespace _Game.Scripts;

/// <summary>Proposals from the given start of the game on.</summary>
public class AppOpenProposalConfigs
{
    public bool isActive = true;
    [JsonPropertyName("ordered_proposal_list")] public List<string> proposals = [];
    public int appOpenCount = 1;
}
