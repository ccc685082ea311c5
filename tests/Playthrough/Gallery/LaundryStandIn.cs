namespace Quenvar.Playthrough;

/// <summary>Lets a room take the laundry's place in a whole game, so that the player, the managers and the interface are there, too.</summary>
static class LaundryStandIn
{
    static readonly (string, SceneBuilder) Laundry = SceneList.All[SceneList.LaundryIndex];

    static LaundryStandIn() => Statics.OnReset(() => SceneList.All[SceneList.LaundryIndex] = Laundry);

    /// <summary>Starts the game with this room.</summary>
    public static void Open(string name, SceneBuilder build)
    {
        SceneList.All[SceneList.LaundryIndex] = (name, build);
        GameProgram.Start();
    }

    public static void AddFloor(int columns, int rows) => BareFloor.Create(0xFBE9D2, columns, rows);

    public static void AddController(Currency money) => Scenes.Create("SceneController", build: made => made.Add<LaundrySceneController>(controller =>
    {
        controller.sceneType = SceneType.Laundry;
        controller.mapCurrency = money;
        controller.playerLocation = BusinessBuilder.Shared.playerLocation;
        controller.playerHandler = BusinessBuilder.Shared.playerHandler;
        controller.cameras = BusinessBuilder.Shared.cameraHandler;
        controller.spawnPoint = made.AddEmpty("Start", Businesses.Laundry.StartPosition);
        controller.ambientMusicHandler = new LaundryMusicHandler(SoundBuilder.AddMusic(made), BusinessBuilder.Shared.environmentController);
    }));
}
