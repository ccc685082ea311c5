namespace _Game.Scripts;

/// <summary>Whom the control of idle players watches.</summary>
public enum AfkControlConditions
{
    [JsonStringEnumMemberName("everyone")] EveryOne,
    NoAdsUsers,
}
