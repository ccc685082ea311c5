using ZandrelSDK;
namespace Quenvar.Places;

/// <summary>Builds what the service layer shows over the game.</summary>
static class ServiceWindows
{
    const float Width = 860, InnerWidth = Width - 2 * Style.PanelPadding;

    public static OfflineView CreateOffline(SceneObject parent, int order)
    {
        var layer = Elements.Layer("Canvas", order, parent).Object;
        var place = Elements.Holder(layer, "OfflineView");
        place.Fill();
        return place.Object.Add<OfflineView>(view =>
        {
            var whole = Elements.Holder(place.Object, "Panel");
            whole.Fill();
            view.panel = whole.Object;
            Panels.Shade(view.panel);
            var sheet = Panels.Sheet(view.panel, OfflinePlayConfig.UsualTitle, Style.Red, Width, 640);
            sheet.Close.Object.Active = false;
            view.txtTitle = sheet.Title;
            view.txtMessage = Elements.Text(sheet.Body.Object, OfflinePlayConfig.UsualMessage, Style.Heading, wraps: true)
                .Place(Anchor.Top, 0, -170, InnerWidth - 20, 240);
            var button = Buttons.Labelled(sheet.Body.Object, Style.Green, "TRY AGAIN", size: 48);
            button.Ground.Place(Anchor.Bottom, 0, 100, 480, 140);
            button.Control.Named("TryAgain").onClick.Add(view.TryAgain);
        });
    }
}
