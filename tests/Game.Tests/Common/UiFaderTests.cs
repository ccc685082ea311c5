/*
 * Holds parts of the screen off through a UiFader and checks when they come back. The constructor
 * builds a layer with a fader and one group; tests then disable and enable under the ids Shop and
 * Lesson, and AssertShown lets the fades end before it looks at the groups in _parts. A group
 * added later must go into both _parts and the fader, or it is either not checked or not faded.
 */
namespace Quenvar.Tests;

/// <summary>Parts of the screen that anybody can hold off.</summary>
public sealed class UiFaderTests : IDisposable
{
    const int Shop = 1, Lesson = 2;

    readonly HeadlessWorld _world = new();
    readonly SceneObject _layer = Elements.AddLayer("Layer", 0).Object;
    readonly List<UiGroup> _parts = [];
    readonly UiFader _fader;

    public UiFaderTests()
    {
        _parts.Add(AddPart());
        _fader = _layer.Add<UiFader>(it => it.canvasGroups.Add(_parts[0]));
        _world.Step();
    }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void What_is_held_off_the_screen_stays_away_until_nobody_holds_it()
    {
        for (int ask = 0; ask < 2; ask++) _fader.activityHandler.SetDisabled(Shop); // who asks twice holds once
        _fader.activityHandler.SetDisabled(Lesson);
        AssertShown(false);
        _fader.activityHandler.SetEnabled(Shop);
        AssertShown(false);
        _fader.activityHandler.SetEnabled(Lesson);
        AssertShown(true);
    }

    [Fact]
    public void What_joins_what_is_held_off_comes_back_with_it()
    {
        _fader.activityHandler.SetDisabled(Shop);
        _parts.Add(AddPart());
        // Joins after the call that hid the others, so the fader has to pass its present state on
        // to a newcomer.
        _fader.Add(_parts[1]);
        AssertShown(false);
        _fader.activityHandler.SetEnabled(Shop);
        AssertShown(true);
    }

    [Fact]
    public void What_is_held_off_while_it_is_coming_back_goes_at_once()
    {
        _fader.activityHandler.SetDisabled(Shop);
        _world.RunUntilWindowsRest();
        _fader.activityHandler.SetEnabled(Shop);
        // Short enough to stop in the middle of the fade, so the next call has to turn it round.
        _world.Run(0.2f);
        _fader.activityHandler.SetDisabled(Shop);
        AssertShown(false);
    }

    UiGroup AddPart() => Elements.AddHolder(_layer).Object.Add<UiGroup>();

    /// <summary>
    /// The three values must agree: an invisible group that still took the pointer would block what
    /// lies behind it.
    /// </summary>
    void AssertShown(bool isShown)
    {
        _world.RunUntilWindowsRest();
        Assert.All(_parts, part => Assert.Equal((isShown ? 1 : 0, isShown, isShown), (part.Alpha, part.IsInteractable, part.TakesPointer)));
    }
}
