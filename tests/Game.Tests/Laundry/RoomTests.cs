/*
 * Plays the whole game with the shoe room, self-service and staff room, partly through bots that
 * act every frame and partly by unlocking buildings directly. Enter waits until the game is ready,
 * and unlocking comes after it because the buildings have to exist in the scene. The tests then
 * run the world through the opening show and look at customers, staff and saved buildings.
 */
using PlovikStudio.ArcadeIdleSystem.UI;
using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

/// <summary>The rooms beside the laundry, in the whole game.</summary>
public sealed class RoomTests : GameRun
{
    [Fact]
    public void Arrows_lead_through_the_first_pair_and_customers_leave_in_clean_shoes()
    {
        Start();
        var player = new ShoeLessonBot();
        Assert.True(World.RunUntil(() =>
        {
            player.Play(World);
            return EasyTutorial.Instance && EasyTutorial.Instance.IsTutorialCompleted;
        }, 90));
        // The count of goals shows that the arrows led the bot through the lesson, and not merely
        // that the lesson ended.
        Assert.Equal(5, player.Goals);

        var clean = Enum.GetValues<ShoeCut>().Select(cut => ShoeModels.GarmentOf(cut, isClean: true)).ToList();
        // Two shoe workers are hired so that pairs get cleaned without the bot, which no longer
        // plays from here on.
        for (int i = 0; i < 2; i++) IdleInventory.GetNewCharacter(Characters.WorkerShoe);
        Assert.True(World.RunUntil(() => Scenes.FindAll<ShoeCustomerBrain>().Exists(customer =>
            clean.Contains(customer.FindInChildren<Figure>()!.Outfit[BodySlot.Shoes]!)), 60));
    }

    [Fact]
    public void With_all_rooms_open_nothing_is_lost_and_people_serve_themselves()
    {
        const int framesPerSecond = 30;
        Start(frame: 1f / framesPerSecond);
        var laundry = new FullLaundryBot();
        // 10 * 60 * 30 makes 18000 steps, ten minutes of play at 30 frames a second.
        for (int frame = 0; frame < 10 * 60 * framesPerSecond; frame++)
        {
            laundry.Play(World);
            World.Step();
        }
        var figures = laundry.Figures.ToDictionary(figure => figure.Name, figure => figure.Value);
        // Whatever came in must have gone out or still be in play, so a garment or pair that is
        // lost or doubled breaks the sum.
        Assert.Equal(figures["garments_in"], figures["garments_out"] + figures["garments_in_play"]);
        Assert.Equal(figures["pairs_in"], figures["pairs_out"] + figures["pairs_in_play"]);
        Assert.InRange(figures["pairs_out"], 300, 800);
        Assert.InRange(figures["self_served"], 80, 400);
    }

    [Fact]
    public void A_star_with_shoes_comes_to_the_carpet_before_the_room_has_grown()
    {
        Start();
        Enter();
        PresentScene.Unlock(Buildings.ShoeRoom);
        World.Run(12);
        var stars = Scenes.FindAll<VipCustomers>().Find(each => each.roomType == RoomType.Shoe)!;
        stars.SpawnRandomVipCustomer();
        var star = stars.FindInChildren<LaundryVipCustomerBrain>()!;
        Assert.True(World.RunUntil(() => star.rewardPopupZone.Object.Active, 30));
        // The last argument is a tolerance: the star may stand up to 0.6 from the drop point.
        Assert.Equal(0, Vector3.Distance(stars.dropPoint.Position, star.Position), 0.6f);
    }

    [Fact]
    public void The_first_who_washes_for_himself_is_soon_at_a_machine()
    {
        Start();
        Enter();
        foreach (var item in new[] { Buildings.LaundryExpansion, Buildings.SelfService }) PresentScene.Unlock(item);
        var stick = InputManager.Instance.joystick!;
        // The show takes the stick away and gives it back. Its loss has to be seen first, or the
        // second wait would end at once, before the show began.
        Assert.True(World.RunUntil(() => !stick.Enabled, 2));
        Assert.True(World.RunUntil(() => stick.Enabled, 10));
        var first = Scenes.FindFirst<LaundrySelfServiceRoadManager>()!.activeCustomers[0];
        Assert.Contains(Scenes.FindAll<SelfWashMachine>(), machine => Vector3.Distance(machine.Position, first.Position) < 2);
    }

