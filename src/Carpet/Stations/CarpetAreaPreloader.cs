namespace _Game.Scripts.Carpet;

/// <summary>Lays a first carpet out on a station as soon as it has been bought.</summary>
public sealed class CarpetAreaPreloader : Component
{
    public CarpetArea carpetArea = null!;

    WiredEvent Opened => carpetArea.Find<BaseOpener>()!.onFinishOpenings;

    public void Preload()
    {
        Opened.Remove(Preload);
        carpetArea.PreLoadCarpet();
    }

    protected override void OnStart()
    {
        if (!carpetArea.IsUnlocked) Opened.Add(Preload);
    }
}
