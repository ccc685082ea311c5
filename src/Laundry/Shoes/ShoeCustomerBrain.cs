namespace _Game.Scripts;

/// <summary>A customer of the shoe room, who brings as many pairs as the scene says.</summary>
public sealed class ShoeCustomerBrain : LaundryCustomerBrain
{
    public int minCapacity = 4, maxCapacity = 7;

    public override void UpdateStackerMinMaxCapacity() => Fill();

    /// <summary>Sets how many pairs the customer brings. Whoever has handed in his shoes still waits for as many as he brought.</summary>
    public void ChangeCapacity(int min, int max)
    {
        minCapacity = min;
        maxCapacity = max;
        if (!CustomerStacker.IsHolding) return;
        Fill();
        CustomerStacker.CollectInStart();
    }

    void Fill() => FillStacker(Math.Min(minCapacity, maxCapacity), Math.Max(minCapacity, maxCapacity));
}
