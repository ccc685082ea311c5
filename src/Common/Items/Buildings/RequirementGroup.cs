namespace PlovikStudio.ArcadeIdleSystem.Items;

public sealed class RequirementGroup
{
    public RequirementOperand groupOperand;
    public List<Requirement> requirements = [];
}
