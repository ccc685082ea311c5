/*
 * Works out sizes and positions of interface elements lazily. Touch notes pending work on an
 * element, marks the way up to its topmost ancestor and lists that one; Settle, which is also
 * hooked to pose reads, then runs the listed tops. Run goes from parent to child: it collects
 * children, scans components, places the element and arranges its line. Wanted may be asked of an
 * element before Run reaches it, so it brings children and components up to date first. The static
 * list and s_settling are shared by all elements.
 */
using System.Numerics;

namespace Quenvar.Engine;

/// <summary>How places and sizes are worked out: only where something changed, from the top down, and at the latest when somebody reads
/// them.</summary>
public sealed partial class UiRect
{
    [Flags]
    internal enum Pending
    {
        None = 0,
        Place = 1,
        Arrange = 2,

        /// <summary>Children came, went, changed their order or were switched.</summary>
        Family = 4,
        /// <summary>
        /// Touch sets this on ancestors, so that Run, which skips children with nothing pending,
        /// still finds its way down.
        /// </summary>
        Below = 8,
    }

    static readonly Action SettleAll = Settle;
    static readonly List<UiRect> PendingTops = [];
    /// <summary>
    /// While this is true, Settle returns at once, as the layout itself reads and writes poses.
    /// </summary>
    static bool s_settling;
    static (int, int) s_screen;

    readonly List<UiRect> _children = [];
    UiRect? _parent;
    UiCanvas? _canvas;
    UiPart[] _parts = [];
    Pending _pending = Pending.Place | Pending.Arrange | Pending.Family;
    /// <summary>
    /// _written is the local position last written or taken over here; if the object's differs,
    /// somebody has moved the object.
    /// </summary>
    Vector2 _size, _written;
    /// <summary>
    /// No component count equals -1, so this value forces the next Scan.
    /// </summary>
    int _scanned = -1;
    /// <summary>
    /// _placed means that Place has positioned the element below a parent; _adopted makes the next
    /// Place keep the object's position and work out _anchored from it.
    /// </summary>
    bool _hooked, _placed, _adopted, _isListed;

    static UiRect() => Statics.OnReset(() =>
    {
        PendingTops.Clear();
        s_settling = false;
        s_screen = default;
    });

    internal UiRect? Above => _parent;
    internal List<UiRect> Members => _children;

    /// <summary>The interface components on this object.</summary>
    internal ReadOnlySpan<UiPart> Parts => _parts;

    internal UiLine? Line { get; private set; }
    internal UiMask? Mask { get; private set; }
    internal UiCanvas? OwnCanvas { get; private set; }

    Vector2 ParentSize
    {
        get
        {
            Settle();
            return _parent == null ? Vector2.Zero : _parent._size;
        }
    }

    /// <summary>Reading the place through the object would run the layout.</summary>
    Vector3 RawPosition
    {
        get
        {
            (bool outer, s_settling) = (s_settling, true);
            var position = Object.LocalPosition;
            // Puts back the former value, not false: inside a running layout, false would let a
            // nested read start a second run.
            s_settling = outer;
            return position;
        }
    }

    protected override void OnCreate() => Touch(Pending.Place);

    protected override void OnDestroy() => Object.BeforePoseRead = Object.FamilyChanged = null;

    /// <summary>Runs every pending layout. Costs nothing if there is none.</summary>
    internal static void Settle()
    {
        if (s_settling) return;
        if (s_screen != (Screen.Width, Screen.Height))
        {
            s_screen = (Screen.Width, Screen.Height);
            UiCanvas.ScreenChanged();
        }
        if (PendingTops.Count == 0) return;
        s_settling = true;
        try
        {
            // Counts by index because Touch may add tops during the run.
            for (int i = 0; i < PendingTops.Count; i++)
            {
                var top = PendingTops[i];
                top._isListed = false;
                // A listed top may have been destroyed or adopted since; an adopted one is run by
                // its parent.
                if (top && top._parent == null) top.Run(false);
            }
        }
        finally
        {
            // If a run throws, tops not yet reached would keep the flag, and Touch would never
            // list them again.
            foreach (var top in PendingTops) top._isListed = false;
            PendingTops.Clear();
            s_settling = false;
        }
    }

