namespace _Game.Scripts;

/// <summary>
/// Fades a whole screen of the shop kind in and out and holds the stick off meanwhile.
/// Called by buttons and features. While a request is served, others are dropped.
/// </summary>
public class PanelFader : Component, IPanelBase
{
    const float SwitchOffDelay = 0.1f;

    /// <summary>Fades one group instead of the listed elements.</summary>
    public bool useCanvasGroup;

    public UiGroup canvasGroup = null!;

    /// <summary>The whole screen, off while it is closed.</summary>
    public SceneObject panel = null!;

    /// <summary>The button that closes the screen; pressed by key, too.</summary>
    public UiButton? closeButton;

    public List<UiImage> images = [];
    public List<UiText> texts = [];

    public float fadeDuration = 0.5f;

    readonly Dictionary<UiGraphic, float> _oldAlphas = [];
    bool _isFading, _isOpened;

    public virtual void Open() => SetFade(isClosing: false, joyStickState: true);

    public virtual void Close() => SetFade(isClosing: true, joyStickState: true);

    /// <summary>Whether a request to close the screen, or to open it, would be served now.</summary>
    public bool CanFade(bool isClosing) => !_isFading && isClosing == _isOpened;

    /// <summary>Closes the screen or opens it.</summary>
    /// <param name="isClosing">Whether it closes.</param>
    /// <param name="joyStickState">Has no effect: the stick is held either way.</param>
    public virtual void SetFade(bool isClosing, bool joyStickState)
    {
        if (_isFading) return;
        _isFading = true;
        // Without an owner: this object may be the very one that gets switched off.
        Later.InRealTime(isClosing ? fadeDuration + SwitchOffDelay : fadeDuration, () => _isFading = false);
        if (isClosing != _isOpened) return;
        if (isClosing) FadeOut();
        else FadeIn();
        Popup.InvokeOnIsAnyPopupShown(!isClosing);
    }

    /// <summary>Lists all texts and images of the screen; for builders.</summary>
    public void FindChilds()
    {
        images.Clear();
        texts.Clear();
        Add(panel);

        void Add(SceneObject sceneObject)
        {
            foreach (var child in sceneObject.Children)
            {
                var text = child.Find<UiText>();
                if (text) texts.Add(text);
                var image = child.Find<UiImage>();
                if (image) images.Add(image);
                Add(child);
            }
        }
    }

    protected override void OnCreate()
    {
        foreach (var graphic in FindListedGraphics()) _oldAlphas[graphic] = graphic.Alpha;
    }

    protected override void OnDestroy() => Ui.RemoveCloser(CloseByKey);

    bool CloseByKey() => closeButton && closeButton.TryPress();

    void FadeOut()
    {
        Ui.RemoveCloser(CloseByKey);
        if (useCanvasGroup)
        {
            Tweens.Kill(canvasGroup);
            canvasGroup.TakesPointer = false; // the player goes on already
            canvasGroup.FadeTo(0, fadeDuration).InRealTime();
        }
        else foreach (var graphic in FindListedGraphics()) FadeTo(graphic, 0).InRealTime();
        int id = InstanceId;
        Later.InRealTime(fadeDuration + SwitchOffDelay, () =>
        {
            InputManager.Instance.SetJoystickActive(isActive: true, id);
            if (panel) panel.Active = false;
            _isOpened = false;
        });
    }

    void FadeIn()
    {
        _isOpened = true;
        GamePause.GoOn();
        Ui.AddCloser(CloseByKey);
        InputManager.Instance.SetJoystickActive(isActive: false, InstanceId);
        panel.Active = true;
        if (useCanvasGroup)
        {
            Tweens.Kill(canvasGroup);
            canvasGroup.TakesPointer = true;
            canvasGroup.FadeTo(1, fadeDuration).From(0f).InRealTime();
        }
        else foreach (var graphic in FindListedGraphics()) FadeTo(graphic, _oldAlphas[graphic]).From(0f);
    }

    Tween FadeTo(UiGraphic graphic, float alpha)
    {
        Tweens.Kill(graphic);
        return graphic.FadeTo(alpha, fadeDuration);
    }

    IEnumerable<UiGraphic> FindListedGraphics() => images.Concat<UiGraphic>(texts).Where(graphic => graphic);
}
