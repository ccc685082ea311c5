namespace Quenvar.SceneBuilders;

/// <summary>Connects the tutorial of the first pair of shoes with what happens in the shoe room.</summary>
static class ShoeTutorialBuilder
{
    /// <summary>Adds the tutorial. It stands outside the shoe room: others ask for it before the room is bought.</summary>
    public static void Add(SceneObject laundry, ShoeRoomParts shoeRoom)
    {
        var (machine, desk) = (shoeRoom.FirstMachine, shoeRoom.Desk);
        var shelf = shoeRoom.Shelf.inputStorage.checkOutOutputStorage;
        Scenes.Create("Shoe lesson", laundry, made =>
        {
            var tutorial = made.Add<ShoeTutorial>(it =>
            {
                it.tutorialArrowController = GuideProps.AddArrowController(made, GuideProps.AddPointer(made));
                it.shoeMachine = machine;
                it.customerRoad = shoeRoom.Road;
                it.checkoutFirstSlot = shelf.Object;
                it.shoeMachineTarget = machine.inputStorage.Object;
                it.shoeMachineOutput = machine.outputStorage.Object;
                it.checkoutInputTransform = desk.checkOutInputStorage.Object;
                it.currencyStorage = desk.currencyStorage.Object;
            });
            EventListenerProps.Listen(made, IdleInventory.Instance.events.onBuildingUnlock, tutorial.PointCheckout);
            shelf.onTakeItem.Add(_ => tutorial.PointShoeMachine());
            machine.outputStorage.onTakeItem.Add(_ => tutorial.FinishShoeMachineOutputTutorial());
            desk.checkOutInputStorage.onAddItem.Add(_ => tutorial.FinishCheckoutInputTutorial());
            desk.currencyStorage.onTakeItem.Add(_ => tutorial.FinishTutorial());
        });
    }
}
