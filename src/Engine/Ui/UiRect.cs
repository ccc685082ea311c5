using System.Numerics;

namespace Quenvar.Engine;

/// <summary>Place and size of one interface element, in canvas units, y up. Every element carries one; its owner sets it, layouts may move it.
/// The object's pose follows: its position in the world is in screen pixels from the bottom left. Reading anything runs a pending layout
/// first.</summary>
public sealed partial class UiRect : Component
{
    static readonly Vector2 Half = new(0.5f);

    Vector2 _anchorMin = Half, _anchorMax = Half, _pivot = Half, _anchored, _delta = new(100);
    bool _fitWidth, _fitHeight;

    /// <summary>Lower left point the rectangle hangs on, as a share of its parent.</summary>
    public Vector2 AnchorMin { get => _anchorMin; set => Change(ref _anchorMin, value); }

    /// <summary>Upper right point the rectangle hangs on; where it differs from the lower left one, the rectangle grows with its parent.</summary>
    public Vector2 AnchorMax { get => _anchorMax; set => Change(ref _anchorMax, value); }

    /// <summary>Both anchor points at once.</summary>
    public Vector2 Anchor { set => (AnchorMin, AnchorMax) = (value, value); }

    /// <summary>The point of the rectangle that is placed, turned and scaled about, as a share of its size.</summary>
    public Vector2 Pivot { get => _pivot; set => Change(ref _pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            Settle();
            Absorb();
            return _anchored;
        }
        set
        {
            Absorb();
            Change(ref _anchored, value);
        }
    }

    public Vector2 Size
    {
        get
        {
            Settle();
            return _size;
        }
        set
        {
            var stretched = _anchorMax - _anchorMin;
            if (stretched != Vector2.Zero) value -= stretched * ParentSize;
            if (value == _delta) return;
            _delta = value;
            TouchSize();
        }
    }

    public float Width { get => Size.X; set => Size = new(value, DeltaOr(1)); }

    public float Height { get => Size.Y; set => Size = new(DeltaOr(0), value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - _delta * _pivot;
        set => SetEdges(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + _delta * (Vector2.One - _pivot);
        set => SetEdges(OffsetMin, value);
    }

    /// <summary>The width, or height, follows what the element holds: its text, row or column.</summary>
    public bool FitWidth
    {
        get => _fitWidth;
        set
        {
            _fitWidth = value;
            TouchSize();
        }
    }

    public bool FitHeight
    {
        get => _fitHeight;
        set
        {
            _fitHeight = value;
            TouchSize();
        }
    }

    /// <summary>Grows and shrinks the element about its pivot.</summary>
    public Vector2 Scale
    {
        get => new(Object.LocalScale.X, Object.LocalScale.Y);
        set => Object.LocalScale = new(value, 1);
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn
    {
        get => Object.LocalEulerAngles.Z;
        set => Object.LocalEulerAngles = new(0, 0, value);
    }

    /// <summary>The rectangle round its own pivot, without scale and turn.</summary>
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
            Settle();
            return _canvas;
        }
    }

    /// <summary>A point of the screen as seen from this element's pivot.</summary>
    public Vector2 FromScreen(Vector2 pixels)
    {
        var local = Object.ToLocal(new(pixels, Object.Position.Z));
        return new(local.X, local.Y);
    }

    /// <summary>Pixels of the element's middle, wherever its pivot is.</summary>
    public Vector2 ScreenCentre
    {
        get
        {
            var place = Object.ToWorld(new(Area.Centre, 0));
            return new(place.X, place.Y);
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
        TouchBelow(this);
        Settle();
    }

    float DeltaOr(int axis) => _anchorMin[axis] == _anchorMax[axis] ? _delta[axis] : Size[axis];

    void SetEdges(Vector2 min, Vector2 max)
    {
        _delta = max - min;
        Absorb();
        _anchored = min + _delta * _pivot;
        TouchSize();
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Touch(Pending.Place);
    }
}
