/*
 * Destroys an object that carries a listener and then goes on using both, to check that calls on
 * them have no effect. Destruction is only marked by Scenes.Destroy and takes place at the end of
 * the frame, so most tests use DestroyIt, which also steps the world. The listener keeps its list
 * of heard events afterwards, and an empty list proves that nothing reached it.
 */
namespace Quenvar.Tests;

/// <summary>Whoever goes on with what he has destroyed is warned, and nothing else happens.</summary>
public sealed class DestroyedObjectTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly SceneObject _gone = Scenes.Create("gone");
    readonly Listener _listener;

    /// <summary>
    /// The listener needs the object from another field, which a field initializer may not use.
    /// </summary>
    public DestroyedObjectTests() => _listener = _gone.Add<Listener>();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void What_is_destroyed_lives_until_the_end_of_its_frame()
    {
        Scenes.Destroy(_gone);
        Assert.True(_listener);
        _world.Step();
        Assert.False(_listener);
    }

    [Fact]
    public void What_is_to_go_later_stays_for_so_long()
    {
        Scenes.Destroy(_gone, 1);
        // Together the two waits place the end between 0.9 and 1.1 seconds.
        _world.AssertStays(() => _gone, 0.9f);
        _world.WaitUntil(() => !_gone, 0.2f);
    }

    [Fact]
    public void What_was_destroyed_equals_null_but_can_be_taken_off_a_list()
    {
        IListener face = _listener;
        List<Listener> list = [_listener];
        DestroyIt();
        // Comparing the component with null tells that it is destroyed, while a variable of an
        // interface type has to ask IsAlive. The reference itself is still there, and the list
        // finds it by equality with itself.
        Assert.True(_listener == null);
        Assert.False(face.IsAlive());
        Assert.True(list.Remove(_listener!));
    }

    [Fact]
    public void An_event_passes_over_a_destroyed_listener_and_reaches_the_others()
    {
        var other = Scenes.Create("other").Add<Listener>();
        // The type of each delegate picks the overload of Hear, which notes its number of
        // arguments. The destroyed listener comes first in each chain, so a failure there would
        // keep the event from the other one.
        Action none = _listener.Hear;
        Action<int> one = _listener.Hear;
        Action<int, int> two = _listener.Hear;
        Action<int, int, int> three = _listener.Hear;
        Action<int, int, int, int> four = _listener.Hear;
        (none, one, two, three, four) = (none + other.Hear, one + other.Hear, two + other.Hear, three + other.Hear, four + other.Hear);
        DestroyIt();

        none.Raise();
        one.Raise(1);
        two.Raise(1, 2);
        three.Raise(1, 2, 3);
        four.Raise(1, 2, 3, 4);

        Assert.Equal((0, "0 1 2 3 4"), (_listener.Heard.Count, string.Join(' ', other.Heard)));
    }

    [Fact]
    public void A_destroyed_object_takes_no_components_and_no_children()
    {
        var child = Scenes.Create("child");
        DestroyIt();
        child.SetParent(_gone);
        Assert.Null(child.Parent);
        Assert.False(_gone.Add<Listener>());
    }

    [Fact]
    public void A_destroyed_object_stays_where_it_was()
    {
        var home = Scenes.Create("home");
        DestroyIt();
        _gone.SetParent(home);
        _gone.Position = Vector3.One;
        // The home has gained no child, and the new position was not taken over either.
        Assert.Equal((0, Vector3.Zero), (home.ChildCount, _gone.LocalPosition));
    }

    [Fact]
    public void A_destroyed_component_runs_no_routine()
    {
        DestroyIt();
        Assert.True(_listener.StartRoutine(HearForever()).IsOver);
        Assert.Empty(_listener.Heard);

        IEnumerator HearForever()
        {
            while (true)
            {
                // Hearing comes before the first yield, so an empty list shows that not even the
                // first part of the routine has run.
                _listener.Hear();
                yield return null;
            }
        }
    }

    void DestroyIt()
    {
        Scenes.Destroy(_gone);
        _world.Step();
    }

    interface IListener;

    sealed class Listener : Component, IListener
    {
        /// <summary>How much each event told.</summary>
        public List<int> Heard { get; } = [];

        public void Hear() => Heard.Add(0);
        public void Hear(int one) => Heard.Add(1);
        public void Hear(int one, int two) => Heard.Add(2);
        public void Hear(int one, int two, int three) => Heard.Add(3);
        public void Hear(int one, int two, int three, int four) => Heard.Add(4);
    }
}
