namespace _Game.Scripts;

/// <summary>A customer's place in front of the cash desk.</summary>
public sealed class CashDeskPoint(SceneObject point)
{
    public readonly SceneObject point = point;
    public LaundryCustomerBrain? customerInside;

    public void AddCustomer(LaundryCustomerBrain customer)
    {
        customerInside = customer;
        customer.MakeMove(point);
    }
}
