/*
 * Guides the player through the first wash, up to the end of the intro. StartTutorial hurries
 * Pathwalker and lets the camera follow the car, after which PointAtMachineZone sets the arrow.
 * OnTaskStarted takes both the hurry and the arrow away and starts listening for foam and
 * completion; OnTaskComplete lets go of the car, saves and calls FinishIntroBoarding. Each service
 * handler unsubscribes itself when it runs, so later washes don't repeat the step.
 */
using _Game.Scripts.CarWashSystems.CarSpawners;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts;

/// <summary>The step in which the player washes the first car. From then on he may leave.</summary>
public sealed class WashCar() : CarWashTutorialStep(CarWashSaveKeys.WashingLesson)
{
    const float ArrowHeight = 1, FadeSeconds = 0.35f, FollowSeconds = 3, HurryTimeScale = 1.2f;
    const int CameraPriority = 26;

    /// <summary>The first washing bay.</summary>
    public CarWashingService service = null!;

    public BasicCarSpawner carSpawner = null!;

    /// <summary>Hint that lies over the screen while the player washes, and says how it goes.</summary>
    public Template<UiGroup> canvasGroupPrefab = null!;

    BasicCar? _basicCar;
    UiGroup? _hint;
    bool _isWashing;

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        IsCompleted = IsSaved;
        // While the first bay is still locked, the spawner gets to work early; StartTutorial asks
        // the same spawner for its car.
        if (!onboarding.BuyWashingZone.firstCarwashingService.IsUnlocked) carSpawner.SpawnAhead();
    }

    public override void StartTutorial()
    {
        // Stays at 1.2 until OnTaskStarted resets it.
        Pathwalker.timeScale = HurryTimeScale;
        service.OnTaskStarted += OnTaskStarted;
        _basicCar = carSpawner.GetSpawnedCar();
        Onboarding.FollowWithCamera(_basicCar, FollowSeconds, CameraPriority, PointAtMachineZone);
    }

    void PointAtMachineZone()
    {
        // Washing may begin before the camera calls back. OnTaskStarted has then already cleared
        // the arrow and won't do so again.
        if (!_isWashing && !IsCompleted) Arrow.StartTutorialTarget(service.machineZone.Object, ArrowHeight, showWithCamera: false);
    }

    void OnTaskStarted(ICarMapWorkerTask task, ICanCompleteTasks washer)
    {
        service.OnTaskStarted -= OnTaskStarted;
        _isWashing = true;
        if (washer is CarwashPlayerBrain) ShowHint();
        CarWashReports.SendTutorial("machine_took");
        Pathwalker.ResetTimeScale();
        Arrow.FinishForTargetTutorial(service.machineZone.Object);
        service.OnTaskComplete += OnTaskComplete;
        service.basicMachine.onFoamingCompleted += OnFoamingCompleted;
    }

    /// <summary>Shows the hint if the player washes the car himself: hired washers push without being told.</summary>
    void ShowHint()
    {
        _hint = canvasGroupPrefab.Create(Onboarding.Object);
        _hint.FadeTo(1, FadeSeconds).From(0);
    }

    void OnFoamingCompleted()
    {
        service.basicMachine.onFoamingCompleted -= OnFoamingCompleted;
        CarWashReports.SendTutorial("foam_done");
    }

    void OnTaskComplete(ICarMapWorkerTask task)
    {
        service.OnTaskComplete -= OnTaskComplete;
        // There is no hint if a hired washer did the job. Otherwise its object goes only after the
        // fade of 0.35 seconds.
        if (_hint) _hint.FadeTo(0, FadeSeconds).OnComplete(() => Scenes.Destroy(_hint.Object));
        CarWashReports.SendTutorial("wash_done");
        CarWashOnboarding.EndFollowing(_basicCar!);
        Save();
        Complete();
        Onboarding.FinishIntroBoarding();
    }
}
