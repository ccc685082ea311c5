using System.ComponentModel;
using PlovikStudio.Ads;
using PlovikStudio.Ads.InterstitialSystem;
using Quenvar.DevTools;
using ZandrelSDK;

namespace _Game.Scripts;

/// <summary>
/// What testers can set and do. The options panel shows every public property and method that has a category; whoever adds one here has added
/// it there. Made when this computer turns out to be a tester's.
/// </summary>
public sealed class SROptions : INotifyPropertyChanged
{
    const string Haptic = "0.0.1 Haptic", ShopStats = "0.0.1 ShopStats", Economy = "1.0. Economy", OldEditor = "1.1. Old editor",
        Scene = "2.0. Scene", Ad = "3.0. Ad", Events = "3.1. Events", UserIds = "4.0.User IDs",
        Entrance = "5.0. Car wash cheats", Potions = "5.1. Car wash cheats", Offers = "6.0.O Offer Invoker",
        Time = "6.1. Time", ResetAll = "6.1. Reset", Configs = "6.2. Configs";

    const string ByHandTrigger = "debug_panellll";

    static readonly string[] LaundryOffers =
    [
        "diamond_1", "diamond_2", "diamond_3", "c_extra_worker", "ticket_1", "ticket_2", "ticket_3", "fairy_pack", "barbie_pack", "no_ads",
        "premium_pack", "premium_pack_2", "nc_worker_speed", "barbie_and_ken_pack", "nc_adopt_me", "s_month",
    ];

    static readonly string[] CarwashOffers =
        ["booster_card_pack", "auto_gang", "drone", "potion_pack_1", "potion_pack_2", "potion_pack_3", "starter_pack"];

    PropertyChangedEventHandler? _interfacePropertyChangedEventHandler;
    float _amplitude = 1, _frequency = 1, _hapticPause = 0.1f;
    double _lastHapticTime = double.NegativeInfinity;
    SceneType _targetScene;
    DebuggerEventPanel? _debuggerEventPanel;

    static SROptions() => Statics.OnReset(() => Current = null);

    /// <summary>Raised with the name of the property that was set.</summary>
    public event Action<string>? PropertyChanged;

    event PropertyChangedEventHandler? INotifyPropertyChanged.PropertyChanged
    {
        add => _interfacePropertyChangedEventHandler += value;
        remove => _interfacePropertyChangedEventHandler -= value;
    }

    /// <summary>The options of this run; null on everybody's computer but a tester's.</summary>
    public static SROptions? Current { get; private set; }

    /// <summary>Whether a reset has begun: nothing is written until the program has ended.</summary>
    public static bool isReset => SaveStore.IsFrozen;

    /// <summary>Makes the options. Called once, with the first tools.</summary>
    public static void OnStartup() => Current = new();

    [Category(Haptic), NumberRange(0, 1), Increment(0.1)]
    public float Amplitude { get => _amplitude; set => Change(ref _amplitude, value, nameof(Amplitude)); }

    [Category(Haptic), NumberRange(0, 1), Increment(0.1)]
    public float Frequency { get => _frequency; set => Change(ref _frequency, value, nameof(Frequency)); }

    [Category(Haptic), NumberRange(0, 10), Increment(0.1)]
    public float RepeatTimer { get => _hapticPause; set => Change(ref _hapticPause, value, nameof(RepeatTimer)); }

    [Category(Haptic)]
    public void ActivateHaptic()
    {
        DeactivateHaptic();
        if (SceneController.Instance) SceneController.Instance.OnTick += TestHaptic;
    }

    [Category(Haptic)]
    public void DeactivateHaptic()
    {
        if (SceneController.Instance) SceneController.Instance.OnTick -= TestHaptic;
    }

    [Category(ShopStats)]
    public void ToggleStatsShower()
    {
        var panel = TesterTools.Instance.editor;
        if (panel) panel.ToggleStatsShower();
    }

    [Category(Economy)]
    public void EarnLaundryMoney() => IdleInventory.EarnMoney(AdsDebugger.MoneyGift, Currencies.Money);

    [Category(Economy)]
    public void EarnDiamond() => IdleInventory.EarnMoney(AdsDebugger.DiamondGift, Currencies.Diamond);

    [Category(Economy)]
    public void EarnTicket() => IdleInventory.EarnMoney(AdsDebugger.TicketGift, Currencies.Ticket);

