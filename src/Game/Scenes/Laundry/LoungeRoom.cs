/*
 * Builds the lounge behind the laundry, which is there to be seen before it can be entered. The
 * house with its walls, floor and curtain stands from the start, while furniture, walkable floor
 * and washer belong to the building's content. Add hands the curtain to the building as the object
 * to hide, so opening the room takes away the curtain and the countdown on it.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using static Quenvar.Places.LaundryPlan;

namespace Quenvar.Places;

/// <summary>The last room of all, behind the laundry: a lounge around a golden washing machine, for whoever has everything else.</summary>
static class LoungeRoom
{
    const uint WallColour = 0xE8B84A, FloorColour = 0xFFF0CF;
    /// <summary>
    /// Hides the Rows of LaundryPlan within this class, while Columns still comes from the plan.
    /// </summary>
    const int Rows = 6;
    const float Far = Back + Rows * Grounds.Tile, Width = Right - Left, PodiumHeight = 0.3f;

    static readonly Vector3 Middle = new((Left + Right) / 2, 0, (Back + Far) / 2);

    public static Building Add(SceneObject laundry) => MachineProps.Add<Building>(Buildings.NextRoom, Middle, 0, (room, content) =>
    {
        // Not offered by what comes before it: there is more to reach.
        room.isAvailable = false;
        // Room and content have their origin at Middle. A marker at -Middle cancels that, so
        // everything below it can use the laundry's own coordinates, such as Left, Back and Far.
        room.buildingObjects[0].hideObjects.Add(AddHouse(room.Object.Marker("House", -Middle)));
        var inside = content.Marker("Inside", -Middle);
        inside.AddRoom(Middle, Width, Far - Back);
        // Reaches 0.4 to each side of Back, which joins the floors of laundry and lounge in the
        // doorway.
        inside.AddFloor(new(LoungeDoor, 0, Back), Doorway, 0.8f);
        AddWasher(inside.Marker("Podium", Middle + new Vector3(0, 0, 0.8f)));
        foreach (var (x, colour) in new[] { (-6.6f, Palette.Rose), (-3.9f, Palette.Violet), (5.1f, Palette.Teal) })
            inside.PutAt(Furniture.Sofa, new(x, 0, Far - 1), 180).Dyed(colour).Blocking(2.2f, 1);
        foreach (float x in new[] { -5.2f, 5.1f }) inside.PutAt(Furniture.Rug, new(x, 0, Far - 3)).Dyed(Palette.Lilac);
        foreach (float x in new[] { Left + 0.8f, Right - 0.8f }) Greenery.PottedPlant(inside, x, Far - 1).Blocking(0.7f, 0.7f);
        inside.PutAt(Furniture.Lamp, new(-8.2f, 0, Far - 0.9f)).Dyed(Palette.White).Blocking(0.5f, 0.5f);
    }, zone: new Vector3(LoungeDoor, 0, Back - 1.5f) - Middle, parent: laundry);

    static void AddWasher(SceneObject place)
    {
        place.Put(Podium, name: "Podium");
        place.Blocking(2.6f, 2.6f);
        var washer = WasherLook.Build(place.Marker("Golden washer", new(0, PodiumHeight, 0), new(0, 180, 0)));
        // Goes by the names that WasherLook gives its parts: if those change, the machine loses
        // its gold without any error.
        foreach (var view in washer.Object.FindAllInChildren<MeshView>(inactive: true))
            if (view.Name is "Body" or "Door") view.Tint = Palette.Gold;
        washer.IsWorking = true;
        place.Marker("Gleam", new(0, 1.6f, 0)).AddStream(Sparks.Gleam, 3, flows: true);
    }

    /// <summary>
    /// Two discs, each half of PodiumHeight and placed by its centre: the lower fills 0 to 0.15,
    /// the upper 0.15 to 0.3. The washer stands at that top.
    /// </summary>
    static readonly MeshData Podium = Shape.Model(podium => podium
        .Paint(Palette.Violet).At(0, PodiumHeight / 4, 0).Cylinder(1.35f, PodiumHeight / 2, 0.06f)
        .Paint(Palette.White).At(0, PodiumHeight * 0.75f, 0).Cylinder(1.15f, PodiumHeight / 2, 0.06f));

    /// <summary>Returns what goes when it opens.</summary>
    static SceneObject AddHouse(SceneObject house)
    {
        Grounds.Tiles(house, Left, Back, Columns, Rows, static (_, _) => FloorColour);
        Walls.Wall(house, new(Left, Far), new(Left, Back), WallColour);
        Walls.Wall(house, new(Right, Back), new(Right, Far), WallColour);
        Walls.Wall(house, new(Left, Far), new(Right, Far), WallColour, Walls.High);
        var curtain = house.Marker("Curtain", new(LoungeDoor, 0, Back), new(0, 180, 0));
        // The curtain is turned by 180 degrees, so the way to the room's centre is written
        // backwards, as door minus Middle. The centre lies 3 tiles behind the door, which makes -3
        // tiles here. Taking 0.3 off the size leaves 0.15 to each wall.
        LockedRoom.Build(curtain, Palette.Gold, (new(LoungeDoor - Middle.X, Back - Middle.Z), new(Width - 0.3f, Far - Back - 0.3f)));
        AddCountdown(curtain);
        return curtain;
    }

    /// <summary>Goes by itself once its day has come.</summary>
    static void AddCountdown(SceneObject curtain) => Scenes.Create("Countdown", curtain, made =>
    {
        made.LocalPosition = new(0, 2.9f, 0);
        // At 0.006 a unit, the board is 2.76 wide and 0.72 high in the world.
        var board = Labels.Board(made, 460, 120, 0.006f);
        made.Add<NextRoomTimer>(timer =>
        {
            timer.text = Looks.Text(board, "", Style.OnWorld.At(40), wraps: true).Fill();
            timer.fx = Scenes.CreateInactive("Gleam", made, gleam => gleam.AddStream(Sparks.Gleam, 4, flows: true));
        });
    });
}
