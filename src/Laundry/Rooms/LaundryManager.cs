namespace _Game.Scripts;

/// <summary>
/// Knows what belongs to the laundry, for the player, who outlives it, and tells its offers when a ride is over. Filled by its scene and gone
/// with it.
/// </summary>
public sealed class LaundryManager : Singleton<LaundryManager>
{
    public RoomController roomController = null!;

    public WorkerManager workerManager = null!;

    public LaundryPlayerBrain player = null!;

    /// <summary>Offers of something to ride, as they stand about.</summary>
    public List<SceneObject> rideAbleRewards = [];

    /// <summary>How long the player may still ride.</summary>
    public TimerUI? timerUI;

    /// <summary>What may come for a while, in scenes that offer something.</summary>
    public RewardOfferManager? rewardOfferManager;

    public Building? shoeRoom;

    static LaundryManager() => Statics.OnReset(() => onWorkerBought = null);

    public LaundryManager() => dontDestroy = false;

    /// <summary>A worker was hired; with the id of its kind.</summary>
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
