namespace Quenvar.Engine;

/// <summary>Settings that all scenes share, found by type. The game lists them once at its start.</summary>
public static class SharedSettings
{
    static readonly Dictionary<Type, object> Listed = [];

    static SharedSettings() => Statics.OnReset(Listed.Clear);

    public static void Add(object settings) => Listed[settings.GetType()] = settings;

    /// <summary>The settings of a type as they are now; null where none are listed.</summary>
    public static T? Find<T>() where T : class => Listed.GetValueOrDefault(typeof(T)) as T;
}
