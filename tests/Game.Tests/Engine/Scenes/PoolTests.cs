/*
 * Checks that pooled instances are reused, placed afresh and dropped with their scene. Each test
 * takes an Item from the shared template, returns it and looks at what survives; Item counts its
 * own lifecycle calls and notes where it stood when enabled. Dispose ends the world after each
 * test.
 */
namespace Quenvar.Tests;

public sealed class PoolTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly Template<Item> _template = new("item", o => o.Add<Item>());

    public void Dispose() => _world.Dispose();

    [Fact]
    public void An_instance_is_used_again_and_stands_where_it_was_asked_for()
    {
        Vector3 place = new(1, 2, 3);
        var first = Pool.Take(_template, place, Quaternion.Identity);
        _world.Step();
        Pool.Return(first);
        // Returning twice must count once: a second entry in the pool would make the last Take
        // hand out the same instance again.
        Pool.Return(first);
        var shelf = Scenes.Create("shelf");
        shelf.Position = new(5, 0, 0);
        var again = Pool.Take(_template, place, Quaternion.Identity, shelf);
        _world.Step();
        Assert.Same(first, again);
        Assert.NotSame(first, Pool.Take(_template));
        Assert.Equal((1, 1, 2), (again.Creations, again.Starts, again.Enablings));
        Assert.Equal([place, place], again.SeenAt);
        Assert.Equal(place, again.Position);
    }

    [Fact]
    public void An_item_that_was_returned_outlives_what_it_hung_on_but_not_its_scene()
    {
        _world.Load(Empty);
        var car = Scenes.Create("car");
        var item = Pool.Take(_template, car);
        // Returned before the car goes, so the item must no longer hang on it when DestroyNow
        // runs.
        Pool.Return(item);
        Scenes.DestroyNow(car);
        Assert.True(item);
        _world.Load(Empty);
        Assert.False(item);
        Assert.True(Pool.Take(_template));
    }

    [Fact]
    public void An_item_that_was_taken_into_another_scene_is_gone_when_it_is_returned()
    {
        _world.Load(Empty);
        var item = Pool.Take(_template);
        Scenes.SurviveLoads(item.Object);
        _world.Load(Empty);
        Pool.Return(item);
        _world.Step();
        Assert.False(item);
    }

    static IEnumerable<float> Empty(LoadedScene scene)
    {
        yield return 1;
    }

    sealed class Item : Component
    {
        public readonly List<Vector3> SeenAt = [];
        public int Creations, Starts, Enablings;

        protected override void OnCreate() => Creations++;

        protected override void OnStart() => Starts++;

        protected override void OnEnable()
        {
            Enablings++;
            SeenAt.Add(Position);
            // Moves the item off its place while it is being enabled; the final position check
            // holds only if the requested place still wins afterwards.
            Object.LocalPosition = default;
        }
    }
}
