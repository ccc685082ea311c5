namespace Quenvar.Engine;

/// <summary>Place and size of one interface element, in canvas units, y up. Every element carries one; its owner sets it, layouts may move it.
/// The object's pose follows: its position in the world is in screen pixels from the bottom left.
/// Reading anything runs a pending layout first.</summary>
public sealed class UiRect : Component
{
    static readonly Vector2 Middle = new(0.5f);

    Vector2 _anchorMin = Middle, _anchorMax = Middle, _pivot = Middle, _anchoredPosition, _sizeDelta = new(100);
    bool _fitsWidth, _fitsHeight;

    /// <summary>The size that the last layout gave the element, and where it put the object.</summary>
    Vector2 _size, _writtenPosition;

    UiPending _pending = UiPending.Place | UiPending.Arrange | UiPending.Family;
    bool _listensToObject, _isPlaced, _keepsObjectPlace;

    public UiRect() => Node = new(this);

    internal UiNode Node { get; }

    /// <summary>The element this one lies on.</summary>
    internal UiRect? Parent => Node.Parent;

    /// <summary>Whether the element waits for the next run of <see cref="UiLayout"/>.</summary>
    internal bool IsListed { get; set; }

    /// <summary>Lower left point the rectangle hangs on, as a share of its parent.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }

    /// <summary>Upper right point the rectangle hangs on; where it differs from the lower left one, the rectangle grows with its parent.</summary>
    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>Both anchor points at once.</summary>
    public Vector2 Anchor
    {
        set
        {
            AnchorMin = value;
            AnchorMax = value;
        }
    }

