namespace Quenvar.DevTools;

/// <summary>
/// A bubble at the screen's rim that counts warnings and errors since somebody last looked; a press shows the last lines of the log. Hears the log
/// from its creation on, from any thread.
/// </summary>
public sealed class LogConsole : Component
{
    const int MaxLines = 200;

    /// <summary>The bubble that counts warnings and errors, hidden at first.</summary>
    public SceneObject bubble = null!;

    public UiText countText = null!;
    public SceneObject linesSheet = null!;
    public UiText linesText = null!;
    public UiScroll scroll = null!;

    readonly Lock _gate = new();
    readonly Queue<string> _lines = [];
    int _unseenCount, _shownCount;

    public bool IsBubbleShown
    {
        get => bubble.Active;
        set
        {
            bubble.Active = value;
            if (!value) linesSheet.Active = false;
        }
    }

    /// <summary>Shows or hides the last lines of the log; called by the bubble.</summary>
    public void Toggle()
    {
        linesSheet.Active = !linesSheet.Active;
        lock (_gate)
        {
            _unseenCount = 0;
            if (linesSheet.Active) linesText.Text = Markup.Escape(string.Join('\n', _lines));
        }
        Later.InRealTime(0, () =>
        {
            if (scroll) scroll.Progress = 1;
        });
    }

    protected override void OnCreate() => Log.OnLine += Hear;

    protected override void OnFrame()
    {
        if (_unseenCount == _shownCount) return;
        _shownCount = _unseenCount;
        countText.Text = $"{_shownCount}";
    }

    protected override void OnDestroy() => Log.OnLine -= Hear;

    void Hear(LogLine line)
    {
        lock (_gate)
        {
            if (_lines.Count >= MaxLines) _lines.Dequeue();
            _lines.Enqueue(line.Text);
            if (line.Level >= LogLevel.Warning) _unseenCount++;
        }
    }
}
