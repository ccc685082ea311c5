namespace Quenvar.SceneBuilders;

/// <summary>Sets up what a theme colours everywhere, the button that leads to Halloween, and what flies by meanwhile.</summary>
static class ThemeBuilder
{
    public static readonly Template<ParticleEmitter>
        Hearts = MakeFlyingParticles(ParticleLooks.Hearts, 60),
        Bats = MakeFlyingParticles(ParticleLooks.Bats, 70);

    /// <param name="manager">The game manager, which carries the controller, and has its fader and its templates ready.</param>
    /// <param name="menu">The menus, whose buttons take the colour of the theme. All of them must be there.</param>
    /// <param name="corners">The corners, one of which takes the button.</param>
    public static EnvironmentController Create(GameManager manager, MenuManager menu, ButtonCorners corners)
    {
        var tile = HudButtonBuilder.Add(corners, ButtonType.Halloween, Icons.Pumpkin, "SPOOKY");
        var controller = manager.Object.Add<EnvironmentController>(it =>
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
            it.cameraFader = manager.cameraFader;
            it.templates = manager.prefabContainer;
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
