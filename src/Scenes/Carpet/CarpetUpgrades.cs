/*
 * Builds the place where upgrades for the carpet shop are sold and the window that sells them. Add
 * makes the window first, because the mat in the upgrade room needs its popup and rows, and then
 * gives both room and window to the CarpetManager. AddWindow picks the rows on sale from a fixed
 * table, and AddRow joins each to its buttons and level gauge.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.Places;

/// <summary>The corner in which the shop gets better, and its window.</summary>
static class CarpetUpgrades
{
    /// <summary>
    /// The order here is the order in the window. An upgrade that isn't listed gets no row, even if
    /// it is on sale.
    /// </summary>
    static readonly (CarpetUpgradeType Type, Picture Icon, string Title, string Says)[] Rows =
    [
        (CarpetUpgradeType.FoamSize, CleanerModels.IconOf(CarpetCleaningMachineType.FoamerMachine), "More foam", "Foam spreads further"),
        (CarpetUpgradeType.WaterSize, CleanerModels.IconOf(CarpetCleaningMachineType.WaterCleanerMachine), "Wide water", "Rinse more at once"),
        (CarpetUpgradeType.MovementSpeed, Icons.Shoe, "My shoes", "Walk faster"),
        (CarpetUpgradeType.WorkerCount, Icons.Washerman, "Carriers", "They carry carpets"),
        (CarpetUpgradeType.WorkerSpeed, Icons.Runner, "Quick feet", "All carriers walk faster"),
        (CarpetUpgradeType.WorkerCapacity, Icons.Hand, "Strong arms", "All carriers take more"),
    ];

    public static void Add(SceneObject shop)
    {
        var panel = AddWindow(shop);
        var room = MachineProps.Add<Building>(Buildings.UpgradeRoom, CarpetPlan.Upgrades, 180, (building, content) =>
        {
            content.Put(CarpetShopModels.UpgradeBoard, name: "Board");
            content.Marker("Foot", new(0, 0, -0.5f)).Blocking(2, 0.6f);
            building.PutBuyer();
            // The mat hangs on the building itself and not on its content, at the same 0.5 in
            // front as the zone given below.
            building.waitZone = ZoneProps.AddShop(
                building.Object.Marker("Mat", new(0, 0.05f, 0.5f)), "Upgrades", Icons.Bolt, panel.popup, [.. panel.carpetUpgradeUis]);
        }, zone: new(0, 0, 0.5f), parent: shop);
        Scenes.Create("CarpetManager", shop, made => made.Add<CarpetManager>(it =>
        {
            it.upgradeRoom = room;
            it.carpetUpgradePanel = panel;
        }));
    }

    static CarpetUpgradePanel AddWindow(SceneObject shop)
    {
        // Filtered before the window opens, since its number of rows must match the rows added
        // below.
        var sold = Array.FindAll(Rows, static row => CarpetUpgradeController.IsOnSale(row.Type));
        var window = SaleRows.Open("Carpet upgrades", "UPGRADES", Style.Yellow, sold.Length, shop);
        var list = Panels.List(window.Sheet.Body.Object).Column.Object;
        // ToArray builds each row once, here. A lazy query would add the rows to the list again
        // whenever it was read.
        var rows = sold.Select(row => AddRow(list, row.Type, row.Icon, row.Title, row.Says)).ToArray();
        return window.Popup.Object.Add<CarpetUpgradePanel>(panel =>
        {
            panel.popup = window.Popup;
            panel.carpetUpgradeUis = rows;
        });
    }

    static CarpetUpgradeUI AddRow(SceneObject list, CarpetUpgradeType type, Picture icon, string title, string says)
    {
        const float roomForNumbers = 76, roomForLevel = 116;
        // One box stands for one entry in the configured values, so the configs must be loaded and
        // hold this type.
        int levels = GameManager.configs.carpetUpgrades[type].valuesPerLevel.Count;
        // Only the row for the number of workers writes its level as numbers; its gauge gets 76
        // instead of 116 to leave room for them.
        bool isCrew = type == CarpetUpgradeType.WorkerCount;
        var row = SaleRows.Add(list, icon, title, says);
        return row.Card.Add<CarpetUpgradeUI>(view =>
        {
            view.upgradeType = type;
            view.makeLevelTextNumbers = isCrew;
            view.makeBoxeslEqualsToLevels = true;
            view.boxes = Gauges.CountedSteps(row.Parts.Foot.Object, levels, isCrew ? roomForNumbers : roomForLevel);
            view.cost = row.Buy;
            view.costButton = row.Buy.Control.Object.Add<AnimatedButton>();
            view.rewardedButton = row.Reward.Control.Object.Add<AnimatedButton>();
            view.waiting = row.AddWait();
            row.Buy.Control.onClick.Add(view.OnBuyButtonClick);
            row.Reward.Control.onClick.Add(view.OnRewardedButtonClick);
        });
    }
}
