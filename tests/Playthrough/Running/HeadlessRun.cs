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
    const int PictureCount = 8, CompilePauseCount = 6;
    const float FrameSeconds = 1 / 60f;

    public int Play()
    {
        using var figures = new FigureTable();
        using var world = new HeadlessWorld(FrameSeconds, options.Seed, options.GameFolder) { IsStrict = false };
        FixedCamera.Keep(options.CameraPlace);
        using var camera = options.PictureFolder is null ? null : new OffscreenCamera(options.WindowSize);
        using var recording = options.SoundFile is null ? null : new SoundRecording(options.SoundFile);
        if (recording is not null) Audio.Device = recording;
        var bot = exhibit.MakeBot();
        exhibit.Start();
        int frames = CountFrames(options.Minutes ?? exhibit.Minutes), firstMeasuredFrame = frames / 2, picturesTaken = 0;
        var cost = new FrameCost();
        var standstill = new StandstillWatch();
        for (int frame = 1; frame <= frames && !bot.IsDone; frame++)
        {
            if (frame < firstMeasuredFrame && frame % (firstMeasuredFrame / CompilePauseCount + 1) == 0) LetCompile();
            bot.Play(world);
            cost.Begin();
            world.Step();
            if (frame > firstMeasuredFrame) cost.End();
            if (!bot.MayRest) standstill.Update();
            if (options.MinutesBetweenFigures is { } every && frame % CountFrames(every) == 0)
                figures.PrintSoFar(MathF.Round(frame * FrameSeconds) / 60, bot);
            if (camera is not null && frame * (long)PictureCount / frames > picturesTaken)
                camera.TakePicture(Path.Combine(options.PictureFolder!, $"{exhibit.Name}-{++picturesTaken}.png"));
        }
        figures.Add("frame_ms", cost.MeanMilliseconds);
        figures.Add("bytes_per_frame", cost.MeanBytes);
        figures.Add("speed", FrameSeconds * 1000 / cost.MeanMilliseconds);
        figures.Add(bot);
        if (recording is not null)
            foreach (var (name, value) in recording.Figures) figures.Add(name, value);
        return figures.Print();
    }

    static int CountFrames(float minutes) => (int)(minutes * 60 / FrameSeconds);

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

    /// <summary>Adds up what frames cost, from each call of <see cref="Begin"/> to <see cref="End"/>.</summary>
    sealed class FrameCost
    {
        TimeSpan _time, _startTime;
        long _bytes, _startBytes;
        int _frames;

        public double MeanMilliseconds => _time.TotalMilliseconds / _frames;

        public double MeanBytes => (double)_bytes / _frames;

        /// <summary>A clock that stands still while this thread compiles.</summary>
        static TimeSpan Now => Stopwatch.GetElapsedTime(0) - JitInfo.GetCompilationTime(currentThread: true);

        public void Begin()
        {
            _startTime = Now;
            _startBytes = GC.GetAllocatedBytesForCurrentThread();
        }

        public void End()
        {
            _time += Now - _startTime;
            _bytes += GC.GetAllocatedBytesForCurrentThread() - _startBytes;
            _frames++;
        }
    }
}
