using System.Diagnostics;
using System.Runtime;
using Quenvar.Desktop;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays without a window, as fast as the machine allows. For pictures it opens a hidden one and draws only then.
/// What a frame costs is measured in steady play: after the first seconds, and without compiling what runs for the first time.
/// </summary>
sealed class HeadlessRun(Exhibit exhibit, Options options)
{
    const int Pictures = 8;
    const float Frame = 1 / 60f, WarmUp = 10;

    public int Play()
    {
        using var figures = new Figures();
        using var world = new HeadlessWorld(Frame, options.Seed) { Strict = false };
        using var camera = options.Pictures is null ? null : new HiddenCamera();
        var bot = exhibit.MakeBot();
        exhibit.Start();
        int frames = (int)(options.Minutes * 60 / Frame), warmUp = Math.Min((int)(WarmUp / Frame), frames / 2), taken = 0;
        var (time, bytes) = (TimeSpan.Zero, 0L);
        for (int frame = 1; frame <= frames; frame++)
        {
            bot.Play(world);
            var (started, allocated) = (Now(), GC.GetAllocatedBytesForCurrentThread());
            world.Step();
            if (frame > warmUp) (time, bytes) = (time + Now() - started, bytes + GC.GetAllocatedBytesForCurrentThread() - allocated);
            if (camera is not null && frame * (long)Pictures / frames > taken) camera.Take(Path.Combine(options.Pictures!, $"{exhibit.Name}-{++taken}.png"));
        }
        double mean = time.TotalMilliseconds / (frames - warmUp);
        figures.Add("frame_ms", mean);
        figures.Add("bytes_per_frame", (double)bytes / (frames - warmUp));
        figures.Add("speed", Frame * 1000 / mean);
        return figures.Print(bot);
    }
    /// <summary>A clock that stands still while this thread compiles.</summary>
    static TimeSpan Now() => Stopwatch.GetElapsedTime(0) - JitInfo.GetCompilationTime(currentThread: true);
}
