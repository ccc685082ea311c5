namespace ZandrelSDK;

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

    /// <summary>Hides the view if there is a connection again. Called by its button.</summary>
    public void TryAgain()
    {
        if (OfflinePlay.IsInternetConnected) Hide();
    }

    protected override void OnCreate() => Hide();
}
