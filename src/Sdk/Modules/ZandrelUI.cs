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

/// <summary>Says that there is no connection. Led by <see cref="OfflinePlay"/>.</summary>
public sealed class OfflineView : Component
{
    public SceneObject panel = null!;
    public UiText txtTitle = null!, txtMessage = null!;

    public void Setup(OfflinePlayConfig config)
    {
        txtTitle.Text = config.Title;
        txtMessage.Text = config.Message;
    }

    public void Show() => panel.Active = true;

    public void Hide() => panel.Active = false;

    /// <summary>For its button.</summary>
    public void TryAgain()
    {
        if (OfflinePlay.IsInternetConnected) Hide();
    }

    protected override void OnCreate() => Hide();
}
