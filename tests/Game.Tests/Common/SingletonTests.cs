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

    [Fact]
    public void Two_things_that_would_share_a_record_are_named()
    {
        using var world = new HeadlessWorld();
        world.ExpectError("Second and First share the id washer");
        foreach (string name in new[] { "First", "Second" }) Scenes.Create(name).Add<UniqueMonoBehaviour>(it => it.uniqueId = "washer");
        foreach (string name in new[] { "Third", "Fourth" }) Scenes.Create(name).Add<UniqueMonoBehaviour>();
    }
}
