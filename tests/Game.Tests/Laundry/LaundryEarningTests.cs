using _Game.Scripts.WorkerSpeedBoostSystem;
using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Tests;

/// <summary>What the player gets beside his customers' money, and what he has reached.</summary>
public sealed class LaundryEarningTests : GameRun
{
    const int MoneyPerHour = 200;

    public enum Answer { Collect, Close, Watch, Quit }

    [Theory]
    [InlineData(4, 1, Answer.Collect, 0)]
    [InlineData(15, 1, Answer.Collect, 50)]
    [InlineData(90, 1, Answer.Collect, 200)]
    [InlineData(90, 1, Answer.Close, 200)]
    [InlineData(90, 1, Answer.Watch, 400)]
    [InlineData(5, 1, Answer.Watch, 32)]
    [InlineData(90, 1, Answer.Quit, 200)]
    [InlineData(60 * 30, 5, Answer.Collect, 3 * 3 * 200)]
    public void Time_away_pays_whatever_the_player_does_with_the_offer(int minutes, int level, Answer answer, int money)
    {
        StartAndWalk();
        PersistManager.Instance.GameLevel = level;
        RestartAt(World.Now.AddMinutes(minutes));
        Assert.Equal(money > 0, IsAbsencePaid);
        var offer = Scenes.FindFirst<OfflineEarning>()!.rewardPopupZone;
        if (answer == Answer.Close) Press(offer.popup.closeButton!);
        else if (answer == Answer.Watch) offer.onRewardComplete.Raise();
        else if (answer == Answer.Collect && money > 0) Assert.True(World.Tap("COLLECT"));
        if (answer != Answer.Quit)
        {
            World.RunUntilPaid();
            Assert.Equal(money, IdleInventory.TotalMoney);
        }
        Restart();
        World.WaitUntil(() => IdleInventory.Instance, 20);
        Assert.Equal(money, IdleInventory.TotalMoney);
    }

    [Fact]
    public void A_short_visit_to_town_does_not_count_as_time_away()
    {
        StartAndWalk();
        RestartAndWalk();
        World.Now = World.Now.AddMinutes(90);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        World.AssertStays(() => !IsAbsencePaid, 2);
    }

