/*
 * Joins the handlers of all four kinds of bays in one place. All puts their arrays together anew
 * on each read, while ResolveDependencies passes the call on to each handler.
 */
namespace _Game.Scripts;

/// <summary>Owns the handlers of all kinds of bays. Wired by the scene's controller before the first bay loads.</summary>
public sealed class CarServiceManager : Component
{
    public readonly CarWashingServiceHandler carWashingServiceHandler = new();
    public readonly AutoWashingServiceHandler carAutoWashingServiceHandler = new();
    public readonly CarRepairServiceHandler carRepairServiceHandler = new();
    public readonly CarToiletServiceHandler carToiletServiceHandler = new();

    public IEnumerable<CarService> All =>
    [
        .. carWashingServiceHandler.carServices, .. carAutoWashingServiceHandler.carServices, .. carRepairServiceHandler.carServices,
        .. carToiletServiceHandler.carServices,
    ];

    /// <summary>
    /// Call once, after the handlers' bay arrays are filled: CarServiceHandler subscribes to the
    /// bays it holds at that moment, and again on each call.
    /// </summary>
    public void ResolveDependencies()
    {
        carWashingServiceHandler.ResolveDependencies();
        carRepairServiceHandler.ResolveDependencies();
        carToiletServiceHandler.ResolveDependencies();
        carAutoWashingServiceHandler.ResolveDependencies();
    }
}
