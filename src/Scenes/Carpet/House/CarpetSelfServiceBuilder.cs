/*
 * Fills the self-service room with floor, walls, path, machines, decoration and a queue of
 * customers. Fill runs once the room has its building, which the customers are tied to at the end.
 * The money pile is made before the machines because they share it, and the queue comes after them
 * because it gets their list. What Fill builds goes into the room's lists, which decide how it
 * appears on opening, so a new object has to be put into the fitting list too.
 */
using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the room in which people put their carpets into machines themselves, with a door of its own.</summary>
static class CarpetSelfServiceBuilder
{
    const uint FloorColour = 0xB4E6DC;

    /// <summary>Distance from a machine to its customer.</summary>
    const float CustomerDistance = 1.35f;

    /// <summary>How many people wait in the queue, and from how far away they come.</summary>
    const int WaitingCustomers = 4;
    const float StreetDistance = 16;

    /// <summary>Where the first customer comes from, when the room has just opened.</summary>
    static readonly Vector3 FirstCustomerPlace = new(-11, 0, SelfServiceDoorZ);

    /// <summary>
    /// Recipe for one customer, used by the queue's customer source. The agent's speed comes from
    /// the same character settings from which the figure is made.
    /// </summary>
    static readonly Template<ShoeSelfCustomerBrain> Customer = new("Self-service customer", static made =>
    {
        made.Add<GroundAgent>(static agent => agent.Speed = Characters.CarpetCustomer.movementSpeed);
        PeopleProps.AddCharacter(made, Characters.CarpetCustomer, AIBrainType.ShoeSelfCustomer);
        CarpetCustomerBuilder.AddStack(made, CarpetCustomerType.Normal);
        return made.Add<CarpetSelfCustomerBrain>();
    });

    public static void Fill(SelfServiceExtender room)
    {
        var host = room.Object;
        // The strip within HalfPassageWidth of the middle is wooden like the hall's passage, so
        // the way through the house looks continuous.
        room.openingObjectsAtStart.Add(CarpetRoomShellBuilder.LayFloor(host, StationsBack, SelfServiceRowCount,
            static x => MathF.Abs(x) < HalfPassageWidth ? CarpetHallBuilder.WoodColour : FloorColour));
        // Gaps are counted from the back wall, hence the subtraction. As isOpenOnBothSides stays
        // false, the door is cut into the left wall alone, where AddPath lays the path.
        room.openingWalls.AddRange(CarpetRoomShellBuilder.AddSideWalls(host, StationsBack, SelfServiceBack,
            gaps: new WallGap(SelfServiceBack - SelfServiceDoorZ, DoorwayWidth)));
        room.openingWalls.Add(CarpetRoomShellBuilder.AddFrontWall(host, StationsBack));
        room.openingObjectsAtStart.Add(AddPath(host));
        var pile = StorageProps.AddMoneyPile<CurrencyStorage>(
            host.AddEmpty("Earnings", SelfServiceEarningsPlace), Currencies.CarpetMoney, setFields: static it => it.useCustomValue = true);
        room.scaleObjects.Add(pile.Object);
        // ToList builds the machines once, here. A lazy sequence would build them anew each time
        // it was walked through.
        var machines = SelfServiceMachines.Select((_, number) => AddMachine(host, number, pile)).ToList();
        // The first machine comes with the room: it starts locked, is handed to the room for
        // unlocking, and gets no zone place in AddMachine, unlike the later ones.
        machines[0].isUnlocked = false;
        room.unlockingBuildings.Add(machines[0]);
        // Takes designs 0 and 2 at x 3 and 5.6; the airing carpet below uses design 1, so the
        // three differ.
        for (int i = 0; i < 2; i++)
            room.scaleObjects.Add(CarpetShopModels.PutDryingCarpet(host, CarpetRoll.Designs[i * 2], 3 + i * 2.6f, 19.2f, 180));
        room.scaleObjects.Add(CarpetShopModels.PutAiringCarpet(host, CarpetRoll.Designs[1], 3.4f, -0.04f, 17.85f, 0));
        room.scaleObjects.Add(PlantModels.PutPottedPlant(host, 6.6f, 15.2f, 0.9f));
        AddQueue(room, machines);
    }

