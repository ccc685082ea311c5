using System.Diagnostics;
using Quenvar.Desktop;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays, or lets a person play, in the real program, in real time, at full quality. Frames are counted in the second half, when all has been
/// shown once.
/// </summary>
sealed class WindowRun(Exhibit exhibit, Options options)
{
    const int Pictures = 8;

    public int Play()
    {
        using var figures = new Figures();
        string home = options.Home ?? Directory.CreateTempSubdirectory("quenvar-").FullName;
        Folders.Data = home;
        EngineModules.Install();
        StillView.Keep(options.View);
        GameRandom.Seed(options.Seed);
        Wiring.IsChecked = true;
        var hands = new PlayerHands();
        var bot = exhibit.MakeBot();
        int frames = 0, taken = 0;
        double worst = 0, last = 0;
        var clock = new Stopwatch();
        var worstFrames = new WorstFrames(options.Worst);
        var half = (Frames: 0, Time: 0.0, Work: TimeSpan.Zero);
        bool isBotDone = false;
        using (var program = new DesktopProgram(RenderQuality.Normal, options.Play ? null : hands, options.Size))
        {
            exhibit.Start();
            program.Run(() =>
            {
                if (frames++ == 0) clock.Start();
                double now = clock.Elapsed.TotalSeconds, length = options.Play ? double.PositiveInfinity : (options.Minutes ?? 1) * 60;
                worst = Math.Max(worst, now - last);
                last = now;
                worstFrames.Note(now);
                if (half.Frames == 0 && now >= length / 2) half = (frames, now, Environment.CpuUsage.TotalTime);
                if (options.Pictures is not null && now * Pictures / length > taken)
                    DesktopProgram.SavePicture(Path.Combine(options.Pictures, $"{exhibit.Name}-{++taken}.png"));
                if (!isBotDone) bot.Play(hands);
                if (options.Play)
                {
                    hands.Read(); // nobody else does, and a tap lasts until then
                    isBotDone |= Input.Active && bot.HasSetOut;
                }
                if (now < length) return;
                figures.Add(bot);
                program.Quit();
            });
            figures.Add("triangles", program.Triangles);
            figures.Add("frame_work_ms",
                (Environment.CpuUsage.TotalTime - half.Work).TotalMilliseconds / (frames - half.Frames)); // of all cores together
        }
        figures.Add("fps", (frames - half.Frames) / (last - half.Time));
        figures.Add("worst_frame_ms", worst * 1000);
        if (options.Home is null) Directory.Delete(home, true);
        worstFrames.Print();
        return figures.Print();
    }
}
