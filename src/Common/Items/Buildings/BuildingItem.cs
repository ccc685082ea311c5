using PlovikStudio.ArcadeIdleSystem.Utils;

namespace PlovikStudio.ArcadeIdleSystem.Items;

/// <summary>A buyable building as it is at first. Prices and levels come from the configuration, under its id.</summary>
public sealed class BuildingItem : UpgradeItem<BuildingLevelUpgrade>
{
    /// <summary>Name of the building in analytics.</summary>
    public string eventID = "";

    public BuildingType buildingType;
    public ProduceMethod produceMethod;
    public ProduceItem? produceItem;
    public CraftItem? craftItem;

    /// <summary>Seconds that the building needs for one piece.</summary>
    public float produceDuration = 1;

    public int inputCapacity = 5;
    public int outputCapacity = 5;

    /// <summary>Price of the building itself.</summary>
    public Cost cost;

    /// <summary>Buildings that must all be bought before this one is offered.</summary>
    public BuildingItem[] requires = [];

    /// <summary>A tutorial offers this building, instead of the purchase of what it requires.</summary>
    public bool isTaught;

    /// <summary>Once this building is bought, the camera goes to what is offered then.</summary>
    public bool showsNext;

    /// <summary>The purchase of this building is reported with what ads have brought by then.</summary>
    public bool reportsRevenue;

    /// <summary>This building is so dear that it is reported how far it is paid.</summary>
    public bool reportsPayment;
}
