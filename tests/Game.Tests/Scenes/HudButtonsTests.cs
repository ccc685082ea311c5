/*
 * Checks where a HUD button lands when its type is missing from the configured positions.
 */
namespace Quenvar.Tests;

public sealed class HudButtonsTests
{
    [Fact]
    public void A_button_that_the_configuration_does_not_know_stands_in_the_lower_left_corner()
    {
        using var world = new HeadlessWorld();
        LaundryRemoteConfig.Current = new LaundryRemoteConfig();
        // The entry goes before the panel is built, so the builder finds no place for this type
        // and has to fall back.
        LaundryRemoteConfig.Current.buttonPositions.Remove(ButtonType.Tournament);
        ButtonCorners? corners = null;
        Scenes.Create("Panel", Elements.AddLayer("Screen", 0).Object, panel =>
        {
            corners = HudButtonBuilder.AddCorners(panel);
            HudButtonBuilder.Add(corners, ButtonType.Tournament, Icons.Star, "NEW", waitsForTutorial: false);
        });
        Assert.Equal($"{ButtonPositionState.BottomLeft}", corners![ButtonType.Tournament].Parent!.Name);
    }
}
