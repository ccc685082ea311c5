namespace ZandrelSDK;

/// <summary>Whether and when the player is asked for a rating.</summary>
public readonly record struct AppRatingConfig(bool IsEnabled, bool IsTimeBased, long ShowDelayTime, string StoreId);

/// <summary>Asks for a rating in the system's own dialog, or on the game's page in its store. Started by <see cref="AdapterStart"/>.</summary>
public sealed class AppRating : BaseModule<AppRating>
{
    const string DisabledMessage = "App ratings is not enabled from config!";

    TimeBasedAppRating? _timeBasedAppRating;
    string _url = "";

    public AppRatingConfig StarterConfig { get; private set; }

    public bool IsEnabled => StarterConfig.IsEnabled;

    public void StartWith(AppRatingConfig config)
    {
        StarterConfig = config;
        _url = MakeStoreAddress(config.StoreId.Length > 0 ? config.StoreId : Zandrel.BundleId);
        if (!config.IsTimeBased) return;
        _timeBasedAppRating = new(this, config);
        _timeBasedAppRating.Start();
    }

    /// <summary>Asks for a rating, unless the configuration forbids it. Answers once whether the player could be asked.</summary>
    public void ShowRatingPopup(Action<bool>? shown = null)
    {
        if (IsEnabled) ShowNativePopup(shown);
        else
        {
            ZandrelLogger.LogWarning(DisabledMessage);
            shown.Raise(false);
        }
    }

    /// <summary>Asks for a rating whatever the configuration says. Answers once whether the player could be asked.</summary>
    public void ShowNativePopup(Action<bool>? shown = null)
    {
        if (OutsideServices.Current.Review is not { } review) OpenStorePage("There is no dialog for ratings.");
        else review.Request(answer =>
        {
            if (!answer.IsSuccess) OpenStorePage(answer.Message);
            else
            {
                review.Launch();
                shown.Raise(true);
            }
        });

        void OpenStorePage(string reason)
        {
            ZandrelLogger.Log(reason);
            ZandrelLogger.LogWarning("No-Opt, opening store url");
            shown.Raise(_url.Length > 0 && App.OpenAddress(_url));
        }
    }

    /// <summary>Address of the game's page in its store; empty if the settings name no store.</summary>
    static string MakeStoreAddress(string id)
    {
        string page = Settings.Current.StorePage;
        bool isWhole = page.Length == 0 || page.Contains('?');
        return isWhole ? page : $"{page}?id={Uri.EscapeDataString(id)}";
    }
}
