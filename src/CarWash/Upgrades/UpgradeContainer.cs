namespace _Game.Scripts;

/// <summary>One upgrade of the car wash: what it costs, what it is called, and how far it has been bought.</summary>
public sealed class UpgradeContainer
{
    public string eventKey = "", upgradeKey = "", upgradeTitle = "", upgradeDescription = "";

    /// <summary>Prices of the levels, the first one first.</summary>
    public int[] costs = [];

    public Picture? upgradeSprite;

    /// <summary>What must be bought before this is of any use; null if nothing.</summary>
    public BuildingItem? neededPart;

    /// <summary>Raised after every change of the level.</summary>
    public event Action? OnUpgrade;

    public int Level { get; set; }

    public void SetLevel(int level)
    {
        Level = level;
        OnUpgrade.Raise();
    }

    public void IncreaseLevel(int levels) => SetLevel(Level + levels);

    public void SetConfigValues(int[] values) => costs = values;
}
