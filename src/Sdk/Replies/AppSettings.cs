namespace ZandrelSDK;

/// <summary>A newer version of the game that the server knows of.</summary>
public sealed class AppUpdate
{
    public string updateType = "";
    public string appVersion = "";
    public string title = "";
    public string message = "";
    public string imageUrl = "";

    /// <summary>Optional unless the server says otherwise in a word that is known.</summary>
    [JsonIgnore] public UpdateType UpdateType => updateType.ToEnum<UpdateType>(ignoreCase: true);
}

/// <summary>Switches of the service layer that the server holds. What a reply lacks is off.</summary>
public sealed class AppSettings
{
    public bool isEventCollectionEnabled;
    public bool isPushNotificationEnabled;
    public bool isHeatmapEnabled;
    public bool isDiagnosticsEnabled;

    /// <summary>Requests that failed are sent again in batches when the player turns away.</summary>
    public bool isRequestLogicEnabled;

    public bool isReachabilityCheckEnabled;
    public bool isMemoryUsageEnabled;
    public float focusInterval;
    public AppUpdate appUpdate = new();
    public List<string> disabledActivityKinds = [];
    public List<string> disabledEventNames = [];

    /// <summary>The game's id in its store.</summary>
    public string storeId = "";

    public static AppSettings Default => new()
    {
        isPushNotificationEnabled = true,
        isRequestLogicEnabled = true,
        isReachabilityCheckEnabled = true,
        focusInterval = 300,
        disabledActivityKinds = [.. new[] { ActivityKind.Session, ActivityKind.Event, ActivityKind.AttUpdate }
            .Select(EnumExtensions.ToSnakeCaseString)],
    };

    public bool HasDisabledEventName(string name) => disabledEventNames.Contains(name);

    public bool HasDisabledActivityKind(ActivityKind kind) => disabledActivityKinds.Contains(kind.ToSnakeCaseString());
}
