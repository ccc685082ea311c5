namespace _Game.Scripts;

public class DailyRewardItem : RewardItem
{
    /// <summary>The card shows a closed gift in place of the reward.</summary>
    public bool useClosedImage;
}
