using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Puts up a tray beside the player that passes its clothes on to a bin, one after the other, so that testers see the laundry run short. Customers
/// wait for what is lost there.
/// </summary>
static class TesterBinBuilder
{
    const int Capacity = 20;
    const float ThrowSeconds = 0.4f;

    /// <summary>Puts up tray and bin, or takes them away again. Other businesses have no clothes.</summary>
    public static void Toggle()
    {
        var placed = Scenes.FindFirst<TrashStorage>();
        if (placed) Scenes.Destroy(placed.Object.Parent);
        else if (SceneController.Instance is LaundrySceneController laundry) Scenes.Create("Bin for testers", laundry.Object, Build);
    }

    static void Build(SceneObject made)
    {
        made.Position = BusinessBuilder.Shared.playerMovement.Position with { Y = 0 };
        var bin = made.AddEmpty("Bin", new(1.4f, 0, 0));
        bin.Put(SelfWasherView.Basket, scale: 1.6f);
        var trash = Add<TrashStorage>(bin, 0.5f);
        var tray = made.AddEmpty("Tray", default);
        tray.Put(FurnitureModels.Rug, scale: 0.5f).Tint(Palette.Yellow);
        var input = Add<InputStorage>(tray, 0.1f);
        tray.Add<InputTransporter>();
        input.onTakeItem.Add(item =>
        {
            if (item) trash.TryAdd(item, ThrowSeconds, beyondCapacity: true);
        });
    }

    static T Add<T>(SceneObject host, float height) where T : Storage, new() =>
        StorageProps.Add<T>(host, [host.AddEmpty("Slot", new(0, height, 0))], Currencies.DirtyCloth, Capacity, new(1, 1), it =>
        {
            it.currencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            it.overrideQuitSave = true;
        }, hasSign: false);
}
