/*
 * Leads the player through the first repair and on to the step after it. StartTutorial fetches the
 * car and lets the camera follow it, and PointAtRepairZone then puts the arrow on the bay.
 * OnServiceComplete clears camera and arrow, saves, offers the second bay and starts
 * HireRepairWorker.
 */
using _Game.Scripts.CarWashSystems.CarSpawners;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;

namespace _Game.Scripts;

/// <summary>The step in which the player paints the first broken car. The second bay is on offer from then on.</summary>
public sealed class PaintCarTutorial() : CarWashTutorialStep(CarWashSaveKeys.PaintingLesson)
{
    const float ArrowHeight = 0.2f, FollowSeconds = 1;

    /// <summary>The first repair bay.</summary>
    public CarRepairService service = null!;

    /// <summary>The building of the second repair bay.</summary>
    public Building repairService2 = null!;

    public RepairCarSpawner carSpawner = null!;

    RepairCar? _car;

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        if (!IsSaved) return;
        IsCompleted = true;
        // Makes up for a save in which the lesson is done but the second bay isn't on offer.
        if (!repairService2.IsAvailable) repairService2.MakeBuildingAvailableWithCamera();
    }

    public override void StartTutorial()
    {
        service.OnServiceComplete += OnServiceComplete;
        _car = carSpawner.GetSpawnedCar();
        Onboarding.FollowWithCamera(_car, FollowSeconds, CameraHandler.ShownPriority, PointAtRepairZone);
    }

    void PointAtRepairZone()
    {
        // The camera may call back after the repair is over. An arrow set then would stay, since
        // OnServiceComplete has already run.
        if (!IsCompleted) Arrow.StartTutorialTarget(service.carPainter.repairZone.Object, ArrowHeight, showWithCamera: false);
    }

    void OnServiceComplete()
    {
        service.OnServiceComplete -= OnServiceComplete;
        CarWashOnboarding.EndFollowing(_car!);
        Arrow.FinishForTargetTutorial(service.carPainter.repairZone.Object);
        Save();
        Complete();
        repairService2.MakeBuildingAvailableWithCamera();
        Onboarding.HireRepairWorker.StartTutorial();
    }
}
