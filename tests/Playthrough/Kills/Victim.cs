using _Game.Scripts;
using Quenvar.Game;

namespace Quenvar.Playthrough;

/// <summary>Plays on a given folder until somebody kills the program, and says all the time what the player owns.</summary>
static class Victim
{
    /// <summary>How its lines about errors and about doors begin.</summary>
    public const string Trouble = "trouble\t", Leaving = "leaving\t";

    const float Heartbeat = 1;

    /// <summary>It also ends when whoever was to kill it is gone.</summary>
    const double LongestLife = 36_000;

    public static void Play(string home, int seed)
    {
        Console.SetError(TextWriter.Null);
        using var world = new HeadlessWorld(seed: seed, folder: home) { Strict = false };
        world.Now = world.Now.AddHours(seed);
        Log.OnLine += static line =>
        {
            if (line.Level >= LogLevel.Warning) Console.WriteLine($"{Trouble}{line.Level}\t{$"{line.Text} {line.Stack}".ReplaceLineEndings(" ")}");
        };
        GameProgram.Prepare();
        if (!SaveStore.TryClaim()) Log.Error("The game that was killed still has the folder.");
        GameProgram.Begin();
        SaveStore.WritesInBackground = true;
        SceneManager.onSceneChangeStarted += static scene => Console.WriteLine($"{Leaving}{scene}");
        var bot = new Wanderer(seed);
        Belongings? told = null;
        while (world.Seconds < LongestLife)
        {
            world.Step();
            if (Belongings.Look() is { } now && (told is null || now.Time > told.Time + Heartbeat || !now.Groups.SequenceEqual(told.Groups)))
                Console.WriteLine(told = now);
            bot.Play(world);
        }
    }
}
