namespace _Game.Scripts;

/// <summary>Which break screen comes before an ad.</summary>
public enum AdBreakPopupCondition
{
    Default,
    NewPicture,
    None,
}
