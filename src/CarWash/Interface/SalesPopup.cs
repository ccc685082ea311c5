using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace _Game.Scripts.CarWashSystems.UserInterfaces;

/// <summary>A sheet with rows that unrolls, while its rows pop in one after the other. Its owner resolves it, which hides it.</summary>
public abstract class SalesPopup : Popup
{
    const float FadeSeconds = 0.25f, SecondsForEachRow = 0.1f, ButtonSeconds = 0.35f, CloseSeconds = 0.35f;

    /// <summary>The sheet of the popup, with its height when it is closed and when it is open.</summary>
    public UiRect rectTransform = null!;

    public float closedRectSize, openRectSize;

    /// <summary>The button that closes the popup. It comes after the rows; its parent pops in.</summary>
    public UiButton closeButton = null!;

    /// <summary>Group that holds the sheet and what lies behind it.</summary>
    public UiGroup canvasGroup = null!;

    /// <summary>The rows of the popup from the top down.</summary>
    public CarwashUpgradeRect[] carwashUpgradeRects = [];

    float UnrollSeconds => carwashUpgradeRects.Length * SecondsForEachRow;

    SceneObject ClosePlace => closeButton.Object.Parent!;

    public override void Open()
    {
        StopTweens();
        canvasGroup.Object.Active = canvasGroup.IsInteractable = true;
        InvokeOnOpeningStarted();
        SoundManager.Instance.PlaySound(SoundType.MakeAvailable);
        canvasGroup.FadeTo(1, FadeSeconds).From(0f);
        rectTransform.Height = closedRectSize;
        Resize(openRectSize, UnrollSeconds, Ease.OutBack);
        for (int i = 0; i < carwashUpgradeRects.Length; i++) carwashUpgradeRects[i].TweenRectOpen(i);
        ClosePlace.LocalScale = Vector3.Zero;
        ClosePlace.ScaleTo(1, ButtonSeconds).Delay(UnrollSeconds).OnComplete(InvokeOnOpeningCompleted);
    }

    public override void SetOpen()
    {
        StopTweens();
        TakeKeys(true);
        canvasGroup.Object.Active = canvasGroup.IsInteractable = true;
        canvasGroup.Alpha = 1;
        rectTransform.Height = openRectSize;
        ClosePlace.LocalScale = Vector3.One;
        foreach (var row in carwashUpgradeRects) row.SetOpen();
    }

    /// <summary>Rolls the sheet up. Nothing can be pressed meanwhile.</summary>
    protected void RollUp(Action? onGone = null)
    {
        StopTweens();
        TakeKeys(false);
        canvasGroup.IsInteractable = false;
        Resize(closedRectSize, CloseSeconds, Ease.InBack);
        canvasGroup.FadeTo(0, CloseSeconds).OnComplete(() =>
        {
            onGone.Raise();
            canvasGroup.Object.Active = false;
        });
    }

    protected void Hide()
    {
        StopTweens();
        TakeKeys(false);
        canvasGroup.Alpha = 0;
        canvasGroup.Object.Active = false;
        rectTransform.Height = closedRectSize;
    }

    void Resize(float height, float seconds, Ease ease) =>
        Tween.To(rectTransform, static rect => rect.Height, static (rect, value) => rect.Height = value, height, seconds).Ease(ease);

    void StopTweens()
    {
        Tweens.Kill(rectTransform);
        Tweens.Kill(canvasGroup);
        Tweens.Kill(ClosePlace);
    }
}
