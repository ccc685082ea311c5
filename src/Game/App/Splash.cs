using PlovikStudio.RemoteConfigs.Parser;
using ZandrelIAP;
using ZandrelSDK;
using IAPProduct = ZandrelSDK.DataModels.IAPProduct;

namespace _Game.Scripts;

/// <summary>
/// First half of start-up, on the first frame of the splash scene: shipped configuration, outside services, fetched configuration,
/// then the managers scene in its place. Nothing that fails or hangs outside keeps the player here.
/// </summary>
public sealed class Splash : Component
{
    const float ServicesBeginShare = 0.3f, ServicesShare = 0.3f, ServicesDoneShare = 0.7f, LoadingManagersShare = 0.8f;

    /// <summary>In how many seconds the bar fills up to what is done: for steps that take a while, and for parts of them.</summary>
    const float StepFillSeconds = 2, PartFillSeconds = 0.5f;

    public int sceneToLoad;
    public LoadingBar loadingBar = null!;
    public IAPSettings iapSettings = null!;
    public string defaultsRawJson = "";

    protected override void OnStart()
    {
        ReadDefaults();
        loadingBar.ChangeProgressBar(ServicesBeginShare, StepFillSeconds);
        ZandrelCallbacks.OnLoadingProgress += OnLoadingProgress;
        ZandrelCallbacks.OnSDKInitialized += OnSDKInitialized;
        if (Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.SetRemoteConfigClass(typeof(LaundryRemoteConfig));
        Initialize.ExecuteMethodWithCatch(SetProducts);
        StartRoutine(StartServices());
    }

    /// <summary>Lets the key for closing close windows during start-up. Later the menus see to it.</summary>
    protected override void OnFrame()
    {
        if (Input.IsPressed(Key.Escape)) Ui.CloseTop();
    }

    protected override void OnDestroy()
    {
        ZandrelCallbacks.OnLoadingProgress -= OnLoadingProgress;
        ZandrelCallbacks.OnSDKInitialized -= OnSDKInitialized;
    }

    /// <summary>Starts the outside services. If there is a server, players read what it hears before it hears anything.</summary>
    static IEnumerator StartServices()
    {
        if (Settings.Current.TellsOfPlayer) ConsentManager.Instance.StartFlow(forceGdpr: false);
        while (ConsentManager.Instance.IsShowing) yield return null;
        Zandrel.Initialize();
    }

    void SetProducts()
    {
        if (!Zandrel.IAPAdapter.IsAlive()) return;
        var products = iapSettings.productList.Select(row => new IAPProduct(row.productId, row.iapProductType, row.containsNoAds)
        {
            Price = row.Price, Title = row.Title,
        });
        Zandrel.IAPAdapter.SetProducts([.. products]);
    }

    void ReadDefaults()
    {
        try
        {
            var values = ConfigurationJson.Read<OrderedDictionary<string, string>>(defaultsRawJson)!;
            LaundryRemoteConfig.Current = AddLevels(ConfigurationJson.Read<LaundryRemoteConfig>(defaultsRawJson)!, values);
        }
        catch (Exception failure)
        {
            Log.Error($"The shipped configuration can't be read, so the game runs without it: {failure.Message}");
        }
    }

    void OnLoadingProgress(Tag tag, float progress, float totalProgress) =>
        loadingBar.ChangeProgressBar(ServicesBeginShare + ServicesShare * Math.Clamp(totalProgress, 0, 1), PartFillSeconds);

    void OnSDKInitialized()
    {
        ZandrelCallbacks.OnLoadingProgress -= OnLoadingProgress;
        ZandrelCallbacks.OnSDKInitialized -= OnSDKInitialized;
        TakeFetchedConfiguration();
        Initialize.ExecuteMethodWithCatch(AnalyticsManager.Instance.ResolveDependencies);
        loadingBar.ChangeProgressBar(ServicesDoneShare, StepFillSeconds);
        LoadAsyncManager.LoadSceneAsync(sceneToLoad, (_, isDone) =>
        {
            // Once the managers are loaded, the bar is gone with the splash scene.
            if (isDone) SceneManager.AnnounceLoaded(SceneType.Managers);
            else loadingBar.ChangeProgressBar(LoadingManagersShare, seconds: 0);
        });
    }

    /// <summary>Takes over the fetched configuration in place of the shipped one, which stays if nothing was fetched.</summary>
    static void TakeFetchedConfiguration()
    {
        try
        {
            var remote = Zandrel.FirebaseAdapter;
            if (remote.IsAlive() && remote.FetchedValues.Count > 0 && remote.GetRemoteConfigs<LaundryRemoteConfig>() is { } fetched)
            {
                LaundryRemoteConfig.Current = AddLevels(fetched, remote.FetchedValues);
                LaundryRemoteConfig.isFetchedConfigs = true;
            }
        }
        catch (Exception failure)
        {
            Log.Warning($"The fetched configuration can't be used: {failure.Message}");
        }
        LaundryRemoteConfig.Current ??= new();
        LaundryRemoteConfig.Initialize();
    }

    static LaundryRemoteConfig AddLevels(LaundryRemoteConfig record, IReadOnlyDictionary<string, string> values)
    {
        record.buildings = BuildingConfigParser.Instance.Create(values);
        record.characters = CharacterConfigParser.Instance.Create(values);
        return record;
    }
}
