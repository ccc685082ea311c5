namespace _Game.Scripts;

/// <summary>
/// Keeps the roads to the machines that customers use alone, and everybody on them. Every so many customers one falls asleep at its machine.
/// Wires its roads at creation; hangs with them below what the room shows once it is open.
/// </summary>
public sealed class LaundrySelfServiceRoadManager : FootRoadManager
{
    /// <summary>Id of the request that takes the stick from the player while the first customer is shown.</summary>
    public const int TutorialRequestId = 1333;

    const int TutorialCameraRestPriority = -55, MaxCameraShows = 3;

    public List<LaundrySelfServiceRoad> customerRoads = [];

    /// <summary>After how many customers one gets stuck; from the configuration. None do at 0, all at -1.</summary>
    public int eachCustomerStuckNumber = 5;

    /// <summary>Everybody on the roads, in the order in which they came.</summary>
    public readonly List<LaundrySelfCustomerBrain> activeCustomers = [];

    /// <summary>Lets the camera look at somebody who is stuck.</summary>
    public BuildingFeedbacks? buildingFeedbacks;

    /// <summary>The offer of somebody who wakes customers.</summary>
    public NonConsumableRewardOffer? slapperRewardOffer;

    int _spawnedCustomerCount, _cameraShowCount;

    /// <summary>Puts a new customer on a road. Null if the road is full.</summary>
    public LaundrySelfServiceRoadController? CreateCustomer(
        LaundrySelfServiceRoad road, Template<LaundrySelfServiceRoadController> template, float position)
    {
        if (road.CurrentRoadState == FootRoad.RoadState.Full) return null;
        var customer = Pool.Take(template, Object);
        customer.laundrySelfServiceRoadManager = this;
        customer.Initialize(this);
        activeCustomers.Add(customer.Brain);
        customer.Brain.shouldStuck = TakeStuckTurn();
        EnqueueCustomer(customer, road, position);
        return customer;
    }

    public void OnCustomerExit(LaundrySelfCustomerBrain customer) => activeCustomers.Remove(customer);

    /// <summary>Whether the camera should look at somebody who has just got stuck. Each yes counts; after some the player knows.</summary>
    public bool IsShowingStuckCustomer()
    {
        if ((slapperRewardOffer && slapperRewardOffer.IsUnlocked) || PersistManager.Instance.DidShowSelfCustomerHelpCamera) return false;
        _cameraShowCount++;
        if (_cameraShowCount >= MaxCameraShows) PersistManager.Instance.DidShowSelfCustomerHelpCamera = true;
        return true;
    }

    /// <summary>
    /// Ends the tutorial about the first customer, who has been seen, or it took too long: the player gets the stick back, and the camera. Whoever
    /// notices calls it, as often as they like.
    /// </summary>
    public static void EndTutorial(CameraShot? tutorialCam)
    {
        PersistManager.Instance.IsSelfCustomerOnBoardingDone = true;
        InputManager.Instance.SetJoystickActive(isActive: true, TutorialRequestId);
        if (tutorialCam) tutorialCam.Priority = TutorialCameraRestPriority;
    }

    protected override void OnCreate()
    {
        eachCustomerStuckNumber = LaundryRemoteConfig.Current.eachCustomerStuckNumber;
        foreach (var road in customerRoads) road.ResolveDependencies(this);
    }

    /// <summary>Gives the stick back, so that a tutorial that is left doesn't hold the player elsewhere.</summary>
    protected override void OnDisable()
    {
        InputManager.Instance.SetJoystickActive(isActive: true, TutorialRequestId);
    }

    bool TakeStuckTurn()
    {
        if (eachCustomerStuckNumber == 0) return false;
        _spawnedCustomerCount++;
        bool isTurn = _spawnedCustomerCount % eachCustomerStuckNumber == 0; // always at -1
        if (isTurn) _spawnedCustomerCount = 0;
        return isTurn;
    }
}
