using _Game.Scripts.ActionQueueSystem;
using PlovikStudio.Ads.InterstitialSystem;

namespace _Game.Scripts;

/// <summary>
/// Wires the scene of a business when it is created, in the order below, and ticks while it is loaded. Each such scene holds exactly one; a
/// business with more to wire has a kind of its own.
/// </summary>
[HookOrder(-50)]
public class SceneController : Singleton<SceneController>, ICanTick, IHasTransform
{
    /// <summary>Degrees by which the player is turned on arrival, so that he looks out of the picture.</summary>
    const float ArrivalDegrees = 180;

    /// <summary>The type of the scene created last.</summary>
    public static SceneType activeSceneType;

    public SceneType sceneType;

    /// <summary>Category under which analytics files the events of this scene, unless its kind knows better.</summary>
    public string eventCategory = "";

    public AmbientMusicHandler ambientMusicHandler = null!;

    /// <summary>Times the ads of the scene, which is never interrupted without one.</summary>
    public InterstitialHandler? interstitialHandler;

    public readonly ActionQueueHandler actionQueueHandler = new();
    public Currency mapCurrency = null!;

    /// <summary>Knows the player's brain for each scene.</summary>
    public PlayerHandler playerHandler = null!;

    /// <summary>Shows the player around the scene.</summary>
    public CameraHandler cameras = null!;

    /// <summary>Where the player begins.</summary>
    public SceneObject spawnPoint = null!;

    /// <summary>The shop that most businesses share. Some have one of their own.</summary>
    public IInAppPurchaseShop inAppPurchaseShop = null!;

    static SceneController() => Statics.OnReset(() =>
    {
        activeSceneType = default;
        MapCurrency = null!;
        onSceneAwaken = null;
        onSceneStarted = null;
    });

    /// <summary>Raised when a scene's wiring is done.</summary>
    public static event Action<SceneType>? onSceneAwaken;

    /// <summary>Raised on a scene's first frame.</summary>
    public static event Action<SceneType>? onSceneStarted;

    /// <summary>Raised every frame, for the scene's timers and its queue of actions.</summary>
    public event Action? OnTick;

    /// <summary>The money of the scene created last.</summary>
    public static Currency MapCurrency { get; private set; } = null!;

    public SceneType SceneType => sceneType;
    public SceneObject Transform => Object;
    public SceneObject SpawnPoint => spawnPoint;
    public AmbientMusicHandler AmbientMusicHandler => ambientMusicHandler;
    public InterstitialHandler? InterstitialHandler => interstitialHandler;
    public PlayerBrain PlayerBrain { get; private set; } = null!;

    public virtual string SceneEventCategory => eventCategory;

    /// <summary>The shop that buttons of this scene lead to.</summary>
    public virtual IInAppPurchaseShop InAppPurchaseShop => inAppPurchaseShop;

    /// <summary>The window where staff is hired; null in scenes that have none.</summary>
    public virtual Popup? HiringWindow => null;

    /// <summary>Whether somebody can be hired here by now.</summary>
    public virtual bool HasRoomForWorkers => false;

    /// <summary>The price of the least that the player could improve about himself here; the largest number if there is nothing.</summary>
    public virtual int CheapestUpgradeCost => int.MaxValue;

    /// <summary>Lets a helper work for so many seconds for free. False where there is none.</summary>
    public virtual bool TryCallSuperWorker(float seconds) => false;

    /// <summary>The player's brain in this scene. Null without one; a brain of another kind is an error.</summary>
    public T GetPlayerBrain<T>() where T : PlayerBrain => (T)PlayerBrain;

    public int GetMapCurrencyAmount() => IdleInventory.Instance.state.GetCurrencyAmountBy(mapCurrency);

    public void SpawnPlayer()
    {
        PlayerBrain.Object.Active = true;
        PlayerBrain.OnSpawn();
    }

    /// <summary>Where the player begins if he doesn't come back to where he was.</summary>
    public virtual Vector3 GetSpawnPoint() => spawnPoint.Position;

    /// <summary>Wires what only this kind of scene has.</summary>
    protected virtual void Resolve() { }

    /// <summary>
    /// Wires the scene. The controller doesn't register itself like managers do: it goes with its scene, and the next one is found anew.
    /// </summary>
    protected override void OnCreate()
    {
        actionQueueHandler.Resolve(this);
        try
        {
            interstitialHandler?.ResolveDependencies(this);
            MapCurrency = mapCurrency;
            PlayerBrain = playerHandler.GetPlayerBrain<PlayerBrain>(sceneType);
            SpawnPlayer();
            Resolve();
            activeSceneType = sceneType;
            onSceneAwaken.Raise(sceneType);
            ambientMusicHandler.ResolveDependencies();
            ambientMusicHandler.Play();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Wiring the scene {sceneType}");
        }
    }

    protected override void OnStart()
    {
        PlacePlayer();
        onSceneStarted.Raise(sceneType);
    }

    protected override void OnFrame() => OnTick.Raise();

    /// <summary>Puts the player into the scene. Waits for the first frame, when there is ground to stand on.</summary>
    void PlacePlayer()
    {
        var player = PlayerBrain.Movement;
        player.Object.LocalEulerAngles = new(0, ArrivalDegrees, 0);
        player.Arrive(player.Find<PlayerPositionSaver>()!.LastPositionIn(sceneType) ?? GetSpawnPoint());
    }
}
