namespace Quenvar.Engine;

/// <summary>A window onto contents that are larger than it, moved by dragging, the wheel or its bar.
/// Put a mask on the same element to cut them off.</summary>
public sealed class UiScroll : UiPart, IPointerFollower
{
    /// <summary>Share of the speed that is left after a second without a hand on it.</summary>
    const float KeptSpeedShare = 0.1f;

    /// <summary>Units for each notch of the wheel.</summary>
    const float WheelDistance = 160;

    /// <summary>Units a second at which a glide ends: nobody sees any more that the contents move.</summary>
    const float MinGlideSpeed = 60;

    Vector2 _handPosition, _speed;
    bool _isHeld;

    /// <summary>The child that is scrolled.</summary>
    public UiRect? Content { get; set; }

    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;
    public UiScrollBar? Bar { get; set; }

    /// <summary>How far it is scrolled: 0 shows the start (top or left), 1 the end.</summary>
    public float Progress
    {
        get
        {
            var (hidden, before) = MeasureHidden();
            return hidden > 0 ? Math.Clamp(before / hidden, 0, 1) : 0;
        }
        set
        {
            _speed = Vector2.Zero;
            var (hidden, before) = MeasureHidden();
            float distance = MathF.Max(0, hidden) * Math.Clamp(value, 0, 1) - before;
            Move(IsVertical ? new(0, distance) : new(-distance, 0));
        }
    }

    /// <summary>The share of the contents that fits into the window.</summary>
    public float VisibleShare
    {
        get
        {
            int axis = IsVertical ? UiAxis.Vertical : UiAxis.Horizontal;
            float size = Content ? Content.Size[axis] : 0;
            return size > 0 ? MathF.Min(1, Rect.Size[axis] / size) : 1;
        }
    }

    /// <summary>A press on contents that glide stops them and does nothing else.</summary>
    bool IPointerFollower.TakesOverAtOnce => _speed != Vector2.Zero;

    void IPointerFollower.OnDragStart(Vector2 pixels)
    {
        _isHeld = true;
        _speed = Vector2.Zero;
        _handPosition = Rect.FromScreen(pixels);
    }

    void IPointerFollower.OnDrag(Vector2 pixels)
    {
        var hand = Rect.FromScreen(pixels);
        var way = hand - _handPosition;
        _handPosition = hand;
        var moved = Move(way);
        if (Clock.RealDelta > 0) _speed = Vector2.Lerp(_speed, moved / Clock.RealDelta, 0.5f);
    }

    void IPointerFollower.OnDragEnd() => _isHeld = false;

    protected override void OnDisable()
    {
        base.OnDisable();
        _isHeld = false;
        _speed = Vector2.Zero;
    }

    protected override void OnFrame()
    {
        if (Input.WheelNotches != 0 && IsUnderPointer())
            Move(IsVertical ? new(0, -Input.WheelNotches * WheelDistance) : new(Input.WheelNotches * WheelDistance, 0));
        if (_isHeld || _speed == Vector2.Zero) return;
        var moved = Move(_speed * Clock.RealDelta);
        _speed *= MathF.Pow(KeptSpeedShare, Clock.RealDelta);
        if (moved == Vector2.Zero || _speed.LengthSquared() < MinGlideSpeed * MinGlideSpeed) _speed = Vector2.Zero;
    }

    protected override void OnLateFrame()
    {
        if (Bar) Bar.Show(this);
    }

    /// <summary>Moves the contents as far as there is something to see; returns how far that was.</summary>
    Vector2 Move(Vector2 direction)
    {
        if (!Content) return Vector2.Zero;
        Rect window = Rect.Area, shown = FindContentArea();
        direction.X = IsHorizontal ? Limit(direction.X, window.X - shown.X, window.Right - shown.Right, startsHigh: false) : 0;
        direction.Y = IsVertical ? Limit(direction.Y, window.Y - shown.Y, window.Top - shown.Top, startsHigh: true) : 0;
        if (direction != Vector2.Zero) Content.AnchoredPosition += direction;
        return direction;
    }

    /// <summary>Keeps a way within what there is to see. Contents smaller than the window stay at its start.</summary>
    static float Limit(float distance, float toLow, float toHigh, bool startsHigh)
    {
        bool hasMoreToSee = toHigh <= toLow;
        if (hasMoreToSee) return Math.Clamp(distance, toHigh, toLow);
        return startsHigh ? toHigh : toLow;
    }

    /// <summary>How much of the contents doesn't fit into the window, and how much of that lies before it.</summary>
    (float Hidden, float Before) MeasureHidden()
    {
        if (!Content) return default;
        Rect window = Rect.Area, shown = FindContentArea();
        return IsVertical ? (shown.Height - window.Height, shown.Top - window.Top) : (shown.Width - window.Width, window.X - shown.X);
    }

    /// <summary>The contents as seen from the window's pivot.</summary>
    Rect FindContentArea()
    {
        var place = Content!.Object.LocalPosition;
        return Content.Area.Move(place.X, place.Y);
    }

    bool IsUnderPointer()
    {
        foreach (var hit in Ui.FindHitsAtPointer())
            for (var ancestor = hit; ancestor != null; ancestor = ancestor.Parent)
                if (ancestor == Object) return true;
        return false;
    }
}