    static SceneObject AddPath(SceneObject host) => Scenes.Create("Path", host, made =>
    {
        CarpetRoomShellBuilder.LayPath(made, -1, SelfServiceDoorZ);
        // One unit longer than the path and centred on it, so it reaches half a unit past the wall
        // line into the room and joins the floor there.
        made.AddWayOut(
            new(Left - CarpetRoomShellBuilder.PathLength / 2, 0, SelfServiceDoorZ), CarpetRoomShellBuilder.PathLength + 1, DoorwayWidth - 0.4f);
        made.PutAt(FloorModels.DoorMat, new(Left - 0.2f, 0, SelfServiceDoorZ), 90).Tint(SelfServiceStyle.Colours[0]);
    });

    static SelfCarpetMachine AddMachine(SceneObject host, int number, CurrencyStorage pile)
    {
        // The number picks the machine's item and place as well as its colour, so
        // SelfServiceStyle.Colours needs an entry for each machine in the plan.
        var (item, place) = SelfServiceMachines[number];
        return BuildingProps.Add<SelfCarpetMachine>(item, place, 180, (machine, content) =>
        {
            machine.cleaner = SelfCarpetMachineView.Build(
                content.AddEmpty("Cleaner", default).BlockGround(1.7f, 1.3f), SelfServiceStyle.Colours[number]);
            CarpetStationBuilder.AddStorages(machine, content, CarpetCustomerType.Normal, Vector2.One, new(0, 0.36f, 0.7f));
            // Both triggers move to the same spot before the machine, at the distance that
            // AddQueue also passes on for the customers.
            foreach (var storage in new Storage[] { machine.inputStorage, machine.outputStorage })
            {
                // Only the customer who stands there deals with it, and he needs no trigger for that.
                storage.trigger!.Object.LocalPosition = new(0, 0, CustomerDistance);
                storage.isSelfMachine = true;
                storage.SetColliderActive(false);
            }
            machine.doneProgressUI = CarpetStationBuilder.AddReadySign(content, new(0, 2.8f, 0));
            machine.currencyStorage = pile;
            machine.AddStepAsidePlace();
            machine.moneyFirePos = content.AddEmpty("Till", new(0.56f, 0.9f, 0.6f));
            BuildingProps.AddUpgradeZone(machine, new(0, 0, 2.3f));
        }, number > 0 ? new(0, 0, CustomerDistance) : null, host, zoneWidth: 1.8f);
    }

    static void AddQueue(SelfServiceExtender room, List<SelfCarpetMachine> machines)
    {
        // Before the door, on one side of the path: inside they would hide what is for sale, and the others still want to get out.
        var waiting = Enumerable.Range(1 - WaitingCustomers, WaitingCustomers)
            .Select(static i => new Vector3(Left - 1 + i * 1.1f, 0, SelfServiceDoorZ - 0.6f));
        // The waiting places run from the farthest to the nearest: i goes from -3 to 0, which
        // gives x from Left - 4.3 to Left - 1. Customers come from further out, at x
        // -StreetDistance.
        var queue = SelfServiceProps.AddQueue(room.Object, new(-StreetDistance, 0, SelfServiceDoorZ), waiting,
            Palette.Mix(FloorColour, Palette.White, 0.5f), 0.4f, machines, CustomerDistance);
        room.openingObjectsAtStart.Add(queue.Object);
        SelfServiceProps.AddCustomers(room.Object, room.building, queue, Customer, room.Object.AddEmpty("First", FirstCustomerPlace, new(0, 90, 0)));
    }
}
