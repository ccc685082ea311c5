namespace ZandrelSDK;

/// <summary>Where the server takes each kind of request.</summary>
public static class ZandrelAPIEnvironment
{
    public const string Version = "v2";

    static readonly Dictionary<RequestType, string> Paths = new()
    {
        [RequestType.Health] = "/user/health",
        [RequestType.UserOpen] = "/user/open",
        [RequestType.UserUpdate] = "/user/update",
        [RequestType.Events] = "/events",
        [RequestType.UserAvatars] = "/user/avatars",
    };

    public static string BaseUrl => $"{ZandrelSettings.Instance.address}/{Version}";

    public static string UrlOf(RequestType type) => BaseUrl + Paths[type];

    /// <summary>The kind of a request that only knows its address.</summary>
    public static RequestType TypeOf(string url) => Paths.First(entry => url.EndsWith(entry.Value, StringComparison.Ordinal)).Key;
}
