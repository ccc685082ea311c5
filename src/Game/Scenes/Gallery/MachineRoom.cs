/*
 * Runs a laundry round by itself, with invisible hands in place of people, and puts a second
 * washer up for sale beside it. Build makes its own configuration, managers and economy, as it
 * does not start the whole game, and then the floor, the round, a walker and a camera.
 * BuildWithWindow goes through the same steps and adds a popup at the end. AddRound connects the
 * storages to a ring, in which the last hand turns garments dirty and earns money.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using PlovikStudio.RemoteConfigs.Parser;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Gallery;

/// <summary>
/// Clothes that go round without anybody: from the basket through a machine, over its band and the rail to the shelf, where they turn dirty
/// again. Beside it a second machine is for sale.
/// </summary>
public static class MachineRoom
{
    const int Columns = 15, Rows = 12, Garments = 24, FirstMoney = 5000;

    public static IEnumerable<float> Build(SceneRoot scene)
    {
        // Comes before the managers, the economy and the buildings, so that whatever reads the
        // configuration while being made finds the shipped values.
        GameManager.configs = new()
        {
            buildings = BuildingConfigParser.Instance.Create(ShippedConfiguration.Values),
            characters = CharacterConfigParser.Instance.Create(ShippedConfiguration.Values),
            dropZoneSpendDuration = 1,
        };
        Scenes.Create("Managers", build: made => made.Add<PersistManager>());
        SoundSetup.Build();
        Economy.Create(Buildings.Keys());
        yield return 0.3f;
        Scenes.Create("Floor", build: floor =>
        {
            floor.Add<NavFloor>(area => area.Size = new(Columns * Grounds.Tile, Rows * Grounds.Tile));
            Grounds.Tiles(floor, -Columns * Grounds.Tile / 2, -Rows * Grounds.Tile / 2, Columns, Rows, (_, _) => 0xFBE9D2);
        });
        AddRound();
        yield return 0.7f;
        var forSale = MachineProps.AddWasher(Buildings.WashingMachine1, new(0, 0, 6), 180, zone: new(0, 0, 2.3f));
        var walker = GalleryRoom.AddWalker();
        walker.Position = new(0, 0, -1);
        GalleryRoom.AddCamera(walker.Object);
        // Put off until the objects above have been made. The money is earned after the
        // configuration is loaded, and only then is the second washer offered.
        Later.Game(0, () =>
        {
            IdleInventory.Instance.LoadRemoteConfig();
            IdleInventory.EarnMoney(FirstMoney);
            forSale.SetAvailable();
            Scenes.FindFirst<CameraShot>()!.FieldOfView = 46;
        });
    }

    /// <summary>The same with one of its windows open.</summary>
    public static IEnumerable<float> BuildWithWindow(SceneRoot scene, Func<PopupParts> add)
    {
        // Goes through Build to its end, including what follows its last yield, before the window
        // is made.
        foreach (float progress in Build(scene)) yield return progress;
        var window = add();
        // The longer delay, 1 against 0 in Build, shows the window after the money has arrived and
        // the washer is on offer.
        Later.Game(1, window.Popup.Show);
    }

    public static PopupParts AddStaff() => StaffWindows.HireAndTrain();

    public static PopupParts AddLockers() => StaffWindows.TrainPlayer();

    static void AddRound()
    {
        var machine = MachineProps.AddWasher(Buildings.WashingMachine, new(0, 0, 0.6f), 180);
        var rail = MachineProps.AddRail(
            Buildings.Rail, new(6.6f, 0, 0.6f), [new(6.6f, 0, 0.6f), new(6.6f, 0, -1.6f), new(5.6f, 0, -3), new(1.4f, 0, -3)], [0.6f, 3.6f, 7], turn: 180);
        var basket = Put<OutputStorage>("Basket", new(-6.4f, 0, 0.4f), LaundryBasket.Build, Currencies.DirtyCloth);
        var shelf = Put<OutputStorage>("Shelf", new(-0.6f, 0, -3.4f), PickUpShelf.Build, Currencies.CleanCloth);
        (rail.isLastBar, rail.lastStorage) = (true, shelf);

        var pile = StorageProps.AddMoneyPile(Scenes.Create("Money", build: made => made.LocalPosition = new(-6.6f, 0, -3.6f)));
        var desk = MachineProps.AddCashDesk(new(-4, 0, -3.6f), pile, 180);
        // These hands bridge only the gaps: washer and rail bring the garments through themselves.
        // A hand waits while its source is empty, so the basket may be filled afterwards.
        Carry(basket, machine.inputStorage);
        Carry(machine.outputStorage, rail.inputStorage);
        var back = Carry(shelf, basket);
        (back.Into, back.OnCarried) = (Pieces.DirtyCloth, desk.GetMoney);
        for (int i = 0; i < Garments; i++) basket.AddItemInstantly(Pool.Take(Pieces.DirtyCloth));
    }

    /// <summary>
    /// The storage leaves the callback through a captured variable, so Scenes.Create has to run the
    /// callback before it returns.
    /// </summary>
    static T Put<T>(string name, Vector3 at, Func<SceneObject, List<SceneObject>> build, Currency currency) where T : Storage, new()
    {
        T storage = null!;
        Scenes.Create(name, build: made =>
        {
            (made.LocalPosition, made.LocalEulerAngles) = (at, new(0, 180, 0));
            storage = StorageProps.Add<T>(made, build(made), currency, 60, new(3, 3));
        });
        return storage;
    }

    static GalleryHand Carry(Storage from, Storage to)
    {
        GalleryHand hand = null!;
        Scenes.Create("Hand", build: made => hand = made.Add<GalleryHand>(it => (it.From, it.To) = (from, to)));
        return hand;
    }
}
