namespace Quenvar.Engine;

/// <summary>A layer of the interface. At the top of a tree it covers the screen, measured so that at least 1080 x 1920 units are seen;
/// below other elements it lifts its own part of the tree above or below other layers; switched off, it hides that part.
/// Drawn by the window, once a frame.</summary>
public sealed class UiCanvas : UiPart
{
    static readonly List<UiCanvas> Shown = [];
    static readonly Comparison<UiCanvas> ByOrder = (a, b) =>
        (a.SortingOrder, a.Turn).CompareTo((b.SortingOrder, b.Turn)) is var order and not 0 ? order : SceneObject.Compare(a.Object, b.Object);
    static bool s_isUnsorted;
    static int s_turns;

    readonly CanvasContents _contents = new();
    readonly CanvasMarks _marks = new();
    int? _sortingOrder;
    int _paintedVersion = -1, _turn;

    static UiCanvas() => Statics.OnReset(Shown.Clear);

    /// <summary>
    /// Canvases with higher numbers lie on top; equal ones in the order in which they were raised, or else of the hierarchy.
    /// A canvas without its own takes that of the canvas around it.
    /// </summary>
    public int SortingOrder
    {
        get => _sortingOrder ?? (Outer == null ? 0 : Outer.SortingOrder);
        set
        {
            _sortingOrder = value;
            s_isUnsorted = true;
        }
    }

    public Vector2 Size => Rect.Size;

    /// <summary>The whole screen in canvas units.</summary>
    public static Vector2 ScreenSize => new Vector2(Screen.Width, Screen.Height) / Screen.Scale;

    /// <summary>All canvases that can be seen, back to front, panels in the world excepted.</summary>
    public static IReadOnlyList<UiCanvas> Layers
    {
        get
        {
            if (!s_isUnsorted) return Shown;
            s_isUnsorted = false;
            Shown.Sort(ByOrder);
            return Shown;
        }
    }

    /// <summary>What the canvas shows now, in units of <see cref="ScreenSize"/> from the lower left corner, or from the middle of a panel.
    /// Made anew only if something has changed.</summary>
    public CanvasMarks Marks
    {
        get
        {
            _contents.Refresh(this);
            if (_paintedVersion == _contents.Version) return _marks;
            _paintedVersion = _contents.Version;
            _contents.Paint(_marks);
            return _marks;
        }
    }

    /// <summary>The panel in the world that this canvas belongs to.</summary>
    internal WorldPanel? Panel { get; set; }

    internal bool IsOnScreen => Panel == null && Rect.Parent == null;

    internal CanvasContents Contents => _contents;

    int Turn => Outer == null ? _turn : Outer.Turn;

    internal UiCanvas? Outer => Rect.Parent ? Rect.Parent.Canvas : null;

    /// <summary>Lays the canvas on top of all others with the same <see cref="SortingOrder"/>.</summary>
    public void Raise()
    {
        _turn = ++s_turns;
        s_isUnsorted = true;
    }

    /// <summary>Where a point of the world lies, from the middle of the canvas.</summary>
    public Vector2 FromWorld(Vector3 point)
    {
        var seen = CameraRig.WorldToViewport(point);
        return new Vector2(seen.X, seen.Y) * Size - Size / 2;
    }

    /// <summary>Notes that elements have changed their order, so that the canvases are sorted anew.</summary>
    internal static void MarkFamilyChanged() => s_isUnsorted = true;

    internal static void MarkScreenChanged()
    {
        foreach (var canvas in Shown)
            if (canvas.IsOnScreen) canvas.Rect.Invalidate(UiPending.Place);
    }

    internal Vector2 CoverScreen()
    {
        Object.Position = new(Screen.Width / 2f, Screen.Height / 2f, 0);
        Object.LocalScale = new(Screen.Scale, Screen.Scale, 1);
        return ScreenSize;
    }

    /// <summary>Notes that something on the canvas has changed, so that its marks are made anew when they are next asked for.</summary>
    internal void Outdate() => _contents.Outdate();

    protected override void OnEnable()
    {
        base.OnEnable();
        if (Panel == null) Shown.Add(this);
        s_isUnsorted = true;
        if (IsOnScreen) Rect.Invalidate(UiPending.Place);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Shown.Remove(this);
    }
}
