/*
 * Checks how the player gets about in town, and what the town offers depending on purchases, map
 * progress and configuration. Movement tests set his position and the stick directly and judge
 * where he ends up. The others prepare the state before the town is entered, or leave through the
 * laundry and come back, so that the town takes it up. EnterWith does this for the car wash, whose
 * payment zone Sign looks up even while it is inactive.
 */
using _Game.Scripts.BuildingSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;

namespace Quenvar.Tests;

/// <summary>Ways through the town between the businesses.</summary>
public sealed class TownTests() : BusinessRun(SceneType.SceneSelection)
{
    /// <summary>Where the way into the car wash is paid.</summary>
    static PaymentZone Sign => Scenes.FindFirst<CarwashBuilding>(includesInactive: true)!.paymentZone;

    [Theory]
    [InlineData(5, -1)]
    [InlineData(-6, 1)]
    public void Whoever_misses_the_bridge_by_a_step_is_led_onto_it(float startZ, float direction)
    {
        Enter();
        // Tries both sides of the bridge, each at two distances from its middle, in one town; each
        // round puts him back at the start.
        foreach (float aside in new[] { -2.4f, -2, 2, 2.4f })
        {
            GameManager.Instance.playerMovement.Position = Businesses.Town.Origin + new Vector3(aside, 0, startZ);
            World.Stick = new(0, direction);
            World.Run(2.5f); // longer than the bridge is
            World.Stick = default;
            // Multiplying by the direction lets one check serve both shores: the result is
            // positive only when he has passed zero in the direction he walks.
            float reached = GameManager.Instance.playerMovement.Position.Z * direction;
            Assert.True(reached > 0, $"Stands at {GameManager.Instance.playerMovement.Position}, having begun at {aside}.");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void The_bridge_stops_nobody_who_walks_along_the_shore(float direction)
    {
        Enter();
        var player = GameManager.Instance.playerMovement.Object;
        // He starts six units behind the middle, seen in the direction he walks. Walking to the
        // right he begins at -6 and must end above 0, and the other way round it is mirrored.
        player.Position = Businesses.Town.Origin + new Vector3(-direction * 6, 0, 3.1f);
        World.Stick = new(direction, 0);
        World.Run(1.2f); // enough to get past it
        World.Stick = default;
        Assert.True((player.Position - Businesses.Town.Origin).X * direction > 0, $"Stands at {player.Position}.");
    }

    [Fact]
    public void Whoever_owns_a_later_part_of_the_carpet_shop_has_all_that_leads_there()
    {
        Start();
        WaitForGame();
        // Only the later parts are entered as bought. The house and the rooms before them must be
        // unlocked by the game itself, as the checks below demand.
        foreach (var item in new[] { Buildings.CarpetArea2, Buildings.CouchRoom })
            IdleInventory.persistentBuildings[item.id] = new(available: true, unlocked: true, item);
        Arrive();
        Assert.True(CurrentScene.Find(Buildings.CarpetHouse).IsUnlocked);
        Visit(SceneType.Carpet);
        World.Run(0.5f); // by then rooms that still had to be bought would be shown to him
        Assert.All([Buildings.BugRoom, Buildings.RepairRoom, Buildings.CarpetSelfService],
            static room => Assert.True(CurrentScene.Find(room).IsUnlocked));
        // Nothing may hold him up, as the showing of newly opened rooms would.
        Assert.True(InputManager.Instance.IsPlayerFree);
    }

    [Fact]
    public void Money_picked_up_before_one_house_still_lies_before_the_others()
    {
        Enter();
        var businesses = Scenes.FindFirst<NextOpeningSign>()!.progress.MapProgressionDictionary;
        // Both houses count as open on the map without being bought, so that money is due before
        // each of them on the next visit.
        businesses[SceneType.Carpet].IsUnlocked = businesses[SceneType.Carwash].IsUnlocked = true;
        ComeAgain();
        // Collects the carpet money alone. Finding car wash money after another visit then shows
        // that each house keeps its own account of what was picked up.
        foreach (var note in FindNotes(Currencies.CarpetMoney)) note.StartTracking(GameManager.Instance.playerMovement.Object, 0.3f, 1);
        World.RunUntilPaid();
        ComeAgain();
        Assert.Empty(FindNotes(Currencies.CarpetMoney));
        Assert.NotEmpty(FindNotes(Currencies.CarWashMoney));

        static List<PickableResourceItem> FindNotes(Currency money) =>
            Scenes.FindAll<PickableResourceItem>().FindAll(note => note.currency == money);

        void ComeAgain()
        {
            // The way through the laundry makes the town start afresh, which a second look at the
            // same scene would not test.
            Visit(SceneType.Laundry, SceneType.SceneSelection);
            World.Run(8); // money that is due appears piece by piece
        }
    }

    [Fact]
    public void The_button_that_leads_to_town_is_only_there_elsewhere()
    {
        Enter();
        LaundryLesson.Remember();
        Assert.False(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
        Visit(SceneType.Laundry);
        Assert.True(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
    }

    [Theory, InlineData(true, 321), InlineData(false, 0)]
    public void The_car_wash_costs_what_the_configuration_says_or_else_its_usual_price(bool isSaid, int price)
    {
        // Without a price the configuration gets an empty table and not a price of zero. The 0 in
        // the second row is therefore never compared; the building's own cost is.
        EnterWith(configs => configs.inGameOpeningCost = isSaid ? new() { ["money"] = price } : []);
        World.WaitUntil(() => Sign.Object.IsActiveInScene, 10);
        Assert.Equal(isSaid ? price : Buildings.CarWashHouse.cost.amount, Sign.Price);
    }

    [Fact]
    public void A_configuration_can_keep_the_car_wash_closed()
    {
        EnterWith(static configs => configs.isEntranceActive = false);
        // The wait is needed because the sign may take a while to appear, so a single look on
        // arrival would prove nothing.
        World.AssertStays(() => !Sign.Object.IsActiveInScene, 5);
    }

    /// <summary>Opens the town where the car wash may be sold from the start.</summary>
    void EnterWith(Action<CarWashEntranceRoomConfigs> configure)
    {
        Start();
        WaitForGame();
        // The configs can be changed only in this gap: they are there once the game is ready, and
        // the town reads them after Arrive.
        var configs = LaundryRemoteConfig.Current.carWashConfigs.carWashEntranceRoomConfigs;
        configs.prerequisiteBuilding = "washing_machine"; // which nobody has to buy
        configure(configs);
        Arrive();
    }
}
