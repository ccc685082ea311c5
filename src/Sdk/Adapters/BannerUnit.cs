using ZandrelSDK;

namespace Quenvar.Sdk;

/// <summary>An ad beside which the game goes on. Once destroyed it stays away for the rest of the run. Owned by the adapter.</summary>
sealed class BannerUnit(IAdBanner unit)
{
    public AdUnitStatus Status { get; private set; }

    public void Load()
    {
        if (Status != AdUnitStatus.Destroyed) unit.Load();
    }

    public void Show()
    {
        if (Status == AdUnitStatus.Destroyed) return;
        Status = AdUnitStatus.Showing;
        unit.Show();
    }

    public void Hide()
    {
        if (Status == AdUnitStatus.Destroyed) return;
        Status = AdUnitStatus.Hidden;
        unit.Hide();
    }

    public void Destroy()
    {
        Hide();
        Status = AdUnitStatus.Destroyed;
    }
}
