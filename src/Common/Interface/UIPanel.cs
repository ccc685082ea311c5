namespace _Game.Scripts;

/// <summary>A screen that fades in and out, in real time, and can be used only once it is all there. Its owner opens and closes it.</summary>
public class UIPanel : Component
{
    const float FadeSeconds = 1;

    public bool isOpened;

    /// <summary>The object with all of the panel; on as long as anything of it can be seen.</summary>
    public SceneObject closingObj = null!;

    public UiGroup canvasGroup = null!;

    Tween _fade;

    public virtual void Open()
    {
        if (isOpened) return;
        isOpened = true;
        closingObj.Active = true;
        canvasGroup.TakesPointer = true;
        Fade(1).Ease(Ease.Linear).OnComplete(OnCompletelyOpened);
    }

    public virtual void OnCompletelyOpened() => canvasGroup.IsInteractable = true;

    public virtual void Close()
    {
        if (!isOpened) return;
        isOpened = false;
        canvasGroup.IsInteractable = false;
        Fade(0).OnComplete(SwitchOff);
    }

    public void CloseImmediately()
    {
        _fade.Kill();
        isOpened = false;
        canvasGroup.IsInteractable = false;
        canvasGroup.Alpha = 0;
        SwitchOff();
    }

    protected override void OnStart() => CloseImmediately();

    void SwitchOff()
    {
        closingObj.Active = false;
        canvasGroup.TakesPointer = false;
    }

    /// <summary>Fades the panel. Ends a fade that still runs, or its end would unlock a panel that is closing.</summary>
    Tween Fade(float alpha)
    {
        _fade.Kill();
        _fade = canvasGroup.FadeTo(alpha, FadeSeconds).InRealTime();
        return _fade;
    }
}
