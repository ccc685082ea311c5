using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace Quenvar.CarWash;

/// <summary>A row that sells the levels of one upgrade.</summary>
public abstract class UpgradeRowSeller : RowSeller
{
    public UpgradeContainer upgradeContainer = null!;

    BoughtUpgradeLevels _levels = null!;

    protected override int BoughtCount => upgradeContainer.Level;
    protected override int[] Costs => upgradeContainer.costs;
    protected override string EventKey => upgradeContainer.eventKey;

    public void ResolveDependencies(BoughtUpgradeLevels levels, Popup popup)
    {
        _levels = levels;
        Bind(popup, levels.Knows(upgradeContainer),
            upgradeContainer.upgradeTitle, upgradeContainer.upgradeDescription, upgradeContainer.upgradeSprite);
    }

    protected override void HandOver() => _levels.Upgrade(upgradeContainer);
}

/// <summary>A row that sells upgrades of the player and his prices.</summary>
public sealed class PlayerUpgradeHandler : UpgradeRowSeller
{
    protected override string ReportedPlace => PlayerUpgradePopup.OpeningMethod;
}

/// <summary>A row that sells upgrades of all workers, in the window where they are hired.</summary>
public sealed class WorkerUpgradeHandler : UpgradeRowSeller
{
    protected override string ReportedPlace => CarWashHrPopup.Hr;
}
