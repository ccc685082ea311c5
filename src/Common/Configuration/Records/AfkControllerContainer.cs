namespace PlovikStudio.RemoteConfigs;

/// <summary>Which players count as idle, and after how many seconds.</summary>
public struct AfkControllerContainer()
{
    public bool hasAfkControl = true;
    [Limits(10)] public float afkControlDuration = 120;
    public AfkControlConditions afkControlCondition = AfkControlConditions.NoAdsUsers;
}
