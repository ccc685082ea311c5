namespace Quenvar.Tests;

/// <summary>What the player sees and hears about of customers, staff and doors in the whole laundry.</summary>
public sealed class LaundryHallTests() : BusinessRun(SceneType.Laundry)
{
    static CustomerManager Queue => Scenes.FindFirst<CustomerManager>()!;

    /// <summary>Tells that somebody finds no place in the queue.</summary>
    static SceneObject WaitSign => Queue.tooManyCustomersText!;

    [Fact]
    public void The_camera_shows_the_first_full_queue_and_no_later_one()
    {
        EnterAgain();
        Queue.tooManyCustomersShowTimer = 2;
        WaitForFullQueue();
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 1);
        Assert.Equal(Queue.cashDeskPoints.Count, Queue.cashDeskPoints.Count(static place => place.customerInside));
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        World.AssertStays(() => !GameManager.Instance.cameraHandler.IsShowing, 5);
    }

    [Fact]
    public void A_full_queue_has_a_sign_until_it_moves_on()
    {
        EnterAgain();
        World.AssertStays(() => !WaitSign.Active, 5);
        WaitForFullQueue();
        ServeFirst();
        World.WaitUntil(() => !WaitSign.Active, 10);
    }

    [Fact]
    public void While_a_full_queue_gets_nothing_a_mark_shows_where_the_clothes_pile_up_and_who_would_help()
    {
        EnterAgain();
        WaitForFullQueue();
        Scenes.FindByName("Stars")!.Find<OutputStorage>()!.BuildStorage(Queue.basket!.items.Count); // they wait for the next star
        World.WaitUntil(() => Queue.pointMark!.Active, 15);
        AssertPointsAt(Queue.basket!, Characters.DirtyClothesCarrier.icon);
        var washed = ((Producer)CurrentScene.Find(Buildings.FirstWashingMachine)).outputStorage;
        washed.BuildStorage(Queue.basket!.items.Count);
        World.Run(11); // until it looks again
        AssertPointsAt(washed, Characters.CleanClothesCarrier.icon);
        Queue.pointMarkTriggerStorage!.BuildStorage(30);
        World.WaitUntil(() => !Queue.pointMark!.Active, 10);

        static void AssertPointsAt(Storage pile, Picture? help)
        {
            Assert.InRange(Vector3.Distance(pile.Position.Flat(), Queue.pointMark!.Position.Flat()), 0, 0.6f);
            Assert.All(Queue.helpPictures, picture => Assert.Equal(help, picture.Picture));
        }
    }

    [Fact]
    public void While_a_worker_sleeps_no_mark_asks_for_another_one()
    {
        EnterAgain();
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        Scenes.FindFirst<AIWorkerBrain>()!.collectLock = true;
        WaitForFullQueue();
        World.AssertStays(static () => !Queue.pointMark!.Active, 20);
    }

    [Fact]
    public void Clothes_of_a_star_are_washed_and_hung_as_such_and_wait_for_the_next_star()
    {
        EnterAgain();
        var (washer, rail) = ((Machine)CurrentScene.Find(Buildings.FirstWashingMachine), (MetalBar)CurrentScene.Find(Buildings.Rail));
        washer.inputStorage.TryAdd(Pool.Take(Pieces.DirtyVipCloth), 0);
        World.WaitUntil(() => washer.outputStorage.items.Count > 0, 20);
        rail.inputStorage.TryAdd(washer.outputStorage.TakeLastItem()!, 0);
        World.WaitUntil(() => rail.lastVipStorage!.items.Count == 1, 20);

        rail.lastStorage!.BuildStorage(80);
        World.AssertStays(() => rail.lastVipStorage!.items.Count == 1, 10);
        var stars = Scenes.FindAll<VipCustomers>().Find(static each => each.roomType == RoomType.Laundry)!;
        stars.SpawnRandomVipCustomer();
        stars.FindInChildren<LaundryVipCustomerBrain>()!.rewardPopupZone.onRewardComplete.Raise();
        World.WaitUntil(() => rail.lastVipStorage!.items.Count == 0, 60);
    }

    [Fact]
    public void The_door_to_the_shoes_opens_for_the_player_and_closes_behind_him()
    {
        var door = EnterWithShoeDoor();
        WalkUntil(Before(door), () => Vector3.Distance(Before(door), GameManager.Instance.playerMovement.Position) < 0.5f, 20);
        Assert.False(door.animator.IsIn("Open"));
        WalkUntil(Behind(door), () => door.animator.IsIn("Open"), 5);
        WalkUntil(Behind(door), () => door.animator.IsIn("Close"), 5);
        WalkUntil(Before(door), () => door.animator.IsIn("Open"), 5);
    }

    [Fact]
    public void Offers_follow_the_player_into_the_room_in_which_he_is()
    {
        var door = EnterWithShoeDoor();
        Assert.Equal(RoomType.Laundry, GameManager.Instance.currentRoom);
        WalkUntil(Behind(door), () => GameManager.Instance.currentRoom == RoomType.Shoe, 25);
        Assert.Equal("shoe", SceneController.Instance.SceneEventCategory); // under which the owner hears of what he does there
        WalkUntil(Before(door), () => GameManager.Instance.currentRoom == RoomType.Laundry, 10);
    }

    [Theory]
    [InlineData(EnvironmentTypes.Barbie, MusicTypes.Barbie)]
    [InlineData(EnvironmentTypes.Halloween, MusicTypes.Halloween)]
    public void The_music_goes_with_the_theme(EnvironmentTypes theme, MusicTypes music)
    {
        Enter();
        GameManager.Instance.environmentController.ChangeEnvWithAnim(theme, 0, isInstant: true);
        var expected = SoundManager.Instance.SoundSettings.FindMusic(music);
        Assert.Contains(Scenes.FindAll<SoundSource>(), source => source.Clip == expected && source.IsPlaying);
    }

    [Fact]
    public void New_staff_comes_to_the_player()
    {
        Enter();
        GameManager.Instance.playerMovement.agent.PlaceAt(new(-6, 0, -6)); // away from where workers begin
        for (int i = 0; i < 3; i++) IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        Assert.Contains(Scenes.FindAll<LaundryWorkerBrain>(),
            static worker => Vector3.Distance(GameManager.Instance.playerMovement.Position, worker.Position) < 5.5f);
    }

    [Fact]
    public void The_camera_shows_who_came_with_a_pack_and_nobody_else()
    {
        Enter();
        IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        World.AssertStays(() => !GameManager.Instance.cameraHandler.IsShowing, 1);
        AdditionalWorkerHandler.BuyAdditionalWorker();
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 1);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
    }

    [Fact]
    public void After_a_visit_elsewhere_the_staff_stands_where_it_stood()
    {
        Enter();
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier, Characters.ShoeCarrier })
            IdleInventory.GetNewCharacter(kind);
        World.Run(5); // they go to work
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

    [Theory, InlineData(true, 10), InlineData(false, 20)]
    public void The_first_vip_and_later_ones_come_when_the_configuration_says(bool isFirst, float seconds)
    {
        Start(frameSeconds: LongFrameSeconds);
        WaitForConfiguration();
        (LaundryRemoteConfig.Current.firstVipSpawnDelay, LaundryRemoteConfig.Current.eachVipSpawnDelay) = (10, 20);
        PersistManager.Instance.IsFirstVip = isFirst;
        Arrive();
        var vips = Scenes.FindFirst<VipCustomers>()!;
        World.AssertStays(() => !vips.isSpawned, seconds - 6); // the doors took some of it
        World.WaitUntil(() => vips.isSpawned, 6.5f);
    }

    [Fact]
    public void A_visit_elsewhere_brings_no_clothes_for_those_that_the_player_carries()
    {
        Enter();
        World.WaitUntil(static () => Queue.cashDeskPoints[4].customerInside, 60);
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true;
        World.Run(5); // until those on the road have handed over theirs
        var hands = (IdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        for (var garment = Queue.basket!.TakeLastItem(); garment; garment = Queue.basket.TakeLastItem())
            hands.AddOneItem(garment, isAnimated: false, beyondCapacity: true);
        Visit(SceneType.SceneSelection);
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
        World.WaitUntil(static () => Scenes.FindFirst<CustomerManager>() && Queue.cashDeskPoints[4].customerInside, 20);
        World.Step(3);
        Assert.InRange(Queue.basket.items.Count + Queue.basket.ArrivingCount, 0, 6); // somebody may have brought his by now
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

    static Vector3 Before(DoorToggle door) => door.Position + new Vector3(3, 0, 0);

    static Vector3 Behind(DoorToggle door) => door.Position - new Vector3(3, 0, 0);

    /// <summary>Brings what the customer in front waits for.</summary>
    static void ServeFirst() =>
        Queue.pointMarkTriggerStorage!.BuildStorage(Queue.cashDeskPoints[0].customerInside!.CustomerStacker.CollectCapacity);

    /// <summary>As somebody who knows the laundry, and whom it may interrupt.</summary>
    void EnterAgain()
    {
        Start();
        WaitForGame();
        LaundryLesson.End();
        Restart();
        Arrive();
    }

    void WaitForFullQueue() => World.WaitUntil(() => WaitSign.Active, 60);

    DoorToggle EnterWithShoeDoor()
    {
        Enter();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.WaitUntil(() => Scenes.FindFirst<DoorToggle>() && !GameManager.Instance.cameraHandler.IsShowing, 30);
        return Scenes.FindFirst<DoorToggle>()!;
    }
}
