/*
 * Plays the whole game in the laundry scene and checks the rooms that can be bought beside it: how
 * a purchase happens, what the lounge shows, and what the remote configuration changes. Time
 * passes only as a test asks for it, through the World calls and the walking helpers, and results
 * are read from the live scene objects. Tests that change LaundryRemoteConfig.Current do so after
 * WaitForConfiguration and before Arrive, so that the player arrives in a scene that knows the new
 * values.
 */
namespace Quenvar.Tests;

/// <summary>The rooms beside the laundry, in the whole game.</summary>
public sealed class LaundryRoomTests() : BusinessRun(SceneType.Laundry)
{
    [Fact]
    public void With_all_rooms_open_nothing_is_lost_and_people_serve_themselves()
    {
        Start(frameSeconds: LongFrameSeconds);
        var laundry = new FullLaundryBot();
        Play(laundry, 10 * 60);
        var figures = laundry.Figures.ToDictionary(figure => figure.Name, figure => figure.Value);
        // An exact balance fails for a garment that vanishes as well as for one that is counted
        // twice.
        Assert.Equal(figures["garments_in"], figures["garments_out"] + figures["garments_in_play"]);
        Assert.Equal(figures["pairs_in"], figures["pairs_out"] + figures["pairs_in_play"]);
        // Over 600 seconds this allows one pair every 2 seconds at the slowest and one every 0.75
        // at the fastest.
        Assert.InRange(figures["pairs_out"], 300, 800);
        Assert.InRange(figures["self_served"], 80, 400);
    }

    /// <summary>
    /// The two distances enclose the edge of the zone: measured towards negative Z from the front
    /// edge of the room's name, 1.4 still buys and 1.7 does not.
    /// </summary>
    [Theory]
    [InlineData(1.4f, true)]
    [InlineData(1.7f, false)]
    public void Whoever_seems_to_stand_in_a_zone_buys_there(float distance, bool isBought)
    {
        StartAndWalk();
        var room = CurrentScene.Find(Buildings.StaffRoom);
        // The full price is earned in both cases, so that only the distance can decide whether the
        // room is bought.
        IdleInventory.EarnMoney(room.persistData.cost.amount);
        GameManager.Instance.playerMovement.WalkTo(room.dropZone!.FindInChildren<ZoneName>()!.FrontEdgeMiddle - Vector3.UnitZ * distance);
        World.Run(6); // enough for the way and for paying
        Assert.Equal(isBought, room.IsUnlocked);
    }

    [Fact]
    public void The_lounge_says_what_it_waits_for_while_somebody_stands_before_it()
    {
        Enter();
        var sign = Scenes.FindFirst<CompleteOthersZone>(includesInactive: true)!;
        Assert.False(sign.Object.Active);
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        // The sign comes on with the expansion, and the walk begins only when the camera has
        // finished showing things.
        World.WaitUntil(() => sign.Object.Active && !GameManager.Instance.cameraHandler.IsShowing, 10);
        WalkUntil(sign.Position, () => sign.canvasTransform.IsActiveInScene, 30);
        Assert.Equal("First buy: Staff room", sign.canvasTransform.Find<ZoneName>()!.Words);
        WalkUntil(sign.Position - Vector3.UnitZ * 4, () => !sign.canvasTransform.Active, 10);
    }

    [Fact]
    public void The_lounge_is_shown_when_it_is_for_sale()
    {
        Enter();
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        World.WaitUntil(() => !GameManager.Instance.cameraHandler.IsShowing, 10);
        CurrentScene.Find(Buildings.Lounge).MakeAvailable();
        World.WaitUntil(() => GameManager.Instance.cameraHandler.IsShowing, 5);
        // Inactive objects are searched too, so a sign that is merely hidden does not pass; it has
        // to be gone.
        Assert.Null(Scenes.FindFirst<CompleteOthersZone>(includesInactive: true));
    }

    [Fact]
    public void The_lounge_has_a_trophy_for_each_room_which_turns_golden_with_its_purchase()
    {
        Enter();
        CurrentScene.Unlock(Buildings.LaundryExpansion, Buildings.Lounge);
        World.WaitUntil(() => Scenes.FindFirst<Trophies>(), 5);
        var trophies = Scenes.FindFirst<Trophies>()!.trophies;
        // The expansion and the lounge are already bought here, and neither may turn a trophy
        // golden; only the building a trophy names does that.
        Assert.All(trophies, static trophy => Assert.NotEqual(Palette.Gold, trophy.Model.Tint));
        CurrentScene.Unlock(trophies[0].ForBuilding);
        World.WaitUntil(() => trophies[0].Model.Tint == Palette.Gold, 3);
    }

    [Fact]
    public void A_configuration_can_hold_the_staff_room_back_until_the_player_has_some_money()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.isSecondMachinesOrdered = true;
        Arrive();
        // Earning the difference brings the total to exactly 50 whatever the player starts with,
        // for example 30 more on top of 20. The room is still held back at 50 and comes on offer
        // at 51.
        IdleInventory.EarnMoney(50 - IdleInventory.TotalMoney);
        Assert.False(CurrentScene.Find(Buildings.StaffRoom).IsAvailable);
        IdleInventory.EarnMoney(1);
        Assert.True(CurrentScene.Find(Buildings.StaffRoom).IsAvailable);
    }

    [Fact]
    public void A_configuration_can_name_the_staff_room()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.hrDropZoneText = "CREW";
        Arrive();
        World.Step(2);
        Assert.Equal("CREW", Scenes.FindFirst<RemoteHrTextSetter>()!.text.Text);
    }

    [Fact]
    public void A_configuration_can_keep_the_way_to_town_closed_also_after_a_restart()
    {
        Start();
        AssertStaysClosed();
        Restart();
        AssertStaysClosed();

        void AssertStaysClosed()
        {
            // Runs once for each start, because the value is set on the configuration of the
            // current run. The lesson is ended so that it cannot be what keeps the button closed.
            WaitForConfiguration();
            LaundryRemoteConfig.Current.hasSceneChanger = false;
            Arrive();
            LaundryLesson.End();
            Assert.False(GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive);
        }
    }
}
