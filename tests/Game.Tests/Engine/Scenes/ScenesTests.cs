/*
 * Checks how scenes are built step by step, reported on and unloaded. Builders are iterators whose
 * yielded numbers are progress, and the world's steps drive them; small components record from
 * OnStart whether the first frame hooks ran before a callback came.
 */
namespace Quenvar.Tests;

public class ScenesTests
{
    sealed class Starter : Component
    {
        public static bool Ready;
        protected override void OnStart() => Ready = true;
    }

    static IEnumerable<float> Build(LoadedScene scene)
    {
        Scenes.Create("first");
        yield return 0.2f;
        Scenes.Create("second").Add<Starter>();
    }

    [Fact]
    public void A_load_reports_to_a_caller_that_it_destroys_and_is_done_after_the_first_frame_hooks()
    {
        using var world = new HeadlessWorld();
        // Static state outlives a test, and another test here also runs Build, so it is cleared
        // first.
        Starter.Ready = false;
        var reports = new List<(float Progress, bool Done, bool Ready)>();
        world.Load(_ => []);
        var caller = Scenes.Create("caller");
        var manager = Scenes.Create("manager");
        Scenes.SurviveLoads(manager);
        Scenes.LoadInstead("next", Build, (progress, done) => reports.Add((progress, done, Starter.Ready)));
        Assert.Empty(reports);
        world.Step(6);
        // Build yields only 0.2; the 0.5 comes from the loader. Ready is true just in the last
        // report, so OnStart of the new scene has run before the load calls itself done.
        Assert.Equal([(0.2f, false, false), (0.5f, false, false), (1, true, true)], reports);
        Assert.True(!caller && manager);
        Assert.Equal("next", Scenes.FindByName("second")!.Scene.Name);
    }

    [Fact]
    public void A_scene_that_cannot_be_built_to_its_end_opens_with_what_there_is()
    {
        using var world = new HeadlessWorld();
        world.ExpectError("Building the scene World: InvalidOperationException: broken");
        world.Load(BuildHalf);
        Assert.NotNull(Scenes.FindByName("first half"));

        // An iterator runs only when advanced, so the exception comes after the first object
        // exists and one progress value was given.
        static IEnumerable<float> BuildHalf(LoadedScene scene)
        {
            Scenes.Create("first half");
            yield return 0.5f;
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void An_unload_asked_for_in_a_first_frame_hook_is_done_before_it_says_so()
    {
        using var world = new HeadlessWorld();
        world.Load(Build);
        // Three states: null means the callback never came, false that it came too early.
        bool? wasGone = null;
        Scenes.Create("asker").Add<Asker>(asker => asker.Ask = () =>
        {
            var old = Scenes.FindByName("second")!.Scene;
            Scenes.Unload(old, () => wasGone = old.IsUnloaded);
        });
        world.Step(3);
        Assert.True(wasGone);
    }

    sealed class Asker : Component
    {
        public Action Ask = null!;
        protected override void OnStart() => Ask();
    }
}
