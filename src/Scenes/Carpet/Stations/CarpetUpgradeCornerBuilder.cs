/*
 * Sets up the upgrade corner of the carpet shop: a window with a row for each upgrade on sale, the
 * building whose mat is tied to that window, and a manager object that is given both. Add begins
 * with the window, because the mat's zone takes its popup and rows, and ends with the manager,
 * which needs the finished room and panel. AddWindow filters the table of upgrades and hands each
 * one left to AddRow, which joins a sale row to the component that runs it.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the corner in which the shop gets better, and its window.</summary>
static class CarpetUpgradeCornerBuilder
{
    /// <summary>Place of the sign, seen from the board: as far from the counter as the wall allows.</summary>
    static readonly Vector3 SignPlace = new(-0.35f, 0, 0.5f);

    const float SignWidth = 1.3f;

    public static void Add(SceneObject shop)
    {
        var panel = AddWindow(shop);
        var room = BuildingProps.Add<Building>(Buildings.UpgradeRoom, CarpetPlan.UpgradeCornerPlace, 180, (building, content) =>
        {
            content.Put(CarpetShopModels.UpgradeBoard, name: "Board");
            content.AddEmpty("Foot", new(0, 0, -0.5f)).BlockGround(2, 0.6f);
            building.AddStepAsidePlace();
            // The mat lies at the sign's own place, lifted 0.05 off the ground. Changing SignPlace
            // therefore moves both together.
            building.waitZone = ZoneProps.AddShopZone(
                building.Object.AddEmpty("Mat", SignPlace with { Y = 0.05f }), "Upgrades", Icons.Bolt, panel.popup, [.. panel.carpetUpgradeUis]);
        }, zonePlace: SignPlace, parent: shop, zoneWidth: SignWidth);
        Scenes.Create("CarpetManager", shop, made => made.Add<CarpetManager>(it =>
        {
            it.upgradeRoom = room;
            it.carpetUpgradePanel = panel;
        }));
    }

    static CarpetUpgradePanel AddWindow(SceneObject shop)
    {
        // FindAll and ConvertAll keep the table's order, so rows[i] belongs to sold[i]. Taking an
        // upgrade off sale also lowers the count that the window is built with.
        var sold = Array.FindAll(CarpetUpgrades.All, static upgrade => CarpetUpgradeController.IsOnSale(upgrade.Type));
        var window = SaleRowBuilder.AddWindow("Carpet upgrades", "UPGRADES", Style.Yellow, sold.Length, shop);
        var list = Panels.AddList(window.Sheet.Body.Object).Column.Object;
        var rows = Array.ConvertAll(sold, upgrade => AddRow(list, upgrade));
        return window.Popup.Object.Add<CarpetUpgradePanel>(panel =>
        {
            panel.popup = window.Popup;
            panel.carpetUpgradeUis = rows;
            // Reads the player's zoomer while the window is being built, so
            // CarpetPlayerBuilder.Player has to be set by then.
            panel.cameraZoomer = CarpetPlayerBuilder.Player.cameraZoomer;
        });
    }

    static CarpetUpgradeUI AddRow(SceneObject list, CarpetUpgrade upgrade)
    {
        const float numbersWidth = 76, levelWidth = 116;
        int levels = CarpetUpgrades.CountLevels(upgrade.Type);
        bool isWorkerCount = upgrade.Type == CarpetUpgradeType.WorkerCount;
        var row = SaleRowBuilder.Add(list, upgrade.Icon, upgrade.Title, upgrade.Description);
        return row.RowObject.Add<CarpetUpgradeUI>(view =>
        {
            view.upgradeType = upgrade.Type;
            view.makeLevelTextNumbers = isWorkerCount;
            view.makeBoxeslEqualsToLevels = true;
            // There is one step for each level in the table. The worker count is shown with
            // numbers and gets steps of width 76, while other upgrades get 116.
            view.boxes = Gauges.AddCountedSteps(row.Parts.Foot.Object, levels, isWorkerCount ? numbersWidth : levelWidth);
            view.cost = row.BuyButton;
            view.costButton = row.BuyButton.Control.Object.Add<AnimatedButton>();
            view.rewardedButton = row.AdButton.Control.Object.Add<AnimatedButton>();
            row.BuyButton.Control.onClick.Add(view.OnBuyButtonClick);
            row.AdButton.Control.onClick.Add(view.OnRewardedButtonClick);
        });
    }
}
