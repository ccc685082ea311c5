namespace ZandrelSDK;

/// <summary>Base of the service layer's own objects: whoever asks first creates the one that lives for the whole run.</summary>
[HookOrder(-100)]
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    /// <summary>Keeps its object when scenes change; cleared by those that live below another one.</summary>
    protected bool dontDestroy = true;

    static readonly Lock InstanceLock = new();
    static T? s_instance;

    static MonoSingleton() => Statics.OnReset(() => s_instance = null);

    /// <summary>The one instance, created by whoever asks first. Equals null only while the program ends.</summary>
    public static T Instance
    {
        get
        {
            lock (InstanceLock)
            {
                if (s_instance == null && !App.IsQuitting) s_instance = Scenes.FindFirst<T>();
                if (s_instance == null && !App.IsQuitting) Scenes.Create(typeof(T).Name, build: made => s_instance = made.Add<T>());
                return s_instance!;
            }
        }
    }

    /// <summary>Makes this the one instance, or destroys it if there is one. Derived classes call it first.</summary>
    protected override void OnCreate()
    {
        if (s_instance != null && s_instance != this)
        {
            Log.Warning($"Instance of {typeof(T).FullName} already exists, not creating {Name}");
            Scenes.Destroy(Object);
            return;
        }
        s_instance = (T)this;
        if (dontDestroy) Scenes.SurviveLoads(Object);
    }
}
