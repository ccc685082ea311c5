/*
 * Compares the player's carpet money with the cheapest next upgrade and starts or stops the sign
 * to match. Resolve wires the triggers: a change of money, of the button's activity or of the
 * scene. Inside the carpet shop each purchase also makes it look the price up again.
 */
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Engine;

namespace _Game.Scripts.Carpet;

/// <summary>Says on the upgrade button that the player can afford to improve himself in the carpet shop. The button wires it.</summary>
public sealed class UpgradeExclamationAnimator : ExclamationAnimator
{
    static readonly CarpetUpgradeType[] Kinds = [CarpetUpgradeType.MovementSpeed, CarpetUpgradeType.FoamSize, CarpetUpgradeType.WaterSize];

    UpgradeButton _upgradeButton = null!;

    /// <summary>The price of the cheapest improvement; out of reach outside the carpet shop.</summary>
    int _moneyToAnimate = int.MaxValue;

    public void Resolve(UpgradeButton upgradeButton)
    {
        _upgradeButton = upgradeButton;
        upgradeButton.activityHandler.OnActivityChanged += _ => OnMoneyChanged();
        IdleInventory.onMoneyChange += OnMoneyChanged;
        SceneController.onSceneStarted += Subscribe;
        SceneManager.onSceneChangeStarted += OnSceneLeft;
    }

    protected override void OnDestroy()
    {
        IdleInventory.onMoneyChange -= OnMoneyChanged;
        SceneController.onSceneStarted -= Subscribe;
        SceneManager.onSceneChangeStarted -= OnSceneLeft;
    }

    void Subscribe(SceneType scene)
    {
        // Prices come from the carpet shop's own upgrade controller, so other scenes leave the
        // price out of reach.
        if (scene != SceneType.Carpet) return;
        CarpetUpgradeController.OnCarpetPlayerUpgraded += OnPlayerUpgraded;
        SetUpgradeButtonExcMoney();
    }

    void OnSceneLeft(SceneType left)
    {
        // Also runs on leaving other scenes, where removing a handler that was not added does
        // nothing.
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnPlayerUpgraded;
        _moneyToAnimate = int.MaxValue;
        StopAnimate();
    }

    void OnPlayerUpgraded((CarpetUpgradeType, float) upgrade) => SetUpgradeButtonExcMoney();

    void SetUpgradeButtonExcMoney()
    {
        // Starts from the top so that Math.Min can only lower it. If each kind is fully improved
        // it stays there, and the sign stays off.
        _moneyToAnimate = int.MaxValue;
        foreach (var kind in Kinds)
        {
            int level = CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(kind);
            // The level is also the index of the next price: with three costs, level 2 still pays
            // costsPerLevel[2], while level 3 has nothing left to buy. A level of -1 means the
            // kind can't be improved.
            if (level >= 0 && GameManager.configs.carpetUpgrades.TryGetValue(kind, out var upgrade) && level < upgrade.costsPerLevel.Count)
                _moneyToAnimate = Math.Min(_moneyToAnimate, upgrade.costsPerLevel[level]);
        }
        OnMoneyChanged();
    }

    void OnMoneyChanged()
    {
        // int.MaxValue stands for no price, so even a huge sum of money can't start the sign then.
        bool isKnown = _moneyToAnimate < int.MaxValue && _upgradeButton.activityHandler.IsActive;
        if (isKnown && IdleInventory.TotalCarpetMoney >= _moneyToAnimate) StartAnimate();
        else StopAnimate();
    }
}
