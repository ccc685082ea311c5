namespace _Game.Scripts;

/// <summary>Whether purchases are proposed at all, and how many seconds lie between them.</summary>
public class PurchaseProposalConfigs
{
    [JsonPropertyName("is_proposal_system_active")] public bool isActive = true;
    public float shownRecentlyThreshold = 30;
    public float sameProposalCooldown = 30;
}
