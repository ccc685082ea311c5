namespace _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

/// <summary>The zone before the tool bench, where the window with the player's upgrades opens.</summary>
public sealed class PlayerUpgradeZone : SnapZone<PlayerUpgradeController>
{
    PlayerUpgradePopup _playerUpgradePopup = null!;

    protected override void Resolve(PlayerUpgradeController controller) => _playerUpgradePopup = controller.playerUpgradePopup;

    protected override void OnZoneWaitComplete()
    {
        _playerUpgradePopup.SetOpeningMethodToZone();
        _playerUpgradePopup.Open();
    }
}
