namespace Quenvar.Tests;

/// <summary>The whole game without a window, on a data folder that outlives restarts.</summary>
public abstract class GameRun : IDisposable
{
    protected const string PlainSettings = "{}";

    protected string Folder { get; } = Directory.CreateTempSubdirectory("quenvar-").FullName;

    protected HeadlessWorld World { get; private set; } = null!;

    protected static PersistData PlayerRecord => PersistManager.Instance.data;

    /// <summary>Scene events in the order in which they came.</summary>
    protected List<string> Heard { get; } = [];

    protected void Start(string settings = PlainSettings, float frameSeconds = 1 / 60f)
    {
        World = new(frameSeconds, folder: Folder);
        File.WriteAllText(Path.Combine(Folder, "settings.json"), settings);
        GameProgram.Start();
        Initialize.onFirstMapLoad += scene => Heard.Add($"first {scene}");
        Initialize.onFirstMapLoaded += scene => Heard.Add($"first done {scene}");
        SceneController.onSceneAwaken += scene => Heard.Add($"awake {scene}");
        SceneController.onSceneStarted += scene => Heard.Add($"started {scene}");
        SceneManager.onSceneChangeStarted += scene => Heard.Add($"leaving {scene}");
        SceneManager.onSceneUnLoaded += scene => Heard.Add($"gone {scene}");
        SceneManager.onSceneLoaded += scene => Heard.Add($"loaded {scene}");
    }

    /// <summary>Real seconds from the start until the player has moved.</summary>
    protected double WalkTheFirstStep()
    {
        World.Stick = new(0, 1);
        Assert.True(World.RunUntil(() => GameManager.Instance && PlayerMovement.Current.Position.Z > 0.1f, 20));
        World.Stick = default;
        return World.Seconds;
    }

    /// <summary>Waits for what whoever plays first with a server reads.</summary>
    protected void WaitForPrivacyPage()
    {
        Assert.True(World.RunUntil(() => ConsentManager.Instance && ConsentManager.Instance.IsShowing, 2));
        World.Run(1);
    }

    /// <summary>Until it can be played, wherever it begins.</summary>
    protected void WaitForGame() => Assert.True(World.RunUntil(() => SceneController.Instance && !Scenes.FindByName("SplashPicture"), 30));

    /// <summary>From the start of the game into a business, unless it begins there.</summary>
    protected void WaitAndVisit(SceneType business)
    {
        WaitForGame();
        if (SceneController.activeSceneType != business) Visit(business);
    }

    protected void Visit(params IReadOnlyList<SceneType> scenes)
    {
        foreach (var scene in scenes)
        {
            SceneManager.Instance.ChangeScene(scene);
            Assert.True(World.RunUntil(() => SceneController.activeSceneType == scene && !SceneManager.Instance.isSceneChanging, 20));
        }
    }

    protected void Restart(string settings = PlainSettings)
    {
        World.Dispose();
        Heard.Clear();
        Start(settings);
    }

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(Folder, true);
    }
}
