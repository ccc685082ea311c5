/*
 * Serves a car by time alone: its arrival starts a routine that waits and then reports the service
 * as complete.
 */
using System.Collections;
using Quenvar.Engine;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>Serves each car for a while.</summary>
public abstract class WaitingService : CarService
{
    public float seconds = 8;
    public override void SetCar(Car car) { }
    public override void OnCarReachedService() => StartRoutine(Serve());
    public override void CompleteCarService() => InvokeServiceCompletion();
    protected override void ResolveDependencies() { }
    protected override void SetServiceInactive() { }
    protected override void ActivateService() { }
    protected override void TweenActivation() { }
    /// <summary>
    /// The factor spreads the stay around the set time: with 8 seconds, a car stays between 4 and
    /// 12.
    /// </summary>
    IEnumerator Serve() { yield return Wait.Seconds(seconds * Rng.Float(0.5f, 1.5f)); CompleteCarService(); }
}

public sealed class ToiletParkingService : WaitingService { public override ServiceType CarServiceType => ServiceType.Toilet; }
