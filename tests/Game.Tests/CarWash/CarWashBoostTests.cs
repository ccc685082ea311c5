/*
 * Runs the car wash and checks when its rewarded boosts show their zones, hide them and return,
 * and which places they take. A test comes into the yard with helpers inherited from BoostRun,
 * shortens durations on a boost's RewardedContainer, then reveals, takes or ignores the boost
 * while World advances. RevealDroneFor and EnterWithQuickPotions prepare two recurring situations,
 * and WaitForEach waits until each boost has been out at least once. Durations are set after
 * entering but before the reveal, take or unlock that is to use them.
 */
namespace Quenvar.Tests;

/// <summary>When boosts of the car wash come and go, and where.</summary>
public sealed class CarWashBoostTests : BoostRun
{
    /// <summary>
    /// Unlocking these has to be enough to bring out each boost in the scene. A boost that hangs on
    /// some other building would make WaitForEach run out of time.
    /// </summary>
    static readonly BuildingItem[] Bought =
    [
        Buildings.CarWashingService1, Buildings.CarWashingService2,
        Buildings.CarRepairSection, Buildings.AutoWashingSection, Buildings.ToiletSection,
    ];

    /// <summary>
    /// Searches the scene on each access, so that the checks see the boosts that are there at that
    /// moment.
    /// </summary>
    static List<CarwashRewarded> All => Scenes.FindAll<CarwashRewarded>();

    [Fact]
    public void Each_boost_comes_after_its_building_whatever_else_lies_about()
    {
        Enter(frameSeconds: LongFrameSeconds);
        CurrentScene.Unlock(Bought);
        WaitForEach(200);
    }

    [Fact]
    public void Later_no_more_boosts_lie_about_than_configured()
    {
        Start(frameSeconds: LongFrameSeconds);
        WaitForConfiguration();
        // Set after the configuration has come and before the yard is entered, so that the car
        // wash starts with this limit.
        LaundryRemoteConfig.Current.carwashActiveRewardedLimit = 1;
        Arrive();
        CurrentScene.Unlock(Bought);
        // The first round, in which each boost follows its building, is not measured against the
        // limit.
        WaitForEach(200);
        // Counting has to begin with an empty yard, or leftovers of the first round would count
        // against the limit of 1.
        World.WaitUntil(() => !All.Exists(boost => boost.IsZoneActive), 200);
        int maxActive = 0;
        // The watch runs at each check and keeps the highest number of zones seen together. The
        // time is longer than before because boosts now have to take turns.
        WaitForEach(1200, watch: () => maxActive = Math.Max(maxActive, All.Count(boost => boost.IsZoneActive)));
        Assert.Equal(1, maxActive);
    }

    [Fact]
    public void A_boost_that_was_shown_before_its_building_was_bought_comes_again()
    {
        Enter(frameSeconds: LongFrameSeconds);
        // Revealed by hand, before the building is bought that would bring the potion.
        Potion.ZoneRevealer.RevealZone();
        CurrentScene.Unlock(Buildings.CarWashingService2);
        Take(Potion);
        // Without this wait the next one would be met at once by the zone that is still out.
        World.WaitUntil(() => !Potion.IsZoneActive, 1);
        World.WaitUntil(() => Potion.IsZoneActive, 400);
    }

    [Fact]
    public void A_boost_appears_at_the_free_place_that_is_nearest_to_the_player()
    {
        Enter();
        var places = Boosts.RewardedSpawner.RewardedLocationHandler.rewardedPoints;
        foreach (var boost in new CarwashRewarded[] { Potion, Tips })
        {
            // MinBy runs the query at once, before RevealZone occupies the place. For the tips,
            // the place that the potion has just taken is therefore left out.
            var nearest = places.Where(place => !place.IsOccupied && place.IsAvailableToTargetType(boost.RewardedContainer))
                .MinBy(place => Vector3.Distance(place.Position, GameManager.Instance.playerMovement.Position))!;
            boost.RevealZone();
            Assert.InRange((boost.RewardedZone.Transform.Position - nearest.Position).Flat().Length(), 0, 0.01f);
        }
    }

