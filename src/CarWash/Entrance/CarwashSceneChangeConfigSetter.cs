using _Game.Scripts.BuildingSystem;

namespace _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

/// <summary>
/// Decides at creation whether the car wash's house in town can be had, and for what: for money or in the store.
/// The first time it can, the camera shows it.
/// </summary>
public sealed class CarwashSceneChangeConfigSetter : Component
{
    const float ShowDelay = 3, FocusSeconds = 1.6f, PopSeconds = 0.35f;
    const int CameraPriority = 25;

    static readonly SavedValue<bool> SavedShow = new("is_carwash_scene_change_shown_with_camera", false);

    public CarwashBuilding currencyBuilding = null!;

    /// <summary>The car wash's house where it is a product of the store. The house that is paid with money stands below it.</summary>
    public NonconsumableBuilding nonconsumableBuilding = null!;

    /// <summary>Sign that says what has to be bought before the car wash.</summary>
    public SceneObject lockedZone = null!;

    public UiText lockText = null!;

    /// <summary>Place where the way into the car wash is paid.</summary>
    public SceneObject carwashEntrance = null!;

    public CarwashSceneChangeRoom _sceneChangeRoom = null!;
    public CameraHandler cameras = null!;

    /// <summary>Whether the car wash can be bought.</summary>
    public bool IsAvailable => CarWashEntrance.IsPrerequisiteUnlocked;

    public static bool IsShownWithCamera => SavedShow.Load();

    public static void SaveCameraShow() => SavedShow.Save(true);

    /// <summary>Replaces the price by the configured one, if there is one.</summary>
    public void SetConfigCosts()
    {
        var configured = CarWashEntrance.Configs.inGameOpeningCost;
        if (configured.Count == 0) return;
        var price = currencyBuilding.paymentHolder.unlockCost;
        price.Clear();
        foreach (var (currency, amount) in configured) price.Add(new(currency, amount));
    }

    protected override void OnCreate()
    {
        if (!CarWashEntrance.Configs.isEntranceActive)
        {
            Show(isForSale: false, isLocked: false);
            _sceneChangeRoom.SetServiceInactive();
            return;
        }
        ResolveBuilding();
        lockText.Text = CarWashEntrance.Configs.lockedZoneText;
        if (currencyBuilding.IsUnlocked || nonconsumableBuilding.IsUnlocked) Show(isForSale: false, isLocked: false);
        else if (!IsAvailable) Show(isForSale: false, isLocked: true);
        else if (IsShownWithCamera)
        {
            Show(isForSale: true, isLocked: false);
            currencyBuilding.SetAvailable();
        }
        else
        {
            Show(isForSale: false, isLocked: true);
            CoroutineExecuter.InvokeDelayedInGame(this, ShowDelay, ShowWithCamera);
        }
    }

    void ResolveBuilding()
    {
        currencyBuilding.paymentHolder.Load();
        // What was bought stays so, however it is sold now.
        if (CarWashEntrance.Configs.isNonconsumablePurchase ? !currencyBuilding.IsUnlocked : nonconsumableBuilding.IsSold)
        {
            currencyBuilding.SetInactive();
            nonconsumableBuilding.SetActive();
            nonconsumableBuilding.ResolveDependencies();
            nonconsumableBuilding.onUnlocked.Add(currencyBuilding.paymentHolder.SetUnlocked);
        }
        else
        {
            nonconsumableBuilding.SetInactive();
            currencyBuilding.SetActive();
            SetConfigCosts();
            currencyBuilding.Resolve();
        }
    }

    void Show(bool isForSale, bool isLocked)
    {
        carwashEntrance.Active = isForSale;
        lockedZone.Active = isLocked;
    }

    void ShowWithCamera()
    {
        SaveCameraShow();
        cameras.ShowObject(lockedZone, FocusSeconds, CameraPriority, onCameraBlendComplete: OfferEntrance, isUnasked: true);
    }

    void OfferEntrance()
    {
        carwashEntrance.Active = true;
        lockedZone.ScaleTo(0, PopSeconds);
        carwashEntrance.ScaleTo(1, PopSeconds).From(Vector3.Zero);
        currencyBuilding.SetAvailable();
        SoundManager.Instance.PlaySound(SoundType.MakeAvailable);
    }
}
