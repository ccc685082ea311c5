/*
 * Builds a script that enters the car wash, fills it by way of SelfRunningCarWash, reveals the
 * boost zones and then runs an Open step and a Claim step for each of four boost types. The
 * tickets are granted before the first claim because Claim pays with the ticket button.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Shows all boosts of a busy car wash: on the floor, as popups, and at work.</summary>
static class BoostScript
{
    public static ScriptBot Create() => new(2,
        GoTo(SceneType.Carwash), LookOn, LookOn,
        _ => SelfRunningCarWash.BuyAll(), LookOn, LookOn, LookOn, LookOn,
        _ =>
        {
            CarWashSceneController.Current.CarWashWorkerManager.CarWashHrPopup.Close(); // the tutorial has opened it
            IdleInventory.EarnMoney(20, Currencies.Ticket);
            foreach (var boost in Boosts) boost.RevealZone();
        },
        LookOn,
        _ => Open<PotionRewarded>(), Claim, LookOn,
        _ => Open<MoneybagRewarded>(), Claim, LookOn, LookOn,
        _ => Open<DroneRewarded>(), Claim, LookOn,
        _ => Open<DoubleIncomeRewarded>(), Claim, LookOn, LookOn, LookOn, LookOn, LookOn);

    static IEnumerable<CarwashRewarded> Boosts => Scenes.FindAll<CarwashRewarded>();

    static void Open<T>() where T : CarwashRewarded
    {
        var boost = Scenes.FindFirst<T>()!;
        GameManager.Instance.playerMovement.agent.PlaceAt(boost.RewardedZone.Transform.Position);
        boost.OpenPopup();
    }

    /// <summary>
    /// Goes by which popup is open, not by boost type, so it has to come as a step after Open; with
    /// none open it presses nothing.
    /// </summary>
    static void Claim(PlayerHands hands)
    {
        foreach (var popup in Scenes.FindAll<RewardedPopup>())
            if (popup.IsOpen) popup.offerButtons.ticketButton.TryPress();
    }
}
