namespace Quenvar.Engine;

/// <summary>Base of what can be used by pressing it. Switched off, everything on it turns to stone.</summary>
public abstract class UiControl : UiPart, IPointerListener
{
    bool _isInteractable = true, _isPressed, _looksDisabledWhenOff = true;

    static UiControl() => Statics.OnReset(() => OnPressed = null);

    /// <summary>Raised when any control was pressed and is about to act.</summary>
    public static event Action<UiControl>? OnPressed;

    /// <summary>The control's own switch. It can only be used if its groups allow presses, too.</summary>
    public bool IsInteractable { get => _isInteractable; set => Change(ref _isInteractable, value); }

    /// <summary>Whether a control that is switched off shows it.</summary>
    public bool LooksDisabledWhenOff { get => _looksDisabledWhenOff; set => Change(ref _looksDisabledWhenOff, value); }

    public bool IsPressed { get => _isPressed; private set => Change(ref _isPressed, value); }

    /// <summary>Whether the control can be used at this moment.</summary>
    public bool IsUsable => IsActiveAndEnabled && _isInteractable && Ui.GroupsAllowUse(Rect);

    /// <summary>Whether the owner moves the whole element down when it is pressed; its face then doesn't sink by itself.</summary>
    public bool IsLoweredByOwner { get; set; }

    internal PressState PressState
    {
        get
        {
            if (!_isInteractable && _looksDisabledWhenOff) return PressState.Off;
            if (!_isPressed) return PressState.Up;
            return IsLoweredByOwner ? PressState.Lowered : PressState.Down;
        }
    }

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
