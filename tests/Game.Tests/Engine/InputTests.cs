/*
 * Checks that holding a key, the pointer or a stick makes the player count as active, and that
 * doing nothing doesn't.
 */
namespace Quenvar.Tests;

public sealed class InputTests
{
    /// <summary>
    /// A stick pushed to 0.2 has to count as untouched, while one pushed to 1 counts as used.
    /// </summary>
    public static TheoryData<string, Action<HeadlessWorld>, bool> Hands => new()
    {
        { "nothing", _ => { }, false },
        { "a key", world => world.Hold(Key.D), true },
        { "the mouse", world => world.HoldPointer(default), true },
        { "a stick", world => world.Stick = Vector2.UnitX, true },
        { "a worn stick that nobody touches", world => world.Stick = new(0.2f, 0), false },
    };

    /// <summary>Whoever does nothing for long is taken for somebody who has left.</summary>
    [Theory, MemberData(nameof(Hands))]
    public void Whoever_uses_any_device_is_there(string used, Action<HeadlessWorld> use, bool isActive)
    {
        using var world = new HeadlessWorld();
        use(world);
        world.Step(2);
        Assert.True(Input.IsPlayerActive == isActive, $"With {used} in use he counts as {(isActive ? "gone" : "there")}");
    }
}
