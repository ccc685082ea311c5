/*
 * Holds the one live player record and passes nearly all reads and writes of it through
 * properties. Most setters store the value through Set, which then asks the delayed saver for a
 * write; two setters write at once instead. Both ways end in SaveDataInstantly, which hands over
 * the whole record, so an instant write also carries changes still waiting. LoadData swaps the
 * record object when the component is created, and ChangeFromRemoteConfigValues relies on the
 * first-run flag that LoadData sets, so it has to come later.
 */
namespace PlovikStudio.Managers;

/// <summary>
/// Keeps the record of the player, from its creation in the managers scene on.
/// Changes are written together a little later; also when the window loses focus, a scene is left or the program ends.
/// </summary>
public sealed class PersistManager : Singleton<PersistManager>, ISaveData
{
    /// <summary>
    /// Names both the file and the record in it. With another key LoadData would find no file and
    /// treat an existing player as new.
    /// </summary>
    const string Key = "PersistData";
    const float SaveDelay = 6;

    /// <summary>
    /// LoadData replaces this object, so don't keep a reference to it from before. A field changed
    /// directly here asks for no save; call SaveData afterwards, as after a change inside
    /// adjustEvents.
    /// </summary>
    public PersistData data = new();

    readonly DelayedSave _save;

    /// <summary>
    /// Built here because a field initializer can't refer to an instance method. The saver calls
    /// SaveDataInstantly, which reads data only then, so it writes the record that LoadData put in
    /// place.
    /// </summary>
    public PersistManager() => _save = new(SaveDataInstantly, SaveDelay, isRealTime: false);

    /// <summary>
    /// Raised by the setters only, even if the value stays the same. Loading raises neither event,
    /// so a listener has to read the starting value itself.
    /// </summary>
    public event Action<bool>? onSoundStateChanged;
    public event Action<bool>? onMusicStateChanged;

    /// <summary>There was no record, so this is the first run. A damaged one doesn't count as none.</summary>
    public bool IsFirstOpen { get; private set; }

    public string DataKey => Key;

    public bool PlayerOnInfiniteRideable { get => data.playerOnInfiniteRideable; set => Set(ref data.playerOnInfiniteRideable, value); }
    public SceneType currentScene { get => data.lastSceneType; set => Set(ref data.lastSceneType, value); }
    public bool IsTicketBought { get => data.isTicketBought; set => Set(ref data.isTicketBought, value); }
    public DateTime NextDailyRewardDate { get => data.nextDailyRewardDate; set => Set(ref data.nextDailyRewardDate, value); }
    public DateTime NextSubscriptionRewardDate { get => data.nextSubscriptionRewardDate; set => Set(ref data.nextSubscriptionRewardDate, value); }
    public DateTime TournamentEndTime { get => data.tournamentEndTime; set => Set(ref data.tournamentEndTime, value); }
    public DateTime DirtyWorkerCdEndTime { get => data.dirtyWorkerCdEndTime; set => Set(ref data.dirtyWorkerCdEndTime, value); }
    public DateTime CleanWorkerCdEndTime { get => data.cleanWorkerCdEndTime; set => Set(ref data.cleanWorkerCdEndTime, value); }
    public DateTime ShoeWorkerCdEndTime { get => data.shoeWorkerCdEndTime; set => Set(ref data.shoeWorkerCdEndTime, value); }
    public RoomType CurrentRoom { get => data.currentRoom; set => Set(ref data.currentRoom, value); }
    public bool HasCashierDemoUsed { get => data.hasCashierDemoUsed; set => Set(ref data.hasCashierDemoUsed, value); }
    public bool IsFirstVip { get => data.isFirstVip; set => Set(ref data.isFirstVip, value); }
    public bool IsFirstShoeVip { get => data.isFirstShoeVip; set => Set(ref data.isFirstShoeVip, value); }
    public bool HapticsEnabled { get => data.isHapticsEnabled; set => Set(ref data.isHapticsEnabled, value); }
    public bool IsMoneyBagShowed { get => data.isMoneyBagShowed; set => Set(ref data.isMoneyBagShowed, value); }
    public bool IsOnboardingDone { get => data.isOnboardingDone; set => Set(ref data.isOnboardingDone, value); }
    public bool DidSendNotification { get => data.didSendNotification; set => Set(ref data.didSendNotification, value); }
    public bool CanShowInter { get => data.canShowInter; set => Set(ref data.canShowInter, value); }
    public int OnboardingDoneNumber { get => data.onboardingDoneNumber; set => Set(ref data.onboardingDoneNumber, value); }
    public int ClaimedRewardCount { get => data.claimedRewardCount; set => Set(ref data.claimedRewardCount, value); }
    public bool DidShowSelfCustomerHelpCamera
    {
        get => data.didShowSelfCustomerHelpCamera;
        set => Set(ref data.didShowSelfCustomerHelpCamera, value);
    }
    public bool IsSelfCustomerOnBoardingDone { get => data.isSelfCustomerOnboardingDone; set => Set(ref data.isSelfCustomerOnboardingDone, value); }
    public bool HasVistrelShowed { get => data.hasVistrelShowed; set => Set(ref data.hasVistrelShowed, value); }
    public int GameLevel { get => data.gameLevel; set => Set(ref data.gameLevel, value); }
    public int MysteryBoxCheatCount { get => data.mysteryBoxCheatCount; set => Set(ref data.mysteryBoxCheatCount, value); }
    public bool IsMysteryBoxPaid { get => data.isMysteryBoxPaid; set => Set(ref data.isMysteryBoxPaid, value); }
    public double AdRevenueTotal { get => data.adRevenueTotal; set => Set(ref data.adRevenueTotal, value); }
    public SkinTypes LastSelectedSkinType { get => data.lastSelectedSkinType; set => Set(ref data.lastSelectedSkinType, value); }
    public EnvironmentTypes LastSelectedEnvType { get => data.lastSelectedEnvType; set => Set(ref data.lastSelectedEnvType, value); }
    public string? LastSelectedPetType { get => data.lastSelectedPetType; set => Set(ref data.lastSelectedPetType, value); }

