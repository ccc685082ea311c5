using System.Diagnostics;
using Quenvar.Desktop;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Plays without a window, as fast as the machine allows. For pictures it opens a hidden one and draws only then.</summary>
sealed class HeadlessRun(Exhibit exhibit, Options options)
{
    const int Pictures = 8;
    const float Frame = 1 / 60f;

    public int Play()
    {
        using var figures = new Figures();
        using var world = new HeadlessWorld(Frame, options.Seed) { Strict = false };
        using var camera = options.Pictures is null ? null : new HiddenCamera();
        var bot = exhibit.MakeBot();
        exhibit.Start();
        int frames = (int)(options.Minutes * 60 / Frame), taken = 0;
        long ticks = 0, bytes = 0;
        for (int frame = 1; frame <= frames; frame++)
        {
            bot.Play(world);
            long allocated = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            world.Step();
            ticks += Stopwatch.GetTimestamp() - start;
            if (frame > frames / 2) bytes += GC.GetAllocatedBytesForCurrentThread() - allocated; // loading is over by then
            if (camera is not null && frame * (long)Pictures / frames > taken) camera.Take(Path.Combine(options.Pictures!, $"{exhibit.Name}-{++taken}.png"));
        }
        double seconds = (double)ticks / Stopwatch.Frequency;
        figures.Add("frame_ms", seconds * 1000 / frames);
        figures.Add("bytes_per_frame", (double)bytes / (frames - frames / 2));
        figures.Add("speed", frames * Frame / seconds);
        return figures.Print(bot);
    }
}
