using _Game.Scripts.ParticlePrefabSystem;

namespace Quenvar.SceneBuilders;

/// <summary>Sets up what a theme colours everywhere, the button that leads to Halloween, and what flies by meanwhile.</summary>
static class ThemeBuilder
{
    public static readonly Template<ParticleEmitter>
        Hearts = MakeFlyingParticles(ParticleLooks.Hearts, 60),
        Bats = MakeFlyingParticles(ParticleLooks.Bats, 70);

    /// <param name="host">The object that the controller sits on.</param>
    /// <param name="menu">The menus, whose buttons take the colour of the theme. All of them must be there.</param>
    /// <param name="corners">The corners, one of which takes the button.</param>
    /// <param name="fader">Covers the screen while everything changes.</param>
    /// <param name="templates">Templates of what flies by.</param>
    public static EnvironmentController Create(
        SceneObject host, MenuManager menu, ButtonCorners corners, CameraFader fader, PrefabContainer templates)
    {
        var tile = HudButtonBuilder.Add(corners, ButtonType.Halloween, Icons.Pumpkin, "SPOOKY");
        var controller = host.Add<EnvironmentController>(it =>
        {
            it.environmentBlocks = [.. LaundryMaterials.Blocks];
            it.images = new()
            {
                images =
                [
                    menu.gamePanel.settingsButton.Find<UiImage>()!,
                    .. corners.buttons.Select(button => button.Object.FindInChildren<UiButton>(includesInactive: true)!.Find<UiImage>()!),
                ],
                pinkColor = 0xFF8FC7,
                halloweenColor = 0xFF9A3C,
            };
            it.halloweenButton = new()
            {
                Button = tile.Control, Icon = tile.Icon, Caption = tile.Caption, ToHalloweenIcon = Icons.Pumpkin, FromHalloweenIcon = Icons.Washer,
            };
            it.cameraFader = fader;
            it.templates = templates;
        });
        tile.Control.onClick.Add(controller.OnHalloweenButtonClicked);
        return controller;
    }

    static Template<ParticleEmitter> MakeFlyingParticles(ParticleLook look, float countPerSecond) =>
        new("Flight", made => made.Add<ParticleEmitter>(it =>
        {
            it.Look = look;
            it.StartCount = 12;
            it.CountPerSecond = countPerSecond;
        }));
}
