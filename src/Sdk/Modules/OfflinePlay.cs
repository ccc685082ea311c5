namespace ZandrelSDK;

/// <summary>Whether one may play without a connection, and what is shown if not.</summary>
public readonly record struct OfflinePlayConfig(bool IsOfflinePlayEnabled, int NetworkCheckDuration, string Title, string Message)
{
    public const string UsualTitle = "NO CONNECTION", UsualMessage = "Please check your internet connection and try again";
}

/// <summary>
/// Covers the game while there is no connection. Where one may play without, it goes at once. Started by <see cref="AdapterStart"/>.
/// </summary>
public sealed class OfflinePlay : BaseModule<OfflinePlay>
{
    static OfflinePlay() => Statics.OnReset(() => OnNetworkStatusChanged = null);

    /// <summary>Raised when the connection has come (true) or gone (false).</summary>
    public static event Action<bool>? OnNetworkStatusChanged;

    public static bool IsInternetConnected => OutsideServices.Current.HasNetwork;

    public OfflinePlayConfig StarterConfig { get; private set; }

    public static void ShowNetworkOfflineView() => ZandrelUI.Instance.OfflineView.Show();

    public static void HideNetworkOfflineView() => ZandrelUI.Instance.OfflineView.Hide();

    public void StartWith(OfflinePlayConfig config)
    {
        StarterConfig = config;
        if (config.IsOfflinePlayEnabled)
        {
            Scenes.Destroy(Object);
            return;
        }
        ZandrelUI.Instance.OfflineView.Setup(config);
        StartRoutine(Watch());
    }

    IEnumerator Watch()
    {
        var pause = Wait.RealSeconds(StarterConfig.NetworkCheckDuration);
        bool? wasConnected = null;
        while (true)
        {
            bool isConnected = IsInternetConnected;
            if (isConnected != wasConnected)
            {
                wasConnected = isConnected;
                OnNetworkStatusChanged.Raise(isConnected);
                if (isConnected) HideNetworkOfflineView();
            }
            // The view's button may have hidden it during a short moment with a connection.
            if (!isConnected) ShowNetworkOfflineView();
            yield return pause;
        }
    }
}
