namespace Quenvar.Tests;

public sealed class EasyTutorialTests : SaveWorld
{
    [Fact]
    public void Steps_only_go_forward_and_a_lesson_that_was_left_counts_as_learnt()
    {
        var lesson = Open();
        Assert.True(lesson.StartTutorialTarget(2));
        Assert.False(lesson.StartTutorialTarget(3)); // one at a time
        Assert.False(lesson.FinishForTargetTutorial(3));
        Assert.True(lesson.FinishForTargetTutorial(2));
        Assert.False(lesson.StartTutorialTarget(2));
        Assert.True(lesson.StartTutorialTarget(3));
        World.Run(6);
        Assert.False(lesson.IsTutorialCompleted);
        Restart();
        lesson = Open();
        Assert.True(lesson.IsTutorialCompleted);
        Assert.False(lesson.StartTutorialTarget(4));
    }

    static EasyTutorial Open() => Scenes.Create("Lesson", null, made => made.Add<EasyTutorial>());
}
