/*
 * Names the carpet shop's scene and its cheapest next upgrade price for the base class, and calls
 * SetUpgradeButtonExcMoney when an upgrade's purchase is announced.
 */
namespace _Game.Scripts.Carpet;

/// <summary>The exclamation mark on the upgrade button for the carpet shop.</summary>
public sealed class UpgradeExclamationAnimator : AffordableUpgradeAnimator
{
    protected override SceneType BusinessScene => SceneType.Carpet;

    protected override void SetListening(bool isListening)
    {
        if (isListening) CarpetUpgradeController.OnCarpetPlayerUpgraded += OnPlayerUpgraded;
        else CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnPlayerUpgraded;
    }

    protected override int GetCheapestUpgradeCost()
    {
        // Stays the result when no upgrade has a price, so callers must expect int.MaxValue.
        int cheapest = int.MaxValue;
        foreach (var kind in CarpetUpgrades.PlayerUpgrades)
        {
            int level = CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(kind);
            // Level -1 means no level is kept; prices of 300, none and 120 give 120.
            if (level >= 0 && CarpetUpgrades.FindPrice(kind, level) is { } price) cheapest = Math.Min(cheapest, price);
        }
        return cheapest;
    }

    void OnPlayerUpgraded((CarpetUpgradeType, float) upgrade) => SetUpgradeButtonExcMoney();
}
