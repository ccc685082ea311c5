/*
 * Drives the camera handler in a running game, where requests to show something wait in line and
 * hold the player until they are done. Tests hand requests to Handler and advance World until
 * callbacks have written to _seen or IsPlayerHeld changes. Requests made with ShowObject end after
 * their time, while those made with CustomShowObject last until CompleteShowObjectParams gets the
 * handle that was returned. Outdated and unasked requests, scene changes, a fading wall and a
 * building offer during a busy camera are covered as well.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

public sealed class CameraHandlerTests : GameRun
{
    /// <summary>
    /// Callbacks write here in the order in which they run. The test framework makes a new instance
    /// for each case, so the list starts empty.
    /// </summary>
    readonly List<string> _seen = [];

    static CameraHandler Handler => GameManager.Instance.cameraHandler;

    /// <summary>
    /// Held means that input and interstitials are both switched off; as soon as one of them is
    /// active again this is false.
    /// </summary>
    static bool IsPlayerHeld => !InputManager.Instance.activityHandler.IsActive && !InterstitialHandler.ActivityHandler.IsActive;

    [Theory, InlineData(SceneType.Carwash), InlineData(SceneType.Carpet)]
    public void The_camera_is_with_the_player_as_soon_as_the_doors_open(SceneType business)
    {
        Start();
        WaitForGame();
        Visit(business);
        World.Run(0.1f);
        // The viewport runs from 0 to 1 on both axes, so the two ranges together mean that the
        // player is in the picture. Only 0.1 seconds have passed, which leaves no time for a long
        // camera ride.
        var seen = CameraRig.WorldToViewport(GameManager.Instance.playerMovement.Position);
        Assert.InRange(seen.X, 0, 1);
        Assert.InRange(seen.Y, 0, 1);
    }

    [Fact]
    public void What_is_to_be_shown_comes_one_by_one_and_the_player_waits_meanwhile()
    {
        StartInLaundry();
        var shot = Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object);
        Handler.ShowObject(shot, 1, 3, () => _seen.Add("first"));
        Handler.ShowObject(shot, 1, 3, () => _seen.Add("second"));
        World.Run(0.7f); // on its way to the first
        Assert.Empty(_seen);
        Assert.True(IsPlayerHeld);
        // The requested shot already has its priority of 3 and the main camera has dropped to 0,
        // although no callback has run yet.
        Assert.Equal((3, 0), (shot.Priority, Handler.MainVCam.Priority));

        World.WaitUntil(() => !IsPlayerHeld, 9);
        Assert.Equal(["first", "second"], _seen);
        // The player may be let go while the picture is still on its way back, so the live shot
        // gets another second.
        World.WaitUntil(() => Handler.MainVCam == Handler.mainCamera.LiveShot, 1);
        AssertCanWalk();
    }

    [Fact]
    public void What_was_sold_meanwhile_is_not_shown_any_more()
    {
        StartInLaundry();
        var shot = Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object);
        Handler.ShowObject(shot, 1, 3, () => _seen.Add("first"));
        // A request whose isOutdated answers true is skipped, and its onCameraBlendComplete is not
        // called either.
        Handler.ShowObject(shot, 1, 3, onCameraBlendComplete: () => _seen.Add("sold"), isOutdated: static () => true);
        World.WaitUntil(() => !IsPlayerHeld, 9);
        Assert.Equal(["first"], _seen);
    }

    [Fact]
    public void Unasked_the_camera_leaves_the_player_once_a_minute_and_only_for_what_he_does_not_see()
    {
        StartInLaundry();
        var target = Scenes.Create("Something new");
        // In order: a target at the player's feet is in view and not shown; 60 units away it is
        // shown; 30 seconds later it is too soon; another 31 seconds bring the total above a
        // minute, and it is shown again.
        foreach (var (distance, pause, isShown) in new[] { (0, 0, false), (60, 0, true), (60, 30, false), (60, 31, true) })
        {
            World.Run(pause);
            target.Position = GameManager.Instance.playerMovement.Position + Vector3.UnitZ * distance;
            bool hasArrived = false;
            Handler.ShowObject(target, 0.5f, onCameraBlendComplete: () => hasArrived = true, isUnasked: true);
            // A refused request calls back at once, so hasArrived is already true. An accepted one
            // is still on its way at this point.
            Assert.Equal((isShown, !isShown), (Handler.IsShowing, hasArrived));
            World.WaitUntil(() => !Handler.IsShowing, 10);
        }
    }

    /// <summary>Also if he says so before its turn, or twice.</summary>
    [Fact]
    public void A_view_that_its_owner_ends_holds_the_player_until_then()
    {
        StartInLaundry();
        var shot = Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object);
        // The third argument runs when the owner ends the view, the fourth when the camera has
        // arrived.
        var first = Handler.CustomShowObject(shot, 9, () => _seen.Add("first over"), () => _seen.Add("first"));
        var second = Handler.CustomShowObject(shot, 9, () => _seen.Add("second over"));
        World.AssertStays(() => IsPlayerHeld, 5);
        // The second view is ended while it still waits behind the first. Its callback runs at
        // once, and the player stays held because of the first.
        Handler.CompleteShowObjectParams(second);
        Assert.Equal(["first", "second over"], _seen);
        Assert.True(IsPlayerHeld);
        // The second pass ends a view that is over already, which must not add "first over" again.
        for (int i = 0; i < 2; i++) Handler.CompleteShowObjectParams(first);
        World.AssertStays(() => !IsPlayerHeld, 1);
        Assert.Equal(["first", "second over", "first over"], _seen);
    }

    [Fact]
    public void What_is_asked_for_instead_of_something_outdated_is_shown_to_its_end()
    {
        StartInLaundry();
        var shot = Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object);
        // The fourth argument of ShowObject runs even though the request is outdated, unlike
        // onCameraBlendComplete. It asks for a replacement, which has to be shown before the one
        // called "next".
        Handler.ShowObject(shot, 1, 3, () => Handler.ShowObject(shot, 1, 3, () => _seen.Add("instead")), isOutdated: static () => true);
        Handler.ShowObject(shot, 1, 3, () => _seen.Add("next"));
        World.WaitUntil(() => _seen.Count == 1, 5);
        // One view is over and one is still to come, so the player must not be let go between
        // them.
        Assert.True(IsPlayerHeld);
        World.WaitUntil(() => !IsPlayerHeld, 5);
        Assert.Equal(["instead", "next"], _seen);
    }

    [Fact]
    public void A_scene_change_drops_what_is_shown_for_good()
    {
        StartInLaundry();
        var shot = Handler.GetSceneCamera(SceneType.Carpet).virtualCamera;
        Handler.ShowObject(shot, 6, 3, () => _seen.Add("dropped"));
        // Stands in line behind the first request, so its turn has not come when the scene
        // changes.
        var waiting = Handler.CustomShowObject(shot, 3, () => _seen.Add("never"));
        World.Run(1); // on its way there
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.WaitUntil(() => SceneEvents.Contains("loaded SceneSelection"), 10);
        Assert.Equal((0, Handler.GetSceneCamera(SceneType.SceneSelection).virtualCamera), (shot.Priority, Handler.MainVCam));

        Handler.CustomShowObject(shot, 3, () => _seen.Add("new"));
        // The handle dates from before the scene change. Completing it must neither call back nor
        // end the new view that was just asked for.
        Handler.CompleteShowObjectParams(waiting);
        // Eight seconds are longer than the six that the first request asked for, so a callback
        // that had survived would show up here.
        World.AssertStays(() => _seen.Count == 0, 8);
        Assert.True(IsPlayerHeld);
    }

    [Fact]
    public void What_a_scene_asks_for_while_it_goes_does_not_hold_the_player_in_the_next_one()
    {
        StartInLaundry();
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        // The request has to fall between the start of the change and the loading of the next
        // scene, hence the wait for the flag.
        World.WaitUntil(() => SceneManager.Instance.isSceneChanging, 10);
        Handler.CustomShowObject(Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object), 3);
        World.WaitUntil(() => SceneEvents.Contains("loaded SceneSelection"), 10);
        World.WaitUntil(() => !IsPlayerHeld, 1);
    }

    [Fact]
    public void The_wall_before_the_camera_can_be_seen_through_while_the_player_is_behind_it()
    {
        StartInLaundry();
        var wall = Scenes.FindFirst<Fader>()!;
        // The place behind the wall is the centre of its box collider, taken to world space and
        // put on floor height.
        var (hall, behind) = (GameManager.Instance.playerMovement.Position, wall.Object.ToWorld(wall.Find<BoxCollider>()!.Centre) with { Y = 0 });
        var customer = ZoneVisitor.CreateAt(behind);
        foreach (bool isBehind in new[] { true, false })
        {
            GameManager.Instance.playerMovement.agent.PlaceAt(isBehind ? behind : hall);
            World.Run(0.2f); // until the wall has noticed
            // The customer leaves while the player stays, so in the first pass the wall must
            // remain faded. It has to go by the player and not by whoever walks out.
            customer.Position = hall;
            World.Run(1.5f); // until it has faded
            Assert.All(wall.Object.FindAllInChildren<MeshView>(), part => Assert.Equal(isBehind, part.Tint.A < 100));
        }
    }

    [Fact]
    public void A_request_ends_though_a_camera_with_higher_priority_hides_it()
    {
        StartInLaundry();
        // Far above the 8 of the request below, so the requested view cannot win the picture and
        // has to end by its time alone.
        Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object).Priority = 999;
        int cameras = Scenes.FindAll<CameraShot>().Count;
        Handler.ShowObject(GameManager.Instance.playerMovement.Object, 1, 8);
        World.Run(4); // a second was asked for
        // The number of cameras has to be as before, so one made for the request may not remain.
        Assert.Equal((false, cameras), (IsPlayerHeld, Scenes.FindAll<CameraShot>().Count));
    }

    [Fact]
    public void A_building_comes_on_offer_though_the_camera_is_busy_elsewhere()
    {
        StartInLaundry();
        Handler.CustomShowObject(Handler.GetSampleCamera(GameManager.Instance.playerMovement.Object), 9); // which never ends
        var next = CurrentScene.Find(Buildings.LaundryExpansion);
        // Without requirements only the busy camera could hold the offer back.
        next.requireBuildings.Clear();
        next.MakeAvailable(isLastInList: true, Scenes.FindFirst<BuildingFeedbacks>());
        Assert.False(next.IsAvailable);
        // The view in front is not ended by anybody, so the offer has to come by itself within six
        // seconds.
        World.WaitUntil(() => next.IsAvailable, 6);
    }
}
