/*
 * Builds the lasting objects in three steps, as an iterator that hands back a rising number after
 * each: 0.3, 0.9 and 1. Foundations, wallet, screen and side managers come first, then the player,
 * wardrobe, scene manager and game manager, and last the object that starts the game. Later steps
 * search the objects of earlier ones or take them as arguments, so the order matters. References
 * that run both ways, or to something built later, can't be set while building; HandOver fills
 * them in once both ends exist.
 */
using _Game.Scripts.ParticlePrefabSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what lives for the whole run: the managers, the player and the camera. The businesses' scenes come and go beside it.</summary>
public static class ManagersScene
{
    /// <summary>
    /// Nothing is built until the caller enumerates this, and each advance runs only as far as the
    /// next yield. A caller that stops early leaves the later managers unbuilt, so it has to go on
    /// to the end.
    /// </summary>
    public static IEnumerable<float> Build(LoadedScene scene)
    {
        var splash = SplashPicture.Create(parent: null);
        splash.Bar.fillImage.FillShare = 0.8f;
        var stick = Scenes.Create("Movement", parent: null, made => made.Add<Stick>());
        var ads = AddFoundations();
        // One set of keys goes to both the wallet here and the game manager below, so the two work
        // with the same object.
        var buildingKeys = Buildings.MakeKeys();
        WalletSetup.Create(buildingKeys);
        var menu = HudBuilder.Create(stick);
        // Found once and passed on to the side managers and the wardrobe window. The search
        // includes inactive objects, so it works while the panel is hidden.
        var corners = menu.gamePanel.FindInChildren<ButtonCorners>(includesInactive: true)!;
        var shop = AddSideManagers(corners);
        yield return 0.3f;

        // The player must exist before the wardrobe and the game manager, which search his
        // children for the clothes, the movement and the character.
        var player = PlayerBuilder.Create();
        var (inventory, wardrobe) = AddWardrobe(player, shop, corners);
        var sceneManager = AddSceneManager();
        var manager = AddGameManager(player, menu, shop.IAPShop.iapUi, buildingKeys);
        // Runs only now because it reads fields that AddGameManager has filled, such as the
        // proposer, the cameras and the faders.
        HandOver(manager, ads, shop, inventory, wardrobe);
        Add<SRDebuggerInitializer>(it => it.build = TesterOverlayBuilder.Create);
        yield return 0.9f;

        // Comes last, since it is given the finished scene manager, the player's character out of
        // the game manager, and the splash picture with its bar.
        Scenes.Create("Initialize", build: made => made.Add<Initialize>(start =>
        {
            start.sceneManager = sceneManager;
            start.playerHandler = player;
            start.playerCharacter = manager.playerCharacter;
            start.loadingBar = splash.Bar;
            start.splash = splash.Object;
        }));
        yield return 1;
    }

    /// <summary>Adds what all other managers rely on: input, the player's record, services and sound.</summary>
    static AdsManager AddFoundations()
    {
        Add<InputManager>();
        Add<PersistManager>();
        Add<IAPManager>();
        // Returned to Build because the proposer and the activity tracker reach it only in
        // HandOver, when the game manager exists.
        var ads = Add<AdsManager>(it =>
        {
            AdBreakWindows.AddAnnouncements(it);
            it.bannerButton = NoAdsWindows.CreateBannerButton();
        });
        Add<AfkController>();
        SoundBuilder.Create();
        Add<DebugManager>();
        Add<LookAtManager>();
        Add<FocusManager>();
        return ads;
    }

    /// <summary>Adds windows and managers that no business needs to run.</summary>
    static IapController AddSideManagers(ButtonCorners corners)
    {
        PromptWindows.CreateVersionChecker();
        PromptWindows.CreateRater();
        FileWindows.Create();
        Add<QuestTracker>(it => QuestWindowBuilder.Create(corners, it));
        Add<NotificationManager>();
        // Stays null where tournaments aren't available. The score counter is added all the same
        // and gets that null, so its field may be empty.
        var tournaments = TournamentAPI.IsAvailable ? TournamentWindows.Create(corners) : null;
        Add<ScoreCounter>(it => it.tournamentManager = tournaments);
        Add<SmartLookManager>();
        var shop = Add<IapController>(controller =>
        {
            GiftWindows.SetIcons(controller);
            ShopWindowBuilder.SetUp(controller, corners);
        });
        Add<GameEndController>();
        Add<ProgressEventHandler>(it => it.adjustBlocks = AttributionMilestones.CreateProgressCounts());
        return shop;
    }

    /// <summary>
    /// Needs the finished body: the clothes switcher it looks for sits on the player's model. The
    /// pet controller, cameras, faders and character are set later, in HandOver.
    /// </summary>
    static (InventoryController Inventory, SkinChangeController Wardrobe) AddWardrobe(
        PlayerHandler player, IapController shop, ButtonCorners corners)
    {
        var inventory = Add<InventoryController>(it =>
        {
            it.defaultItems = WardrobeItems.FirstWorn;
            it.clothSwitcher = player.FindInChildren<ClothSwitcher>(includesInactive: true);
        });
        return (inventory, WardrobeWindowBuilder.Create(corners, shop.IAPShop));
    }

    /// <summary>
    /// Copies the list of business scenes and ties the doors, the garage door and the progress
    /// event to this manager. The doors are made first, because both the fill and the effect
    /// handler take from them.
    /// </summary>
    static SceneManager AddSceneManager() => Add<SceneManager>(manager =>
    {
        manager.sceneContainersList = [.. SceneList.BusinessScenes];
        manager.shaderWarmer = manager.Object.Add<ShaderWarmer>();
        // A function rather than a value, so a purchase that begins later is seen whenever the
        // manager asks.
        manager.isBusy = static () => IAPManager.HasOngoingPurchaseProcess;
        var doors = SceneChangeDoorBuilder.AddDoors(manager.Object);
        manager.fill = doors.fill;
        var effects = manager.sceneChangeEffectHandler;
        effects.doorHandler = doors;
        effects.fadeHandler = GarageDoorBuilder.Add(manager.Object, manager.onProgress);
        // The choice of doors is left to the business code, which gets the effects together with
        // the scene entered and the one left.
        effects.findEffect = (entered, left) => Business.FindDoors(effects, entered, left);
    });

