/*
 * Picks what to do each frame from the active scene: laundry, carpet shop, town or car wash. The
 * carpet shop and the town share one timer, which spaces out the steps. Once the tutorial is done
 * on the first visit, he taps the scene change button; in town the house is then already unlocked,
 * so he walks in again, and the second visit doesn't end that way.
 */
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

namespace Quenvar.Playthrough;

/// <summary>
/// Buys the carpet shop's third station, follows the hand to town, buys the car wash there, goes in and follows the arrows to the first washed
/// car. Then it leaves and comes back.
/// </summary>
sealed class WayToCarWashBot : Bot
{
    const float PauseSeconds = 3;

    static readonly BuildingItem[] BuildingsToBuy = [Buildings.CarpetArea1, Buildings.CarpetArea2, Buildings.UpgradeRoom, Buildings.VipArea];

    readonly PathGuide _guide = new();
    double _nextStepTime;
    double _arrivalTime;
    int _bought;
    bool _hasLeftLaundry;

    /// <summary>Seconds from the arrival to the first washed car.</summary>
    public float SecondsToFirstWash { get; private set; }

    public int Visits { get; private set; }

    public override IEnumerable<(string Name, float Value)> Figures => [("visits", Visits), ("first_wash_seconds", SecondsToFirstWash)];

    public override void Play(PlayerHands hands)
    {
        // Lets go of stick and Space before any early return, so that last frame's input doesn't
        // carry on.
        hands.Stick = default;
        hands.Hold(Key.Space, held: false);
        if (!CanPlay) return;
        // Zero means that he is not in the car wash, so the next frame there counts as a new
        // visit.
        if (SceneController.activeSceneType == SceneType.Carwash) WashCars(hands);
        else _arrivalTime = 0;
        if (SceneController.activeSceneType == SceneType.Laundry) GoToCarpets();
        else if (SceneController.activeSceneType == SceneType.Carpet) BuyStations(hands);
        else if (SceneController.activeSceneType == SceneType.SceneSelection) BuyHouse(hands);
    }

    void GoToCarpets()
    {
        if (_hasLeftLaundry) return;
        _hasLeftLaundry = true;
        LaundryLesson.Remember();
        SceneManager.Instance.ChangeScene(SceneType.Carpet);
    }

    void BuyStations(PlayerHands hands)
    {
        if (Clock.GameTime < _nextStepTime) return;
        _nextStepTime = Clock.GameTime + PauseSeconds;
        if (_bought == 0)
        {
            // Happens only at the first step, and brings in exactly the price of the house he buys
            // later in town.
            IdleInventory.EarnMoney(Buildings.CarWashHouse.cost.amount, Currencies.CarpetMoney);
            GlobalButtonController.Instance.SceneChangeButton.activityHandler.Clear(); // its tutorial is over by then
        }
        if (_bought < BuildingsToBuy.Length) CurrentScene.Unlock(BuildingsToBuy[_bought]);
        else if (GlobalButtonController.Instance.SceneChangeButton.miniMapSelectionOnboarding.onboardingHand.Object.Active)
            hands.Tap(nameof(SceneChangeButton));
        // Stops at the array's length: steps one to four unlock a building each, and from the
        // fifth on he only checks for the hand, every three seconds.
        _bought = Math.Min(_bought + 1, BuildingsToBuy.Length);
    }

    void BuyHouse(PlayerHands hands)
    {
        var house = Scenes.FindFirst<CarwashBuilding>()!;
        // Pushed ahead as long as the house is locked, so he waits three seconds after the
        // purchase before he walks to the entrance.
        if (!house.IsUnlocked) _nextStepTime = Clock.GameTime + PauseSeconds;
        if (!house.IsUnlocked && house.PaymentZone.Object.IsActiveInScene) _guide.Lead(hands, house.PaymentZone.Position);
        else if (house.IsUnlocked && Clock.GameTime > _nextStepTime)
            _guide.Lead(hands, Scenes.FindFirst<CarwashSceneChangeRoom>()!._waitZone.Position);
    }

    void WashCars(PlayerHands hands)
    {
        if (_arrivalTime == 0)
        {
            _arrivalTime = Clock.GameTime;
            Visits++;
        }
        var tutorial = Scenes.FindFirst<CarWashOnboarding>()!;
        if (CarWashTutorialBot.FollowArrow(hands, _guide)) return;
        if (tutorial.isOnboardingDone && Visits == 1)
        {
            // Zero means not yet measured, so later frames of this visit leave the first result
            // alone.
            if (SecondsToFirstWash == 0) SecondsToFirstWash = (float)(Clock.GameTime - _arrivalTime);
            if (!hands.IsTapping) hands.Tap(nameof(SceneChangeButton));
        }
    }
}