    /// <summary>The point of the rectangle that is placed, turned and scaled about, as a share of its size.</summary>
    public Vector2 Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>The way from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            UiLayout.Settle();
            TakeOverMove();
            return _anchoredPosition;
        }
        set
        {
            TakeOverMove();
            Change(ref _anchoredPosition, value);
        }
    }

    public Vector2 Size
    {
        get
        {
            UiLayout.Settle();
            return _size;
        }
        set
        {
            var stretched = _anchorMax - _anchorMin;
            if (stretched != Vector2.Zero) value -= stretched * ParentSize;
            if (value == _sizeDelta) return;
            _sizeDelta = value;
            InvalidateSize();
        }
    }

    public float Width { get => Size.X; set => Size = new(value, MeasureFixedExtent(UiAxis.Vertical)); }

    public float Height { get => Size.Y; set => Size = new(MeasureFixedExtent(UiAxis.Horizontal), value); }

    /// <summary>The way from the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - _sizeDelta * _pivot;
        set => SetEdges(value, OffsetMax);
    }

    /// <summary>The way from the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetEdges(OffsetMin, value);
    }

    /// <summary>Whether the width follows what the element holds: its text, row or column.</summary>
    public bool FitsWidth
    {
        get => _fitsWidth;
        set
        {
            _fitsWidth = value;
            InvalidateSize();
        }
    }

    public bool FitsHeight
    {
        get => _fitsHeight;
        set
        {
            _fitsHeight = value;
            InvalidateSize();
        }
    }

    /// <summary>Grows and shrinks the element about its pivot.</summary>
    public Vector2 Scale
    {
        get => new(Object.LocalScale.X, Object.LocalScale.Y);
        set => Object.LocalScale = new(value, 1);
    }

    /// <summary>Turns the element counter-clockwise.</summary>
    public float TurnDegrees
    {
        get => Object.LocalEulerAngles.Z;
        set => Object.LocalEulerAngles = new(0, 0, value);
    }

    /// <summary>The rectangle round the element's own pivot, without scale and turn.</summary>
    public Rect Area
    {
        get
        {
            var size = Size;
            return new(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The canvas that draws the element, or null.</summary>
    public UiCanvas? Canvas
    {
        get
        {
            UiLayout.Settle();
            return Node.Canvas;
        }
    }

    /// <summary>A point of the screen as seen from this element's pivot.</summary>
    public Vector2 FromScreen(Vector2 pixels)
    {
        var local = Object.ToLocal(new(pixels, Object.Position.Z));
        return new(local.X, local.Y);
    }

    /// <summary>Pixels of the element's middle, wherever its pivot is, also below something in the world that moves and turns.</summary>
    public Vector2 ScreenCentre
    {
        get
        {
            var layer = this;
            while (layer.Parent) layer = layer.Parent;
            var place = layer.Object.ToLocal(Object.ToWorld(new(Area.Centre, 0)));
            return new Vector2(Screen.Width, Screen.Height) / 2 + new Vector2(place.X, place.Y) * Screen.Scale;
        }
    }

    /// <summary>Fills the parent up to these margins.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetEdges(new(left, bottom), new(-right, -top));
    }

    /// <summary>Lays out this element and all below it at once, even if nothing seems to have changed.</summary>
    public void LayoutNow()
    {
        InvalidateBelow(this);
        UiLayout.Settle();
    }

    Vector2 ParentSize
    {
        get
        {
            UiLayout.Settle();
            return Parent == null ? Vector2.Zero : Parent._size;
        }
    }

    Vector2 ObjectPlace
    {
        get
        {
            var position = UiLayout.ReadRawPosition(Object);
            return new(position.X, position.Y);
        }
    }

    protected override void OnCreate() => Invalidate(UiPending.Place);

    protected override void OnDestroy()
    {
        Object.BeforePoseRead = null;
        Object.FamilyChanged = null;
    }

    internal void Invalidate(UiPending what)
    {
        ListenToObject();
        _pending |= what;
        if (Node.Canvas) Node.Canvas.Outdate();
        var top = this;
        for (var ancestor = Parent; ancestor; ancestor = ancestor.Parent)
        {
            if ((ancestor._pending & UiPending.Below) != 0) return;
            ancestor._pending |= UiPending.Below;
            top = ancestor;
        }
        if (top.IsListed) return;
        top.IsListed = true;
        UiLayout.Add(top);
    }

    /// <summary>Has the element painted anew where only its looks have changed.</summary>
    internal void Redraw()
    {
        if (Node.Canvas) Node.Canvas.Outdate();
        else Invalidate(UiPending.None);
    }

    /// <summary>Has rows and columns around the element follow when the size changes that it has or would like to have.</summary>
    internal void InvalidateSize()
    {
        Invalidate(UiPending.Place | UiPending.Arrange);
        for (var ancestor = Parent; ancestor && (ancestor.Node.Flow || ancestor._fitsWidth || ancestor._fitsHeight); ancestor = ancestor.Parent)
            ancestor.Invalidate(UiPending.Place | UiPending.Arrange);
    }

    /// <summary>Notes that a component came to this object or left it.</summary>
    internal void MarkPartsChanged()
    {
        Node.ForgetParts();
        InvalidateSize();
    }

    /// <summary>How much room what the element holds asks for. Other rectangles ask for the size they have been given.</summary>
    internal float MeasureWanted(int axis, float width)
    {
        TakeInNewParts();
        foreach (var part in Node.Parts)
            if (part is IUiContent content) return content.MeasureWanted(axis, width);
        return _sizeDelta[axis];
    }

    internal float MeasureOwnExtent(int axis, float width)
    {
        bool fits = axis == UiAxis.Horizontal ? _fitsWidth : _fitsHeight;
        if (fits) return MeasureWanted(axis, width);
        return IsStretched(axis) ? _size[axis] : _sizeDelta[axis];
    }

    /// <summary>Puts the element into its row or column, measured from the upper left corner of the parent to its own.</summary>
    internal void PutInLine(Vector2 corner, Vector2 size)
    {
        _anchorMin = _anchorMax = new(0, 1);
        _sizeDelta = size;
        _anchoredPosition = new(corner.X + _pivot.X * size.X, -corner.Y - (1 - _pivot.Y) * size.Y);
        _writtenPosition = ObjectPlace;
        _keepsObjectPlace = false;
        _pending |= UiPending.Place;
    }

    /// <summary>Asks the object to tell when its pose is read and its children change.</summary>
    internal void ListenToObject()
    {
        if (_listensToObject) return;
        _listensToObject = true;
        Object.BeforePoseRead = UiLayout.SettleAction;
        Object.FamilyChanged = OnFamilyChanged;
        var parent = Parent == null && Object.Parent ? Object.Parent.Find<UiRect>() : null;
        if (parent) parent.Invalidate(UiPending.Family | UiPending.Arrange);
    }

    /// <summary>Takes the element in below another one; if it lay somewhere already, it stays there.</summary>
    internal void OnAdopted()
    {
        _keepsObjectPlace = _isPlaced;
        _pending |= UiPending.Place;
    }

    /// <summary>Lays out this element and what has changed below it, unless it has got a parent meanwhile.</summary>
    internal void RunAsTop()
    {
        IsListed = false;
        if (this && Parent == null) Run(hasParentResized: false);
    }

    static void InvalidateBelow(UiRect rect)
    {
        rect.Invalidate(UiPending.Place | UiPending.Arrange | UiPending.Family);
        foreach (var child in rect.Node.Children) InvalidateBelow(child);
    }

    void OnFamilyChanged()
    {
        Invalidate(UiPending.Family);
        InvalidateSize();
    }

    void Run(bool hasParentResized)
    {
        var what = _pending;
        _pending = UiPending.None;
        if ((what & UiPending.Family) != 0) Node.CollectChildren();
        Node.ScanParts();
        var before = _size;
        if (hasParentResized || (what & UiPending.Place) != 0) Place();
        bool hasResized = _size != before;
        if (Node.Flow && (hasResized || (what & (UiPending.Arrange | UiPending.Family)) != 0)) Node.Flow.Arrange(_size);
        foreach (var child in Node.Children)
            if (hasResized || child._pending != UiPending.None) child.Run(hasResized);
    }

    void Place()
    {
        if (Node.OwnCanvas && Node.OwnCanvas.IsOnScreen)
        {
            _size = Node.OwnCanvas.CoverScreen();
            return;
        }
        var parentSize = Parent == null ? Vector2.Zero : Parent._size;
        _size = _sizeDelta + (_anchorMax - _anchorMin) * parentSize;
        if (_fitsWidth) _size.X = MeasureWanted(UiAxis.Horizontal, width: 0);
        if (_fitsHeight) _size.Y = MeasureWanted(UiAxis.Vertical, _size.X);
        if (Parent == null) return;

        var anchorPlace = parentSize * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - Parent._pivot);
        var now = ObjectPlace;
        // Whoever moved the object itself has moved the element.
        if (_keepsObjectPlace || now != _writtenPosition)
        {
            _anchoredPosition = now - anchorPlace;
            _writtenPosition = now;
        }
        else
        {
            _writtenPosition = anchorPlace + _anchoredPosition;
            Object.LocalPosition = new(_writtenPosition, UiLayout.ReadRawPosition(Object).Z);
        }
        _isPlaced = true;
        _keepsObjectPlace = false;
    }

    /// <summary>Takes over a place that was set on the object since the last layout.</summary>
    void TakeOverMove()
    {
        // An element that comes below another one stays where it lies, so a place that is set now counts only after that.
        if (_isPlaced && !ReferenceEquals(Object.Parent, Parent ? Parent.Object : null)) UiLayout.Settle();
        var now = ObjectPlace;
        if (now == _writtenPosition) return;
        _anchoredPosition += now - _writtenPosition;
        _writtenPosition = now;
    }

    /// <summary>Takes in children and components that are new, as sizes are asked for before the layout has come down here.</summary>
    void TakeInNewParts()
    {
        if ((_pending & UiPending.Family) != 0)
        {
            _pending = (_pending & ~UiPending.Family) | UiPending.Arrange;
            Node.CollectChildren();
        }
        Node.ScanParts();
    }

    float MeasureFixedExtent(int axis) => IsStretched(axis) ? Size[axis] : _sizeDelta[axis];

    bool IsStretched(int axis) => _anchorMin[axis] != _anchorMax[axis];

    void SetEdges(Vector2 min, Vector2 max)
    {
        _sizeDelta = max - min;
        TakeOverMove();
        _anchoredPosition = min + _sizeDelta * _pivot;
        InvalidateSize();
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Invalidate(UiPending.Place);
    }
}
