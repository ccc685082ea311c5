using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace Quenvar.Playthrough;

/// <summary>Lets somebody come to a barrier who would like to open it, after one more car, and hires him for a card.</summary>
static class OfferTour
{
    const float Pause = 2;

    public static Bot Create() => new ScriptBot(Pause,
        _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { }, _ => { }, _ =>
        {
            PresentScene.Unlock(Buildings.CarWashingService1);
            GameManager.configs.carWashBarrierSpawnThreshold = 1;
            StandAt(Barrier.carBarrierZone);
        },
        _ => { }, _ => { }, _ => { }, _ => { }, _ => { }, _ => { }, _ => { }, _ => StandAt(Barrier.barrierWorkerOfferZone), _ => { },
        hands => hands.Tap(Barrier.barrierWorkerOfferZone.hireableWorkerPopup.payment.rewardedButton.Rect.ScreenCentre),
        _ => { }, _ => { }, _ => { }, _ => { });

    static CarBarrier Barrier => Scenes.FindAll<CarBarrier>().Find(barrier => barrier.uniqueID == "wash_barrier")!;

    static void StandAt(Component place) => PlayerMovement.Current.agent.PlaceAt(place.Position);
}
