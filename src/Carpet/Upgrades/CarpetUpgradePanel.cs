namespace _Game.Scripts;

/// <summary>The window that sells the carpet shop's upgrades, opened by their zone on the floor. The view tilts while it is open.</summary>
public sealed class CarpetUpgradePanel : Component
{
    const float TiltSeconds = 1;

    static readonly Vector3 TiltAngles = new(10, 0, 0);

    public Popup popup = null!;
    public CarpetUpgradeUI[] carpetUpgradeUis = [];
    public CarpetCameraZoomer cameraZoomer = null!;

    public void Open() => popup.Show();

    public void Close() => popup.Hide();

    protected override void OnCreate()
    {
        popup.onWillShow += () => Turn(Vector3.Zero, TiltAngles);
        popup.onWillHide += () => Turn(TiltAngles, Vector3.Zero);
        foreach (var row in carpetUpgradeUis) row.OnBuySucceed += OnBuySucceed;
    }

    void OnBuySucceed(CarpetUpgradeUI bought)
    {
        foreach (var row in carpetUpgradeUis) row.SetButtons();
    }

    void Turn(Vector3 from, Vector3 to)
    {
        var rest = cameraZoomer.carpetLocalEulerRotation;
        cameraZoomer.RotateCam(rest + from, rest + to, TiltSeconds);
    }
}
