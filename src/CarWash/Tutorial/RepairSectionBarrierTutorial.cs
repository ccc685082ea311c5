/*
 * Points the player at the barrier until a customer passes, then hands over to PaintCarTutorial.
 * OnSectionLoaded chooses the way in: a locked section waits for the bay's opening tween, while an
 * unlocked one starts at once unless the lesson is saved.
 */
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.Sections;

namespace _Game.Scripts;

/// <summary>
/// The step in which the player lets the first broken car in, once its part of the yard is open. It counts together with the repair.
/// </summary>
public sealed class RepairSectionBarrierTutorial() : CarWashTutorialStep(CarWashSaveKeys.PaintingLesson)
{
    const float ArrowHeight = 1;

    public CarBarrier carBarrier = null!;
    public CarRepairService firstCarRepairService = null!;
    public CarRepairSection carRepairSection = null!;

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        carRepairSection.OnSectionLoaded += OnSectionLoaded;
    }

    public override void StartTutorial()
    {
        // Also reached straight from OnSectionLoaded, where nothing was added to remove.
        firstCarRepairService.onOpeningTweenCompleted.Remove(StartTutorial);
        Arrow.StartTutorialTarget(carBarrier.carBarrierZone.Object, ArrowHeight, showWithCamera: true);
        carBarrier.OnCustomerPassed += OnCustomerPassed;
    }

    void OnSectionLoaded()
    {
        carRepairSection.OnSectionLoaded -= OnSectionLoaded;
        if (!carRepairSection.IsUnlocked) firstCarRepairService.onOpeningTweenCompleted.Add(StartTutorial);
        else if (IsSaved) IsCompleted = true;
        else StartTutorial();
    }

    void OnCustomerPassed()
    {
        carBarrier.OnCustomerPassed -= OnCustomerPassed;
        Arrow.FinishForTargetTutorial(carBarrier.carBarrierZone.Object);
        // Completes without saving, because PaintCarTutorial saves the shared key after the
        // repair. Whoever leaves in between gets this step again.
        Complete();
        Onboarding.PaintCarTutorial.StartTutorial();
    }
}
