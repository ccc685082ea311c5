/*
 * Tells apart two ways of asking for darkness: FadeInTurn queues up behind a running fade, while
 * Fade gives up if one is under way. Both tests ask twice at once and read from the shared log
 * whose actions ran.
 */
namespace Quenvar.Tests;

/// <summary>What changes in the dark must not get lost: a carpet that is swapped, clothes that are put on.</summary>
public sealed class CameraFaderTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly List<string> _log = [];
    readonly CameraFader _fader;

    public CameraFaderTests()
    {
        var cover = Elements.AddHolder(Elements.AddLayer("Layer", 0).Object, "Cover").Object;
        _fader = Scenes.Create("Fader").Add<CameraFader>(it => it.image = cover.Add<UiImage>(image => image.Alpha = 0));
        _world.Step();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Everybody_who_waits_for_darkness_has_his_turn()
    {
        // The cover's alpha is logged along with the name, so "first 1" proves that the action ran
        // in full darkness, and "second 1" may follow only after "first over".
        foreach (string name in new[] { "first", "second" })
            _fader.StartRoutine(_fader.FadeInTurn(0.2f, () => _log.Add($"{name} {_fader.image.Alpha}"), () => _log.Add($"{name} over")));
        _world.WaitUntil(() => _log.Count == 4, 2);
        Assert.Equal(["first 1", "first over", "second 1", "second over"], _log);
        Assert.False(_fader.image.Object.Active);
    }

    [Fact]
    public void Whoever_asks_for_darkness_without_waiting_is_left_out_while_it_is_dark()
    {
        foreach (string name in new[] { "first", "second" }) _fader.Fade(0.2f, () => _log.Add(name));
        _world.Run(1); // long enough for both
        Assert.Equal(["first"], _log);
    }
}
