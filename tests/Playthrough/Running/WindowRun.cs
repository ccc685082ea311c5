using System.Diagnostics;
using Quenvar.Desktop;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays, or lets a person play, in the real program, in real time, at full quality.
/// Frames are counted in the second half, when all has been shown once.
/// </summary>
sealed class WindowRun(Exhibit exhibit, Options options)
{
    const int PictureCount = 8;

    public int Play()
    {
        using var figures = new FigureTable();
        string home = options.GameFolder ?? Directory.CreateTempSubdirectory("quenvar-").FullName;
        Folders.Data = home;
        EngineModules.Install();
        FixedCamera.Keep(options.CameraPlace);
        GameRandom.Seed(options.Seed);
        WiringCheck.IsEnabled = true;
        var hands = new PlayerHands();
        var bot = exhibit.MakeBot();
        int frames = 0, picturesTaken = 0;
        double longestFrameSeconds = 0, lastFrameTime = 0;
        var clock = new Stopwatch();
        var longestFrames = new LongestFrames(options.LongestFrameCount);
        var halfway = (Frames: 0, Time: 0.0, Work: TimeSpan.Zero);
        bool isBotDone = false;
        using (var program = new DesktopProgram(RenderQuality.Normal, options.IsPlayedByPerson ? null : hands, options.WindowSize))
        {
            exhibit.Start();
            program.Run(() =>
            {
                if (frames++ == 0) clock.Start();
                double now = clock.Elapsed.TotalSeconds,
                    runSeconds = options.IsPlayedByPerson ? double.PositiveInfinity : (options.Minutes ?? 1) * 60;
                longestFrameSeconds = Math.Max(longestFrameSeconds, now - lastFrameTime);
                lastFrameTime = now;
                longestFrames.Record(now);
                if (halfway.Frames == 0 && now >= runSeconds / 2) halfway = (frames, now, Environment.CpuUsage.TotalTime);
                if (options.PictureFolder is not null && now * PictureCount / runSeconds > picturesTaken)
                    DesktopProgram.SavePicture(Path.Combine(options.PictureFolder, $"{exhibit.Name}-{++picturesTaken}.png"));
                if (!isBotDone) bot.Play(hands);
                if (options.IsPlayedByPerson)
                {
                    hands.Read(); // nobody else does, and a tap lasts until then
                    isBotDone |= Input.IsPlayerActive && bot.HasSetOut;
                }
                if (now < runSeconds) return;
                figures.Add(bot);
                program.Quit();
            });
            figures.Add("triangles", program.Triangles);
            figures.Add("frame_work_ms",
                (Environment.CpuUsage.TotalTime - halfway.Work).TotalMilliseconds / (frames - halfway.Frames)); // of all cores together
        }
        figures.Add("fps", (frames - halfway.Frames) / (lastFrameTime - halfway.Time));
        figures.Add("worst_frame_ms", longestFrameSeconds * 1000);
        if (options.GameFolder is null) Directory.Delete(home, true);
        longestFrames.Print();
        return figures.Print();
    }
}
