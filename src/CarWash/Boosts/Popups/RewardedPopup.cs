/*
 * Moves an offer in and out: Open and Close slide and fade over 0.35 seconds, while SetOpen and
 * SetClose jump to the same end states. IsOpen changes at the start of a move, but the popup's
 * object stays active until a closing slide ends. A payment comes back from offerButtons through
 * OnPaid, which closes the popup and starts the boost. ResolveDependencies has to run first, since
 * it wires the buttons.
 */
using _Game.Scripts.CarWashSystems.CarWashUtilities;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace _Game.Scripts;

/// <summary>
/// A popup that slides in from above, offers something, and closes when that is paid. Its zone closes it, too, when the player goes.
/// </summary>
public abstract class RewardedPopup : Popup, IRewardedPopup
{
    const float SlideSeconds = 0.35f, SlideDistance = 1000;

    public UiRect popupRect = null!;
    public UiGroup canvasGroup = null!;
    public UiButton closeButton = null!;
    public CarWashOfferButtons offerButtons = null!;

    protected IRewardedEffect RewardedEffect { get; private set; } = null!;

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        offerButtons.Resolve(this, () => IsOpen, OnPaid);
        closeButton.onClick.Add(OnCloseButtonClicked);
        // With a resolver that is no effect, RewardedEffect stays null until a subclass calls
        // SetRewardedEffect, which must happen before anything is paid or skipped.
        if (popupResolver is IRewardedEffect effect) SetRewardedEffect(effect);
        popupRect.Object.Active = false;
    }

    public override void Open()
    {
        Show();
        popupRect.AnchoredMoveTo(default, SlideSeconds).From(new Vector2(0, SlideDistance));
        canvasGroup.FadeTo(1, SlideSeconds).From(0f).OnComplete(InvokeOnOpeningCompleted);
    }

    public override void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        InvokeOnClosingStarted();
        StopTweens();
        popupRect.AnchoredMoveTo(new(0, SlideDistance), SlideSeconds);
        canvasGroup.FadeTo(0, SlideSeconds).OnComplete(Hide);
    }

    public override void SetOpen()
    {
        Show();
        popupRect.AnchoredPosition = default;
        canvasGroup.Alpha = 1;
        InvokeOnOpeningCompleted();
    }

    /// <summary>
    /// Unlike Close it doesn't check IsOpen, so both closing events go out even from a closed
    /// popup.
    /// </summary>
    public override void SetClose()
    {
        IsOpen = false;
        InvokeOnClosingStarted();
        StopTweens();
        Hide();
    }

    protected void SetRewardedEffect(IRewardedEffect effect)
    {
        RewardedEffect = effect;
        offerButtons.Price = effect.TicketCost;
    }

    protected virtual void OnCloseButtonClicked()
    {
        if (!IsOpen) return;
        RewardedEffect.SendSkipEvent();
        Close();
    }

    void OnPaid(string method)
    {
        if (method != CarWashOfferButtons.Rewarded) FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        RewardedEffect.ClaimType = method;
        RewardedEffect.SendClaimedEvent();
        // Only begins the slide, so ActivateEffect finds the popup still visible and a boost can
        // wait for the closing to complete.
        Close();
        RewardedEffect.ActivateEffect();
    }

    void Show()
    {
        IsOpen = true;
        offerButtons.Renew();
        InvokeOnOpeningStarted();
        StopTweens();
        popupRect.Object.Active = true;
    }

    void Hide()
    {
        popupRect.Object.Active = false;
        InvokeOnClosingCompleted();
    }

    void StopTweens()
    {
        Tweens.Kill(popupRect);
        Tweens.Kill(canvasGroup);
    }
}
