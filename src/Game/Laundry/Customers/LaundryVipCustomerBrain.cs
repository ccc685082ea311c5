namespace _Game.Scripts;

/// <summary>How a special customer looks. The numbers are the order of its models.</summary>
public enum VipCustomerType { Maverick, Starlet, Headliner }

/// <summary>A special customer, who walks in by itself with its hands full and is served before all who wait.</summary>
public sealed class LaundryVipCustomerBrain : LaundryCustomerBrain
{
    public VipCustomerType vipCustomerType;

    /// <summary>It keeps the load that the scene gives it.</summary>
    public override void Initialize()
    {
        controllingWithNavmesh = true;
        FillStacker();
        CustomerStacker.CollectInStart();
    }
}
