namespace Quenvar.Tests;

public sealed class EasyTutorialTests : WorldWithSaves
{
    [Fact]
    public void Steps_of_a_lesson_only_go_forward_and_an_interrupted_one_counts_as_learnt()
    {
        var lesson = AddLesson();
        Assert.True(lesson.StartTutorialTarget(2));
        Assert.False(lesson.StartTutorialTarget(3)); // one at a time
        Assert.False(lesson.FinishForTargetTutorial(3));
        Assert.True(lesson.FinishForTargetTutorial(2));
        Assert.False(lesson.StartTutorialTarget(2));
        Assert.True(lesson.StartTutorialTarget(3));
        World.Run(6);
        Assert.False(lesson.IsTutorialCompleted);
        Restart();
        lesson = AddLesson();
        Assert.True(lesson.IsTutorialCompleted);
        Assert.False(lesson.StartTutorialTarget(4));
    }

    static EasyTutorial AddLesson() => Scenes.Create("Lesson", null, made => made.Add<EasyTutorial>());
}
