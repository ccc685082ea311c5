namespace _Game.Scripts;

/// <summary>Celebrates on the player what he has bought for himself. Owned by his brain in the carpet shop.</summary>
public sealed class CarpetUpgradeFxPopper : ICarpetUpgradeListener
{
    const float FxDelay = 0.5f, StaySeconds = 0.7f;

    public ParticleEmitter fx = null!;

    /// <summary>The upgrades that are celebrated.</summary>
    public List<CarpetUpgradeType> poppingUpgrades = [];

    public bool zoomCam = true;

    CameraZoomer _zoomer = null!;
    Sequence _show;
    bool _hasZoomed;

    public void ResolveDependencies(CarpetPlayerBrain brain) => _zoomer = brain.cameraZoomer;

    public void OnSpawn()
    {
        _hasZoomed = false;
        CarpetUpgradeController.OnCarpetPlayerUpgraded += OnCarpetUpgradeValuesChanged;
    }

    public void OnDespawn()
    {
        _show.Kill();
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= OnCarpetUpgradeValuesChanged;
    }

    /// <summary>Celebrates a purchase. One during the show of another is seen at once.</summary>
    public void OnCarpetUpgradeValuesChanged((CarpetUpgradeType Type, float Value) upgrade)
    {
        if (!poppingUpgrades.Contains(upgrade.Type)) return;
        if (_hasZoomed || !zoomCam) fx.Play();
        _show.Kill();
        if (!zoomCam) return;
        _hasZoomed = true;
        _zoomer.SetZoom(isNear: true);
        _show = Tweens.Sequence().AppendPause(FxDelay).Call(fx.Play).AppendPause(StaySeconds).Call(() =>
        {
            _zoomer.SetZoom(isNear: false);
            _hasZoomed = false;
        });
    }
}
