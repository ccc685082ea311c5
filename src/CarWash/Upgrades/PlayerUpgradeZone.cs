namespace _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;

/// <summary>Before the tool bench, where that window opens.</summary>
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
