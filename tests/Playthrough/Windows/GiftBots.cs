namespace Quenvar.Playthrough;

/// <summary>The real windows of what is given away, over the real laundry.</summary>
static class GiftBots
{
    const int Seen = 3;

    /// <summary>Spins the mystery box, takes what is in it, and looks at the countdown afterwards.</summary>
    public static Bot Spin() => new ScriptBot(3.5f,
        [Begin, Wait, _ => Scenes.FindFirst<MysteryBoxPopup>(inactive: true)!.rewardPopupZone.popup.Show(),
        Tap("RewardButton"), Wait, Wait, Tap("Spin"), Wait, Wait, Wait, Wait, Tap("TakePrize"), Wait, Wait]);

    /// <summary>Takes the present of the fourth day.</summary>
    public static Bot Claim() => new ScriptBot(2, [Begin, _ =>
    {
        PersistManager.Instance.ClaimedRewardCount = Seen;
        Scenes.FindFirst<DailyRewardController>()!.Open();
    }, Wait, Tap("TakeGift"), Wait, Wait, Wait]);

    /// <summary>Walks by the present on the pavement and stays.</summary>
    public static Bot Approach() => new ScriptBot(2, [Begin, _ => PlayerMovement.Current.agent.PlaceAt(
        Scenes.FindFirst<DailyRewardZone>()!.Position + new Vector3(0.9f, 0, 0.2f)), Wait, Tap("TakeGift"), Wait, Wait,
        _ => Ui.CloseTop(), Wait]);

    /// <summary>Takes the offer of a super worker.</summary>
    public static Bot HireSuperWorker() => new ScriptBot(2, [Begin, Wait, _ =>
        LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.SuperWorker), Wait, Wait]);

    /// <summary>Sees the money bag grow, and takes it.</summary>
    public static Bot TakeBag() => new ScriptBot(2.5f, [_ => PersistManager.Instance.GameLevel = 2, Begin, Wait, Wait,
        _ => Scenes.FindFirst<MoneyBag>()!.rewardPopupZone.popup.Show(), Tap("RewardButton"), Wait, Wait, Wait]);

    /// <summary>Looks at the button that offers a worker, and takes him.</summary>
    public static Bot Hire() => new ScriptBot(2.5f,
        [_ => Scenes.FindFirst<RewardedButton>()!.ActivateButtonAnim(), Wait, Tap("Hire"), Wait, Wait, Wait]);

    /// <summary>All that is on offer, around the player.</summary>
    public static Bot ShowOffers() => new ScriptBot(2, [Begin, Wait, Wait, Wait, Wait, Wait, Wait, Wait, Wait]);

    /// <summary>As if the lesson were just over; and what is on offer comes at once, wherever there is room.</summary>
    static void Begin(PlayerHands hands)
    {
        GameManager.configs.maximumRewardedCount = 20;
        GameManager.configs.rideableSpawnTime = 1;
        foreach (var offer in LaundryManager.Instance.rewardOfferManager!._rewardOffers.Values) offer.spawnDuration = 1;
        PersistManager.Instance.IsOnboardingDone = true;
        GameManager.Instance.onOnboardingDone.Raise();
    }

    static void Wait(PlayerHands hands) { }

    static Action<PlayerHands> Tap(string button) => hands => hands.Tap(button);
}
