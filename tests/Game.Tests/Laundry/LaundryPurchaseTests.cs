/*
 * Buys what the laundry offers by way of signs on the floor, windows and ads, and checks the
 * money, the effect and what outlives a restart. Most tests begin with a helper: EnterRich for
 * signs, EnterWindow for a window's rows, ArriveWithRoomForFew where the limit of workers matters.
 * Tests that change the configuration before arriving start the game themselves and wait for it to
 * be fetched. The static properties search again at each read, so they still answer correctly
 * after a restart or a hire, while a row kept in a variable belongs to the window it came from.
 */
using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.Tests;

/// <summary>What the laundry sells: it is paid once, does what it promises and stays.</summary>
public sealed class LaundryPurchaseTests() : BusinessRun(SceneType.Laundry)
{
    /// <summary>
    /// What OpenWindow leaves in the purse, so that a test can expect exactly this amount less a
    /// price.
    /// </summary>
    const int Money = 10_000;

    static LaundryPlayerBrain Brain => GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);

    static IdleStack Hands => (IdleStack)Brain.Stacker!;

    /// <summary>Rows of the open window.</summary>
    static List<HireItemView> Hiring => Scenes.FindAll<HireItemView>();

    static List<UpgradeItemView> Training => Scenes.FindAll<UpgradeItemView>();

    static WashMachine SecondMachine => (WashMachine)CurrentScene.Find(Buildings.SecondWashingMachine);

    static WorkerShopItem Team => IdleInventory.GetCharacterShopItem(Characters.DirtyClothesCarrier)!;

    /// <summary>Seen from the camera, whoever stops before a sign seems to stand on it.</summary>
    [Fact]
    public void A_sign_is_paid_from_wherever_its_name_shows()
    {
        EnterRich();
        var room = CurrentScene.Find(Buildings.StaffRoom);
        room.MakeAvailable();
        World.WaitUntil(static () => QuietMoment.IsNowForNewcomers, 10);
        // Starts too far away for the name to show, straight before the sign, so that walking up
        // leads onto it.
        GameManager.Instance.playerMovement.agent.PlaceAt(room.dropZone!.Position - new Vector3(0, 0, 2.8f));
        World.Run(0.5f);
        Assert.Empty(Scenes.FindAll<ZoneNameTag>());
        World.Stick = Vector2.UnitY;
        World.WaitUntil(static () => Scenes.FindAll<ZoneNameTag>().Count > 0, 2);
        // The stick is let go as soon as the name appears, so the payment has to work from the
        // outermost place where it can be read.
        World.Stick = default;
        World.WaitUntil(() => room.IsUnlocked, 3);
    }

    /// <summary>The last case is somebody who hangs up clothes on the first rail.</summary>
    [Theory]
    [InlineData("locker_room", 0, -1.35f, true)]
    [InlineData("laundry_expansion", 0, -1.35f, true)]
    [InlineData("band", -0.5f, -2.9f, false)]
    public void A_price_is_paid_from_just_before_it_but_not_from_where_one_works(string id, float x, float z, bool isPaid)
    {
        EnterRich();
        var building = CurrentScene.Find(Buildings.All.First(item => item.id == id));
        // Lets the building go on sale without the ones that normally have to come first.
        building.requireBuildings.Clear();
        building.SetAvailable();
        GameManager.Instance.playerMovement.WalkTo(building.dropZone!.Position + new Vector3(x, 0, z));
        // RunUntil tells whether it happened, so one line serves both outcomes: a first instalment
        // is enough for true, while false takes the full 8 without any. The last case stands about
        // 2.9 away, the others 1.35.
        Assert.Equal(isPaid, World.RunUntil(() => building.persistData.cost.paidAmount > 0, 8));
    }

    [Fact]
    public void The_name_of_a_sign_at_the_windows_rim_can_be_read_whole()
    {
        EnterRich();
        var (eye, direction) = CameraRig.ScreenToRay(new(0, Screen.Height / 2));
        var sign = Scenes.Create("Sign");
        // Follows the ray from the window's left rim down to the floor at height 0. With the eye
        // at 10 and a direction falling by 0.5 the quotient is -20, so the point lies 20 along the
        // ray, at 10 - 10 = 0.
        sign.Position = eye - direction * (eye.Y / direction.Y);
        var tag = ZoneNameTag.Build(sign);
        // A long title, which would stick out over the rim if it were centred on the sign.
        tag.Show(sign.Add<ZoneName>(static name => name.title = "First: Washing machine 5"));
        World.Run(0.1f);
        Assert.InRange(CameraRig.WorldToScreen(tag.Position).X, 100, Screen.Width / 2);
    }

    /// <summary>He steps aside for the machine, and mustn't come to stand where its next level is sold.</summary>
    [Fact]
    public void Whoever_buys_a_machine_is_offered_nothing_before_he_moves()
    {
        EnterRich();
        CurrentScene.Unlock(Buildings.StaffRoom);
        GameManager.Instance.playerMovement.WalkTo(SecondMachine.dropZone!.Position);
        World.WaitUntil(() => SecondMachine.IsUnlocked, 10);
        World.Run(2); // until everything stands
        // Holds for the whole time, as an offer might also open late.
        World.AssertStays(static () => !Ui.HasWindow && Scenes.FindAll<ZoneNameTag>().Count == 0, 3);
    }

    [Fact]
    public void A_worker_costs_his_price()
    {
        EnterWindow("Staff");
        // Read before the press, because a row has no price during the pause that follows a hire.
        int price = Hiring[0].Price!.Value;
        Press(Hiring[0].buyButton);
        Assert.Equal((Money - price, 1), (IdleInventory.TotalMoney, Scenes.FindAll<LaundryWorkerBrain>().Count));
    }

    [Fact]
    public void A_worker_costs_nothing_but_an_ad_that_is_watched_to_its_end()
    {
        EnterWindow("Staff");
        // An ad that was broken off must give nothing, and must leave the row fit for a second
        // try.
        Hiring[0].OnRewardCompleted(false); // he turned away from it
        Assert.Empty(Scenes.FindAll<LaundryWorkerBrain>());
        Press(Hiring[0].rewardButton);
        Assert.Equal((Money, 1), (IdleInventory.TotalMoney, Scenes.FindAll<LaundryWorkerBrain>().Count));
    }

    [Fact]
    public void The_next_worker_of_a_kind_can_be_hired_after_a_pause()
    {
        EnterWindow("Staff");
        var row = Hiring[0];
        Press(row.buyButton);
        // A missing price stands for "not for sale now"; the picture of the pause shows instead.
        Assert.Equal((null, true), (row.Price, row.hireCoolDownImage.Object.Active));
        Assert.NotNull(Hiring[1].Price); // which is another kind
        // Only the clock is moved on, which spares running five minutes of play. The short run
        // after it lets the row notice.
        World.Now += TimeSpan.FromMinutes(5);
        World.Run(1);
        Assert.False(row.hireCoolDownImage.Object.Active);
        Press(row.buyButton);
        Assert.Equal(2, Scenes.FindAll<LaundryWorkerBrain>().Count);
    }

    [Fact]
    public void The_clock_beside_that_pause_begins_at_twelve()
    {
        EnterWindow("Staff");
        Press(Hiring[0].buyButton);
        var clock = Scenes.FindFirst<ClockAnimator>()!;
        Assert.Equal((0, 0), (clock.hourHand.TurnDegrees, clock.minuteHand.TurnDegrees));
    }

    [Fact]
    public void The_pause_also_follows_a_hire_by_an_ad()
    {
        EnterWindow("Staff");
        Press(Hiring[0].rewardButton);
        Assert.Null(Hiring[0].Price);
    }

    [Fact]
    public void Nobody_is_told_to_wait_for_the_next_hire_when_all_are_hired()
    {
        EnterWindow("Staff");
        while (!Team.IsMax)
        {
            // Has to outlast the pause after the previous hire, or the next press could not buy.
            World.Now += TimeSpan.FromHours(1);
            World.Run(1);
            IdleInventory.EarnMoney(10_000);
            Press(Hiring[0].buyButton);
        }
        // The last hire was only just made, so a pause would show here if a full team didn't
        // prevent it.
        Assert.False(Hiring[0].hireCoolDownImage.Object.Active);
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 5)]
    [InlineData(3, 10)]
    [InlineData(5, 10)]
    public void The_pause_after_a_hire_grows_as_the_configuration_says(int hires, int minutes)
    {
        EnterWindow("Staff");
        // One pause for each hire, the last one repeated: the first gives 3, the second 5, the
        // third and all later ones 10.
        LaundryRemoteConfig.Current.workerBuyCoolDowns[Team.item.id] = [3, 5, 10];
        // All but the last are given without the window. For 3 hires the loop runs twice and the
        // press below makes the third.
        for (int i = 1; i < hires; i++) IdleInventory.GetNewCharacter(Team.item);
        Press(Hiring[0].buyButton);
        Assert.Equal(Clock.Now.AddMinutes(minutes), HireCoolDowns.EndOf(Team.item.id));
    }

    [Theory, InlineData("Staff"), InlineData("Lockers")]
    public void Quicker_feet_are_paid_once_and_make_everybody_faster_whom_the_window_trains(string window)
    {
        Enter();
        // Both kinds have to be there, as the staff window trains more than one and each must get
        // faster.
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier }) IdleInventory.GetNewCharacter(kind);
        OpenWindow(window);
        var before = ListSpeeds();
        var row = Scenes.FindAll<UpgradeItemView>().Find(static row => row.upgradeType == CharacterLevelUpgradeType.MovementSpeed)!;
        int price = row.Price!.Value;
        Press(row.buyButton);
        Assert.Equal(Money - price, IdleInventory.TotalMoney);
        // Pairs the speeds by position, which relies on the search listing the workers in the same
        // order both times.
        Assert.All(ListSpeeds().Zip(before), static speed => Assert.True(speed.First > speed.Second));

        // The staff window trains the workers, the other one the player, so the speeds come from
        // whoever is concerned.
        float[] ListSpeeds() =>
            window == "Staff" ? [.. Scenes.FindAll<LaundryWorkerBrain>().Select(static worker => worker.Agent.Speed)] : [Brain.ForwardSpeed];
    }

    [Fact]
    public void A_double_click_buys_one_level()
    {
        EnterWindow("Lockers");
        // More than enough for two levels, so the second press can't fail for want of money.
        IdleInventory.EarnMoney(100_000);
        Press(Training[0].buyButton);
        Assert.False(Training[0].buyButton.Find<UiButton>()!.TryPress());
        Assert.Equal(1, Training[0].Item!.level);
    }

    [Fact]
    public void Whoever_has_learnt_all_there_is_can_do_all_that_was_promised_and_reaches_a_goal()
    {
        EnterWindow("Lockers");
        var reached = new List<LevelEndTypes>();
        GameEndController.OnLevelEndReached += reached.Add;
        IdleInventory.EarnMoney(100_000);
        foreach (var row in Training)
            for (int levels = row.Item!.totalCount; levels > 0; levels--)
            {
                Press(row.buyButton);
                // Gets past the short time in which a second press on the same button is refused.
                World.Run(1);
            }
        var learnt = IdleInventory.GetCharacterData(Characters.Player);
        Assert.Equal((32, 9, 0.15f), (learnt.collectCapacity, learnt.movementSpeed, learnt.stackDuration));
        // The goal is reached once, with the last level, and not again for every row that is
        // complete.
        Assert.Equal([LevelEndTypes.LaundryUpgradesCompleted], reached);
        Assert.All(Training, static row => Assert.Equal(("MAX", false), (row.priceText.Text, CanPress(row.buyButton))));
    }

    [Fact]
    public void Customers_bring_more_to_whoever_can_carry_more()
    {
        Enter();
        World.WaitUntil(static () => Scenes.FindAll<LaundryCustomerBrain>().Count > 3, 30);
        // The most that anybody carries now, since customers differ in what they bring.
        int usual = Scenes.FindAll<LaundryCustomerBrain>().Max(static customer => customer.CustomerStacker.CollectCapacity);
        IdleInventory.GetCharacterData(Characters.Player).collectCapacity *= 4;
        // Asks for more than double although the player's capacity is four times as high, which
        // leaves room for chance. If the most was 3, somebody has to come with at least 7.
        World.WaitUntil(() => Scenes.FindAll<LaundryCustomerBrain>().Exists(customer => customer.CustomerStacker.CollectCapacity > 2 * usual), 20);
    }

    [Fact]
    public void A_machines_next_level_gives_it_more_room_at_once()
    {
        Enter();
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        int room = SecondMachine.outputStorage.capacity;
        UpgradeSecondMachine();
        // The capacity has to grow, but within reason: 10 may become 11 to 50.
        Assert.InRange(SecondMachine.outputStorage.capacity, room + 1, room * 5);
        var window = SecondMachine.buildingUpgradePopup!;
        // One step takes this machine to its highest level, so the window has nothing more to
        // sell.
        Assert.Equal(("Production Speed at Max", false), (window.descriptionText.Text, CanPress(window.upgradeButton)));
    }

    [Fact]
    public void A_machines_next_level_irons_as_fast_as_the_configuration_says()
    {
        Enter();
        // One speed for each level, set before the machine is unlocked. The first level would iron
        // at 1, so a garment at 3 can only come from the upgrade.
        LaundryRemoteConfig.Current.washMachineRaySpeeds = [1, 3];
        CurrentScene.Unlock(Buildings.SecondWashingMachine);
        UpgradeSecondMachine();
        SecondMachine.inputStorage.BuildStorage(2);
        World.WaitUntil(static () => SecondMachine.controllersOnBand.Exists(static garment => garment.Speed == 3), 10);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void More_floor_makes_room_for_more_workers_for_good(bool isForShoes)
    {
        Start();
        ArriveWithRoomForFew();
        CurrentScene.Unlock(Buildings.ShoeRoom);
        // The machine is unlocked a while after its room, without being bought.
        World.WaitUntil(() => CurrentScene.Find(Buildings.ShoeMachine1).IsUnlocked, 15);
        while (!FindTeam().IsMax) IdleInventory.GetNewCharacter(FindTeam().item);
        Assert.False(IsOffered());
        CurrentScene.Unlock(isForShoes ? Buildings.ShoeExpansion : Buildings.LaundryExpansion);
        World.WaitUntil(() => !FindTeam().IsMax, 5);
        Assert.True(IsOffered());
        // The enlarged limit has to come from what was saved, as the configured count is set to 1
        // again afterwards.
        Restart();
        ArriveWithRoomForFew();
        Assert.False(FindTeam().IsMax);

        // Opens the window, looks for the row and closes it again, so that the game can go on as
        // before. Offered means both a price and an ad; either one alone is not enough.
        bool IsOffered()
        {
            OpenWindow("Staff");
            var row = Hiring.Find(row => row.characterItem == FindTeam().item)!;
            bool isOffered = row.Price is not null && row.rewardButton.Object.Active;
            SceneController.Instance.HiringWindow!.Hide();
            World.RunUntilWindowsRest();
            return isOffered;
        }

        // Searched at each call, because the item from before the restart would no longer be the
        // one in use.
        WorkerShopItem FindTeam() => isForShoes ? IdleInventory.GetCharacterShopItem(Characters.ShoeCarrier)! : Team;
    }

    [Fact]
    public void Each_room_raises_the_games_level_for_good()
    {
        Enter();
        // Bought in the order of their levels, each checked at once; after the restart only the
        // highest is left to compare.
        foreach (var (room, level) in new[]
        {
            (Buildings.ShoeRoom, GameLevelHandler.ShoeRoomLevel), (Buildings.LaundryExpansion, GameLevelHandler.MoreFloorLevel),
            (Buildings.ShoeExpansion, GameLevelHandler.MoreShoeFloorLevel),
        })
        {
            CurrentScene.Unlock(room);
            Assert.Equal(level, PersistManager.Instance.GameLevel);
        }
        Restart();
        Arrive();
        Assert.Equal(GameLevelHandler.MoreShoeFloorLevel, PersistManager.Instance.GameLevel);
    }

    [Fact]
    public void Rows_of_the_staff_window_say_what_they_cost_and_when_there_is_nobody_to_train()
    {
        EnterWindow("Staff");
        // Nobody is hired yet, so there is a price for hiring but none for training.
        Assert.Equal(($"${Hiring[0].Price}", "LOCKED"), (Hiring[0].priceText.Text, Training[0].priceText.Text));
        Press(Hiring[0].buyButton);
        Assert.Equal($"${Training[0].Price}", Training[0].priceText.Text);
    }

    [Fact]
    public void Rows_can_be_pressed_as_soon_as_there_is_money_for_them()
    {
        EnterWindow("Staff");
        // Training needs somebody to train, and the hired kind may be at its pause, which is why
        // the second hiring row is looked at below.
        IdleInventory.GetNewCharacter(Characters.DirtyClothesCarrier);
        IdleInventory.SpendMoney(Money);
        Assert.Equal((false, false), (CanPress(Hiring[1].buyButton), CanPress(Training[0].buyButton)));
        IdleInventory.EarnMoney(Money);
        // No time passes after the money comes in, so the rows have to follow the purse directly.
        Assert.Equal((true, true), (CanPress(Hiring[1].buyButton), CanPress(Training[0].buyButton)));
    }

    [Fact]
    public void Quests_hear_who_was_hired_and_what_he_has_learnt()
    {
        EnterWindow("Staff");
        var deeds = new List<(QuestType, string, string)>();
        PlayerDeeds.onDone += (kind, _, id, property) => deeds.Add((kind, id, property));
        // Hired first, as the training row stays locked without a worker.
        Press(Hiring[0].buyButton);
        Press(Training[0].buyButton);
        string kind = Characters.DirtyClothesCarrier.id;
        // A hire names no property, while training names the kind of upgrade.
        Assert.Contains((QuestType.BuyItem, kind, ""), deeds);
        Assert.Contains((QuestType.UpgradeItem, kind, $"{Training[0].upgradeType}"), deeds);
    }

    [Fact]
    public void A_full_team_is_followed_by_one_offer_of_the_store_and_not_by_one_after_each_closed_window()
    {
        Start(GenerousStore);
        // The change below has to be made to the fetched configuration, not to one that is still
        // to be replaced.
        World.WaitUntil(static () => LaundryRemoteConfig.isFetchedConfigs, 5);
        LaundryRemoteConfig.Current.purchaseProposalConfigs = new(); // which lets the same come again soon
        Arrive();
        Initialize.AppOpenCount = 2; // newcomers are left alone
        while (!Team.IsMax) IdleInventory.GetNewCharacter(Team.item);
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        OpenAndCloseStaff();
        World.WaitUntil(() => proposer.IsShowingProposal, 60);
        Press(proposer.defaultPopup.closeButton!);
        World.Run(180); // until another one might come
        OpenAndCloseStaff();
        // As long as the first offer was given to appear, so its absence means something.
        World.AssertStays(() => !proposer.IsBusy, 60);

        void OpenAndCloseStaff()
        {
            OpenWindow("Staff");
            SceneController.Instance.HiringWindow!.Hide();
            World.RunUntilWindowsRest();
        }
    }

    [Fact]
    public void What_the_configuration_sells_for_an_ad_costs_no_money()
    {
        Enter();
        AdsManager.isSkippingRewardedAd = true;
        float speed = Brain.ForwardSpeed;
        // Changed before the window opens, so that its row is made for an upgrade that costs an
        // ad.
        IdleInventory.GetCharacterData(Characters.Player).upgrades[$"{CharacterLevelUpgradeType.MovementSpeed}"].NextUpgrade!.cost.costType =
            CostType.Rewarded;
        OpenWindow("Lockers");
        var row = Scenes.FindAll<UpgradeItemView>().Find(static row => row.upgradeType == CharacterLevelUpgradeType.MovementSpeed)!;
        // The purse is full, so it is the kind of price that makes this button refuse.
        Assert.False(row.buyButton.Find<UiButton>()!.TryPress());
        Press(row.rewardButton);
        Assert.Equal((Money, true), (IdleInventory.TotalMoney, Brain.ForwardSpeed > speed));
    }

    [Fact]
    public void Gloves_let_the_player_carry_more_for_a_while()
    {
        Enter();
        int usual = Hands.CollectCapacity;
        PutOnGloves();
        Assert.InRange(Hands.CollectCapacity, usual + 1, usual * 3);
        // The effect must last until 1 before the configured end and be gone at most 1 after it.
        World.AssertStays(() => Hands.CollectCapacity > usual, LaundryRemoteConfig.Current.glovesUsingDuration - 1);
        World.WaitUntil(() => Hands.CollectCapacity == usual, 2);
    }

    [Fact]
    public void Gloves_and_rides_end_when_the_player_leaves_the_laundry_and_can_be_had_again()
    {
        Enter();
        var usual = (Hands.CollectCapacity, Brain.ForwardSpeed);
        PutOnGloves();
        // Far longer than the test takes, so that only leaving the laundry can end the ride.
        Brain.Ride(RewardOfferType.Broom, 999);
        Assert.True(Brain.ForwardSpeed > usual.ForwardSpeed);
        Visit(SceneType.SceneSelection);
        Assert.Equal(usual, (Hands.CollectCapacity, Brain.ForwardSpeed));
        Visit(SceneType.Laundry);
        PutOnGloves();
        Assert.True(Hands.CollectCapacity > usual.CollectCapacity);
    }

    /// <summary>Neither what he comes back to nor what comes on sale on the same spot.</summary>
    [Fact]
    public void Nobody_pays_a_price_that_he_has_not_walked_to()
    {
        Enter();
        IdleInventory.EarnMoney(100_000);
        var (room, next) = (CurrentScene.Find(Buildings.StaffRoom), CurrentScene.Find(Buildings.LockerRoom));
        // Nothing may carry him off the spot when the room opens, or the second price would not
        // appear under his feet.
        room.moveCharacterOnUnlock = null;
        room.waitZone!.actionStartDuration = 60; // no window covers the next price
        next.requireBuildings.Clear();
        next.dropZone!.Position = room.dropZone!.Position;
        // The second building goes on sale on the same spot in the moment the first is unlocked.
        room.onUnlocked.Add(next.SetAvailable);
        GameManager.Instance.playerMovement.Arrive(room.dropZone.Position);
        // He steps one way for the first price and back for the second, which keeps him close to
        // the spot they share.
        foreach (var (building, step) in new[] { (room, -1), (next, 1) })
        {
            // Standing on the zone is not enough; the short push of the stick below is what allows
            // the payment.
            World.AssertStays(() => building.persistData.cost.paidAmount == 0, 3);
            World.Stick = new(0, step);
            World.Run(0.1f);
            World.Stick = default;
            World.WaitUntil(() => building.IsUnlocked, 3);
        }
    }

    void OpenWindow(string name)
    {
        // Earns only what is missing: with 300 in the purse it is 9,700. Money for dearer things
        // therefore has to be added after the window is open.
        IdleInventory.EarnMoney(Money - IdleInventory.TotalMoney);
        Scenes.FindAll<Popup>(includesInactive: true).Find(popup => popup.Object.Name == name)!.Show();
        World.RunUntilWindowsRest();
    }

    static bool CanPress(Component part) => part.Find<UiButton>()!.IsInteractable;

    /// <summary>
    /// Grants the reward directly, without an ad or a window.
    /// </summary>
    static void PutOnGloves() => LaundryManager.Instance.rewardOfferManager!.EarnRewardedForFree(RewardOfferType.CapacityHand);

    void UpgradeSecondMachine()
    {
        IdleInventory.EarnMoney(Money);
        var window = SecondMachine.buildingUpgradePopup!;
        // The window opens by his walking up to it, and its button can be pressed only once it
        // shows.
        WalkUntil(window.Position, () => window.popup.state == Popup.State.Showing, 20);
        Press(window.upgradeButton);
    }

    /// <summary>
    /// Adds to whatever the purse holds, so tests that start here shouldn't expect an exact total.
    /// </summary>
    void EnterRich()
    {
        Enter();
        LaundryLesson.End();
        IdleInventory.EarnMoney(Money);
    }

    /// <summary>
    /// Ads are set to be skipped before any row can be pressed, so a reward button pays out without
    /// one being watched.
    /// </summary>
    void EnterWindow(string name)
    {
        Enter();
        AdsManager.isSkippingRewardedAd = true;
        OpenWindow(name);
    }

    /// <summary>
    /// Needs a game that has been started or restarted but not yet entered. The limits are lowered
    /// between the fetch and the arrival, so that the laundry opens with them.
    /// </summary>
    void ArriveWithRoomForFew()
    {
        WaitForConfiguration();
        LaundryRemoteConfig.Current.shoeConditionalWorkerCount = LaundryRemoteConfig.Current.conditionalWorkerCount = 1;
        Arrive();
    }
}
