using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>What helps for a while in the car wash.</summary>
public sealed class CarWashBoostTests : CarWashRun
{
    static CurrencyStorage[] MoneySpots => CarWashSceneController.Current.CarwashReferenceContainer.CurrencyStorages;

    [Fact]
    public void Boosts_come_after_their_buildings_and_later_at_most_two_at_once()
    {
        Enter(frameSeconds: LongFrameSeconds);
        BuildingItem[] bought =
        [
            Buildings.CarWashingService1, Buildings.CarWashingService2,
            Buildings.CarRepairSection, Buildings.AutoWashingSection, Buildings.ToiletSection,
        ];
        CurrentScene.Unlock(bought);
        var seen = new HashSet<CarwashRewarded>();
        var boosts = Scenes.FindAll<CarwashRewarded>();
        World.WaitUntil(() => CountSeen() == boosts.Count, 200); // the first time they don't wait for each other
        World.WaitUntil(() => !boosts.Exists(boost => boost.IsZoneActive), 200);
        seen.Clear();
        int maxActive = 0;
        World.WaitUntil(() =>
        {
            maxActive = Math.Max(maxActive, boosts.Count(boost => boost.IsZoneActive));
            return CountSeen() == boosts.Count;
        }, 800);
        Assert.Equal(2, maxActive);

        int CountSeen()
        {
            seen.UnionWith(boosts.Where(boost => boost.IsZoneActive));
            return seen.Count;
        }
    }

    [Fact]
    public void A_boost_that_was_shown_before_its_building_was_bought_comes_again()
    {
        Enter(frameSeconds: LongFrameSeconds);
        var potion = Boosts.potionRewarded;
        potion.ZoneRevealer.RevealZone();
        CurrentScene.Unlock(Buildings.CarWashingService2);
        Claim(potion);
        World.WaitUntil(() => !potion.IsZoneActive, 1);
        World.WaitUntil(() => potion.IsZoneActive, 400);
    }

    [Fact]
    public void Whoever_leaves_while_a_money_bag_bursts_gets_all_of_it_in_car_wash_money()
    {
        Enter();
        var bag = Boosts.moneybagRewarded;
        bag.RevealZone();
        int before = Money;
        Claim(bag);
        World.WaitUntil(() => bag.burst.explosionGlitter.IsPlaying, 2);
        bag.OpenPopup();
        Assert.False(bag.RewardedPopup.IsOpen); // there is nothing more in it
        Visit(SceneType.SceneSelection);
        World.RunUntilPaid();
        Assert.Equal(before + bag.RewardValue, Money);
    }

    [Fact]
    public void Tips_add_to_each_payment_also_when_the_player_leaves_at_once()
    {
        Enter();
        const int payments = 3, fee = 4;
        var spot = MoneySpots.First(spot => spot.IsActivated);
        Boosts.doubleIncomeRewarded.RevealZone();
        Claim(Boosts.doubleIncomeRewarded);
        int lying = spot.moneyAmount;
        for (int i = 0; i < payments; i++) spot.AddMoney(spot.Object, fee);
        World.RunUntilPaid();
        Assert.Equal(lying + payments * (fee + CarWashBoosts.TipNoteCount), spot.moneyAmount);

        int owned = Money + MoneySpots.Sum(each => each.moneyAmount);
        spot.AddMoney(spot.Object, fee);
        LeaveAtOnceAndReturn();
        World.Step(); // what lay there lies there again
        Assert.Equal(owned + fee + CarWashBoosts.TipNoteCount, Money + MoneySpots.Sum(each => each.moneyAmount));
    }

    [Fact]
    public void The_drone_brings_all_money_to_the_player_and_is_not_offered_while_it_works()
    {
        Enter();
        var spot = MoneySpots.First(spot => spot.IsActivated);
        spot.AddMoney(spot.Object, 18);
        World.RunUntilPaid();
        Boosts.droneRewarded.RevealZone();
        Claim(Boosts.droneRewarded);
        int before = Money + MoneySpots.Sum(each => each.moneyAmount);
        Assert.NotEqual(before, Money);
        World.WaitUntil(() => Array.TrueForAll(MoneySpots, each => !each.HasMoney), 60);
        World.RunUntilPaid();
        Assert.Equal(before, Money);
        Boosts.droneRewarded.RevealZone();
        Assert.False(Boosts.droneRewarded.IsZoneActive); // nobody shall pay for what works already
    }

