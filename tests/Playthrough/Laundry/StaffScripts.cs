/*
 * Scripts for getting staff in different ways: through the hiring window, straight through
 * IdleInventory, or by announcing that a helper offer was bought.
 */
using PlovikStudio.ArcadeIdleSystem.UI;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Hiring and training in the laundry.</summary>
static class StaffScripts
{
    /// <summary>
    /// The window is opened first and the money given next, so that both are there when the first
    /// HireItemView is pressed.
    /// </summary>
    public static ScriptBot HireInWindow() => new(3,
        Open("Staff"), _ => IdleInventory.EarnMoney(200, Currencies.Money),
        _ => Scenes.FindFirst<HireItemView>()!.RewardButtonClick(), LookOn, LookOn, LookOn);

    public static ScriptBot WatchArrival() => new(0.5f,
        [LookOn, LookOn, .. Enumerable.Repeat<Action<PlayerHands>>(static _ => IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier), 3)]);

    /// <summary>
    /// Five steps with one carrier of each kind ask for ten characters in all.
    /// </summary>
    public static ScriptBot HireTooMany() => new(0.5f,
        [_ => LaundryLesson.Remember(), .. Enumerable.Repeat<Action<PlayerHands>>(static _ =>
        {
            IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
            IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        }, 5)]);

    public static ScriptBot UpgradePlayer() => new(3, Open("Lockers"));

    public static ScriptBot BuyHelpingHands() => new(2,
        _ => WorkerBoostOffer.InvokeOnWorkerBoostBought(), _ => ExtraWorkerOffer.InvokeOnExtraWorkerBought(), LookOn, LookOn, LookOn);
}
