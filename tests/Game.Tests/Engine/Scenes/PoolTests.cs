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
    public void Items_outlive_neither_their_scene_nor_what_they_hung_on()
    {
        _world.Load(Empty);
        var car = Scenes.Create("car");
        var returned = Pool.Take(_template, car);
        var kept = Pool.Take(_template);
        Scenes.SurviveLoads(kept.Object);
        Pool.Return(returned);
        Scenes.DestroyNow(car);
        Assert.True(returned);

        _world.Load(Empty);
        Assert.False(returned);
        Pool.Return(kept);
        _world.Step();
        Assert.False(kept);
        Assert.True(Pool.Take(_template));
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
            Object.LocalPosition = default;
        }
    }
}
