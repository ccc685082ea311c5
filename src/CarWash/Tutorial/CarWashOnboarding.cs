using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.RoadSystem;

namespace _Game.Scripts;

/// <summary>
/// Leads a new player to his first washed car, and later through his first repair and the first rolls of paper. Created after all else in the
/// scene. Until the first car is washed nobody can leave: without money there would be nothing to come back to.
/// </summary>
[HookOrder(100)]
public sealed class CarWashOnboarding : Component, IUniqueKeyContainer
{
    public readonly TutorialArrow arrow = new();

    /// <summary>Camera that goes along with cars.</summary>
    public CameraShot tutorialCam = null!;

    public CameraHandler cameras = null!;

    public readonly CollectMoney collectMoney = new();
    public readonly BuyWashingZone buyWashingZone = new();
    public readonly CarWashBarrierTutorial carWashBarrierTutorial = new();
    public readonly WashCar washCar = new();
    public readonly RepairSectionBarrierTutorial repairSectionBarrier = new();
    public readonly PaintCarTutorial paintCarTutorial = new();
    public readonly HireRepairWorker hireRepairWorker = new();
    public readonly ToiletPaperTutorial toiletPaperTutorial = new();

    /// <summary>Whether the first car was washed, now or on an earlier visit.</summary>
    public bool isOnboardingDone;

    public string UniqueID => "carwash_intro_boarding";
    public TutorialArrow TutorialArrow => arrow;
    public BuyWashingZone BuyWashingZone => buyWashingZone;
    public WashCar WashCar => washCar;
    public PaintCarTutorial PaintCarTutorial => paintCarTutorial;
    public HireRepairWorker HireRepairWorker => hireRepairWorker;
    public CarWashBarrierTutorial CarWashBarrierTutorial => carWashBarrierTutorial;

    SavedValue<bool> SavedEnd => new(UniqueID, false);

    public void FinishIntroBoarding()
    {
        isOnboardingDone = true;
        SavedEnd.SaveWithWallet(true);
        ReleaseSceneChangeButton();
    }

    /// <summary>Ends the whole tutorial at once, for a player who knows it all.</summary>
    public void SkipIntroBoarding()
    {
        FinishIntroBoarding();
        ICarWashTutorial[] steps =
            [collectMoney, buyWashingZone, carWashBarrierTutorial, repairSectionBarrier, paintCarTutorial, hireRepairWorker, toiletPaperTutorial];
        foreach (var step in steps) step.IsCompleted = true;
        if (arrow.Target) arrow.FinishForTargetTutorial(arrow.Target);
    }

    /// <summary>Lets the camera go along with a car for a while, without smoke from its tires, and then points at where it is wanted.</summary>
    internal void FollowWithCamera(Car car, float seconds, int priority, Action onArrived)
    {
        car.CarFXHandler.isTireTrailsActive = false;
        tutorialCam.Follow = car.Object;
        cameras.ShowObject(tutorialCam, seconds, priority, onCameraBlendComplete: onArrived);
    }

    /// <summary>Lets the tires of a car that the camera has followed smoke again.</summary>
    internal static void EndFollowing(Car car) => car.CarFXHandler.isTireTrailsActive = true;

    protected override void OnCreate()
    {
        isOnboardingDone = SavedEnd.Load();
        if (!isOnboardingDone) GlobalButtonController.Instance.SceneChangeButton.activityHandler.SetDisabled(InstanceId);
        arrow.ResolveDependencies(this);
        // The way to the first washed car begins before the other steps, which may start by themselves, too: the arrow goes to whoever asks first.
        carWashBarrierTutorial.ResolveDependencies(this);
        collectMoney.ResolveDependencies(this);
        buyWashingZone.ResolveDependencies(this);
        washCar.ResolveDependencies(this);
        collectMoney.StartTutorial();

        toiletPaperTutorial.ResolveDependencies(this);
        repairSectionBarrier.ResolveDependencies(this);
        paintCarTutorial.ResolveDependencies(this);
        hireRepairWorker.ResolveDependencies(this);
    }

    protected override void OnDestroy()
    {
        Pathwalker.ResetTimeScale();
        ReleaseSceneChangeButton();
    }

    void ReleaseSceneChangeButton()
    {
        GlobalButtonController.Instance.SceneChangeButton.activityHandler.SetEnabled(InstanceId);
    }
}
