namespace _Game.Scripts;

/// <summary>What something is worth at each level of an upgrade.</summary>
public sealed class UpgradeValues
{
    /// <summary>Key of these values in the configuration.</summary>
    public string remoteKey = "";

    public UpgradeContainer upgradeContainer = null!;
    public float[] values = [];

    public event Action? OnUpgrade
    {
        add => upgradeContainer.OnUpgrade += value;
        remove => upgradeContainer.OnUpgrade -= value;
    }

    /// <summary>The value at the present level. Levels past the end keep the last value.</summary>
    public float GetCurrentValue() => values[Math.Min(upgradeContainer.Level, values.Length - 1)];

    public void SetConfigValue(float[] values) => this.values = values;
}
