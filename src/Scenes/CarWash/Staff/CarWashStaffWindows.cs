/*
 * Lays out two popups that sell by the row: one hires workers and sells their levels, the other
 * sells the player's levels. AddWindow makes the frame, lets its caller fill the list, and only
 * then collects the rows and works out the open height. A row comes from CarWashSaleRowBuilder and
 * gets a seller that knows what is sold. The building that a row depends on is looked up once the
 * scene is built.
 */
using _Game.Scripts.CarWashSystems.CarwashUpgradeSystem;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the windows of the car wash in which staff is hired and everybody gets better.</summary>
static class CarWashStaffWindows
{
    const float Width = 980, HeadHeight = 160, ClosedHeight = 320;

    /// <param name="yard">The car wash, with all its sections.</param>
    /// <param name="upgrades">What all workers can learn.</param>
    /// <param name="kinds">Who can be hired.</param>
    public static CarWashHrPopup AddHiringWindow(SceneObject yard, CarWashUpgrades upgrades, CarWashWorkerKinds kinds) => AddWindow<CarWashHrPopup>(
        yard, "STAFF", Style.Green, (popup, list) =>
    {
        // Hiring rows are added before the upgrade rows below, so they come first in the list.
        popup.hireHandlers =
        [
            .. kinds.All.Select(kind => AddRow<HireHandler>(yard, list, kind.neededPart, row =>
            {
                row.workerContainer = kind;
                row.cameras = BusinessBuilder.Shared.cameraHandler;
            })),
        ];
        popup.workerUpgradeHandlers = AddUpgradeRows<WorkerUpgradeHandler>(yard, list, upgrades, upgrades.WorkerUpgrades);
    });

    public static PlayerUpgradePopup AddUpgradeWindow(SceneObject yard, CarWashUpgrades upgrades) =>
        AddWindow<PlayerUpgradePopup>(yard, "UPGRADES", Style.Yellow, (popup, list) =>
            popup.upgradeHandlers = AddUpgradeRows<PlayerUpgradeHandler>(yard, list, upgrades, upgrades.PlayerUpgrades));

    static T[] AddUpgradeRows<T>(SceneObject yard, SceneObject list, CarWashUpgrades all, List<UpgradeContainer> upgrades)
        where T : UpgradeRowSeller, new()
    {
        // Both checks only log. The upgrade still gets its row, so the list and the handlers keep
        // matching the upgrades one to one.
        foreach (var useless in upgrades.Where(upgrade => !all.IsOfUse(upgrade)))
            Log.Error($"The upgrade {useless.upgradeKey} is sold but changes nothing: no row says what anything is worth at its levels.");
        foreach (var free in upgrades.Where(upgrade => upgrade.costs.Length == 0))
            Log.Error($"The upgrade {free.upgradeKey} can't be sold: its row names no price.");
        return [.. upgrades.Select(upgrade => AddRow<T>(yard, list, upgrade.neededPart, row => row.upgradeContainer = upgrade))];
    }

    /// <param name="neededPart">What must be bought before anything is sold here.</param>
    static T AddRow<T>(SceneObject yard, SceneObject list, BuildingItem? neededPart, Action<T> setFields) where T : RowSeller, new() =>
        CarWashSaleRowBuilder.Add(list, Businesses.CarWash.Money.icon, neededPart is null ? "" : $"{neededPart.title} first").Object.Add<T>(row =>
        {
            setFields(row);
            if (neededPart is null) return;
            // Put off until the scene is built, so the order in which windows and buildings are
            // added to the yard doesn't matter.
            yard.Scene.WhenBuilt(() =>
                row.dependentSection = yard.FindBuilding<Building>(neededPart));
        });

    static T AddWindow<T>(SceneObject yard, string title, Tone tone, Action<T, SceneObject> addRows) where T : SalesPopup, new()
    {
        var layer = Elements.AddLayer(title, Windows.WindowSortingOrder, yard).Object;
        var whole = Elements.AddHolder(layer, "Whole");
        whole.Fill();
        Panels.AddShade(whole.Object);
        var sheet = Panels.AddSheet(whole.Object, title, tone, Width, ClosedHeight);
        // The holder gives the close button its place and size: once moved in here, the button
        // just fills it.
        var corner = Elements.AddHolder(sheet.Sheet.Object, "Corner").Place(Anchor.TopRight, -52, -16, 104, 108);
        sheet.Close.Object.SetParent(corner.Object, keepWorldPose: false);
        sheet.Close.Fill();
        var list = Panels.AddList(sheet.Body.Object).Column.Object;
        return layer.Add<T>(popup =>
        {
            // Must come first: the next lines find and count the rows that this adds.
            addRows(popup, list);
            popup.carwashUpgradeRects = [.. list.FindAllInChildren<CarwashUpgradeRect>(includesInactive: true)];
            popup.rectTransform = sheet.Sheet.Rect;
            popup.closedRectSize = ClosedHeight;
            // Five rows, for example, give 160 + 5 * 208 = 1200, plus five gaps. Inactive rows
            // count too.
            popup.openRectSize = HeadHeight + popup.carwashUpgradeRects.Length * (CarWashSaleRowBuilder.Height + Style.Gap);
            popup.closeButton = sheet.Close;
            // Sits on the holder of both shade and sheet, so the two fade as one.
            popup.canvasGroup = whole.Object.Add<UiGroup>();
        });
    }
}
