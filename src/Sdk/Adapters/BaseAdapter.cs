namespace ZandrelSDK;

/// <summary>Base of all adapters, each on an object of its own for the whole run. Started once by <see cref="ZandrelCore"/>.</summary>
public abstract class BaseAdapter<T> : MonoSingleton<T>, IAdapter where T : BaseAdapter<T>, new()
{
    /// <summary>Progress of a service that has been asked to start.</summary>
    protected const float BegunShare = 0.1f;

    const string LogTag = "ZandrelAdapter";

    public event Action<bool, string>? OnInitialized;
    public event Action<Tag, float>? OnProgressChanged;

    public abstract int Order { get; }
    public bool IsInitialized { get; private set; }
    public virtual bool WaitForInitialize => false;
    public bool IsFinishedInitialization { get; set; }
    public virtual bool NeedsNetwork => false;

    protected abstract Tag Tag { get; }

    public void Initialize(Action<bool, string>? onInitialized, Action<Tag, float>? onProgressChanged)
    {
        if (IsInitialized)
        {
            ZandrelLogger.LogWarning($"{typeof(T).Name} is already initialized before", LogTag);
            return;
        }
        ZandrelLogger.Log($"Initialize is called {typeof(T).Name}", LogTag);
        OnInitialized += onInitialized;
        OnProgressChanged += onProgressChanged;
        StartService();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Name = Tag.ToString();
    }

    protected override void OnDestroy() => AdapterLoader.RemoveAdapter(this);

    protected abstract void StartService();

    /// <summary>Starts an outside service and passes its answer on. Without the service the adapter has failed.</summary>
    protected void Start(IService? service, Action? then = null)
    {
        if (service is null) InvokeOnInitialized(success: false, "The service is not there.");
        else service.Start(answer =>
        {
            if (answer.IsSuccess && then != null) then();
            else InvokeOnInitialized(answer.IsSuccess, answer.Message);
        });
    }

    /// <summary>Tells those who asked how the start ended, once. After start-up has given up on this adapter, nobody hears it.</summary>
    protected void InvokeOnInitialized(bool success, string message)
    {
        if (IsFinishedInitialization)
        {
            ZandrelLogger.LogWarning($"{typeof(T).Name} answered too late: {(success ? "started" : message)}", LogTag);
            return;
        }
        IsInitialized = success;
        IsFinishedInitialization = true;
        var waiting = OnInitialized;
        OnInitialized = null;
        waiting.Raise(success, message);
    }

    protected void InvokeOnProgressChanged(float progress) => OnProgressChanged.Raise(Tag, progress);
}
