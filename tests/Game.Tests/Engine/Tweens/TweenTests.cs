/*
 * Checks single tweens: their callbacks, values, timing, loops, ids and memory use. Each test
 * starts tweens on scene objects, advances the world in frames of 0.05 seconds and compares places
 * or the log. Run takes seconds and Step takes frames.
 */
namespace Quenvar.Tests;

public sealed class TweenTests : IDisposable
{
    readonly HeadlessWorld _world = new(frameSeconds: 0.05f);
    readonly SceneObject _item = Scenes.Create("item");
    readonly List<string> _log = [];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("finish", "start complete kill")]
    [InlineData("kill", "start kill")]
    [InlineData("complete", "start complete kill")]
    [InlineData("destroy", "start kill")]
    [InlineData("complete within a callback", "start complete kill")]
    public void Every_way_in_which_a_tween_ends_calls_back_once(string end, string expected)
    {
        // Assigned first because the callback below captures it; by the time the callback runs in
        // a later frame, it holds the real tween.
        Tween tween = default;
        // Record has already added a start callback. This one joins it and does not replace it, as
        // "start" is expected in every case.
        tween = Record(_item.MoveTo(new Vector3(1, 0, 0), 0.5f)).OnStart(() =>
        {
            if (end == "complete within a callback") tween.Complete();
        });
        _world.Run(0.25f);
        if (end == "kill") Tweens.Kill(_item);
        if (end == "complete") Tweens.Complete(_item);
        if (end == "destroy") Scenes.Destroy(_item);
        _world.Run(1);
        // Killing a tween that is already over must add nothing to the log.
        tween.Kill();
        Assert.Equal(expected, string.Join(' ', _log));
        Assert.True(tween.IsOver);
        // Killing or destroying leaves the item on its way, so only the completing cases reach the
        // target.
        if (expected.Contains("complete")) Assert.Equal(new Vector3(1, 0, 0), _item.Position);
    }

    [Fact]
    public void Tweens_have_the_right_values_half_way()
    {
        _item.LocalScale = new(0.01f);
        var spinner = Scenes.Create("spinner");
        var hopper = Scenes.Create("hopper");
        _item.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        hopper.JumpTo(new Vector3(4, 0, 0), 2, 0.5f).Ease(Ease.Linear);
        spinner.RotateTo(new Vector3(0, 1800, 0), 0.5f, makesFullTurns: true).Ease(Ease.Linear);
        _world.Run(0.25f);
        // OutBack overshoots: half way it stands at about 1.088, so the scale is 0.01 + 0.99 *
        // 1.088 = 1.087.
        Assert.Equal(1.087f, _item.LocalScale.X, 0.001f);
        Assert.True(Vector3.Distance(new(2, 2, 0), hopper.Position) < 0.0001f);
        // Half of 1800 degrees is 900, two full turns and 180. By the shortest way there would be
        // nothing to turn, since 1800 is five whole turns.
        Assert.Equal(180, spinner.EulerAngles.Y, 0.01f);
    }

    [Fact]
    public void The_start_value_is_read_after_the_delay_in_the_tweens_own_time()
    {
        Clock.TimeScale = 0;
        var still = Scenes.Create("still");
        still.MoveXTo(1, 0.1f);
        _item.MoveXTo(10, 0.1f).Delay(0.2f).InRealTime().Ease(Ease.Linear);
        _world.Run(0.15f);
        // Moved while the delay still runs, so the tween has to start from 6. At 0.25 seconds it
        // is half way to 10, thus at 8, and y keeps its 5 because only x is driven.
        _item.Position = new(6, 5, 0);
        _world.Run(0.1f);
        Assert.Equal(new(8, 5, 0), _item.Position);
        Assert.Equal(0, still.Position.X);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.5f, 1)]
    [InlineData(LoopKind.Yoyo, 0.5f, 0)]
    [InlineData(LoopKind.Incremental, 1.5f, 2)]
    public void Loops_start_again_turn_back_or_go_on(LoopKind kind, float placeInSecondLoop, float end)
    {
        // Incremental starts its second loop where the first ended, going from 1 to 2, so it is at
        // 1.5 half way.
        var tween = _item.MoveXTo(1, 0.1f).Ease(Ease.Linear).Loops(2, kind);
        _world.Run(0.15f);
        Assert.Equal(placeInSecondLoop, _item.Position.X, 0.0001f);
        _world.Run(0.05f);
        Assert.Equal(end, _item.Position.X);
        Assert.True(tween.IsOver);
    }

    [Fact]
    public void Punch_and_shake_end_exactly_where_they_began()
    {
        // These fractions have no exact binary form, so adding an offset and taking it away again
        // could leave a rounding error. The last check allows none.
        Vector3 place = new(0.1f, 0.2f, 0.3f);
        var turn = Angles.ToQuaternion(new(10, 20, 30));
        _item.Position = place;
        _item.Rotation = turn;
        // Two loops of 0.2 seconds end together with the shake of 0.4. Incremental must add
        // nothing, as a punch ends where it began.
        _item.PunchPosition(Vector3.One, 0.2f, swings: 1).Ease(Ease.Linear).Loops(2, LoopKind.Incremental);
        _item.ShakeRotation(new(20), 0.4f);
        _world.Run(0.1f);
        Assert.True(_item.Position.X > 0.9f);
        Assert.NotEqual(turn, _item.Rotation);
        _world.Run(0.3f);
        Assert.Equal((place, turn), (_item.Position, _item.Rotation));
    }

    [Fact]
    public void Ids_reach_across_targets_and_text_is_compared_by_letters()
    {
        var other = Scenes.Create("other");
        Tween[] tweens = [_item.MoveXTo(1, 1).Id(712), other.MoveXTo(1, 1).Id(712), other.ScaleTo(2, 1).Id("zoom"), _item.ScaleTo(2, 1)];
        Tweens.Kill(712);
        // Builds a second string object with the same letters, so comparing references would miss
        // it.
        Tweens.Kill(new string("zoom".ToCharArray()));
        Assert.Equal([true, true, true, false], tweens.Select(tween => tween.IsOver));
    }

    [Fact]
    public void What_flies_to_somebody_who_walks_on_arrives_where_he_is()
    {
        var player = Scenes.Create("player");
        player.Position = new(4, 0, 0);
        _item.MoveTo(player, 0.5f);
        _world.Run(0.25f);
        // The target is read again during the flight; with the place taken at the start, the item
        // would arrive at z = 0.
        player.Position = new(4, 0, 9);
        _world.Run(0.3f);
        Assert.Equal(player.Position, _item.Position);
    }

    [Fact]
    public void A_failing_value_ends_only_its_own_tween()
    {
        _world.ExpectError("broken");
        // A setter that throws ends its tween, long before its full second is over. A throwing
        // OnUpdate callback, as on the next tween, does not.
        var failing = Tween.To(_item, () => 0f, _ => throw new InvalidOperationException("broken"), 1, 1);
        var sound = _item.MoveXTo(1, 0.1f).OnUpdate(() => throw new InvalidOperationException("broken, too"));
        _world.Run(0.1f);
        Assert.True(failing.IsOver);
        Assert.True(sound.IsOver);
        Assert.Equal(1, _item.Position.X);
    }

    /// <summary>
    /// Three frames show three letters, one each. A tag comes whole along with the letter before
    /// it, while "&lt;3&gt;" is no tag and is typed letter by letter.
    /// </summary>
    [Theory]
    [InlineData("a<b>bc</b>", "a<b>", "a<b>b", "a<b>bc</b>")]
    [InlineData("<3>", "<", "<3", "<3>")]
    public void A_text_is_typed_without_cutting_tags(string text, params string[] steps)
    {
        Tween.TypeText(_item, text, 0.15f, _log.Add);
        _world.Run(0.15f);
        Assert.Equal(steps, _log);
    }

    [Fact]
    public void Steady_hops_allocate_nothing()
    {
        void Hop()
        {
            for (int i = 0; i < 20; i++) _item.LocalJumpTo(new(0, i, 0), 1, 0.1f);
            _world.Step(4);
        }
        // The first rounds let whatever is reused grow to its full size. Each Hop steps 0.2
        // seconds for jumps of 0.1, so its tweens are over before the next begins.
        for (int i = 0; i < 5; i++) Hop();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Hop();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    Tween Record(Tween tween) =>
        tween.OnStart(() => _log.Add("start")).OnComplete(() => _log.Add("complete")).OnKill(() => _log.Add("kill"));
}
