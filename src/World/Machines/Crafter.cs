using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Buildings;

/// <summary>A producer that needs an item from its input for each batch.</summary>
public class Crafter : Producer
{
    const float JumpHeight = 1;

    public InputStorage inputStorage = null!;

    /// <summary>Where items jump that the machine uses up.</summary>
    public SceneObject craftingPoint = null!;

    public CraftItem CraftItem => buildingItem.craftItem!;
    public override ProduceItem ProduceItem => CraftItem;
    public bool HasEnoughResources => inputStorage.items.Count > 0;

    public override IEnumerator GenerateResource(float duration, int amount)
    {
        var item = inputStorage.TakeLastItem();
        if (item == null) yield break;
        var (result, likeness) = (ResultOf(item), item.Likeness);
        yield return Consume(item);
        yield return GenerateResourceItem(duration, amount, result, likeness);
    }

    public override void UpdateData()
    {
        inputStorage.SetFields(CraftItem.resourceCurrency, persistData.inputCapacity, ProduceMethod.JumpOut);
        base.UpdateData();
    }

    /// <summary>What the machine makes of an item, if that isn't what it always makes.</summary>
    protected virtual Template<ResourceItem>? ResultOf(ResourceItem item) => null;

    /// <summary>Lets an item jump into the machine, shrinking on the second half of its way.</summary>
    protected IEnumerator Consume(ResourceItem item)
    {
        float waySeconds = persistData.produceDuration / 2;
        item.Object.SetParent(craftingPoint);
        item.ScaleTo(0, waySeconds / 2).Delay(waySeconds / 2);
        yield return item.LocalJumpTo(Vector3.Zero, JumpHeight, waySeconds);
        Pool.Return(item);
    }

    protected override void OnFrame()
    {
        if (HasEnoughResources) base.OnFrame();
    }
}
