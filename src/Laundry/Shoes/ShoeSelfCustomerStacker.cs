namespace Quenvar.Laundry;

/// <summary>What somebody carries who washes shoes for himself: room for as many pairs as others have for garments.</summary>
public sealed class ShoeSelfCustomerStacker : CustomerStacker
{
    public override void SetCharacterItems()
    {
        base.SetCharacterItems();
        collectCapacity *= collectibleCurrencies[0].capacity;
    }
}
