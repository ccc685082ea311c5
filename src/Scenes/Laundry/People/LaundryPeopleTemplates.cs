/*
 * Holds the recipes for customers and workers of the laundry and the shoe room. Customers go
 * through MakeCustomer and workers through MakeWorker, where type parameters choose the character
 * and stack, and for customers the brain too. SetCharacterTemplates replaces the spawner's whole
 * table and has to be called before the spawner makes one of these kinds; it takes in the VIPs but
 * not the ordinary customers, whose templates are public fields instead. Workers share a counter
 * that picks their looks.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Makes customers and workers of the laundry.</summary>
static class LaundryPeopleTemplates
{
    const float BubbleHeight = 2.35f;

    /// <summary>
    /// Counts workers across the three kinds, so the looks follow the order of making, not the
    /// kind.
    /// </summary>
    static int s_workerCount;

    public static readonly Template<LaundryCustomerRoadController>
        Customer = new("Customer", made =>
            MakeCustomer<Character, LaundryCustomerBrain, CustomerStacker>(
                made, AIBrainType.Customer, Currencies.DirtyCloth, LaundryRules.PieceTakenHome)),
        ShoeCustomer = new("Customer with shoes", made =>
        {
            var customer = MakeCustomer<ShoeCharacter, ShoeCustomerBrain, PickyCustomerStacker>(
                made, AIBrainType.ShoeCustomer, Currencies.DirtyShoes, Currencies.CleanShoes);
            made.Add<ShoeChanger>(shoes => shoes.cleanPair = Currencies.CleanShoes);
            return customer;
        });

    static readonly Template<Character>
        DirtyClothesCarrier = new("Worker for dirty clothes", made =>
            MakeWorker<Character, LaundryWorkerStacker>(made, Characters.DirtyClothesCarrier, RoomType.Laundry)),
        CleanClothesCarrier = new("Worker for clean clothes", made =>
            MakeWorker<Character, LaundryWorkerStacker>(made, Characters.CleanClothesCarrier, RoomType.Laundry)),
        ShoeCarrier = new("Worker for shoes", made =>
            MakeWorker<ShoeCharacter, ShoeWorkerStacker>(made, Characters.ShoeCarrier, RoomType.Shoe));

    /// <summary>
    /// Registered once, as a static constructor runs once. Without the reset the count would go on
    /// from the last run wherever statics outlive it.
    /// </summary>
    static LaundryPeopleTemplates() => Statics.OnReset(() => s_workerCount = 0);

    /// <summary>Tells the spawner how each kind of character is made.</summary>
    public static void SetCharacterTemplates() => CharacterSpawner.Templates = new()
    {
        [Characters.Vip] = LaundrySpecialPeopleTemplates.Vip,
        [Characters.ShoeVip] = LaundrySpecialPeopleTemplates.ShoeVip,
        [Characters.DirtyClothesCarrier] = DirtyClothesCarrier,
        [Characters.CleanClothesCarrier] = CleanClothesCarrier,
        [Characters.ShoeCarrier] = ShoeCarrier,
    };

    static LaundryCustomerRoadController MakeCustomer<TCharacter, TBrain, TStack>(
        SceneObject customer, AIBrainType role, Currency brought, Currency awaited)
        where TCharacter : Character, new() where TBrain : LaundryCustomerBrain, new() where TStack : CustomerStacker, new()
    {
        // The agent, the spline follower and the road controller begin disabled, so a new customer
        // is moved by none of them until something switches one on.
        customer.Add<GroundAgent>(agent => agent.Enabled = false);
        PeopleProps.AddCharacter<TCharacter>(customer, Characters.Customer, role);
        customer.Add<SplineFollower>(follower => follower.Enabled = false);
        var hands = PeopleProps.AddChangingFigures<CustomerAnimatorController>(customer);
        PeopleProps.AddStack<TStack>(customer, hands, stack =>
        {
            stack.collectibleCurrencies = [brought, awaited];
            // What he carries in comes from the brought currency and his main icon from the
            // awaited one: a shoe customer spawns dirty shoes and has clean ones as his icon.
            stack.spawnItem = brought.template;
            stack.isRandomCapacity = true;
            stack.mainItemIcon = awaited.icon;
        });
        var wishBubble = AddWishBubble(customer);
        customer.Add<TBrain>(brain =>
        {
            brain.playerCharacter = BusinessBuilder.Shared.playerCharacter;
            brain.customerCount = wishBubble;
            brain.thanks = customer.AddEmpty("Thanks", new(0, 2.05f, 0)).AddStream(ParticleLooks.Joy, 5, flows: true).Object;
        });
        return customer.Add<LaundryCustomerRoadController>(road =>
        {
            road.speed = Characters.Customer.movementSpeed;
            road.Enabled = false;
        });
    }

    static Character MakeWorker<TCharacter, TStack>(SceneObject worker, WorkerItem kind, RoomType room)
        where TCharacter : Character, new() where TStack : WorkerStack, new()
    {
        worker.Add<GroundAgent>();
        worker.Add<WorkerPositionSaver>(saver => saver.roomType = room);
        // The number is used before it grows: the first worker gets 0 and the second 1, even if
        // one carries clothes and the other shoes.
        var figure = Figure.BuildBelow(worker, Townspeople.MakeWorker(s_workerCount++));
        figure.Object.Add<WorkerAnimationController>();
        // The spread makes a new collection, so changes to the stack's list leave the kind's own
        // alone.
        PeopleProps.AddStack<TStack>(worker, figure.Hands, stack => stack.collectibleCurrencies = [.. kind.carries]);
        worker.Add<LaundryWorkerBrain>(brain =>
        {
            brain.workableRooms = [room];
            brain.sleepingParticle = Snore.AddAbove(figure.Sign);
        });
        return PeopleProps.AddCharacter<TCharacter>(worker, kind, kind.role);
    }

    /// <summary>
    /// Made inactive, so the bubble stays unseen until something activates it. VIPs get the same
    /// one.
    /// </summary>
    public static CustomerCount AddWishBubble(SceneObject customer) => Scenes.CreateInactive("Wish", customer, made =>
    {
        made.LocalPosition = new(0, BubbleHeight, 0);
        var bubble = Labels.AddBubbleOver(made, Style.Blue, 210, 150, 0.006f);
        made.Find<WorldPanel>()!.IsBillboard = false;
        // This turns the whole sign to the camera, so the panel's own billboard is switched off
        // above, or both would turn it.
        made.Add<LookAtCamera>();
        var icon = Elements.AddIcon(bubble.Face.Object, LaundryRules.PieceTakenHome.icon, 92).Place(Anchor.Left, 58, 0, 92, 92);
        var text = Elements.AddText(bubble.Face.Object, "", Style.Heading.Sized(76)).Place(Anchor.Right, -54, 0, 90, 90);
        return made.Add<CustomerCount>(it =>
        {
            it.icon = icon;
            it.text = text;
        });
    });
}
