namespace PlovikStudio.ArcadeIdleSystem.UI;

/// <summary>What a row of a hire or upgrade panel shows.</summary>
public class IdleViewItem
{
    /// <summary>Number of levels or hires; 0 while the row is locked.</summary>
    public int totalCount;

    public int price;
    public int level;
    public string title = "";

    /// <summary>How far the row's bar is filled, from 0 to 1.</summary>
    public float progress;

    public CharacterItem IdleItem = null!;
    public bool CanBuy;
    public bool IsMax;
}
