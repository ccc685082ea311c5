/*
 * Lays out one washing round for the guide: basket, washer, rail, shelf and cash desk. Open puts
 * the room in the laundry's place and starts the game, and Build then makes it in steps, yielding
 * its progress. The storages come first, because the guide is given them as its goals, and the
 * scene's controller comes last. Garments are not renewed here: the basket gets a fixed number
 * once.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Game;
using Quenvar.Places;

namespace Quenvar.Gallery;

/// <summary>The first loop of the laundry without customers, for a new player who is shown round.</summary>
public static class GuideRoom
{
    const int Columns = 15, Rows = 14, Garments = 12;

    /// <summary>Starts the whole game with this room in the laundry's place.</summary>
    /// <param name="hasLine">A line on the floor leads the player, instead of a camera that takes the controls away.</param>
    /// <param name="arrows">Which kind hovers over the goals.</param>
    public static void Open(bool hasLine, ArrowOnboardingState arrows = ArrowOnboardingState.Default)
    {
        // The guide's settings are made when the scene is built, not when Open is called. They are
        // in place before the first step of Build, which as an iterator runs only once it is asked
        // for a value.
        SceneList.All[SceneList.Laundry] = ("Guide", _ =>
        {
            (GameManager.configs.useArrowOnboarding, GameManager.configs.ArrowOnboardingState) = (hasLine, arrows);
            return Build();
        });
        GameProgram.Start();
    }

    static IEnumerable<float> Build()
    {
        Scenes.Create("Floor", build: floor =>
        {
            floor.Add<NavFloor>(area => area.Size = new(Columns * Grounds.Tile, Rows * Grounds.Tile));
            Grounds.Tiles(floor, -Columns * Grounds.Tile / 2, -Rows * Grounds.Tile / 2, Columns, Rows, (_, _) => 0xFBE9D2);
        });
        // The player begins in the middle of the floor, which stays free: the washer stands at a
        // depth of 4, the other things to the sides and in front.
        GameManager.Instance.PlayerTransform.Find<PlayerPositionSaver>()!.defaultScenePositions = [new(SceneType.Laundry, Vector3.Zero)];
        yield return 0.3f;
        var machine = MachineProps.AddWasher(Buildings.WashingMachine, new(0, 0, 4), 180);
        Scenes.Destroy(machine.Object.ChildNamed("Upgrade")); // nothing is for sale here
        // The path begins where the rail stands and ends at 1.4, to the right of the shelf at
        // -0.6, which becomes the rail's last storage below.
        var rail = MachineProps.AddRail(Buildings.Rail, new(6.6f, 0, 0.6f), [new(6.6f, 0, 0.6f), new(6.6f, 0, -3), new(5.6f, 0, -4.4f), new(1.4f, 0, -4.4f)], [0.6f, 4.6f, 8], turn: 180);
        var basket = Put("Basket", new(-4.8f, 0, -0.6f), LaundryBasket.Build, Currencies.DirtyCloth);
        var shelf = Put("Shelf", new(-0.6f, 0, -4.8f), PickUpShelf.Build, Currencies.CleanCloth);
        (rail.isLastBar, rail.lastStorage, shelf.isCashDesk) = (true, shelf, true);
        for (int i = 0; i < Garments; i++) basket.AddItemInstantly(Pool.Take(Pieces.DirtyCloth));
        yield return 0.7f;
        var pile = StorageProps.AddMoneyPile(Scenes.Create("Money", build: made => made.LocalPosition = new(-6.6f, 0, -5)));
        var desk = MachineProps.AddCashDesk(new(-4, 0, -5), pile, 180);
        // The storages are passed in the order a garment goes through them: basket, into the
        // washer, out of it, onto the rail.
        GuideProps.AddLaundryGuide(basket, machine.inputStorage, machine.outputStorage, rail.inputStorage,
            GuideProps.AddCashierZone(desk.Object, new(0, 0, -1.6f), new(2, 1.4f)));
        Scenes.Create("SceneController", build: made => made.Add<LaundrySceneController>(controller =>
        {
            (controller.sceneType, controller.mapCurrency) = (SceneType.Laundry, Currencies.Money);
            controller.ambientMusicHandler = new LaundryMusicHandler(SoundSetup.AddMusic(made));
        }));
        yield return 1;
    }

    /// <summary>
    /// Returns the storage made inside the callback, so it counts on Scenes.Create running that
    /// callback before it returns; otherwise the result would be null.
    /// </summary>
    static OutputStorage Put(string name, Vector3 at, Func<SceneObject, List<SceneObject>> build, Currency currency)
    {
        OutputStorage storage = null!;
        Scenes.Create(name, build: made =>
        {
            (made.LocalPosition, made.LocalEulerAngles) = (at, new(0, 180, 0));
            // The object is turned by 180 degrees, so a local 1.8 points to the front of the room:
            // for the basket at -0.6 the trigger's middle comes to -2.4.
            storage = StorageProps.Add<OutputStorage>(made, build(made), currency, 60, new(3, 1.6f), it => it.trigger!.Object.LocalPosition = new(0, 0, 1.8f));
            made.Add<NavBlocker>(blocker => blocker.Size = new(2.2f, 2));
        });
        return storage;
    }
}
