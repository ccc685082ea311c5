using _Game.Scripts.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Connects the tutorial of the first carpet with what happens in the shop.</summary>
static class CarpetTutorialBuilder
{
    /// <summary>Shift of the arrow at the pick-up counter, which would hang higher than the others, as if it meant the price behind it.</summary>
    static readonly Vector3 PickUpArrowShift = new(0, -1.7f, 0);

    /// <param name="shop">The carpet shop, with the stands of its machines.</param>
    /// <param name="station">The station on which the first carpet is washed.</param>
    /// <param name="checkout">The counter where it comes in.</param>
    /// <param name="pickUp">The counter where it leaves.</param>
    /// <param name="firstMoney">The money that pays for the station.</param>
    /// <param name="customers">Sends the customers.</param>
    public static CarpetTutorial Add(
        SceneObject shop, CarpetArea station, CarpetCheckout checkout, CarpetPickUp pickUp, StartingMoney firstMoney,
        CarpetCustomerController customers) =>
        Scenes.Create("Tutorial", shop, made =>
        {
            GuideProps.AddLoadGuide(shop, CarpetPlayerBuilder.Player);
            var stands = shop.FindAllInChildren<CarpetCleanerZone>(includesInactive: true);
            var tutorial = made.Add<CarpetTutorial>(it =>
            {
                it.tutorialArrowController = GuideProps.AddArrowController(made);
                it.firstMoney = firstMoney;
                it.carpetCustomerController = customers;
                it.foamerMachineZone = stands.Find(stand => stand.carpetCleaningMachineType == CarpetCleaningMachineType.FoamerMachine)!;
                it.waterCleanerZone = stands.Find(stand => stand.carpetCleaningMachineType == CarpetCleaningMachineType.WaterCleanerMachine)!;
                it.firstCarpetArea = station.dropZone!.Object;
                it.firstCarpetAreaDup = MarkRest(it);
                it.firstCarpetAreaDup2 = MarkRest(it);
                it.firstCarpetAreaDup3 = Mark(station.Position);
                it.firstCarpetAreaStorageSlot = station.outputStorage.slots[0];
                it.checkoutSnapZone = checkout.scalerZone.Object;
                it.checkoutOutputstorage = checkout.checkOutInputStorage.checkOutOutputStorage.trigger!.Object;
                it.carpetPickUp = Mark(pickUp.checkOutInputStorage.trigger!.Position + PickUpArrowShift);
                it.carpetPickUpMoney = pickUp.currencyStorage.Object;
            });
            firstMoney.onFirstMoneyTaken.Add(tutorial.OnFirstMoneyTaken);
            ConnectSteps(tutorial, station, checkout.checkOutInputStorage, pickUp);
            return tutorial;

            SceneObject MarkRest(CarpetTutorial tutorial) => Mark(station.Position).Add<WorkLeftMark>(it =>
            {
                it.cloth = station.cloth;
                it.tutorial = tutorial;
            }).Object;

            SceneObject Mark(Vector3 place) => made.AddEmpty("Goal", place - made.Position);
        });

    /// <summary>Tells the tutorial what the player does, in the order in which he learns it.</summary>
    static void ConnectSteps(CarpetTutorial tutorial, CarpetArea station, CheckOutInputStorage counter, CarpetPickUp pickUp)
    {
        station.onUnlocked.Add(() => tutorial.OnFirstCarpetAreaUnlocked(station));
        counter.onAddItem.Add(_ => tutorial.OnFirstCustomerServed());
        counter.checkOutOutputStorage.onTakeItem.Add(_ => tutorial.OnFirstCarpetTaken());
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
    }
}
