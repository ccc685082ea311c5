/*
 * Sells the next level of one upgrade and draws its row. The level lives in
 * CarpetUpgradeController, so each draw and each click reads it afresh. While the row is enabled,
 * SetButtons runs again whenever money changes or a rewarded ad becomes ready. Both ways to pay
 * end in Buy, which informs the controller before it raises OnBuySucceed.
 */
using PlovikStudio.Ads;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.Managers;
using PlovikStudio.UIElements;
using Quenvar.Art;
using Quenvar.Content;
using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>A row that sells one upgrade of the carpet shop, for its money or for a card. Its window connects the buttons.</summary>
public sealed class CarpetUpgradeUI : Component, IForSale
{
    public CarpetUpgradeType upgradeType;

    /// <summary>Filled one by one, and then again from the first, with the level behind them.</summary>
    public StepsParts boxes = null!;

    public ButtonParts cost = null!;
    public AnimatedButton costButton = null!, rewardedButton = null!;

    /// <summary>Shown while there is no card.</summary>
    public SceneObject waiting = null!;

    public event Action<CarpetUpgradeUI>? OnBuySucceed;

    /// <summary>
    /// Null at the highest level, where nothing is left to sell.
    /// </summary>
    public int? Price => IsMax ? null : GetCurrentCost;

    public bool CanPay => !IsMax && CanAfford;

    static CarpetUpgradeController Controller => CarpetUpgradeController.Instance;

    CarpetRemoteUpgradeData Data => GameManager.configs.carpetUpgrades[upgradeType];

    int Level => Controller.GetCurrentLevelOfUpgrade(upgradeType);

    bool IsMax => Controller.IsMax(upgradeType);

    /// <summary>
    /// Levels beyond the list keep its last cost: with three costs, level 5 reads index 2. The list
    /// needs at least one entry, or the index would be -1.
    /// </summary>
    int GetCurrentCost => Data.costsPerLevel[Math.Min(Level, Data.costsPerLevel.Count - 1)];

    bool CanAfford => IdleInventory.TotalCarpetMoney >= GetCurrentCost;

    /// <summary>The wallet may have changed since the button was drawn.</summary>
    public void OnBuyButtonClick()
    {
        if (!CanPay) return;
        // Kept from before Buy, since a higher level changes GetCurrentCost and the amount
        // announced must be the one paid.
        int price = GetCurrentCost;
        IdleInventory.SpendMoney(price, Currencies.CarpetMoney);
        Buy(CostType.Currency);
        Purchases.Announce(price);
    }

    public void OnRewardedButtonClick() => AdsManager.Instance.DisplayRewardedAd(isWatched =>
    {
        // The answer comes after the ad, when the row may be gone or the highest level reached.
        if (isWatched && this && !IsMax) Buy(CostType.Rewarded);
    });

    public void SetButtons()
    {
        bool isMax = IsMax;
        // The remainder starts the boxes over: with five boxes, level 5 fills none and level 7
        // fills two. The highest level fills all.
        boxes.Show(isMax ? boxes.Pieces.Length : Level % boxes.Pieces.Length, Style.Green);
        boxes.Text!.Text = isMax ? "MAX" : $"{Level}/{Data.valuesPerLevel.Count}";
        new PriceParts(cost).Show(new(Style.Green, null, isMax ? "MAX" : $"${GetCurrentCost}"), isTooDear: !isMax && !CanAfford);
        costButton.IsEnabled = CanPay;
        bool isReady = AdsManager.Instance.IsRewardedAdsReady;
        // Without an ad the button stays visible but disabled, and only the highest level hides
        // it.
        rewardedButton.Object.Active = !isMax;
        rewardedButton.IsEnabled = isReady;
        rewardedButton.ShowContent(isReady);
        waiting.Active = !isMax && !isReady;
        // Runs on every draw at the highest level, not just when it is reached.
        if (isMax) Controller.OnMaxReached(upgradeType);
    }

    protected override void OnEnable()
    {
        IdleInventory.onMoneyChange += SetButtons;
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.OnRewardedAdReady += SetButtons;
        // The row can be enabled before there is a controller, and drawing needs its level.
        if (Controller) SetButtons();
    }

    protected override void OnDisable()
    {
        IdleInventory.onMoneyChange -= SetButtons;
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.OnRewardedAdReady -= SetButtons;
    }

    void Buy(CostType costType)
    {
        Controller.OnCarpetUpgraded(upgradeType, costType);
        OnBuySucceed.Raise(this);
    }
}
