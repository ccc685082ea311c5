namespace _Game.Scripts;

/// <summary>Proposals that follow the purchase of a building.</summary>
public class TargetBuildingProposalConfigs
{
    public bool isActive = true;
    public List<TargetBuildingProposal> targetBuildingProposals = [];
}
