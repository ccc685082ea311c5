using ZandrelIAP;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the first thing on screen: the game's name and a bar, while the outside services start.</summary>
public static class SplashScene
{
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        Scenes.Create("AnalyticsManager", build: made => made.Add<AnalyticsManager>(it =>
            it.smartLookInitialized = OutsideServices.Current.SessionRecording is not null));
        SettingsWindowBuilder.CreateConsentDialogs();
        var picture = SplashPicture.Create(parent: null);
        Scenes.Create("Splash", build: made => made.Add<Splash>(splash =>
        {
            splash.sceneToLoad = SceneList.ManagersIndex;
            splash.loadingBar = picture.Bar;
            splash.iapSettings = SharedSettings.Find<IAPSettings>()!;
            splash.defaultsRawJson = ShippedConfiguration.Text;
        }));
        yield return 1;
    }
}
