using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace _Game.Scripts;

/// <summary>
/// The step in which the player lets the first car in. It counts together with the wash:
/// whoever leaves between the two finds another car at the barrier.
/// </summary>
public sealed class CarWashBarrierTutorial() : CarWashTutorialStep(CarWashSaveKeys.WashingLesson)
{
    const float ArrowHeight = 1;

    /// <summary>Seconds after which the first driver sounds his horn.</summary>
    static readonly float[] HornDelays = [5.63f, 5.95f];

    public CarBarrier carBarrier = null!;

    public override void StartTutorial()
    {
        if (IsCompleted || IsSaved)
        {
            IsCompleted = true;
            return;
        }
        Arrow.StartTutorialTarget(carBarrier.carBarrierZone.Object, ArrowHeight, showWithCamera: true);
        foreach (float delay in HornDelays) CoroutineExecuter.InvokeDelayedInGame(Onboarding, delay, Honk);
        carBarrier.OnCustomerPassed += OnCustomerPassed;
    }

    void Honk()
    {
        if (!IsCompleted) SoundManager.Instance.PlaySound(SoundType.CarHorn1);
    }

    void OnCustomerPassed()
    {
        carBarrier.OnCustomerPassed -= OnCustomerPassed;
        CarWashReports.SendTutorial("barrier");
        Arrow.FinishForTargetTutorial(carBarrier.carBarrierZone.Object);
        SoundManager.Instance.PlaySound(SoundType.CarHorn2);
        Complete();
        Onboarding.WashCar.StartTutorial();
    }
}
