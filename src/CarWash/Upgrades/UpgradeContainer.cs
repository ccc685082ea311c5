namespace _Game.Scripts;

/// <summary>One upgrade of the car wash: what it costs, what it is called, and how far it has been bought.</summary>
public sealed class UpgradeContainer
{
    public string eventKey = "", upgradeKey = "", upgradeTitle = "", upgradeDescription = "";

    /// <summary>Price of each next level.</summary>
    public int[] costs = [];

    public Picture? upgradeSprite;

    /// <summary>After every change of the level.</summary>
    public event Action? OnUpgrade;

    public int Level { get; set; }

    /// <summary>As at the start of the program.</summary>
    public void Reset()
    {
        Level = 0;
        OnUpgrade = null;
    }

    public void SetLevel(int level)
    {
        Level = level;
        OnUpgrade.Raise();
    }

    public void IncreaseLevel(int i) => SetLevel(Level + i);

    public void SetConfigValues(int[] values) => costs = values;
}
