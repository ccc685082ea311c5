namespace Quenvar.Tests;

public sealed class StickTests
{
    [Fact]
    public void A_button_held_while_the_camera_shows_something_steers_afterwards()
    {
        using var world = new HeadlessWorld();
        var stick = Scenes.Create("Stick").Add<Stick>();
        world.HoldPointer(new(100, 100));
        world.Step();
        stick.Enabled = false;
        world.Step();
        stick.Enabled = true;
        world.Step();
        Assert.Equal(Vector2.Zero, stick.Value);
        world.HoldPointer(new(1000, 100));
        world.Step();
        Assert.Equal(Vector2.UnitX, stick.Value);
    }
}
