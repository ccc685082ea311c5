/*
 * Sets up the line on which couches arrive by truck, are foamed and rinsed on a road, and leave by
 * another truck. Add makes the building with its money pile, then both machines, and last the path
 * handler, which receives all of these along with marks for the stops of couches and trucks. Make
 * builds a couch from a template: its trigger, its grid of spots to clean, its progress bars and
 * its particles. AddMachine joins each machine to the zone where the player takes it.
 */
using Quenvar.Art.Carpet;
using static Quenvar.Places.CarpetPlan;

namespace Quenvar.Places;

/// <summary>Brings the couch room to life: trucks, road, machines and money.</summary>
static class CouchLine
{
    const float BarHeight = 1.75f;

    /// <summary>How far before the road machines find a couch.</summary>
    const float Reach = 0.9f;

    const int StreamPieces = 16;

    static readonly Vector3 View = new(0, 15, -15);

    static readonly ParticleLook Glitter = ParticleLooks.Gleam with { Size = 0.34f, Life = 1, Speed = 1.2f, Scatter = 0.5f, Gravity = 0.8f };

    /// <summary>
    /// The number given to Make is the count of seats; it sets the width of the couch and with it
    /// the trigger, spots, glitter and light.
    /// </summary>
    static readonly Template<Couch>[] Couches =
    [
        new("Single couch", made => Make<SingleCouch>(made, 1)), new("Double couch", made => Make<DoubleCouch>(made, 2)),
        new("Triple couch", made => Make<TripleCouch>(made, 3)),
    ];

    /// <summary>Everything stands outside the building, which opens nothing but its money: the line must run before the room is bought.</summary>
    public static Building Add(SceneObject shop, CouchRoom ground)
    {
        // Filled in by the callback below and read when the path handler is set up, so the
        // callback must have run by then.
        CurrencyStorage pile = null!;
        var room = MachineProps.Add<Building>(Buildings.CouchRoom, CouchRoomSign, 0, (_, content) =>
        {
            var earnings = content.Marker("Earnings", default);
            // Set as a world position worked out from the shop, because the marker's parent is the
            // content of a building that has a place of its own.
            earnings.Position = shop.ToWorld(CouchEarnings);
            pile = StorageProps.AddMoneyPile<CurrencyStorage>(earnings, Currencies.CarpetMoney, setFields: it => it.useCustomValue = true);
        }, zone: Vector3.Zero, parent: shop);
        // The order of the stands counts: the first takes the foamer, the second the washer.
        var foamer = AddMachine<CouchFoamingMachine>(ground.GunStands[0], isWater: false);
        var washer = AddMachine<CouchWateringMachine>(ground.GunStands[1], isWater: true);
        Scenes.Create("Couches", shop, line => line.Add<CouchPathHandler>(it =>
        {
            // Replaces only X and Y of CouchPlace. Its Z stays, so that road and truck marks lie
            // on one straight lane.
            SceneObject Mark(string name, float x, float y = 0) => line.Marker(name, CouchPlace with { X = x, Y = y });

            // The ends are drawn in by 1: a road of length 20 has its marks at -9 and 9, with the
            // cleaning point at 0 between them.
            it.entrancePoint = Mark("Road begins", RoadLength / -2 + 1, CouchRoadLook.Top);
            it.cleaningPoint = Mark("Cleaning", 0, CouchRoadLook.Top);
            it.exitPoint = Mark("Road ends", RoadLength / 2 - 1, CouchRoadLook.Top);
            // Couches come from the left and leave to the right, so the marks of the two trucks
            // mirror each other around X = 0.
            it.entranceTruck = Drive(ground.Bringer,
                new EntranceTruck { entrancePoint = Mark("Far left", -TruckFar), unloadPoint = Mark("Left", -TruckNear) });
            it.exitTruck = Drive(ground.Taker, new ExitTruck { exitPoint = Mark("Far right", TruckFar), loadPoint = Mark("Right", TruckNear) });
            it.couchTemplates = Couches;
            it.road = ground.Road;
            // The clock hangs on the cleaning mark, which must therefore be set before this line.
            it.hourglassProgressUI = AddClock(it.cleaningPoint);
            it.couchBuilding = room;
            it.currencyStorage = pile;
            it.moneyJumpStartPos = Mark("Till", 3, 1.2f);
            it.couchTutorial = new()
            {
                arrowController = GuideProps.AddPointers(line),
                couchFoamingMachine = foamer,
                couchWateringMachine = washer,
                tutorialCam = CameraSetup.AddOwnView(line, View),
            };
        }));
        return room;
    }

    /// <summary>
    /// Copies the moving parts of a model into the truck's logic. Being generic, it returns the
    /// truck as its own type, so that the result fits the entrance or the exit field.
    /// </summary>
    static T Drive<T>(CouchTruckLook model, T truck) where T : CouchTruck
    {
        truck.truckTransform = model.Object;
        truck.doorTransform = model.Door;
        truck.load = model.Load;
        truck.openedLocalEuler = CouchTruckLook.Opened;
        truck.closedLocalEuler = CouchTruckLook.Closed;
        return truck;
    }