    internal void Touch(Pending what)
    {
        if (!_hooked) Hook();
        _pending |= what;
        if (_canvas) _canvas.Redraw();
        var top = this;
        for (var above = _parent; above; above = above._parent)
        {
            // An earlier call marked this ancestor and went on to the top, so the rest of the way
            // is done. With A above B above C and D, touching C marks B and A; touching D then
            // stops at B.
            if ((above._pending & Pending.Below) != 0) return;
            above._pending |= Pending.Below;
            top = above;
        }
        if (top._isListed) return;
        top._isListed = true;
        PendingTops.Add(top);
    }

    /// <summary>Only the looks have changed.</summary>
    internal void Redraw()
    {
        if (_canvas) _canvas.Redraw();
        else Touch(Pending.None);
    }

    /// <summary>For changes of the size that the element has or would like to have: rows and columns around it must follow.</summary>
    internal void TouchSize()
    {
        Touch(Pending.Place | Pending.Arrange);
        // Stops at the first ancestor that is neither a line nor fitted to its content, as its
        // size doesn't depend on what lies below.
        for (var above = _parent; above && (above.Line || above._fitWidth || above._fitHeight); above = above._parent)
            above.Touch(Pending.Place | Pending.Arrange);
    }

    /// <summary>A component came to this object or left it.</summary>
    internal void PartsChanged()
    {
        _scanned = -1;
        TouchSize();
    }

    /// <summary>What the element holds asks for this much; other rectangles ask for the size they have been given.</summary>
    internal float Wanted(int axis, float width)
    {
        Prepare();
        foreach (var part in _parts)
            if (part is IUiContent content) return content.Wanted(axis, width);
        return _delta[axis];
    }

    /// <summary>
    /// With stretched anchors _delta is only the difference to the parent's share, so the size of
    /// the last layout counts instead.
    /// </summary>
    internal float OwnExtent(int axis, float width) =>
        (axis == 0 ? _fitWidth : _fitHeight) ? Wanted(axis, width) : _anchorMin[axis] == _anchorMax[axis] ? _delta[axis] : _size[axis];

    /// <summary>A row or column puts the element here, measured from the upper left corner of the parent to the upper left corner.</summary>
    internal void PutInLine(Vector2 corner, Vector2 size)
    {
        // Corner y runs down, anchored y up: corner (10, 20), size (100, 40) and a centred pivot
        // give (60, -40).
        _anchorMin = _anchorMax = new(0, 1);
        _delta = size;
        _anchored = new(corner.X + _pivot.X * size.X, -corner.Y - (1 - _pivot.Y) * size.Y);
        // Taking the present position as written keeps Place from mistaking it for a move by the
        // owner and overriding the line.
        _written.X = RawPosition.X;
        _written.Y = RawPosition.Y;
        _adopted = false;
        _pending |= Pending.Place;
    }

    static void TouchBelow(UiRect rect)
    {
        rect.Touch(Pending.Place | Pending.Arrange | Pending.Family);
        foreach (var child in rect._children) TouchBelow(child);
    }

    void Hook()
    {
        _hooked = true;
        Object.BeforePoseRead = SettleAll;
        Object.FamilyChanged = OnFamilyChanged;
        var above = _parent == null && Object.Parent ? Object.Parent.Find<UiRect>() : null;
        if (above) above.Touch(Pending.Family | Pending.Arrange);
    }

    void OnFamilyChanged()
    {
        Touch(Pending.Family);
        TouchSize();
    }

    void Run(bool parentResized)
    {
        // Cleared before the work, so that whatever is requested during the run stays noted.
        var what = _pending;
        _pending = Pending.None;
        // The order matters: Place needs the scanned components, the line needs the new size, and
        // children read their parent's size.
        if ((what & Pending.Family) != 0) Collect();
        Scan();
        var before = _size;
        if (parentResized || (what & Pending.Place) != 0) Place();
        bool resized = _size != before;
        if (Line && (resized || (what & (Pending.Arrange | Pending.Family)) != 0)) Line.Arrange(_size);
        foreach (var child in _children)
            if (resized || child._pending != Pending.None) child.Run(resized);
    }

