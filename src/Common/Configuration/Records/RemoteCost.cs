namespace PlovikStudio.RemoteConfigs;

/// <summary>A price that may be paid in one or two ways.</summary>
public class RemoteCost
{
    public CostType firstCostType;
    public int firstCostValue;
    public CostType? secondCostType;
    public int? secondCostValue;
}