    [Fact]
    public void The_staff_earns_while_the_player_is_elsewhere_but_not_twice_while_he_is_there()
    {
        const int minutes = 20, workers = 2, machines = 1;
        StartAndWalk();
        RestartAndWalk();
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        IdleInventory.GetNewCharacter(Characters.CleanClothesCarrier);
        World.Now = World.Now.AddHours(2);
        World.Run(62); // his presence is noted every minute
        SaveStore.Freeze(); // as if the game had died
        RestartAndWalk();
        Assert.False(IsAbsencePaid);
        Visit(SceneType.SceneSelection);
        World.Now = World.Now.AddMinutes(minutes);
        Visit(SceneType.Laundry);
        Assert.Equal((workers + machines) * MoneyPerHour * minutes / 60, Collect());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_minimised_window_counts_as_away_once(bool isClosedBehindIt)
    {
        StartAndWalk();
        RestartAndWalk();
        World.Minimise(3 * 60);
        World.AssertStays(() => !IsAbsencePaid, 1);
        if (isClosedBehindIt)
        {
            App.SetMinimised(true);
            World.Now = World.Now.AddMinutes(30);
            RestartAt(World.Now);
        }
        else World.Minimise(30 * 60);
        Assert.Equal(MoneyPerHour / 2, Collect());
        World.Minimise(60);
        World.AssertStays(() => !IsAbsencePaid, 1);
        LaundryRemoteConfig.Current.rewardMoneyPerHour = 0;
        World.Minimise(30 * 60);
        World.AssertStays(() => !IsAbsencePaid, 1);
    }

    [Fact]
    public void The_payout_for_time_away_throws_as_many_notes_each_time()
    {
        StartAndWalk();
        var offer = Scenes.FindFirst<OfflineEarning>()!;
        var notes = new List<int>();
        for (int i = 0; i < 2; i++)
        {
            World.Minimise(30 * 60);
            World.RunUntilWindowsRest();
            offer.rewardPopupZone.onRewardComplete.Raise();
            notes.Add(offer.Find<UIFloater>()!.creatingObjectPerItem);
            World.RunUntilPaid();
        }
        Assert.Equal(notes[0], notes[1]);
    }

    [Fact]
    public void The_offer_to_collect_all_money_comes_whenever_there_is_enough_of_it_and_pays_once()
    {
        const int noteValue = 5;
        StartAndWalk();
        int enough = GetAllMoneyOffer.CalculateActivationCount();
        var offer = Scenes.FindFirst<GetAllMoneyOffer>()!;
        var pile = offer.cStorages[0];
        Pay(enough - noteValue);
        World.AssertStays(() => !offer.container.Active, 8);
        Pay(noteValue);
        World.WaitUntil(() => offer.container.Active, 8);
        EasyTutorial.Instance.StartTutorialTarget(0);
        World.WaitUntil(() => !offer.container.Active, 6);
        EasyTutorial.Instance.StopActiveTutorial();
        offer.RealizeCollectedMoney();
        World.RunUntilPaid();
        Assert.Equal((enough, 0, false), (IdleInventory.TotalMoney, pile.totalMoneyInside, offer.container.Active));
        Pay(enough);
        World.WaitUntil(() => offer.container.Active, 8);

        void Pay(int money) =>
            pile.StartRoutine(pile.GenerateItems(Pieces.MoneyNote, pile.Object, money / noteValue, ProduceMethod.JumpOut, 0.3f, noteValue));
    }

    [Fact]
    public void Vips_and_money_bags_bring_what_the_configuration_says_for_each_level()
    {
        StartInLaundry();
        var configs = LaundryRemoteConfig.Current;
        (configs.vipEarnValueLevel1, configs.vipEarnValueLevel2, configs.vipEarnValueLevel3, configs.vipEarnValueLevel4) = (10, 21, 32, 43);
        (configs.moneyBagEarnValueLevel1, configs.moneyBagEarnValueLevel2, configs.moneyBagEarnValueLevel3, configs.moneyBagEarnValueLevel4) =
            (100, 200, 300, 400);
        (configs.getAllMoneyActivationCountLevel1, configs.getAllMoneyActivationCountLevel2, configs.getAllMoneyActivationCountLevel3,
            configs.getAllMoneyActivationCountLevel4) = (1000, 2000, 3000, 4000);
        var vips = Scenes.FindFirst<VipCustomers>()!;
        foreach (var road in Scenes.FindAll<CustomerRoad2>()) road.pauseSpawning = true; // who would fill the queue
        var seen = new HashSet<LaundryVipCustomerBrain>();
        foreach (var (level, tip, bag) in new[] { (1, 10, 100), (2, 21, 200), (3, 32, 300), (4, 43, 400) })
        {
            PersistManager.Instance.GameLevel = level;
            Assert.Equal(level * 1000, GetAllMoneyOffer.CalculateActivationCount());
            vips.SpawnRandomVipCustomer();
            var offer = Scenes.FindAll<LaundryVipCustomerBrain>().Single(seen.Add).rewardPopupZone;
            Assert.Equal($"+${tip}", offer.detailText.Text);
            int lying = vips.currencyStorage.totalMoneyInside, money = IdleInventory.TotalMoney;
            offer.onRewardComplete.Raise();
            LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.MoneyBag);
            World.RunUntilPaid();
            Assert.Equal((tip, bag), (vips.currencyStorage.totalMoneyInside - lying, IdleInventory.TotalMoney - money));
            World.WaitUntil(() => !vips.isSpawned, 30);
        }
    }

