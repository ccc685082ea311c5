namespace ZandrelSDK;

/// <summary>The adapters by role. Filled once, before the first scene; a role without an adapter is a service that isn't there.</summary>
public static class AdapterLoader
{
    static AdapterLoader() => Statics.OnReset(Adapters.Clear);

    public static Dictionary<Type, IAdapter> Adapters { get; } = [];

    /// <summary>Creates all adapters of this program.</summary>
    public static void Load()
    {
        AddAdapter<IFirebaseAdapter>(ZandrelFirebase.FirebaseAdapter.Instance);
        AddAdapter<IIAPAdapter>(ZandrelIAP.ZandrelIAPAdapter.Instance);
        AddAdapter<IApplovinMaxAdapter>(ZandrelApplovinMax.ApplovinMaxAdapter.Instance);
        AddAdapter<IAdjustAdapter>(ZandrelAdjust.AdjustAdapter.Instance);
        AddAdapter<IFacebookAdapter>(ZandrelFacebook.FacebookAdapter.Instance);
    }

    /// <summary>The first adapter of a role stays.</summary>
    public static void AddAdapter<T>(T adapter) where T : class, IAdapter
    {
        ZandrelLogger.Log($"Loaded adapter: {adapter.GetType().Name} order {adapter.Order}", "Adapters");
        Adapters.TryAdd(typeof(T), adapter);
    }

    /// <summary>Gives up an adapter that is destroyed: its service isn't there any more.</summary>
    public static void RemoveAdapter(IAdapter adapter)
    {
        foreach (var (role, registered) in Adapters)
            if (registered == adapter) Adapters.Remove(role);
    }

    public static T? GetAdapter<T>() where T : class, IAdapter => Adapters.GetValueOrDefault(typeof(T)) as T;
}