    [Category(Economy)]
    public void CarpetMoney() => IdleInventory.EarnMoney(AdsDebugger.OtherMoneyGift, Currencies.CarpetMoney);

    [Category(Economy)]
    public void AddBoosterCard()
    {
        var pack = Scenes.FindFirst<BoosterCardPack>();
        if (pack) pack.Buy();
    }

    [Category(Economy)]
    public void CarWashMoney() => IdleInventory.EarnMoney(AdsDebugger.OtherMoneyGift, Currencies.CarWashMoney);

    [Category(OldEditor), DisplayName("Old editor")]
    public void OpenOldDebug()
    {
        var panel = Scenes.FindFirst<EditorPanel>(includesInactive: true);
        if (!panel) return;
        panel.Display();
        TesterTools.Instance.HidePanel();
    }

    [Category(Scene), Choices(nameof(SelectableScenes))]
    public SceneType TargetScene { get => _targetScene; set => Change(ref _targetScene, value, nameof(TargetScene)); }

    /// <summary>The scenes that a tester can change to.</summary>
    public static IEnumerable<SceneType> SelectableScenes => SceneManager.Instance.sceneContainers.Keys;

    /// <summary>Changes to the chosen scene. The doors need game time, so it runs again if it was stopped.</summary>
    [Category(Scene)]
    public void ChangeScene()
    {
        if (Clock.TimeScale == 0) GamePause.GoOn();
        SceneManager.Instance.ChangeScene(TargetScene);
    }

    [Category(Ad)]
    public void InvokeInterstitial() => AdsManager.Instance.DisplayInterstitialAd(null);

    [Category(Ad)]
    public void InvokeRewarded() => AdsManager.Instance.DisplayRewardedAd(static _ => { });

    [Category(Ad)]
    public bool IsSkippingRewardeds
    {
        get => AdsManager.isSkippingRewardedAd;
        set => Change(ref AdsManager.isSkippingRewardedAd, value, nameof(IsSkippingRewardeds));
    }

    [Category(Ad)]
    public bool IsSkippingInter
    {
        get => AdsManager.IsSkippingInters;
        set => Change(ref AdsManager.IsSkippingInters, value, nameof(IsSkippingInter));
    }

    [Category(Ad)]
    public void LogInterTime()
    {
        if (Interstitials is { } timer) Log.Info($"left inter time:{timer.PassedSeconds}");
    }

    [Category(Ad), NumberRange(0, 3600), Increment(10)]
    public int PassedInterTime { get; set; }

    [Category(Ad)]
    public void SetInterTime()
    {
        if (Interstitials is { } timer) timer.PassedSeconds = PassedInterTime;
    }

    [Category(Ad), Sort(5)]
    public void OpenApplovinMediationDebug() => TesterTools.Instance.ShowMediation();

    [Category(Events), Sort(5)]
    public void OpenEventPanel() => EventPanel.Activate();

    [Category(Events), Sort(5)]
    public void ToggleAnalyticsEvents()
    {
        var pusher = AnalyticsManager.Instance.EventPusher;
        pusher.IsAnalyticsOff = !pusher.IsAnalyticsOff;
        Log.Info("Toggled analytics event push");
        Log.Info(pusher.IsAnalyticsOff ? "Analytics off not sending events" : "Analytics on sending events!");
    }

    [Category(Events), Sort(5)]
    public void CopyEventLogs() => TesterTools.Copy(string.Join('\n', EventPanel.events));

    [Category(UserIds), Sort(5)]
    public void CopyFirebaseID() => MainThread.StartUnawaited(static async () => TesterTools.Copy(await EditorPanel.GetFirebaseId()));

    [Category(UserIds), Sort(5)]
    public void DevicePushToken() => TesterTools.Copy(Zandrel.DevicePushToken);

    [Category(UserIds), Sort(5)]
    public void FirebaseAdapterUserID() => TesterTools.Copy(Zandrel.FirebaseAdapter.IsAlive() ? Zandrel.FirebaseAdapter.UserId : null);

    [Category(UserIds)]
    public void CopyZandrelID() => TesterTools.Copy(Zandrel.ZandrelId);

