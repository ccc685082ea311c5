using _Game.Scripts.Carpet.MapSelectionOnBoarding;
using _Game.Scripts.ParticlePrefabSystem;
using _Game.Scripts.WorkerSpeedBoostSystem;
using PlovikStudio.RunAfter;

namespace PlovikStudio.Managers;

/// <summary>
/// Holds what all businesses share; the builders of their scenes hand it on to whoever needs it.
/// Lives in the managers scene; start-up wires it in two steps, at its creation and on the first frame.
/// </summary>
public sealed class GameManager : Singleton<GameManager>
{
    public readonly MapProgressionHandler mapProgressionHandler = new();

    /// <summary>Holds the player's body and his brains for all businesses.</summary>
    public SceneObject playerRootTransform = null!;

    public PlayerHandler playerHandler = null!;
    public PlayerMovement playerMovement = null!;
    public PlayerCharacter playerCharacter = null!;
    public CameraHandler cameraHandler = null!;
    public PrefabContainer prefabContainer = null!;

    public EnvironmentController environmentController = null!;
    public PetController petController = null!;
    public LaundryPurchaseProposer laundryPurchaseProposer = null!;
    public InterPopupController interPopupController = null!;
    public CinematicEffect cinematicEffect = null!;
    public CameraFader cameraFader = null!;

    /// <summary>Takes the buttons and counters away while something else is to be seen.</summary>
    public UiFader canvasFader = null!;

    public IAPUI iapui = null!;
    public OfferPrizeSettings offerPrizeSettings = new();
    public BuildingUniqueKeyConnection buildingUniqueKeyConnection = null!;

    /// <summary>The guide arrow at the player's feet, which turns to where he has to go.</summary>
    public ArrowLooker arrowLooker = null!;

    /// <summary>The guide arrow on the screen, which leads the player to a place.</summary>
    public WorldToCanvasTutorialArrow worldToCanvasTutorialArrow = null!;

    /// <summary>Raised when the player has learnt the laundry.</summary>
    public VoidEvent onOnboardingDone = new();

    public readonly PlayerLocation playerLocation = new();
    public readonly OfferPrizeGranter offerPrizeGranter = new();

    /// <summary>The last of the two slaps by which customers are woken; -1 before the first.</summary>
    public int lastSlapAnimation = -1;

    /// <summary>Raised when the player is to be shown the way to the town.</summary>
    public static event Action? onMapOnboardingStarted
    {
        add => MiniMapSelectionOnboarding.onRequested += value;
        remove => MiniMapSelectionOnboarding.onRequested -= value;
    }

    /// <inheritdoc cref="LaundryRemoteConfig.Current"/>
    public static LaundryRemoteConfig configs { get => LaundryRemoteConfig.Current; set => LaundryRemoteConfig.Current = value; }

    /// <summary>The one that the whole game shares.</summary>
    public ActivityTracker activityTracker { get; } = new();

    /// <inheritdoc cref="PlayerLocation"/>
    public RoomType currentRoom { get => playerLocation.Current; set => playerLocation.Current = value; }

    /// <inheritdoc cref="SkinChangeController.HidesOffers"/>
    public bool isUiPopupsFreeze => SkinChangeController.Instance.HidesOffers;

    /// <inheritdoc cref="AfkController.IsAfk"/>
    public bool isAfk => AfkController.IsAfk;

    /// <inheritdoc cref="TournamentManager.isInit"/>
    public bool hasTournament => TournamentManager.Instance && TournamentManager.Instance.isInit;

    public bool IsLaundryPlayerOnRideable => GetPlayerBrain<PlayerBrain>(SceneType.Laundry).IsOnRideable;

    /// <summary>First step of start-up, when the managers scene is created.</summary>
    public void ResolveDependencies()
    {
        laundryPurchaseProposer.ResolveDependencies();
        cameraHandler.ResolveDependencies();
        AdsManager.Instance.Initialize();
        if (PersistManager.Instance.IsFirstOpen) PersistManager.Instance.ChangeFromRemoteConfigValues();
    }

    /// <summary>Second step of start-up, on the first frame of the managers scene.</summary>
    public void Initialize()
    {
        activityTracker.ResolveDependencies();
        WorkerBoostHandler.Initialize(prefabContainer.WorkerBoostParticlePrefab);
        AdditionalWorkerHandler.Initialize();
        ExtraWorkerOffer.onExtraWorkerBought += AdditionalWorkerHandler.BuyAdditionalWorker;
        interPopupController.ResolveDependencies();
        mapProgressionHandler.Initialize();
        foreach (var business in Business.All) business.Prepare?.Invoke();
        GamePause.RememberTimeScale();
        BuildingEvents.onBuildingUnlocked += SaveBuildingUnlocked;
    }

    /// <inheritdoc cref="PlayerHandler.GetPlayerBrain"/>
    public T GetPlayerBrain<T>(SceneType sceneType) where T : PlayerBrain => playerHandler.GetPlayerBrain<T>(sceneType);

    /// <summary>Remembers the purchase of a building for scenes that aren't loaded then.</summary>
    public void SaveBuildingUnlocked(IBuilding building) =>
        BuildingUniqueKeyConnection.UnlockedFlagOf(building.BuildingKey).Save(true);

    /// <inheritdoc cref="PlayerCharacter.SetColliderEnabled"/>
    public void SetPlayerCollider(bool isOn)
    {
        if (playerCharacter) playerCharacter.SetColliderEnabled(isOn);
    }

    public static void StartMapOnboarding() => MiniMapSelectionOnboarding.Request();

    public void PauseGame() => GamePause.Stop();

    /// <inheritdoc cref="GamePause.GoOn"/>
    public void ResumeGame() => GamePause.GoOn();

    /// <summary>Remembers the room that the player has entered. Anything but a room is ignored.</summary>
    public void OnRoomEnter(object? room)
    {
        if (room is RoomType entered) currentRoom = entered;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add<CoroutineHelper>();
    }
}
