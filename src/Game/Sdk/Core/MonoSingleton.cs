using Quenvar.Engine;

namespace ZandrelSDK;

/// <summary>Base of the service layer's own objects: whoever asks first creates the one that lives for the whole run.</summary>
[Order(-100)]
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    static readonly Lock InstanceLock = new();
    static T? _instance;

    static MonoSingleton() => Statics.OnReset(() => _instance = null);

    /// <summary>Equals null only while the program ends.</summary>
    public static T Instance
    {
        get
        {
            lock (InstanceLock)
            {
                if (_instance == null && !App.IsQuitting) Scenes.Create(typeof(T).Name, build: made => _instance = made.Add<T>());
                return _instance!;
            }
        }
    }

    protected override void OnCreate() => Scenes.SurviveLoads(Object);
}
