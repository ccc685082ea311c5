/*
 * Ties the screen's rows to calls into the service layer and shows the log as it grows. OnCreate
 * builds a table of rows and actions, OnStart subscribes to the rows, and OnClickRow looks up the
 * pressed one there. Log lines come in through Hear on any thread and are posted to the main
 * thread, where Show puts them into rows; some actions write rows directly with InsertLogRow. Log
 * listening lasts from OnEnable to OnDisable, while service events are held from OnStart to
 * OnDestroy.
 */
using Quenvar.Extras;

namespace ZandrelSDK;

/// <summary>
/// The demonstration screen: a row for everything that the service layer can do, and below them the log. Starts the service layer on its first frame
/// unless that is done, and hears the log while it is shown.
/// </summary>
public sealed class ZandrelExample : Component
{
    const int MaxMessages = 20;
    /// <summary>
    /// The tolerance absorbs float rounding in the total: 0.9999995 is about 5e-7 short of 1 and
    /// counts as complete.
    /// </summary>
    const float HideDelay = 0.5f, ProgressTolerance = 1e-6f;
    const string GameServerScene = "NakamaScene", TokenKey = "nc_pack_1";

    /// <summary>
    /// A row may be left out of the scene; its null entry in the table never matches a pressed row.
    /// </summary>
    public Row? testBridge, consentStatus, idfa, alert, forceUpdate, privacyPopup, cmp, nakamaScene;

    /// <summary>The object that lines of the log are put below.</summary>
    public SceneObject logsParent = null!;
    public Template<RowLabel> logRowPrefab = null!;

    public Row? bannerAd, interAd, rwAd, bannerHideAd, mRecAd, mRecHideAd, maxDebugger, iapNoads, iapNoadsBundle, appRating, offlineView;

    /// <summary>Covers the screen until the service layer has started.</summary>
    public SceneObject loadingContent = null!;
    public UiImage loadingImage = null!;
    public UiText loadingText = null!;

    public UiScroll logScrollRect = null!;

    /// <summary>The button for a rewarded ad; off until there is one that can be watched.</summary>
    public UiButton rewardButton = null!;

    /// <summary>
    /// The newest message comes first. Only Show adds to it, so rows made directly by InsertLogRow
    /// are not repeated from here.
    /// </summary>
    readonly List<string> _logMessages = [];
    (Row? Row, Action<Row> Act)[] _actions = [];
    /// <summary>
    /// The log level from before the screen was enabled, put back when it is disabled.
    /// </summary>
    LogLevel _usualLevel;
    bool _isOpening;

    /// <summary>The thread on which a line is being shown. What it logs meanwhile would never end.</summary>
    volatile int _showingThreadId;

    /// <summary>Does what the pressed row stands for.</summary>
    public void OnClickRow(Row row)
    {
        // Sent before the lookup, so even a row without an action is reported.
        Zandrel.Event("click", parameters: Params.New().Set("msg", row.rowLabel.Text ?? ""));
        foreach (var (known, act) in _actions)
        {
            if (known != row) continue;
            act(row);
            return;
        }
    }

    public void InsertLogRow(string message)
    {
        // Marks this thread so that Hear drops whatever creating the row logs; otherwise each row
        // could bring about another without end.
        _showingThreadId = Environment.CurrentManagedThreadId;
        try
        {
            // Escaped so that markup inside a message is shown as text and not applied.
            logRowPrefab.Create(logsParent).SetText(Markup.Escape(message));
            logScrollRect.Progress = 1;
        }
        finally
        {
            // Must run even if creating the row throws, or Hear would go on dropping this thread's
            // lines. Managed thread ids start above zero, so 0 matches none.
            _showingThreadId = 0;
        }
    }

    /// <summary>
    /// Writes its rows straight to the panel, past _logMessages, so they are gone once Show clears
    /// the panel.
    /// </summary>
    public void PrintInfo()
    {
        InsertLogRow($"* Bundle ID: {Zandrel.BundleId}");
        InsertLogRow($"* SDK Version: {Zandrel.GetSdkVersion()}");
        InsertLogRow($"* App Version: {Zandrel.GetAppVersion()}");
        InsertLogRow($"* App Build Number: {Zandrel.GetAppBuildNumber()}");
        InsertLogRow($"* IDFV: {Zandrel.VendorId}");
        InsertLogRow($"* ClientId: {Zandrel.ClientId}");
        InsertLogRow($"* ZandrelId: {Zandrel.ZandrelId}");
        InsertLogRow($"* Has Supported CMP: {CmpService.Instance.HasSupportedCmp}");
        InsertLogRow($"* IsGdpr: {CmpService.Instance.IsGdpr}");
        InsertLogRow($"* CanShowAds: {CmpService.Instance.CanShowAds}");
        InsertLogRow($"* CanShowPersonalizedAds: {CmpService.Instance.CanShowPersonalizedAds}");
        CallSDKExample();
    }