    [Fact]
    public void Whoever_leaves_during_the_show_still_gets_all_that_comes_with_the_room()
    {
        Start();
        Enter();
        PresentScene.Unlock(Buildings.ShoeRoom);
        World.Run(6);
        // Erasing the desk's saved data in the middle of the show leaves a half-saved room. After
        // the restart the desk must be unlocked all the same, along with the shelf, the first
        // machine and the row for hiring shoe workers.
        PresentScene.Find(Buildings.ShoeDesk).ErasePersistData();
        World.Run(6);
        Restart();
        Enter();
        Assert.All([Buildings.ShoeShelf, Buildings.ShoeDesk, Buildings.ShoeMachine1], item => Assert.True(PresentScene.Find(item).IsUnlocked));
        Assert.True(Scenes.FindAll<HireItemView>(includesInactive: true).Find(row => row.characterItem == Characters.WorkerShoe)!.Object.Active);
    }

    [Fact]
    public void Staff_that_has_no_more_shoes_to_carry_sleeps_where_it_hides_no_machine()
    {
        Start();
        Enter();
        PresentScene.Unlock(Buildings.ShoeRoom);
        World.Run(12);
        // Without new customers the six items put on the shelf are the last work, so the staff can
        // run out of it.
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        for (int i = 0; i < 3; i++) IdleInventory.GetNewCharacter(Characters.WorkerShoe);
        var staff = Scenes.FindAll<AIWorkerBrain>().FindAll(static worker => worker.Character.characterItem == Characters.WorkerShoe);
        ((Warehouse)PresentScene.Find(Buildings.ShoeShelf)).inputStorage.BuildStorage(6);
        // Somebody must be seen carrying first; otherwise staff still asleep at the start would
        // pass the next wait.
        Assert.True(World.RunUntil(() => staff.Exists(static worker => worker.CurrentState == AIStates.GoingToDrop), 20));
        Assert.True(World.RunUntil(() => staff.TrueForAll(static worker => worker.CurrentState == AIStates.Sleeping && !worker.Agent.HasPath), 120));
        // Each worker is matched with the nearest start place. Distinct matches show that no two
        // share a place, and the limit of 0.5 that they really lie there.
        var places = staff.Select(static worker => ShoePlan.WorkerStarts.MinBy(place => Vector3.Distance(place, worker.Position))).ToList();
        Assert.Equal(staff.Count, places.Distinct().Count());
        Assert.All(staff.Zip(places), static pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second), 0, 0.5f));
    }

    [Theory]
    [InlineData(0.6f, true)]
    [InlineData(1, false)]
    public void Whoever_seems_to_stand_on_a_mat_buys_there(float before, bool isBought)
    {
        Start();
        WalkTheFirstStep();
        var room = PresentScene.Find(Buildings.StaffRoom);
        IdleInventory.EarnMoney(room.persistData.cost.amount);
        // He has exactly the price and stops short of the mat's edge by the given distance: 0.6
        // still buys, 1 does not.
        PlayerMovement.Current.WalkTo(room.dropZone!.FindInChildren<MatName>()!.Edge - Vector3.UnitZ * before);
        World.Run(6);
        Assert.Equal(isBought, room.IsUnlocked);
    }

    [Fact]
    public void The_staff_room_may_have_to_wait_for_some_money()
    {
        Start();
        Assert.True(World.RunUntil(() => GameManager.configs is not null && GameManager.Instance, 30));
        // The configuration has to be loaded before it can be changed, and changed before the game
        // is entered.
        GameManager.configs.isSecondMachinesOrdered = true;
        Enter();
        Assert.False(PresentScene.Find(Buildings.StaffRoom).IsAvailable);
        // Tops the purse up to exactly 50, which is not yet enough; the one coin after it makes 51
        // and opens the offer.
        IdleInventory.EarnMoney(50 - IdleInventory.TotalMoney);
        Assert.False(PresentScene.Find(Buildings.StaffRoom).IsAvailable);
        IdleInventory.EarnMoney(1);
        Assert.True(PresentScene.Find(Buildings.StaffRoom).IsAvailable);
    }

    void Enter()
    {
        WaitForGame();
        World.Run(0.5f);
    }
}
