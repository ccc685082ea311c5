using _Game.Scripts;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

static class ShopBot
{
    public static void Browse()
    {
        var shop = IapController.Instance.IAPShop;
        shop.Open();
        ShopOfferType[] stops = [ShopOfferType.DiamondOffers, ShopOfferType.MoneyOffers, ShopOfferType.AladdinOffer, ShopOfferType.BarbieAndKenOffer];
        for (int i = 0; i < stops.Length; i++)
        {
            var stop = stops[i];
            Later.Real(8 + 8 * i, () => shop.Scroll(0, 0.6f, stop));
        }
    }
}
