namespace PlovikStudio.ArcadeIdleSystem.Items;

public enum RequirementType { Currency, Rewarded }

public enum RequirementOperand { And, Or }

/// <summary>Several pieces that become others.</summary>
public sealed class RecipeItem : IdleItem
{
    public List<Ingredient> inputs = [];
    public List<ProduceItem> outputs = [];
}

public sealed class Ingredient
{
    public Template<ResourceItem>? resource;
    public int amount = 1;
}

public sealed class Requirement
{
    public RequirementType requirementType;
    public Cost cost;
    public int rewardAmount;
}

public sealed class RequirementGroup
{
    public RequirementOperand groupOperand;
    public List<Requirement> requirements = [];
}