    void Place()
    {
        if (OwnCanvas && OwnCanvas.IsOnScreen)
        {
            _size = OwnCanvas.CoverScreen();
            return;
        }
        var parentSize = _parent == null ? Vector2.Zero : _parent._size;
        // In a parent 300 wide, anchors 0 and 1 with a delta of -20 give 280.
        _size = _delta + (_anchorMax - _anchorMin) * parentSize;
        if (_fitWidth) _size.X = Wanted(0, 0);
        // Height comes second, as content may need the final width to tell it.
        if (_fitHeight) _size.Y = Wanted(1, _size.X);
        if (_parent == null) return;

        // The anchor point as seen from the parent's pivot: parent 200 wide, pivot 0.5, both
        // anchors 0 give -100.
        var hook = parentSize * (Vector2.Lerp(_anchorMin, _anchorMax, 0) + (_anchorMax - _anchorMin) * _pivot - _parent._pivot);
        var local = RawPosition;
        var now = new Vector2(local.X, local.Y);
        // Whoever moved the object itself has moved the element.
        if (_adopted || now != _written) (_anchored, _written) = (now - hook, now);
        else
        {
            _written = hook + _anchored;
            Object.LocalPosition = new(_written, local.Z);
        }
        _placed = true;
        _adopted = false;
    }

    /// <summary>Takes over a place that was set on the object since the last layout.</summary>
    void Absorb()
    {
        var local = RawPosition;
        var now = new Vector2(local.X, local.Y);
        if (now == _written) return;
        // Only the difference is added, so the parent's size isn't needed.
        _anchored += now - _written;
        _written = now;
    }

    /// <summary>Sizes are asked for before the layout has come down here.</summary>
    void Prepare()
    {
        if ((_pending & Pending.Family) != 0)
        {
            // Run will no longer see Family, so Arrange stands in to have the line arranged.
            _pending = (_pending & ~Pending.Family) | Pending.Arrange;
            Collect();
        }
        Scan();
    }

    void Collect()
    {
        foreach (var child in _children)
        {
            // Passes over children that another parent has claimed or that still lie here; the
            // others are let go.
            if (!ReferenceEquals(child._parent, this) || child && ReferenceEquals(child.Object.Parent, Object)) continue;
            child._parent = null;
            child.EnterCanvas(null);
        }
        _children.Clear();
        UiCanvas.FamilyChanged();
        for (int i = 0; i < Object.ChildCount; i++)
        {
            var child = Object.Child(i).Find<UiRect>();
            if (child == null) continue;
            if (!ReferenceEquals(child._parent, this))
            {
                child._parent = this;
                child._adopted = child._placed;
                child._pending |= Pending.Place;
            }
            // Comes after _parent is set, otherwise Hook would look up this parent and touch it
            // again.
            if (!child._hooked) child.Hook();
            _children.Add(child);
            child.EnterCanvas(_canvas);
        }
    }

    void Scan()
    {
        // Compares only the count; an exchange that leaves it equal is noticed through
        // PartsChanged.
        if (_scanned == Object.Components.Count) return;
        _scanned = Object.Components.Count;
        var parts = Object.FindAll<UiPart>();
        _parts = [.. parts];
        Line = null;
        Mask = null;
        OwnCanvas = null;
        foreach (var part in _parts)
        {
            part.Rect = this;
            if (part is UiLine line) Line = line;
            else if (part is UiMask mask) Mask = mask;
            else if (part is UiCanvas canvas) OwnCanvas = canvas;
        }
        EnterCanvas(_parent ? _parent._canvas : null);
    }

    void EnterCanvas(UiCanvas? canvas)
    {
        // An element's own canvas takes precedence, for itself and for all below.
        if (OwnCanvas) canvas = OwnCanvas;
        if (ReferenceEquals(canvas, _canvas)) return;
        if (_canvas) _canvas.Redraw();
        _canvas = canvas;
        if (_canvas) _canvas.Redraw();
        foreach (var child in _children) child.EnterCanvas(canvas);
    }
}
