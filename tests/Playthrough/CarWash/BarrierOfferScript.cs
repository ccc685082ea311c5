using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Lets somebody come to a barrier who would like to open it, after one more car, and hires him for an ad.</summary>
static class BarrierOfferScript
{
    const float Pause = 2;

    public static ScriptBot Create() => new(Pause,
        GoTo(SceneType.Carwash), LookOn, LookOn, _ =>
        {
            CurrentScene.Unlock(Buildings.CarWashingService1);
            LaundryRemoteConfig.Current.carWashBarrierSpawnThreshold = 1;
            GameManager.Instance.playerMovement.agent.PlaceAt(Barrier.carBarrierZone.Position);
        },
        LookOn, LookOn, LookOn, LookOn, LookOn, LookOn, LookOn,
        _ => GameManager.Instance.playerMovement.WalkTo(Barrier.barrierWorkerOfferZone.Position), LookOn,
        hands => hands.Tap(Barrier.barrierWorkerOfferZone.hireableWorkerPopup.offerButtons.rewardedButton.Rect.ScreenCentre),
        LookOn, LookOn, LookOn, LookOn);

    static CarBarrier Barrier => Scenes.FindAll<CarBarrier>().Find(barrier => barrier.uniqueID == "wash_barrier")!;
}