    [Fact]
    public void Tips_end_also_at_a_barrier_that_opened_meanwhile()
    {
        Enter();
        Boosts.doubleIncomeRewarded.RevealZone();
        Claim(Boosts.doubleIncomeRewarded);
        CurrentScene.Unlock(Buildings.CarRepairSection);
        World.WaitUntil(
            () => Scenes.FindAll<DoubleIncomeStar>().Exists(star => star.FindInParents<CurrencyStorage>()!.keepKey == "repair_barrier"), 5);
        Boosts.doubleIncomeRewarded.FinishEffect();
        World.WaitUntil(() => Scenes.FindAll<DoubleIncomeStar>().Count == 0, 2);
    }

    [Fact]
    public void What_a_boost_does_ends_with_it_and_begins_anew_with_the_next()
    {
        Enter();
        var (potion, tips, drone, bag) = (Boosts.potionRewarded, Boosts.doubleIncomeRewarded, Boosts.droneRewarded, Boosts.moneybagRewarded);
        var spot = MoneySpots.First(spot => spot.IsActivated);
        const int fee = 4;
        var usual = (Pace: MeasurePace(), Brain.MaxCleaningSpeed, ReadSigns());
        for (int round = 0; round < 2; round++)
        {
            Take(potion);
            Assert.Equal((usual.Pace * 1.5f, (1.25f, 1, 1)), (MeasurePace(), ReadSigns()));
            End(potion);

            Take(tips);
            Assert.Equal(fee + CarWashBoosts.TipNoteCount, Pay());
            End(tips);
            Assert.Equal(fee, Pay());

            Take(drone);
            World.WaitUntil(() => !spot.HasMoney, 30);
            End(drone);
            World.WaitUntil(() => !drone.drone.Object.Active, 10);

            World.RunUntilPaid();
            int before = Money;
            Take(bag);
            World.WaitUntil(() => !bag.IsZoneActive, 20);
            World.RunUntilPaid();
            Assert.Equal(before + bag.RewardValue, Money);
            Assert.Equal(usual, (MeasurePace(), Brain.MaxCleaningSpeed, ReadSigns()));
        }
        Assert.DoesNotContain(Boosts.RewardedSpawner.RewardedLocationHandler.rewardedPoints, place => place.IsOccupied);
        foreach (var boost in new[] { potion, tips, (CarwashRewarded)drone }) boost.ActivateEffect();
        Visit(SceneType.SceneSelection);
        Assert.Equal((1, 0, 0), ReadSigns());
        Visit(SceneType.Carwash);
        WaitForDoors();
        Assert.Equal(usual, (MeasurePace(), Brain.MaxCleaningSpeed, ReadSigns()));

        void Take(CarwashRewarded boost)
        {
            boost.RevealZone();
            Assert.True(boost.IsZoneActive);
            Claim(boost);
        }

        void End(TimedBoost boost)
        {
            Assert.True(boost.IsEffectActive);
            boost.countdown.SecondsLeft = boost.RewardTime / 2;
            World.Step(2);
            var timer = Assert.Single(Scenes.FindAll<RewardedTimer>());
            Assert.Equal((boost.LeftTime.GetCountdownAsTimeFormat(), 0.5f), (timer.timeText.Text, MathF.Round(timer.fillImage.FillShare, 1)));
            boost.countdown.SecondsLeft = 2;
            World.WaitUntil(() => !boost.IsEffectActive, 3);
        }

        int Pay()
        {
            int lying = spot.moneyAmount;
            spot.AddMoney(spot.Object, fee);
            World.RunUntilPaid();
            return spot.moneyAmount - lying;
        }
    }

