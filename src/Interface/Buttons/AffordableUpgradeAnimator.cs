using _Game.Scripts.Carpet;

namespace Quenvar.Interface;

/// <summary>Says on the upgrade button that the player can afford to improve himself in one of the businesses. The button wires it.</summary>
public abstract class AffordableUpgradeAnimator : ExclamationAnimator
{
    const int UnreachablePrice = 9_999_999;

    /// <summary>The price of the cheapest improvement of the player; out of reach outside the business.</summary>
    public int moneyToAnimate1 = UnreachablePrice;

    UpgradeButton _upgradeButton = null!;

    protected abstract SceneType BusinessScene { get; }

    public void Resolve(UpgradeButton upgradeButton)
    {
        _upgradeButton = upgradeButton;
        upgradeButton.activityHandler.OnActivityChanged += _ => OnMoneyChanged();
        IdleInventory.onMoneyChange += OnMoneyChanged;
        SceneController.onSceneStarted += OnSceneStarted;
    }

    /// <summary>Starts to listen for improvements of the player, or stops when the business is left.</summary>
    protected abstract void SetListening(bool isListening);

    protected abstract int GetCheapestUpgradeCost();

    protected void SetUpgradeButtonExcMoney()
    {
        moneyToAnimate1 = GetCheapestUpgradeCost();
        OnMoneyChanged();
    }

    protected override void OnDestroy()
    {
        IdleInventory.onMoneyChange -= OnMoneyChanged;
        SceneController.onSceneStarted -= OnSceneStarted;
        SetListening(false);
    }

    void OnSceneStarted(SceneType scene)
    {
        if (scene != BusinessScene) return;
        SetListening(true);
        SceneManager.WhenLeft(OnSceneLeft);
        SetUpgradeButtonExcMoney();
    }

    void OnSceneLeft(SceneType left)
    {
        SetListening(false);
        moneyToAnimate1 = UnreachablePrice;
        StopAnimate();
    }

    void OnMoneyChanged()
    {
        bool isKnown = moneyToAnimate1 < UnreachablePrice && _upgradeButton.activityHandler.IsActive;
        if (isKnown && SceneController.Instance.GetMapCurrencyAmount() >= moneyToAnimate1) StartAnimate();
        else StopAnimate();
    }
}
