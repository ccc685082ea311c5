namespace PlovikStudio.RemoteConfigs;

/// <summary>One level of a building or character; which members count depends on the property that it improves.</summary>
public class IdleRemoteItem
{
    [Limits(0)] public int? Cost { get; set; }
    public CostType? CostType { get; set; }
    public float? Value { get; set; }
}
