namespace _Game.Scripts;

/// <summary>Wires the laundry's scene when it starts.</summary>
public sealed class LaundrySceneController : SceneController, IHasRewardOffers
{
    /// <summary>The window in which staff is hired.</summary>
    public Popup laundryHRPopup = null!;

    public PlayerLocation playerLocation = null!;
    public WorkerManager workers = null!;

    /// <summary>Brings what is offered in the laundry for a while.</summary>
    public RewardOfferManager offers = null!;

    public readonly LaundryRewardedTimerHandler rewardedTimerHandler = new();

    public Popup LaundryHRPopup => laundryHRPopup;

    /// <summary>The events' category, which follows the room that the player stands in.</summary>
    public override string SceneEventCategory => playerLocation.Current switch
    {
        RoomType.Laundry => "laundry",
        RoomType.Shoe => "shoe",
        RoomType.Self => "self",
        RoomType.UI => "screen",
        _ => "global",
    };

    public override Popup HiringWindow => laundryHRPopup;
    public RewardOfferManager Offers => offers;

    public override bool TryCallSuperWorker(float seconds)
    {
        if (!workers.superWorker) return false;
        float secondsLeft = workers.superWorker.SecondsLeft;
        offers.EarnRewardedForFree(RewardOfferType.SuperWorker);
        workers.superWorker.ChangeWorkDuration(secondsLeft + seconds);
        return true;
    }

    protected override void Resolve()
    {
        rewardedTimerHandler.Initialize();
        new NullUpgradeButton().Resolve();
        playerLocation.Current = RoomType.Laundry;
        new LaundrySceneChangeButtonHandler().Resolve(this);
    }
}
