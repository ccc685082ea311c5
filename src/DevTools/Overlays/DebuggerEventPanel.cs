namespace _Game.Scripts;

/// <summary>
/// Shows the names of all events in the order in which they are pushed, also of those that analytics never get to know. Listens from its creation
/// to the end of the run, hidden or not. The game can be played through it.
/// </summary>
public sealed class DebuggerEventPanel : Component
{
    const float ScrollDelay = 0.1f;

    public Template<DebuggerEventText> _debuggerEventTextPrefab = null!;
    public int _maxCount = 300;
    public UiButton closeButton = null!;
    public UiScroll scrollRect = null!;

    /// <summary>The object that the lines are put below.</summary>
    public SceneObject parent = null!;

    /// <summary>The names of all that the analytics suite was to get.</summary>
    public readonly List<string> events = [];

    readonly Queue<DebuggerEventText> _spawnedEvents = [];
    bool _keepsNewestInView = true, _willScroll;

    public void Activate() => Object.Active = true;

    public void Deactivate() => Object.Active = false;

    /// <summary>Chooses whether the newest line is kept in view.</summary>
    public void SetBottom(bool isBottom) => _keepsNewestInView = isBottom;

    public void AddFbEvent(string name) => Add("<#0000FF>FB: ", name, isForSuite: true);

    public void AddGAEvent(string name) => Add("<color=\"red\">GA: ", name, isForSuite: false);

    public void AddAdjustEvent(string token) => Add("Adjust: ", token, isForSuite: false);

    protected override void OnCreate()
    {
        closeButton.onClick.Add(Deactivate);
        var pusher = AnalyticsManager.Instance.EventPusher;
        pusher.onFirebaseEventPushed += AddFbEvent;
        pusher.onGAEventPushed += AddGAEvent;
        pusher.onAdjustEventPushed += AddAdjustEvent;
    }

    protected override void OnDestroy()
    {
        var pusher = AnalyticsManager.Instance.EventPusher;
        pusher.onFirebaseEventPushed -= AddFbEvent;
        pusher.onGAEventPushed -= AddGAEvent;
        pusher.onAdjustEventPushed -= AddAdjustEvent;
    }

    void Add(string prefix, string name, bool isForSuite)
    {
        try
        {
            if (_spawnedEvents.Count >= _maxCount) Pool.Return(_spawnedEvents.Dequeue());
            var line = Pool.Take(_debuggerEventTextPrefab, parent);
            line.Object.SetSiblingIndex(parent.ChildCount - 1);
            line.SetText(prefix + name);
            _spawnedEvents.Enqueue(line);
            if (_keepsNewestInView) ScrollSoon();
            if (isForSuite) events.Add(name);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "Showing an event");
        }
    }

    /// <summary>Scrolls to the end once the new lines have found their places.</summary>
    void ScrollSoon()
    {
        if (_willScroll) return;
        _willScroll = true;
        Later.InRealTime(ScrollDelay, () =>
        {
            _willScroll = false;
            if (scrollRect) scrollRect.Progress = 1;
        });
    }
}

/// <summary>One line of the log of events. Its ground alternates.</summary>
public sealed class DebuggerEventText : Component
{
    static readonly Rgba EvenRow = ((Rgba)0xFFDAB9).WithOpacity(0.6f), OddRow = ((Rgba)0xFFF0BD).WithOpacity(0.6f);

    static int s_index;

    public UiImage background = null!;
    public UiText tmp = null!;

    static DebuggerEventText() => Statics.OnReset(() => s_index = 0);

    public void SetText(string text)
    {
        background.Colour = s_index++ % 2 == 1 ? OddRow : EvenRow;
        tmp.Text = text;
    }
}
