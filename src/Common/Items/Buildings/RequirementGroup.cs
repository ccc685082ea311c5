namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Requirements of which all or one must be met. No building has such a group yet.</summary>
public sealed class RequirementGroup
{
    public RequirementOperand groupOperand;
    public List<Requirement> requirements = [];
}
