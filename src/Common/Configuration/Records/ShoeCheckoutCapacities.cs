namespace PlovikStudio.RemoteConfigs;

/// <summary>Capacity of every shoe checkout when one, two or more shoe machines stand.</summary>
public class ShoeCheckoutCapacities
{
    public bool isActive;
    public int[] capacitiesPerMachine = [10, 15, 20];
}
