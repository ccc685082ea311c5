/*
 * AddOfflineView puts a shaded panel with a title, a message and one button on a canvas of its
 * own, and gives the view the parts whose state or text it may change.
 */
using ZandrelSDK;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what the service layer shows over the game.</summary>
static class ServiceWindows
{
    const float Width = 860, InnerWidth = Width - 2 * Style.PanelPadding;

    public static OfflineView AddOfflineView(SceneObject parent, int sortingOrder)
    {
        var layer = Elements.AddLayer("Canvas", sortingOrder, parent).Object;
        var holder = Elements.AddHolder(layer, "OfflineView");
        holder.Fill();
        return holder.Object.Add<OfflineView>(view =>
        {
            var whole = Elements.AddHolder(holder.Object, "Panel");
            whole.Fill();
            view.panel = whole.Object;
            Panels.AddShade(view.panel);
            var sheet = Panels.AddSheet(view.panel, OfflinePlayConfig.UsualTitle, Style.Red, Width, 640);
            // Without the close button, TRY AGAIN is the only control on the sheet.
            sheet.Close.Object.Active = false;
            view.txtTitle = sheet.Title;
            // Title and message start with the usual texts of OfflinePlayConfig; the view keeps
            // both, so they can be replaced.
            view.txtMessage = Elements.AddText(sheet.Body.Object, OfflinePlayConfig.UsualMessage, Style.Heading, wraps: true)
                .Place(Anchor.Top, 0, -170, InnerWidth - 20, 240);
            var button = Buttons.AddLabelled(sheet.Body.Object, Style.Green, "TRY AGAIN", size: 48);
            button.Ground.Place(Anchor.Bottom, 0, 100, 480, 140);
            button.Control.Named("TryAgain").onClick.Add(view.TryAgain);
        });
    }
}
