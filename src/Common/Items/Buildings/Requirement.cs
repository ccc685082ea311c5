namespace PlovikStudio.ArcadeIdleSystem.Items;

public sealed class Requirement
{
    public RequirementType requirementType;
    public Cost cost;
    public int rewardAmount;
}
