/*
 * Walks a washer to a bay's machine, lets him ride on it, and sets him down when the watering
 * ends. OnTargetSet starts the walk, and on arrival he becomes a child of the machine and
 * activates it with himself as user. The foaming and watering callbacks then switch his animation
 * and release him.
 */
namespace _Game.Scripts;

/// <summary>A worker who washes cars: he rides on the machine and never stops pushing it.</summary>
public sealed class CarWashServiceWorker : CarWashWorker, ICarWashingMachineUser
{
    const float ArrivalDistance = 1.2f, StepUpSeconds = 0.35f, StandHeight = 0.35f;

    CarWashingService _carWashingService = null!;

    public float MaxCleaningSpeed => Power;

    public bool RequestUsageTick() => true;

    public void SetWashingMachineService(CarWashingService service) => _carWashingService = service;

    public void OnStartedFoamingCar() => SetWashing(true);

    public void OnFinishedFoamingCar() { }

    public void OnStartedWateringCar() { }

    /// <summary>Lets the worker step down to the ground.</summary>
    public void OnFinishedWateringCar()
    {
        // Ends a step-up that may still run, as its local target would count as a world position
        // once he has no parent.
        Tweens.Kill(Object);
        Object.SetParent(null);
        Object.LocalScale = Vector3.One;
        // Height 0 takes back the 0.35 he stood above the machine's origin.
        navmeshAgent.PlaceAt(Position with { Y = 0 });
        SetWashing(false);
    }

    protected override void OnSpawn()
    {
        // A pooled worker may have been returned in the middle of a wash, with the animator flag
        // still set.
        base.OnSpawn();
        SetWashing(false);
    }

    protected override void OnTargetSet()
    {
        if (MapWorkerTask is not CarWashingService service) return;
        _carWashingService = service;
        // Makes IsAcceptingTarget refuse other jobs until ReturnToIdleSpot clears it.
        IsBusy = true;
        WalkTo(service.CurrentMachine.MachineTransform, ArrivalDistance, OnReachedMachine);
    }

    void OnReachedMachine()
    {
        Tweens.Kill(Object);
        Object.SetParent(_carWashingService.CurrentMachine.MachineTransform);
        Object.LocalScale = Vector3.One; // the step may still be growing, and he with it
        Object.LocalMoveTo(new Vector3(0, StandHeight, 0), StepUpSeconds);
        Object.LocalRotateTo(Vector3.Zero, StepUpSeconds);
        _carWashingService.ActivateMachine(this);
    }

    void SetWashing(bool isWashing) => Animator.SetAnimBool(CarwashWorkerAnimatorController.IsUsingCarwash, isWashing);
}
