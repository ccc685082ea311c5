using _Game.Scripts.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Connects the tutorial of the first carpet with what happens in the shop.</summary>
static class CarpetTutorialBuilder
{
    /// <summary>
    /// Where the arrow points, seen from a station. It hides what is behind it, and so leaves the bar free that shows how much is done.
    /// </summary>
    static readonly Vector3 StationArrowShift = new(1.9f, -0.6f, 0);

    /// <summary>Shift of the arrow at the pick-up counter, which would hang higher than the others, as if it meant the price behind it.</summary>
    static readonly Vector3 PickUpArrowShift = new(0, -1.7f, 0);

    /// <summary>Adds the tutorial, once the whole hall stands.</summary>
    public static CarpetTutorial Add(SceneObject shop, StartingMoney firstMoney, CarpetCustomerController customers) =>
        Scenes.Create("Tutorial", shop, made =>
        {
            var station = shop.FindBuilding<CarpetArea>(Buildings.CarpetArea1);
            var checkout = shop.FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout);
            var pickUp = shop.FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp);
            var tutorial = made.Add<CarpetTutorial>(it =>
            {
                it.tutorialArrowController = GuideProps.AddArrowController(made);
                it.firstMoney = firstMoney;
                it.carpetCustomerController = customers;
                var stands = shop.FindAllInChildren<CarpetCleanerZone>(includesInactive: true);
                it.foamerMachineZone = stands.Find(stand => stand.carpetCleaningMachineType == CarpetCleaningMachineType.FoamerMachine)!;
                it.waterCleanerZone = stands.Find(stand => stand.carpetCleaningMachineType == CarpetCleaningMachineType.WaterCleanerMachine)!;
                it.firstCarpetArea = station.dropZone!.Object;
                it.firstCarpetAreaDup = Mark(station.Position + StationArrowShift);
                it.firstCarpetAreaDup2 = Mark(station.Position + StationArrowShift);
                it.firstCarpetAreaDup3 = Mark(station.Position);
                it.firstCarpetAreaStorageSlot = station.outputStorage.slots[0];
                it.checkoutSnapZone = checkout.scalerZone.Object;
                it.checkoutOutputstorage = checkout.checkOutInputStorage.checkOutOutputStorage.trigger!.Object;
                it.carpetPickUp = Mark(pickUp.checkOutInputStorage.trigger!.Position + PickUpArrowShift);
                it.carpetPickUpMoney = pickUp.currencyStorage.Object;
            });
            firstMoney.onFirstMoneyTaken.Add(tutorial.OnFirstMoneyTaken);
            station.onUnlocked.Add(() => tutorial.OnFirstCarpetAreaUnlocked(station));
            checkout.checkOutInputStorage.onAddItem.Add(_ => tutorial.OnFirstCustomerServed());
            checkout.checkOutInputStorage.checkOutOutputStorage.onTakeItem.Add(_ => tutorial.OnFirstCarpetTaken());
            tutorial.foamerMachineZone.onChanged += tutorial.OnFoamerMachineTaken;
            tutorial.waterCleanerZone.onChanged += tutorial.OnWaterCleanerTaken;
            station.inputStorage.onAddItem.Add(_ => tutorial.OnFirstCarpetAreaFilled());
            station.onFoamed += tutorial.OnFoamingFinished;
            station.onHasCarpetStateChanged += () =>
            {
                if (!station.hasCarpet) tutorial.OnCarpetWaterCleaningCompleted();
            };
            station.outputStorage.onTakeItem.Add(_ => tutorial.OnCleanCarpetTakenFromCarpetArea());
            pickUp.checkOutInputStorage.checkOutOutputStorage.onTakeItem.Add(_ => tutorial.OnCleanCarpetPickedUpByCustomer());
            pickUp.currencyStorage.onTakeItem.Add(_ => tutorial.OnCarpetPickUpMoneyTaken());
            return tutorial;

            SceneObject Mark(Vector3 place) => made.AddEmpty("Goal", place - made.Position);
        });
}
