namespace PlovikStudio.Ads;

/// <summary>Shortcuts for testers, whose panel binds its buttons to the methods here.</summary>
public sealed class AdsDebugger : Component
{
    /// <summary>What testers get at each press.</summary>
    public const int MoneyGift = 10_000, OtherMoneyGift = 5_000, DiamondGift = 10, TicketGift = 1;

    public void ShowInterstitial() => AdsManager.Instance.DisplayInterstitialAd(null);

    public void ShowRewarded() => AdsManager.Instance.DisplayRewardedAd(static _ => { });

    public void EarnMoney() => IdleInventory.EarnMoney(MoneyGift, Currencies.Money);

    public void EarnDiamonds() => IdleInventory.EarnMoney(DiamondGift, Currencies.Diamond);

    public void EarnTicket() => IdleInventory.EarnMoney(TicketGift, Currencies.Ticket);

    public void EarnCarpetMoney() => IdleInventory.EarnMoney(OtherMoneyGift, Currencies.CarpetMoney);

    public void EarnCarwashMoney() => IdleInventory.EarnMoney(OtherMoneyGift, Currencies.CarWashMoney);

    /// <summary>Lets everything that comes once a day come now.</summary>
    public void CheatTime()
    {
        PersistManager.Instance.NextDailyRewardDate = Clock.Now;
        QuestTracker.Instance.dailyQuestController.data.nextDailyQuestDate = Clock.Now;
    }
}
