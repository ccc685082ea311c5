namespace _Game.Scripts;

/// <summary>A customer, seen by what counts its pieces.</summary>
public interface IHasCustomerStacker
{
    CustomerStacker CustomerStacker { get; set; }
}
