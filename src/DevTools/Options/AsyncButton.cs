namespace _Game.Scripts;

/// <summary>A button that waits for something: it shows that it loads until its owner says that it is ready.</summary>
public class AsyncButton : Component
{
    const float TintSeconds = 0.2f;

    public UiImage icon = null!;
    public UiButton button = null!;
    public UiText? label;

    /// <summary>Shown in the icon's place while the button loads.</summary>
    public SceneObject loader = null!;

    public Rgba _clickColor = 0x00FF00;

    Rgba _originalColour;

    public event Action? StartLoading, FinishLoading;

    /// <summary>Raised at each press with the label's text, or null without a label.</summary>
    public event Action<string?>? ButtonClicked;

    public void SetText(string text)
    {
        if (label) label.Text = text;
    }

    /// <summary>Called by the button at each press.</summary>
    public void ButtonClick()
    {
        Tweens.Kill(icon);
        icon.Colour = _originalColour;
        icon.ColourTo(_clickColor, TintSeconds).Loops(2, LoopKind.Yoyo).InRealTime();
        OnButtonClicked(label ? label.Text : null);
    }

    public virtual void OnStartLoading()
    {
        Show(isLoading: true);
        StartLoading.Raise();
    }

    public virtual void OnFinishLoading()
    {
        Show(isLoading: false);
        FinishLoading.Raise();
    }

    public virtual void OnButtonClicked(string? text) => ButtonClicked.Raise(text);

    protected override void OnStart()
    {
        _originalColour = icon.Colour;
        SetText("");
        OnStartLoading();
    }

    void Show(bool isLoading)
    {
        loader.Active = isLoading;
        icon.Object.Active = !isLoading;
        if (label) label.Object.Active = !isLoading;
        button.IsInteractable = !isLoading;
    }
}
