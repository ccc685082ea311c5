namespace _Game.Scripts;

/// <summary>The button on the screen that opens the player's upgrades, in businesses that have them.</summary>
public sealed class UpgradeButton : GlobalButton
{
    /// <summary>Exclamation marks on the button, one for each business that has upgrades.</summary>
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
