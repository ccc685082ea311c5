namespace _Game.Scripts;

/// <summary>The card of one day. Set up on its first frame and whenever its panel says so.</summary>
public sealed class DailyReward : Component
{
    /// <summary>Number of the card's day, from 1 on.</summary>
    public int day;

    /// <summary>What the day gives; null for a day that the configuration doesn't know.</summary>
    public DailyRewardItem? dailyRewardItem;

    public GiftDayParts card = null!;

    /// <summary>Sizes the picture, at which it looks when it is switched on.</summary>
    public ConditionalImageScaler scaler = null!;

    public void InitData()
    {
        dailyRewardItem = LaundryRemoteConfig.Current.dailyRewards.GetValueOrDefault(day);
        InitVisuals();
    }

    public void InitVisuals()
    {
        Object.Active = dailyRewardItem is not null;
        if (dailyRewardItem is not { } item) return;
        ShowState();
        if (item.useClosedImage) ShowWrapped(item);
        else ShowContents(item);
        scaler.Enabled = true;
    }

    /// <summary>Shows whether the day was claimed. The card whose turn it is stands out, also before it can be claimed.</summary>
    public void ShowState()
    {
        var record = PersistManager.Instance;
        int next = record.ClaimedRewardCount + 1;
        if (day < next) card.Show(GiftDayState.Taken);
        else if (day > next) card.Show(GiftDayState.Coming);
        else card.Show(Clock.Now >= record.NextDailyRewardDate ? GiftDayState.Today : GiftDayState.Next);
    }

    protected override void OnStart() => InitData();

    void ShowWrapped(DailyRewardItem item)
    {
        var pictures = IapController.Instance.closedRewardIcons;
        card.Amount.Text = "";
        card.Icon.Picture = pictures[item.ItemLevel % pictures.Count];
    }

    void ShowContents(DailyRewardItem item)
    {
        card.Amount.Text = item.RewardType switch
        {
            RewardType.Money => Currency.Write(item.Value),
            RewardType.SuperWorker => $"{item.Value} MIN",
            _ => $"{item.Value}",
        };
        card.Icon.Picture = IapController.Instance.GetIcon(
            item.RewardType, item.ItemLevel, hasColouredGround: item.RewardType == RewardType.Money);
    }
}
