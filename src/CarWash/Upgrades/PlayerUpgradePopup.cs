/*
 * Connects the upgrade rows with their PlayerUpgradeController and remembers how the window was
 * opened. The zone and the button each set OpeningMethod just before Open, and
 * PlayerUpgradeHandler hands it on as its ReportedPlace.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

/// <summary>Sells what the player can improve about himself and his prices.</summary>
public sealed class PlayerUpgradePopup : SalesPopup
{
    public PlayerUpgradeHandler[] upgradeHandlers = [];

    static PlayerUpgradePopup() => Statics.OnReset(() => OpeningMethod = "");

    /// <summary>How the window was opened, for analytics.</summary>
    public static string OpeningMethod { get; private set; } = "";

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        // The resolver must be a PlayerUpgradeController; with any row present, another kind fails
        // at the cast.
        foreach (var row in upgradeHandlers) row.ResolveDependencies((PlayerUpgradeController)popupResolver, this);
        SetClose();
        closeButton.onClick.Add(Close);
    }

    public void SetOpeningMethodToZone() => OpeningMethod = "zone";

    public void SetOpeningMethodToButton() => OpeningMethod = "button";

    public override void Close() => RollUp();

    public override void SetClose() => Hide();
}
