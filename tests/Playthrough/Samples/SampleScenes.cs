namespace Quenvar.Playthrough;

/// <summary>The service layer's sample scenes. They run without the game's managers and are opened from here only.</summary>
static class SampleScenes
{
    /// <summary>Everything that has a row is switched on, whatever the game makes of it.</summary>
    const string Configuration = """{ "banner_enabled": true, "mrec_enabled": true, "app_rating_enabled": true }""";

    static readonly (string Name, SceneBuilder Build)[] All =
        [("Splash", BuildSplash), ("ZandrelExample", DemonstrationScene.Build), ("NakamaScene", GameServerScene.Build)];

    public static void Open()
    {
        GameProgram.Prepare();
        GameProgram.ConnectServices(Configuration);
        LoadAsyncManager.AllScenes = All;
        LoadAsyncManager.LoadSceneAsync(0);
    }

    static IEnumerable<float> BuildSplash(LoadedScene scene)
    {
        var picture = SplashPicture.Create(null);
        picture.Bar.ChangeProgressBar(1, 3);
        picture.Object.Add<Samples.Splash>();
        yield return 1;
    }
}