    /// <summary>
    /// Adds the manager that holds what businesses find each time they open: the player, the camera and what they share on the screen.
    /// </summary>
    static GameManager AddGameManager(PlayerHandler player, MenuManager menu, IAPUI noAdsButton, BuildingUniqueKeyConnection buildingKeys) =>
        Add<GameManager>(manager =>
        {
            // The same container goes to the game manager and to the theme's controller, so a
            // template changed in it is changed for both.
            var templates = MakeTemplates();
            // The movement sits on the child object Body, not on the player's root. Pets, cameras
            // and the guide are therefore given the body, while playerRootTransform keeps the
            // root.
            var body = player.FindInChildren<PlayerMovement>(includesInactive: true)!;
            manager.playerHandler = player;
            manager.playerRootTransform = player.Object;
            manager.buildingUniqueKeyConnection = buildingKeys;
            manager.prefabContainer = templates;
            manager.playerMovement = body;
            manager.playerCharacter = player.FindInChildren<PlayerCharacter>(includesInactive: true)!;
            manager.petController = PetBuilder.Create(body);
            manager.offerPrizeSettings = SharedSettings.Find<OfferPrizeSettings>()!;
            // Before windows promise anything. Amounts that can't be read leave the offers as they are and everything else at work.
            Initialize.ExecuteMethodWithCatch(manager.offerPrizeSettings.ResolveDependencies);
            manager.laundryPurchaseProposer = ProposalWindows.Create(manager.offerPrizeSettings);
            manager.iapui = noAdsButton;
            EventListenerProps.Listen(noAdsButton.Object, manager.onOnboardingDone, noAdsButton.OnOnboardingDone);
            manager.interPopupController = AdBreakWindows.CreatePresent();
            var fader = HudBuilder.CreateCameraFader();
            manager.cameraFader = fader;
            manager.environmentController = ThemeBuilder.Create(manager.Object, menu, noAdsButton.corners, fader, templates);
            manager.cinematicEffect = HudBuilder.CreateLetterbox();
            manager.canvasFader = HudBuilder.CreateCanvasFader(menu);
            manager.mapProgressionHandler.mapProgressions = Businesses.MakeNewProgress();
            // Made after the environment controller, because the next line gives the same cameras
            // to that controller as well as to the game manager.
            var cameras = CameraBuilder.Create(body.Object);
            manager.cameraHandler = manager.environmentController.cameras = cameras;
            (manager.arrowLooker, manager.worldToCanvasTutorialArrow) =
                PlayerGuideBuilder.Create(player, body.Object, cameras, manager.onOnboardingDone);
        });

    /// <summary>Gives managers what was built after them.</summary>
    static void HandOver(GameManager manager, AdsManager ads, IapController shop, InventoryController inventory, SkinChangeController wardrobe)
    {
        // The proposer and the window between ads point at each other below, so neither could have
        // been complete when it was made.
        var proposer = manager.laundryPurchaseProposer;
        var granter = manager.offerPrizeGranter;
        granter.Keeper = proposer.petProposalPopup.keeper = inventory;
        granter.PlayerCharacter = manager.playerCharacter;
        proposer.interPopupController = manager.interPopupController;
        // The proposer, the ads manager and the game manager share one activity tracker, so they
        // all see the same record.
        proposer.activityTracker = ads.activityTracker = manager.activityTracker;
        manager.interPopupController.proposer = proposer;
        ads.proposer = proposer;
        shop.IAPShop.granter = granter;
        // The laundry brain sits on the laundry holder below the body. The search includes
        // inactive objects, so it is found even while that holder is switched off.
        shop.rider = manager.playerHandler.FindInChildren<LaundryPlayerBrain>(includesInactive: true)!;
        inventory.petController = manager.petController;
        wardrobe.cameras = manager.cameraHandler;
        wardrobe.cameraFader = manager.cameraFader;
        wardrobe.canvasFader = manager.canvasFader;
        wardrobe.player = manager.playerCharacter;
        wardrobe.skinChangePanel.environment = manager.environmentController;
        wardrobe.skinChangePanel.screen.seller.proposer = proposer;
        manager.playerCharacter.characterSwitcher.environment = manager.environmentController;
        AnalyticsManager.Instance.playerLocation = manager.playerLocation;
        // Applies only when the ads service is the simulated one and shows its ads through
        // AdScreens. With another service or presenter nothing is set.
        if (OutsideServices.Current.Ads is SimulatedAds { Presenter: AdScreens screens }) screens.buttons = manager.iapui.corners;
    }

    /// <summary>
    /// Makes a new container at each call, but the templates in it are shared static ones.
    /// </summary>
    static PrefabContainer MakeTemplates() => new()
    {
        LockGroupPrefab = PaymentProps.Lock, WorkerBoostParticlePrefab = ParticleEffects.SpeedTrail,
        HeartParticlePrefab = ThemeBuilder.Hearts, BatmanParticlePrefab = ThemeBuilder.Bats,
    };

    /// <summary>Adds a manager on an object of its own, named after it.</summary>
    static T Add<T>(Action<T>? setFields = null) where T : Component, new() =>
        Scenes.Create(typeof(T).Name, parent: null, made => made.Add(setFields));
}
