/*
 * Checks in which order the scene's action queue starts its elements and how it gets past one that
 * does not end. Enlist makes each element write its name into _told when it starts and "over" when
 * it is completed, so the list is the whole history. The tests enlist, complete and reset elements
 * by hand, and let time run only where the limit on an action's duration matters. The queue
 * belongs to the running scene, so the constructor starts the game first.
 */
using _Game.Scripts.ActionQueueSystem;
using _Game.Scripts.ActionQueueSystem.Interfaces;

namespace Quenvar.Tests;

public sealed class ActionQueueTests : GameRun
{
    /// <summary>Just longer than an action may last.</summary>
    const float TooLongSeconds = 20.2f;

    readonly List<string> _told = [];

    public ActionQueueTests() => StartAndWalk();

    static ActionQueueHandler Queue => SceneController.Instance.actionQueueHandler;

    [Fact]
    public void Of_queued_actions_the_highest_priority_comes_next_and_of_equals_the_latest()
    {
        var (a, b, c, d) = (MakeElement(), MakeElement(), MakeElement(), MakeElement());
        Enlist(a, "a");
        Enlist(b, "b");
        Enlist(c, "c", 2);
        Enlist(d, "d");
        Enlist(d, "d"); // which changes nothing
        // The queue is idle when a comes, so a starts at once. Then c goes first with priority 2,
        // and of the two left with priority 1 the later d goes before b. Completing in any other
        // order would end elements that have not begun.
        foreach (var element in new[] { a, c, d, b }) element.CompleteAction();
        Assert.Equal(["a", "a over", "c", "c over", "d", "d over", "b", "b over"], _told);
    }

    [Fact]
    public void An_action_that_is_over_starts_again_only_after_a_reset()
    {
        var a = MakeElement();
        Enlist(a, "a");
        a.CompleteAction();
        Enlist(a, "again");
        Assert.Equal(["a", "a over"], _told);
        // Completing leaves the element spent, so "again" was ignored above and is heard only when
        // enlisted after the reset.
        a.Reset();
        Enlist(a, "again");
        Assert.Equal(["a", "a over", "again"], _told);
    }

    [Fact]
    public void An_action_that_is_enlisted_again_while_it_runs_gets_a_second_turn()
    {
        var (a, b) = (MakeElement(), MakeElement());
        Enlist(a, "a");
        // The second turn waits behind the running one. As b is enlisted later with the same
        // priority it goes first, and "a2" follows when b is over.
        Enlist(a, "a2");
        Enlist(b, "b");
        a.CompleteAction();
        b.CompleteAction();
        Assert.Equal(["a", "a over", "b", "b over", "a2"], _told);
    }

    /// <summary>Also if its owner has forgotten it, or says so later.</summary>
    [Fact]
    public void An_action_that_never_ends_gives_way_to_the_next()
    {
        var (a, b) = (MakeElement(), MakeElement());
        Enlist(a, "a");
        Enlist(b, "b");
        a.Reset();
        World.Run(TooLongSeconds);
        Assert.Equal(["a", "b"], _told);
        World.Run(TooLongSeconds);
        // By now b has outlasted its time as well, yet its late completion is still told to its
        // owner.
        b.CompleteAction();
        Assert.Equal(["a", "b", "b over"], _told);
    }

    [Fact]
    public void Each_action_has_its_whole_time()
    {
        var (a, b, c) = (MakeElement(), MakeElement(), MakeElement());
        Enlist(a, "a");
        Enlist(c, "c");
        Enlist(b, "b");
        World.Run(TooLongSeconds - 5);
        a.CompleteAction();
        // After 15.2 seconds a ends and b, the latest, begins. It must hold for 19.2 seconds; if
        // the time ran on from a, c would take over after about five.
        World.AssertStays(() => _told[^1] == "b", TooLongSeconds - 1);
    }

    [Fact]
    public void A_reset_of_what_runs_does_not_stall_the_queue()
    {
        var a = MakeElement();
        Enlist(a, "a");
        a.Reset();
        // The reset leaves the first run without an end, so "a2" comes only when the time for it
        // has run out.
        Enlist(a, "a2");
        World.Run(TooLongSeconds);
        Assert.Equal(["a", "a2"], _told);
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
