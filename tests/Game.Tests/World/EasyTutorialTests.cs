namespace Quenvar.Tests;

public sealed class EasyTutorialTests : WorldWithSaves
{
    [Fact]
    public void Steps_of_a_tutorial_only_go_forward_and_an_interrupted_one_counts_as_learnt()
    {
        var tutorial = AddTutorial();
        Assert.True(tutorial.StartTutorialTarget(2));
        Assert.False(tutorial.StartTutorialTarget(3)); // one at a time
        Assert.False(tutorial.FinishForTargetTutorial(3));
        Assert.True(tutorial.FinishForTargetTutorial(2));
        Assert.False(tutorial.StartTutorialTarget(2));
        Assert.True(tutorial.StartTutorialTarget(3));
        World.RunUntilSaved();
        Assert.False(tutorial.IsTutorialCompleted);
        Restart();
        tutorial = AddTutorial();
        Assert.True(tutorial.IsTutorialCompleted);
        Assert.False(tutorial.StartTutorialTarget(4));
    }

    static EasyTutorial AddTutorial() => Scenes.Create("Lesson", null, made => made.Add<EasyTutorial>());
}
