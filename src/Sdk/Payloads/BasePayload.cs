/*
 * Gathers the facts about installation, device and running game that go with each message, mostly
 * copied from ZandrelCore. FillFields takes them all once; Refresh repeats only those that may
 * change before sending. Derived payloads extend both and call the base version, and ToJson writes
 * the result.
 */
namespace ZandrelSDK;

/// <summary>What every message to the server says about this installation.</summary>
public class BasePayload
{
    public string platform = ZandrelCore.Platform;
    public bool sandbox;
    public string idfa = "";
    public string idfv = "";
    public string gpsAdId = "";
    public string androidId = "";
    public string zandrelId = "";
    public string clientId = "";
    public string bundleId = "";
    public string appVersion = "";
    public string appBuildNumber = "";
    public string sdkVersion = ZandrelPlugin.SdkVersion;
    public string engineVersion = "";
    public string deviceLang = "";
    public string deviceModel = "";
    public string deviceCpuArch = "";
    public string deviceOsVersion = "";
    public string deviceTimeZoneOffset = "";
    public string devicePushToken = "";
    public long firstInstallTime;
    public float realTimeSinceStartup;
    public bool isFirstOpen;

    /// <summary>
    /// Set as the last step of the base FillFields, so it stays false if reading a value throws. It
    /// isn't written to the JSON.
    /// </summary>
    [JsonIgnore] public bool DidFilled { get; private set; }

    public virtual void FillFields()
    {
        var core = ZandrelCore.Instance;
        bundleId = core.BundleId;
        appVersion = core.appVersion;
        appBuildNumber = core.appBuildNumber;
        engineVersion = VersionCheckUtils.EngineVersion;
        deviceModel = "Desktop";
        deviceCpuArch = Utils.DeviceCpuArch;
        deviceOsVersion = Environment.OSVersion.VersionString;
        // The constant format gives hours, minutes and seconds, with a sign only for zones behind
        // UTC: "02:00:00" or "-03:30:00".
        deviceTimeZoneOffset = $"{TimeZoneInfo.Local.GetUtcOffset(Clock.Now):c}";
        devicePushToken = core.devicePushToken ?? "";
        firstInstallTime = core.firstInstallTime;
        RefreshChangeable();
        DidFilled = true;
    }

    /// <summary>Reads again what may change while a request waits.</summary>
    public virtual void Refresh() => RefreshChangeable();

    public string ToJson() => ServerJson.Write(this);

    /// <summary>
    /// Shared by the first filling and by Refresh. A value placed here is overwritten when a
    /// waiting request is refreshed; one that must keep the state of the first moment belongs in
    /// FillFields.
    /// </summary>
    void RefreshChangeable()
    {
        var core = ZandrelCore.Instance;
        gpsAdId = core.AdvertisementId;
        androidId = core.VendorId;
        zandrelId = core.ZandrelId;
        clientId = core.ClientId;
        deviceLang = Utils.LanguageCode;
        realTimeSinceStartup = Utils.RealTimeSinceStartup;
        isFirstOpen = core.isFirstOpen;
    }
}