    /// <summary>A clock that fills up.</summary>
    static ProgressUI AddClock(SceneObject place) => Scenes.Create("Clock", place, made =>
    {
        made.LocalPosition = new(0, 1.3f, 0);
        UiImage hand = null!;
        var content = Scenes.CreateInactive("Content", made, it =>
        {
            var board = Labels.Board(it, 100, 100);
            // A faint clock lies below as the background; the same icon at full strength comes on
            // top and is the one that fills.
            Elements.Icon(board, Icons.Clock).Color = ((Rgba)Palette.White).Fade(0.4f);
            hand = Elements.Icon(board, Icons.Clock);
            hand.FillKind = FillKind.Radial;
        });
        return made.Add<ProgressUI>(it =>
        {
            it.content = content;
            it.fillBarImage = hand;
        });
    });

    /// <summary>
    /// Builds the machine on its rest, then the zone on that rest, which reads the type of the
    /// finished machine, and last the stop on the stand, which reports to the zone.
    /// </summary>
    static T AddMachine<T>(SceneObject stand, bool isWater) where T : CouchMachine, new()
    {
        var rest = StationModels.BuildGunStand(stand, isWater);
        var machine = Scenes.Create("Couch machine", rest, made => made.Add<T>(it =>
        {
            var look = made.Marker("Look", default);
            // A single model is listed for all skin types, so the machine looks the same with any
            // skin.
            it.machineModels = [new([.. Enum.GetValues<SkinTypes>()], look, CouchGun.Build(look, isWater))];
            // Comes before the foam, which is attached to this point. It sits under the model's
            // own end point without an offset and so moves with it.
            it.machineEndPoint = it.machineModels[0].machineEndPoint.Marker("End", default);
            if (it is CouchFoamingMachine foamer) foamer.foamParticleHandler = new() { foamParticle = CouchGun.AddFoam(it.machineEndPoint) };
            // The foamer is done here; the water stream below is for the washer alone.
            if (it is not CouchWateringMachine washer) return;
            // The children of the stream serve as its bones, so nothing else should be hung
            // directly under it before they are read.
            var water = CouchGun.AddWater(made, StreamPieces);
            washer.couchWateringParticleHandler = new()
            {
                waterParticle = CouchGun.AddSplash(made), waterCylinder = water, bones = [.. water.Children], scaleFactor = 0.25f, offset = 60,
            };
        }));
        var zone = rest.Add<CouchCleaningZone>(it =>
        {
            it.targetMachineType = machine.MachineType;
            it.targetMachine = machine;
            it.player = CarpetRig.Player;
        });
        CarpetStations.AddStop(stand, zone.OnZoneComplete);
        return machine;
    }

    static Couch Make<T>(SceneObject made, int seats) where T : Couch, new()
    {
        var look = CouchLook.Build(made, seats);
        int columns = CouchLook.Columns(seats);
        // The front edge of the trigger lies beyond the road by Reach, measured from the middle of
        // the road.
        float width = columns * CouchLook.Cell, depth = CouchLook.Rows * CouchLook.Cell, front = CouchRoadLook.Depth / 2 + Reach;
        made.Add<BoxCollider>(box =>
        {
            // Along Z the box runs from -front to depth / 2: with a depth of 3 and a front of 2,
            // the centre is -0.25 and the size 3.5, so from -2 to 1.5. Lowering it by the height
            // of the road puts its bottom at ground level while the couch stands on the road.
            box.Center = new(0, 0.5f - CouchRoadLook.Top, (depth / 2 - front) / 2);
            box.Size = new(width, 1, depth / 2 + front);
            box.IsTrigger = true;
        });
        return made.Add<T>(couch =>
        {
            couch.squareWidth = couch.squareHeight = CouchLook.Cell;
            couch.cleanableSpots =
            [
                .. from row in Enumerable.Range(0, CouchLook.Rows)
                from column in Enumerable.Range(0, columns)
                select new CouchCleanableSpot
                {
                    // Columns are centred on the couch: two cells of size 1 lie at -0.5 and 0.5,
                    // and dividing by 2f keeps that half. Rows are counted from row 1 as the
                    // middle, which centres them only for three rows. The last row lies higher, at
                    // 1 instead of 0.6.
                    position = new((column - (columns - 1) / 2f) * CouchLook.Cell, row == CouchLook.Rows - 1 ? 1 : 0.6f, (row - 1) * CouchLook.Cell),
                },
            ];
            couch.couchFoamHandler = new() { look = look, wateredParticleSystem = CouchGun.AddBurst(made) };
            couch.couchShaderUpdater = new() { look = look };
            // Both bars share one place above the couch and differ in colour.
            couch.foamingProgressUI = ProgressProps.AddBar(made, new(0, BarHeight, 0), Style.Yellow);
            couch.wateringProgressUI = ProgressProps.AddBar(made, new(0, BarHeight, 0), Style.Blue);
            couch.dirtParticle = made.Marker("Dust", new(0, 0.5f, 0)).AddStream(CarpetStations.Smell, 3);
            couch.glitterParticle = made.Marker("Gleam", new(0, 0.6f, 0)).AddStream(Glitter with { Radius = width / 2 }, 12);
            // Wider couches glitter more: two columns give 8, three give 12.
            couch.glitterParticle.Count = columns * 4;
            var light = made.Marker("Light", new(0, 0.03f, 0), new(90, 0, 0));
            // The light is turned by 90 degrees to lie flat, so its local Y runs along the depth
            // of the couch. It sticks out by 0.25 at each side and by 0.15 at front and back.
            light.LocalScale = new(width + 0.5f, depth + 0.3f, 1);
            couch.spriteRenderer = light.Add<RoundedSquare>();
            couch.gradient = (Rgba.White, 0xFFE27A);
        });
    }
}
