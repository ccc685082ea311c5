namespace PlovikStudio.ArcadeIdleSystem.Data;

/// <summary>How far a building is paid and improved. The building owns it, the wallet saves it.</summary>
public sealed class BuildingPersistData : PersistData<BuildingLevelUpgrade, BuildingItem>
{
    /// <summary>The building may be bought.</summary>
    public bool available;

    public bool unlocked;
    [Limits(1)] public int inputCapacity;
    [Limits(1)] public int outputCapacity;
    [Limits(0.01, 600)] public float produceDuration;
    public Cost cost;

    public BuildingPersistData() { }

    public BuildingPersistData(bool available, bool unlocked, BuildingItem buildingItem)
    {
        id = buildingItem.id;
        this.available = available;
        this.unlocked = unlocked;
        cost = buildingItem.cost;
        upgrades = [.. buildingItem.upgrades.Select(upgrade => upgrade.Copy())];
        Link(buildingItem);
    }

    /// <summary>Connects the record with its definition and takes over what it lacks.</summary>
    public void Link(BuildingItem buildingItem)
    {
        IdleItem = buildingItem;
        cost.currency = buildingItem.cost.currency;
        if (inputCapacity == 0) inputCapacity = buildingItem.inputCapacity;
        outputCapacity = Math.Max(outputCapacity, buildingItem.outputCapacity); // earlier versions gave some machines less room
        if (produceDuration == 0) produceDuration = buildingItem.produceDuration;
    }

    /// <summary>
    /// Takes a building to its next level. The input grows by a rule of its own, everything else takes the values of the new level, as far as it
    /// names some.
    /// </summary>
    public void UpgradeLevel(IBuilding building, int multiplier)
    {
        currentLevel++;
        if (CurrentUpgrade is { } upgrade)
        {
            inputCapacity += multiplier * (currentLevel + currentLevel * currentLevel);
            if (upgrade.outputCapacity > 0) outputCapacity = upgrade.outputCapacity;
            produceDuration = upgrade.produceDuration;
        }
        IdleInventory.OnBuildingLevelUpgrade(building);
    }
}
