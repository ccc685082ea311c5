/*
 * Builds three scripts that start by going to the car wash and grant the money or purchases they
 * need before they open windows or move the player. Steps run in the order given, so a grant has
 * to stand before the step that spends it.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Windows of the car wash, and its right end.</summary>
static class CarWashScripts
{
    public static ScriptBot BuyBetterMachine() => new(2,
        GoTo(SceneType.Carwash), LookOn, LookOn, _ => IdleInventory.EarnMoney(1, Currencies.Ticket),
        _ => Scenes.FindFirst<PremiumMachineOffer>()!.OpenPopup(), LookOn, Tap("TicketButton"), LookOn);

    /// <summary>
    /// Escape is pressed and released in separate steps, so each window gets a fresh press.
    /// </summary>
    public static ScriptBot OpenStaffWindows() => new(2,
        GoTo(SceneType.Carwash), LookOn, _ => IdleInventory.EarnMoney(640, Currencies.CarWashMoney),
        _ => CarWashSceneController.Current.CarWashWorkerManager.CarWashHrPopup.Open(), LookOn, PressEscape, ReleaseEscape,
        _ => CarWashSceneController.Current.PlayerUpgradeController.playerUpgradePopup.Open(), Tap("Buy"), PressEscape, ReleaseEscape,
        _ => Scenes.FindFirst<BarrierWorkerPopup>()!.Open(), LookOn, PressEscape, ReleaseEscape);

    /// <summary>
    /// Leaves for the scene selection after buying, so the yard is entered anew with everything
    /// bought.
    /// </summary>
    public static ScriptBot VisitRightEnd() => new(2,
        GoTo(SceneType.Carwash), LookOn, _ => SelfRunningCarWash.BuyAll(), GoTo(SceneType.SceneSelection), LookOn, GoTo(SceneType.Carwash), LookOn,
        _ => Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding(), // or its windows would cover the yard
        StandAt(8), LookOn, LookOn, LookOn, StandAt(18), LookOn, LookOn, LookOn, StandAt(27), LookOn);

    /// <summary>
    /// Makes a step from an offset to the yard's origin: 18 puts the player at the origin plus (18,
    /// 0, -6).
    /// </summary>
    static Action<PlayerHands> StandAt(float x) => _ =>
        GameManager.Instance.playerMovement.agent.PlaceAt(Businesses.CarWash.Origin + new Vector3(x, 0, -6));
}
