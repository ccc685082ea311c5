/*
 * Checks how a held pointer turns into a stick value. HoldAt moves the pointer and steps one frame
 * without ever letting go, so successive calls in a test form one drag.
 */
namespace Quenvar.Tests;

/// <summary>A drag of 100 pixels is full speed.</summary>
public sealed class StickTests : WorldWithCanvas
{
    readonly Stick _stick;

    public StickTests() => _stick = Scenes.Create("Stick").Add<Stick>();

    [Fact]
    public void Whoever_turns_back_after_a_long_drag_does_so_at_once()
    {
        HoldAt(100);
        HoldAt(500);
        Assert.Equal(Vector2.UnitX, _stick.Value);
        HoldAt(350);
        // The drag's origin trails the pointer by at most 100 pixels: at 500 it has come to 400,
        // so 350 is 50 pixels back and gives -0.5.
        Assert.Equal(-0.5f, _stick.Horizontal, 0.01f);
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_steers_nobody()
    {
        AddControl<UiButton>(new(300));
        HoldAt(Middle.X);
        HoldAt(Middle.X + 200);
        Assert.Equal(Vector2.Zero, _stick.Value);
    }

    [Fact]
    public void A_trembling_hand_stands_still()
    {
        HoldAt(100);
        HoldAt(109);
        Assert.Equal(Vector2.Zero, _stick.Value);
        // The dead zone is not subtracted: 20 pixels give the full 0.2.
        HoldAt(120);
        Assert.Equal(0.2f, _stick.Horizontal, 0.01f);
    }

    [Fact]
    public void A_button_held_while_the_camera_shows_something_steers_afterwards()
    {
        HoldAt(100);
        _stick.Enabled = false;
        World.Step();
        _stick.Enabled = true;
        World.Step();
        Assert.Equal(Vector2.Zero, _stick.Value);
        HoldAt(700);
        Assert.Equal(Vector2.UnitX, _stick.Value);
    }

    void HoldAt(float x)
    {
        World.HoldPointer(new(x, Middle.Y));
        World.Step();
    }
}
