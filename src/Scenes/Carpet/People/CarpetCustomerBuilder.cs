/*
 * Lays out the spots where carpet customers appear, queue, sit, pay and leave, and makes the
 * customers themselves from one template per kind. Add comes first and returns the line with all
 * its dots; AddController then puts the controller on the same object and gives it the line, the
 * templates and the stations that customers bring carpets to. The number behind a customer kind is
 * used as an index into the carpet lists and is cast to a chair kind, so these must stay in the
 * same order.
 */
using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Makes the customers of the carpet shop, and all places where they wait.</summary>
static class CarpetCustomerBuilder
{
    /// <summary>
    /// Yaw 0 looks along positive z, towards the counters, 90 along positive x and 180 back towards
    /// the camera.
    /// </summary>
    const float SeatDepth = 0.6f, YawDegreesToRight = 90, YawDegreesToCounter = 0, YawDegreesToCamera = 180;

    /// <summary>Height of what a customer feels, clear of all hats.</summary>
    const float MoodHeight = 2.55f;

    /// <summary>
    /// Covers every value of the enum, so a new kind gets its template by itself, but also needs
    /// its entries in the carpet lists that AddStack reads.
    /// </summary>
    static readonly Dictionary<CarpetCustomerType, Template<Character>> Templates =
        Enum.GetValues<CarpetCustomerType>()
            .ToDictionary(kind => kind, kind => new Template<Character>($"{kind} customer", made => Make(made, kind)));

    /// <summary>Adds all places where customers wait.</summary>
    public static CarpetLine Add(SceneObject shop) =>
        Scenes.Create("Customers", shop, host => host.Add<CarpetLine>(it =>
        {
            it.spawnPoint = AddDot(host, ArrivalPlace, YawDegreesToRight, CarpetLineDotType.SpawnDot);
            it.exitPoint = AddDot(host, DeparturePlace, YawDegreesToRight, CarpetLineDotType.EndDot);
            it.checkoutPoint = AddDot(host, CheckOutCustomerPlace, YawDegreesToCounter, CarpetLineDotType.CheckoutDot);
            // Every dot of a queue gets the same type; only the place in the list tells who is
            // next.
            it.waitingLineDots = AddQueue(host, CarpetCustomerType.Normal, CarpetLineDotType.FirstRoad);
            it.vipWaitingLineDots = AddQueue(host, CarpetCustomerType.Vip, CarpetLineDotType.FirstVipRoad);
            it.bugWaitingLineDots = AddQueue(host, CarpetCustomerType.Bug, CarpetLineDotType.FirstBugRoad);
            it.repairWaitingLineDots = AddQueue(host, CarpetCustomerType.Repair, CarpetLineDotType.FirstRepairRoad);
            it.pickUpDots = [.. PickUpPlaces.Select(place =>
                Mark(AddDot(host, place, YawDegreesToCounter, CarpetLineDotType.PickUpDot), CarpetCustomerType.Normal))];
            // Each list entry is the dot in front of a chair, not the seat, which is the dot's
            // parent.
            it.chairDots = [.. Chairs.Select(chair => AddChair(host, chair.Kind, chair.Place))];
        }));

    /// <summary>Lets customers of each kind come once there is a station for them.</summary>
    public static CarpetCustomerController AddController(
        CarpetLine line, CarpetArea firstStation, CarpetArea vipStation, EnvironmentExtendHandler rooms) =>
        line.Object.Add<CarpetCustomerController>(it =>
        {
            it.carpetCustomerRoad = line;
            it.customerTemplates = Templates;
            it.carpetToSpawn = firstStation;
            it.vipCarpetToSpawn = vipStation;
            // Rooms may still be switched off at this point, so inactive objects are searched too.
            // Otherwise the stations in them would not be found.
            it.bugCarpetToSpawn = rooms.FindInChildren<BugCarpetArea>(includesInactive: true);
            it.repairCarpetToSpawn = rooms.FindInChildren<RepairCarpetArea>(includesInactive: true);
        });

    /// <summary>The chairs and the queue of one kind of customer, for rooms that hide them.</summary>
    public static IEnumerable<SceneObject> FindPlaces(CarpetLine line, CarpetCustomerType kind)
    {
        // Meant for bug and repair customers only: any kind other than Bug gets the repair queue.
        var queue = kind == CarpetCustomerType.Bug ? line.bugWaitingLineDots : line.repairWaitingLineDots;
        var chairs = line.chairDots.Where(chair => chair.IsChairFor(kind));
        // Returns the seat above each chair dot, because the chair's model hangs there; hiding the
        // dot alone would leave the chair standing. The result is a finished list, so dots added
        // later are not in it.
        return [.. queue.Select(static dot => dot.Object), .. chairs.Select(static chair => chair.Object.Parent!)];
    }