    [Fact]
    public void A_boost_that_was_taken_leaves_its_place_to_others()
    {
        Enter();
        foreach (var boost in new CarwashRewarded[] { Potion, Tips, Drone, MoneyBag }) Take(boost);
        // Places are checked only after the zones have gone, since a boost holds its place while
        // it is shown.
        World.WaitUntil(() => !All.Exists(boost => boost.IsZoneActive), 20);
        Assert.DoesNotContain(Boosts.RewardedSpawner.RewardedLocationHandler.rewardedPoints, place => place.IsOccupied);
    }

    [Fact]
    public void A_boost_stays_for_as_long_as_somebody_looks_at_its_offer()
    {
        RevealDroneFor(seconds: 4);
        StepOnto((Component)Drone.RewardedZone);
        World.WaitUntil(() => Drone.RewardedPopup.IsOpen, 2);
        // The zone would end after 4 seconds; 6 seconds of staying show that the open popup holds
        // it.
        World.AssertStays(() => Drone.IsZoneActive && Drone.RewardedPopup.IsOpen, 6);
    }

    [Fact]
    public void An_offer_that_comes_again_opens_for_whoever_stands_just_before_it()
    {
        RevealDroneFor(seconds: 4);
        World.WaitUntil(() => !Drone.IsZoneActive, 5);
        World.WaitUntil(() => Drone.IsZoneActive, 10);
        World.Run(1); // until it has its size
        // The player stands 1.6 units short of the zone's position, so the popup opens only if the
        // returned zone reaches that far.
        StepOnto((Component)Drone.RewardedZone, new(0, 0, -1.6f));
        World.WaitUntil(() => Drone.RewardedPopup.IsOpen, 2);
    }

    [Fact]
    public void An_offer_says_what_it_costs_and_how_long_it_works()
    {
        RevealDroneFor(seconds: 60);
        StepOnto((Component)Drone.RewardedZone);
        World.WaitUntil(() => Drone.RewardedPopup.IsOpen, 2);
        // The two minutes are how long the drone works. The 60 seconds given above only say how
        // long its offer lies about.
        Assert.Equal(("02:00", "1"), (Drone.droneRewardedPopup.timerText.Text, Drone.RewardedPopup.offerButtons.ticketCostText.Text));
    }

    [Fact]
    public void Whoever_has_closed_an_offer_gets_it_again_when_he_comes_back()
    {
        RevealDroneFor(seconds: 60);
        // The second visit is the proof. StepBack takes the player off the zone, so that the next
        // StepOnto enters it anew.
        for (int visit = 0; visit < 2; visit++)
        {
            StepOnto((Component)Drone.RewardedZone);
            World.WaitUntil(() => Drone.RewardedPopup.IsOpen, 2);
            World.RunUntilWindowsRest();
            Press(Drone.RewardedPopup.closeButton);
            StepBack();
            World.WaitUntil(() => !Drone.RewardedPopup.popupRect.Object.Active, 1);
        }
    }

    [Fact]
    public void A_boost_that_nobody_wants_goes_and_comes_again_after_its_pause()
    {
        RevealDroneFor(seconds: 4);
        var (zone, body) = (Drone.RewardedZone.Transform, Drone.drone.droneModel.droneTransform);
        Assert.Equal((true, true), (zone.IsActiveInScene, body.IsActiveInScene));
        World.Stick = new(0, 1); // he could be on his way to it
        // The zone outlasts its 4 seconds because the player is moving.
        World.AssertStays(() => Drone.IsZoneActive, 6);
        World.Stick = default;
        // Its time ran out long ago, so it goes as soon as the stick is released.
        World.WaitUntil(() => !Drone.IsZoneActive, 1);
        World.RunUntilWindowsRest();
        Assert.Equal((false, false), (zone.IsActiveInScene, body.IsActiveInScene));
        // The pause is 6 seconds, and closing has used up some of it: 4 seconds hidden and at most
        // 2 more cover the rest.
        World.AssertStays(() => !Drone.IsZoneActive, 4);
        World.WaitUntil(() => Drone.IsZoneActive && body.IsActiveInScene, 2);
    }

    [Fact]
    public void The_owner_learns_who_closes_an_offer_and_which_ones_nobody_wants()
    {
        RevealDroneFor(seconds: 4);
        Drone.OpenPopup();
        World.RunUntilWindowsRest();
        // The second press hits an offer that is closing already and must not add another skip to
        // the reports.
        for (int press = 0; press < 2; press++) Press(Drone.RewardedPopup.closeButton);
        World.WaitUntil(() => !Drone.IsZoneActive, 5);
        Assert.Equal(["null:show", "null:skip", "null:pass"], FindReports("drone:offer"));
    }

