using _Game.Scripts.CarWashSystems.Sections.Abstracts;
using _Game.Scripts.CarWashSystems.UserInterfaces;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace Quenvar.CarWash;

/// <summary>
/// Sells workers or levels one by one, for its business's money or for an ad. Sits beside its row, which it fills when its window opens and after
/// each purchase. Its window binds it once.
/// </summary>
public abstract class RowSeller : Component, IForSale
{
    const string Money = "money", Rewarded = "rewarded";

    /// <summary>The part of the yard that this is for. Nothing is sold before it is open; without one it is of use from the start.</summary>
    public Building? dependentSection;

    CarwashUpgradeRect? _row;

    public bool IsMax => BoughtCount >= Costs.Length;

    public int? Price => IsMax || IsLocked ? null : Costs[BoughtCount];

    public bool CanPay => Price is { } price && SceneController.Instance.GetMapCurrencyAmount() >= price;

    /// <summary>Whether something else must come before anything is sold here.</summary>
    public bool IsLocked => dependentSection && !dependentSection.IsUnlocked;

    /// <summary>How many steps of the row were bought.</summary>
    protected abstract int BoughtCount { get; }

    /// <summary>Price of each step, the first one first.</summary>
    protected abstract int[] Costs { get; }

    /// <summary>Name of the place where one buys, for analytics.</summary>
    protected abstract string ReportedPlace { get; }

    /// <summary>Name of what one buys, for analytics.</summary>
    protected abstract string EventKey { get; }

    public void OnOpen()
    {
        _row!.SetLocked(IsLocked);
        _row.SetProgressBar(Math.Min(BoughtCount, Costs.Length), Costs.Length); // there may have been more to buy once
        ShowPrice();
    }

    /// <summary>Gives the player what he has paid for.</summary>
    protected abstract void HandOver();

    /// <param name="popup">The window of the row, which refreshes it on opening.</param>
    /// <param name="isKnown">Whether there is anything to sell.</param>
    /// <param name="title">Name of what is sold.</param>
    /// <param name="description">What it is good for.</param>
    /// <param name="picture">Picture of what is sold.</param>
    protected void Bind(Popup popup, bool isKnown, string title, string description, Picture? picture)
    {
        _row = Find<CarwashUpgradeRect>()!;
        _row.SetTicketInactive();
        _row.SetTitleText(title);
        _row.SetDescriptionText(description);
        _row.SetSprite(picture);
        popup.onOpeningStarted += OnOpen;
        if (!isKnown)
        {
            Log.Error("Coulnd find", $"The row \"{title}\" sells nothing: what it is for isn't in its table.");
            return;
        }
        _row.OnBuyButtonClicked += Buy;
        _row.OnRewardButtonClicked += OnRewardedClicked;
    }

    /// <summary>Keeps the button up to date, as money may come and go while the window is open.</summary>
    protected override void OnEnable() => IdleInventory.onMoneyChange += UpdateBuyButton;

    protected override void OnDisable() => IdleInventory.onMoneyChange -= UpdateBuyButton;

    void UpdateBuyButton()
    {
        if (_row) _row.SetBuyButtonInteractable(CanPay);
    }

    void ShowPrice()
    {
        if (IsMax) _row!.SetSoldOut();
        else _row!.SetPriceText($"{Costs[BoughtCount]}");
        UpdateBuyButton();
    }

    void Buy()
    {
        if (!CanPay) return;
        int price = Costs[BoughtCount];
        IdleInventory.SpendMoney(price, SceneController.MapCurrency);
        Complete(Money);
        BusinessPurchases.Announce(price);
    }

    void OnRewardedClicked() => AdsManager.Instance.DisplayRewardedAd(isWatched =>
    {
        if (isWatched && this && !IsMax) Complete(Rewarded);
    });

    void Complete(string method)
    {
        HandOver();
        FeedbackManager.Instance.GenerateHaptic(HapticType.Success);
        SoundManager.Instance.PlaySound(SoundType.ButtonBuy);
        _row!.TweenProgressBar(BoughtCount, Costs.Length);
        ShowPrice();
        CarWashReports.SendPurchase(ReportedPlace, $"{EventKey}{BoughtCount}", method);
    }
}
