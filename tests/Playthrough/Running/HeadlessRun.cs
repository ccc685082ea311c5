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
        int frames = (int)((options.Minutes ?? exhibit.Minutes) * 60 / FrameSeconds), firstMeasuredFrame = frames / 2, picturesTaken = 0;
        var (time, bytes) = (TimeSpan.Zero, 0L);
        for (int frame = 1; frame <= frames; frame++)
        {
            if (frame < firstMeasuredFrame && frame % (firstMeasuredFrame / CompilePauseCount + 1) == 0) LetCompile();
            bot.Play(world);
            var (started, allocated) = (Now(), GC.GetAllocatedBytesForCurrentThread());
            world.Step();
            if (frame > firstMeasuredFrame) (time, bytes) = (time + Now() - started, bytes + GC.GetAllocatedBytesForCurrentThread() - allocated);
            if (options.MinutesBetweenFigures is { } every && frame % (int)(every * 60 / FrameSeconds) == 0)
                figures.PrintSoFar(MathF.Round(frame * FrameSeconds) / 60, bot);
            if (camera is not null && frame * (long)PictureCount / frames > picturesTaken)
                camera.TakePicture(Path.Combine(options.PictureFolder!, $"{exhibit.Name}-{++picturesTaken}.png"));
        }
        double mean = time.TotalMilliseconds / (frames - firstMeasuredFrame);
        figures.Add("frame_ms", mean);
        figures.Add("bytes_per_frame", (double)bytes / (frames - firstMeasuredFrame));
        figures.Add("speed", FrameSeconds * 1000 / mean);
        figures.Add(bot);
        if (recording is not null)
            foreach (var (name, value) in recording.Figures) figures.Add(name, value);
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