    public bool SoundsEnabled
    {
        get => data.isSoundEnabled;
        set
        {
            data.isSoundEnabled = value;
            onSoundStateChanged.Raise(value);
            SaveData();
        }
    }

    public bool MusicEnabled
    {
        get => data.isMusicEnabled;
        set
        {
            Set(ref data.isMusicEnabled, value);
            onMusicStateChanged.Raise(value);
        }
    }

    /// <summary>Date on which the player left the game. Written at once: it is set when the program may be about to end.</summary>
    public string? QuitDate
    {
        get => data.quitDate;
        set
        {
            // Goes round Set, whose delay of 6 seconds could outlast the program and lose the
            // date.
            data.quitDate = value;
            SaveDataInstantly();
        }
    }

    /// <summary>The cleaning machine that the player used last. Written at once.</summary>
    public CarpetCleaningMachineType LastSelectedFoamerMachine
    {
        get => data.lastSelectedFoamerMachine;
        set
        {
            data.lastSelectedFoamerMachine = value;
            SaveDataInstantly();
        }
    }

    public void SaveData() => _save.Request();

    /// <summary>
    /// Skips the delay but cancels no request that is waiting. The action handed over changes the
    /// live record, not a copy made here.
    /// </summary>
    public void SaveDataInstantly() => SavedRecords.Save(Key, data, () => data.didShowSelfCustomerHelpCamera = true);

    public void LoadData()
    {
        // Has to be asked before anything is saved, since a save creates the file. A first run
        // writes nothing here, so the file appears only with the first save.
        IsFirstOpen = !SaveStore.HasFile(Key);
        data = IsFirstOpen ? new() { isFirstOpenSinceInstall = true } : SaveStore.LoadSafely(Key, Key, data);
    }

    /// <summary>Settings that the first run takes from the configuration.</summary>
    public void ChangeFromRemoteConfigValues()
    {
        // Asks for no save, so the value reaches the file with the next one. On a first run a
        // later call would overwrite what the player has chosen meanwhile.
        if (IsFirstOpen) data.isHapticsEnabled = LaundryRemoteConfig.Current.androidHapticEnabled;
    }

    /// <summary>The last message that a channel has sent; -1 if there was none yet.</summary>
    public int GetLastNotificationIndexBy(string channelId) => data.lastNotificationMessageId.GetValueOrDefault(channelId, -1);

    public void SetLastNotificationIndexBy(string channelId, int index)
    {
        // Changes an entry inside the dictionary, not a field of the record, so Set can't be used
        // and the save is requested separately.
        data.lastNotificationMessageId[channelId] = index;
        SaveData();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Until this has run, data holds only defaults, and values set earlier can't be relied on
        // to survive.
        LoadData();
    }

    void Set<T>(ref T field, T value)
    {
        // The reference points straight into the record: GameLevel = 2 changes data.gameLevel at
        // once, and only the file lags behind. Equal values aren't filtered out, so each
        // assignment requests a save.
        field = value;
        SaveData();
    }
}
