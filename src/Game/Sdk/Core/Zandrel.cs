using Quenvar.Engine;
using Quenvar.Services;

namespace ZandrelSDK;

/// <summary>The one door to the outside services. Everybody asks here; start-up opens it.</summary>
public static class Zandrel
{
    public static bool IsReady => ZandrelCore.Instance.IsReady;

    /// <summary>Names this installation to the services.</summary>
    public static string ZandrelId => InstallId.Value;

    public static IFirebaseAdapter? FirebaseAdapter => AdapterLoader.GetAdapter<IFirebaseAdapter>();
    public static IIAPAdapter? IAPAdapter => AdapterLoader.GetAdapter<IIAPAdapter>();
    public static IApplovinMaxAdapter? ApplovinMaxAdapter => AdapterLoader.GetAdapter<IApplovinMaxAdapter>();
    public static IAdjustAdapter? AdjustAdapter => AdapterLoader.GetAdapter<IAdjustAdapter>();
    public static IFacebookAdapter? FacebookAdapter => AdapterLoader.GetAdapter<IFacebookAdapter>();

    /// <summary>Starts all services. <see cref="ZandrelCallbacks.OnSDKInitialized"/> follows, whatever happens to them.</summary>
    public static void Initialize() => ZandrelCore.Instance.Init();

    public static string GetAppVersion() => App.Version;

    public static string GetAppBuildNumber() => $"{App.Build}";

    /// <summary>The same for everything that this installation runs.</summary>
    public static string VendorId => InstallId.Value;

    /// <summary>What tester lists know this device by.</summary>
    public static string GetAdvertisementId() => InstallId.Value;
}
