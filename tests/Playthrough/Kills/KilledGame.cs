namespace Quenvar.Playthrough;

/// <summary>Plays on a given folder until somebody kills the program, and says all the time what the player owns.</summary>
static class KilledGame
{
    /// <summary>How its lines about errors and about doors begin.</summary>
    public const string Trouble = "trouble\t", Leaving = "leaving\t";

    /// <summary>Said by the store of what was taken already that day.</summary>
    const string Refusal = "UserCancelled";

    const float Heartbeat = 1;

    /// <summary>It also ends when whoever was to kill it is gone.</summary>
    const double LongestLife = 36_000;

    static Belongings? s_told;

    public static void Play(string home, int seed)
    {
        Console.SetError(TextWriter.Null);
        using var world = new HeadlessWorld(seed: seed, folder: home) { IsStrict = false };
        world.Now = world.Now.AddHours(seed);
        Log.OnLine += static line =>
        {
            if (line.Level < LogLevel.Warning || line.Text.Contains(Refusal)) return;
            Console.WriteLine($"{Trouble}{line.Level}\t{line.Text} {line.Details}".ReplaceLineEndings(" "));
        };
        GameProgram.Prepare();
        if (!SaveStore.TryClaim()) Log.Error("The game that was killed still has the folder.");
        GameProgram.Begin();
        SaveStore.WritesInBackground = true;
        SceneManager.onSceneChangeStarted += static scene => Console.WriteLine($"{Leaving}{scene}");
        // Whenever saves may have been written, which is within frames, too.
        FrameLoop.AddWork(FramePhase.Loads, TellMore);
        FrameLoop.AddWork(FramePhase.Suspended, TellMore);
        Scenes.OnUnloading += static _ => TellMore();
        var bot = new WandererBot(seed);
        while (world.Seconds < LongestLife)
        {
            world.Step();
            Tell();
            bot.Play(world);
        }
    }

    /// <summary>Within the frame that loads them belongings are there by half.</summary>
    static void TellMore()
    {
        if (s_told is not null) Tell();
    }

    static void Tell()
    {
        if (Belongings.Look() is { } now && (s_told is null || now.Time > s_told.Time + Heartbeat || !now.Groups.SequenceEqual(s_told.Groups)))
            Console.WriteLine(s_told = now);
    }
}
