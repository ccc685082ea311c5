using System.Globalization;
using ZandrelSDK;

namespace Quenvar.Sdk;

/// <summary>A present that can be taken again some days later.</summary>
public interface ISubscriptionAdapter : IAdapter
{
    event Action? OnRepeatableRewardClaimed;

    bool IsRepeatableRewardAvailable { get; }

    /// <summary>Takes the present; false if it isn't there yet.</summary>
    bool TryClaimRepeatableReward();

    void SetRepeatableRewardCooldown(TimeSpan cooldown);

    DateTime GetNextRepeatableRewardDate();
}

/// <summary>
/// Counts from the midnight before a claim, so that a present of the evening is there again in the morning.
/// Not registered: this game has no subscriptions.
/// </summary>
public sealed class SubscriptionAdapter : BaseAdapter<SubscriptionAdapter>, ISubscriptionAdapter
{
    const string DateKey = "next_repeatable_reward_date";

    TimeSpan _cooldown = TimeSpan.FromDays(1);

    public event Action? OnRepeatableRewardClaimed;

    public override int Order => 5;

    /// <summary>When the next present is there. Its owner opens the first one by setting this to now.</summary>
    public DateTime NextRewardDate { get; set; } = Clock.Now.Date.AddDays(365);

    public bool IsRepeatableRewardAvailable => Clock.Now > NextRewardDate;

    protected override Tag Tag => Tag.ZandrelIAP;

    public bool TryClaimRepeatableReward()
    {
        if (!IsInitialized || !IsRepeatableRewardAvailable) return false;
        NextRewardDate = Clock.Now.Date + _cooldown;
        Preferences.SetText(DateKey, NextRewardDate.ToString("o", CultureInfo.InvariantCulture));
        Preferences.Flush();
        OnRepeatableRewardClaimed.Raise();
        return true;
    }

    public void SetRepeatableRewardCooldown(TimeSpan cooldown)
    {
        if (IsInitialized) _cooldown = cooldown;
    }

    public DateTime GetNextRepeatableRewardDate() => NextRewardDate;

    protected override void StartService()
    {
        if (DateTime.TryParseExact(Preferences.GetText(DateKey), "o", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date))
            NextRewardDate = date;
        InvokeOnInitialized(success: true, "");
    }
}
