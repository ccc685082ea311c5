namespace Quenvar.Laundry;

/// <summary>Takes only what its customer came for, even from below other things, and counts piece by piece whatever their size.</summary>
public sealed class PickyCustomerStacker : CustomerStacker
{
    protected override bool IsPicky => true;

    protected override int SizeOf(ResourceItem item) => 1;
}
