using System.Diagnostics;
using System.Runtime.InteropServices;
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Common;
using Quenvar.SceneBuilders;

namespace Quenvar.Desktop;

/// <summary>The program around the game: window, picture, sound and hands, in one loop.</summary>
public sealed class DesktopProgram : IDisposable
{
    const string BoundsKey = "window_place", FullScreenKey = "window_full_screen", QualityKey = "picture_quality";

    static readonly Dictionary<string, RenderQuality> Qualities = new()
    {
        [nameof(QualityChoice.Low)] = RenderQuality.Low,
        [nameof(QualityChoice.Medium)] = RenderQuality.Normal,
        [nameof(QualityChoice.Fine)] = RenderQuality.Fine,
        [nameof(QualityChoice.High)] = RenderQuality.High,
    };

    readonly GameWindow _window;
    readonly WindowPainter _painter;
    readonly RaylibSoundDevice _soundDevice;
    readonly QualityChooser? _qualityChooser;
    readonly PosixSignalRegistration[] _signals;
    bool _isAskedToEnd;

    /// <param name="quality">Fixed quality; without it the settings decide, or how long frames take in play.</param>
    /// <param name="inputDevice">Who plays; a person with keyboard, mouse or gamepad unless given.</param>
    /// <param name="bounds">Where the window opens; where it was last time unless given.</param>
    public DesktopProgram(RenderQuality? quality = null, IInputDevice? inputDevice = null, WindowBounds? bounds = null)
    {
        _window = new(App.ProductName, bounds ?? ReadBounds(), fillsScreen: bounds is null && Preferences.GetInt(FullScreenKey) == 1);
        if (bounds is null) _window.FitMonitors();
        App.Host = _window;
        Input.Device = inputDevice ?? new DesktopInput();
        quality ??= Qualities.GetValueOrDefault($"{Settings.Current.RenderQuality}");
        if (quality is null) _qualityChooser = new(Qualities.GetValueOrDefault(Preferences.GetText(QualityKey, "")) ?? RenderQuality.Fine);
        _painter = new(quality ?? _qualityChooser!.Quality);
        _window.Painter = _painter;
        _soundDevice = RaylibSoundDevice.Open();
        GameProgram.Preload(isHeard: _soundDevice.IsHeard);
        PosixSignal[] signals = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];
        SceneManager.onSceneLoaded += GiveMemoryBack;
        _signals = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, EndProperly));
        if (OperatingSystem.IsWindows()) WindowsSession.Listen(Close);
    }

    /// <summary>Triangles of solid models in the last picture.</summary>
    public int Triangles => _painter.Triangles;

    /// <summary>Runs until the window closes. After each picture is drawn, and before it shows, the caller may look at it.</summary>
    public void Run(Action? onDrawn = null)
    {
        _window.Run(() =>
        {
            long startTimestamp = Stopwatch.GetTimestamp();
            FrameLoop.RunFrame();
            _painter.Draw(waitsForPictures: !_window.IsVisible);
            if (_qualityChooser is not null && !_window.IsScaleFixed && GameProgram.IsPlaying) ChooseQuality(_qualityChooser, startTimestamp);
            onDrawn?.Invoke();
            if (Scenes.IsAnyLoaded) _window.Appear();
            WindowPainter.Show();
        });
        Close();
    }

    /// <summary>Ends the loop after this frame.</summary>
    public void Quit() => _window.Quit();

    /// <summary>Puts the window before all others, from any thread. False if it is about to close.</summary>
    public bool ComeToFront() => _window.ComeToFront();

    public static void SavePicture(string path) => WindowPainter.Save(path);

    public void Dispose()
    {
        SceneManager.onSceneLoaded -= GiveMemoryBack;
        foreach (var signal in _signals) signal.Dispose();
        _soundDevice.Dispose();
        _painter.Dispose();
        _window.Dispose();
    }

    /// <summary>Returns the memory that loading a scene has left behind, while the doors are still closed.</summary>
    static void GiveMemoryBack(SceneType loaded) => NativeHeap.GiveBack();

    /// <summary>Saves everything. No frame runs afterwards.</summary>
    void Close()
    {
        Quit();
        Preferences.SetText(BoundsKey, $"{_window.Bounds.X} {_window.Bounds.Y} {_window.Bounds.Width} {_window.Bounds.Height}");
        Preferences.SetInt(FullScreenKey, _window.FillsScreen ? 1 : 0);
        App.Close();
    }

    /// <summary>
    /// Closes the program as its button does, with all saved, when the system wants it to go. Whoever asks twice is obeyed at once.
    /// </summary>
    void EndProperly(PosixSignalContext signal)
    {
        signal.Cancel = !_isAskedToEnd;
        _isAskedToEnd = true;
        Quit();
    }

    void ChooseQuality(QualityChooser chooser, long startTimestamp)
    {
        if (!chooser.IsMeasuring)
        {
            chooser.PassTime(Clock.RealDelta);
            return;
        }
        WindowPainter.WaitUntilDrawn();
        if (!chooser.AddFrameTime((float)Stopwatch.GetElapsedTime(startTimestamp).TotalSeconds)) return;
        _painter.Quality = chooser.Quality;
        string name = Qualities.First(quality => quality.Value == chooser.Quality).Key;
        Preferences.SetText(QualityKey, name);
        Log.Info($"Quality: {name}");
    }

    static WindowBounds? ReadBounds()
    {
        int[] numbers = [.. Preferences.GetText(BoundsKey, "").Split(' ').Select(text => int.TryParse(text, out int number) ? number : 0)];
        return numbers is [var x, var y, > 0 and var width, > 0 and var height] ? new(x, y, width, height) : null;
    }
}
