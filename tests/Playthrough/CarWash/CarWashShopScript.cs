/*
 * Builds a script that grants diamonds, opens the shop, scrolls to two of its sections and then
 * takes four offers. Each Take is followed by Confirm as a step of its own, and the daily limit is
 * lifted before the first of them.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Looks through the shop of the car wash and takes a few things from it.</summary>
static class CarWashShopScript
{
    public static ScriptBot Create() => new(2,
        GoTo(SceneType.Carwash), LookOn, LookOn,
        _ => IdleInventory.EarnMoney(30, Currencies.Diamond),
        _ => Shop.Open(), LookOn, _ => Shop.Scroll(0, 0, ShopOfferType.TicketOffers), LookOn,
        _ => Shop.Scroll(0, 0, ShopOfferType.MoneyOffers), LookOn,
        _ => ShopBot.LiftDailyLimit(), _ => Take("booster_card_pack"), Confirm, LookOn, LookOn,
        _ => Take("auto_gang"), Confirm, LookOn, LookOn, LookOn, LookOn,
        _ => Take("drone"), Confirm, LookOn, LookOn,
        _ => Take("potion_pack_1"), Confirm, LookOn, _ => Shop.Open(), LookOn, LookOn);

    static IInAppPurchaseShop Shop => SceneController.Instance.InAppPurchaseShop;

    /// <summary>
    /// Raises the click on the card's price button itself, so the card needn't be scrolled into
    /// view; an unknown key would fail.
    /// </summary>
    static void Take(string offerKey)
    {
        Shop.Open();
        Scenes.FindAll<StoreCard>(includesInactive: true).Find(card => card.offerPrize.offerKey == offerKey)!.price.Button.Control.onClick.Raise();
    }

    static void Confirm(PlayerHands hands) => hands.Tap("TAKE IT");
}
