/*
 * Builds the windows for hiring and upgrades and the small ones of offered workers, and connects
 * their controls to the popup components. AddHiring and AddUpgrades each hand AddWindow a
 * callback; AddWindow makes the frame and an empty list, lets the callback fill it, and only then
 * counts the rows to get the open height. AddLevels makes the upgrade rows for both. AddOffer
 * stands apart, with a fixed size and no rows.
 */
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem.UpgradeHandlers;
using _Game.Scripts.CarWashSystems.Sections;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.Places;

/// <summary>Builds the windows of the car wash in which staff is hired and everybody gets better, and those of people who offer themselves.</summary>
static class CarWashSales
{
    const float Width = 980, Head = 160, ClosedHeight = 320, ButtonHeight = 130;

    /// <summary>Of the small windows.</summary>
    const float OfferWidth = 720, OfferHeight = 930, Inner = OfferWidth - 2 * Style.PanelPadding;

    /// <param name="yard">With all its sections.</param>
    public static CarWashHrPopup AddHiring(SceneObject yard) => AddWindow<CarWashHrPopup>(yard, "STAFF", Style.Green, (popup, list) =>
    {
        // Hire rows and level rows go into the same list, so the order of these entries, and of
        // the two assignments, is the order in which rows are added.
        popup.hireHandlers =
        [
            Hire<CarWashSection>(CarWashWorkers.Washer, ""), Hire<CarRepairSection>(CarWashWorkers.Repairer, "Repair shop first"),
            Hire<ToiletSection>(CarWashWorkers.PaperCarrier, "Toilets first"),
            Hire<AutoWashingSection>(CarWashWorkers.Engineer, "Self-service first"),
        ];
        popup.workerUpgradeHandlers = AddLevels<WorkerUpgradeHandler>(list, CarWashUpgrades.ForWorkers);

        HireHandler Hire<T>(WorkerContainer kind, string lockedBy) where T : ServiceSection =>
            CarWashRows.Add(list, Businesses.CarWash.Money.icon, lockedBy).Object.Add<HireHandler>(row =>
            {
                row.workerContainer = kind;
                // Inactive objects are searched too, so a section that is switched off is still
                // found. The ! checks nothing at run time: without such a section the handler
                // simply gets null.
                row.dependentSection = yard.FindInChildren<T>(inactive: true)!;
            });
    });

    public static PlayerUpgradePopup AddUpgrades(SceneObject yard) => AddWindow<PlayerUpgradePopup>(yard, "UPGRADES", Style.Yellow, (popup, list) =>
        popup.upgradeHandlers = AddLevels<PlayerUpgradeHandler>(list, CarWashUpgrades.ForPlayer));

    /// <summary>Somebody who would like to be hired, with what he would do.</summary>
    public static T AddOffer<T>(SceneObject parent, Picture face, string headline, string detail) where T : HireableWorkerPopup, new()
    {
        var layer = Elements.Layer("Hire me", Windows.PopupOrder + 1, parent).Object;
        var sheet = Panels.Sheet(layer, "HIRE ME!", Style.Purple, OfferWidth, OfferHeight);
        var body = sheet.Body.Object;
        Panels.Showcase(body, face, 290).Ground.Place(Anchor.Top, 0, -160, Inner, 320);
        Elements.Text(body, headline, Style.Heading.At(42)).Place(Anchor.Top, 0, -365, Inner, 56);
        Elements.Text(body, detail, Style.Body.In(Style.SoftInk)).Place(Anchor.Top, 0, -418, Inner, 46);
        var watch = Buttons.Labelled(body, Style.Blue, "WATCH FOR FREE", Icons.Video, 44);
        // This button sits at 130 * 1.65 = 214.5 and the ticket button at 65. They are 149.5 apart
        // and 130 high, which leaves a gap of 19.5.
        watch.Ground.Place(Anchor.Bottom, 0, ButtonHeight * 1.65f, Inner, ButtonHeight);
        CardWaits.Over(watch.Control, "FREE AGAIN IN {0}");
        var ticket = Buttons.Labelled(body, Style.Green, "", Icons.Ticket, 44);
        ticket.Ground.Place(Anchor.Bottom, 0, ButtonHeight / 2, Inner, ButtonHeight);
        return layer.Add<T>(popup =>
        {
            popup.popupTransform = sheet.Sheet.Object;
            popup.group = sheet.Sheet.Object.Find<UiGroup>()!;
            popup.rewardedButton = watch.Control;
            popup.ticketButton = ticket.Control;
            popup.ticketCostText = ticket.Text;
            popup.ticketCheck = ticket.Control.Object.Add<TicketCheck>(check => check.button = new(ticket));
            popup.closeButton = sheet.Close;
        });
    }

    static T[] AddLevels<T>(SceneObject list, List<UpgradeContainer> upgrades) where T : UpgradeHandler, new()
    {
        // An upgrade without effect is only reported. It still gets its row below, so handlers and
        // upgrades stay one to one.
        foreach (var useless in upgrades.Where(upgrade => !CarWashUpgrades.IsOfUse(upgrade)))
            Log.Error($"The upgrade {useless.upgradeKey} is sold but changes nothing: no row says what anything is worth at its levels.");
        return
        [
            .. upgrades.Select(upgrade => CarWashRows.Add(list, Businesses.CarWash.Money.icon).Object.Add<T>(row => row.upgradeContainer = upgrade)),
        ];
    }

    static T AddWindow<T>(SceneObject yard, string title, Tone tone, Action<T, SceneObject> addRows) where T : SalesPopup, new()
    {
        var layer = Elements.Layer(title, Windows.PopupOrder, yard).Object;
        var whole = Elements.Holder(layer, "Whole");
        whole.Fill();
        Panels.Shade(whole.Object);
        var sheet = Panels.Sheet(whole.Object, title, tone, Width, ClosedHeight);
        var corner = Elements.Holder(sheet.Sheet.Object, "Corner").Place(Anchor.TopRight, -52, -16, 104, 108);
        // The old world pose is dropped on purpose, as Fill then fits the button to the corner
        // holder.
        sheet.Close.Object.SetParent(corner.Object, keepWorldPose: false);
        sheet.Close.Fill();
        var list = Panels.List(sheet.Body.Object).Column.Object;
        return layer.Add<T>(popup =>
        {
            // Has to come first: the search below finds only rows that exist by now. With an empty
            // list the open height would be Head alone, 160.
            addRows(popup, list);
            popup.carwashUpgradeRects = [.. list.FindAllInChildren<CarwashUpgradeRect>(inactive: true)];
            popup.rectTransform = sheet.Sheet.Rect;
            popup.closedRectSize = ClosedHeight;
            // Five rows, for example, give 160 + 5 * (CarWashRows.Height + Style.Gap). Hire rows
            // and level rows count alike.
            popup.openRectSize = Head + popup.carwashUpgradeRects.Length * (CarWashRows.Height + Style.Gap);
            popup.closeButton = sheet.Close;
            // Sits on the holder of both shade and sheet, so the group covers them together.
            popup.canvasGroup = whole.Object.Add<UiGroup>();
        });
    }
}
