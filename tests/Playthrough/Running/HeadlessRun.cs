using System.Diagnostics;
using System.Runtime;
using Quenvar.Desktop;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays without a window, as fast as the machine allows. For pictures it opens a hidden one and draws only then.
/// What a frame costs is measured in steady play, which is the second half: until then things happen for the first time.
/// </summary>
sealed class HeadlessRun(Exhibit exhibit, Options options)
{
    const int Pictures = 8, Pauses = 6;
    const float Frame = 1 / 60f;

    public int Play()
    {
        using var figures = new Figures();
        using var world = new HeadlessWorld(Frame, options.Seed, options.Home) { IsStrict = false };
        StillView.Keep(options.View);
        using var camera = options.Pictures is null ? null : new OffscreenCamera(options.Size);
        using var mixdown = options.Sound is null ? null : new Mixdown(options.Sound);
        if (mixdown is not null) Audio.Device = mixdown;
        var bot = exhibit.MakeBot();
        exhibit.Start();
        int frames = (int)((options.Minutes ?? exhibit.Minutes) * 60 / Frame), first = frames / 2, taken = 0;
        var (time, bytes) = (TimeSpan.Zero, 0L);
        for (int frame = 1; frame <= frames; frame++)
        {
            if (frame < first && frame % (first / Pauses + 1) == 0) LetCompile();
            bot.Play(world);
            var (started, allocated) = (Now(), GC.GetAllocatedBytesForCurrentThread());
            world.Step();
            if (frame > first) (time, bytes) = (time + Now() - started, bytes + GC.GetAllocatedBytesForCurrentThread() - allocated);
            if (options.Every is { } every && frame % (int)(every * 60 / Frame) == 0) figures.PrintSoFar(MathF.Round(frame * Frame) / 60, bot);
            if (camera is not null && frame * (long)Pictures / frames > taken)
                camera.Take(Path.Combine(options.Pictures!, $"{exhibit.Name}-{++taken}.png"));
        }
        double mean = time.TotalMilliseconds / (frames - first);
        figures.Add("frame_ms", mean);
        figures.Add("bytes_per_frame", (double)bytes / (frames - first));
        figures.Add("speed", Frame * 1000 / mean);
        figures.Add(bot);
        if (mixdown is not null)
            foreach (var (name, value) in mixdown.Figures) figures.Add(name, value);
        return figures.Print();
    }

    /// <summary>The runtime compiles anew what runs often, but only while there is nothing new.</summary>
    static void LetCompile()
    {
        long before;
        do
        {
            before = JitInfo.GetCompiledMethodCount();
            Thread.Sleep(250);
        }
        while (JitInfo.GetCompiledMethodCount() > before);
    }

    /// <summary>A clock that stands still while this thread compiles.</summary>
    static TimeSpan Now() => Stopwatch.GetElapsedTime(0) - JitInfo.GetCompilationTime(currentThread: true);
}
