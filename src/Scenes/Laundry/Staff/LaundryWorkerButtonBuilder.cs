namespace Quenvar.SceneBuilders;

/// <summary>Builds the buttons that offer free workers. They share one place at the right rim, as only one shows at a time.</summary>
static class LaundryWorkerButtonBuilder
{
    const float TopMargin = 1425, RightMargin = 110, ButtonSize = 150;

    /// <param name="layer">Layer of the scene's interface.</param>
    /// <param name="expandRoom">The building that is more floor for the laundry.</param>
    /// <param name="shoeExpand">The building that is more floor for the shoe room.</param>
    public static RewardedButtons AddAll(SceneObject layer, Building expandRoom, Building shoeRoom, Building shoeExpand)
    {
        RewardedButton[] buttons =
        [
            Add(layer, LaundryJobs.CleanClothesCarrier), Add(layer, LaundryJobs.DirtyClothesCarrier), Add(layer, LaundryJobs.ShoeCarrier),
        ];
        var buttonGroup = layer.Add<RewardedButtons>(it =>
        {
            it.rewardedButtons = [.. buttons];
            it.expandRoom = expandRoom;
            it.shoeRoom = shoeRoom;
            it.shoeExpand = shoeExpand;
            it.playerLocation = BusinessBuilder.Shared.playerLocation;
            it.wardrobe = SkinChangeController.Instance;
        });
        foreach (var button in buttons) button.onClose.Add(buttonGroup.OnButtonClose);
        return buttonGroup;
    }

    static RewardedButton Add(SceneObject layer, LaundryJob job)
    {
        var holder = Elements.AddHolder(layer, $"Free {job.Kind.id}").Place(Anchor.TopRight, -RightMargin, -TopMargin, ButtonSize, ButtonSize);
        var content = Elements.AddHolder(holder.Object, "Button");
        content.Fill();
        var parts = Buttons.AddPlain(content.Object, Style.Blue, 38, "Hire");
        parts.Ground.Fill();
        Elements.AddIcon(parts.Face.Object, job.Kind.icon).Fill(14, 18, 14, 6);
        Elements.AddIcon(parts.Control.Object, Icons.Video).Place(Anchor.TopLeft, 6, -8, 66, 66);
        var timeBar = Gauges.AddBar(content.Object, Style.Yellow, "", 26);
        timeBar.Ground.Place(Anchor.Bottom, 0, 14, ButtonSize - 10, 26);
        Elements.AddText(content.Object, job.Caption, Style.OnWorld).Place(Anchor.Bottom, 0, -22, 180, 40);
        var button = holder.Object.Add<RewardedButton>(it =>
        {
            it.characterItem = job.Kind;
            it.roomType = job.Room;
            it.buttonObj = content.Object;
            it.button = parts.Control;
            it.fillImage = timeBar.Fill;
        });
        parts.Control.onClick.Add(button.OnButtonClicked);
        return button;
    }
}
