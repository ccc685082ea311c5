namespace _Game.Scripts;

/// <summary>
/// Knows what belongs to the laundry, for the player, who outlives it, and tells its offers
/// when a ride is over. Filled by its scene and gone with it.
/// </summary>
public sealed class LaundryManager : Singleton<LaundryManager>
{
    public RoomController roomController = null!;

    public WorkerManager workerManager = null!;

    public LaundryPlayerBrain player = null!;

    /// <summary>The offers of something to ride that stand about in the laundry.</summary>
    public List<SceneObject> rideAbleRewards = [];

    /// <summary>Shows how long the player may still ride.</summary>
    public TimerUI? timerUI;

    /// <summary>Brings offers for a while; null in scenes without any.</summary>
    public RewardOfferManager? rewardOfferManager;

    public Building? shoeRoom;

    static LaundryManager() => Statics.OnReset(() => onWorkerBought = null);

    public LaundryManager() => dontDestroy = false;

    /// <summary>Raised when a worker was hired, with the id of the worker's kind.</summary>
    public static event Action<string>? onWorkerBought;

    public static void RaiseWorkerBought(string id) => onWorkerBought.Raise(id);

    public void HoverboardRewardedButtonClick(SceneObject sender) => Ride(sender, RewardOfferType.Hoverboard);

    public void BroomRewardedButtonClick(SceneObject sender) => Ride(sender, RewardOfferType.Broom);

    public void FlyingCarpetRewardedButtonClick(SceneObject sender) => Ride(sender, RewardOfferType.FlyingCarpet);

    public void OnRideableUseFinished(RewardOfferType type)
    {
        if (rewardOfferManager) rewardOfferManager.OnUsingFinished(type);
    }

    protected override void OnEnable()
    {
        PlayerBrain.onRideableFinished += OnRideableUseFinished;
        LaundrySelfCustomerBrain.onFirstStuck += OnFirstCustomerStuck;
    }

    protected override void OnDisable()
    {
        PlayerBrain.onRideableFinished -= OnRideableUseFinished;
        LaundrySelfCustomerBrain.onFirstStuck -= OnFirstCustomerStuck;
    }

    void OnFirstCustomerStuck(LaundrySelfCustomerBrain customer)
    {
        if (rewardOfferManager) rewardOfferManager.OnFirstCustomerStuck();
    }

    void Ride(SceneObject sender, RewardOfferType type)
    {
        sender.Active = false;
        player.UseRideable(type, isInfinite: false);
    }
}
