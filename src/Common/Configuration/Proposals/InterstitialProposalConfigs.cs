/*
 * Holds the settings for proposals around interstitials; a member that the JSON leaves out keeps
 * the default given here.
 */
namespace _Game.Scripts;

/// <summary>Proposals before and after interstitials.</summary>
public class InterstitialProposalConfigs
{
    public bool isActive = true;
    public int interstitialThreshold = 2;
    public int repetitionCycle = 2;
    [JsonPropertyName("prio_interstitial_proposals")] public List<string> prioProposals = [];
    [JsonPropertyName("post_interstitial_proposals")] public List<string> postProposals = [];
}
