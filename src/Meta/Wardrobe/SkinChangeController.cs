using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>
/// The way into the wardrobe and back. While it is open, the player stands where he was, and nothing interrupts. Lives in the managers scene;
/// called by the dressing room, the button on the screen, and whoever sells what the wardrobe shows.
/// </summary>
public sealed class SkinChangeController : Singleton<SkinChangeController>
{
    const float FadeSeconds = 0.3f, BlendDelay = 0.5f, StandBlendSeconds = 0.5f, GameBlendSeconds = 0.8f, LeaveDelay = 0.7f, CloseOfferDelay = 2.5f;
    const int PlayerCameraPriority = 5;

    public SkinChangePanel skinChangePanel = null!;

    /// <summary>The wardrobe's stand with its cameras; hiding it gives the picture back to the game.</summary>
    public SceneObject wardrobe = null!;

    public InventoryMusicHandler inventoryMusicHandler = null!;
    public ShopOfferShower shopOfferShower = null!;
    public CameraHandler cameras = null!;
    public CameraFader cameraFader = null!;

    /// <summary>Takes counters and buttons away while the wardrobe is open.</summary>
    public UiFader canvasFader = null!;

    public PlayerCharacter player = null!;

    bool _wasOpenedBefore;

    /// <summary>Whether the wardrobe is open: from the first click until everything is as before.</summary>
    public bool isOpened { get; private set; }

    /// <summary>Whether free workers are kept back because the player is in the wardrobe. Ends when he turns to go.</summary>
    public bool HidesOffers { get; private set; }

    public void GoToWardrobe()
    {
        if (isOpened || SceneManager.Instance.IsBetweenScenes) return;
        isOpened = true;
        Ui.CloseTop(); // offers of the car wash leave the buttons free, and would lie on the clothes
        if (!_wasOpenedBefore) AnalyticsManager.Instance.SendButtonInventoryEvent(EventOutcome.Click);
        _wasOpenedBefore = true;
        inventoryMusicHandler.Play();
        HoldGame();
        Fade(() =>
        {
            cameras.SetBlendTime(0);
            wardrobe.Active = true;
            skinChangePanel.OpenPanel();
            CoroutineExecuter.InvokeDelayedInGame(this, BlendDelay, () => cameras.SetBlendTime(StandBlendSeconds));
        });
    }

    /// <summary>Leaves the wardrobe. The player comes back as whoever he chose to be. Nothing happens if it isn't open.</summary>
    public void GoBackFromWardrobe()
    {
        if (!skinChangePanel.isOpened) return;
        CoroutineExecuter.InvokeDelayedInGame(this, CloseOfferDelay, shopOfferShower.Close);
        inventoryMusicHandler.Stop();
        skinChangePanel.ClosePanel();
        cameras.SetBlendTime(0);
        cameras.SetMainCameraPriority(PlayerCameraPriority);
        HidesOffers = false;
        CoroutineExecuter.InvokeDelayedInGame(this, LeaveDelay, Leave);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        inventoryMusicHandler.ResolveDependencies();
    }

    void Leave()
    {
        player.CharacterSwitcher.ConvertCharacter(PersistManager.Instance.LastSelectedSkinType);
        canvasFader.activityHandler.SetEnabled(InstanceId);
        Fade(() =>
        {
            skinChangePanel.Object.Active = false;
            wardrobe.Active = false;
        }, () =>
        {
            LetGameGoOn();
            cameras.SetBlendTime(GameBlendSeconds);
            isOpened = false;
        });
    }

    void Fade(Action onDark, Action? onComplete = null) => StartRoutine(cameraFader.FadeInTurn(FadeSeconds, onDark, onComplete));

    /// <summary>Keeps the player where he is, and all else away. Counters and offers come back sooner than the rest.</summary>
    void HoldGame()
    {
        player.SetColliderEnabled(false);
        InputManager.Instance.SetJoystickActive(isActive: false, InstanceId);
        InterstitialHandler.ActivityHandler.SetDisabled(InstanceId);
        HidesOffers = true;
        canvasFader.activityHandler.SetDisabled(InstanceId);
    }

    void LetGameGoOn()
    {
        player.SetColliderEnabled(true);
        InputManager.Instance.SetJoystickActive(isActive: true, InstanceId);
        InterstitialHandler.ActivityHandler.SetEnabled(InstanceId);
    }
}
