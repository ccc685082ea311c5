namespace Quenvar.SceneBuilders;

/// <summary>Builds the windows in which a machine's next level is sold.</summary>
static class MachineUpgradeWindows
{
    /// <summary>Adds the window to a building, on an object of its own below it, which the building switches.</summary>
    public static BuildingUpgradePopup Add(Building building, SceneObject host)
    {
        var window = Windows.AddPopup("Upgrade", building.buildingItem.title.ToUpperInvariant(), Style.Yellow, 820, 1150, host);
        var body = window.Sheet.Body.Object;
        Panels.AddShowcase(body, building.buildingItem.icon, 250).Ground.Place(Anchor.Top, 0, -190, 700, 320);
        var level = Elements.AddText(body, "", Style.Heading.Sized(58)).Place(Anchor.Top, 0, -630, 600, 90);
        var description = Elements.AddText(body, "", Style.Heading, wraps: true).Place(Anchor.Top, 0, -720, 700, 100);
        var button = Buttons.AddLabelled(body, Style.Green, "", size: 52);
        button.Ground.Place(Anchor.Bottom, 0, 110, 420, 140);
        button.Control.PauseAfterPress = SaleRowBuilder.PauseAfterPurchase;
        return host.Add<BuildingUpgradePopup>(it =>
        {
            it.popup = window.Popup;
            it.building = building;
            it.levelText = level;
            it.descriptionText = description;
            it.makeStars = count => [.. Enumerable.Range(0, count).Select(i => AddStar(body, i - (count - 1) / 2f))];
            it.priceParts = new(button);
            it.upgradeButton = button.Control.Object.Add<AnimatedButton>(press => press.tmpText = button.Text);
            button.Control.onClick.Add(it.UpgradeButtonClick);
            window.Popup.onWillShow += it.UpdateUI;
        });
    }

    /// <param name="body">Parent of the star.</param>
    /// <param name="starsFromMiddle">Place of the star, in stars from the middle, around which they form an arch.</param>
    static SceneObject AddStar(SceneObject body, float starsFromMiddle)
    {
        var star = Elements.AddHolder(body, "Star").Place(Anchor.Top, starsFromMiddle * 200, -460 - MathF.Abs(starsFromMiddle) * 24, 170, 170);
        var empty = Elements.AddIcon(star.Object, Icons.Star, 170);
        empty.Alpha = 0.25f;
        empty.Place(Anchor.Middle, 0, 0, 170, 170);
        Elements.AddIcon(star.Object, Icons.Star, 180).Place(Anchor.Middle, 0, 0, 180, 180);
        return star.Object;
    }
}
