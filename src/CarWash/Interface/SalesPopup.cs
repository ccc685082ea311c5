using _Game.Scripts.CarWashSystems.UserInterfaces;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace Quenvar.CarWash;

/// <summary>A sheet with rows that unrolls, while its rows pop in one after the other. Its owner resolves it, which hides it.</summary>
public abstract class SalesPopup : Popup
{
    const float FadeSeconds = 0.25f, RowSeconds = 0.1f;

    /// <summary>The sheet of the popup, with its height when it is closed and when it is open.</summary>
    public UiRect rectTransform = null!;

    public float closedRectSize, openRectSize;

    /// <summary>The button that closes the popup. It comes after the rows; its parent pops in.</summary>
    public UiButton closeButton = null!;

    /// <summary>Group that holds the sheet and what lies behind it.</summary>
    public UiGroup canvasGroup = null!;

    /// <summary>The rows of the popup from the top down.</summary>
    public CarwashUpgradeRect[] carwashUpgradeRects = [];

    UnrollingSheet Sheet => new(canvasGroup, rectTransform, closeButton.Object.Parent!, closedRectSize, openRectSize);

    public override void Open()
    {
        canvasGroup.Object.Active = canvasGroup.IsInteractable = true;
        InvokeOnOpeningStarted();
        SoundManager.Instance.PlaySound(SoundType.MakeAvailable);
        float seconds = carwashUpgradeRects.Length * RowSeconds;
        Sheet.Unroll(FadeSeconds, seconds, buttonDelay: seconds, InvokeOnOpeningCompleted);
        for (int i = 0; i < carwashUpgradeRects.Length; i++) carwashUpgradeRects[i].TweenRectOpen(i);
    }

    public override void SetOpen()
    {
        ListenForEscape(true);
        canvasGroup.IsInteractable = true;
        Sheet.Show();
        foreach (var row in carwashUpgradeRects) row.SetOpen();
    }

    /// <summary>Rolls the sheet up. Nothing can be pressed meanwhile.</summary>
    protected void RollUp(Action? onGone = null)
    {
        ListenForEscape(false);
        canvasGroup.IsInteractable = false;
        Sheet.RollUp(onGone);
    }

    protected void Hide()
    {
        ListenForEscape(false);
        Sheet.Hide();
    }
}
