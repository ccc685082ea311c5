namespace Quenvar.Places;

/// <summary>How customers and workers are made.</summary>
static class PeopleProps
{
    /// <summary>More than one, so that a new customer always comes in another figure than the last one of the same object.</summary>
    const int LookCount = 2;

    const float ArmLength = 0.4f, BubbleHeight = 2.35f;

    static int s_hired;

    public static readonly Template<LaundryCustomerRoadController>
        Customer = new("Customer", made =>
            MakeCustomer<LaundryCustomerBrain, CustomerStacker>(made, AIBrainType.Customer, Currencies.DirtyCloth, Currencies.CleanCloth)),
        ShoeCustomer = new("Customer with shoes", made =>
        {
            var customer = MakeCustomer<ShoeCustomerBrain, PickyCustomerStacker>(
                made, AIBrainType.ShoeCustomer, Currencies.DirtyShoes, Currencies.CleanShoes);
            made.Add<NewShoes>(shoes => shoes.cleanPair = Currencies.CleanShoes);
            return customer;
        });

    static readonly Template<Character>
        DirtyWorker = new("Worker for dirty clothes", made =>
            MakeWorker<LaundryWorkerStacker>(made, Characters.WorkerDirty, RoomType.Laundry)),
        CleanWorker = new("Worker for clean clothes", made =>
            MakeWorker<LaundryWorkerStacker>(made, Characters.WorkerClean, RoomType.Laundry)),
        ShoeWorker = new("Worker for shoes", made =>
            MakeWorker<ShoeWorkerStacker>(made, Characters.WorkerShoe, RoomType.Shoe));

    static PeopleProps() => Statics.OnReset(() => s_hired = 0);

    /// <summary>Lets characters be made from their kinds.</summary>
    public static void SetCharacterTemplates() => CharacterSpawner.Templates = new()
    {
        [Characters.Vip] = GuestProps.Vip,
        [Characters.ShoeVip] = GuestProps.ShoeVip,
        [Characters.WorkerDirty] = DirtyWorker,
        [Characters.WorkerClean] = CleanWorker,
        [Characters.WorkerShoe] = ShoeWorker,
    };

    static LaundryCustomerRoadController MakeCustomer<TBrain, TStack>(SceneObject customer, AIBrainType role, Currency brought, Currency awaited)
        where TBrain : LaundryCustomerBrain, new() where TStack : CustomerStacker, new()
    {
        customer.Add<GroundAgent>(agent => agent.Enabled = false);
        AddCharacter(customer, Characters.Customer, role);
        customer.Add<SplineFollower>(follower => follower.Enabled = false);
        var anchor = AddLooks<CustomerAnimatorController>(customer);
        AddStack<TStack>(customer, anchor, stack =>
        {
            stack.collectibleCurrencies = [brought, awaited];
            stack.spawnItem = brought.template;
            stack.isRandomCapacity = true;
            stack.mainItemIcon = awaited.icon;
        });
        var count = AddBubble(customer);
        customer.Add<TBrain>(brain =>
        {
            brain.customerCount = count;
            brain.thanks = customer.Marker("Thanks", new(0, 2.05f, 0)).AddStream(ParticleLooks.Joy, 5, flows: true).Object;
        });
        return customer.Add<LaundryCustomerRoadController>(road =>
        {
            road.speed = Characters.Customer.movementSpeed;
            road.Enabled = false;
        });
    }

    /// <summary>Somebody else each time, who dresses up for Halloween.</summary>
    public static SceneObject AddLooks<T>(SceneObject customer, Action<T>? setFields = null) where T : CustomerAnimatorController, new() =>
        AddLooks(customer, [.. Enumerable.Range(0, LookCount).Select(Townspeople.Customer)], figure =>
        {
            figure.Object.Add(setFields);
            figure.Object.Add<CharacterSkinSystem>(skin => skin.figure = figure);
        }, useHalloween: true);

