namespace PlovikStudio.UIElements;

/// <summary>
/// Sits beside a button and moves it down while it is pressed;
/// owners change its label, colour and usability here. Finds its parts when it is first needed, which may be before its own creation.
/// </summary>
public class AnimatedButton : Component, IPointerListener
{
    /// <summary>Canvas units that the button sinks while it is pressed.</summary>
    public float clickDownButtonPos = 10;

    public UiImage? backgroundImage, buttonImage, iconImage;

    /// <summary>Looks of the button and its plate; where one is missing, they stay as they are.</summary>
    public BoxLook? enabledMaterial, disabledMaterial, secondMaterial;

    /// <summary>The button neither sinks nor moves its icon and label when it is pressed.</summary>
    public bool freezePosition;

    public UiText? tmpText;

    /// <summary>Where label and icon stand in the two layouts.</summary>
    public Vector2 _firstTextPos = new(-146.5338f, 0), _firstIconPos = new(169.2f, -1.5161f),
        _secondTextPos = new(-83, 0), _secondIconPos = new(228, -1.5161f);

    UiButton _button = null!;
    Vector2 _restingPosition;
    bool _isInitialized, _isEnabled = true;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            Initialize();
            _isEnabled = value;
            Rise();
            _button.IsInteractable = value;
            Paint(value ? enabledMaterial : disabledMaterial);
        }
    }

    /// <summary>True for the usual colour, false for the second one.</summary>
    public void ChangeColor(bool isUsualColour)
    {
        Initialize();
        Paint(isUsualColour ? enabledMaterial : secondMaterial);
    }

    public void ResetButtonPos() => PlaceIconAndText(_firstIconPos, _firstTextPos);

    public void SetButtonPos() => PlaceIconAndText(_secondIconPos, _secondTextPos);

    public void SetText(string text)
    {
        Initialize();
        if (tmpText) tmpText.Text = text;
    }

    /// <summary>Shows or hides all that stands on the button.</summary>
    public void ShowContent(bool isShown)
    {
        foreach (var child in Object.Children) child.Active = isShown;
    }

    public virtual void OnPointerDown()
    {
        if (CanMove) _button.Rect.AnchoredPosition = _restingPosition - new Vector2(0, clickDownButtonPos);
    }

    public virtual void OnPointerUp()
    {
        if (CanMove) Rise();
    }

    public virtual void OnPointerExit()
    {
        if (CanMove) Rise();
    }

    protected override void OnEnable() => Initialize();

    bool CanMove => _isInitialized && _button.IsInteractable && !freezePosition;

    void Initialize()
    {
        if (_isInitialized) return;
        _isInitialized = true;
        _button = Find<UiButton>()!;
        _button.IsLoweredByOwner = !freezePosition;
        _restingPosition = _button.Rect.AnchoredPosition;
        if (!tmpText) tmpText = FindInChildren<UiText>(includesInactive: true);
        if (!buttonImage) buttonImage = Find<UiImage>();
        if (!backgroundImage) backgroundImage = FindInParents<UiImage>();
        if (!iconImage) iconImage = FindInChildren<UiImage>(includesInactive: true);
    }

    void Rise()
    {
        if (!freezePosition) _button.Rect.AnchoredPosition = _restingPosition;
    }

    void PlaceIconAndText(Vector2 icon, Vector2 text)
    {
        Initialize();
        if (freezePosition) return;
        if (iconImage) iconImage.Rect.AnchoredPosition = icon;
        if (tmpText) tmpText.Rect.AnchoredPosition = text;
    }

    void Paint(BoxLook? look)
    {
        if (look is null) return;
        if (buttonImage) buttonImage.Box = look;
        if (backgroundImage) backgroundImage.Box = look;
    }
}
