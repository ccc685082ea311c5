namespace PlovikStudio.Utilities;

/// <summary>Base of every manager: one component of each type, reached from anywhere. A second one removes itself at its creation.</summary>
[Order(-100)]
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>Whether the first instance survives scene loads. Switch it off for what belongs to a business scene.</summary>
    public bool dontDestroy = true;

    static readonly Lock InstanceLock = new();
    static T? _instance;
    static bool _isQuitting;

    static Singleton() => Statics.OnReset(() =>
    {
        _instance = null;
        _isQuitting = false;
    });

    /// <summary>The living instance on an active object. Equals null where there is none, which callers of optional managers test.</summary>
    public static T Instance
    {
        get
        {
            lock (InstanceLock)
            {
                if (_instance == null && !_isQuitting) _instance = Scenes.FindFirst<T>();
                return _instance!;
            }
        }
    }

    protected override void OnCreate()
    {
        App.OnQuit += OnQuit;
        if (_instance == this) return;
        if (_instance)
        {
            Log.Error($"Instance of {GetType().FullName} already exists, removing {Name}");
            Scenes.Destroy(Object);
            return;
        }
        _instance = (T)this;
        if (dontDestroy) Scenes.SurviveLoads(Object);
    }

    protected virtual void OnQuit() => _isQuitting = true;

    /// <summary>Lets go of the instance: one that is gone would keep the scene around it in memory.</summary>
    protected override void OnDestroy()
    {
        App.OnQuit -= OnQuit;
        if (ReferenceEquals(_instance, this)) _instance = null;
    }
}
