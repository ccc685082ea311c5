/*
 * Checks that sequences play their parts and calls in order of time, through loops, failures and
 * early ends. The tests build a sequence on one item, run the world in frames of 0.05 seconds, and
 * compare the item's place and the log that the callbacks write.
 */
namespace Quenvar.Tests;

public sealed class SequenceTests : IDisposable
{
    readonly HeadlessWorld _world = new(frameSeconds: 0.05f);
    readonly SceneObject _item = Scenes.Create("item");
    readonly List<string> _log = [];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Calls_of_a_sequence_keep_their_order(bool completedEarly)
    {
        // The move fills 0 to 0.1 and the joined scaling 0 to 0.3; the pause lasts until 0.4,
        // where the call comes, and the last move ends at 0.5. Completing at 0.1 must still make
        // the remaining calls, in this order.
        var sequence = Tweens.Sequence(_item)
            .Append(_item.MoveXTo(1, 0.1f).OnComplete(() => _log.Add("moved")))
            .Join(_item.ScaleTo(2, 0.3f).OnComplete(() => _log.Add("scaled")))
            .InsertCall(0.2f, () => _log.Add("inserted"))
            .AppendPause(0.1f)
            .Call(() => _log.Add("called"))
            .Append(_item.MoveXTo(3, 0.1f))
            .OnComplete(() => _log.Add("complete"));
        _world.Run(0.1f);
        Assert.Equal(["moved"], _log);
        if (completedEarly) sequence.Complete();
        else _world.Run(0.4f);
        Assert.Equal(["moved", "inserted", "scaled", "called", "complete"], _log);
        Assert.Equal((3, 2), (_item.Position.X, _item.LocalScale.Y));
        Assert.True(sequence.IsOver);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.5f, 2, "call call")]
    [InlineData(LoopKind.Yoyo, 1.5f, 0, "call")]
    public void Loops_of_a_sequence_run_its_parts_again(LoopKind kind, float placeInSecondLoop, float end, string calls)
    {
        Tweens.Sequence()
            .Append(_item.MoveXTo(1, 0.1f).Ease(Ease.Linear))
            .Call(() => _log.Add("call"))
            .Append(_item.MoveXTo(2, 0.1f).Ease(Ease.Linear))
            .Loops(2, kind);
        // One loop takes 0.2 seconds, so this is 0.05 into the second: a restart is on its way
        // from 0 to 1, a yoyo on its way back from 2. The way back makes no call.
        _world.Run(0.25f);
        Assert.Equal(placeInSecondLoop, _item.Position.X, 0.0001f);
        _world.Run(0.15f);
        Assert.Equal(end, _item.Position.X, 0.0001f);
        Assert.Equal(calls, string.Join(' ', _log));
    }

    /// <summary>Whoever hangs an endless one into a sequence is told so.</summary>
    [Fact]
    public void A_sequence_takes_each_tween_once_and_outlives_endless_and_failing_parts()
    {
        _world.ExpectError("broken");
        var part = _item.MoveXTo(1, 0.1f).Loops(Tween.EndlessLoops);
        var sequence = Tweens.Sequence().Append(part).Call(() => throw new InvalidOperationException("broken")).Call(() => _log.Add("called"));
        Assert.Throws<InvalidOperationException>(() => Tweens.Sequence().Append(part));
        // Inside the sequence the endless part plays just once, and the call that throws does not
        // keep the next one from running.
        _world.Run(0.2f);
        Assert.Equal((true, 1, "called"), (sequence.IsOver, _item.Position.X, Assert.Single(_log)));
    }

    [Fact]
    public void Killing_a_sequence_stops_its_parts_where_they_are()
    {
        var sequence = Tweens.Sequence().Append(_item.MoveXTo(1, 0.1f).Ease(Ease.Linear).OnKill(() => _log.Add("killed")));
        _world.Run(0.05f);
        sequence.Kill();
        // Runs far past the planned end to show that the item stays at half way.
        _world.Run(1);
        Assert.Equal(0.5f, _item.Position.X, 0.0001f);
        Assert.Equal(["killed"], _log);
    }
}
