/*
 * Asks for the car wash scene once and waits until it is active. On the first frame there it
 * creates the watch, tells each service found that its building is loaded and unlocked, and
 * automates the barriers. From that frame on it lets the watch look once per call, and Figures
 * reads the results from it.
 */
using _Game.Scripts;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Opens the car wash with all of its bays at work and looks on.</summary>
sealed class TrafficBot : Bot
{
    TrafficWatch? _watch;
    bool _asked;
    public override IEnumerable<(string Name, float Value)> Figures => _watch is null ? [] :
    [
        ("washed", _watch.Gone(CarService.ServiceType.CarWash)), ("repaired", _watch.Gone(CarService.ServiceType.CarRepair)),
        ("self", _watch.Gone(CarService.ServiceType.AutoCarWash)), ("toilet", _watch.Gone(CarService.ServiceType.Toilet)),
        ("alive", _watch.Alive), ("touches", _watch.Touches), ("longest_stand", _watch.LongestStand),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!GameManager.Instance || !SceneController.Instance || SceneManager.Instance.isSceneChanging) return;
        if (SceneController.activeSceneType != SceneType.Carwash)
        {
            // The old scene can still be active on later calls, so the flag keeps him from asking
            // twice.
            if (!_asked) SceneManager.Instance.ChangeScene(SceneType.Carwash);
            _asked = true;
            return;
        }
        if (_watch is null)
        {
            _watch = new();
            var open = new Open();
            // All bays share one building that reports itself unlocked, so they open without a
            // purchase.
            foreach (var bay in Scenes.FindAll<CarService>()) bay.BuildingLoaded(open);
            foreach (var barrier in Scenes.FindAll<CarBarrier>()) barrier.MakeBarrierAutomated();
        }
        _watch.Look();
    }

    sealed class Open : IBuilding
    {
        public bool IsUnlocked => true;
        public bool IsAvailable => true;
        public WiredEvent OnUnlocked { get; } = new();
        public SceneObject LockedTransform => null!;
        public string BuildingKey => "";
        /// <summary>
        /// Both events are the same object, and nothing in this class raises it.
        /// </summary>
        public WiredEvent onSetAvailable => OnUnlocked;
        public void MakeBuildingAvailableWithCamera() { }
        public void InvokeBuildingUnlocked() { }
    }
}
