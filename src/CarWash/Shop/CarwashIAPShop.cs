using _Game.Scripts.CarWashSystems.CarWashUtilities;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace _Game.Scripts;

/// <summary>
/// The shop of the car wash: a sheet that grows open, with cards that pop in block by block.
/// Every path of the car wash that leads to a shop ends here.
/// </summary>
public sealed class CarwashIAPShop : Popup, IInAppPurchaseShop
{
    const float FadeSeconds = 0.22f, CardUnrollSeconds = 0.05f, CardButtonDelay = 0.04f, ScrollSeconds = 0.6f, ScrollDelay = 0.1f;

    public UiButton closeButton = null!;

    /// <summary>The shop's sheet, which grows on opening and shrinks on closing.</summary>
    public UiRect rectTransform = null!;

    public float closedRectSize = 300;

    /// <summary>Group that holds all that is seen of the shop.</summary>
    public UiGroup canvasGroup = null!;

    public UiRect content = null!;

    /// <summary>The sections that can be jumped to; of two with the same key the first one counts.</summary>
    public List<ScrollContainer> scrollContainers = [];

    /// <summary>Distance that stays free above a section that was jumped to.</summary>
    public float blankOffset = 60;

    readonly Dictionary<ShopOfferType, ScrollContainer> _scrollContainersByType = [];
    IPurchaseCard[] _inAppPurchaseCards = [];
    IPurchaseRectBlock[] _blocks = [];
    float _openHeight;

    UnrollingSheet Sheet => new(canvasGroup, rectTransform, closeButton.Object, closedRectSize, _openHeight);

    /// <summary>Lets a purchase, or the way to one, be felt.</summary>
    public static void PlayHaptic() => FeedbackManager.Instance.GenerateHaptic(0.3f, 0.3f);

    public override void ResolveDependencies(IPopupResolver popupResolver)
    {
        foreach (var section in scrollContainers) _scrollContainersByType.TryAdd(section.ShopOfferType, section);
        _inAppPurchaseCards = [.. Object.FindAllInChildren<IPurchaseCard>(includesInactive: true)];
        foreach (var card in _inAppPurchaseCards) card.Resolve(this);
        _blocks = [.. Object.FindAllInChildren<IPurchaseRectBlock>(includesInactive: true)];
        foreach (var block in _blocks) block.Resolve();
        closeButton.onClick.Add(OnCloseButtonClicked);
        _openHeight = rectTransform.Height;
        canvasGroup.Object.Active = false;
        SceneManager.WhenLeft(OnSceneChangeStarted);
    }

    public override void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        content.AnchoredPosition = default;
        SoundManager.Instance.PlaySound(SoundType.ShopButtonClick);
        PlayHaptic();
        InvokeOnOpeningStarted();
        int cardCount = _inAppPurchaseCards.Length;
        Sheet.Unroll(FadeSeconds, cardCount * CardUnrollSeconds, cardCount * CardButtonDelay, InvokeOnOpeningCompleted);
        foreach (var card in _inAppPurchaseCards) card.SetClose();
        for (int i = 0; i < _blocks.Length; i++)
        {
            if (_blocks[i].ShouldReveal) _blocks[i].TweenOpen(i);
            else _blocks[i].SetClosed();
        }
    }

    public override void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        InvokeOnClosingStarted();
        foreach (var block in _blocks) block.TweenClosed();
        Sheet.RollUp(InvokeOnClosingCompleted);
    }

    public override void SetOpen()
    {
        IsOpen = true;
        ListenForEscape(true);
        Sheet.Show();
        foreach (var block in _blocks)
        {
            if (block.ShouldReveal) block.SetOpen();
            else block.SetClosed();
        }
    }

    public override void SetClose()
    {
        IsOpen = false;
        InvokeOnClosingStarted();
        Sheet.Hide();
        InvokeOnClosingCompleted();
    }

    /// <summary>Scrolls to a section. Takes its own time, whatever is asked for.</summary>
    public void Scroll(float delay, float seconds, ShopOfferType? offerType = null)
    {
        content.LayoutNow();
        Tweens.Kill(content);
        float target = 0;
        if (offerType is { } type)
        {
            if (!_scrollContainersByType.TryGetValue(type, out var section)) return;
            target = section.GetScrollDistance(content, blankOffset);
            delay += ScrollDelay;
        }
        content.AnchoredMoveYTo(target, ScrollSeconds).Delay(delay);
    }

    /// <summary>Closes the shop by key, but not while the store is asked.</summary>
    protected override bool CloseByKey()
    {
        OnCloseButtonClicked();
        return !IsOpen;
    }

    void OnCloseButtonClicked()
    {
        if (!IAPManager.HasOngoingPurchaseProcess) Close();
    }

    void OnSceneChangeStarted(SceneType left)
    {
        if (IsOpen) SetClose();
    }
}
