using _Game.Scripts.ActionQueueSystem;
using _Game.Scripts.ActionQueueSystem.Interfaces;

namespace Quenvar.Tests;

public sealed class ActionQueueTests : GameRun
{
    /// <summary>Just longer than an action may last.</summary>
    const float TooLongSeconds = 20.2f;

    readonly List<string> _told = [];

    static ActionQueueHandler Queue => SceneController.Instance.actionQueueHandler;

    [Fact]
    public void Of_queued_actions_the_highest_priority_comes_next_and_of_equals_the_latest()
    {
        StartAndWalk();
        var (a, b, c, d) = (MakeElement(), MakeElement(), MakeElement(), MakeElement());
        Enlist(a, "a");
        Enlist(b, "b");
        Enlist(c, "c", 2);
        Enlist(d, "d");
        Enlist(d, "d");
        foreach (var element in new[] { a, c, d, b }) element.CompleteAction();
        Assert.Equal(["a", "a over", "c", "c over", "d", "d over", "b", "b over"], _told);
        Enlist(a, "again");
        Assert.Equal(8, _told.Count);
        a.Reset();
        Enlist(a, "again");
        Assert.Equal("again", _told[^1]);
    }

    [Fact]
    public void Enlisting_or_resetting_what_runs_never_stalls_the_queue()
    {
        StartAndWalk();
        var (a, b) = (MakeElement(), MakeElement());
        Enlist(a, "a");
        Enlist(a, "a2");
        Enlist(b, "b");
        a.CompleteAction();
        Assert.Equal(["a", "a over", "b"], _told);

        b.Reset();
        World.Run(TooLongSeconds);
        Assert.Equal(["a", "a over", "b", "a2"], _told);
        World.Run(TooLongSeconds);
        a.CompleteAction(); // its owner comes too late
        Assert.Equal(["a", "a over", "b", "a2", "a2 over"], _told);
        Enlist(b, "b2");
        b.Reset();
        Enlist(b, "b2");
        Assert.Equal("b2", _told[^1]);
    }

    void Enlist(ActionElement element, string name, int priority = 1) =>
        element.EnlistToActionQueue(null, () => _told.Add(name), () => _told.Add($"{name} over"), priority);

    static ActionElement MakeElement()
    {
        var element = new ActionElement();
        element.ResolveDependencies(null!, Queue);
        return element;
    }
}
