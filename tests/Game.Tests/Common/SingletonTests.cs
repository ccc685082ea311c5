namespace Quenvar.Tests;

public sealed class SingletonTests
{
    [Fact]
    public void A_second_manager_goes_at_once_and_the_first_outlives_the_scene()
    {
        using var world = new HeadlessWorld();
        world.ExpectError("already exists, removing Second");
        var first = Scenes.Create("First").Add<FeedbackManager>();
        Scenes.Create("Second").Add<FeedbackManager>();
        world.Step();
        Assert.Null(Scenes.FindByName("Second"));
        world.Load(static _ => []);
        Assert.Same(first, FeedbackManager.Instance);
        Assert.True(first);
    }
}
