namespace PlovikStudio.Utilities;

/// <summary>Base of every manager: one component of each type, reached from anywhere. A second one removes itself at its creation.</summary>
[HookOrder(-100)]
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    /// <summary>Whether the first instance survives scene loads. Switch it off for what goes with a business's scene.</summary>
    public bool dontDestroy = true;

    static readonly Lock InstanceLock = new();
    static T? s_instance;
    static bool s_isQuitting;

    static Singleton() => Statics.OnReset(() =>
    {
        s_instance = null;
        s_isQuitting = false;
    });

    /// <summary>The living instance on an active object. Equals null where there is none, which callers of optional managers test.</summary>
    public static T Instance
    {
        get
        {
            lock (InstanceLock)
            {
                if (s_instance == null && !s_isQuitting) s_instance = Scenes.FindFirst<T>();
                return s_instance!;
            }
        }
    }

    protected override void OnCreate()
    {
        App.OnQuit += OnQuit;
        if (s_instance == this) return;
        if (s_instance)
        {
            Log.Error($"Instance of {GetType().FullName} already exists, removing {Name}");
            Scenes.Destroy(Object);
            return;
        }
        s_instance = (T)this;
        if (dontDestroy) Scenes.SurviveLoads(Object);
    }

    protected virtual void OnQuit() => s_isQuitting = true;

    /// <summary>Lets go of the instance: one that is gone would keep the scene around it in memory.</summary>
    protected override void OnDestroy()
    {
        App.OnQuit -= OnQuit;
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }
}
