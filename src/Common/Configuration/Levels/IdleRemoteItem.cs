namespace PlovikStudio.RemoteConfigs;

/// <summary>One level; which members count depends on the property.</summary>
public class IdleRemoteItem
{
    public int? Cost { get; set; }
    public CostType? CostType { get; set; }
    public float? Value { get; set; }
}
