namespace ZandrelSDK;

/// <summary>Base of the service layer's own objects: whoever asks first creates the one that lives for the whole run.</summary>
[Order(-100)]
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    /// <summary>Keeps its object when scenes change; cleared by those that live below another one.</summary>
    protected bool dontDestroy = true;

    static readonly Lock InstanceLock = new();
    static T? _instance;

    static MonoSingleton() => Statics.OnReset(() => _instance = null);

    /// <summary>The one instance, created by whoever asks first. Equals null only while the program ends.</summary>
    public static T Instance
    {
        get
        {
            lock (InstanceLock)
            {
                if (_instance == null && !App.IsQuitting) _instance = Scenes.FindFirst<T>();
                if (_instance == null && !App.IsQuitting) Scenes.Create(typeof(T).Name, build: made => _instance = made.Add<T>());
                return _instance!;
            }
        }
    }

    /// <summary>Makes this the one instance, or destroys it if there is one. Derived classes call it first.</summary>
    protected override void OnCreate()
    {
        if (_instance != null && _instance != this)
        {
            Log.Warning($"Instance of {typeof(T).FullName} already exists, not creating {Name}");
            Scenes.Destroy(Object);
            return;
        }
        _instance = (T)this;
        if (dontDestroy) Scenes.SurviveLoads(Object);
    }
}
