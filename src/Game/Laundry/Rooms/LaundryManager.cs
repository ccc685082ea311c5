using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Where the features of the laundry find each other. Filled by its scene and gone with it; each area adds its own members.</summary>
public sealed class LaundryManager : Singleton<LaundryManager>
{
    public RoomController roomController = null!;

    public WorkerManager workerManager = null!;

    /// <summary>Offers of something to ride, as they stand about.</summary>
    public List<SceneObject> rideAbleRewards = [];

    /// <summary>How long the player may still ride.</summary>
    public TimerUI? timerUI;

    /// <summary>What may come for a while, in scenes that offer something.</summary>
    public RewardOfferManager? rewardOfferManager;

    static LaundryManager() => Statics.OnReset(() => onWorkerBought = null);

    public LaundryManager() => dontDestroy = false;

    /// <summary>A worker was hired; with the id of its kind.</summary>
    public static event Action<string>? onWorkerBought;

    public static void RaiseWorkerBought(string id) => onWorkerBought.Raise(id);
}
