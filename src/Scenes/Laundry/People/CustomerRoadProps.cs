namespace Quenvar.SceneBuilders;

/// <summary>Adds the ways of customers who hand something over and then queue at a desk.</summary>
static class CustomerRoadProps
{
    public const float QueueGap = 1.2f;

    const float WaitSignHeight = 2.35f, HoldUpSignHeight = 1.5f;

    /// <summary>Distance behind the queue at which the picture that shows it has its middle: before the queue there is only the street.</summary>
    const float ViewDistance = 2;

    static readonly Rgba PlaceColour = 0xFFE9A8;

    /// <summary>What the first in the queue looks at, seen from him: a little past the desk, or the camera would see only his hair.</summary>
    static readonly Vector3 SightOfFirst = new(3, 0, 0.4f);

    /// <summary>Adds a queue, whose places go to the left.</summary>
    /// <param name="firstPlace">The place at the desk.</param>
    /// <param name="placeCount">How many places there are.</param>
    /// <param name="exit">Place where served customers walk to and are gone.</param>
    /// <param name="shelf">Storage from which customers get what they wait for.</param>
    /// <param name="setFields">Sets what differs from desk to desk.</param>
    public static CustomerManager AddQueue(
        SceneObject parent, Vector3 firstPlace, int placeCount, Vector3 exit, Storage shelf, Action<CustomerManager> setFields) =>
        Scenes.Create("Queue", parent, made =>
        {
            made.LocalPosition = firstPlace;
            var row = Scenes.Create("Row", made);
            for (int i = 0; i < placeCount; i++)
                FloorModels.MarkWaitingPlace(row.AddEmpty($"Place {i + 1}", new(-i * QueueGap, 0, 0)).AddEmpty("Mark", default), PlaceColour, 0.45f);
            return made.Add<CustomerManager>(it =>
            {
                it.cashDeskTransformsParent = row;
                it.lastPoint = made.AddEmpty("Exit", exit - firstPlace);
                it.lookAtTarget = made.AddEmpty("In sight", SightOfFirst);
                it.cameras = BusinessBuilder.Shared.cameraHandler;
                it.virtualCamera = CameraBuilder.AddCamera(made);
                it.virtualCamera.Follow = made;
                it.virtualCamera.FollowOffset += Vector3.UnitZ * ViewDistance;
                setFields(it);
                it.pointMarkTriggerStorage = shelf;
                it.pointMark = AddSign("Hold-up", made, HoldUpSignHeight, it);
            });
        });

    /// <summary>Adds a road that ends where its customers hand over what they bring.</summary>
    /// <param name="firstCustomerDistance">Distance from the road's end at which the very first customer begins.</param>
    /// <param name="maxCustomers">How many customers walk on the road at a time.</param>
    /// <param name="queue">The queue that the customers join.</param>
    public static CustomerRoad2 AddRoad(SceneObject parent, Vector3[] points, float firstCustomerDistance, int maxCustomers, CustomerManager queue)
    {
        var road = Scenes.Create("Road", parent, made =>
        {
            var line = made.Add<Spline>();
            foreach (var point in points) line.Points.Add(made.AddEmpty("Point", point));
            return made.Add<CustomerRoad2>(it =>
            {
                it.isSpawner = true;
                it.customerTemplate = queue.customerTemplate;
                it.customerManager = queue;
                it.firstSpawnPos = line.Length - firstCustomerDistance;
                it.startsBusy = true;
                it.autoConfigMaxCustomerCount = false;
                it.maxCustomerCount = maxCustomers;
            });
        });
        var stop = road.Find<Spline>()!.Points[^1];
        Scenes.Create("Roads", parent, made => made.Add<RoadManager2>(it =>
        {
            it.maxFollowDistance = QueueGap;
            it.customerRoads = [road];
            it.stoppingCPs = [stop];
        }));
        queue.tooManyCustomersText = AddSign("Wait", stop, WaitSignHeight, queue);
        return road;
    }

    /// <summary>Adds a sign over customers who can't join the queue yet, or over what keeps them waiting.</summary>
    static SceneObject AddSign(string name, SceneObject host, float height, CustomerManager queue) => Scenes.CreateInactive(name, host, sign =>
    {
        sign.LocalPosition = new(0, height, 0);
        var bubble = Labels.AddBubbleOver(sign, Style.Red, 130, 150, 0.0075f);
        queue.helpPictures.Add(Elements.AddIcon(bubble.Face.Object, Icons.Clock, 84).Place(Anchor.Middle, 0, 0, 84, 84));
    });
}
