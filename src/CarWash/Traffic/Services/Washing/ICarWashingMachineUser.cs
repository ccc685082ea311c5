namespace _Game.Scripts;

/// <summary>Somebody who can wash cars. The machine tells him how far the wash is.</summary>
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
