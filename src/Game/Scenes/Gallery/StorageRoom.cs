/*
 * Joins the ways items can flow into one playable room, started in the laundry's place. A spring
 * keeps the basket filled, the player carries clothes to the sorter, and the sorter deals them out
 * to the tables in turn, dropping a note on the pile for each. The money from there pays for a
 * plant. Build makes the floor, raises what the player can carry, adds this flow and the shop, and
 * adds the scene's controller last.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.Managers.Scene;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Game;
using Quenvar.Places;

namespace Quenvar.Gallery;

/// <summary>
/// The whole flow of items in one room: the player carries clothes from a basket to a sorter, which puts them on a table for each way of
/// placing and pays for them on a pile; the money buys a plant.
/// </summary>
public static class StorageRoom
{
    const int Columns = 9, Rows = 11, Load = 10, Stock = 60, Room = 24, Price = 30;

    public static readonly Vector3 Basket = new(-2.8f, 0, 1.2f), Sorter = new(2.6f, 0, 1.2f), Money = new(2.6f, 0, -3.4f), Shop = new(-2.6f, 0, -3.4f);

    /// <summary>
    /// Each row makes one table, from left to right, which is also the order in which the sorter
    /// serves them.
    /// </summary>
    static readonly (string Label, ProduceMethod Method, uint Colour)[] Tables =
        [("IN PLACE", ProduceMethod.InPlace, Palette.Water), ("JUMP", ProduceMethod.JumpOut, Palette.Dirty), ("MOVE", ProduceMethod.LocalMove, Palette.Sale)];

    /// <summary>Starts the whole game with this room in the laundry's place.</summary>
    public static void Open()
    {
        SceneList.All[SceneList.Laundry] = ("Storages", Build);
        GameProgram.Start();
    }

    static IEnumerable<float> Build(SceneRoot scene)
    {
        Scenes.Create("Floor", build: floor =>
        {
            floor.Add<NavFloor>(area => area.Size = new(Columns * Grounds.Tile, Rows * Grounds.Tile));
            Grounds.Tiles(floor, -Columns * Grounds.Tile / 2, -Rows * Grounds.Tile / 2, Columns, Rows, (_, _) => 0xFBE9D2);
        });
        // Set before the upgrade is announced, so that whoever reacts to it reads the new
        // capacity.
        IdleInventory.GetCharacterData(Characters.You).collectCapacity = Load;
        IdleInventory.OnCharacterLevelUpgrade(Characters.You);
        yield return 0.4f;
        AddFlow();
        AddShop();
        yield return 0.7f;
        Scenes.Create("SceneController", build: made => made.Add<LaundrySceneController>(controller =>
        {
            (controller.sceneType, controller.mapCurrency) = (SceneType.Laundry, Currencies.Money);
            controller.ambientMusicHandler = new LaundryMusicHandler(SoundSetup.AddMusic(made));
        }));
        yield return 1;
    }

    static void AddFlow()
    {
        var basket = Place("Basket", Basket);
        StorageProps.Add<OutputStorage>(basket, LaundryBasket.Build(basket), Currencies.DirtyCloth, Stock, new(3, 3)).maxText = null; // it is always full
        basket.Add<NavBlocker>(blocker => blocker.Size = new(2, 2));
        // Finds the basket's storage on the same object when it starts, and takes the kind of item
        // to make from it.
        basket.Add<GallerySpring>();

        var entry = Place("Sorter", Sorter);
        entry.Add<NavBlocker>(blocker => blocker.Size = new(1.6f, 1));
        var sorter = entry.Add<GallerySorter>();
        // Basket, sorter and tables hold the same currency, because the pieces are passed on
        // unchanged. Source, pile and tables are filled in after the sorter is added, but must be
        // there by its first frame, which uses them.
        sorter.From = StorageProps.Add<InputStorage>(entry, WorkTable.Build(entry, 2, 2, Palette.Dirty), Currencies.DirtyCloth, Room, new(2.6f, 2.6f));
        sorter.Pile = StorageProps.AddMoneyPile(Place("Money", Money));
        for (int i = 0; i < Tables.Length; i++)
        {
            var (label, method, colour) = Tables[i];
            // Centres the three tables: the index gives -2.9, 0 and 2.9.
            var place = Place("Table", new((i - 1) * 2.9f, 0, 4.4f));
            // The way of placing is kept on the table itself; the sorter reads it from there with
            // each piece it adds.
            var table = StorageProps.Add<InputStorage>(place, WorkTable.Build(place, 3, 2, colour), Currencies.DirtyCloth, Room, new(1, 1), it =>
                (it.produceMethod, it.isAvailable1) = (method, false));
            sorter.Tables.Add(table);
            // Tilted by 90 degrees, the label lies flat, just above the floor and in front of its
            // table.
            var sign = place.Marker("Label", new(0, 0.03f, -1), new(-90, 180, 0)).Add<WorldPanel>(panel => panel.Size = new(220, 50));
            Looks.Text(sign.Content, label, Style.OnWorld.At(40)).Fill();
        }
    }

    static void AddShop()
    {
        var item = new BuildingItem
        {
            id = "gallery_plant", title = "Plant", icon = Icons.Gift, cost = new() { costType = CostType.Currency, currency = Currencies.Money, amount = Price },
        };
        // The plant stands 2 behind Shop and its zone 2 before the plant, so the zone comes to lie
        // on Shop itself: -3.4 + 2 - 2.
        var plant = MachineProps.Add<Building>(
            item, Shop + new Vector3(0, 0, 2), 0, (_, content) => Greenery.PottedPlant(content, 0, 0, 1.4f), zone: new(0, 0, -2));
        // Offered only after the building has been made, not in the middle of this step.
        Later.Game(0, plant.SetAvailable);
    }

    static SceneObject Place(string name, Vector3 at) => Scenes.Create(name, build: made => made.LocalPosition = at);
}
