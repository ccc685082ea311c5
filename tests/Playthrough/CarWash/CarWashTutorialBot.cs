/*
 * Lets the tutorial arrow lead the player and steps in only when there has been neither an arrow
 * nor washing for a while. It then closes the staff window if that is open, or else unlocks the
 * next building in the list, which may bring the next arrow.
 */
namespace Quenvar.Playthrough;

/// <summary>Follows the arrows of the car wash through all its tutorials. What comes between them is bought for it.</summary>
sealed class CarWashTutorialBot : Bot
{
    const float ReadSeconds = 3;

    static readonly BuildingItem[] BuildingsToBuy =
        [Buildings.CarWashingService2, Buildings.CarRepairSection, Buildings.AutoWashingSection, Buildings.ToiletSection];

    readonly PathGuide _guide = new();
    double _lastLedTime;
    int _bought;

    public override IEnumerable<(string Name, float Value)> Figures
    {
        get
        {
            var tutorial = Scenes.FindFirst<CarWashOnboarding>()!;
            ICarWashTutorial[] steps =
            [
                tutorial.collectMoney, tutorial.buyWashingZone, tutorial.carWashBarrierTutorial, tutorial.washCar, tutorial.repairSectionBarrier,
                tutorial.paintCarTutorial, tutorial.hireRepairWorker, tutorial.toiletPaperTutorial,
            ];
            return steps.Select(step => (step.GetType().Name, step.IsCompleted ? 1f : 0));
        }
    }

    /// <summary>Does what the arrow says; false if there is none.</summary>
    public static bool FollowArrow(PlayerHands hands, PathGuide guide)
    {
        // Washing comes before the arrow: Space stays held and the player stands still until it
        // ends, then the key is let go.
        bool isWashing = SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>().IsWashing;
        hands.Hold(Key.Space, isWashing);
        if (isWashing) return true;
        var target = Scenes.FindFirst<CarWashOnboarding>()!.TutorialArrow.Target;
        if (!target) return false;
        guide.Lead(hands, target!.Position);
        return true;
    }

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!Enter(SceneType.Carwash)) return;
        if (FollowArrow(hands, _guide)) _lastLedTime = Clock.GameTime;
        // If the last arrow was seen at 100 seconds, nothing is done before 103; setting the time
        // again spaces out the following actions likewise.
        if (Clock.GameTime < _lastLedTime + ReadSeconds) return;
        _lastLedTime = Clock.GameTime;
        var window = CarWashSceneController.Current.CarWashWorkerManager.CarWashHrPopup;
        if (window.canvasGroup.Object.Active) hands.Tap(window.closeButton.Rect.ScreenCentre);
        else if (_bought < BuildingsToBuy.Length) CurrentScene.Unlock(BuildingsToBuy[_bought]);
        else return;
        // The index moves on only while the staff window is shut; if it is open, the same building
        // is up next time.
        if (!window.canvasGroup.Object.Active) _bought++;
    }
}
