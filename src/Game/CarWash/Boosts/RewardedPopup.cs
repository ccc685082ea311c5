/*
 * Runs one offer from opening to payment. An effect is set first, Open slides the popup in and
 * clears the claim, and either button leads to Claim, which closes the popup and then sets the
 * effect off. IsOpen turns false as closing starts, while the object stays active until Hide.
 * _isClaimed keeps one opening from paying out twice.
 */
using System.Numerics;
using PlovikStudio.Ads;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Engine;
using _Game.Scripts.CarWashSystems.CarWashUtilities;

namespace _Game.Scripts;

/// <summary>Something that a popup gives for watching the card or for tickets.</summary>
public interface IRewardedEffect : IPopupResolver
{
    int TicketCost { get; }

    /// <summary>How it was paid, for analytics.</summary>
    string ClaimType { get; set; }

    void ActivateEffect();

    void SendClaimedEvent();
}

/// <summary>Slides in from above, offers something, and closes when that is paid. Its zone closes it, too, when the player goes.</summary>
public abstract class RewardedPopup : Popup
{
    const float Seconds = 0.35f, Above = 1000;

    public UiRect popupRect = null!;
    public UiGroup canvasGroup = null!;
    public UiButton rewardedButton = null!, ticketButton = null!, closeButton = null!;
    public UiText ticketCostText = null!;

    IRewardedEffect _rewardedEffect = null!;
    bool _isClaimed;

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        rewardedButton.onClick.Add(OnRewardedButtonClicked);
        ticketButton.onClick.Add(OnTicketButtonClicked);
        closeButton.onClick.Add(Close);
        // An owner that is itself an effect is set here for good. With any other owner,
        // SetRewardedEffect has to run before a button is pressed, as BarrierWorkerPopup does on
        // opening.
        if (popupResolver is IRewardedEffect effect) SetRewardedEffect(effect);
        popupRect.Object.Active = false;
    }

    public override void SetOpen()
    {
        // Open does the state and the events; its tweens are then stopped and their end values set
        // at once.
        Open();
        StopTweens();
        popupRect.AnchoredPosition = default;
        canvasGroup.Alpha = 1;
    }

    public override void Open()
    {
        IsOpen = true;
        _isClaimed = false;
        InvokeOnOpeningStarted();
        StopTweens();
        popupRect.Object.Active = true;
        popupRect.AnchoredMoveTo(default, Seconds).From(new Vector2(0, Above));
        canvasGroup.FadeTo(1, Seconds).From(0f);
    }

    public override void Close()
    {
        // Both a claim and leaving the zone can call this, so a second call must not raise the
        // closing events again.
        if (!IsOpen) return;
        IsOpen = false;
        InvokeOnClosingStarted();
        StopTweens();
        popupRect.AnchoredMoveTo(new(0, Above), Seconds);
        canvasGroup.FadeTo(0, Seconds).OnComplete(Hide);
    }

    public override void SetClose()
    {
        IsOpen = false;
        InvokeOnClosingStarted();
        StopTweens();
        Hide();
    }

    protected void SetRewardedEffect(IRewardedEffect effect)
    {
        _rewardedEffect = effect;
        ticketCostText.Text = $"{effect.TicketCost}";
    }

    void OnRewardedButtonClicked() => AdsManager.Instance.DisplayRewardedAd(isWatched =>
    {
        // The answer comes after the ad, when this component may be gone, hence the test of this.
        if (isWatched && this) Claim("rewarded");
    });

    void OnTicketButtonClicked()
    {
        // Claim checks this too, but tickets are spent before Claim runs, so a second tap would
        // cost tickets again.
        if (_isClaimed) return;
        if (IdleInventory.TotalTicket < _rewardedEffect.TicketCost)
        {
            RewardPopupZone.AskForTickets();
            return;
        }
        IdleInventory.SpendMoney(_rewardedEffect.TicketCost, IdleInventory.Instance.idleReferences.ticketCurrency);
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        Claim("ticket");
    }

    /// <summary>Once for each opening: the buttons still work while the popup slides away.</summary>
    void Claim(string type)
    {
        if (_isClaimed) return;
        _isClaimed = true;
        // The type goes first because the claimed event can read it, as the barrier offer's does.
        _rewardedEffect.ClaimType = type;
        _rewardedEffect.SendClaimedEvent();
        Close();
        _rewardedEffect.ActivateEffect();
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
