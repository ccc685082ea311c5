/*
 * Plays the trip to the golden carpet in a running game and checks pay, place, machine, camera and
 * the button to town. MakeTrip has one bot play the way there and back; tests that need only a
 * part of the trip call GoToGoldenCarpet themselves and wait for the player's position or for the
 * water cleaner in his hand, which marks his arrival. Enter or EnterAfterTutorial comes first in
 * each test, since the player and the controller are looked up in the running scene.
 */
namespace Quenvar.Tests;

/// <summary>The trip to the golden carpet, which pays much and ends where it began.</summary>
public sealed class GoldenCarpetTests : CarpetRun
{
    [Fact]
    public void The_golden_carpet_pays_what_it_promises_each_time()
    {
        Enter();
        for (int trip = 1; trip <= 2; trip++)
        {
            MakeTrip();
            World.RunUntilPaid();
            // The total runs on over both trips: once the promised pay after the first, twice
            // after the second, so a trip that paid nothing or double would show.
            Assert.Equal(trip * LaundryRemoteConfig.Current.goldenCarpetMoney, IdleInventory.TotalCarpetMoney);
        }
    }

    [Fact]
    public void After_the_golden_carpet_the_player_stands_where_he_was_with_the_machine_that_he_had()
    {
        EnterAfterTutorial();
        LeaveAndReturn(); // by now the way to town is open
        // A foamer differs from the water cleaner that the trip puts in his hand, so the check
        // below can tell a machine given back from one left over.
        Brain.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.FoamerMachine, isInUse: false);
        var place = Brain.Position;
        MakeTrip();
        Assert.Equal(GameManager.Instance.cameraHandler.MainVCam, GameManager.Instance.cameraHandler.mainCamera.LiveShot);
        Assert.Equal(CarpetCleaningMachineType.FoamerMachine, MachineInHand);
        Assert.InRange(Vector3.Distance(place, Brain.Position), 0, 0.5f);
        Assert.True(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
    }

    [Fact]
    public void Whoever_quits_at_the_golden_carpet_gets_all_its_money()
    {
        Enter();
        int before = IdleInventory.TotalCarpetMoney;
        // This stops at the first rise of the total, when perhaps only a part has been counted;
        // the rest must be there after the restart.
        PlayUntil(new GoldenCarpetBot(), () => IdleInventory.TotalCarpetMoney > before, 60);
        Restart();
        World.WaitUntil(() => IdleInventory.Instance, 20);
        Assert.Equal(before + LaundryRemoteConfig.Current.goldenCarpetMoney, IdleInventory.TotalCarpetMoney);
    }

    [Fact]
    public void Nobody_misses_the_golden_carpet_because_of_another_fade()
    {
        Enter();
        // A plain Fade that comes while another runs is dropped, so the trip must wait for its
        // turn or the player would never arrive.
        GameManager.Instance.cameraFader.Fade(1, static () => { });
        var golden = Scenes.FindFirst<GoldenCarpetController>()!;
        golden.GoToGoldenCarpet();
        World.WaitUntil(() => Vector3.Distance(golden.point.Position, Brain.Position) < 1, 6);
    }

    /// <summary>Whoever has bought something makes room for it, perhaps just when it gets dark.</summary>
    [Fact]
    public void Nobody_steps_back_into_the_shop_from_the_golden_carpet()
    {
        Enter();
        var golden = Scenes.FindFirst<GoldenCarpetController>()!;
        golden.GoToGoldenCarpet();
        World.WaitUntil(() =>
        {
            // He is sent to the spawn point at every check until he arrives, so that one of these
            // moves falls into the dark moment.
            if (!IsThere()) Brain.DoAction(PlayerBrain.Action.Move, target: SceneController.Instance.SpawnPoint);
            return IsThere();
        }, 6);
        // A move that outlived the journey would pull him back now, so arriving once is not
        // enough.
        World.AssertStays(IsThere, 1);

        bool IsThere() => Vector3.Distance(golden.point.Position, Brain.Position) < 1;
    }

    [Fact]
    public void The_way_to_town_is_closed_at_the_golden_carpet()
    {
        EnterAfterTutorial();
        LeaveAndReturn(); // by now it is open
        Scenes.FindFirst<GoldenCarpetController>()!.GoToGoldenCarpet();
        World.WaitUntil(() => MachineInHand == CarpetCleaningMachineType.WaterCleanerMachine, 6);
        Assert.False(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
    }

    [Fact]
    public void Whoever_leaves_on_his_way_to_the_golden_carpet_can_leave_the_next_business_too()
    {
        EnterAfterTutorial();
        Scenes.FindFirst<GoldenCarpetController>()!.GoToGoldenCarpet();
        // He leaves without waiting for the arrival, so the closing of the button must not reach
        // into the next business.
        LeaveAndReturn();
        Assert.True(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
    }

    [Fact]
    public void Whoever_leaves_from_the_golden_carpet_is_back_in_the_shop_when_he_returns()
    {
        EnterAfterTutorial();
        var place = Brain.Position;
        Scenes.FindFirst<GoldenCarpetController>()!.GoToGoldenCarpet();
        World.WaitUntil(() => MachineInHand == CarpetCleaningMachineType.WaterCleanerMachine, 6);
        LeaveAndReturn();
        Assert.InRange(Vector3.Distance(place, Brain.Position), 0, 0.5f);
        Assert.Equal(CarpetCleaningMachineType.None, MachineInHand);
    }

    [Fact]
    public void Whoever_comes_from_the_couches_leaves_his_machine_there()
    {
        Enter();
        Brain.playerCouchCleaningHandler.EquipMachine(CouchMachine.MachineTypes.CouchFoamMachine);
        Scenes.FindFirst<GoldenCarpetController>()!.GoToGoldenCarpet();
        World.WaitUntil(() => MachineInHand == CarpetCleaningMachineType.WaterCleanerMachine, 6);
        Assert.False(Brain.playerCouchCleaningHandler.IsAnyMachineEquipped());
    }

    void MakeTrip()
    {
        var bot = new GoldenCarpetBot();
        // The bot is kept for both stages, because its own IsBack ends the second.
        PlayUntil(bot, () => GoldenCarpetBreaker.IsPlayerThere && MachineInHand == CarpetCleaningMachineType.WaterCleanerMachine, 60);
        PlayUntil(bot, () => bot.IsBack, 60);
    }

}
