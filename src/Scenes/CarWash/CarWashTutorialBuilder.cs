/*
 * Gives each step of the car wash tutorial the objects it watches or points at. Add creates one
 * CarWashOnboarding and fills its steps from the service handlers, the spawners, the hiring window
 * and searches through the yard. Sections, bays, barriers and the player's hands must therefore
 * exist before it is called; only the hire row is looked up later.
 */
using _Game.Scripts.CarWashSystems.CarSpawners;
using _Game.Scripts.CarWashSystems.Sections;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace Quenvar.SceneBuilders;

/// <summary>Connects the tutorial of the car wash with what happens in the yard.</summary>
static class CarWashTutorialBuilder
{
    /// <summary>Says what to do on a washing machine, which nobody can leave before the car is clean.</summary>
    static readonly Template<UiGroup> WashHint = GuideProps.MakeHint("Hold the mouse button or space", 620);

    /// <summary>Adds the tutorial, once the whole yard stands.</summary>
    public static void Add(SceneObject yard, CarServiceManager services, CarSpawnManager spawners, CarWashHrPopup hiringWindow) =>
        Scenes.Create("Tutorial", yard, made => made.Add<CarWashOnboarding>(it =>
        {
            it.arrow.arrows.verticalArrow = GuideProps.AddPointer(made);
            it.arrow.arrows.horizontalArrow = BusinessBuilder.Shared.arrowLooker;
            it.arrow.cam = CameraBuilder.AddCamera(made);
            it.tutorialCam = CameraBuilder.AddCamera(made);
            it.cameras = BusinessBuilder.Shared.cameraHandler;
            var washing = services.carWashingServiceHandler;
            // Creates the first money itself instead of looking for it. Its type keeps it out of
            // the list that FindEarnings makes in CarWashScene.
            it.collectMoney.carwashMoneyPrize = CarWashBayProps.AddMoney<CarwashMoneyPrize>(yard, CarWashPlan.FirstMoneyPlace, "");
            it.buyWashingZone.firstCarwashingService = yard.FindBuilding<Building>(Buildings.CarWashingService1);
            it.carWashBarrierTutorial.carBarrier = washing.serviceBarrier!;
            // Takes the first bay of the handler, so the order of carServices matters, and an
            // empty array would throw here.
            it.washCar.service = washing.carServices[0];
            it.washCar.carSpawner = spawners.basicCarSpawner;
            it.washCar.canvasGroupPrefab = WashHint;
            var repair = services.carRepairServiceHandler;
            it.repairSectionBarrier.carBarrier = repair.serviceBarrier!;
            it.repairSectionBarrier.firstCarRepairService = repair.carServices[0];
            it.repairSectionBarrier.carRepairSection = yard.FindInChildren<CarRepairSection>(includesInactive: true)!;
            it.paintCarTutorial.service = repair.carServices[0];
            it.paintCarTutorial.carSpawner = spawners.repairCarSpawner;
            it.paintCarTutorial.repairService2 = yard.FindBuilding<Building>(Buildings.CarRepairService2);
            it.hireRepairWorker.hiringWindow = hiringWindow;
            it.hireRepairWorker.fakeLockPrefab = CarWashSaleRowBuilder.Lock;
            // Finds the row by the part its worker needs, not by position, so rows may be
            // reordered. First throws if no worker needs the repair section.
            yard.Scene.WhenBuilt(() => it.hireRepairWorker.repairWorkerHireRect =
                hiringWindow.hireHandlers.First(static row => row.workerContainer.neededPart == Buildings.CarRepairSection).Find<CarwashUpgradeRect>()!);
            it.toiletPaperTutorial.toiletSection = yard.FindInChildren<ToiletSection>(includesInactive: true)!;
            it.toiletPaperTutorial.toiletPaperGenerator = yard.FindInChildren<ToiletPaperGenerator>(includesInactive: true)!;
            it.toiletPaperTutorial.hands = CarWashPlayerBuilder.Player.FindInChildren<CarWashPlayerStacker>(includesInactive: true)!;
            // Copies the toilets as they are now; ones added to the section later would not reach
            // the tutorial.
            it.toiletPaperTutorial.toilets = [.. it.toiletPaperTutorial.toiletSection.toilets];
            // The first wash has a hint of its own.
            var player = CarWashPlayerBuilder.Player;
            // The condition is asked again whenever the hint checks it. It holds only after the
            // onboarding, while the player washes without using the tool, so this hint and the one
            // of the first wash do not overlap.
            GuideProps.AddIdleHint(made, WashHint, delay: 1.5f, () => it.isOnboardingDone && !Input.IsUsingTool && player.IsWashing);
        }));
}
