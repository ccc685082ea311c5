/*
 * Builds a script of plain lambdas that grants diamonds, opens the shop, scrolls to two sections
 * and takes four offers by their keys. Confirm follows each Take as a separate step, with empty
 * steps to look on.
 */
namespace Quenvar.Playthrough;

/// <summary>Looks through the shop of the car wash and takes a few things from it.</summary>
static class CarWashShopTour
{
    public static Bot Create() => new ScriptBot(2,
        _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { }, _ => { },
        _ => IdleInventory.EarnMoney(30, Currencies.Diamond),
        _ => Shop.Open(), _ => { }, _ => Shop.Scroll(0, 0, ShopOfferType.TicketOffers), _ => { },
        _ => Shop.Scroll(0, 0, ShopOfferType.MoneyOffers), _ => { },
        _ => Take("booster_card_pack"), Confirm, _ => { }, _ => { },
        _ => Take("auto_gang"), Confirm, _ => { }, _ => { }, _ => { }, _ => { },
        _ => Take("drone"), Confirm, _ => { }, _ => { },
        _ => Take("potion_pack_1"), Confirm, _ => { }, _ => Shop.Open(), _ => { }, _ => { });

    static IInAppPurchaseShop Shop => SceneController.Instance.InAppPurchaseShop;

    /// <summary>
    /// Opens the shop anew for each offer and searches inactive cards too, then raises the button's
    /// click without any pointer; the key has to match a card.
    /// </summary>
    static void Take(string offerKey)
    {
        Shop.Open();
        Scenes.FindAll<StoreCard>(inactive: true).Find(card => card.offerPrize.offerKey == offerKey)!.price.Button.Control.onClick.Raise();
    }

    static void Confirm(PlayerHands hands) => hands.Tap("TAKE IT");
}
