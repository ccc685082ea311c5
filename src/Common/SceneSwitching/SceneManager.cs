namespace _Game.Scripts;

/// <summary>
/// Leads from one business to the next while the managers stay: doors close, the old scene goes, the new one comes, doors open.
/// Lives in the managers scene; start-up initialises it at its creation. One change at a time.
/// </summary>
public sealed class SceneManager : Singleton<SceneManager>
{
    const float BegunShare = 0.25f, UnloadedShare = 0.75f, LoadedShare = 1;
    const float BeginSeconds = 0.15f, StepSeconds = 0.3f;

    /// <summary>The loaded scenes in the order in which they were loaded.</summary>
    public static readonly List<SceneType> loadedScenes = [];

    /// <summary>The scenes of all businesses; the first one stands in for those that are missing.</summary>
    public List<SceneContainer> sceneContainersList = [];

    public SceneChangeEffectHandler sceneChangeEffectHandler = new();
    public UiImage fill = null!;
    public ShaderWarmer shaderWarmer = null!;

    /// <summary>Whether something goes on that a change of scenes would break off, such as a purchase.</summary>
    public Func<bool> isBusy = static () => false;

    /// <summary>Raised in each frame of a change with how far it has come, from 0 to 1.</summary>
    public readonly FloatEvent onProgress = new();

    /// <summary>True from the moment the doors are shut until the new scene is there. The doors move before and after that.</summary>
    public bool isSceneChanging;

    public Dictionary<SceneType, SceneContainer> sceneContainers = [];

    /// <summary>What parts of the present scene settle when it is left.</summary>
    static Action<SceneType>? s_settlements;

    bool _areDoorsClosing;

    static SceneManager() => Statics.OnReset(() =>
    {
        loadedScenes.Clear();
        s_settlements = null;
        onSceneChangeStarted = null;
        onSceneUnLoaded = null;
        onSceneLoaded = null;
    });

    /// <summary>Raised with the scene that is being left, once its parts have settled. For those who outlive it.</summary>
    public static event Action<SceneType>? onSceneChangeStarted;

    /// <summary>Raised with the scene that is gone.</summary>
    public static event Action<SceneType>? onSceneUnLoaded;

    /// <summary>Raised with the scene that has come; at start also with the managers scene.</summary>
    public static event Action<SceneType>? onSceneLoaded;

    public SceneContainer ActiveSceneContainer { get; private set; } = null!;

    /// <summary>The scene that the last change came from.</summary>
    public SceneType LastActiveScene { get; private set; }

    public SceneType HeadedScene { get; private set; }

    /// <summary>Whether doors move or are shut. Meanwhile nothing may open that waits for the player or stops the game.</summary>
    public bool IsBetweenScenes => isSceneChanging || _areDoorsClosing || sceneChangeEffectHandler.AreDoorsInTheWay;

    public void Initialize()
    {
        sceneContainers = sceneContainersList.ToDictionary(container => container.sceneType);
        HeadedScene = PersistManager.Instance.data.lastSceneType;
        ActiveSceneContainer = GetSceneContainer(HeadedScene);
        sceneChangeEffectHandler.Resolve();
    }

    public SceneContainer GetSceneContainer(SceneType sceneType) => sceneContainers.GetValueOrDefault(sceneType, sceneContainersList[0]);

    /// <summary>Leads to another scene. Refused during a purchase, during another change, and for a scene that there isn't.</summary>
    public void ChangeScene(SceneType sceneType)
    {
        if (isBusy() || _areDoorsClosing || isSceneChanging) return;
        if (!sceneContainers.ContainsKey(sceneType))
        {
            Log.Warning($"There is no scene {sceneType} to change to.");
            return;
        }
        if (Clock.TimeScale == 0) Log.WarningWithStack("A scene change waits for game time, which stands still.");
        _areDoorsClosing = true;
        sceneChangeEffectHandler.ChangeScene(sceneType, () => LoadScene(sceneType));
    }

    /// <summary>Leads to the town.</summary>
    public void ChangeCurrentScene() => ChangeScene(SceneType.SceneSelection);

    /// <summary>Replaces the present scene by another one, behind closed doors.</summary>
    public void LoadScene(SceneType sceneType)
    {
        var left = PersistManager.Instance.data.lastSceneType;
        isSceneChanging = true;
        _areDoorsClosing = false;
        LastActiveScene = left;
        HeadedScene = sceneType;
        loadedScenes.Remove(left);
        AnnounceChange(left);
        StartRoutine(Change(left, sceneType));
    }

    /// <summary>
    /// Lets a part of the present scene pay, finish or release something when that is left: once, and before anybody else hears of it. A component
    /// that is gone by then isn't called.
    /// </summary>
    public static void WhenLeft(Action<SceneType> settle) => s_settlements += settle;

    /// <summary>Lists a scene as loaded and says so. Called by start-up for those that it loads itself.</summary>
    public static void AnnounceLoaded(SceneType sceneType)
    {
        loadedScenes.Add(sceneType);
        onSceneLoaded.Raise(sceneType);
    }

    protected override void OnFrame()
    {
        if (isSceneChanging) onProgress.Raise(fill.FillShare);
    }

    IEnumerator Change(SceneType left, SceneType sceneType)
    {
        fill.FillShare = 0;
        yield return fill.FillTo(BegunShare, BeginSeconds).Ease(Ease.InOutSine);
        yield return RunStep(UnloadedShare, done => LoadAsyncManager.UnloadSceneAsync(GetSceneContainer(left).index, done));
        onSceneUnLoaded.Raise(left);
        fill.FillShare = UnloadedShare;
        shaderWarmer.TryWarmShaders(sceneType);
        yield return RunStep(LoadedShare, done => LoadAsyncManager.LoadSceneAsync(GetSceneContainer(sceneType).index, (_, isDone) =>
        {
            if (isDone) done();
        }, isAdded: true));
        FinishChange(sceneType);
    }

    /// <summary>Runs one half of a change of scenes, then lets the loading bar catch up.</summary>
    IEnumerator RunStep(float endShare, Action<Action> start)
    {
        bool isDone = false;
        start(() => isDone = true);
        while (!isDone) yield return Wait.EndOfFrame;
        yield return null;
        yield return fill.FillTo(endShare, StepSeconds).Ease(Ease.InOutSine);
    }

    void FinishChange(SceneType sceneType)
    {
        ActiveSceneContainer = GetSceneContainer(sceneType);
        PersistManager.Instance.currentScene = sceneType;
        sceneChangeEffectHandler.OpenDoors();
        AnnounceLoaded(sceneType);
        isSceneChanging = false;
    }

    /// <summary>Tells a scene's parts that it is being left, then all others. One that fails keeps neither the rest nor the change back.</summary>
    static void AnnounceChange(SceneType left)
    {
        var listeners = s_settlements + onSceneChangeStarted;
        s_settlements = null;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            if (listener.Target is EngineObject part && !part) continue;
            try { listener(left); }
            catch (Exception failure)
            {
                Log.Error($"Error while invoking onSceneChangeStarted: {failure.Message}");
                Log.Error($"{failure.StackTrace}");
            }
        }
    }
}