    [Fact]
    public void A_prize_is_given_whole_and_its_workers_are_still_there_after_a_restart()
    {
        StartAndWalk();
        var prize = new OfferPrize
        {
            offerKey = "test",
            laundryMoney = 500,
            diamonds = 7,
            tickets = 2,
            isAddingWorker = true,
            isBoostingWorker = true,
            hasPet = true,
            petId = "none such",
        };
        LaundryRemoteConfig.Current.shopOffers["test"] = new() { OfferValueType = OfferValueType.Bundle, Value = 99, Bundle = new() { diamond = 9 } };
        prize.SetConfigs();
        World.ExpectError("Giving the pet none such");
        var team = IdleInventory.GetCharacterShopItem(Characters.DirtyClothesCarrier)!;
        int price = team.Price;
        prize.GrantPrize(default);
        World.RunUntilPaid();
        Assert.Equal((500, 9, 2), (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, IdleInventory.TotalTicket));
        Assert.Equal((2, price), (Scenes.FindAll<LaundryWorkerBrain>().Count, team.Price)); // nobody else gets dearer by a present
        RestartAndWalk();
        Assert.Equal((2, 1), (Scenes.FindAll<LaundryWorkerBrain>().Count, AdditionalWorkerHandler.PurchaseCount));
        Assert.All(Scenes.FindAll<LaundryWorkerBrain>(), worker => Assert.True(((IHasWorkerBoost)worker).IsSpeedBoostApplied));
    }

    [Fact]
    public void The_next_room_is_counted_down_to_its_day()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.nextRoomDate = World.Now.Add(new(1, 2, 3, 4, 500));
        var timer = Scenes.Create("Next room", null, made => made.Add<NextRoomTimer>(it =>
        {
            it.text = Elements.AddText(made, "", Style.Body);
            it.fx = Scenes.CreateInactive("Fx", made, _ => { });
        }));
        World.Step();
        Assert.Equal("1 D, 2 H, 3 M, 4 S", timer.text.Text);
        World.Now = World.Now.AddDays(2);
        World.WaitUntil(() => timer.fx.Active, 5);
        timer.Object.Active = false;
        timer.Object.Active = true;
        World.Step();
        Assert.False(timer);
    }

    [Fact]
    public void The_last_room_opens_when_nothing_is_left_to_reach()
    {
        StartAndWalk();
        var finished = new List<string>();
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += name =>
        {
            if (name.Contains("game_finish")) finished.Add(name[(name.LastIndexOf(':') + 1)..]);
        };
        var item = new BuildingItem { id = "last", cost = new() { currency = Currencies.Money } };
        var room = BuildingProps.Add<Building>(item, new(0, 0, 40), 0, (_, _) => { }, Vector3.Zero);
        room.persistData.available = false;
        Scenes.Create("Last", null, made => made.Add<LastNextRoomOpeningConditioner>(it => it.buildingToMakeAvailable = room));
        World.Step();
        foreach (var goal in Enum.GetValues<LevelEndTypes>())
            if (goal is not (LevelEndTypes.CarpetBuildingsCompleted or LevelEndTypes.CarpetUpgradesCompleted))
                GameEndController.Instance.SetComplete(goal);
        Assert.False(room.IsAvailable);
        GameEndController.Instance.SetComplete(LevelEndTypes.CarpetUpgradesCompleted);
        Assert.True(room.IsAvailable);
        Assert.Equal(["laundry", "shoe"], finished);
        Assert.NotEmpty(Scenes.FindAll<CompleteOthersZone>(includesInactive: true));
        CurrentScene.Find(Buildings.Lounge).MakeAvailable();

        RestartAndWalk();
        Assert.Empty(Scenes.FindAll<CompleteOthersZone>(includesInactive: true));
        Assert.True(GameEndController.Instance.IsCarpetEndWithoutBuildings);
    }

    /// <summary>Accepts what the laundry offers for the time away; returns how much that was.</summary>
    int Collect()
    {
        World.RunUntilWindowsRest();
        int before = IdleInventory.TotalMoney;
        Assert.True(World.Tap("COLLECT"));
        World.RunUntilPaid();
        return IdleInventory.TotalMoney - before;
    }
}
