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

        pointers.FinishForTargetTutorial(goal);
        World.Step();
        Assert.False(arrow.mainFollower.Object.IsActiveInScene);
        pointers.FinishTutorial();
        Assert.False(arrow.canvasRect.Object.Active);
    }
}
