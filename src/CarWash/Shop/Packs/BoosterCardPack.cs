namespace _Game.Scripts;

/// <summary>The player's cards, each of which pays for one boost. Loads them on its first frame; the boosts' popups spend them.</summary>
public sealed class BoosterCardPack : PurchaseFulfilment, IUniqueKeyContainer
{
    const float FocusSeconds = 1.6f;
    const int ShownCameraPriority = 8;

    public int ownedPotionCount, ownedDoubleIncomeCount;
    public PotionRewarded potionRewarded = null!;
    public DoubleIncomeRewarded doubleMoneyRewarded = null!;

    /// <summary>Prefix of the keys under which the cards are saved.</summary>
    public string uniqueID = "carwash_cards";

    public string UniqueID => uniqueID;

    protected override string ActionName => "booster_card_pack";

    SavedValue<int> SavedPotions => new($"{uniqueID}_potion", 0);
    SavedValue<int> SavedDoubleIncomes => new($"{uniqueID}_doubleIncome", 0);

    public void Buy()
    {
        ChangeCards(offerPrize.superPotion, offerPrize.doubleMoney);
        AdmitBoosts();
    }

    public void UsePotion()
    {
        if (ownedPotionCount > 0) ChangeCards(-1, 0);
    }

    public void UseDoubleIncome()
    {
        if (ownedDoubleIncomeCount > 0) ChangeCards(0, -1);
    }

    /// <summary>Adds the cards that were bought, and lets the boosts that they pay for appear at once.</summary>
    public override void OnPurchaseSucceed()
    {
        Buy();
        if (!potionRewarded.potionEffect.IsAnyActive) ShowBoost(potionRewarded);
        if (!doubleMoneyRewarded.IsEffectActive) ShowBoost(doubleMoneyRewarded);
    }

    protected override void OnStart()
    {
        ownedPotionCount = SavedPotions.Load();
        ownedDoubleIncomeCount = SavedDoubleIncomes.Load();
        AdmitBoosts();
        ListenPurchases();
    }

    /// <summary>Lets all boosts come that there are cards for. The buildings that bring them may not be bought yet.</summary>
    void AdmitBoosts()
    {
        if (ownedPotionCount > 0) potionRewarded.ZoneRevealer.Admit();
        if (ownedDoubleIncomeCount > 0) doubleMoneyRewarded.ZoneRevealer.Admit();
    }

    void ShowBoost(CarwashRewarded boost)
    {
        if (boost.IsZoneActive) cameras.ShowObject(boost.RewardedZone.Transform, FocusSeconds, ShownCameraPriority);
        else if (!boost.IsBlocked) boost.ZoneRevealer.RevealZone();
    }

    /// <summary>Changes the numbers of cards and saves them at once, as cards are paid for.</summary>
    void ChangeCards(int potions, int doubleIncomes)
    {
        ownedPotionCount += potions;
        ownedDoubleIncomeCount += doubleIncomes;
        SavedPotions.Save(ownedPotionCount);
        SavedDoubleIncomes.SaveAtOnce(ownedDoubleIncomeCount);
    }
}