    /// <summary>Adds a figure to the customer, and hands that carry carpets of one kind only.</summary>
    public static void AddStack(SceneObject customer, CarpetCustomerType kind) =>
        PeopleProps.AddStack<CarpetCustomerStacker>(customer, PeopleProps.AddChangingFigures<CustomerAnimatorController>(customer), stack =>
        {
            // A customer brings a dirty carpet and takes a clean one, so the stack accepts both,
            // but only of the customer's own kind.
            stack.collectibleCurrencies = [Currencies.DirtyCarpets[(int)kind], Currencies.CleanCarpets[(int)kind]];
            stack.spawnItem = Pieces.DirtyCarpets[(int)kind];
        });

    static CarpetLineDot AddDot(SceneObject parent, Vector3 place, float yawDegrees, CarpetLineDotType type) =>
        parent.AddEmpty($"{type}", place, new(0, yawDegrees, 0)).Add<CarpetLineDot>(dot => dot.carpetLineDotType = type);

    /// <summary>
    /// Paints the waiting place in a lighter tone of the kind's colour and returns the same dot, so
    /// that it can wrap AddDot within an expression.
    /// </summary>
    static CarpetLineDot Mark(CarpetLineDot dot, CarpetCustomerType kind)
    {
        var mark = FloorModels.MarkWaitingPlace(dot.Object.AddEmpty("Mark", default),
            Palette.Mix(CarpetRoll.KindColourOf(kind), Palette.White, 0.25f), 0.36f);
        mark.FrameColour = Rgba.White;
        mark.FrameWidth = mark.FrameInset = 0.06f;
        return dot;
    }

    /// <summary>Adds the queue of one kind. The plan begins with the customer who is next, the list with the last one.</summary>
    static List<CarpetLineDot> AddQueue(SceneObject parent, CarpetCustomerType kind, CarpetLineDotType type) =>
        [.. GetQueuePlaces(kind).AsEnumerable().Reverse().Select(place => Mark(AddDot(parent, place, YawDegreesToRight, type), kind))];

    /// <summary>Adds a chair. A customer stands before it and then sits down backwards.</summary>
    static CarpetLineDot AddChair(SceneObject parent, CarpetCustomerType kind, Vector3 place)
    {
        var seat = parent.AddEmpty("Seat", place);
        seat.Put(CarpetShopModels.Chair, yawDegrees: YawDegreesToCamera, name: "Chair").Tint(CarpetRoll.KindColourOf(kind)).BlockGround(0.7f, 0.5f);
        // The seat itself is not turned, so the dot lies 0.6 nearer to the camera than the chair.
        // Facing the camera there, the customer has the chair right behind.
        var dot = AddDot(seat, new Vector3(0, 0, -SeatDepth), YawDegreesToCamera, CarpetLineDotType.ChairDot);
        // Casts by number, so both enums must give a kind the same value.
        dot.carpetChairDotType = (CarpetChairDotType)kind;
        return dot;
    }

    static Character Make(SceneObject customer, CarpetCustomerType kind)
    {
        customer.Add<GroundAgent>(agent =>
        {
            agent.Speed = Characters.CarpetCustomer.movementSpeed;
            agent.Acceleration = Characters.CarpetCustomer.acceleration;
        });
        var character = PeopleProps.AddCharacter(customer, Characters.CarpetCustomer, AIBrainType.CarpetCustomer);
        // Must come before the brain, whose set-up looks for the model selector among the figures
        // added here.
        AddStack(customer, kind);
        customer.Add<CarpetCustomerBrain>(brain =>
        {
            brain.carpetCustomerType = kind;
            brain.model = customer.FindInChildren<CustomerModelSelector>(includesInactive: true)!.Object;
            // The mood hangs below the model's offset object and so moves along with the figure.
            // Both searches have to find something, or making the customer fails.
            var mood = brain.model.FindInChildren<AgentModelOffset>(includesInactive: true)!.Object.AddEmpty("Mood", new(0, MoodHeight, 0));
            brain.sadFx = mood.Put(CarpetShopModels.Gloom, name: "Gloom");
            brain.happyFx = mood.AddEmpty("Joy", default).AddStream(ParticleLooks.Joy, 4, flows: true).Object;
        });
        return character;
    }
}
