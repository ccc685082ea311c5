namespace _Game.Scripts;

/// <summary>A customer of the shoe room, who brings as many pairs as the scene says.</summary>
public sealed class ShoeCustomerBrain : LaundryCustomerBrain
{
    public int minCapacity = 2, maxCapacity = 4;

    public override void Initialize()
    {
        if (customerModelSelector) customerModelSelector.PickRandom();
        FillStacker(Math.Min(minCapacity, maxCapacity), Math.Max(minCapacity, maxCapacity));
    }
}
