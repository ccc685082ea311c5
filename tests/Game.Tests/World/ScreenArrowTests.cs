/*
 * Points the tutorial arrow at freshly made goals and checks where it stands on the screen, which
 * goal it holds and when it goes out. The constructor prepares each test: the arrow state is set
 * to Sprite once the configuration has arrived and before the carpet scene is visited, and the
 * tutorial of that scene is stopped so that the arrow is free. After that the tests go through
 * AddGoal and PointAt and read the result from Arrow.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

/// <summary>The arrow on the screen, with which tutorials point if the configuration prefers it.</summary>
public sealed class ScreenArrowTests : GameRun
{
    readonly TutorialArrowController _pointers;

    public ScreenArrowTests()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.ArrowOnboardingState = ArrowOnboardingState.Sprite;
        WaitAndVisit(SceneType.Carpet);
        WaitForDoors();
        _pointers = EasyTutorial.Instance.tutorialArrowController;
        _pointers.StopActiveTutorial(); // that of the carpet shop
    }

    WorldToCanvasTutorialArrow Arrow => _pointers.screenArrow;

    [Fact]
    public void It_stands_over_a_goal_in_sight()
    {
        var goal = AddGoal(GameManager.Instance.playerMovement.Position + Vector3.UnitX);
        PointAt(goal);
        Assert.True(Arrow.mainFollower.Object.IsActiveInScene);
        Assert.False(_pointers.arrows.verticalArrow.Active, "There is another arrow in the world.");
        // Z is cleared so that the depth of the goal in front of the camera does not count as
        // distance on the screen.
        var seen = CameraRig.WorldToScreen(goal.Position) with { Z = 0 };
        Assert.InRange(Vector3.Distance(seen, Arrow.mainFollower.Position), 0, 30); // the camera may still move
    }

    [Fact]
    public void It_stays_with_the_player_while_the_goal_is_out_of_sight()
    {
        // Starts at the player and goes back one unit at a time until the projected height leaves
        // the screen, so the goal is just out of sight wherever the camera stands.
        var below = GameManager.Instance.playerMovement.Position;
        while (CameraRig.WorldToScreen(below).Y is >= 0 and var height && height <= Screen.Height) below -= Vector3.UnitZ;
        PointAt(AddGoal(below));
        World.Run(1); // until it is there
        Assert.InRange(Vector3.Distance(Arrow.playerFollower.Position, Arrow.mainFollower.Position), 1, 2 * Arrow.arrowOffset * Screen.Scale);
    }

    [Fact]
    public void It_leads_to_one_goal_after_the_other()
    {
        var (goal, next) = (AddGoal(default), AddGoal(Vector3.UnitX));
        PointAt(goal);
        PointAt(next);
        // The second request is turned down while the first goal is open, and it is not kept for
        // later either: once the first is finished the arrow goes out, and the next goal has to be
        // asked for again.
        Assert.Equal(goal, Arrow.target);
        _pointers.FinishForTargetTutorial(goal);
        World.Step();
        Assert.False(Arrow.mainFollower.Object.IsActiveInScene);
        PointAt(next);
        Assert.Equal(next, Arrow.target);
    }

    [Fact]
    public void It_comes_back_to_a_goal_only_if_that_is_to_be_done_again()
    {
        var goal = AddGoal(default);
        PointAt(goal);
        _pointers.FinishForTargetTutorial(goal);
        PointAt(goal);
        // A finished goal is remembered, so pointing at it again has no effect until Forget
        // removes it.
        Assert.Null(Arrow.target);
        _pointers.Forget(goal);
        PointAt(goal);
        Assert.Equal(goal, Arrow.target);
    }

    [Fact]
    public void It_goes_when_there_is_nowhere_to_lead()
    {
        PointAt(AddGoal(default));
        Assert.True(Arrow.canvasRect.Object.Active);
        _pointers.StopActiveTutorial();
        Assert.False(Arrow.canvasRect.Object.Active);
    }

    [Fact]
    public void It_leads_through_the_first_couch()
    {
        Scenes.FindFirst<CarpetTutorial>()!.IsTutorialCompleted = true;
        Arrow.FinishTutorial(); // as after that
        CurrentScene.Unlock(Buildings.CouchRoom);
        World.WaitUntil(() => Arrow.mainFollower.Object.IsActiveInScene, 30);
        Assert.Same(Scenes.FindFirst<CouchFoamingMachine>()!.Object, Arrow.target);
    }

    [Fact]
    public void It_stays_behind_when_the_player_leaves_in_the_middle()
    {
        PointAt(AddGoal(default));
        var arrow = Arrow;
        Visit(SceneType.SceneSelection);
        Assert.Null(arrow.target);
    }

    static SceneObject AddGoal(Vector3 place) => Scenes.Create("Goal", build: made => made.Position = place);

    void PointAt(SceneObject goal)
    {
        _pointers.StartTutorialTarget(goal, 1, showWithCamera: false);
        // The steps give the arrow time to react, so callers can read it right after this method.
        World.Step(2);
    }
}
