/*
 * Puts the couch line into a room whose parts are already built. The building with the money pile
 * comes first, then the two machines, and then the path handler, which ties together road, trucks,
 * templates, clock, money and tutorial. Couches and trucks find their way by empty marks that
 * share the Z of CouchPlace. The building is returned to the caller and is also known to the path
 * handler.
 */
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Brings the couch room to life: trucks and road, money, and the tutorial of the first couch.</summary>
static class CouchLineBuilder
{
    static readonly Vector3 ViewOffset = new(0, 15, -15);

    /// <summary>
    /// Adds the line, with the building that sells the room. All of the line but its money stands outside the building: it must run before that is
    /// bought.
    /// </summary>
    public static Building AddRoomWithLine(SceneObject shop, CouchRoomParts couchRoom)
    {
        var room = BuildingProps.Add<Building>(Buildings.CouchRoom, CouchRoomZonePlace, 0, (_, content) =>
        {
            var earnings = content.AddEmpty("Earnings", default);
            // A world position worked out from the shop keeps the pile in its planned place,
            // wherever the building stands.
            earnings.Position = shop.ToWorld(CouchEarningsPlace);
            StorageProps.AddMoneyPile<CurrencyStorage>(earnings, Currencies.CarpetMoney, setFields: it => it.useCustomValue = true);
        }, zonePlace: Vector3.Zero, parent: shop, zoneWidth: 1.6f);
        var foamer = CouchMachineProps.AddFoamer(couchRoom.FoamStand);
        var washer = CouchMachineProps.AddWasher(couchRoom.WaterStand);
        Scenes.Create("Couches", shop, line => line.Add<CouchPathHandler>(it =>
        {
            // Takes Z from CouchPlace and changes only X and Y; a mark without a Y lies at height
            // 0, as those of the trucks do.
            SceneObject Mark(string name, float x, float y = 0) => line.AddEmpty(name, CouchPlace with { X = x, Y = y });

            // Both ends lie 1 inside the road, so a length of 20 gives -9 and 9.
            it.entrancePoint = Mark("Road begins", RoadLength / -2 + 1, CouchRoadView.TopHeight);
            it.cleaningPoint = Mark("Cleaning", 0, CouchRoadView.TopHeight);
            it.exitPoint = Mark("Road ends", RoadLength / 2 - 1, CouchRoadView.TopHeight);
            it.entranceTruck = SetUpTruck(couchRoom.EntranceTruck,
                new EntranceTruck { entrancePoint = Mark("Far left", -TruckFarDistance), unloadPoint = Mark("Left", -TruckStopDistance) });
            it.exitTruck = SetUpTruck(couchRoom.ExitTruck,
                new ExitTruck { exitPoint = Mark("Far right", TruckFarDistance), loadPoint = Mark("Right", TruckStopDistance) });
            it.couchTemplates = CouchTemplates.All;
            it.road = couchRoom.Road;
            it.hourglassProgressUI = AddClock(it.cleaningPoint);
            it.couchBuilding = room;
            // Looks among inactive objects too, so that the pile is found while the content of the
            // room is switched off. The building must contain one.
            it.currencyStorage = room.FindInChildren<CurrencyStorage>(includesInactive: true)!;
            it.moneyJumpStartPos = Mark("Till", 3, 1.2f);
            it.couchTutorial = new()
            {
                arrowController = GuideProps.AddArrowController(line),
                couchFoamingMachine = foamer,
                couchWateringMachine = washer,
                tutorialCam = CameraBuilder.AddPlacedCamera(line, ViewOffset),
                cameras = BusinessBuilder.Shared.cameraHandler,
            };
        }));
        return room;
    }

    /// <summary>
    /// Joins a truck's logic to its view. The type parameter keeps the exact kind of truck, which
    /// the two fields of the path handler need.
    /// </summary>
    static T SetUpTruck<T>(CouchTruckView view, T truck) where T : CouchTruck
    {
        truck.truckTransform = view.Object;
        truck.doorTransform = view.Door;
        truck.couchHost = view.LoadSpot;
        truck.openedLocalEuler = CouchTruckView.OpenDoorAngles;
        truck.closedLocalEuler = CouchTruckView.ClosedDoorAngles;
        return truck;
    }

    /// <summary>Adds a clock that fills up.</summary>
    static ProgressUI AddClock(SceneObject host) => Scenes.Create("Clock", host, made =>
    {
        made.LocalPosition = new(0, 1.3f, 0);
        UiImage hand = null!;
        var content = Scenes.CreateInactive("Content", made, it =>
        {
            var board = Labels.AddBoard(it, 100, 100);
            // Only the second icon fills; this faint one stays whole behind it and shows what is
            // left.
            Elements.AddIcon(board, Icons.Clock).Colour = ((Rgba)Palette.White).WithOpacity(0.4f);
            hand = Elements.AddIcon(board, Icons.Clock);
            hand.FillKind = FillKind.Radial;
        });
        return made.Add<ProgressUI>(it =>
        {
            it.content = content;
            it.fillBarImage = hand;
        });
    });
}
