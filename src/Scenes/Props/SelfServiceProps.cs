using Quenvar.Art.Laundry;

namespace Quenvar.Places;

/// <summary>How those are made who wash for themselves, and who wakes them.</summary>
static class SelfServiceProps
{
    /// <summary>How near one has to come to a sleeper.</summary>
    const float SlapReach = 1.2f;

    /// <summary>Above all cameras that only follow the player.</summary>
    const int LessonPriority = 10;

    public static readonly Template<LaundrySelfServiceRoadController> Customer = new("Self-service customer", MakeCustomer);

    /// <summary>Needs an offer and the roads on which customers come.</summary>
    public static readonly Template<SlapperBrain> Slapper = new("Slapper", MakeSlapper);

    /// <summary>Somebody who washes pieces of one kind into another at a machine of his own.</summary>
    public static Template<ShoeSelfCustomerBrain> ShoeCustomer(Currency dirty, Currency clean) => new("Shoe customer", made =>
    {
        made.Add<GroundAgent>(agent => agent.Speed = Characters.Customer.movementSpeed);
        PeopleProps.AddCharacter(made, Characters.Customer, AIBrainType.ShoeSelfCustomer);
        var anchor = PeopleProps.AddLooks<CustomerAnimatorController>(made);
        PeopleProps.AddStack<ShoeSelfCustomerStacker>(made, anchor, stack =>
        {
            stack.collectibleCurrencies = [dirty, clean];
            stack.spawnItem = dirty.template;
            stack.isRandomCapacity = true;
            stack.minCapacity = stack.maxCapacity = 3;
        });
        return made.Add<ShoeSelfCustomerBrain>();
    });

    /// <summary>The same with a camera of his own, which the player follows until he stands at his machine.</summary>
    public static readonly Template<LaundrySelfServiceRoadController> FirstCustomer = new("First self-service customer", made =>
    {
        var customer = MakeCustomer(made);
        customer.tutorialCam = CameraSetup.AddView(made);
        customer.tutorialCam.Follow = made;
        customer.tutorialCam.Priority = LessonPriority;
        customer.tutorialCam.Object.Add<CameraReleaser>();
        return customer;
    });

    /// <summary>A coin washer, facing +z. Its customer stands there, too, and garments vanish in it; what he pays falls at its -x side.</summary>
    public static SelfWashMachine AddMachine(
        BuildingItem item, Vector3 place, uint colour, float turn = 0, Vector3? zone = null, SceneObject? parent = null) =>
        MachineProps.Add<SelfWashMachine>(item, place, turn, (machine, content) =>
        {
            machine.washer = SelfWasherLook.Build(content.Marker("Washer", default), colour);
            var drum = WorkTable.Slots(content, 2, 2, 0.3f, -0.1f);
            machine.inputStorage = AddDrum<InputStorage>(content.Marker("Input", default), drum, Currencies.DirtyCloth);
            machine.outputStorage = AddDrum<OutputStorage>(content.Marker("Output", default), drum, Currencies.CleanCloth);
            machine.resourcesSpawnPoint = machine.craftingPoint = drum[0];
            machine.progressUI = ProgressProps.AddSmallBar(content, new(0, 2.1f, 0));
            machine.currencyStorage = StorageProps.AddMoneyPile(content.Marker("Money", new(-1.7f, 0, 0.1f)));
            machine.onUnlocked.Add(machine.OnSelfUnlock);
            machine.PutBuyer();
            content.Blocking(1.5f, 1.3f);
        }, zone, parent);

    /// <summary>The line of those who wait for a machine of their own.</summary>
    /// <param name="place">Holds the machines.</param>
    /// <param name="street">Where they come from and go to.</param>
    /// <param name="waiting">From the end of the line to its head.</param>
    /// <param name="mark">Colour of the places.</param>
    /// <param name="markSize">Of the places.</param>
    /// <param name="machines">From the first that is bought to the last.</param>
    /// <param name="standing">How far before a machine its customer stands.</param>
    public static SelfCustomerRoad AddLine(
        SceneObject place, Vector3 street, IEnumerable<Vector3> waiting, uint mark, float markSize,
        IReadOnlyList<Building> machines, float standing) =>
        Scenes.Create("Line", place, made => made.Add<SelfCustomerRoad>(road =>
        {
            road.spawnPoint = AddDot(made, street, 90);
            road.exitPoint = AddDot(made, street, -90);
            foreach (var at in waiting)
            {
                var dot = AddDot(made, at, 90);
                Grounds.WaitingPlace(dot.Object.Marker("Mark", default), mark, markSize);
                road.roadDots.Add(dot);
            }
            foreach (var machine in machines.Reverse())
                road.roadDots.Add(AddDot(made, made.ToLocal(machine.Position) - new Vector3(0, 0, standing), 0, machine));
        }));

