using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>The real windows of what is given away, over the real laundry.</summary>
static class GiftScripts
{
    const int ClaimedDays = 3;

    /// <summary>Spins the mystery box, clicks as it takes too long, takes what is in it, and looks at the countdown afterwards.</summary>
    public static ScriptBot Spin() => new(3.5f,
        [Begin, LookOn, _ => MenuManager.Instance.MysteryTimer.button.TryPress(),
        Tap("RewardButton"), LookOn, LookOn, Tap("Spin"), Tap("Anywhere"), LookOn, Tap("TakePrize"), LookOn, LookOn]);

    /// <summary>Takes the present of the fourth day.</summary>
    public static ScriptBot Claim() => new(2, [Begin, _ =>
    {
        PersistManager.Instance.ClaimedRewardCount = ClaimedDays;
        Scenes.FindFirst<DailyRewardController>()!.Open();
    }, LookOn, Tap("TakeGift"), LookOn, LookOn, LookOn]);

    /// <summary>Walks by the present on the pavement and stays.</summary>
    public static ScriptBot Approach() => new(2,
        [Begin, _ => GameManager.Instance.playerMovement.agent.PlaceAt(Scenes.FindFirst<DailyRewardZone>()!.Position + new Vector3(0.9f, 0, 0.2f)),
        LookOn, Tap("TakeGift"), LookOn, LookOn, _ => Ui.CloseTop(), LookOn]);

    /// <summary>Takes the offer of a super worker.</summary>
    public static ScriptBot HireSuperWorker() => new(2,
        [Begin, LookOn, _ => LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.SuperWorker), LookOn, LookOn]);

    /// <summary>Sees the money bag grow, and takes it.</summary>
    public static ScriptBot TakeBag() => new(2.5f, [_ => PersistManager.Instance.GameLevel = 2, Begin, LookOn, LookOn,
        _ => Scenes.FindFirst<MoneyBag>()!.rewardPopupZone.popup.Show(), Tap("RewardButton"), LookOn, LookOn, LookOn]);

    /// <summary>Looks at the button that offers a worker, and takes him.</summary>
    public static ScriptBot Hire() => new(2.5f,
        [_ => Scenes.FindFirst<RewardedButton>()!.ActivateButtonAnim(), LookOn, Tap("Hire"), LookOn, LookOn, LookOn]);

    /// <summary>All that is on offer, around the player.</summary>
    public static ScriptBot ShowOffers() => new(2, [Begin, LookOn, LookOn, LookOn, LookOn, LookOn, LookOn, LookOn, LookOn]);

    /// <summary>As if the tutorial were just over; and what is on offer comes at once, wherever there is room.</summary>
    static void Begin(PlayerHands hands)
    {
        LaundryRemoteConfig.Current.maximumRewardedCount = 20;
        LaundryRemoteConfig.Current.rideableSpawnTime = 1;
        foreach (var offer in LaundryManager.Instance.rewardOfferManager!._rewardOffers.Values) offer.spawnDuration = 1;
        LaundryLesson.End();
    }
}