    [Fact]
    public void A_boost_is_offered_to_whoever_stands_there_and_goes_when_nobody_wants_it()
    {
        Enter();
        var boost = Boosts.droneRewarded;
        var (zone, popup, body) = (boost.RewardedZone.Transform, boost.RewardedPopup, boost.drone.droneModel.droneTransform);
        AssertGone();
        boost.RewardedContainer.activeZoneDuration = 4;
        boost.RewardedContainer.inactiveZoneDuration = 6;
        boost.ZoneRevealer.RevealZone();
        StandThere();
        Assert.Equal(("02:00", "1"), (boost.droneRewardedPopup.timerText.Text, popup.offerButtons.ticketCostText.Text));
        World.AssertStays(() => boost.IsZoneActive && popup.IsOpen, 6);
        Assert.InRange(Vector3.Distance(zone.Position, body.Position), 0, 3);
        for (int press = 0; press < 2; press++) Press(popup.closeButton);
        WalkAway();
        StandThere();
        WalkAway();
        World.WaitUntil(() => !boost.IsZoneActive, 4);
        World.RunUntilWindowsRest();
        AssertGone();
        World.AssertStays(() => !boost.IsZoneActive, 4);
        World.WaitUntil(() => boost.IsZoneActive && body.IsActiveInScene, 2);
        Assert.Equal(["null:show", "null:skip", "null:pass", "null:show"], FindReports("drone:offer"));

        void StandThere()
        {
            PlayerMovement.Current.agent.PlaceAt(zone.Position);
            World.WaitUntil(() => popup.IsOpen, 2);
            World.RunUntilWindowsRest();
        }

        void WalkAway()
        {
            PlayerMovement.Current.agent.PlaceAt(CarWashSceneController.Current.SpawnPoint.Position);
            World.WaitUntil(() => !popup.popupRect.Object.Active, 1);
        }

        void AssertGone() =>
            Assert.Equal((false, false, false), (zone.IsActiveInScene, body.IsActiveInScene, popup.popupRect.Object.Active));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_potion_is_found_while_a_bought_one_works_and_the_next_comes_afterwards(bool isAboutToBeShown)
    {
        Enter();
        var potion = Boosts.potionRewarded;
        potion.RewardedContainer.firstRevealDelay = 1;
        potion.RewardedContainer.inactiveZoneDuration = 3;
        var other = Boosts.doubleIncomeRewarded.ZoneRevealer.ActionElement;
        if (isAboutToBeShown) other.EnlistToActionQueue(() => { }); // the camera is busy
        else Boosts.consumablePotion.OnPotionBought(100);
        CurrentScene.Unlock(Buildings.CarWashingService2);
        World.AssertStays(() => !potion.IsZoneActive, 5);
        if (isAboutToBeShown)
        {
            Boosts.consumablePotion.OnPotionBought(100);
            other.CompleteAction();
            World.AssertStays(() => !potion.IsZoneActive, 5);
        }
        Boosts.consumablePotion.SetEffectDuration(2);
        World.WaitUntil(() => potion.IsZoneActive, 6);
    }

    [Fact]
    public void Timers_of_boosts_make_room_for_the_wardrobe()
    {
        Enter();
        Boosts.potionRewarded.ActivateEffect();
        World.RunUntilWindowsRest();
        var timer = Scenes.FindFirst<RewardedTimer>()!.Object;
        PressAtRim(ButtonType.Clothes);
        World.WaitUntil(() => timer.LocalScale.X == 0, 3);
        World.Run(3); // until he stands before the mirror
        Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => timer.LocalScale.X == 1, 5);
    }

    [Fact]
    public void A_booster_card_pays_for_its_boost_once()
    {
        Enter();
        var cards = Scenes.FindFirst<BoosterCardPack>()!;
        Boosts.potionRewarded.ZoneRevealer.RevealZone();
        cards.OnPurchaseSucceed();
        Assert.True(CameraHandler.Current.IsShowing); // where the potion lies already
        Assert.True(Boosts.potionRewarded.IsZoneActive && Boosts.doubleIncomeRewarded.IsZoneActive); // where one can use them at once
        var (washing, repair) = (Brain.MaxCleaningSpeed, Brain.RepairPower);
        PayByCard(Boosts.potionRewarded);
        Assert.Equal((0, 1), (cards.ownedPotionCount, cards.ownedDoubleIncomeCount));
        Assert.Equal((washing * 1.5f, repair * 1.5f), (Brain.MaxCleaningSpeed, Brain.RepairPower));
        PayByCard(Boosts.doubleIncomeRewarded);
        Assert.Equal((0, 0, true), (cards.ownedPotionCount, cards.ownedDoubleIncomeCount, Boosts.doubleIncomeRewarded.IsEffectActive));

        void PayByCard(CarwashRewarded boost)
        {
            Open(boost);
            var popup = (BoosterCardPopup)boost.RewardedPopup;
            Assert.Equal((boost.RewardedContainer.EffectLenght.GetCountdownAsTimeFormat(), "x1"), (popup.timerText.Text, popup.leftUsageText.Text));
            Assert.False(popup.defaultLayout.Object.Active);
            Press(popup.freeButton);
            Press(popup.freeButton);
            World.RunUntilWindowsRest();
            boost.OpenPopup();
            Assert.Equal((true, false), (popup.defaultLayout.Object.Active, popup.boosterCardLayout.Object.Active));
            popup.Close();
        }
    }