    /// <summary>Adds a figure for each outfit, of which one shows. Returns where the first one carries things.</summary>
    public static SceneObject AddLooks(SceneObject customer, Outfit[] outfits, Action<Figure> equip, bool useHalloween = false)
    {
        var place = Scenes.Create("Looks", customer);
        var figures = AddFigures(place, outfits);
        foreach (var figure in figures) equip(figure);
        place.Add<CustomerModelSelector>(selector =>
        {
            selector.models = figures.ConvertAll(static figure => new CharacterModelContainer(figure.Object, figure.Hands));
            selector.halloweenModels = selector.models;
            selector.useHalloween = useHalloween;
            selector.surroundings = Premises.Shared.environmentController;
        });
        return figures[0].Hands;
    }

    /// <summary>A figure for each outfit. The first one shows until somebody picks another.</summary>
    public static List<Figure> AddFigures(SceneObject place, params ReadOnlySpan<Outfit> outfits)
    {
        var figures = new List<Figure>();
        foreach (var outfit in outfits)
        {
            var figure = Figure.Below(place, outfit, $"Look {figures.Count + 1}");
            figure.Object.Active = figures.Count == 0;
            figures.Add(figure);
        }
        return figures;
    }

    public static CustomerCount AddBubble(SceneObject customer)
    {
        CustomerCount? count = null;
        Scenes.CreateInactive("Wish", customer, made =>
        {
            made.LocalPosition = new(0, BubbleHeight, 0);
            var bubble = Labels.BubbleOver(made, Style.Blue, 210, 150, 0.006f);
            made.Find<WorldPanel>()!.IsBillboard = false;
            made.Add<LookAtCamera>();
            var icon = Elements.Icon(bubble.Face.Object, Currencies.CleanCloth.icon, 92).Place(Anchor.Left, 58, 0, 92, 92);
            var text = Elements.Text(bubble.Face.Object, "", Style.Heading.At(76)).Place(Anchor.Right, -54, 0, 90, 90);
            count = made.Add<CustomerCount>(it =>
            {
                it.icon = icon;
                it.text = text;
            });
        });
        return count!;
    }

    static Character MakeWorker<T>(SceneObject worker, WorkerItem kind, RoomType room) where T : WorkerStack, new()
    {
        worker.Add<GroundAgent>();
        worker.Add<WorkerPositionSaver>(saver => saver.roomType = room);
        var figure = Figure.Below(worker, Townspeople.Worker(s_hired++));
        figure.Object.Add<WorkerAnimationController>();
        AddStack<T>(worker, figure.Hands, stack => stack.collectibleCurrencies = [.. kind.carries]);
        worker.Add<LaundryWorkerBrain>(brain =>
        {
            brain.workableRooms = [room];
            brain.sleepingParticle = Snore.Build(figure.Sign);
        });
        return AddCharacter(worker, kind, kind.role);
    }

    public static Character AddCharacter(SceneObject place, CharacterItem kind, AIBrainType role)
    {
        return role is AIBrainType.ShoeCustomer or AIBrainType.ShoeWorker || kind == Characters.ShoeVip
            ? place.Add<ShoeCharacter>(SetFields)
            : place.Add<Character>(SetFields);

        void SetFields(Character it)
        {
            it.characterItem = kind;
            it.characterType = CharacterType.AI;
            it.aiBrainType = role;
        }
    }

    /// <summary>What lies within an arm's length can be taken.</summary>
    public static CapsuleCollider AddReach(SceneObject stack, float armLength) => stack.Add<CapsuleCollider>(it =>
    {
        it.Center = new(0, 0.9f, 0);
        it.Radius = armLength;
        it.Height = 1.8f;
        it.IsTrigger = true;
    });

    public static void AddStack<T>(SceneObject carrier, SceneObject hands, Action<T> setFields) where T : IdleStack, new() =>
        Scenes.Create("Stack", carrier, made =>
        {
            var reach = AddReach(made, ArmLength);
            made.Add<T>(stack =>
            {
                stack.col = reach;
                stack.rootTransform = Scenes.Create("Load", hands);
                setFields(stack);
            });
        });
}
