/*
 * Builds a script of plain lambdas that changes to the car wash, fills it, reveals the boost zones
 * and then opens and claims four boost types in turn. Empty steps leave time to look on between
 * the actions, and the tickets are granted before the first claim has to pay with them.
 */
namespace Quenvar.Playthrough;

/// <summary>Shows all boosts of a busy car wash: on the floor, as popups, and at work.</summary>
static class BoostTour
{
    public static Bot Create() => new ScriptBot(2,
        _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { }, _ => { },
        _ => SelfRunningCarWash.OpenAll(), _ => { }, _ => { }, _ => { }, _ => { },
        _ =>
        {
            CarWashSceneController.Current.CarWashWorkerManager.CarWashHrPopup.Close(); // the lesson has opened it
            IdleInventory.EarnMoney(20, Currencies.Ticket);
            foreach (var boost in Boosts) boost.RevealZone();
        },
        _ => { },
        _ => Open<PotionRewarded>(), Claim, _ => { },
        _ => Open<MoneybagRewarded>(), Claim, _ => { }, _ => { },
        _ => Open<DroneRewarded>(), Claim, _ => { },
        _ => Open<DoubleIncomeRewarded>(), Claim, _ => { }, _ => { }, _ => { }, _ => { }, _ => { });

    static IEnumerable<CarwashRewarded> Boosts => Scenes.FindAll<CarwashRewarded>();

    /// <summary>
    /// Puts the player on the boost's zone and opens the popup directly; a type with no instance in
    /// the scene would fail here.
    /// </summary>
    static void Open<T>() where T : CarwashRewarded
    {
        var boost = Scenes.FindFirst<T>()!;
        PlayerMovement.Current.agent.PlaceAt(boost.RewardedZone.Transform.Position);
        boost.OpenPopup();
    }

    static void Claim(PlayerHands hands)
    {
        foreach (var popup in Scenes.FindAll<RewardedPopup>())
            if (popup.IsOpen) popup.payment.ticketButton.TryPress();
    }
}
