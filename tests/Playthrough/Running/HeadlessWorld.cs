using System.Runtime.CompilerServices;

namespace Quenvar.Playthrough;

/// <summary>
/// The whole game without a window: the real frame loop on a clock that moves only when told, a player's hands, and folders of its own.
/// One at a time. Disposing it fails if an error was logged that nobody announced.
/// </summary>
public sealed class HeadlessWorld : PlayerHands, IDisposable, ITimeSource
{
    readonly float _frameSeconds;
    readonly string _folder;
    readonly bool _ownsFolder;
    readonly List<string> _expected = [];
    readonly List<LogLine> _errors = [];

    /// <param name="folder">Where the game keeps its data; a new empty folder that goes with the world unless given.</param>
    public HeadlessWorld(float frameSeconds = 1 / 60f, int seed = 1, string? folder = null)
    {
        _frameSeconds = frameSeconds;
        Log.OnLine += RecordError;
        EngineModules.Install();
        Statics.ResetAll();
        _folder = folder ?? Directory.CreateTempSubdirectory("quenvar-").FullName;
        _ownsFolder = folder is null;
        Folders.Data = _folder;
        Clock.Source = this;
        Input.Device = this;
        GameRandom.Seed(seed);
        WiringCheck.IsEnabled = true;
    }

    /// <summary>Whether unexpected errors make the end of the world fail.</summary>
    public bool IsStrict { get; init; } = true;

    /// <summary>Frames wait for its answers, as their time runs ahead of the network's.</summary>
    public LoopbackServer? Server { get; set; }

    public double Seconds { get; private set; }

    /// <summary>The wall clock; it moves along with the game and can be set.</summary>
    public DateTime Now { get; set; } = new(2026, 3, 2, 12, 0, 0);

    /// <summary>Loads a scene in place of all others and waits until it runs.</summary>
    public void Load(SceneBuilder build)
    {
        bool isLoaded = false;
        Scenes.LoadInstead("World", build, (_, now) => isLoaded = now);
        WaitUntil(() => isLoaded, 60);
    }

    public void Step(int frames = 1)
    {
        MainThread.TakeOverThread(); // a test runner puts its own context here, and would wait for ever for what is under way at the end
        for (int i = 0; i < frames; i++)
        {
            Seconds += _frameSeconds;
            Now = Now.AddSeconds(_frameSeconds);
            FrameLoop.RunFrame();
            Server?.WaitForNetwork();
        }
    }

    /// <summary>
    /// Lets a time pass that a rule names, or that somebody works. To wait for something there is <see cref="WaitUntil"/>, and
    /// <see cref="AssertStays"/> to prove that nothing happens.
    /// </summary>
    public void Run(float seconds) => Step((int)MathF.Round(seconds / _frameSeconds));

    /// <inheritdoc cref="Run(float)"/>
    /// <param name="seconds">How long it runs.</param>
    /// <param name="watch">Called after each frame.</param>
    public void Run(float seconds, Action watch)
    {
        for (int frames = (int)MathF.Round(seconds / _frameSeconds); frames > 0; frames--)
        {
            Step();
            watch();
        }
    }

    /// <summary>Runs until all that has changed is on the disk. Saves are gathered for a while, the player's record for six seconds.</summary>
    public void RunUntilSaved() => Run(7);

    /// <summary>Runs until money that was earned has flown to where it belongs, and until a second payment would have done so, too.</summary>
    public void RunUntilPaid() => Run(4);

    /// <summary>Runs until windows that were opened or closed stand still or are gone, and an answer from the store is there.</summary>
    public void RunUntilWindowsRest() => Run(1);

    /// <summary>Runs until something is so; false if that takes longer than the given time.</summary>
    public bool RunUntil(Func<bool> condition, float seconds)
    {
        for (double end = Seconds + seconds; Seconds < end; Step())
            if (condition()) return true;
        return condition();
    }

    /// <summary>Runs until something is so; fails with the condition's source text if that takes longer than the given time.</summary>
    public void WaitUntil(Func<bool> condition, float seconds, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        if (!RunUntil(condition, seconds)) throw new TimeoutException($"Waited {seconds} s of game time in vain for: {awaited}");
    }

    /// <summary>Runs for a time in which something is so in every frame; fails with its source text as soon as it isn't.</summary>
    public void AssertStays(Func<bool> condition, float seconds, [CallerArgumentExpression(nameof(condition))] string expected = "")
    {
        double start = Seconds;
        if (RunUntil(() => !condition(), seconds))
            throw new InvalidOperationException($"After {Seconds - start:0.00} of {seconds} s it was no longer so: {expected}");
    }

    /// <summary>Presses a key for two frames, lets go and waits for as long again.</summary>
    public void Press(Key key)
    {
        Hold(key);
        Step(2);
        Hold(key, held: false);
        Step(2);
    }

    /// <summary>Lets time pass while the window is minimised: only the wall clock moves.</summary>
    public void Minimise(float seconds)
    {
        App.SetMinimised(true);
        Seconds += seconds;
        Now = Now.AddSeconds(seconds);
        Clock.Skip();
        App.SetMinimised(false);
        App.SetFocus(true);
    }

    /// <summary>The next write of any save fails.</summary>
    public void FailNextWrite() => AtomicFiles.OnWriteStep = (path, _) =>
    {
        AtomicFiles.OnWriteStep = null;
        throw new IOException($"{Path.GetFileName(path)} was not written, as asked for.");
    };

    /// <summary>Announces an error whose text contains this; without it the world fails at its end.</summary>
    public void ExpectError(string error) => _expected.Add(error);

    public void Dispose()
    {
        App.Close();
        Log.OnLine -= RecordError;
        Statics.ResetAll();
        if (_ownsFolder) Directory.Delete(_folder, true);
        if (!IsStrict) return;
        var missing = _expected.Where(text => !_errors.Exists(line => line.Text.Contains(text))).ToList();
        if (missing.Count > 0) throw new InvalidOperationException($"Expected but not logged: {string.Join("; ", missing)}");
        var surprises = _errors.Where(line => !_expected.Exists(line.Text.Contains)).ToList();
        if (surprises.Count == 0) return;
        throw new InvalidOperationException("Logged without being expected:\n"
            + string.Join('\n', surprises.Select(line => $"{line.Text}\n{line.Details}")));
    }

    void RecordError(LogLine line)
    {
        if (line.Level < LogLevel.Error) return;
        lock (_errors) _errors.Add(line);
    }
}
