namespace Quenvar.Monetisation;

/// <summary>
/// The buttons of an offer: one for an ad, which can turn into one for tickets, and one for tickets beside it.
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
        switch (TicketRoles.Get(canPay))
        {
            case TicketRole.TakeAdButton:
                TurnIntoTicketButton(price);
                break;
            case TicketRole.LeaveAdButton:
                RestoreRewardButton();
                break;
            case TicketRole.HaveButton:
                ShowRewardButton(true);
                ShowTicketButton(true);
                PriceTicketButton(canPay, price);
                break;
            case TicketRole.LackButton:
                ShowRewardButton(true);
                ShowTicketButton(false);
                if (zone.neededTicketsText) zone.neededTicketsText.Text = $"You need {price} {"ticket".Plural(price)}";
                break;
        }
    }

    /// <summary>What comes and goes with a button, which stands in a holder in there.</summary>
    public static SceneObject GroupOf(AnimatedButton button) => button.Object.Parent!.Parent!;

    public void ShowRewardButton(bool isShown) => GroupOf(zone.rewardButton).Active = isShown;

    public void ShowTicketButton(bool isShown) => GroupOf(zone.ticketButton).Active = isShown;

    void PriceTicketButton(bool canPay, int price)
    {
        var button = zone.ticketButton;
        button.IsEnabled = canPay;
        button.SetText($"{price}");
        // The button only looks as if it couldn't be used: a press leads to the shop.
        button.Find<UiButton>()!.IsInteractable = true;
    }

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
