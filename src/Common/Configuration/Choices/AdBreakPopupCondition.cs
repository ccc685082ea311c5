namespace _Game.Scripts;

/// <summary>Which break screen comes before an advertisement.</summary>
public enum AdBreakPopupCondition
{
    Default,
    NewPicture,
    None,
}
