using PlovikStudio.Managers;
using Quenvar.Game;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>The service layer's sample scenes. They run without the game's managers and are opened from here only.</summary>
static class SampleScenes
{
    static readonly (string Name, SceneBuilder Build)[] All =
        [("Splash", BuildSplash), ("ZandrelExample", DemonstrationScene.Build), ("NakamaScene", GameServerScene.Build)];

    public static void Open()
    {
        GameProgram.Prepare();
        GameProgram.ConnectServices();
        LoadAsyncManager.All = All;
        LoadAsyncManager.LoadSceneAsync(0);
    }

    static IEnumerable<float> BuildSplash(SceneRoot scene)
    {
        var picture = SplashPicture.Create(null);
        picture.Bar.ChangeProgressBar(1, 3);
        picture.Object.Add<Samples.Splash>();
        yield return 1;
    }
}