    /// <summary>Opens the way to buying the car wash, as if all had been bought that comes before it.</summary>
    [Category(Entrance), DisplayName("Make carwash building buyable")]
    public void UnlockCarwashEntrance()
    {
        string building = CarWashEntrance.Configs.prerequisiteBuilding;
        string key = IdleInventory.Instance.buildingUniqueKeyConnection.TryGettingUniqueKey(building, out string? unique) ? unique : building;
        if (!IdleInventory.persistentBuildings.TryGetValue(key, out var record)) return;
        record.unlocked = true;
        IdleInventory.Instance.CacheBuildingPersistData();
    }

    [Category(Potions), DisplayName("Set persistent potion duration")]
    public void RemovePersistenPotion()
    {
        const float remainingSeconds = 5;
        var potion = Scenes.FindFirst<ConsumablePotion>(includesInactive: true);
        if (potion) potion.SetEffectDuration(remainingSeconds);
    }

    [Category(Offers)]
    public string ProposalOfferKey { get; set; } = "";

    [Category(Offers)]
    public void InvokeProposal() => Propose(ByHandTrigger, ProposalOfferKey);

    [Category(Offers)]
    public void AddAllOffersToQueue() => Propose(IAPTriggerEventKeys.SessionStart, LaundryOffers);

    [Category(Offers)]
    public void AddCarwashOffersToQueue() => Propose(ByHandTrigger, CarwashOffers);

    [Category(Time), DisplayName("Toggle Time")]
    public void ToggleTime()
    {
        if (Clock.TimeScale == 0) GamePause.GoOn();
        else GamePause.Stop();
    }

    /// <summary>Deletes all that is saved and ends the program. Preferences stay.</summary>
    [Category(ResetAll), DisplayName("Reset game"), AsksTwice]
    public void Reset()
    {
        SaveStore.EraseEverything();
        App.Host?.Quit();
    }

    [Category(Configs)]
    public bool IsFetchedConfigs => LaundryRemoteConfig.isFetchedConfigs;

    /// <summary>The log of events, hidden at first. It listens from the first time that somebody asks for it.</summary>
    DebuggerEventPanel EventPanel
    {
        get
        {
            if (_debuggerEventPanel) return _debuggerEventPanel;
            _debuggerEventPanel = TesterTools.Instance.eventLogTemplate.Create(TesterTools.Instance.Object);
            _debuggerEventPanel.Deactivate();
            return _debuggerEventPanel;
        }
    }

    static InterstitialHandler? Interstitials => SceneController.Instance ? SceneController.Instance.InterstitialHandler : null;

    public void OnPropertyChanged(string propertyName)
    {
        PropertyChanged.Raise(propertyName);
        _interfacePropertyChangedEventHandler?.Invoke(this, new(propertyName));
    }

    static void Propose(string trigger, params string[] offers)
    {
        var game = GameManager.Instance;
        foreach (string offer in offers)
        {
            // Not everything that can be asked for is on sale.
            if (game.offerPrizeSettings.offerPrizes.Exists(prize => prize.offerKey == offer))
                game.laundryPurchaseProposer.AddWithoutPause(offer, trigger);
            else Log.Info($"There is no offer {offer}");
        }
    }

    void TestHaptic()
    {
        if (Clock.GameTime - _lastHapticTime < _hapticPause) return;
        _lastHapticTime = Clock.GameTime;
        Haptics.PlayPulse(_amplitude, _frequency);
    }

    void Change<T>(ref T field, T value, string name)
    {
        field = value;
        OnPropertyChanged(name);
    }

    /// <summary>What the panel calls an option.</summary>
    public sealed class DisplayNameAttribute(string displayName) : System.ComponentModel.DisplayNameAttribute(displayName);

    /// <summary>How far one press in the panel changes a number.</summary>
    public sealed class IncrementAttribute(double increment) : Attribute
    {
        public double Increment => increment;
    }

    /// <summary>The limits of a number.</summary>
    public sealed class NumberRangeAttribute(double min, double max) : Attribute
    {
        public double Min => min;
        public double Max => max;
    }

    /// <summary>Options with lower numbers come first; one without this attribute counts as 0.</summary>
    public sealed class SortAttribute(int priority) : Attribute
    {
        public int SortPriority => priority;
    }

    /// <summary>Names the member that lists what can be chosen.</summary>
    public sealed class ChoicesAttribute(string member) : Attribute
    {
        public string Member => member;
    }

    /// <summary>Marks what one slip would destroy, so that it has to be pressed twice.</summary>
    public sealed class AsksTwiceAttribute : Attribute;
}