    public void CallSDKExample() => Log.Info($"ZandrelId: {Zandrel.ZandrelId}");

    public void CheckRemoteConfigs()
    {
        // Without an adapter or a fetched record, GameManager keeps the configs that it has.
        if (!Zandrel.FirebaseAdapter.IsAlive() || Zandrel.FirebaseAdapter.GetRemoteConfigs<ExampleRemoteConfig>() is not { } fetched) return;
        Samples.GameManager.RemoteConfigs = fetched;
        ZandrelLogger.Log($"interFreq: {fetched.InterstitialFrequency}");
        if (fetched.AdjustEventTokens?.GetValueOrDefault(TokenKey) is { } token) ZandrelLogger.Log($"adjust {TokenKey}: {token}");
    }

    public async Task GetAvatars()
    {
        try
        {
            // No answer counts as 0 avatars. Failures are logged and end here, so a caller who
            // awaits this sees no exception.
            ZandrelLogger.Log($"Avatar count: {(await Zandrel.GetAvatars())?.avatars.Count ?? 0}");
        }
        catch (Exception failure)
        {
            ZandrelLogger.LogException(failure);
        }
    }

    public void Hide() => loadingContent.Active = false;

    public bool IsLevelFinished() => GameRandom.Int(0, 2) == 1;

    /// <summary>
    /// Runs before OnStart subscribes to the rows, so the table is ready for the first press. The
    /// row fields are read here once; a row assigned later would not be found.
    /// </summary>
    protected override void OnCreate() => _actions =
    [
        (testBridge, TestBridge),
        (consentStatus, WithLogLine(row => row.rowLabel.SetText(Zandrel.GetConsentStatus()))),
        (idfa, WithLogLine(_ => { })),
        (alert, WithLogLine(_ => Zandrel.ShowAlert("Alert", "This is a native alert dialog!"))),
        (forceUpdate, WithLogLine(_ => Zandrel.ShowForceUpdate("Update Available", "You must update the game!"))),
        (privacyPopup, WithLogLine(_ => Zandrel.ShowTermsOfServicePopup(isForced: true))),
        (cmp, row =>
        {
            // Logged before the form opens, because its outcome comes later through
            // OnCmpCompleted.
            ShowLine(row);
            CmpService.Instance.ShowCmp(OnCmpCompleted);
        }),
        (bannerAd, WithAds(ads => ads.ShowBannerAd())),
        (bannerHideAd, WithAds(ads => ads.HideBannerAd())),
        (mRecAd, WithAds(ads => ads.ShowMRecAd())),
        (mRecHideAd, WithAds(ads => ads.HideMRecAd())),
        (interAd, WithAds(ads => ads.ShowInterstitialAd(isShown => ZandrelLogger.Log($"Interstitial ad result {isShown}")))),
        (rwAd, WithAds(ads => ads.ShowRewardedAd(isEarned => ZandrelLogger.Log($"Rewarded ad result {isEarned}")))),
        (maxDebugger, WithAds(ads => ads.ShowMediationDebugger())),
        (iapNoads, _ => Purchase(SampleSetup.NoAds)),
        (iapNoadsBundle, _ => Purchase(SampleSetup.NoAdsBundle)),
        (appRating, _ => AppRating.Instance.ShowRatingPopup()),
        (offlineView, _ => ZandrelUI.Instance.OfflineView.Show()),
        (nakamaScene, _ => OpenGameServer()),
    ];

    protected override void OnEnable()
    {
        // Has to be read before the next line lowers the level, or OnDisable would put back Debug.
        _usualLevel = Log.LowestLevel;
        Log.LowestLevel = LogLevel.Debug;
        Log.OnLine += Hear;
    }

    protected override void OnDisable()
    {
        Log.OnLine -= Hear;
        Log.LowestLevel = _usualLevel;
    }

