namespace PlovikStudio.UIElements;

/// <summary>Sits beside a toggle and shows its value: the knob slides over and the colours change, in real time. Starts at its first use.</summary>
public sealed class SwitchToggle : Component
{
    const float SlideSeconds = 0.4f, GroundFadeSeconds = 0.6f;

    /// <summary>The knob, built where it lies when the switch is off; on is its mirror image.</summary>
    public UiRect uiHandleRectTransform = null!;

    public Rgba backgroundActiveColor, handleActiveColor;

    UiToggle? _toggle;
    UiImage _backgroundImage = null!, _handleImage = null!;
    Rgba _backgroundDefaultColor, _handleDefaultColor;
    Vector2 _handlePosition;

    /// <summary>The value of the switch, not whether this component works.</summary>
    public bool IsOn
    {
        get => Toggle.IsOn;
        set => Toggle.IsOn = value;
    }

    UiToggle Toggle
    {
        get
        {
            if (_toggle == null) Initialize(_toggle = Find<UiToggle>()!);
            return _toggle;
        }
    }

    protected override void OnCreate() => _ = Toggle;

    protected override void OnDestroy()
    {
        if (_toggle) _toggle.onValueChanged.Remove(OnSwitch);
    }

    void Initialize(UiToggle toggle)
    {
        _handleImage = uiHandleRectTransform.Find<UiImage>()!;
        _backgroundImage = uiHandleRectTransform.Object.Parent!.Find<UiImage>()!;
        _backgroundDefaultColor = _backgroundImage.Colour;
        _handleDefaultColor = _handleImage.Colour;
        _handlePosition = uiHandleRectTransform.AnchoredPosition;
        toggle.onValueChanged.Add(OnSwitch);
        if (toggle.IsOn) OnSwitch(true);
    }

    void OnSwitch(bool isOn)
    {
        Tweens.Kill(uiHandleRectTransform);
        Tweens.Kill(_backgroundImage);
        Tweens.Kill(_handleImage);
        uiHandleRectTransform.AnchoredMoveTo(isOn ? -_handlePosition : _handlePosition, SlideSeconds).Ease(Ease.InOutBack).InRealTime();
        _backgroundImage.ColourTo(isOn ? backgroundActiveColor : _backgroundDefaultColor, GroundFadeSeconds).InRealTime();
        _handleImage.ColourTo(isOn ? handleActiveColor : _handleDefaultColor, SlideSeconds).InRealTime();
    }
}