    /// <summary>Sends customers to a line once its room is bought. The first of them is shown.</summary>
    /// <param name="room">Always on, so that it notices the opening.</param>
    /// <param name="building">Sells the room.</param>
    /// <param name="line">Where they wait.</param>
    /// <param name="customer">One of them.</param>
    /// <param name="first">Where the first one begins.</param>
    public static void SendCustomers(
        SceneObject room, Building building, SelfCustomerRoad line, Template<ShoeSelfCustomerBrain> customer, SceneObject first) =>
        room.Add<SelfCustomerController>(it =>
        {
            it.selfCustomerRoad = line;
            it.customerTemplate = customer;
            it.selfCustomerTutorial = new()
            {
                targetBuilding = building, tutorialSpawnPoint = first, tutorialCam = CameraSetup.AddView(room),
            };
        });

    static SelfRoadDot AddDot(SceneObject parent, Vector3 at, float turn, Building? machine = null) =>
        parent.Marker("Dot", at, new(0, turn, 0)).Add<SelfRoadDot>(dot =>
        {
            dot.machine = machine;
            dot.isMachineDot = machine;
        });

    static T AddDrum<T>(SceneObject place, List<SceneObject> slots, Currency currency) where T : Storage, new()
    {
        var drum = StorageProps.Add<T>(place, slots, currency, 0, new(1), it =>
        {
            it.isSelfMachine = true;
            it.maxText = null;
        });
        drum.trigger!.Object.LocalPosition = new(0, 0, SelfServicePlan.Standing);
        return drum;
    }

    static LaundrySelfServiceRoadController MakeCustomer(SceneObject customer)
    {
        PeopleProps.AddCharacter(customer, Characters.SelfCustomer, AIBrainType.SelfCustomer);
        customer.Add<SplineFollower>(follower => follower.Enabled = false);
        var hand = SlapHand.Build(customer);
        var slap = customer.Add<SlapHandler>(it =>
        {
            it.slapParticle = customer.Marker("Stars", new(0, 1.6f, 0)).Add<ParticleBurst>(burst => burst.Look = ParticleLooks.Gleam);
            it.slapAudio = customer.Add<SoundSource>(sound => sound.Clip = SoundTable.FindSound("Slap"));
        });
        var anchor = PeopleProps.AddLooks<LaundrySelfServiceCustomerAc>(customer, looks =>
        {
            looks.slapAnimator = hand;
            looks.slapHandler = slap;
        });
        PeopleProps.AddStack<CustomerStacker>(customer, anchor, stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            stack.spawnItem = Pieces.DirtyCloth;
            stack.isRandomCapacity = true;
            stack.minCapacity = 18;
            stack.maxCapacity = 21;
        });
        var sign = AddHelpSign(customer);
        customer.Add<LaundrySelfCustomerBrain>(brain => brain.helpUI = sign);
        return customer.Add<LaundrySelfServiceRoadController>(road =>
        {
            road.speed = Characters.Customer.movementSpeed;
            road.Enabled = false;
        });
    }

    static SceneObject AddHelpSign(SceneObject customer) => Scenes.CreateInactive("Help", customer, sign =>
    {
        sign.Tag = SelfServiceSlapper.SlapTag;
        sign.Add<SphereCollider>(it =>
        {
            it.Radius = SlapReach;
            it.IsTrigger = true;
        });
        Snore.Build(sign.Marker("Head", new(0, Figure.SignHeight, 0))).Active = true;
    });

    static SlapperBrain MakeSlapper(SceneObject slapper)
    {
        slapper.Add<GroundAgent>(agent => agent.Enabled = false);
        slapper.Add<Body>();
        slapper.Add<CapsuleCollider>(it =>
        {
            it.Center = new(0, 0.9f, 0);
            it.Radius = 0.3f;
            it.Height = 1.8f;
        });
        Figure.Below(slapper, GuestOutfits.Slapper).Object.Add<WorkerAnimationController>();
        slapper.Add<SlapperCharacter>(it =>
        {
            it.characterItem = Characters.Slapper;
            it.characterType = CharacterType.Helper;
        });
        return slapper.Add<SlapperBrain>();
    }
}
