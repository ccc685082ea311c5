namespace _Game.Scripts;

/// <summary>Prices of an improvement in the carpet shop, and what it is worth at each level.</summary>
public struct CarpetRemoteUpgradeData
{
    public List<int> costsPerLevel;
    [NeverEmpty, Limits(1, 30)] public List<float> valuesPerLevel;
}
