namespace ZandrelSDK;

/// <summary>The service layer's own screen, above all of the game's. Made when something has to be shown there.</summary>
public sealed class ZandrelUI : MonoSingleton<ZandrelUI>
{
    const int Order = 1000;

    public OfflineView OfflineView { get; private set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        OfflineView = ServiceWindows.CreateOffline(Object, Order);
    }
}
