using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>
/// The way into the wardrobe and back. While it is open, the player stands where he was, and nothing interrupts. Lives in the managers scene;
/// called by the dressing room, the button on the screen, and whoever sells what the wardrobe shows.
/// </summary>
public sealed class SkinChangeController : Singleton<SkinChangeController>
{
    const float FadeSeconds = 0.3f, BlendAfter = 0.5f, StandBlend = 0.5f, GameBlend = 0.8f, LeaveAfter = 0.7f, CloseOfferAfter = 2.5f;
    const int PlayersCamera = 5;

    public SkinChangePanel skinChangePanel = null!;

    /// <summary>The wardrobe's stand with its cameras; hiding it gives the picture back to the game.</summary>
    public SceneObject wardrobe = null!;

    public InventoryMusicHandler inventoryMusicHandler = null!;
    public ShopOfferShower shopOfferShower = null!;
    public CameraFader cameraFader = null!;

    /// <summary>Takes counters and buttons away while the wardrobe is open.</summary>
    public UiFader canvasFader = null!;

    public PlayerCharacter player = null!;

    bool _wasOpenedBefore, _isLeaving;

    /// <summary>Whether the wardrobe is open: from the first click until everything is as before.</summary>
    public bool isOpened { get; private set; }

    /// <summary>Whether free workers are kept back because the player is in the wardrobe. Ends when he turns to go.</summary>
    public bool HidesOffers { get; private set; }

    public void GoToWardrobe()
    {
        if (isOpened || SceneManager.Instance.isSceneChanging) return;
        isOpened = true;
        if (!_wasOpenedBefore) AnalyticsManager.Instance.SendButtonInventoryEvent(EventOutcome.Click);
        _wasOpenedBefore = true;
        inventoryMusicHandler.Play();
        HoldGame(true);
        Fade(() =>
        {
            CameraHandler.Current.SetBlendTime(0);
            wardrobe.Active = true;
            skinChangePanel.OpenPanel();
            CoroutineExecuter.InvokeDelayedInGame(this, BlendAfter, () => CameraHandler.Current.SetBlendTime(StandBlend));
        });
    }

    /// <summary>Leaves the wardrobe. The player comes back as whoever he chose to be. Nothing happens if it isn't open.</summary>
    public void GoBackFromWardrobe()
    {
        if (!skinChangePanel.isOpened || _isLeaving) return;
        _isLeaving = true;
        CoroutineExecuter.InvokeDelayedInGame(this, CloseOfferAfter, shopOfferShower.Close);
        inventoryMusicHandler.Stop();
        skinChangePanel.ClosePanel();
        CameraHandler.Current.SetBlendTime(0);
        CameraHandler.Current.SetMainCameraPriority(PlayersCamera);
        HidesOffers = false;
        CoroutineExecuter.InvokeDelayedInGame(this, LeaveAfter, Leave);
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
            HoldGame(false);
            CameraHandler.Current.SetBlendTime(GameBlend);
            isOpened = false;
            _isLeaving = false;
        });
    }

    void Fade(Action onDark, Action? onComplete = null) =>
        StartRoutine(cameraFader.FadeInTurn(FadeSeconds, onDark, onComplete));

    void HoldGame(bool isHeld)
    {
        player.SetNoticed(!isHeld);
        InputManager.Instance.SetJoystickActive(!isHeld, InstanceId);
        if (!isHeld)
        {
            InterstitialHandler.ActivityHandler.SetEnabled(InstanceId);
            return;
        }
        InterstitialHandler.ActivityHandler.SetDisabled(InstanceId);
        HidesOffers = true;
        canvasFader.activityHandler.SetDisabled(InstanceId);
    }
}
