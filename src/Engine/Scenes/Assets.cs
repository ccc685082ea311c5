namespace Quenvar.Engine;

/// <summary>Settings that many places share, found by name. The game lists them once at its start.</summary>
public static class Assets
{
    static readonly Dictionary<string, object> Listed = [];

    static Assets() => Statics.OnReset(Listed.Clear);

    /// <summary>Lists one under the name of its type.</summary>
    public static void Add(object asset) => Listed[asset.GetType().Name] = asset;

    public static void Add(string name, object asset) => Listed[name] = asset;

    /// <summary>The asset as it is now; null where there is none of that name and type.</summary>
    public static T? Find<T>(string? name = null) where T : class => Listed.GetValueOrDefault(name ?? typeof(T).Name) as T;
}
