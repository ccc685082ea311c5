namespace Quenvar.SceneBuilders;

/// <summary>Puts queues into a scene, in which people wait for a machine of their own.</summary>
static class SelfServiceProps
{
    /// <summary>Adds the queue of those who wait for a machine of their own.</summary>
    /// <param name="host">Parent of the queue, which also holds the machines.</param>
    /// <param name="streetPlace">Where customers come from and go to.</param>
    /// <param name="waitingPlaces">Places of the queue, from its end to its head.</param>
    /// <param name="machines">The machines, from the first that is bought to the last.</param>
    /// <param name="standingDistance">How far before a machine its customer stands.</param>
    public static SelfCustomerRoad AddQueue(
        SceneObject host, Vector3 streetPlace, IEnumerable<Vector3> waitingPlaces, uint markColour, float markSize,
        IReadOnlyList<Building> machines, float standingDistance) =>
        Scenes.Create("Line", host, made => made.Add<SelfCustomerRoad>(road =>
        {
            road.spawnPoint = AddDot(made, streetPlace, 90);
            road.exitPoint = AddDot(made, streetPlace, -90);
            foreach (var at in waitingPlaces)
            {
                var dot = AddDot(made, at, 90);
                FloorModels.MarkWaitingPlace(dot.Object.AddEmpty("Mark", default), markColour, markSize);
                road.roadDots.Add(dot);
            }
            foreach (var machine in machines.Reverse())
                road.roadDots.Add(AddDot(made, made.ToLocal(machine.Position) - new Vector3(0, 0, standingDistance), 0, machine));
        }));

    /// <summary>Sends customers to a queue once its room is bought. The first of them is shown.</summary>
    /// <param name="host">The object that sends the customers. Always on, so that it notices the opening.</param>
    /// <param name="building">The building that sells the room.</param>
    /// <param name="queue">The queue in which the customers wait.</param>
    /// <param name="customer">Makes a customer.</param>
    /// <param name="firstStart">Where the first customer begins.</param>
    public static void AddCustomers(
        SceneObject host, Building building, SelfCustomerRoad queue, Template<ShoeSelfCustomerBrain> customer, SceneObject firstStart) =>
        host.Add<SelfCustomerController>(it =>
        {
            it.selfCustomerRoad = queue;
            it.customerTemplate = customer;
            it.selfCustomerTutorial = new()
            {
                targetBuilding = building, tutorialSpawnPoint = firstStart,
                cameras = BusinessBuilder.Shared.cameraHandler, tutorialCam = CameraBuilder.AddCamera(host),
            };
        });

    static SelfRoadDot AddDot(SceneObject parent, Vector3 at, float yawDegrees, Building? machine = null) =>
        parent.AddEmpty("Dot", at, new(0, yawDegrees, 0)).Add<SelfRoadDot>(dot =>
        {
            dot.machine = machine;
            dot.isMachineDot = machine;
        });
}
