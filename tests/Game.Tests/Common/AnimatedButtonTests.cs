/*
 * Builds a button with icon and text in a headless world and drives it by calling its pointer
 * methods directly, without real input. The constructor sets the height of 50 from which the tests
 * measure sinking and rising, and one step of the world passes before any of them begins.
 */
namespace Quenvar.Tests;

/// <summary>A button that stands at a height of 50.</summary>
public sealed class AnimatedButtonTests : IDisposable
{
    readonly HeadlessWorld _world = new();
    readonly UiRect _rect;
    readonly AnimatedButton _button;

    public AnimatedButtonTests()
    {
        _rect = Elements.AddHolder(Elements.AddLayer("Layer", 0).Object, "Button");
        _rect.Object.Add<UiButton>();
        _rect.AnchoredPosition = new(0, 50);
        var icon = Elements.AddIcon(_rect.Object, null);
        Elements.AddText(_rect.Object, "", new());
        // Only the icon is handed over; the text has to be a child by now, as the button comes to
        // its tmpText without being given it here.
        _button = _rect.Object.Add<AnimatedButton>(it => it.iconImage = icon);
        _world.Step();
    }

    public void Dispose() => _world.Dispose();

    public static TheoryData<string, Action<AnimatedButton>> Releases => new()
    {
        { "let go", it => it.OnPointerUp() },
        { "left", it => it.OnPointerExit() },
        { "switched off", it => it.IsEnabled = false },
    };

    [Theory, MemberData(nameof(Releases))]
    public void A_button_sinks_under_the_finger_and_rises_again(string how, Action<AnimatedButton> release)
    {
        _button.OnPointerDown();
        Assert.Equal(50 - _button.clickDownButtonPos, _rect.AnchoredPosition.Y);
        release(_button);
        // The message names the release, as the delegate itself would say little in a failed case.
        Assert.True(_rect.AnchoredPosition.Y == 50, $"It stays at {_rect.AnchoredPosition.Y} when it is {how}");
    }

    [Fact]
    public void A_button_that_is_switched_off_does_not_sink()
    {
        _button.IsEnabled = false;
        _button.OnPointerDown();
        Assert.Equal(50, _rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Icon_and_text_change_places_together()
    {
        _button.SetButtonPos();
        // Both places are compared as a pair, so moving the icon alone would fail.
        Assert.Equal((_button._secondIconPos, _button._secondTextPos), Places);
        _button.ResetButtonPos();
        Assert.Equal((_button._firstIconPos, _button._firstTextPos), Places);
    }

    (Vector2 Icon, Vector2 Text) Places => (_button.iconImage!.Rect.AnchoredPosition, _button.tmpText!.Rect.AnchoredPosition);
}
