/*
 * Puts an IAPShop on the fader of a full window, gives it the column it scrolls, and returns it.
 */
using _Game.Scripts;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the shop.</summary>
static class ShopWindow
{
    const float Width = 1024, Height = 1650;

    public static IAPShop Create()
    {
        var (fader, sheet) = Windows.Screen("Shop", "SHOP", Style.Yellow, Width, Height);
        // The counters stay visible above it.
        sheet.Sheet.Rect.AnchoredPosition = new(0, -92);
        var column = Panels.List(sheet.Body.Object).Column;
        var shop = fader.Object.Add<IAPShop>(it =>
        {
            it.panelFader = fader;
            it.scrollContent = column.Rect;
        });
        // The shop's own Close takes the place of the fader's, which would otherwise answer the
        // same click as well.
        sheet.Close.onClick.Remove(fader.Close);
        sheet.Close.onClick.Add(shop.Close);
        return shop;
    }
}
