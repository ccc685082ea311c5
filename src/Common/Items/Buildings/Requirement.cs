namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>What must be paid, or how many ads be watched. No building asks for more than its price and its predecessors yet.</summary>
public sealed class Requirement
{
    public RequirementType requirementType;
    public Cost cost;
    public int rewardAmount;
}
