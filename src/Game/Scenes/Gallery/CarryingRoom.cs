/*
 * Sets up a room for trying out how the player carries things, by replacing the laundry's entry in
 * the scene list and then starting the game. Build runs in steps and yields its progress between
 * them. It makes the floor, an endless source on the left, a bin on the right and, last, the
 * scene's controller.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers.Scene;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Game;
using Quenvar.Places;

namespace Quenvar.Gallery;

/// <summary>A table with clothes without end, another one that swallows them, and the player with long arms between them.</summary>
public static class CarryingRoom
{
    const int Columns = 8, Rows = 9, Stock = 24, Load = 14;

    /// <summary>Starts the whole game with this room in the laundry's place.</summary>
    public static void Open()
    {
        // The entry must be replaced before the game starts, or the start could still find the old
        // one.
        SceneList.All[SceneList.Laundry] = ("Carrying", Build);
        GameProgram.Start();
    }

    static IEnumerable<float> Build(SceneRoot scene)
    {
        Scenes.Create("Floor", build: floor =>
        {
            floor.Add<NavFloor>(area => area.Size = new(Columns * Grounds.Tile, Rows * Grounds.Tile));
            Grounds.Tiles(floor, -Columns * Grounds.Tile / 2, -Rows * Grounds.Tile / 2, Columns, Rows, (_, _) => 0xFBE9D2);
        });
        // The spring looks for the storage beside it when it starts, so it goes on the table's own
        // object.
        AddTable<OutputStorage>(-2.6f, Palette.Dirty).Object.Add<GallerySpring>();
        AddTable<TrashStorage>(2.6f, Palette.Water);
        IdleInventory.GetCharacterData(Characters.You).collectCapacity = Load;
        IdleInventory.OnCharacterLevelUpgrade(Characters.You);
        yield return 0.7f;
        Scenes.Create("SceneController", build: made => made.Add<LaundrySceneController>(controller =>
        {
            (controller.sceneType, controller.mapCurrency) = (SceneType.Laundry, Currencies.Money);
            controller.ambientMusicHandler = new LaundryMusicHandler(SoundSetup.AddMusic(made));
        }));
        yield return 1;
    }

    /// <summary>One serves it from the front.</summary>
    static T AddTable<T>(float x, uint colour) where T : Storage, new()
    {
        var place = Scenes.Create("Table", build: made =>
        {
            made.LocalPosition = new(x, 0, 1);
            made.Add<NavBlocker>(blocker => blocker.Size = new(2, 1.4f));
        });
        // Both tables hold the same currency, so what is taken from one fits the other. The
        // trigger's middle lies 1.5 before the table, clear of the blocker, which reaches only
        // 0.7.
        return StorageProps.Add<T>(place, WorkTable.Build(place, 3, 2, colour), Currencies.CleanCloth, Stock, new(2, 1.6f), it =>
            it.trigger!.Object.LocalPosition = new(0, 0, -1.5f));
    }
}
