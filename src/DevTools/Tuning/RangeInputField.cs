using System.Globalization;

namespace _Game.Scripts;

/// <summary>
/// A number of the testers' panel that is set by a slider or written. Locked, it is remembered under its title and comes back with the next start; it
/// counts when the panel is applied. Does nothing outside debug builds.
/// </summary>
public sealed class RangeInputField : Component
{
    public UiText titleText = null!;
    public UiSlider slider = null!;
    public UiTextField inputField = null!;
    public ButtonImageToggler buttonImageToggler = null!;

    /// <summary>Names the number, and is its key in the saves: never change one.</summary>
    public string title = "";

    public float sliderMinValue, sliderMaxValue = 1;
    public int roundDigits = 2;

    /// <summary>Raised when a tester has set the number.</summary>
    public readonly WiredEvent<RangeInputField> onRangeInputFieldChanged = new();

    float _initialValue;
    bool _isLocked;

    public float Value { get; private set; }

    /// <summary>Whether the field shows something else than it was filled with, so that it is worth reading.</summary>
    public bool HasChanged => Value != Round(_initialValue);

    /// <summary>Fills the field. A locked one keeps its number and only learns what to go back to.</summary>
    public void SetInitialValue(float value)
    {
        if (!App.IsDebugBuild) return;
        _initialValue = value;
        if (!_isLocked) SetFields(value);
    }

    public void SetFields(float value)
    {
        Value = Round(value);
        slider.SetQuietly(Value);
        inputField.SetQuietly(Value.ToString(CultureInfo.InvariantCulture));
    }

    public void OnSliderChanged(float value)
    {
        SetFields(value);
        onRangeInputFieldChanged.Raise(this);
    }

    /// <summary>Takes the number that a tester has written. Anything else is replaced by the number that counts.</summary>
    public void OnInputFieldEndEditing(string text)
    {
        if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) || !float.IsFinite(number))
        {
            SetFields(Value);
            return;
        }
        SetFields(number);
        onRangeInputFieldChanged.Raise(this);
    }

    public void OnResetButtonClick()
    {
        SetFields(_initialValue);
        onRangeInputFieldChanged.Raise(this);
        SetLock(false);
        UpdateFieldData();
    }

    public void SetLock(bool locked)
    {
        buttonImageToggler.SetStates(locked);
        _isLocked = locked;
    }

    /// <summary>Locks or unlocks the number; called by the picture of a lock.</summary>
    public void ToggleLock()
    {
        SetLock(!_isLocked);
        UpdateFieldData();
    }

    public void UpdateFieldData()
    {
        if (_isLocked) DebugManager.Instance.SaveEditorData(title, Value);
        else DebugManager.Instance.RemoveEditorData(title);
    }

    public void LoadEditorData()
    {
        if (!App.IsDebugBuild) return;
        bool isKept = DebugManager.Instance.CheckEditorDataExists(title);
        SetLock(isKept);
        if (isKept) SetFields(DebugManager.Instance.GetEditorData(title, 0));
    }

    /// <summary>Shows title and limits after they were set.</summary>
    public void OnValueChange()
    {
        titleText.Text = title;
        slider.MinValue = sliderMinValue;
        slider.MaxValue = sliderMaxValue;
    }

    protected override void OnStart() => LoadEditorData();

    float Round(float value) => (float)Math.Round((decimal)Math.Clamp(value, -1e9f, 1e9f), roundDigits, MidpointRounding.AwayFromZero);
}
