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

    readonly PlayerHands _hands = new();
    readonly Stopwatch _clock = new();
    readonly LongestFrames _longestFrames = new(options.LongestFrameCount);
    readonly double _runSeconds = options.IsPlayedByPerson ? double.PositiveInfinity : (options.Minutes ?? 1) * 60;
    (int Frames, double Time, TimeSpan Work) _halfway;
    int _frames, _picturesTaken;
    double _longestFrameSeconds, _lastFrameTime;
    bool _isBotDone;

    public int Play()
    {
        using var figures = new FigureTable();
        string home = options.GameFolder ?? Directory.CreateTempSubdirectory("quenvar-").FullName;
        Folders.Data = home;
        EngineModules.Install();
        FixedCamera.Keep(options.CameraPlace);
        GameRandom.Seed(options.Seed);
        WiringCheck.IsEnabled = true;
        var bot = exhibit.MakeBot();
        using (var program = new DesktopProgram(RenderQuality.Normal, options.IsPlayedByPerson ? null : _hands, options.WindowSize))
        {
            exhibit.Start();
            program.Run(() =>
            {
                RecordFrame();
                LetPlay(bot);
                if (_lastFrameTime < _runSeconds) return;
                figures.Add(bot);
                program.Quit();
            });
            figures.Add("triangles", program.Triangles);
            figures.Add("frame_work_ms",
                (Environment.CpuUsage.TotalTime - _halfway.Work).TotalMilliseconds / (_frames - _halfway.Frames)); // of all cores together
        }
        figures.Add("fps", (_frames - _halfway.Frames) / (_lastFrameTime - _halfway.Time));
        figures.Add("worst_frame_ms", _longestFrameSeconds * 1000);
        if (options.GameFolder is null) Directory.Delete(home, true);
        _longestFrames.Print();
        return figures.Print();
    }

    void RecordFrame()
    {
        if (_frames++ == 0) _clock.Start();
        double now = _clock.Elapsed.TotalSeconds;
        _longestFrameSeconds = Math.Max(_longestFrameSeconds, now - _lastFrameTime);
        _lastFrameTime = now;
        _longestFrames.Record(now);
        if (_halfway.Frames == 0 && now >= _runSeconds / 2) _halfway = (_frames, now, Environment.CpuUsage.TotalTime);
        if (options.PictureFolder is not null && now * PictureCount / _runSeconds > _picturesTaken)
            DesktopProgram.SavePicture(Path.Combine(options.PictureFolder, $"{exhibit.Name}-{++_picturesTaken}.png"));
    }

    /// <summary>Lets the bot play, or only set out what there is to see until a person begins.</summary>
    void LetPlay(Bot bot)
    {
        if (!_isBotDone) bot.Play(_hands);
        if (!options.IsPlayedByPerson) return;
        _hands.Read(); // nobody else does, and a tap lasts until then
        _isBotDone |= Input.IsPlayerActive && bot.HasSetOut;
    }
}
