/*
 * Checks that a boost of the car wash is paid for exactly once, whether by ticket, by ad or by
 * card, also when the player presses twice or changes his mind. Ticket and ad tests use the money
 * bag, because its reward can be read from the player's money; card tests use the potion and the
 * tips. AssertPaidByTicket is the common end of the ticket tests, and the settings for ads decide
 * how an ad turns out.
 */
namespace Quenvar.Tests;

/// <summary>Tickets, ads and cards that pay for boosts of the car wash.</summary>
public sealed class BoostPaymentTests : BoostRun
{
    static CarWashOfferButtons Buttons => MoneyBag.RewardedPopup.offerButtons;

    static BoosterCardPack Cards => Scenes.FindFirst<BoosterCardPack>()!;

    [Fact]
    public void Whoever_presses_both_buttons_pays_a_ticket_and_sees_no_ad()
    {
        EnterWithTicket();
        Open(MoneyBag);
        Press(Buttons.ticketButton);
        Press(Buttons.rewardedButton);
        // Neither the ad nor a second ticket may follow the first press.
        Press(Buttons.ticketButton);
        AssertPaidByTicket();
        // The ad is still in store, so none was shown.
        Assert.True(AdsManager.Instance.IsRewardedAdsReady);
    }

    [Fact]
    public void Whoever_pays_a_ticket_before_his_ad_comes_gets_the_boost_once()
    {
        EnterWithTicket();
        Open(MoneyBag);
        Press(Buttons.rewardedButton);
        Press(Buttons.ticketButton);
        AssertPaidByTicket();
    }

    [Fact]
    public void One_ad_pays_though_the_player_walks_away_meanwhile()
    {
        Enter();
        Open(MoneyBag);
        Press(Buttons.rewardedButton);
        // The button refuses a second press while the ad is on its way.
        Assert.False(Buttons.rewardedButton.TryPress());
        MoneyBag.RewardedPopup.SetClose();
        World.WaitUntil(() => Money == MoneyBag.RewardValue, 20);
        // Keeps looking after the reward has come, as a second one could arrive late.
        World.AssertStays(() => Money == MoneyBag.RewardValue, 5);
    }

    [Fact]
    public void An_ad_that_is_closed_too_early_pays_for_nothing_and_another_one_can_be_seen()
    {
        Enter();
        // Has to be set before the press, which asks for the ad.
        Settings.Current.Services.Ads.Answers.Add("closed");
        Open(MoneyBag);
        Press(Buttons.rewardedButton);
        World.WaitUntil(() => Buttons.rewardedButton.IsInteractable, 10);
        Assert.Equal((true, 0), (MoneyBag.IsZoneActive, Money));
    }

    [Fact]
    public void While_there_is_no_ad_none_is_promised()
    {
        Enter();
        Open(MoneyBag);
        AdsManager.Instance.DisplayRewardedAd(static _ => { });
        World.Run(1);
        Assert.True(Buttons.rewardedButton.IsInteractable); // an offer knows no pause
        // From now on ads fail, so the button has to go dead and stay so, with dots for its text.
        Settings.Current.Services.Ads.Failing = true;
        AdsManager.Instance.DisplayOfferedAd(static _ => { });
        World.WaitUntil(() => !Buttons.rewardedButton.IsInteractable, 10);
        World.AssertStays(() => !Buttons.rewardedButton.IsInteractable, 10);
        Assert.Equal("...", Buttons.rewardedButton.Object.FindAllInChildren<UiText>()[^1].Text);
    }

    [Fact]
    public void A_price_turns_red_only_for_whoever_has_too_few_tickets()
    {
        Enter();
        Open(MoneyBag);
        Assert.True(IsRed());
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        Assert.False(IsRed());

        static bool IsRed() => Buttons.ticketCheck.button.Button.Text.Look == new TextLook(Style.Red.Lip);
    }

    [Fact]
    public void Cards_bring_their_boosts_at_once_and_the_camera_shows_one_that_lies_there_already()
    {
        Enter();
        // The potion's zone lies there before the purchase and the tips' zone doesn't, which
        // covers both cases at once.
        Potion.ZoneRevealer.RevealZone();
        Cards.OnPurchaseSucceed();
        Assert.True(GameManager.Instance.cameraHandler.IsShowing);
        Assert.Equal((true, true), (Potion.IsZoneActive, Tips.IsZoneActive));
    }

    [Fact]
    public void A_double_click_spends_one_card()
    {
        EnterWithCards();
        UseCard(Potion);
        // The second press of UseCard must take nothing: one potion card is gone, and the card for
        // tips is untouched.
        Assert.Equal((0, 1, true), (Cards.ownedPotionCount, Cards.ownedDoubleIncomeCount, Potion.IsEffectActive));
        UseCard(Tips);
        Assert.Equal((0, 0, true), (Cards.ownedPotionCount, Cards.ownedDoubleIncomeCount, Tips.IsEffectActive));
    }

    [Fact]
    public void Whoever_has_cards_is_asked_for_one_and_afterwards_for_tickets_again()
    {
        EnterWithCards();
        Open(Potion);
        var popup = Potion.potionRewardedPopup;
        // With a card in hand its layout takes the place of the usual one with the ticket.
        Assert.Equal(("x1", false, true), (popup.leftUsageText.Text, popup.defaultLayout.Object.Active, popup.boosterCardLayout.Object.Active));
        Press(popup.freeButton);
        World.RunUntilWindowsRest();
        // The only potion card is spent, so once the effect is over the next offer has to ask for
        // tickets.
        End(Potion);
        Open(Potion);
        Assert.Equal((true, false), (popup.defaultLayout.Object.Active, popup.boosterCardLayout.Object.Active));
    }

    void EnterWithTicket()
    {
        Enter();
        IdleInventory.EarnMoney(1, Currencies.Ticket);
    }

    /// <summary>One for each of both boosts that take them.</summary>
    void EnterWithCards()
    {
        Enter();
        Cards.OnPurchaseSucceed();
    }

    /// <summary>
    /// Presses twice on purpose. The cast holds only for boosts whose popup takes cards; for others
    /// it throws.
    /// </summary>
    void UseCard(CarwashRewarded boost)
    {
        boost.OpenPopup();
        World.RunUntilWindowsRest();
        for (int press = 0; press < 2; press++) Press(((BoosterCardPopup)boost.RewardedPopup).freeButton);
        World.RunUntilWindowsRest();
    }

    void AssertPaidByTicket()
    {
        World.WaitUntil(() => !MoneyBag.IsZoneActive, 20);
        World.RunUntilPaid();
        // A double reward would show as twice the value, and an unpaid one as a ticket left over.
        Assert.Equal((MoneyBag.RewardValue, 0), (Money, IdleInventory.TotalTicket));
        Assert.Equal(["null:show", "ticket:no_level"], FindReports("money_bag:offer"));
    }
}
