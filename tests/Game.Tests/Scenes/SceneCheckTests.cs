/*
 * Puts faulty things into the laundry and checks that the scene check names them. Each expected
 * error is announced with ExpectError before the step that reports it, which is either a direct
 * call of SceneCheck.Run or the arrival in the laundry. The last test goes the other way: it
 * visits the businesses and looks for rows of the building table that no scene contains.
 */
namespace Quenvar.Tests;

public sealed class SceneCheckTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void A_machine_that_can_never_work_is_reported_with_all_its_faults()
    {
        Enter();
        var laundry = Scenes.FindFirst<LaundrySceneController>()!.Object.Parent!;
        // The row is wrong in several ways at once: its cost has a currency but no amount, and it
        // turns diamonds into tickets, which no worker carries.
        var item = new BuildingItem
        {
            id = "steamer", requires = [Buildings.SecondRail], cost = new() { costType = CostType.Currency, currency = Currencies.Money },
            craftItem = new() { resourceCurrency = Currencies.Diamond, yieldCurrency = Currencies.Ticket },
        };
        var steamer = TableMachineProps.AddWasher(item, new(30, 0, 0), zonePlace: new(0, 0, 2), parent: laundry);
        steamer.inputStorage.RefuseCustomers();
        steamer.outputStorage.RefuseCustomers();
        // The bench gets the steamer's own position and blocks the ground there, so the two stand
        // in each other.
        laundry.PutAt(FurnitureModels.Bench, steamer.Object.LocalPosition).BlockGround(1, 1);
        // Each text is only a part of the message expected. They are all announced before the
        // check runs.
        foreach (string fault in new[]
        {
            "stands outside the house", "has no price", "is bought outside", "leaves its buyer",
            "never gets any diamond", "makes ticket, which nobody takes", "whose row names no template",
            "takes diamond, which no worker carries", "makes ticket, which no worker carries",
            "Input of steamer can't be reached", "Output of steamer can't be reached", "has no name",
            "stand in each other",
        }) World.ExpectError(fault);
        SceneCheck.Run(laundry, Businesses.Laundry);
    }

    [Fact]
    public void A_sign_where_somebody_works_is_reported()
    {
        Enter();
        var laundry = Scenes.FindFirst<LaundrySceneController>()!.Object.Parent!;
        // The place where the first washing machine hands out its goods. Its position is in world
        // space, so it is converted to the laundry's space for the sign's parent.
        var table = ((Machine)CurrentScene.Find(Buildings.FirstWashingMachine)).outputStorage.trigger!.Object;
        ZoneProps.AddOpenerZone(laundry.AddEmpty("Kiosk", laundry.ToLocal(table.Position)), "Ice cream", Icons.Star);
        World.ExpectError("The sign Ice cream");
        SceneCheck.Run(laundry, Businesses.Laundry);
    }

    /// <summary>What is offered stands behind its sign, and would hide what lies there.</summary>
    [Theory, InlineData(0), InlineData(1.5f)]
    public void An_offer_that_comes_upon_a_sign_is_reported(float distanceBehind)
    {
        Enter();
        var laundry = Scenes.FindFirst<LaundrySceneController>()!.Object.Parent!;
        // With 0 the sign stands right on the offer's place, with 1.5 that far behind it. Both
        // have to be reported.
        var place = LaundryPlan.OfferPlaces[0].Place + new Vector3(0, 0, distanceBehind);
        ZoneProps.AddOpenerZone(laundry.AddEmpty("Kiosk", place), "Ice cream", Icons.Star, size: new(1.3f, 0.5f));
        World.ExpectError("is in the way of laundry / Kiosk");
        SceneCheck.Run(laundry, Businesses.Laundry);
    }

    [Fact]
    public void An_offer_that_hides_furniture_is_reported()
    {
        Enter();
        var laundry = Scenes.FindFirst<LaundrySceneController>()!.Object.Parent!;
        // The bench goes where the offered thing itself would stand, which is the offer's place
        // plus StandPlace.
        laundry.PutAt(FurnitureModels.Bench, LaundryPlan.OfferPlaces[0].Place + RewardOfferProps.StandPlace).BlockGround(1, 1);
        World.ExpectError("stands in furniture or hides it");
        SceneCheck.Run(laundry, Businesses.Laundry);
    }

    [Fact]
    public void An_offer_without_a_ticket_price_is_reported()
    {
        Start();
        WaitForConfiguration();
        // Taken out after the configuration has come and before the laundry is entered. The error
        // is expected on arrival, without a call of the check.
        LaundryRemoteConfig.Current.rewardedTicketCosts.Remove(RewardedPopupKeys.Magnet);
        World.ExpectError("no price for magnet");
        Arrive();
    }

    [Fact]
    public void Every_building_that_has_a_row_stands_somewhere()
    {
        Enter();
        // The set shrinks with every business visited, and what is left at the end stands nowhere.
        var missing = Buildings.All.ToHashSet();
        missing.Remove(Buildings.CarWashHouse); // sold by a sign of its own
        foreach (var business in Businesses.All)
        {
            if (SceneController.activeSceneType != business.Type) Visit(business.Type);
            // Inactive buildings count as well, so nothing has to be bought to be found.
            missing.ExceptWith(Scenes.FindAll<Building>(includesInactive: true).Select(building => building.buildingItem));
        }
        Assert.Empty(missing);
    }
}
