namespace PlovikStudio.Ads;

/// <summary>Shortcuts for testers, whose panel binds its buttons to the methods here.</summary>
public sealed class AdsDebugger : Component
{
    public void ShowInterstitial() => AdsManager.Instance.DisplayInterstitialAd(null);

    public void ShowRewarded() => AdsManager.Instance.DisplayRewardedAd(static _ => { });

    public void EarnMoney() => IdleInventory.EarnMoney(10000, Currencies.Money);

    public void EarnDiamonds() => IdleInventory.EarnMoney(10, Currencies.Diamond);

    public void EarnTicket() => IdleInventory.EarnMoney(1, Currencies.Ticket);

    public void EarnCarpetMoney() => IdleInventory.EarnMoney(5000, Currencies.CarpetMoney);

    public void EarnCarwashMoney() => IdleInventory.EarnMoney(5000, Currencies.CarWashMoney);

    /// <summary>Lets everything that comes once a day come now.</summary>
    public void CheatTime()
    {
        PersistManager.Instance.NextDailyRewardDate = Clock.Now;
        QuestTracker.Instance.dailyQuestController.data.nextDailyQuestDate = Clock.Now;
    }
}
