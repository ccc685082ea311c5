/*
 * Checks that a tutorial takes one step at a time, repeats none that is finished, and counts as
 * completed after a restart in the middle of a step.
 */
namespace Quenvar.Tests;

public sealed class EasyTutorialTests : WorldWithSaves
{
    [Fact]
    public void Steps_of_a_tutorial_come_one_at_a_time_and_only_once()
    {
        var tutorial = AddTutorial();
        Assert.True(tutorial.StartTutorialTarget(2));
        Assert.False(tutorial.StartTutorialTarget(3));
        // Step 2 is still running, so step 3 can neither start nor finish before it.
        Assert.False(tutorial.FinishForTargetTutorial(3));
        Assert.True(tutorial.FinishForTargetTutorial(2));
        Assert.False(tutorial.StartTutorialTarget(2));
        Assert.True(tutorial.StartTutorialTarget(3));
    }

    [Fact]
    public void A_tutorial_that_was_interrupted_counts_as_learnt()
    {
        var tutorial = AddTutorial();
        tutorial.StartTutorialTarget(2);
        World.RunUntilSaved();
        // The save holds a step that was begun; only the restart makes it count as completed.
        Assert.False(tutorial.IsTutorialCompleted);
        Restart();
        tutorial = AddTutorial();
        Assert.True(tutorial.IsTutorialCompleted);
        Assert.False(tutorial.StartTutorialTarget(3));
    }

    static EasyTutorial AddTutorial() => Scenes.Create("Lesson", null, made => made.Add<EasyTutorial>());
}
