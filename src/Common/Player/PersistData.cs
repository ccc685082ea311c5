namespace PlovikStudio.Managers;

/// <summary>What is remembered of the player. Saved whole, so names and numbers stay as they are.</summary>
public sealed class PersistData
{
    public bool isFirstOpenSinceInstall;
    public bool isSoundEnabled = true;
    public bool isMusicEnabled = true;
    public bool isHapticsEnabled = true;
    public bool playerOnInfiniteRideable;
    public bool isFirstVip = true;
    public bool isFirstShoeVip = true;
    public bool canShowInter;
    public bool didSendNotification;

    /// <summary>The last message that was sent, by channel.</summary>
    public Dictionary<string, int> lastNotificationMessageId = [];

    public bool isTicketBought;
    public bool isOnboardingDone;
    public bool isMoneyBagShowed;
    public bool isSelfCustomerOnboardingDone;
    public int onboardingDoneNumber;
    public bool hasCashierDemoUsed;
    public int claimedRewardCount;
    public bool didShowSelfCustomerHelpCamera;
    public DateTime nextDailyRewardDate = Clock.Now;
    public DateTime nextSubscriptionRewardDate = Clock.Now;
    public string? quitDate;
    public int gameLevel = 1;
    public RoomType currentRoom;
    public CarpetCleaningMachineType lastSelectedFoamerMachine;
    public SceneType lastSceneType;
    public bool isMaxWorkerCapacityReached;
    public bool isMaxWorkerCapacityIncreased;
    public AdjustEvents adjustEvents = new();
    public double adRevenueTotal;
    public SkinTypes lastSelectedSkinType = SkinTypes.MainCharacter;
    public string? lastSelectedPetType;
    public EnvironmentTypes lastSelectedEnvType;
    public bool hasVistrelShowed;
    public DateTime tournamentEndTime;
    public DateTime cleanWorkerCdEndTime;
    public DateTime dirtyWorkerCdEndTime;
    public DateTime shoeWorkerCdEndTime;
    public int mysteryBoxCheatCount;

    /// <summary>A mystery box is paid, and its prize hasn't been taken yet.</summary>
    public bool isMysteryBoxPaid;
}
