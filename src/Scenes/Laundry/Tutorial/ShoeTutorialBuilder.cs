namespace Quenvar.SceneBuilders;

/// <summary>Connects the tutorial of the first pair of shoes with what happens in the shoe room.</summary>
static class ShoeTutorialBuilder
{
    /// <summary>
    /// Place of the arrow, seen from where one stands and on top of what the tutorial adds: further back, or it would cover the player at a machine
    /// and hang over the counters that he has to go behind.
    /// </summary>
    static readonly Vector3 ArrowShift = new(0, 0.8f, 0.9f);

    /// <summary>Adds the tutorial. It stands outside the shoe room: others ask for it before the room is bought.</summary>
    public static void Add(SceneObject laundry, ShoeRoomParts shoeRoom)
    {
        var (machine, desk) = (shoeRoom.FirstMachine, shoeRoom.Desk);
        var shelf = shoeRoom.Shelf.inputStorage.checkOutOutputStorage;
        Scenes.Create("Shoe lesson", laundry, made =>
        {
            var arrow = GuideProps.AddArrow(made, default);
            arrow.Find<ArrowPositionAdjusterByCamera>()!.visibleVec = ArrowShift;
            var arrows = GuideProps.AddArrowController(made, arrow);
            var tutorial = made.Add<ShoeTutorial>(it =>
            {
                it.tutorialArrowController = arrows;
                it.shoeMachine = machine;
                it.customerRoad = shoeRoom.Road;
                it.checkoutFirstSlot = FindStandingPlace(shelf);
                it.shoeMachineTarget = FindStandingPlace(machine.inputStorage);
                it.shoeMachineOutput = FindStandingPlace(machine.outputStorage);
                it.checkoutInputTransform = FindStandingPlace(desk.checkOutInputStorage);
                it.currencyStorage = desk.currencyStorage.Object;
            });
            EventListenerProps.Listen(made, IdleInventory.Instance.events.onBuildingUnlock, tutorial.PointCheckout);
            shelf.onTakeItem.Add(_ => tutorial.PointShoeMachine());
            machine.outputStorage.onTakeItem.Add(_ => tutorial.FinishShoeMachineOutputTutorial());
            desk.checkOutInputStorage.onAddItem.Add(_ => tutorial.FinishCheckoutInputTutorial());
            desk.currencyStorage.onTakeItem.Add(_ => tutorial.FinishTutorial());
        });
    }

    /// <summary>Where one stands to deal with a storage.</summary>
    static SceneObject FindStandingPlace(Storage storage) => storage.trigger!.Object;
}
