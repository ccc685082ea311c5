using System.Globalization;
using ZandrelIAP;
using ZandrelSDK;

namespace Quenvar.SceneBuilders;

/// <summary>The one way into the game, for the window and for tests: what must stand before the first scene, then the splash.</summary>
public static class GameProgram
{
    /// <summary>Whether somebody walks about: no doors are closed, and no window keeps the world still.</summary>
    public static bool IsPlaying => SceneController.Instance && !SceneManager.Instance.isSceneChanging && !StillBackdrop.IsWanted;

    /// <summary>Starts the game. Called once, after the engine's folders and clock are set and before the first frame.</summary>
    public static void Start()
    {
        Prepare();
        OpenFirstScene();
    }

    /// <summary>The first half of a start, which changes nothing that is saved: afterwards it is known where everything lies.</summary>
    public static void Prepare()
    {
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Business.All = Businesses.All;
        Settings.Load([.. AdjustHelper.Names, .. AttributionMilestones.Names]);
    }

    /// <summary>The second half of a start, which opens the first scene.</summary>
    public static void OpenFirstScene()
    {
        if (SaveStore.FindUnreadable() is { } path)
        {
            ShowUnreadableSave($"{path} can't be read.");
            return;
        }
        if (!IdleFileMigration.CheckMigration())
        {
            ShowUnreadableSave($"The saved game is encrypted, and the password in {Settings.FilePath} doesn't open it.");
            return;
        }
        ConnectServices();
        Pictures.Inline = [Icons.Diamond];
        var prizes = new OfferPrizeSettings { offerPrizes = [.. OfferTable.All.Select(static offer => offer.MakePrize())] };
        SharedSettings.Add(prizes);
        SharedSettings.Add(new IAPSettings { productList = prizes.Products });
        if (LoadAsyncManager.AllScenes.Length == 0) LoadAsyncManager.AllScenes = SceneList.All;
        LoadAsyncManager.LoadSceneAsync(SceneList.SplashIndex, (_, isDone) =>
        {
            if (isDone) ApplicationBehaviour.Init();
        });
    }

    /// <summary>Lets what takes long to make be made beside the first frames. For a game that is seen.</summary>
    public static void Preload(bool isHeard)
    {
        _ = Townspeople.Prepare();
        if (isHeard) SoundTable.Prepare(Path.Combine(Folders.Cache, "sounds"));
    }

    /// <summary>Shows why a saved game can't be opened, in place of the game: nothing may be saved over it.</summary>
    static void ShowUnreadableSave(string reason)
    {
        SaveStore.Freeze();
        Preferences.Freeze();
        Log.Warning($"{reason} Nothing was changed.");
        Scenes.LoadInstead("Locked", UnreadableSaveScene.Build);
    }

    /// <summary>
    /// Connects the outside services and their adapters. With <see cref="Prepare"/> that is all that scenes need which show nothing but services.
    /// </summary>
    /// <param name="configuration">Configuration in place of the game's, as one JSON text.</param>
    public static void ConnectServices(string? configuration = null)
    {
        var native = new DesktopNativeSide(FileUtils.Folder) { Presenter = new NativeDialogs() };
        OutsideServices.Current = OutsideServices.Create(
            Settings.Current.Services, configuration ?? ShippedConfiguration.Text, Settings.Current.ConfigurationAddress,
            FetchedConfiguration.Lay, native, Settings.Current.HasDistantServer);
        if (OutsideServices.Current.Ads is SimulatedAds ads) ads.Presenter = new AdScreens();
        if (OutsideServices.Current.Store is SimulatedStore store)
        {
            store.Presenter = new StoreDialogs();
            store.HasDailyStock = Settings.Current.StoreHasDailyStock;
        }
        ZandrelUI.BuildOfflineView = ServiceWindows.AddOfflineView;
        AdapterLoader.Load();
    }
}