    [Fact]
    public void An_ad_pays_for_a_money_bag_that_holds_more_for_each_part_of_the_yard_and_comes_again()
    {
        Enter();
        LaundryRemoteConfig.Current.carWashRewardedConfigs["money_bag"].hiddenZoneDuration = 5;
        CurrentScene.Unlock(Buildings.CarRepairSection);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        CurrentScene.Unlock(Buildings.AutoWashingSection);
        int before = Money;
        Open(Boosts.moneybagRewarded);
        Assert.Equal("+ $350", Boosts.moneybagRewarded.moneybagRewardedPopup.moneyText.Text);
        Press(Boosts.moneybagRewarded.RewardedPopup.offerButtons.rewardedButton);
        Assert.False(Boosts.moneybagRewarded.RewardedPopup.offerButtons.rewardedButton.TryPress()); // one ad is enough
        Boosts.moneybagRewarded.RewardedPopup.SetClose(); // whoever walks away while the ad is shown gets it, too
        World.WaitUntil(() => Money == before + 350, 20);
        World.WaitUntil(() => !Boosts.moneybagRewarded.IsZoneActive, 5);
        World.WaitUntil(() => Boosts.moneybagRewarded.IsZoneActive, 10);
    }

    [Fact]
    public void Whoever_pays_for_a_boost_in_two_ways_pays_and_gets_it_once()
    {
        Enter();
        IdleInventory.EarnMoney(2, Currencies.Ticket);
        var bag = Boosts.moneybagRewarded;
        var buttons = bag.RewardedPopup.offerButtons;
        int before = Money;
        Open(bag);
        Press(buttons.ticketButton);
        Press(buttons.rewardedButton);
        Press(buttons.ticketButton);
        AssertPaid(times: 1);
        Assert.True(AdsManager.Instance.IsRewardedAdsReady); // none was shown for nothing
        Open(bag);
        Press(buttons.rewardedButton);
        Press(buttons.ticketButton); // before the ad comes
        AssertPaid(times: 2);
        Assert.Equal(["null:show", "ticket:no_level", "null:show", "ticket:no_level"], FindReports("money_bag:offer"));

        void AssertPaid(int times)
        {
            World.WaitUntil(() => !bag.IsZoneActive, 20);
            World.RunUntilPaid();
            Assert.Equal((before + times * bag.RewardValue, 2 - times), (Money, IdleInventory.TotalTicket));
        }
    }

    /// <summary>What is heard and seen of boosts that work.</summary>
    static (float MusicPitch, int Timers, int ColouredRims) ReadSigns() =>
        (Audio.Mixer.Get("MusicPitch"), Scenes.FindAll<RewardedTimer>().Count, Scenes.FindAll<PotionCanvasFX>().Count);

    float MeasurePace()
    {
        World.Stick = new(0, 1);
        World.Step(2);
        float pace = PlayerMovement.Current.AppliedMovementVector.Length();
        World.Stick = default;
        return MathF.Round(pace, 2);
    }

    void Open(CarwashRewarded boost)
    {
        boost.ZoneRevealer.RevealZone();
        boost.OpenPopup();
        World.RunUntilWindowsRest();
    }

    void Claim(CarwashRewarded boost)
    {
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        boost.OpenPopup();
        World.RunUntilWindowsRest();
        Press(boost.RewardedPopup.offerButtons.ticketButton);
    }
}
