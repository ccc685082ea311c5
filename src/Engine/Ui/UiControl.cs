namespace Quenvar.Engine;

/// <summary>Base of what can be used by pressing it. Switched off, everything on it turns to stone.</summary>
public abstract class UiControl : UiPart, IPointerListener
{
    bool _isInteractable = true, _isPressed, _turnsToStone = true;

    static UiControl() => Statics.OnReset(() => OnPressed = null);

    /// <summary>Raised when any control was pressed and is about to act.</summary>
    public static event Action<UiControl>? OnPressed;

    /// <summary>The control's own switch. It can only be used if its groups allow presses, too.</summary>
    public bool IsInteractable { get => _isInteractable; set => Change(ref _isInteractable, value); }

    /// <summary>Whether a control that is switched off shows it.</summary>
    public bool LooksDisabledWhenOff { get => _turnsToStone; set => Change(ref _turnsToStone, value); }

    public bool IsPressed { get => _isPressed; private set => Change(ref _isPressed, value); }

    /// <summary>Whether the control can be used at this moment.</summary>
    public bool IsUsable => IsActiveAndEnabled && _isInteractable && Ui.GroupsAllowUse(Rect);

    /// <summary>Whether the owner moves the whole element down when it is pressed; its face then doesn't sink by itself.</summary>
    public bool IsLoweredByOwner { get; set; }

    internal PressState PressState =>
        !_isInteractable && _turnsToStone ? PressState.Off
        : !_isPressed ? PressState.Up
        : IsLoweredByOwner ? PressState.Lowered : PressState.Down;

    protected override void OnDisable()
    {
        base.OnDisable();
        IsPressed = false;
    }

    void IPointerListener.OnPointerDown() => IsPressed = IsUsable;
    void IPointerListener.OnPointerUp() => IsPressed = false;
    void IPointerListener.OnPointerExit() => IsPressed = false;
    void IPointerListener.OnPointerClick()
    {
        OnPressed.Raise(this);
        Use();
    }

    protected virtual void Use() { }
}

/// <summary>A switch with two states. Its looks belong to whoever listens.</summary>
public sealed class UiToggle : UiControl
{
    public readonly WiredEvent<bool> onValueChanged = new();

    bool _isOn;

    /// <summary>Whether the switch is on. Setting it tells the listeners if this is a change.</summary>
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            _isOn = value;
            onValueChanged.Raise(value);
        }
    }

    public void SetQuietly(bool value) => _isOn = value;

    protected override void Use() => IsOn = !IsOn;
}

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
            _handle.AnchorMin = new(share, _handle.AnchorMin.Y);
            _handle.AnchorMax = new(share, _handle.AnchorMax.Y);
        }
        if (!_bar) return;
        if (_bar.FillKind == FillKind.Whole) _bar.FillKind = FillKind.Horizontal;
        _bar.FillShare = share;
    }
}
