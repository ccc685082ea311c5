/*
 * Puts the player at stations and stands to check how machines are taken, slow him down, clean and
 * go back. Most tests move the body with PlaceAt and let the world run, so that zones and brushes
 * react as in play; TakeMachine and OnZoneComplete skip the waiting where it is not under test.
 * Progress of a station's cloth measures the cleaning, and MachineInHand together with a stand's
 * machineModel shows where a machine is. FindStand unlocks the stand that it returns, since the
 * tutorial has not been played here.
 */
using _Game.Scripts.Carpet.CarpetMachines;
using Quenvar.Art.Carpet;

namespace Quenvar.Tests;

/// <summary>The machines for carpets: taken from a stand, pushed over a carpet and put back.</summary>
public sealed class CarpetMachineTests : CarpetRun
{
    public CarpetMachineTests()
    {
        Enter();
        // The camera may still be showing something after the entrance; the tests begin when it is
        // done.
        World.WaitUntil(static () => !GameManager.Instance.cameraHandler.IsShowing, 10);
    }

    [Fact]
    public void Only_the_machine_that_a_carpet_waits_for_slows_the_player_down()
    {
        // Both are read before the move: the place to return to, and the speed to compare with.
        var (aside, speed) = (Brain.Position, Brain.ForwardSpeed);
        GameManager.Instance.playerMovement.agent.PlaceAt(OpenStationWithCarpet().Position);
        // Three cases on the same spot: empty hands, then a machine that the fresh carpet does not
        // want yet, then the one that it wants.
        World.AssertStays(() => Brain.ForwardSpeed == speed, 0.5f);
        TakeMachine(CarpetCleaningMachineType.WaterCleanerMachine);
        World.AssertStays(() => Brain.ForwardSpeed == speed, 0.5f);
        TakeMachine(CarpetCleaningMachineType.FoamerMachine);
        World.WaitUntil(() => Brain.ForwardSpeed < speed, 0.5f);
        GameManager.Instance.playerMovement.agent.PlaceAt(aside);
        World.WaitUntil(() => Brain.ForwardSpeed == speed, 0.5f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_machine_at_work_is_heard_each_time_unless_sounds_are_off(bool hasSound)
    {
        PersistManager.Instance.SoundsEnabled = hasSound;
        GameManager.Instance.playerMovement.agent.PlaceAt(OpenStationWithCarpet().Position);
        float speed = Brain.ForwardSpeed;
        // The second turn shows that the sound starts again after it has stopped once.
        for (int turn = 0; turn < 2; turn++)
        {
            TakeMachine(CarpetCleaningMachineType.FoamerMachine);
            World.WaitUntil(() => Brain.ForwardSpeed < speed, 0.5f);
            Assert.Equal(hasSound, Scenes.FindFirst<CarpetFoamerMachine>()!.audioSource.IsPlaying);
            TakeMachine(CarpetCleaningMachineType.None);
            // The old speed is the sign that work has ended, so the next turn begins from rest.
            World.WaitUntil(() => Brain.ForwardSpeed == speed, 0.5f);
        }
    }

    [Fact]
    public void The_camera_comes_near_whoever_works_on_a_carpet_on_each_of_his_visits()
    {
        var seen = new List<float>();
        for (int visit = 0; visit < 2; visit++)
        {
            float before = GameManager.Instance.cameraHandler.MainVCam.FollowOffset!.Value.Length();
            GameManager.Instance.playerMovement.agent.PlaceAt(OpenStationWithCarpet().Position);
            TakeMachine(CarpetCleaningMachineType.FoamerMachine);
            World.Run(2); // until it is there
            // The length of the offset is the camera's distance, so a positive difference means
            // nearer: from 20 to 15 gives 5.
            seen.Add(before - GameManager.Instance.cameraHandler.MainVCam.FollowOffset!.Value.Length());
            LeaveAndReturn();
        }
        Assert.InRange(seen[0], 1, 50);
        // The second visit must bring the camera as much nearer as the first, so nothing may be
        // left over from it.
        Assert.Equal(seen[0], seen[1], 0.1f);
    }

    [Fact]
    public void A_quick_swing_of_the_water_machine_leaves_no_gap_in_between()
    {
        var station = OpenStationWithCarpet();
        // A fresh carpet wants foam first; only after that step does water count as progress.
        FinishStep(station);
        TakeMachine(CarpetCleaningMachineType.WaterCleanerMachine);
        AssertCleansOnItsWay(station, new(0, 0, 0.2f), new(0, 0, 2));
    }

    [Fact]
    public void A_quick_swing_of_the_sewing_machine_leaves_no_gap_in_between()
    {
        OpenRoomWithCarpet(Buildings.RepairRoom, RepairStation);
        TakeMachine(CarpetCleaningMachineType.RepairMachine);
        AssertCleansOnItsWay(RepairStation, new(-1.4f, 0, 1.1f), new(1.4f, 0, 1.1f));
    }

    [Theory]
    [InlineData(CarpetCleaningMachineType.FoamerMachine, CarpetUpgradeType.FoamSize)]
    [InlineData(CarpetCleaningMachineType.WaterCleanerMachine, CarpetUpgradeType.WaterSize)]
    public void A_machine_that_gets_better_in_the_players_hands_reaches_farther_at_once(
        CarpetCleaningMachineType machine, CarpetUpgradeType upgrade)
    {
        TakeMachine(machine);
        float before = CleanStanding(Buildings.CarpetArea1);
        Upgrade(upgrade, upgrade, CarpetUpgradeType.MovementSpeed); // which changes no machine
        // A share of 0.3 must grow to at least 0.36. The second station is used because the first
        // carpet is already partly done, and the limit of 0.8 keeps the result clear of a full
        // carpet, where a wider reach could no longer show.
        Assert.InRange(CleanStanding(Buildings.CarpetArea2), before * 1.2f, 0.8f);
    }

    [Theory]
    [InlineData(CarpetCleaningMachineType.FoamerMachine, CarpetUpgradeType.FoamSize)]
    [InlineData(CarpetCleaningMachineType.WaterCleanerMachine, CarpetUpgradeType.WaterSize)]
    public void A_better_machine_is_still_so_after_a_restart(CarpetCleaningMachineType machine, CarpetUpgradeType upgrade)
    {
        TakeMachine(machine);
        Upgrade(upgrade, upgrade);
        float before = CleanStanding(Buildings.CarpetArea1);
        Restart();
        Arrive();
        TakeMachine(machine);
        // The same station and the same spot as before the restart make the two shares comparable.
        Assert.Equal(before, CleanStanding(Buildings.CarpetArea1), 0.02f);
    }

    [Fact]
    public void A_stand_gets_its_machine_back_when_the_player_takes_another_one()
    {
        var stand = TakeFromStand();
        Assert.Equal((CarpetCleaningMachineType.WaterCleanerMachine, false), (MachineInHand, stand.machineModel.Active));
        TakeMachine(CarpetCleaningMachineType.FoamerMachine);
        Assert.True(stand.machineModel.Active);
    }

    [Fact]
    public void A_machine_stays_in_hand_when_one_only_pauses_at_its_stand()
    {
        // TakeFromStand does not move the body, so the place read next lies away from the stand.
        var (body, stand) = (GameManager.Instance.playerMovement.agent, TakeFromStand());
        var aside = body.Position;
        body.PlaceAt(stand.Position);
        World.AssertStays(() => MachineInHand == stand.carpetCleaningMachineType, 1);
        body.PlaceAt(aside);
        World.Step(5);
        body.PlaceAt(stand.Position);
        // Stepping away must start the wait anew. If the two pauses added up, the machine would be
        // gone within this second; so it goes back only after between 1 and 2 seconds at a
        // stretch.
        World.AssertStays(() => MachineInHand == stand.carpetCleaningMachineType, 1);
        World.WaitUntil(() => MachineInHand == CarpetCleaningMachineType.None, 1);
        body.PlaceAt(aside);
        World.Step(5);
        body.PlaceAt(stand.Position);
        // Taking with empty hands is quicker than giving back: 0.6 seconds at most.
        World.WaitUntil(() => MachineInHand == stand.carpetCleaningMachineType, 0.6f);
    }

    /// <summary>He seems to step back, but is where he was.</summary>
    [Theory, InlineData(270), InlineData(0), InlineData(90)]
    public void Neither_machine_nor_cart_stands_in_a_wall(float yawDegrees)
    {
        var body = GameManager.Instance.playerMovement.agent;
        TakeMachine(CarpetCleaningMachineType.WaterCleanerMachine);
        // A loaded cart is needed as well, since the last assertions look at both the machine and
        // the load.
        Load.AddOneItem(Pool.Take(Pieces.CleanCarpets[0]), isAnimated: false, beyondCapacity: true);
        // He stands right on the shop's left edge, and the three yaws turn machine and cart
        // differently towards it.
        body.PlaceAt(Businesses.Carpet.Origin + new Vector3(CarpetPlan.Left, 0, -1));
        body.Object.LocalEulerAngles = new(0, yawDegrees, 0);
        var place = body.Position;
        World.Run(1); // until he has stepped back
        float left = Businesses.Carpet.Origin.X + CarpetPlan.Left;
        var machine = Scenes.FindFirst<CarpetWaterCleanerMachine>()!;
        // Both parts must be at least 0.4 inside the left edge. The next line checks that the body
        // itself has not moved, so only what is seen may shift.
        Assert.All([machine.CleaningSpot.Position, Load.rootTransform.Position], part => Assert.InRange(part.X, left + 0.4f, left + 5));
        Assert.Equal(place, body.Position);
    }

    [Fact]
    public void Whoever_seems_to_stand_at_a_machine_takes_it()
    {
        var stand = FindStand();
        // The spot is 1.6 before the stand's front, not on the stand itself. With empty hands that
        // is near enough; with another machine in hand, the same distance must change nothing, as
        // a later test checks.
        GameManager.Instance.playerMovement.agent.PlaceAt(stand.Position - new Vector3(0, 0, StationModelBuilder.StandDepth / 2 + 1.6f));
        World.WaitUntil(() => MachineInHand == stand.carpetCleaningMachineType, 1);
    }

    [Fact]
    public void Whoever_leaves_just_as_he_would_take_a_machine_leaves_it_there()
    {
        // The brain is kept in a local because the property would look it up anew after the scene
        // has changed.
        var (brain, stand) = (Brain, FindStand());
        var ground = stand.FindInChildren<StandZone>()!;
        GameManager.Instance.playerMovement.agent.PlaceAt(stand.Position);
        // Past 0.8 the zone is nearly complete, so it would finish during the scene change if it
        // went on counting.
        World.WaitUntil(() => ground.progress > 0.8f, 1);
        SceneManager.Instance.LoadScene(SceneType.SceneSelection);
        World.WaitUntil(static () => !SceneManager.Instance.isSceneChanging, 20);
        Assert.False(brain.HasMachine);
    }

    [Fact]
    public void A_machine_for_couches_is_taken_even_while_a_carpet_waits_for_the_one_in_hand()
    {
        OpenStationWithCarpet();
        // The waiting carpet wants just this machine, which is the case where a swap might be held
        // back.
        TakeMachine(CarpetCleaningMachineType.FoamerMachine);
        CurrentScene.Unlock(Buildings.CouchRoom);
        World.WaitUntil(static () => Scenes.FindFirst<CouchCleaningZone>(), 5);
        GameManager.Instance.playerMovement.agent.PlaceAt(Scenes.FindFirst<CouchCleaningZone>()!.Position);
        World.WaitUntil(Brain.playerCouchCleaningHandler.IsAnyMachineEquipped, 5);
    }

    [Fact]
    public void Whoever_pauses_before_the_stands_keeps_the_machine_that_he_has()
    {
        var (taken, other) = (TakeFromStand(), FindStand(CarpetCleaningMachineType.FoamerMachine));
        GameManager.Instance.playerMovement.agent.PlaceAt(other.Position - new Vector3(0, 0, StationModelBuilder.StandDepth / 2 + 1.6f));
        // Three seconds are longer than the second within which an empty-handed player takes a
        // machine from this distance.
        World.AssertStays(() => MachineInHand == taken.carpetCleaningMachineType, 3);
    }

    [Fact]
    public void Whoever_stops_between_two_stands_takes_the_machine_that_is_nearer()
    {
        var (taken, other) = (TakeFromStand(), FindStand(CarpetCleaningMachineType.FoamerMachine));
        // At 0.45 of the way from the foamer to the water machine, the foamer is nearer: 45 parts
        // against 55.
        GameManager.Instance.playerMovement.agent.PlaceAt(Vector3.Lerp(other.Position, taken.Position, 0.45f));
        World.WaitUntil(() => MachineInHand == other.carpetCleaningMachineType, 1);
        // The player has not moved, so the stand of the machine just given back must not win it
        // again.
        World.AssertStays(() => MachineInHand == other.carpetCleaningMachineType, 2);
    }

    [Fact]
    public void A_stand_waits_for_its_machine_while_a_scene_lends_the_player_another_one()
    {
        var stand = TakeFromStand();
        // The selector changes the machine without any stand, and with isInUse false. The stand
        // must not take that for a return.
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.BugVacuum, isInUse: false);
        Assert.False(stand.machineModel.Active);
    }

    [Fact]
    public void Whoever_comes_from_the_couches_finds_his_machine_for_carpets_on_its_stand()
    {
        var stand = TakeFromStand();
        // Completing the couch zone must clear the carpet machine from his hands; completing the
        // stand below must do the reverse, so he never ends up with both.
        Scenes.FindAll<CouchCleaningZone>(includesInactive: true)[0].OnZoneComplete();
        Assert.Equal((true, CarpetCleaningMachineType.None), (Brain.playerCouchCleaningHandler.IsAnyMachineEquipped(), MachineInHand));
        Assert.True(stand.machineModel.Active);
        stand.OnZoneComplete();
        Assert.Equal((false, stand.carpetCleaningMachineType), (Brain.playerCouchCleaningHandler.IsAnyMachineEquipped(), MachineInHand));
    }

    [Fact]
    public void Nobody_walks_through_the_town_as_if_he_pushed_a_machine()
    {
        TakeMachine(CarpetCleaningMachineType.FoamerMachine);
        // The flag has to be seen set first, or its absence in the town would prove nothing.
        Assert.True(IsPushing());
        Visit(SceneType.SceneSelection);
        Assert.False(IsPushing());

        static bool IsPushing() =>
            GameManager.Instance.playerCharacter.CharacterSwitcher.CharacterAnimatorController!.GetAnimBool(NameHash.Of("UsingFoamer"));
    }

    /// <summary>And not only where the player is seen, once here and once there. The machine is before him.</summary>
    void AssertCleansOnItsWay(CarpetStation station, Vector3 from, Vector3 to)
    {
        GameManager.Instance.playerMovement.agent.PlaceAt(station.Position + from);
        World.Step(2);
        // What the first spot alone has cleaned, before the jump.
        float begun = station.cloth.Progress;
        GameManager.Instance.playerMovement.agent.PlaceAt(station.Position + to);
        World.Step(2);
        // If the first spot gives 0.1, at least 0.25 is needed now. Two separate spots of the same
        // size would give only about 0.2, so the strip between them must be clean too.
        Assert.InRange(station.cloth.Progress, begun * 2.5f, 1);
        // With nothing cleaned at the start, the range above would begin at 0 and accept any
        // result.
        Assert.NotEqual(0, begun);
    }

    /// <summary>As if the tutorial had come to it.</summary>
    static CarpetCleanerZone FindStand(CarpetCleaningMachineType machine = CarpetCleaningMachineType.WaterCleanerMachine)
    {
        // Inactive stands are searched too, and one without a match would fail at the next line.
        var stand = Scenes.FindAll<CarpetCleanerZone>(includesInactive: true).Find(it => it.carpetCleaningMachineType == machine)!;
        stand.zoneLock = false;
        return stand;
    }

    static CarpetCleanerZone TakeFromStand()
    {
        // Completes the zone directly, without walking there or waiting.
        var stand = FindStand();
        stand.OnZoneComplete();
        return stand;
    }

    /// <summary>The share of a carpet that somebody cleans who stands in its middle.</summary>
    float CleanStanding(BuildingItem item)
    {
        var station = FindBuilding<CarpetArea>(item);
        CurrentScene.Unlock(item);
        World.Step();
        LayCarpets(station);
        // A fresh carpet wants the foamer. With the water machine in hand, the foaming is brushed
        // on first, so that the share returned is that of the machine under test.
        if (station.WantedMachine != MachineInHand) FinishStep(station);
        var aside = Brain.Position;
        GameManager.Instance.playerMovement.agent.PlaceAt(station.Position);
        World.Run(3); // foam swells
        // He steps off the carpet before the share is read, so that he does not stand on a station
        // when the caller goes on.
        GameManager.Instance.playerMovement.agent.PlaceAt(aside);
        return station.cloth.Progress;
    }
}
