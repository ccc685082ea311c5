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
        Assert.All(rows, row => Assert.Null(row.Price));
        World.Now += TimeSpan.FromMinutes(5);
        Assert.All(rows, row => Assert.NotNull(row.Price));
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
            Assert.False(row.buyButton.Find<UiButton>()!.TryPress());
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
    }

    [Fact]
    public void More_floor_makes_room_for_more_workers_and_raises_the_games_level_for_good()
    {
        Enter();
        while (!Team.IsMax) IdleInventory.GetNewCharacter(Team.item);
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        World.WaitUntil(() => !Team.IsMax, 5);
        Restart();
        Arrive();
        Assert.Equal((false, GameLevelHandler.MoreFloorLevel), (Team.IsMax, PersistManager.Instance.GameLevel));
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
