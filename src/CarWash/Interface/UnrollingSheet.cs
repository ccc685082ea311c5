namespace Quenvar.CarWash;

/// <summary>How a window of the car wash comes and goes: its sheet fades in and unrolls, then its close button pops in.</summary>
/// <param name="Window">The sheet and what lies behind it; switched off while the window is closed.</param>
/// <param name="Sheet">What grows and shrinks.</param>
/// <param name="CloseButton">The close button, or what holds it.</param>
/// <param name="ClosedHeight">The sheet's height when it is rolled up.</param>
/// <param name="OpenHeight">The sheet's height when it is open.</param>
public readonly record struct UnrollingSheet(UiGroup Window, UiRect Sheet, SceneObject CloseButton, float ClosedHeight, float OpenHeight)
{
    const float ButtonSeconds = 0.35f, CloseSeconds = 0.35f;

    public void Unroll(float fadeSeconds, float unrollSeconds, float buttonDelay, Action onOpen)
    {
        StopTweens();
        Window.Object.Active = true;
        Window.FadeTo(1, fadeSeconds).From(0f);
        Sheet.Height = ClosedHeight;
        Resize(OpenHeight, unrollSeconds, Ease.OutBack);
        CloseButton.LocalScale = Vector3.Zero;
        CloseButton.ScaleTo(1, ButtonSeconds).Delay(buttonDelay).OnComplete(onOpen);
    }

    public void RollUp(Action? onClosed)
    {
        StopTweens();
        Resize(ClosedHeight, CloseSeconds, Ease.InBack);
        var window = Window;
        window.FadeTo(0, CloseSeconds).OnComplete(() =>
        {
            window.Object.Active = false;
            onClosed.Raise();
        });
    }

    /// <summary>Shows the window at once.</summary>
    public void Show()
    {
        StopTweens();
        Window.Object.Active = true;
        Window.Alpha = 1;
        Sheet.Height = OpenHeight;
        CloseButton.LocalScale = Vector3.One;
    }

    /// <summary>Hides the window at once.</summary>
    public void Hide()
    {
        StopTweens();
        Window.Alpha = 0;
        Window.Object.Active = false;
        Sheet.Height = ClosedHeight;
    }

    void Resize(float height, float seconds, Ease ease) =>
        Tween.To(Sheet, static rect => rect.Height, static (rect, value) => rect.Height = value, height, seconds).Ease(ease);

    void StopTweens()
    {
        Tweens.Kill(Sheet);
        Tweens.Kill(Window);
        Tweens.Kill(CloseButton);
    }
}
