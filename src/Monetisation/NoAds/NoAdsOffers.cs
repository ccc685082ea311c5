namespace _Game.Scripts;

/// <summary>The window that sells the end of all ad breaks. Opened by the button for it.</summary>
public sealed class NoAdsOffers : Component
{
    const float CloseDelay = 1.5f;

    public PanelFader panelFader = null!;

    /// <summary>Opens the window, but not for a player who has ended the ad breaks already.</summary>
    public void Open()
    {
        if (!AdsManager.Instance.IsAdsOff) panelFader.SetFade(isClosing: false, joyStickState: true);
    }

    public void Close() => panelFader.SetFade(isClosing: true, joyStickState: true);

    public void CloseWithDelay() => Later.InGameTime(CloseDelay, Close);
}
