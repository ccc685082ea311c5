namespace Quenvar.Playthrough;

/// <summary>Plays on a given folder until somebody kills the program, and says all the time what the player owns.</summary>
static class KilledGame
{
    /// <summary>How its lines about errors and about doors begin.</summary>
    public const string TroublePrefix = "trouble\t", LeavingPrefix = "leaving\t";

    const float HeartbeatSeconds = 1;

    /// <summary>It also ends when whoever was to kill it is gone.</summary>
    const double MaxLifeSeconds = 36_000;

    /// <summary>The program asks again for about as long, too.</summary>
    const int MaxClaimMilliseconds = 5000;

    static Belongings? s_lastPrinted;

    public static void Play(string home, int seed)
    {
        Console.SetError(TextWriter.Null);
        using var world = new HeadlessWorld(seed: seed, folder: home) { IsStrict = false };
        world.Now = world.Now.AddHours(seed);
        Log.OnLine += static line =>
        {
            if (line.Level < LogLevel.Warning) return;
            Console.WriteLine($"{TroublePrefix}{line.Level}\t{line.Text} {line.Details}".ReplaceLineEndings(" "));
        };
        GameProgram.Prepare();
        if (!SpinWait.SpinUntil(SaveStore.TryClaim, MaxClaimMilliseconds)) Log.Error("The game that was killed still has the folder.");
        SaveStore.WritesInBackground = true;
        GameProgram.OpenFirstScene();
        SceneManager.onSceneChangeStarted += static scene => Console.WriteLine($"{LeavingPrefix}{scene}");
        // Whenever saves may have been written, which is within frames, too.
        FrameLoop.AddWork(FramePhase.Loads, PrintBelongingsOnceLoaded);
        FrameLoop.AddWork(FramePhase.Suspended, PrintBelongingsOnceLoaded);
        Scenes.OnUnloading += static _ => PrintBelongingsOnceLoaded();
        var bot = new WandererBot(seed);
        while (world.Seconds < MaxLifeSeconds)
        {
            world.Step();
            PrintBelongings();
            bot.Play(world);
        }
    }

    /// <summary>Within the frame that loads them belongings are there by half.</summary>
    static void PrintBelongingsOnceLoaded()
    {
        if (s_lastPrinted is not null) PrintBelongings();
    }

    static void PrintBelongings()
    {
        if (Belongings.TakeStock() is { } now
            && (s_lastPrinted is null || now.Time > s_lastPrinted.Time + HeartbeatSeconds || !now.Groups.SequenceEqual(s_lastPrinted.Groups)))
            Console.WriteLine(s_lastPrinted = now);
    }
}
