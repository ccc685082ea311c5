namespace _Game.Scripts;

/// <summary>Whoever can wash cars. The machine tells how far it is.</summary>
public interface ICarWashingMachineUser : ICanCompleteTasks
{
    /// <summary>How fast the machine goes when it is pushed: 10 takes it along a car in a second.</summary>
    float MaxCleaningSpeed { get; }

    /// <summary>Whether the machine is pushed in this frame.</summary>
    bool RequestUsageTick();

    void SetWashingMachineService(CarWashingService service);

    void OnStartedFoamingCar();

    void OnFinishedFoamingCar();

    void OnStartedWateringCar();

    void OnFinishedWateringCar();
}
