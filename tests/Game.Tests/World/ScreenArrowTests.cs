namespace Quenvar.Tests;

/// <summary>The arrow on the screen, with which tutorials point if the configuration prefers it.</summary>
public sealed class ScreenArrowTests : GameRun
{
    [Fact]
    public void It_stands_over_each_goal_of_a_tutorial_and_goes_with_the_last()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.ArrowOnboardingState = ArrowOnboardingState.Sprite;
        WaitAndVisit(SceneType.Carpet);
        WaitForDoors();
        var pointers = EasyTutorial.Instance.tutorialArrowController;
        var arrow = pointers.screenArrow;
        pointers.StopActiveTutorial();
        pointers.FinishTutorial();
        Assert.False(arrow.canvasRect.Object.Active);
        pointers.StartTutorial();
        var goal = Scenes.Create("Goal", build: made => made.Position = PlayerMovement.Current.Position + Vector3.UnitX);
        pointers.StartTutorialTarget(goal, 1, showWithCamera: false);
        World.Step(2);
        Assert.True(arrow.mainFollower.Object.IsActiveInScene);
        Assert.False(pointers.arrows.verticalArrow.Active);
        var seen = CameraRig.WorldToScreen(goal.Position);
        Assert.InRange(Vector3.Distance(seen with { Z = 0 }, arrow.mainFollower.Position), 0, 30); // the camera may still move

        var below = goal.Position; // out of sight
        while (CameraRig.WorldToScreen(below).Y is >= 0 and var height && height <= Screen.Height) below -= Vector3.UnitZ;
        var next = Scenes.Create("Next", build: made => made.Position = below);
        pointers.StartTutorialTarget(next, 1, showWithCamera: false);
        Assert.Equal(goal, arrow.target);
        pointers.FinishForTargetTutorial(goal);
        World.Step();
        Assert.False(arrow.mainFollower.Object.IsActiveInScene);
        pointers.StartTutorialTarget(goal, 1, showWithCamera: false); // it is done
        Assert.Null(arrow.target);
        pointers.StartTutorialTarget(next, 1, showWithCamera: false);
        World.Run(1);
        Assert.InRange(Vector3.Distance(arrow.playerFollower.Position, arrow.mainFollower.Position), 1, 2 * arrow.arrowOffset * Screen.Scale);
        pointers.StopActiveTutorial();
        pointers.Forget(goal);
        pointers.StartTutorialTarget(goal, 1, showWithCamera: false);
        Assert.Equal(goal, arrow.target);
        pointers.StopActiveTutorial();
        pointers.FinishTutorial();
        Assert.False(arrow.canvasRect.Object.Active);
    }
}
