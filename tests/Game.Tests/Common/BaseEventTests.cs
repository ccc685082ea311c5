namespace Quenvar.Tests;

public sealed class BaseEventTests
{
    sealed class Listener(Action hear) : IGameEventListener<int>
    {
        public void OnEventRaised(int item) => hear();
    }

    [Fact]
    public void An_event_calls_its_last_listener_first_and_goes_on_when_one_leaves_or_fails()
    {
        using var world = new HeadlessWorld();
        var heard = new List<string>();
        var channel = new IntEvent();
        Listener leaver = null!;
        leaver = new(() =>
        {
            heard.Add("B");
            channel.UnregisterListener(leaver);
            throw new InvalidOperationException("B fails");
        });
        foreach (var listener in new[] { new(() => heard.Add("A")), leaver, new(() => heard.Add("C")) }) channel.RegisterListener(listener);
        world.ExpectError("B fails");
        channel.Raise(1);
        channel.Raise(2);
        Assert.Equal(["C", "B", "A", "C", "A"], heard);

        var others = new List<Listener>();
        foreach (string name in new[] { "D", "E" }) others.Add(new(() => heard.Add(name)));
        others.Add(new(() => others.ForEach(channel.UnregisterListener)));
        others.ForEach(channel.RegisterListener);
        heard.Clear();
        channel.Raise(3);
        Assert.Equal(["C", "A"], heard);
    }
}
