namespace _Game.Scripts;

/// <summary>
/// Second half of start-up: wires the managers when their scene is created and on its first frame,
/// then loads beside them the business where the player was last. A step that fails is logged, and the next one runs.
/// </summary>
[HookOrder(100)]
public sealed class Initialize : Component
{
    const string AppOpenCountKey = "app_open_count";
    const float LoadingBusinessShare = 0.8f, HalfWayShare = 0.5f;

    public SceneManager sceneManager = null!;
    public PlayerHandler playerHandler = null!;
    public PlayerCharacter playerCharacter = null!;
    public LoadingBar loadingBar = null!;

    /// <summary>Covers everything until the first business is there.</summary>
    public SceneObject splash = null!;

    static Initialize() => Statics.OnReset(() =>
    {
        onFirstMapLoad = null;
        onFirstMapLoaded = null;
    });

    /// <summary>Raised when the first business is about to load.</summary>
    public static event Action<SceneType>? onFirstMapLoad;

    public static event Action<SceneType>? onFirstMapLoaded;

    /// <inheritdoc cref="ApplicationBehaviour.OpenCount"/>
    public static int AppOpenCount { get => ApplicationBehaviour.OpenCount; set => ApplicationBehaviour.OpenCount = value; }

    public static void ExecuteMethodWithCatch(Action method)
    {
        try
        {
            method();
        }
        catch (Exception failure)
        {
            Log.Error($"An error occurred: {failure.Message}");
            Log.Error($"{failure.StackTrace}");
        }
    }

    protected override void OnCreate()
    {
        ExecuteMethodWithCatch(sceneManager.Initialize);
        playerHandler.SetBrainDictionary();
        ExecuteMethodWithCatch(InventoryController.Instance.ResolveDependencies);
        ExecuteMethodWithCatch(GameManager.Instance.ResolveDependencies);
        ExecuteMethodWithCatch(playerHandler.ResolveDependencies);
        ExecuteMethodWithCatch(() => AppOpenCount = SaveStore.LoadSafely(AppOpenCountKey, SaveStore.DefaultFile, 0));
    }

    protected override void OnStart()
    {
        ExecuteMethodWithCatch(() => InventoryController.Instance.StartRoutine(InventoryController.Instance.Initialize()));
        ExecuteMethodWithCatch(playerHandler.Initialize);
        ExecuteMethodWithCatch(GameManager.Instance.Initialize);
    }

    /// <summary>Loads the first business, once. Everybody has heard by now that the managers are loaded, which must come first.</summary>
    protected override void OnFrame()
    {
        Enabled = false;
        LoadFirstBusiness();
    }

    void LoadFirstBusiness()
    {
        loadingBar.ChangeProgressBar(LoadingBusinessShare, seconds: 0);
        var container = sceneManager.GetSceneContainer(PersistManager.Instance.currentScene);
        // A scene that this version lacks is forgotten, or the player would be sent there.
        if (container.sceneType != PersistManager.Instance.currentScene) PersistManager.Instance.currentScene = container.sceneType;
        playerHandler.InitializePlayer(container.sceneType);
        onFirstMapLoad.Raise(container.sceneType);
        AppOpenCount++;
        ExecuteMethodWithCatch(() => SaveStore.SaveSafely(AppOpenCountKey, SaveStore.DefaultFile, AppOpenCount));
        LoadAsyncManager.LoadSceneAsync(container.index, (progress, isDone) =>
        {
            if (progress >= HalfWayShare) loadingBar.ChangeProgressBar(1, seconds: 0);
            if (isDone) OnFirstBusinessLoaded(container.sceneType);
        }, isAdded: true);
    }

    void OnFirstBusinessLoaded(SceneType sceneType)
    {
        ExecuteMethodWithCatch(playerCharacter.CharacterSwitcher.ResolveDependencies);
        SceneManager.AnnounceLoaded(sceneType);
        onFirstMapLoaded.Raise(sceneType);
        sceneManager.sceneChangeEffectHandler.OpenFirstDoors(sceneType);
        Scenes.Destroy(splash);
    }
}
