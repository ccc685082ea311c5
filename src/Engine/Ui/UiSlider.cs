namespace Quenvar.Engine;

/// <summary>A number that is chosen by dragging. Moves its handle and fills its bar, if it has them.</summary>
public sealed class UiSlider : UiControl, IPointerFollower
{
    public readonly WiredEvent<float> onValueChanged = new();

    float _value, _minValue, _maxValue = 1;
    UiRect? _handle;
    UiImage? _bar;

    public float MinValue
    {
        get => _minValue;
        set
        {
            _minValue = value;
            Value = _value;
            Show();
        }
    }

    public float MaxValue
    {
        get => _maxValue;
        set
        {
            _maxValue = value;
            Value = _value;
            Show();
        }
    }

    /// <summary>The child that slides from the left to the right edge.</summary>
    public UiRect? Handle
    {
        get => _handle;
        set
        {
            _handle = value;
            Show();
        }
    }

    /// <summary>The image that is filled up to the value.</summary>
    public UiImage? Bar
    {
        get => _bar;
        set
        {
            _bar = value;
            Show();
        }
    }

    /// <summary>The chosen number, kept between the limits. Setting it tells the listeners if this is a change.</summary>
    public float Value
    {
        get => _value;
        set
        {
            float before = _value;
            SetQuietly(value);
            if (_value != before) onValueChanged.Raise(_value);
        }
    }

    bool IPointerFollower.TakesOverAtOnce => true;

    public void SetQuietly(float value)
    {
        _value = Math.Clamp(value, _minValue, MathF.Max(_minValue, _maxValue));
        Show();
    }

    void IPointerFollower.OnDragStart(Vector2 pixels) => Follow(pixels);
    void IPointerFollower.OnDrag(Vector2 pixels) => Follow(pixels);
    void IPointerFollower.OnDragEnd() { }

    void Follow(Vector2 pixels)
    {
        if (!IsUsable) return;
        var area = Rect.Area;
        if (area.Width > 0) Value = _minValue + (_maxValue - _minValue) * (Rect.FromScreen(pixels).X - area.X) / area.Width;
    }

    void Show()
    {
        float share = _maxValue > _minValue ? (_value - _minValue) / (_maxValue - _minValue) : 0;
        if (_handle)
        {
            _handle.AnchorMin = _handle.AnchorMin with { X = share };
            _handle.AnchorMax = _handle.AnchorMax with { X = share };
        }
        if (!_bar) return;
        if (_bar.FillKind == FillKind.Whole) _bar.FillKind = FillKind.Horizontal;
        _bar.FillShare = share;
    }
}
