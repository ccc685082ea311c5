using _Game.Scripts.CarWashSystems.CarWashUtilities;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace _Game.Scripts;

/// <summary>Hires somebody who waits beside it, for an ad or for tickets. His zone opens it, and closes it when the player goes.</summary>
public abstract class HireableWorkerPopup : Popup
{
    const float PopSeconds = 0.3f;
    const int UsualTicketPrice = 1;

    /// <summary>The popup as it is seen, which grows and shrinks.</summary>
    public SceneObject popupTransform = null!;

    /// <summary>Group over the popup's contents, which makes its buttons useless on the way out.</summary>
    public UiGroup group = null!;

    public UiButton closeButton = null!;
    public CarWashOfferButtons offerButtons = null!;

    HireableWorkerZone _hireableWorkerZone = null!;

    /// <summary>Key of the popup's price in tickets in the configuration.</summary>
    public abstract string ConfigKey { get; }

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        _hireableWorkerZone = (HireableWorkerZone)popupResolver;
        offerButtons.Resolve(this, TryKeepOpen, OnPaid);
        offerButtons.Price = LaundryRemoteConfig.Current.rewardedTicketCosts.GetValueOrDefault(ConfigKey)?.amount ?? UsualTicketPrice;
        closeButton.onClick.Add(Close);
        popupTransform.Active = false;
    }

    public override void Open()
    {
        SoundManager.Instance.PlaySound(SoundType.WorkerPopup);
        popupTransform.Active = group.IsInteractable = true;
        InvokeOnOpeningStarted();
        Tweens.Kill(popupTransform);
        popupTransform.ScaleTo(1, PopSeconds).From(Vector3.Zero).Ease(Ease.OutBack).OnComplete(() =>
        {
            IsOpen = true;
            InvokeOnOpeningCompleted();
        });
    }

    public override void Close()
    {
        if (!popupTransform.Active) return;
        group.IsInteractable = false;
        InvokeOnClosingStarted();
        Tweens.Kill(popupTransform);
        popupTransform.ScaleTo(0, PopSeconds).Ease(Ease.InBack).OnComplete(() =>
        {
            IsOpen = false;
            popupTransform.Active = false;
            InvokeOnClosingCompleted();
        });
    }

    public override void SetOpen()
    {
        popupTransform.Active = group.IsInteractable = true;
        InvokeOnOpeningStarted();
        Tweens.Kill(popupTransform);
        popupTransform.LocalScale = Vector3.One;
        InvokeOnOpeningCompleted();
    }

    public override void SetClose()
    {
        InvokeOnClosingStarted();
        Tweens.Kill(popupTransform);
        popupTransform.Active = false;
        InvokeOnClosingCompleted();
    }

    /// <summary>Whether the job is still free. The shop, which opens over this popup, sells workers, too.</summary>
    bool TryKeepOpen()
    {
        if (!_hireableWorkerZone.IsTaken) return true;
        Close();
        return false;
    }

    void OnPaid(string method)
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        CarWashReports.SendOfferClaimed(_hireableWorkerZone.EventKey, method);
        // Before the popup has gone: the game may be left meanwhile.
        _hireableWorkerZone.OnWorkerClaimed();
        Close();
    }
}
