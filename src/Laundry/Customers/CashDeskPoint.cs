namespace _Game.Scripts;

/// <summary>A place in front of the desk.</summary>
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
