namespace _Game.Scripts.Carpet;

/// <summary>Opens a button of the heads-up display by letting it grow, so that those below make room. Called by the button.</summary>
public class ButtonActivator : Component
{
    const float OpenSeconds = 0.4f;

    public UiRect rectTransform = null!;

    Tween _opening;

    public virtual void OpenButton()
    {
        _opening.Kill();
        rectTransform.Object.Active = true;
        ChangeSizeDelta(0);
        _opening = Tween
            .To(this, static it => it.rectTransform.Height, static (it, height) => it.ChangeSizeDelta(height),
                ButtonCorners.ButtonHeight, OpenSeconds)
            .Ease(Ease.OutBack).OnComplete(OnOpen);
    }

    public void CloseButton()
    {
        _opening.Kill();
        ChangeSizeDelta(0);
        rectTransform.Object.Active = false;
    }

    protected virtual void ChangeSizeDelta(float height) => rectTransform.Height = height;

    protected virtual void OnOpen() { }
}
