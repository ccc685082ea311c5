namespace _Game.Scripts.CarWashSystems.CarSystem.CarStates;

/// <summary>A part of a car's visit. The car enters it; when its job is done it calls the car, which enters the next one.</summary>
public abstract class CarState
{
    public abstract void SetStateActive();

    /// <summary>Called when the car goes back to the pool. Stops listening to anybody, whichever state the car is in.</summary>
    public abstract void OnDespawn();
}
