namespace _Game.Scripts;

/// <summary>Opens the player's upgrades, in businesses that have them.</summary>
public sealed class UpgradeButton : GlobalButton
{
    /// <summary>One mark for each business that has upgrades.</summary>
    public AffordableUpgradeAnimator upgradeExclamationAnimator = null!, carwashUpgradeExclamationAnimator = null!;

    public AffordableUpgradeAnimator UpgradeExclamationAnimator => upgradeExclamationAnimator;
    public AffordableUpgradeAnimator CarwashUpgradeExclamationAnimator => carwashUpgradeExclamationAnimator;

    protected override void OnCreate()
    {
        base.OnCreate();
        upgradeExclamationAnimator.Resolve(this);
        carwashUpgradeExclamationAnimator.Resolve(this);
    }
}
