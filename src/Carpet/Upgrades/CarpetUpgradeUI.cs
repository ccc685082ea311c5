namespace _Game.Scripts;

/// <summary>A row that sells one upgrade of the carpet shop, for its money or for an ad. Its window connects the buttons.</summary>
public sealed class CarpetUpgradeUI : Component, IForSale
{
    public CarpetUpgradeType upgradeType;

    /// <summary>Whether the row ends with its last value, rather than selling that again and again.</summary>
    public bool hasMax1 = true;

    /// <summary>The row says how many of all levels are bought, instead of the number of the present one.</summary>
    public bool makeLevelTextNumbers;

    /// <summary>Each box of the row is a level, rather than a part of one.</summary>
    public bool makeBoxeslEqualsToLevels;

    /// <summary>Boxes that are filled one by one, and then again from the first, with the level behind them.</summary>
    public StepsParts boxes = null!;

    public ButtonParts cost = null!;
    public AnimatedButton costButton = null!, rewardedButton = null!;

    public event Action<CarpetUpgradeUI>? OnBuySucceed;

    public int? Price => CarpetUpgrades.FindPrice(upgradeType, hasMax1 ? Level : Math.Min(Level, LevelCount - 1));

    public bool CanPay => IsOffered && Price is { } price && IdleInventory.TotalCarpetMoney >= price;

    /// <summary>What makes carriers better is sold once there are any.</summary>
    public bool IsOffered =>
        !CarpetUpgrades.WorkerUpgrades.Contains(upgradeType) || Controller.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount) > 0;

    static CarpetUpgradeController Controller => CarpetUpgradeController.Instance;

    /// <summary>There are only rows for upgrades that have levels.</summary>
    int LevelCount => CarpetUpgrades.CountLevels(upgradeType);

    int Level => Controller.GetCurrentLevelOfUpgrade(upgradeType);

    bool IsMax => hasMax1 && Controller.IsMax(upgradeType);

    string LevelText
    {
        get
        {
            if (!IsOffered) return "Hire first";
            if (makeLevelTextNumbers) return IsMax ? "MAX" : $"{Level}/{LevelCount}";
            int reached = hasMax1 ? Math.Min(Level, LevelCount) : Level; // there may have been more levels once
            int passedLevels = makeBoxeslEqualsToLevels ? reached : reached / boxes.Pieces.Length;
            return $"Level {passedLevels + 1}";
        }
    }

    /// <summary>Buys the upgrade with money, if there is still enough: the wallet may have changed since the button was drawn.</summary>
    public void OnBuyButtonClick()
    {
        if (!CanPay || Price is not { } price) return;
        IdleInventory.SpendMoney(price, Currencies.CarpetMoney);
        GiveUpgrade(CostType.Currency);
        BusinessPurchases.Announce(price);
    }

    public void OnRewardedButtonClick() => AdsManager.Instance.DisplayRewardedAd(isWatched =>
    {
        if (isWatched && this && !IsMax) GiveUpgrade(CostType.Rewarded);
    });

    public void SetButtons()
    {
        bool isMax = IsMax;
        boxes.Show(isMax ? boxes.Pieces.Length : Level % boxes.Pieces.Length, Style.Green);
        boxes.Text!.Text = LevelText;
        new PriceButtonParts(cost).Show(new(Style.Green, null, Price is { } price ? Currency.Write(price) : "MAX"), isTooDear: !isMax && !CanPay);
        costButton.IsEnabled = CanPay;
        rewardedButton.Object.Active = !isMax && IsOffered;
        if (isMax) Controller.OnMaxReached(upgradeType);
    }

    protected override void OnEnable()
    {
        IdleInventory.onMoneyChange += SetButtons;
        if (Controller) SetButtons();
    }

    protected override void OnDisable()
    {
        IdleInventory.onMoneyChange -= SetButtons;
    }

    void GiveUpgrade(CostType costType)
    {
        Controller.OnCarpetUpgraded(upgradeType, costType);
        OnBuySucceed.Raise(this);
    }
}
