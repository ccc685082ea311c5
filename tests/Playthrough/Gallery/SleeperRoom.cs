/*
 * Builds a street that forks into one way in, one machine and one way out for each place, and runs
 * the game on it. The roads are made from the exits backwards, because each one needs the roads it
 * leads to. The manager comes after them and before the machines, which listen to its event. When
 * a customer stops, his machine takes his load, washes for a while, gives pieces back and either
 * lets him go or holds him until he is helped.
 */
using Quenvar.Art.Laundry;

namespace Quenvar.Playthrough;

/// <summary>
/// People come to wash for themselves. Every second one falls asleep at his machine, until somebody slaps him:
/// whoever was hired for it, or the player.
/// </summary>
static class SleeperRoom
{
    const int Columns = 16, Rows = 9, Machines = 3;
    const float MachineGap = 3.2f;

    static readonly Vector3 Fork = new(-6, 0, -3), Exit = new(9, 0, -4);

    public static void Open() => LaundryStandIn.Open("Sleepers", Build);

    static IEnumerable<float> Build(LoadedScene scene)
    {
        LaundryRemoteConfig.Current.eachCustomerStuckNumber = 2;
        LaundryStandIn.AddFloor(Columns, Rows);
        Staging.AddCamera(new(0, 0, -0.8f), 19).Priority = 100;
        var stops = new List<SceneObject>();
        var offer = AddOffer();
        // ToList creates the roads here, once each; left lazy, every later pass would create them
        // again. The first way out runs from (-3.2, 0, 0.6) by (-1.9, 0, -1) to the exit.
        var waysOut = Enumerable.Range(0, Machines).Select(i =>
            AddRoad("Way out", [At(i), At(i) + new Vector3(1.3f, 0, -1.6f), Exit], it => it.isLastRoad = true)).ToList();
        var waysIn = Enumerable.Range(0, Machines).Select(i => AddRoad("Way in", [Fork, At(i) + new Vector3(0, 0, -2.4f), At(i)], it =>
        {
            // Child 2 is the third point, the one at the machine. This works because AddRoad
            // creates the points before it runs this callback.
            stops.Add(it.Object.Child(2));
            it.connectedRoads = [waysOut[i]];
            it.autoConfigMaxCustomerCount = false;
            it.maxCustomerCount = 1;
        })).ToList();
        yield return 0.5f;
        // Ends at the fork where all ways in begin, so customers pass over without a gap.
        var street = AddRoad("Street", [new(-11, 0, -3), Fork], it =>
        {
            it.isSpawner = true;
            it.spawnTime = 3;
            it.customerTemplate = it.onboardingCustomerTemplate = LaundrySelfServicePeopleTemplates.Customer;
            it.connectedRoads = [.. waysIn];
        });
        var manager = Scenes.Create("Roads", null, made => made.Add<LaundrySelfServiceRoadManager>(it =>
        {
            it.maxFollowDistance = 1.2f;
            it.customerRoads = [street, .. waysIn, .. waysOut];
            it.stoppingCPs = stops;
            it.slapperRewardOffer = offer;
        }));
        for (int i = 0; i < Machines; i++) AddMachine(i, waysIn[i], manager);
        LaundrySelfServicePeopleTemplates.Slapper.Create(setFields: it =>
        {
            it.Object.Position = new(0, 0, -4);
            it.rewardOffer = offer;
            it.selfServiceRoadManager = manager;
        });
        LaundryStandIn.AddController(Currencies.Money);
        yield return 1;
    }

    /// <summary>
    /// Gives x -3.2, 0 and 3.2 for machines 0 to 2. The 1 is the middle index of three, so another
    /// number of machines needs another middle to stay centred.
    /// </summary>
    static Vector3 At(int machine) => new((machine - 1) * MachineGap, 0, 0.6f);

    static NonConsumableRewardOffer AddOffer() => Scenes.Create("Offer", null, made =>
    {
        made.Add<UniqueMonoBehaviour>(it => it.uniqueId = "slapper");
        return made.Add<NonConsumableRewardOffer>(it =>
        {
            it.idleItem = Characters.Slapper;
            it.onRewardOffer = new();
        });
    });

    static LaundrySelfServiceRoad AddRoad(string name, Vector3[] points, Action<LaundrySelfServiceRoad> setFields) =>
        Scenes.Create(name, null, made =>
        {
            var path = made.Add<Spline>();
            foreach (var point in points) path.Points.Add(made.AddEmpty("Point", point));
            return made.Add(setFields);
        });

    static void AddMachine(int number, LaundrySelfServiceRoad road, LaundrySelfServiceRoadManager manager) => Scenes.Create("Machine", build: made =>
    {
        // Stands 1.7 behind the stop, so that the customer ends up in front of it.
        made.Position = At(number) + new Vector3(0, 0, 1.7f);
        made.LocalEulerAngles = new(0, Staging.FacingCameraDegrees, 0);
        made.Add<GroundBlocker>(blocker => blocker.Size = new(1.5f, 1.3f));
        var machine = made.Add<SleeperMachine>(it =>
        {
            it.Road = road;
            it.Washer = SelfWasherView.Build(made, SelfServiceStyle.Colours[number]);
        });
        made.Add<ObjectEventListener>(listener =>
        {
            listener.gameEvent = manager.stopPointReached;
            listener.eventResponse.Add(machine.OnCustomerReached);
        });
    });
}

/// <summary>Keeps everybody who stops at it for some seconds, and some longer.</summary>
sealed class SleeperMachine : Component
{
    const float WashSeconds = 3;

    public LaundrySelfServiceRoad Road = null!;
    public SelfWasherView Washer = null!;

    public void OnCustomerReached(object? stop)
    {
        // Every machine hears the same event, so each one passes over stops on other roads. Null
        // or any other kind of argument fails the pattern and is ignored, too.
        if (stop is not RoadEventArgs { isStopped: true } args || args.laundrySelfServiceRoad != Road) return;
        LaundrySelfServiceRoadManager.EndTutorial(args.tutorialCam);
        Washer.IsWorking = true;
        var load = args.laundrySelfServiceRoadController.Brain.CustomerStacker.TakeAllItems();
        load.ForEach(Pool.Return);
        // The count is read when the wait is over, not now, so the list must stay unchanged until
        // then.
        CoroutineExecuter.InvokeDelayedInGame(this, WashSeconds, () => Finish(args.laundrySelfServiceRoadController, load.Count));
    }

    void Finish(LaundrySelfServiceRoadController customer, int pieces)
    {
        Washer.IsWorking = false;
        // Takes fresh pieces from the pool, one for each piece handed in; with none handed in, the
        // loop does nothing.
        for (; pieces > 0; pieces--)
            customer.Brain.CustomerStacker.AddOneItem(Pool.Take(LaundryRules.PieceTakenHome.template!), isAnimated: false, beyondCapacity: false);
        if (!customer.Brain.shouldStuck)
        {
            customer.ResumeCustomerMovement();
            return;
        }
        Washer.IsStuck = true;
        // Used up before he falls asleep, so the same mark can't hold him a second time.
        customer.Brain.shouldStuck = false;
        customer.Brain.SetStuck(true);
        // Until this callback runs, the customer stays put and the machine looks stuck; nothing
        // else here sets him moving again.
        customer.Brain.ShowHelpUI(isShown: true, () =>
        {
            Washer.IsStuck = false;
            customer.ResumeCustomerMovement();
        });
    }
}
