using _Game.Scripts;
using PlovikStudio.Managers;
using PlovikStudio.RemoteConfigs;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>The real windows of what is given away, over the real laundry.</summary>
static class GiftBots
{
    const int Seen = 3;

    /// <summary>Spins the mystery box, takes what is in it, and looks at the countdown afterwards.</summary>
    public static Bot Spin() => new ScriptBot(3.5f, [AddGifts, Wait, _ => Scenes.FindFirst<MysteryBoxPopup>(inactive: true)!.rewardPopupZone.popup.Show(),
        Tap("RewardButton"), Wait, Wait, Tap("Spin"), Wait, Wait, Wait, Wait, Tap("TakePrize"), Wait, Wait]);

    /// <summary>Takes the present of the fourth day.</summary>
    public static Bot Claim() => new ScriptBot(2, [AddGifts, _ =>
    {
        PersistManager.Instance.ClaimedRewardCount = Seen;
        Scenes.FindFirst<DailyRewardController>()!.Open();
    }, Wait, Tap("TakeGift"), Wait, Wait, Wait]);

    /// <summary>Sees the money bag grow, and takes it.</summary>
    public static Bot TakeBag() => new ScriptBot(2.5f, [_ => PersistManager.Instance.GameLevel = 2, AddGifts, Wait, Wait,
        _ => Scenes.FindFirst<MoneyBag>()!.rewardPopupZone.popup.Show(), Tap("RewardButton"), Wait, Wait, Wait]);

    /// <summary>Looks at the button that offers a worker, and takes him.</summary>
    public static Bot Hire() => new ScriptBot(2.5f, [_ => Scenes.FindFirst<RewardedButton>()!.ActivateButtonAnim(), Wait, Tap("Hire"), Wait, Wait, Wait]);

    static void AddGifts(PlayerHands hands)
    {
        GameManager.configs.rewardShowingState = RewardShowingStates.UI;
        PersistManager.Instance.IsOnboardingDone = true;
        GameManager.configs.mysteryBoxShowDelay = 1;
        GameManager.configs.superWorkerShowDelay = 1;
        GameManager.configs.moneyBagShowDelay = 1;
        LaundryGifts.Add(LaundryManager.Instance.Object.Parent!);
    }

    static void Wait(PlayerHands hands) { }

    static Action<PlayerHands> Tap(string button) => hands => hands.Tap(button);
}
