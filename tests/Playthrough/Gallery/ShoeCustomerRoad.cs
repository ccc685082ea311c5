namespace Quenvar.Playthrough;

/// <summary>A way from the shoe room's rack to its desk for somebody who never leaves it: he gives his shoes and takes clean ones.</summary>
static class ShoeCustomerRoad
{
    const int PairsPerCustomer = 2;

    public static readonly Template<LaundryCustomerRoadController> Customer = new("Customer who keeps to the road", made =>
    {
        PeopleProps.AddCharacter<ShoeCharacter>(made, Characters.Customer, AIBrainType.ShoeCustomer);
        made.Add<SplineFollower>();
        var figure = Figure.BuildBelow(made, Townspeople.MakeCustomer(4));
        figure.Object.Add<ShoeCustomerAnimatorController>();
        PeopleProps.AddStack<PickyCustomerStacker>(made, figure.Hands, stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyShoes, Currencies.CleanShoes];
            stack.spawnItem = Pieces.DirtyShoes;
            stack.mainItemIcon = Currencies.CleanShoes.icon;
            stack.isRandomCapacity = true;
            stack.minCapacity = stack.maxCapacity = PairsPerCustomer;
        });
        var count = LaundryPeopleTemplates.AddWishBubble(made);
        made.Add<ShoeCustomer>(it => it.customerCount = count);
        return made.Add<LaundryCustomerRoadController>();
    });

    /// <summary>What arrives at the rack is clean at the desk a while later.</summary>
    /// <param name="hall">The room with rack and desk.</param>
    /// <param name="rack">Free slots of the rack.</param>
    /// <param name="desk">Free slots of the desk.</param>
    /// <param name="path">Two stops between its ends, at the rack and at the desk.</param>
    public static void Add(SceneObject hall, List<SceneObject> rack, List<SceneObject> desk, params Vector3[] path)
    {
        const float washSeconds = 4;
        LaundryRemoteConfig.Current = new();
        WalletSetup.Create(new());
        var points = path.Select(at => hall.AddEmpty("Point", at)).ToList();
        var given = StorageProps.Add<InputStorage>(points[1], rack, Currencies.DirtyShoes, PairsPerCustomer, new(1), hasSign: false);
        var washed = StorageProps.Add<OutputStorage>(points[2], desk, Currencies.CleanShoes, PairsPerCustomer, new(1), hasSign: false);
        given.onAddItem.Add(_ => Later.InGameTime(washSeconds, () =>
        {
            Pool.Return(given.TakeLastItem()!);
            washed.BuildStorage(1);
        }));
        var road = Scenes.Create("Road", hall, made =>
        {
            made.Add<Spline>().Points.AddRange(points);
            return made.Add<CustomerRoad2>(it =>
            {
                it.isSpawner = it.isLastRoad = true;
                it.customerTemplate = Customer;
                it.autoConfigMaxCustomerCount = false;
                it.maxCustomerCount = 1;
            });
        });
        Scenes.Create("LookAtManager", hall, static made => made.Add<LookAtManager>());
        Scenes.Create("Roads", hall, made => made.Add<RoadManager2>(it =>
        {
            it.customerRoads = [road];
            it.stoppingCPs = [points[1], points[2]];
        }));
    }
}
