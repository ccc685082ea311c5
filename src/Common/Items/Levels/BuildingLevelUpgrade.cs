/*
 * Holds a building's duration and capacities for one level, filled from a configuration row that
 * names a single property, or copied whole.
 */
namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>Values that a building takes on at one of its levels.</summary>
public sealed class BuildingLevelUpgrade : LevelUpgrade
{
    public float produceDuration = 1;
    public int inputCapacity;
    public int outputCapacity;

    public BuildingLevelUpgrade() { }

    public BuildingLevelUpgrade(IdleRemotePropertyType propertyType, IdleRemoteItem remoteItem, Currency? costCurrency)
        : base(remoteItem, costCurrency)
    {
        // Without a value the row still gives its price, and the defaults stay.
        if (remoteItem.Value is not { } value) return;
        if (propertyType == IdleRemotePropertyType.ProduceDuration) produceDuration = value;
        if (propertyType == IdleRemotePropertyType.OutputCapacity) outputCapacity = (int)value;
        if (propertyType == IdleRemotePropertyType.InputCapacity) inputCapacity = (int)value;
    }

    /// <summary>
    /// Changing the copy's price or values leaves this one as it is.
    /// </summary>
    public BuildingLevelUpgrade Copy() => (BuildingLevelUpgrade)MemberwiseClone();
}
