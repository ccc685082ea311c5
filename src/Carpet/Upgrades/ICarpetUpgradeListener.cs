namespace _Game.Scripts;

/// <summary>Something that follows what is improved in the carpet shop.</summary>
public interface ICarpetUpgradeListener
{
    /// <summary>Called when an upgrade was bought; the number is its new value.</summary>
    void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade);
}
