/*
 * Checks that a channel goes on calling its listeners while they leave, fail or take off others in
 * the middle of a call. Listen registers a listener that first notes its name in the shared list
 * and then acts, so the list shows who was called and in which order.
 */
namespace Quenvar.Tests;

/// <summary>A channel that calls its last listener first.</summary>
public sealed class BaseEventTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly IntEvent _channel = new();
    readonly List<string> _heard = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_listener_that_leaves_while_it_is_called_hears_no_more()
    {
        Listen("A");
        // The lambda needs the variable before Listen has returned; it is set by the time of the
        // first Raise.
        Listener leaver = null!;
        leaver = Listen("B", () => _channel.UnregisterListener(leaver));
        Listen("C");
        _channel.Raise(1);
        _channel.Raise(2);
        Assert.Equal(["C", "B", "A", "C", "A"], _heard);
    }

    [Fact]
    public void A_listener_that_fails_keeps_no_other_from_hearing()
    {
        _world.ExpectError("B fails");
        Listen("A");
        Listen("B", () => throw new InvalidOperationException("B fails"));
        _channel.Raise(1);
        Assert.Equal(["B", "A"], _heard);
    }

    [Fact]
    public void Listeners_that_another_one_takes_off_are_passed_over()
    {
        Listen("A");
        Listener[] others = [Listen("B"), Listen("C")];
        // D came last and is called first, so B and C vanish before their turn and the loop must
        // still find A.
        Listen("D", () => Array.ForEach(others, _channel.UnregisterListener));
        _channel.Raise(1);
        Assert.Equal(["D", "A"], _heard);
    }

    Listener Listen(string name, Action? act = null)
    {
        var listener = new Listener(() =>
        {
            _heard.Add(name);
            act?.Invoke();
        });
        _channel.RegisterListener(listener);
        return listener;
    }

    sealed class Listener(Action hear) : IGameEventListener<int>
    {
        public void OnEventRaised(int item) => hear();
    }
}
