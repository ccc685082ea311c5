namespace _Game.Scripts.CarWashSystems.UserInterfaces;

/// <summary>
/// A row that sells something in steps, for money, tickets or an ad. Knows neither prices nor levels:
/// its owner fills it and hears its buttons. Its window lets it pop in.
/// </summary>
public sealed class CarwashUpgradeRect : Component
{
    const string SoldOutText = "MAX";
    const float TransitionSeconds = 0.35f, RowDelay = 0.072f;

    /// <summary>Lies over the row while it is locked, and keeps the pointer from its buttons.</summary>
    public UiImage disabledImage = null!;

    public UiButton buyButton = null!, ticketButton = null!, rewardButton = null!;
    public UiText priceText = null!, ticketText = null!, rewardText = null!, titleText = null!, progressText = null!, descriptionText = null!;
    public UiImage progressBar = null!, spriteImage = null!;

    /// <summary>The button that is paid with money.</summary>
    public PriceButtonParts price = null!;

    /// <summary>Icons on the button with the price and on that for the ad.</summary>
    public UiImage[] buttonIcons = [];

    /// <summary>Notches that cut the bar into one piece for each step.</summary>
    public BarNotches notches = null!;

    bool _isSoldOut;

    public event Action? OnBuyButtonClicked, OnTicketButtonClicked, OnRewardButtonClicked;

    /// <summary>Lets the row pop in, later the higher its index, so that the rows of a window come one after the other.</summary>
    public void TweenRectOpen(int index)
    {
        SetClose();
        Object.ScaleTo(1, TransitionSeconds).Delay(index * RowDelay);
    }

    public void SetOpen() => SetScale(1);

    /// <summary>Hides the row. It stays switched on, without size.</summary>
    public void SetClose() => SetScale(0);

    public void SetPriceText(string text) => priceText.Text = text;

    public void SetTicketText(string text) => ticketText.Text = text;

    public void SetRewardText(string text) => rewardText.Text = text;

    public void SetTitleText(string text) => titleText.Text = text;

    public void SetProgressText(string text) => progressText.Text = text;

    public void SetDescriptionText(string text) => descriptionText.Text = text;

    public void SetProgressBar(int count, int totalCount)
    {
        Tweens.Kill(progressBar);
        progressBar.FillShare = GetFillShare(count, totalCount);
        ShowProgress(count, totalCount);
    }

    /// <summary>Lets the bar grow to a number of steps, such as after a purchase.</summary>
    public void TweenProgressBar(int count, int totalCount)
    {
        ShowProgress(count, totalCount);
        Tweens.Kill(progressBar);
        progressBar.FillTo(GetFillShare(count, totalCount), TransitionSeconds);
    }

    public void SetLocked(bool isLocked) => disabledImage.Object.Active = isLocked;

    public void SetSprite(Picture? picture) => spriteImage.Picture = picture;

    public void SetBuyButtonInteractable(bool isInteractable)
    {
        buyButton.IsInteractable = isInteractable;
        price.SetTone(Style.Green, isTooDear: !isInteractable && !_isSoldOut);
    }

    public void SetTicketButtonInteractable(bool isInteractable) => ticketButton.IsInteractable = isInteractable;

    /// <summary>Shows that there are no more steps to buy.</summary>
    public void SetSoldOut()
    {
        _isSoldOut = true;
        price.SetTone(Style.Green, isTooDear: false);
        SetPriceText(SoldOutText);
        SetRewardText(SoldOutText);
        foreach (var icon in buttonIcons) icon.Object.Active = false;
        rewardButton.Object.Active = false; // one button that says so is enough
    }

    /// <summary>Hides the button for tickets, as nothing is sold for them here.</summary>
    public void SetTicketInactive() => ticketButton.Object.Active = false;

    protected override void OnCreate()
    {
        buyButton.onClick.Add(BuyButtonClicked);
        ticketButton.onClick.Add(TicketButtonClicked);
        rewardButton.onClick.Add(RewardButtonClicked);
    }

    void BuyButtonClicked()
    {
        GiveHapticFeedback();
        OnBuyButtonClicked.Raise();
    }

    void TicketButtonClicked()
    {
        GiveHapticFeedback();
        OnTicketButtonClicked.Raise();
    }

    void RewardButtonClicked()
    {
        GiveHapticFeedback();
        OnRewardButtonClicked.Raise();
    }

    void ShowProgress(int count, int totalCount)
    {
        SetProgressText($"{count}/{totalCount}");
        notches.Show(totalCount);
    }

    void SetScale(float scale)
    {
        Tweens.Kill(Object);
        Object.LocalScale = new(scale);
    }

    /// <summary>Share of the bar that is filled. What has no steps counts as complete.</summary>
    static float GetFillShare(int count, int totalCount) => totalCount > 0 ? count / (float)totalCount : 1;

    static void GiveHapticFeedback() => FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
}
