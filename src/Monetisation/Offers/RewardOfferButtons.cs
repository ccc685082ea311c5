namespace Quenvar.Monetisation;

/// <summary>
/// The buttons of an offer: one for an ad, which can turn into one for tickets, and one for tickets alone.
/// Their zone tells them the price; which of them are there, the configuration says.
/// </summary>
public sealed class RewardOfferButtons(RewardPopupZone zone)
{
    Picture? _rewardPicture;
    string _rewardText = "";

    /// <summary>Remembers what the first button looks like when it takes no tickets.</summary>
    public void RememberRewardButton()
    {
        _rewardPicture = zone.rewardButton.iconImage!.Picture;
        _rewardText = zone.rewardButton.tmpText!.Text;
    }

    public void ShowPrice(bool canPay, int price)
    {
        var ticketButton = zone.ticketButton;
        switch (LaundryRemoteConfig.Current.ticketUsingState)
        {
            case TicketUsingState.Forced when canPay:
                TurnIntoTicketButton(price);
                break;
            case TicketUsingState.ConditionalButton when !canPay:
                ShowRewardButton(true);
                ShowTicketButton(false);
                break;
            case TicketUsingState.ConditionalButton or TicketUsingState.NonConditionalButton:
                ShowRewardButton(false);
                ShowTicketButton(true);
                ticketButton.IsEnabled = canPay;
                ticketButton.SetText($"{price}");
                // The button only looks as if it couldn't be used: a press leads to the shop.
                ticketButton.Find<UiButton>()!.IsInteractable = true;
                break;
            default:
                if (!canPay) RestoreRewardButton();
                break;
        }
    }

    public void ShowRewardButton(bool isShown) => GroupOf(zone.rewardButton).Active = isShown;

    public void ShowTicketButton(bool isShown) => GroupOf(zone.ticketButton).Active = isShown;

    static SceneObject GroupOf(Component button) => button.Object.Parent!.Parent!;

    void TurnIntoTicketButton(int price)
    {
        var button = zone.rewardButton;
        if (button.tmpText!.Text.Contains('$')) _rewardText = button.tmpText.Text;
        button.SetText($"{price}");
        button.iconImage!.Picture = IdleInventory.Instance.idleReferences.ticketCurrency.secondIcon;
        button.SetButtonPos();
        button.ChangeColor(false);
    }

    void RestoreRewardButton()
    {
        var button = zone.rewardButton;
        button.ChangeColor(true);
        button.ResetButtonPos();
        button.iconImage!.Picture = _rewardPicture;
        button.SetText(_rewardText);
    }
}
