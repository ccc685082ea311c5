namespace Quenvar.Tests;

/// <summary>What the player sees and hears about of customers, staff and doors in the whole laundry.</summary>
public sealed class LaundryHallTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void A_full_queue_is_shown_once_and_has_signs_until_it_moves_on()
    {
        Start();
        WaitForGame();
        LaundryLesson.End();
        Restart();
        Arrive();
        var queue = Scenes.FindFirst<CustomerManager>()!;
        var (wait, empty, shelf) = (queue.tooManyCustomersText!, queue.pointMark!, queue.pointMarkTriggerStorage!);
        World.AssertStays(() => !wait.Active && !empty.Active, 5);
        World.WaitUntil(() => wait.Active, 60);
        World.WaitUntil(() => CameraHandler.Current.IsShowing, 1);
        Assert.Equal((true, queue.cashDeskPoints.Count), (wait.Active, queue.cashDeskPoints.Count(static place => place.customerInside)));
        World.WaitUntil(() => empty.Active && !CameraHandler.Current.IsShowing, 10);

        int missing = queue.cashDeskPoints[0].customerInside!.CustomerStacker.CollectCapacity;
        shelf.BuildStorage(missing);
        World.WaitUntil(() => shelf.items.Count > 0, 1);
        World.Step(2);
        Assert.False(empty.Active);
        World.WaitUntil(() => !wait.Active, 10);
        World.WaitUntil(() => wait.Active, 20);
        queue.tooManyCustomersShowTimer = 2;
        World.AssertStays(() => !empty.Active && !CameraHandler.Current.IsShowing, 3);
    }

    [Fact]
    public void The_door_to_the_shoes_opens_for_the_player_and_offers_follow_him_there()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.WaitUntil(() => Scenes.FindFirst<DoorToggle>() && !CameraHandler.Current.IsShowing, 30);
        var door = Scenes.FindFirst<DoorToggle>()!;
        var (before, behind) = (door.Position + new Vector3(3, 0, 0), door.Position - new Vector3(3, 0, 0));
        WalkUntil(before, () => Vector3.Distance(before, PlayerMovement.Current.Position) < 0.5f, 20);
        Assert.Equal((false, RoomType.Laundry), (door.animator.IsIn("Open"), GameManager.Instance.currentRoom));
        WalkUntil(behind, () => door.animator.IsIn("Open"), 5);
        WalkUntil(behind, () => door.animator.IsIn("Close"), 5);
        Assert.Equal(RoomType.Shoe, GameManager.Instance.currentRoom);
        WalkUntil(before, () => door.animator.IsIn("Open"), 5);
        WalkUntil(before, () => GameManager.Instance.currentRoom == RoomType.Laundry, 5);
    }

    [Fact]
    public void New_staff_comes_to_the_player_and_the_camera_shows_who_came_with_a_pack()
    {
        Enter();
        var player = PlayerMovement.Current;
        player.agent.PlaceAt(new(-6, 0, -6)); // away from where workers begin
        for (int i = 0; i < 3; i++) IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        Assert.Contains(Scenes.FindAll<LaundryWorkerBrain>(), worker => Vector3.Distance(player.Position, worker.Position) < 5.5f);
        World.AssertStays(() => !CameraHandler.Current.IsShowing, 1);
        AdditionalWorkerHandler.BuyAdditionalWorker();
        World.WaitUntil(() => CameraHandler.Current.IsShowing, 1);
        World.WaitUntil(() => !CameraHandler.Current.IsShowing, 10);
    }

    [Fact]
    public void After_a_visit_elsewhere_the_staff_stands_where_it_stood()
    {
        Enter();
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier, Characters.ShoeCarrier })
            IdleInventory.GetNewCharacter(kind);
        World.Run(5);
        var places = new List<Vector3>();
        SceneManager.onSceneChangeStarted += scene =>
        {
            if (scene == SceneType.Laundry) places = ListPlaces();
        };
        Visit(SceneType.SceneSelection);
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
        World.WaitUntil(() => Scenes.FindFirst<LaundryWorkerBrain>(), 20);
        Assert.All(places.Zip(ListPlaces()), static place => Assert.Equal(0, Vector3.Distance(place.First, place.Second), 0.3f));

        static List<Vector3> ListPlaces() =>
        [
            .. from worker in Scenes.FindAll<LaundryWorkerBrain>() orderby worker.Character.characterItem.id select worker.Position,
        ];
    }

    [Fact]
    public void The_first_star_and_later_ones_come_when_the_configuration_says()
    {
        Start(frameSeconds: LongFrameSeconds);
        WaitForConfiguration();
        var configs = LaundryRemoteConfig.Current;
        (configs.firstVipSpawnDelay, configs.eachVipSpawnDelay) = (10, 20);
        Arrive();
        AssertStarComesAfter(10);
        PersistManager.Instance.IsFirstVip = false;
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        AssertStarComesAfter(20);

        void AssertStarComesAfter(float seconds)
        {
            var stars = Scenes.FindFirst<VipCustomers>()!;
            World.AssertStays(() => !stars.isSpawned, seconds - 6); // the doors took some of it
            World.WaitUntil(() => stars.isSpawned, 6.5f);
        }
    }

    [Fact]
    public void A_visit_elsewhere_brings_no_clothes_that_nobody_has_lost()
    {
        Enter();
        var basket = Scenes.FindFirst<CustomerManager>()!.basket!;
        World.WaitUntil(() => basket.items.Count > 6, 60);
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        basket.BuildStorage(40);
        World.Run(1); // until all lie there
        int before = 0;
        SceneManager.onSceneChangeStarted += scene =>
        {
            if (scene == SceneType.Laundry) before = basket.items.Count + basket.ArrivingCount;
        };
        Visit(SceneType.SceneSelection);
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
        World.WaitUntil(() => Scenes.FindFirst<CustomerManager>(), 20);
        var queue = Scenes.FindFirst<CustomerManager>()!;
        World.WaitUntil(() => queue.cashDeskPoints.Exists(static place => place.customerInside), 2);
        World.Step(3);
        basket = queue.basket!;
        Assert.InRange(basket.items.Count + basket.ArrivingCount, before, before + 6); // somebody may have brought his by now
    }
}
