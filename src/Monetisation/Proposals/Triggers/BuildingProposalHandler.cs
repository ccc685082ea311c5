/*
 * Turns the unlocking of a building into delayed proposals: if the configuration is active, each
 * unlock is looked up by building ID among the configured rules, and the match goes to the
 * proposer.
 */
namespace _Game.Scripts;

/// <summary>Proposes something a while after certain purchases of buildings.</summary>
public sealed class BuildingProposalHandler : IProposalHandler
{
    LaundryPurchaseProposer _proposer = null!;
    List<TargetBuildingProposal> _rules = [];

    public void ResolveDependencies(LaundryPurchaseProposer proposer)
    {
        _proposer = proposer;
        var configs = LaundryRemoteConfig.Current.targetBuildingProposalConfigs;
        if (!configs.isActive) return;
        _rules = configs.targetBuildingProposals;
        BuildingEvents.onBuildingUnlocked += OnBuildingUnlocked;
    }

    void OnBuildingUnlocked(IBuilding building)
    {
        if (!IdleInventory.Instance.buildingUniqueKeyConnection.TryGettingBuildingID(building.BuildingKey, out string? id)) return;
        // Only the first rule for an ID counts, and one with an empty list requests nothing.
        if (_rules.Find(rule => rule.buildingID == id) is { proposals.Count: > 0 } rule)
            _proposer.RequestAfter(rule.proposalTime, rule.proposals, IAPTriggerEventKeys.BuildingOpen);
    }
}
