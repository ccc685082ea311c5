namespace PlovikStudio.UIElements;

/// <summary>
/// A window that grows in over a dimmed screen and shrinks away again, in real time.
/// Shown and hidden by the feature that owns it. Its own object stays active, so that delayed calls run; only content and overlay are switched.
/// </summary>
public class Popup : Component
{
    public enum State { Hidden, Showing }

    const float HiddenScale = 0.01f;

    /// <summary>The dimmed screen behind the content; opaque, as its strength is <see cref="showAlpha"/>.</summary>
    public UiImage overlay = null!;

    public UiRect popupContent = null!;
    public UiButton? closeButton;

    /// <summary>A picture on the content for owners to change.</summary>
    public UiImage? foreGround;

    public float showDuration = 0.5f, hideDuration = 0.35f, showAlpha = 0.4f;

    /// <summary>This popup is for hiring, which takes its time: it puts the next ad off further.</summary>
    public bool isHr;

    public Ease showEase = Ease.OutBack, hideEase = Ease.InBack;

    /// <summary>Keeps the popup open whatever the player does.</summary>
    public bool closeLock;

    public State state;

    UiGroup _contentGroup = null!;
    Vector3 _initialScale;
    Tween _motion;

    static Popup() => Statics.OnReset(() =>
    {
        OnIsAnyPopupShown = null;
        OnOpening = null;
    });

    /// <summary>True when any popup or panel shows, false when it hides.</summary>
    public static event Action<bool>? OnIsAnyPopupShown;

    /// <summary>Raised when a popup begins to show.</summary>
    public static event Action<Popup>? OnOpening;

    public event Action? onWillShow, onDidShow, onWillHide, onDidHide;

    public static void InvokeOnIsAnyPopupShown(bool isShown) => OnIsAnyPopupShown.Raise(isShown);

    public virtual void Show()
    {
        if (state == State.Showing) return;
        state = State.Showing;
        if (!popupContent.Object.Active) popupContent.Object.LocalScale = new(HiddenScale);
        popupContent.Object.Active = overlay.Object.Active = overlay.TakesPointer = _contentGroup.TakesPointer = true;
        OnShow();
        onWillShow.Raise();
        OnOpening.Raise(this);
        TweenAlpha(showAlpha, showDuration);
        Scale(_initialScale, showDuration, showEase).OnComplete(() =>
        {
            // A first window can come before the managers.
            if (FeedbackManager.Instance) FeedbackManager.Instance.GenerateHaptic(HapticType.Selection);
            onDidShow.Raise();
        });
        ListenForCloseKey();
    }

    /// <summary>Hides the popup, unless it is locked.</summary>
    public virtual void Hide()
    {
        if (state == State.Showing && !closeLock) Hide(isAnimated: true, isSilent: false);
    }

    /// <summary>Hides the popup even if it is locked.</summary>
    /// <param name="isAnimated">Whether it shrinks away or is gone at once.</param>
    /// <param name="isSilent">Leaves out <see cref="onWillHide"/>.</param>
    public void Hide(bool isAnimated, bool isSilent)
    {
        state = State.Hidden;
        overlay.TakesPointer = _contentGroup.TakesPointer = false; // the player goes on already
        Ui.RemoveCloser(CloseByKey);
        if (!isSilent) onWillHide.Raise();
        if (isAnimated)
        {
            TweenAlpha(0, showDuration);
            Scale(new(HiddenScale), hideDuration, hideEase).OnComplete(EndHide);
            return;
        }
        Tweens.Kill(overlay);
        _motion.Kill();
        overlay.Alpha = 0;
        EndHide();
    }

    /// <summary>Shows the popup after seconds of real time, even if its object is switched off meanwhile, which would end a routine.</summary>
    public void Show(float delay) => Later.InRealTime(delay, () =>
    {
        if (this) Show();
    });

    /// <summary>Hides the popup after seconds of real time, even if its object is switched off meanwhile.</summary>
    public void Hide(float delay) => Later.InRealTime(delay, () =>
    {
        if (this) Hide();
    });

    /// <summary>Shows the popup after seconds of game time.</summary>
    public void ShowMainThread(float delay) => CoroutineExecuter.InvokeDelayedInGame(this, delay, Show);

    public void CloseButtonClick() => Hide();

    /// <summary>Fades the dimmed screen behind the content, in real time.</summary>
    public virtual void TweenAlpha(float alpha, float seconds)
    {
        Tweens.Kill(overlay);
        overlay.FadeTo(alpha, seconds).InRealTime();
    }

    protected override void OnCreate()
    {
        _initialScale = popupContent.Object.LocalScale;
        var group = popupContent.Find<UiGroup>();
        _contentGroup = group ? group : popupContent.Object.Add<UiGroup>();
        Hide(isAnimated: false, isSilent: true);
    }

    protected override void OnEnable()
    {
        if (state == State.Showing) ListenForCloseKey();
    }

    /// <summary>Gives up the key that closes the popup: what can't be seen takes no keys.</summary>
    protected override void OnDisable() => Ui.RemoveCloser(CloseByKey);

    protected override void OnStart()
    {
        if (closeButton) closeButton.onClick.Add(CloseButtonClick);
    }

    protected virtual void OnShow() => InvokeOnIsAnyPopupShown(true);

    protected virtual void OnHide() => InvokeOnIsAnyPopupShown(false);

    /// <summary>Scales the content. A new motion takes over from a running one, whose end then never comes.</summary>
    Tween Scale(Vector3 scale, float seconds, Ease ease)
    {
        _motion.Kill();
        _motion = popupContent.Object.ScaleTo(scale, seconds).Ease(ease).InRealTime();
        return _motion;
    }

    void ListenForCloseKey()
    {
        Ui.RemoveCloser(CloseByKey);
        if (IsActiveAndEnabled) Ui.AddCloser(CloseByKey);
    }

    void EndHide()
    {
        popupContent.Object.Active = overlay.Object.Active = false;
        OnHide();
        onDidHide.Raise();
    }

    /// <summary>Closes the popup by key as if the button for it were pressed, as owners may have bound more to that.</summary>
    bool CloseByKey() => closeButton && closeButton.TryPress() && state == State.Hidden;
}
