using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using PlovikStudio.Utilities;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Gallery;

/// <summary>
/// A room in which items go round: a table for each way to place them, a pile of money that grows until somebody touches it, and a zone
/// that sells a plant.
/// </summary>
public static class StorageRoom
{
    const int Columns = 8, Rows = 9, Capacity = 24;

    static readonly (string Label, ProduceMethod Method, uint Colour)[] Tables =
        [("IN PLACE", ProduceMethod.InPlace, Palette.Water), ("JUMP", ProduceMethod.JumpOut, Palette.Dirty), ("MOVE", ProduceMethod.LocalMove, Palette.Sale)];

    public static IEnumerable<float> Build(SceneRoot scene)
    {
        GameManager.configs = new();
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
        yield return 0.6f;
        var walker = GalleryRoom.AddWalker();
        GalleryRoom.AddCamera(walker.Object);
        AddMoney();
        AddShop();
    }

    static void AddRound()
    {
        var stations = new List<Storage>();
        for (int i = 0; i < Tables.Length; i++)
        {
            var (label, method, colour) = Tables[i];
            var place = Scenes.Create("Table", build: made => made.LocalPosition = new((i - 1) * 2.9f, 0, 3.4f));
            stations.Add(StorageProps.Add<InputStorage>(
                place, WorkTable.Build(place, 3, 2, colour), Currencies.CleanCloth, Capacity, new(2.4f, 2.2f), it => it.produceMethod = method));
            var sign = place.Marker("Label", new(0, 0.03f, -1), new(-90, 180, 0)).Add<WorldPanel>(panel => panel.Size = new(220, 50));
            Looks.Text(sign.Content, label, Style.OnWorld.At(40)).Fill();
        }
        Scenes.Create("Porter", build: made => made.Add<GalleryPorter>(porter => porter.Stations = stations));
    }

    static void AddMoney()
    {
        var canvas = Looks.Layer("Notes", 100);
        var counter = Looks.Counter(canvas.Object, Icons.Money, "0");
        counter.Ground.Place(Spot.TopLeft, 200, -80, 250, 80);
        var place = Scenes.Create("Money", build: made => made.LocalPosition = new(2.6f, 0, -2));
        var pile = StorageProps.AddMoneyPile(place, canvas, counter.Icon.Object);
        pile.trigger!.Object.Add<GalleryTill>(till => (till.Pile, till.Counter) = (pile, counter.Amount));
    }

    static void AddShop() => Scenes.Create("Plant shop", build: made =>
    {
        made.LocalPosition = new(-2.6f, 0, -2);
        var zone = ZoneProps.AddBuyZone(made, Vector3.Zero);
        var plant = Greenery.PottedPlant(made, 0, 0, 1.4f);
        plant.Active = false;
        made.Add<GalleryShop>(shop => (shop.Zone, shop.Goods) = (zone, [plant]));
    });
}
