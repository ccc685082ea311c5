using System.Runtime.CompilerServices;

namespace Quenvar.Tests;

/// <summary>The whole game without a window, on a data folder that outlives restarts.</summary>
public abstract class GameRun : IDisposable
{
    protected const string PlainSettings = "{}";

    /// <summary>The store agrees to everything, more often than any test buys.</summary>
    protected const string GenerousStore =
        """{ "services": { "store": { "answers": ["done", "done", "done", "done", "done", "done", "done", "done", "done"] } } }""";

    /// <summary>Twice as long as usual, for tests that play for many minutes.</summary>
    protected const float LongFrameSeconds = 1 / 30f;

    protected string Folder { get; } = Directory.CreateTempSubdirectory("quenvar-").FullName;

    protected HeadlessWorld World { get; private set; } = null!;

    protected static PersistData PlayerRecord => PersistManager.Instance.data;

    protected static (int Money, int Diamonds, int Tickets) Purse =>
        (IdleInventory.TotalMoney, IdleInventory.TotalDiamond, IdleInventory.TotalTicket);

    /// <summary>Whether the laundry offers money for the time in which the player was away.</summary>
    protected static bool IsAbsencePaid => Scenes.FindFirst<OfflineEarning>()!.rewardPopupZone.popup.state == Popup.State.Showing;

    /// <summary>In the order in which they came.</summary>
    protected List<string> SceneEvents { get; } = [];

    /// <param name="open">Starts the game with a room in the laundry's place.</param>
    protected void Start(string settings = PlainSettings, float frameSeconds = 1 / 60f, Action? open = null)
    {
        World = new(frameSeconds, folder: Folder);
        File.WriteAllText(Path.Combine(Folder, "settings.json"), settings);
        (open ?? GameProgram.Start)();
        Initialize.onFirstMapLoad += scene => SceneEvents.Add($"first {scene}");
        Initialize.onFirstMapLoaded += scene => SceneEvents.Add($"first done {scene}");
        SceneController.onSceneAwaken += scene => SceneEvents.Add($"awake {scene}");
        SceneController.onSceneStarted += scene => SceneEvents.Add($"started {scene}");
        SceneManager.onSceneChangeStarted += scene => SceneEvents.Add($"leaving {scene}");
        SceneManager.onSceneUnLoaded += scene => SceneEvents.Add($"gone {scene}");
        SceneManager.onSceneLoaded += scene => SceneEvents.Add($"loaded {scene}");
    }

    protected void StartAndWalk(string settings = PlainSettings, float frameSeconds = 1 / 60f)
    {
        Start(settings, frameSeconds);
        WalkTheFirstStep();
    }

    /// <summary>A new game, once its doors are out of the way.</summary>
    protected void StartInLaundry(string settings = PlainSettings)
    {
        StartAndWalk(settings);
        WaitForDoors();
    }

    /// <summary>Real seconds from the start until the player has moved.</summary>
    protected double WalkTheFirstStep()
    {
        World.Stick = new(0, 1);
        World.WaitUntil(() => GameManager.Instance && GameManager.Instance.playerMovement.Position.Z > 0.1f, 20);
        World.Stick = default;
        return World.Seconds;
    }

    /// <summary>Waits for the page that whoever plays with a server for the first time has to read.</summary>
    protected void WaitForPrivacyPage()
    {
        World.WaitUntil(() => ConsentManager.Instance && ConsentManager.Instance.IsShowing, 2);
        World.RunUntilWindowsRest();
    }

    /// <summary>Until it can be changed before a business opens.</summary>
    protected void WaitForConfiguration() => World.WaitUntil(() => LaundryRemoteConfig.Current is not null && GameManager.Instance, 30);

    /// <summary>Until it can be played, wherever it begins.</summary>
    protected void WaitForGame() => World.WaitUntil(() => CurrentScene.IsShown, 30);

    /// <summary>Until the doors are out of the way, which keep windows from opening and take all clicks.</summary>
    protected void WaitForDoors() => World.WaitUntil(() => !SceneManager.Instance.IsBetweenScenes, 5);

    /// <summary>From the start of the game to a business, unless it begins there.</summary>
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
            World.WaitUntil(() => SceneController.activeSceneType == scene && !SceneManager.Instance.isSceneChanging, 20);
        }
    }

    /// <summary>Leads the player to a place, where he stays until something is so.</summary>
    protected void WalkUntil(
        Vector3 place, Func<bool> isOver, float seconds, [CallerArgumentExpression(nameof(isOver))] string awaited = "")
    {
        var guide = new PathGuide();
        World.WaitUntil(() =>
        {
            if (isOver()) return true;
            guide.Lead(World, place);
            return false;
        }, seconds, awaited);
        World.Stick = default;
    }

    /// <summary>Proves that nothing holds the player: he gets a metre further at once.</summary>
    protected void AssertCanWalk()
    {
        float goal = GameManager.Instance.playerMovement.Position.Z + 1;
        World.Stick = new(0, 1);
        World.WaitUntil(() => GameManager.Instance.playerMovement.Position.Z > goal, 0.5f);
        World.Stick = default;
    }

    /// <summary>Presses a button as a player does; fails if he couldn't.</summary>
    /// <param name="part">The button itself or another component on it.</param>
    protected static void Press(Component part)
    {
        var button = part.Find<UiButton>()!;
        Assert.True(button.TryPress(), $"{button.Object.Name} can't be pressed.");
    }

    /// <summary>Presses a button at the screen's rim. Whoever doesn't know the laundry yet learns it before, as most of them wait for that.</summary>
    protected void PressAtRim(ButtonType type)
    {
        WaitForDoors();
        if (!PersistManager.Instance.IsOnboardingDone) LaundryLesson.End();
        Press(GameManager.Instance.iapui.corners[type].FindInChildren<UiButton>(includesInactive: true)!);
    }

    protected void Restart(string settings = PlainSettings)
    {
        World.Dispose();
        SceneEvents.Clear();
        Start(settings);
    }

    /// <summary>Closes the game and starts it at another time, until the laundry has looked how long the player was away.</summary>
    protected void RestartAt(DateTime now)
    {
        Restart();
        World.Now = now;
        WaitForGame();
        WaitForDoors();
        World.RunUntilWindowsRest();
    }

    /// <summary>The game dies, some seconds after the last change, and is started again.</summary>
    protected void CrashAndRestart()
    {
        World.RunUntilSaved();
        SaveStore.Freeze();
        Restart();
    }

    protected void RestartAndWalk(string settings = PlainSettings)
    {
        Restart(settings);
        WalkTheFirstStep();
    }

    private protected void Play(Bot bot, float seconds)
    {
        double end = World.Seconds + seconds;
        PlayUntil(bot, () => World.Seconds >= end, seconds + 1);
    }

    private protected void PlayUntil(Bot bot, Func<bool> isOver, float seconds, [CallerArgumentExpression(nameof(isOver))] string awaited = "")
    {
        World.WaitUntil(() =>
        {
            bot.Play(World);
            return isOver();
        }, seconds, awaited);
    }

    public void Dispose()
    {
        World?.Dispose(); // none if the start failed, which then is what the test has to tell
        Directory.Delete(Folder, true);
    }
}