    protected override void OnStart()
    {
        loadingImage.FillShare = 0;
        loadingText.Text = "";
        loadingContent.Active = true;
        // Read before Initialize, which may change it; the end of this method needs to know how
        // things stood on arrival.
        bool hasStarted = ZandrelCore.Instance.HasStarted;
        if (!hasStarted) SampleSetup.SetUpAdapters();
        // Handlers here and below are added before Initialize, so that nothing it raises at once
        // is missed.
        ListenToAdapters();
        ZandrelCallbacks.OnLoadingProgress += OnLoadingProgress;
        ZandrelCallbacks.OnSDKInitialized += OnSDKInitialized;
        Zandrel.Initialize();
        // Takes in the rows that exist now; one created later is not heard unless it is subscribed
        // as well.
        foreach (var row in Scenes.FindAll<Row>()) row.OnClick += OnClickRow;
        if (consentStatus) consentStatus.rowLabel.SetText(Zandrel.GetConsentStatus());
        if (idfa) idfa.rowLabel.SetText(Zandrel.GetAdvertisementId());
        // That event has passed if another scene has started the service layer.
        if (hasStarted) OnSDKInitialized();
    }

    /// <summary>
    /// The services can outlive this screen, and their events would keep it referenced and call it
    /// after its end. Removing a handler that was never added does nothing, so an adapter that was
    /// absent in OnStart needs no special case.
    /// </summary>
    protected override void OnDestroy()
    {
        ZandrelCallbacks.OnLoadingProgress -= OnLoadingProgress;
        ZandrelCallbacks.OnSDKInitialized -= OnSDKInitialized;
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) Zandrel.ApplovinMaxAdapter.OnRewardedAdReady -= OnRewardedAdReady;
        if (!Zandrel.IAPAdapter.IsAlive()) return;
        Zandrel.IAPAdapter.OnPurchaseCompleted -= OnPurchaseCompleted;
        Zandrel.IAPAdapter.OnPurchaseFailed -= OnPurchaseFailed;
    }

    void ListenToAdapters()
    {
        if (Zandrel.IAPAdapter.IsAlive())
        {
            Zandrel.IAPAdapter.OnPurchaseCompleted += OnPurchaseCompleted;
            Zandrel.IAPAdapter.OnPurchaseFailed += OnPurchaseFailed;
        }
        if (!Zandrel.ApplovinMaxAdapter.IsAlive()) return;
        // The event tells only of ads that become ready from now on, so the present state is read
        // once here.
        rewardButton.IsInteractable = Zandrel.ApplovinMaxAdapter.IsRewardedAdReady;
        Zandrel.ApplovinMaxAdapter.OnRewardedAdReady += OnRewardedAdReady;
    }

    static void OnPurchaseCompleted(DataModels.IAPProduct product) => ZandrelLogger.Log($"Purchased Success: {product.Id}");

    static void OnPurchaseFailed(DataModels.IAPProduct? product, string message) =>
        ZandrelLogger.Log($"Purchased Failed: {product?.Id} failed reason: {message}");

    /// <summary>
    /// The button is touched only on the main thread. The post runs later, when the screen may be
    /// gone, hence the check inside.
    /// </summary>
    void OnRewardedAdReady() => MainThread.Post(() =>
    {
        if (rewardButton) rewardButton.IsInteractable = true;
    });

    void OnLoadingProgress(Tag tag, float progress, float totalProgress)
    {
        loadingImage.FillShare = totalProgress;
        // The bar shows the total, the text the share of the one adapter: a progress of 0.5 reads
        // "%50" after its tag, whatever the total is.
        loadingText.Text = MathF.Abs(1 - totalProgress) < ProgressTolerance ? "COMPLETED!" : $"{tag} is fetching... %{progress * 100}";
        ZandrelLogger.Log($"adapter: {tag}, progress: {progress}, totalProgress: {totalProgress}");
    }

    /// <summary>
    /// Reached through the event, or directly from OnStart if the service layer had started before.
    /// The cover goes HideDelay seconds after the details are printed.
    /// </summary>
    void OnSDKInitialized()
    {
        ZandrelLogger.Log("Done!");
        PrintInfo();
        CheckRemoteConfigs();
        StartRoutine(HideSoon());
    }

    IEnumerator HideSoon()
    {
        yield return Wait.Seconds(HideDelay);
        Hide();
    }

    void ShowLine(Row row) => InsertLogRow(row.rowLabel.Text ?? "");

    /// <summary>Adds to an action that the row's text, as it is afterwards, goes into the log.</summary>
    Action<Row> WithLogLine(Action<Row> act) => row =>
    {
        // The action comes first so that a text it changes, such as the consent status, is logged
        // in its new form.
        act(row);
        ShowLine(row);
    };

    /// <summary>
    /// The adapter is looked up at each press and not when the table is built, so one that appears
    /// later is used; without one, the press does nothing.
    /// </summary>
    static Action<Row> WithAds(Action<IApplovinMaxAdapter> act) => _ =>
    {
        if (Zandrel.ApplovinMaxAdapter.IsAlive()) act(Zandrel.ApplovinMaxAdapter);
    };

    void TestBridge(Row row)
    {
        // A row without an input field sends an empty text, and a null answer leaves just the
        // label in the log row.
        string? answer = Zandrel.TestBridge(row.inputField ? row.inputField.Text : "");
        InsertLogRow($"{row.rowLabel.Text} {answer}");
        CallSDKExample();
    }

    static void Purchase(string product)
    {
        if (!Zandrel.IAPAdapter.IsAlive()) return;
        Zandrel.IAPAdapter.Purchase(product, result =>
        {
            ZandrelLogger.Log($"{product} Purchase success? {result.success}");
            if (!result.success) ZandrelLogger.Log($"{product} Purchase failed: {result.failureReason}");
        });
    }

    static void OnCmpCompleted(CmpError? error)
    {
        const string tag = "CMP";
        var consent = CmpService.Instance;
        // These two codes mean that there was no form to show, so they are logged as ordinary
        // lines. Other errors are logged as errors, and null logs neither.
        if (error is { Code: CmpError.ErrorCode.FormUnavailable or CmpError.ErrorCode.FormNotRequired }) ZandrelLogger.Log(error, tag);
        else if (error is not null) ZandrelLogger.LogError(error, tag);
        ZandrelLogger.Log($"Has Supported CMP: {consent.HasSupportedCmp}", tag);
        ZandrelLogger.Log($"IsGdpr: {consent.IsGdpr}", tag);
        ZandrelLogger.Log($"CanShowAds: {consent.CanShowAds}", tag);
        ZandrelLogger.Log($"CanShowPersonalizedAds: {consent.CanShowPersonalizedAds}", tag);
        ZandrelLogger.Log($"CanTrackAnalytics: {consent.CanTrackAnalytics}", tag);
        ZandrelLogger.Log("Updating firebase user properties", tag);
        if (Zandrel.FirebaseAdapter.IsAlive()) Zandrel.FirebaseAdapter.UpdateUserProperties();
    }

    void OpenGameServer()
    {
        // The flag covers the time while the scene is loading, the lookup the time after it has
        // opened; together they keep a second press from adding the scene twice.
        if (_isOpening || Scenes.FindScene(GameServerScene) is not null) return;
        _isOpening = true;
        // The callback keeps the flag set until it is told that loading is done. The scene is
        // added beside this one, which stays open.
        LoadAsyncManager.LoadSceneAsync(GameServerScene, (_, isDone) => _isOpening = !isDone, isAdded: true);
    }

    /// <summary>Has a line of the log shown; any thread may call it.</summary>
    void Hear(LogLine line)
    {
        // Lines from the thread that is creating a row are dropped; lines from other threads are
        // kept and wait for the main thread.
        if (_showingThreadId != Environment.CurrentManagedThreadId) MainThread.Post(() => Show(line.Text));
    }

    /// <summary>
    /// Shows a message in a new row, which repeats what was logged before it. Once there is too much, it takes the place of all others.
    /// </summary>
    void Show(string message)
    {
        // The post may run after the screen was disabled or destroyed.
        if (!this || !IsActiveAndEnabled) return;
        _logMessages.Insert(0, message);
        // The first 20 messages each add a row. The 21st makes the count 21, so the oldest at
        // index 20 is dropped, the panel is cleared, and one row with the latest 20 remains. The
        // list then stays full, so each further message replaces that row.
        if (_logMessages.Count > MaxMessages)
        {
            _logMessages.RemoveAt(MaxMessages);
            // Goes backwards because destroying a child at once moves those after it down, and a
            // forward loop would skip some.
            for (int i = logsParent.ChildCount - 1; i >= 0; i--) Scenes.DestroyNow(logsParent.Child(i));
        }
        InsertLogRow(string.Join('\n', _logMessages));
    }
}
