namespace _Game.Scripts;

/// <summary>Takes only what its customer came for, even from below other things, and counts piece by piece whatever their size.</summary>
public sealed class PickyCustomerStacker : CustomerStacker
{
    protected override bool IsPicky => true;

    protected override int SizeOf(ResourceItem item) => 1;
}

/// <summary>What somebody carries who washes shoes for himself: room for as many pairs as others have for garments.</summary>
public sealed class ShoeSelfCustomerStacker : CustomerStacker
{
    public override void SetCharacterItems()
    {
        base.SetCharacterItems();
        collectCapacity *= collectibleCurrencies[0].capacity;
    }
}
