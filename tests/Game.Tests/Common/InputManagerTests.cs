/*
 * Checks that holds on the player are kept per holder, so that one who lets go does not free him
 * from another.
 */
namespace Quenvar.Tests;

public sealed class InputManagerTests
{
    [Fact]
    public void A_player_who_is_held_twice_walks_when_both_have_let_go()
    {
        using var world = new HeadlessWorld();
        var input = Scenes.Create("Movement", build: made => made.Add<Stick>()).Add<InputManager>();
        world.Step();
        foreach (int holder in new[] { 1, 2 }) input.SetJoystickActive(isActive: false, holder);
        // Holder 2 still holds him here.
        input.SetJoystickActive(isActive: true, 1);
        Assert.False(input.IsPlayerFree);
        input.SetJoystickActive(isActive: true, 2);
        Assert.True(input.IsPlayerFree);
    }
}