    [Fact]
    public void A_money_bag_that_nobody_wants_goes_although_an_earlier_one_was_taken()
    {
        Enter();
        // Set before the bag is taken, so that the second appearance below ends after 4 seconds,
        // within the 5 allowed.
        MoneyBag.RewardedContainer.activeZoneDuration = 4;
        Take(MoneyBag);
        World.WaitUntil(() => !MoneyBag.IsZoneActive, 20);
        // The second bag is ignored. Anything left over from taking the first that stopped its
        // time would fail the last wait.
        MoneyBag.ZoneRevealer.RevealZone();
        World.WaitUntil(() => !MoneyBag.IsZoneActive, 5);
    }

    [Fact]
    public void A_money_bag_that_was_taken_isnt_offered_again_to_whoever_stands_on_it_as_it_goes()
    {
        Enter();
        Take(MoneyBag);
        World.WaitUntil(() => !MoneyBag.RewardedPopup.popupRect.Object.Active, 2);
        World.Run(1); // it bursts, and will be gone before he has stood there for long enough
        StepOnto((Component)MoneyBag.RewardedZone);
        World.AssertStays(() => !MoneyBag.RewardedPopup.IsOpen, 2);
    }

    [Fact]
    public void An_offer_doesnt_stay_before_the_clothes()
    {
        Enter();
        Open(MoneyBag);
        SkinChangeController.Instance.GoToWardrobe();
        World.WaitUntil(() => !MoneyBag.RewardedPopup.popupRect.Object.Active, 2);
    }

    [Fact]
    public void No_potion_is_found_while_a_bought_one_works()
    {
        EnterWithQuickPotions();
        Boosts.consumablePotion.OnPotionBought(100);
        CurrentScene.Unlock(Buildings.CarWashingService2);
        // The first reveal is due after 1 second, so only the bought potion can hold it back for
        // 5.
        World.AssertStays(() => !Potion.IsZoneActive, 5);
        Boosts.consumablePotion.SetEffectDuration(2);
        // The effect lasts 2 more seconds and the longer of the two delays is 3, which makes 5 of
        // the 6 allowed.
        World.WaitUntil(() => Potion.IsZoneActive, 6);
    }

    [Fact]
    public void A_potion_that_is_about_to_be_shown_waits_for_the_end_of_one_that_is_bought_just_then()
    {
        EnterWithQuickPotions();
        // An empty action holds the queue until CompleteAction is called, so the potion's reveal
        // has to wait behind it.
        Tips.ZoneRevealer.ActionElement.EnlistToActionQueue(() => { }); // the camera is busy
        CurrentScene.Unlock(Buildings.CarWashingService2);
        World.AssertStays(() => !Potion.IsZoneActive, 5);
        // Bought after the reveal was due but before its turn, so the running potion has to be
        // noticed when the turn comes.
        Boosts.consumablePotion.OnPotionBought(100);
        Tips.ZoneRevealer.ActionElement.CompleteAction();
        World.AssertStays(() => !Potion.IsZoneActive, 5);
        Boosts.consumablePotion.SetEffectDuration(2);
        World.WaitUntil(() => Potion.IsZoneActive, 6);
    }

    void EnterWithQuickPotions()
    {
        Enter();
        Potion.RewardedContainer.firstRevealDelay = 1;
        Potion.RewardedContainer.inactiveZoneDuration = 3;
    }

    /// <summary>Comes into the yard and lets the drone appear, which pauses for 6 seconds afterwards.</summary>
    void RevealDroneFor(float seconds)
    {
        Enter();
        // Both durations are set before the reveal, so that this first appearance runs with them.
        Drone.RewardedContainer.activeZoneDuration = seconds;
        Drone.RewardedContainer.inactiveZoneDuration = 6;
        Drone.ZoneRevealer.RevealZone();
    }

    /// <summary>
    /// Each check calls the watch and then strikes out the boosts that are active. They need not be
    /// active together: it ends once each has been seen at one check or another. The set is filled
    /// once, at the start.
    /// </summary>
    void WaitForEach(float seconds, Action? watch = null)
    {
        var missing = All.ToHashSet();
        World.WaitUntil(() =>
        {
            watch?.Invoke();
            missing.RemoveWhere(boost => boost.IsZoneActive);
            return missing.Count == 0;
        }, seconds, "each boost");
    }
}
