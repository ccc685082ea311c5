namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Several pieces that become others. No machine has a recipe yet: each makes one kind of piece of another.</summary>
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
