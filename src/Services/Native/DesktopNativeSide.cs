/*
 * Answers what the service layer asks of a desktop, drawing on the consent service, the save
 * folder and a presenter for dialogs. InitializePlugin has to come first, because it stores the
 * listener that later events and messages go to; without one they are dropped. Outgoing requests
 * are queued in NativeRequests, which sends back a message for a failure. Dialogs go through Show,
 * which hands them to the Presenter and acts once the button is pressed.
 */
using System.Globalization;
using System.Text.Json;
using Quenvar.Engine;

namespace Quenvar.Services;

/// <summary>The native side of the service layer on a desktop: asks the other services, the system and, through its presenter, the player.</summary>
public sealed class DesktopNativeSide : INativeSide
{
    public const string FirstInstallFile = "FirstInstallTime.dat", OfflineSessionFile = "OfflineSession.dat";

    const string Accepted = "TOS_ACCEPT";
    const int FormUnavailableCode = 2;

    readonly SaveSubfolder _folder;
    readonly NativeRequests _requests;
    readonly MemoryGauge _memory = new();
    INativeListener? _listener;

    /// <param name="folder">Where the service layer keeps its files.</param>
    public DesktopNativeSide(SaveSubfolder folder)
    {
        _folder = folder;
        // The lambda reads the listener when a request fails, not now, when it is still null.
        _requests = new(folder, OfflineSessionFile, report => _listener?.OnMessage("OnFailedRequest", report));
    }

    /// <summary>Where dialogs are shown; set by the interface.</summary>
    public INativePresenter? Presenter { get; set; }

    public IEnumerable<string> UnansweredRequests => _requests.Unanswered;

    /// <summary>
    /// Looked up at each use, because the current set of services can be replaced.
    /// </summary>
    static IConsent? Consent => OutsideServices.Current.Consent;

    public void InitializePlugin(string settings, INativeListener listener)
    {
        _listener = listener;
        _requests.WatchForQuit();
        // Posted rather than called, so the caller has returned from this method before the event
        // arrives.
        MainThread.Post(() => listener.OnEvent("""{"name":"OnPluginInitialized"}"""));
    }

    public string TestBridge(string text) => text;

    public string GetAppVersion() => App.Version;

    public string GetAppBuildNumber() => $"{App.BuildNumber}";

    public string GetLocale() => CultureInfo.InstalledUICulture.TwoLetterISOLanguageName;

    public string GetAdvertisingId() => InstallId.Value;

    /// <summary>Always true, as no player was asked whether he may be tracked.</summary>
    public bool IsLimitAdTrackingEnabled() => true;

    public void ShowCmp()
    {
        if (Consent is not { } consent) Report(new(IsSuccess: false, "There is no consent service."));
        else consent.ShowForm(Report);

        // A missing service and an answered form both end here, so the event comes exactly once
        // per answer. Only a failure carries an error, and its code is 2 whatever the cause.
        void Report(ServiceAnswer answer) => MainThread.Post(() => _listener?.OnEvent(answer.IsSuccess
            ? JsonSerializer.Serialize(new { name = "OnCmpCompleted" })
            : JsonSerializer.Serialize(new { name = "OnCmpCompleted", error = new { code = FormUnavailableCode, message = answer.Message } })));
    }

    public bool HasSupportedCmp() => Consent is { IsApplicable: true };

    public bool IsGDPR() => HasSupportedCmp();

    /// <summary>
    /// Only an explicit refusal forbids: without a consent service the pattern doesn't match and
    /// the answer is true, whereas HasSupportedCmp is then false.
    /// </summary>
    public bool CanShowAds() => Consent is not { AllowsAds: false };

    public bool CanShowPersonalizedAds() => Consent is not { AllowsPersonalAds: false };

    public bool CanTrackAnalytics() => Consent is not { AllowsAnalytics: false };

    /// <summary>
    /// The body must be a JSON object, since a report on the request looks up its sessionId.
    /// </summary>
    public void NativeRequest(string method, string url, string body, string appId, string authToken, int tryCount) =>
        _requests.Add(new(method, url, body, appId, authToken, tryCount));

    public void ShowAlert(string title, string message) => Show(new(title, message, "OK"));

    public void ShowForceUpdate(string title, string message) => Show(new(title, message, "Quit") { QuitsGame = true, OffersStorePage = true });

    public void ShowNetworkOfflineView(string content, string buttonTitle) => Show(new("", content, buttonTitle));

    /// <summary>
    /// Trim removes the blank line that is left over when either text is empty.
    /// </summary>
    public void ShowBlockedPopupView(string title, string content, string warningContent, string buttonTitle) =>
        Show(new(title, $"{content}\n\n{warningContent}".Trim(), "Quit") { QuitsGame = true });

    public void ShowPopupView(string popupType, string title, string content, string buttonTitle, params (string Text, string Address)[] links) =>
        Show(new(title, content, buttonTitle) { Links = [.. links.Where(link => link is { Text.Length: > 0, Address.Length: > 0 })] },
            () => _listener?.OnMessage("OnUserConsentAction", Accepted));

    public int GetMemoryUsage() => _memory.Megabytes;

    public int GetMemoryUsagePercentage() => _memory.Percent;

    /// <summary>
    /// The first call notes the current time and later ones return it. Absent or non-numeric text
    /// counts as not noted yet.
    /// </summary>
    public long GetFirstInstallTime()
    {
        string? noted;
        try
        {
            noted = _folder.Read(FirstInstallFile);
        }
        catch (SaveException failure)
        {
            Log.Warning(failure.Message);
            // Returns before the write, so a file that can't be read now isn't overwritten with a
            // later time.
            return 0;
        }
        if (long.TryParse(noted, CultureInfo.InvariantCulture, out long time)) return time;
        time = new DateTimeOffset(Clock.Now).ToUnixTimeMilliseconds();
        _folder.Write(FirstInstallFile, $"{time}");
        return time;
    }

    /// <summary>
    /// Without a presenter the dialog is only logged and pressed never runs, so no acceptance is
    /// reported and the game doesn't quit.
    /// </summary>
    void Show(NativeDialog dialog, Action? pressed = null)
    {
        if (Presenter is not { } presenter)
        {
            Log.Warning($"A dialog can't be shown: {dialog.Title}");
            return;
        }
        presenter.Show(dialog, () =>
        {
            if (dialog.QuitsGame) App.Host?.Quit();
            pressed.Raise();
        });
    }
}
