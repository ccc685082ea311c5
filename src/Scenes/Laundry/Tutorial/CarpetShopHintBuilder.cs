using _Game.Scripts.Carpet.MapSelectionOnBoarding;

namespace Quenvar.SceneBuilders;

/// <summary>Builds what leads from the laundry to the carpet shop: a bar shows how near it is, and a hand the way to town.</summary>
static class CarpetShopHintBuilder
{
    /// <summary>How many purchases the bar counts, the one that matters included.</summary>
    const int CountedPurchaseCount = 3;

    /// <summary>Adds the hints, once all buildings below the laundry's root stand.</summary>
    public static void Add(SceneObject laundry) => Scenes.Create("Carpet promise", laundry, made =>
    {
        made.Add<MapSelectionOnboarding>(it => it.buildingContainers =
            [.. CarpetShopConditions.All.Select(pair => new BuildingContainer(laundry.FindBuilding<Building>(pair.Value), pair.Key))]);
        var bar = Gauges.AddBar(HudBuilder.AddFadingLayer("Carpet progress", made), Style.Yellow, height: 64);
        bar.Ground.Place(Anchor.Top, 0, -250, 520, 64);
        var goal = Elements.AddIcon(bar.Ground.Object, Icons.Carpet, isSticker: true).Place(Anchor.Right, -10, 6, 130, 130);
        var group = bar.Ground.Object.Add<UiGroup>();
        made.Add<CarpetOpeningProgressHandler>(it =>
        {
            it.carpetProgressContainers = [.. CarpetShopConditions.All.Select(pair => new CarpetProgressContainer(
                pair.Key, [.. FindPurchasesUpTo(pair.Value).Take(CountedPurchaseCount).Select(laundry.FindBuilding<Building>)]))];
            it.fillParent = group;
            it.fill = bar.Fill;
            it.target = goal.Object;
            it.fader = BusinessBuilder.Shared.canvasFader;
            it.carpetRoomId = Buildings.CarpetHouse.id;
        });
    });

    /// <summary>A building and those that have to be bought before it, backwards.</summary>
    static IEnumerable<BuildingItem> FindPurchasesUpTo(BuildingItem? item)
    {
        for (; item is not null; item = item.requires.FirstOrDefault()) yield return item;
    }
}
