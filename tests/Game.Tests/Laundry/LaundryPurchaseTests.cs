using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.Tests;

/// <summary>What the laundry sells: it is paid once, does what it promises and stays.</summary>
public sealed class LaundryPurchaseTests() : BusinessRun(SceneType.Laundry)
{
    const int Money = 10_000;

    static LaundryPlayerBrain Brain => GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);

    static WorkerShopItem Team => IdleInventory.GetCharacterShopItem(Characters.DirtyClothesCarrier)!;

    [Fact]
    public void A_worker_costs_his_price_or_an_ad_and_the_next_of_his_kind_comes_later()
    {
        Enter();
        AdsManager.isSkippingRewardedAd = true;
        OpenWindow("Staff");
        var rows = Scenes.FindAll<HireItemView>();
        int price = rows[0].Price!.Value;
        Press(rows[0].buyButton);
        rows[1].OnRewardCompleted(false); // he turned away from the ad
        Press(rows[1].rewardButton);
        Assert.Equal((Money - price, 2), (IdleInventory.TotalMoney, Scenes.FindAll<LaundryWorkerBrain>().Count));
        Assert.All(rows, row => Assert.Equal((null, true), (row.Price, row.hireCoolDownImage.Object.Active)));
        World.Now += TimeSpan.FromMinutes(5);
        World.Step();
        Assert.All(rows, row => Assert.False(row.hireCoolDownImage.Object.Active));
        Press(rows[0].buyButton);
        Assert.Equal(3, Scenes.FindAll<LaundryWorkerBrain>().Count);
    }

    [Theory, InlineData("Staff"), InlineData("Lockers")]
    public void Quicker_feet_are_paid_once_and_make_everybody_faster_whom_the_window_trains(string window)
    {
        Enter();
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier }) IdleInventory.GetNewCharacter(kind);
        OpenWindow(window);
        var before = ListSpeeds();
        var row = Scenes.FindAll<UpgradeItemView>().Find(static row => row.upgradeType == CharacterLevelUpgradeType.MovementSpeed)!;
        int price = row.Price!.Value;
        Press(row.buyButton);
        Assert.Equal(Money - price, IdleInventory.TotalMoney);
        Assert.All(ListSpeeds().Zip(before), static speed => Assert.True(speed.First > speed.Second));

        float[] ListSpeeds() =>
            window == "Staff" ? [.. Scenes.FindAll<LaundryWorkerBrain>().Select(static worker => worker.Agent.Speed)] : [Brain.ForwardSpeed];
    }

    [Fact]
    public void Whoever_has_learnt_all_there_is_can_do_all_that_was_promised_and_reaches_a_goal()
    {
        Enter();
        var reached = new List<LevelEndTypes>();
        GameEndController.OnLevelEndReached += reached.Add;
        OpenWindow("Lockers");
        IdleInventory.EarnMoney(100_000);
        foreach (var row in Scenes.FindAll<UpgradeItemView>())
        {
            for (int levels = row.Item!.totalCount; levels > 0; levels--) Press(row.buyButton);
            Assert.Equal(("MAX", false), (row.priceText.Text, row.buyButton.Find<UiButton>()!.TryPress()));
        }
        var learnt = IdleInventory.GetCharacterData(Characters.Player);
        Assert.Equal((32, 9, 0.15f), (learnt.collectCapacity, learnt.movementSpeed, learnt.stackDuration));
        Assert.Equal([LevelEndTypes.LaundryUpgradesCompleted], reached);
    }

    [Fact]
    public void A_machines_next_level_gives_it_more_room_at_once()
    {
        Enter();
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        IdleInventory.EarnMoney(Money);
        var machine = (WashMachine)CurrentScene.Find(Buildings.SecondWashingMachine);
        int room = machine.outputStorage.capacity;
        var window = machine.buildingUpgradePopup!;
        WalkUntil(window.Position, () => window.popup.state == Popup.State.Showing, 20);
        Press(window.upgradeButton);
        Assert.InRange(machine.outputStorage.capacity, room + 1, room * 5);
        Assert.Equal(("Production Speed at Max", false), (window.descriptionText.Text, window.upgradeButton.Find<UiButton>()!.TryPress()));
    }

    [Theory]
    [InlineData(false, GameLevelHandler.MoreFloorLevel)]
    [InlineData(true, GameLevelHandler.MoreShoeFloorLevel)]
    public void More_floor_makes_room_for_more_workers_and_raises_the_games_level_for_good(bool isForShoes, int level)
    {
        Start();
        ArriveWithRoomForFew();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        World.WaitUntil(() => CurrentScene.Find(Buildings.ShoeMachine1).IsUnlocked, 15);
        while (!FindTeam().IsMax) IdleInventory.GetNewCharacter(FindTeam().item);
        CurrentScene.Unlock(isForShoes ? Buildings.ShoeExpansion : Buildings.LaundryExpansion);
        World.WaitUntil(() => !FindTeam().IsMax, 5);
        Restart();
        ArriveWithRoomForFew();
        Assert.Equal((false, level), (FindTeam().IsMax, PersistManager.Instance.GameLevel));

        WorkerShopItem FindTeam() => isForShoes ? IdleInventory.GetCharacterShopItem(Characters.ShoeCarrier)! : Team;

        void ArriveWithRoomForFew()
        {
            WaitForConfiguration();
            LaundryRemoteConfig.Current.shoeConditionalWorkerCount = LaundryRemoteConfig.Current.conditionalWorkerCount = 1;
            Arrive();
        }
    }

    [Fact]
    public void Rows_say_what_they_cost_and_can_be_bought_as_soon_as_there_is_money_and_somebody_to_train()
    {
        Enter();
        var deeds = new List<(QuestType, string, string)>();
        PlayerDeeds.onDone += (kind, _, id, property) => deeds.Add((kind, id, property));
        OpenWindow("Staff");
        var hiring = Scenes.FindAll<HireItemView>()[0];
        var training = Scenes.FindAll<UpgradeItemView>()[0];
        IdleInventory.SpendMoney(Money);
        Assert.Equal(($"${hiring.Price}", "LOCKED"), (hiring.priceText.Text, training.priceText.Text));
        Assert.False(hiring.buyButton.Find<UiButton>()!.TryPress());
        IdleInventory.EarnMoney(Money);
        Press(hiring.buyButton);
        Assert.Equal($"${training.Price}", training.priceText.Text);
        IdleInventory.SpendMoney(IdleInventory.TotalMoney);
        Assert.False(training.buyButton.Find<UiButton>()!.TryPress());
        IdleInventory.EarnMoney(Money);
        Press(training.buyButton);
        string kind = Characters.DirtyClothesCarrier.id;
        Assert.Contains((QuestType.BuyItem, kind, ""), deeds);
        Assert.Contains((QuestType.UpgradeItem, kind, $"{training.upgradeType}"), deeds);
    }

    [Fact]
    public void What_the_configuration_sells_for_an_ad_costs_no_money()
    {
        Enter();
        AdsManager.isSkippingRewardedAd = true;
        float speed = Brain.ForwardSpeed;
        IdleInventory.GetCharacterData(Characters.Player).upgrades[$"{CharacterLevelUpgradeType.MovementSpeed}"].NextUpgrade!.cost.costType =
            CostType.Rewarded;
        OpenWindow("Lockers");
        var row = Scenes.FindAll<UpgradeItemView>().Find(static row => row.upgradeType == CharacterLevelUpgradeType.MovementSpeed)!;
        Assert.False(row.buyButton.Find<UiButton>()!.TryPress());
        Press(row.rewardButton);
        Assert.Equal((Money, true), (IdleInventory.TotalMoney, Brain.ForwardSpeed > speed));
    }

    [Fact]
    public void Gloves_let_the_player_carry_more_for_a_while_and_what_he_leaves_with_ends()
    {
        Enter();
        var hands = (IdleStack)Brain.Stacker!;
        int usual = hands.CollectCapacity;
        float speedOnFoot = Brain.ForwardSpeed;
        PutOnGloves();
        Brain.Ride(RewardOfferType.Broom, 999);
        Assert.True(Brain.ForwardSpeed > speedOnFoot);
        Visit(SceneType.SceneSelection);
        Assert.Equal((usual, speedOnFoot), (hands.CollectCapacity, Brain.ForwardSpeed));
        Visit(SceneType.Laundry);
        PutOnGloves();
        World.AssertStays(() => hands.CollectCapacity > usual, LaundryRemoteConfig.Current.glovesUsingDuration - 1);
        World.WaitUntil(() => hands.CollectCapacity == usual, 2);

        void PutOnGloves()
        {
            LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.CapacityHand);
            Assert.InRange(hands.CollectCapacity, usual + 1, usual * 3);
        }
    }

    [Fact]
    public void Whoever_comes_back_to_a_place_for_sale_buys_nothing_before_he_has_moved()
    {
        Enter();
        IdleInventory.EarnMoney(Money);
        var room = CurrentScene.Find(Buildings.StaffRoom);
        PlayerMovement.Current.Arrive(room.dropZone!.Position);
        World.AssertStays(() => IdleInventory.TotalMoney == Money, 3);
        World.Stick = new(0, 1);
        World.Run(0.1f);
        World.Stick = default;
        World.WaitUntil(() => room.IsUnlocked, 3);
    }

    void OpenWindow(string name)
    {
        IdleInventory.EarnMoney(Money - IdleInventory.TotalMoney);
        Scenes.FindAll<Popup>(includesInactive: true).Find(popup => popup.Object.Name == name)!.Show();
        World.RunUntilWindowsRest();
    }
}
