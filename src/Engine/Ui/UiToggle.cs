namespace Quenvar.Engine;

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
