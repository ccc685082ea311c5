/*
 * Opens one reward offer and checks what clicks on its buttons cost and give. OpenOffer prepares
 * level, ticket state, price and purse, builds the zone and shows its popup; ClickTwice then taps
 * a button by its name, so that double clicks are covered as well. Results are read from the
 * ticket total and from _rewards, which the zone's onRewardComplete raises. Tickets are paid with
 * RewardButton when the state is Forced, otherwise with TicketButton.
 */
namespace Quenvar.Tests;

/// <summary>An offer that costs two tickets or an ad.</summary>
public sealed class RewardPopupZoneTests : WorldWithStorages
{
    /// <summary>
    /// Counts completed rewards; xUnit makes a new instance for each case, so it starts at 0.
    /// </summary>
    int _rewards;

    [Theory]
    [InlineData(TicketUsingState.Forced, "RewardButton")]
    [InlineData(TicketUsingState.ConditionalButton, "TicketButton")]
    [InlineData(TicketUsingState.NonConditionalButton, "TicketButton")]
    public void Tickets_pay_once_however_fast_the_player_clicks(TicketUsingState state, string button)
    {
        OpenOffer(state, tickets: 5);
        ClickTwice(button);
        Assert.Equal((5 - 2, 1), (IdleInventory.TotalTicket, _rewards));
    }

    [Fact]
    public void An_offer_that_was_paid_counts_for_quests()
    {
        List<string> deeds = [];
        // The handler must be in place before the click, or the deed is missed. The id is the
        // "cash" that OpenOffer gives beside the key "free_cash".
        PlayerDeeds.onDone += (type, count, id, _) => deeds.Add($"{type} {count} {id}");
        OpenOffer(TicketUsingState.ConditionalButton, tickets: 5);
        ClickTwice("TicketButton");
        Assert.Contains($"{QuestType.GetRewarded} 1 cash", deeds);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    [InlineData(9, 4)]
    public void An_offer_can_cost_more_tickets_at_higher_levels(int level, int price)
    {
        // Level 1 takes the first amount and level 2 the second; level 9 lies past the end of the
        // list and takes the last, 4.
        OpenOffer(TicketUsingState.ConditionalButton, tickets: 5, level, new() { amountsByLevels = [1, 3, 4] });
        ClickTwice("TicketButton");
        Assert.Equal(5 - price, IdleInventory.TotalTicket);
    }

    [Theory]
    [InlineData(TicketUsingState.Forced)]
    [InlineData(TicketUsingState.ConditionalButton)]
    [InlineData(TicketUsingState.NonConditionalButton)]
    public void Whoever_has_too_few_tickets_is_offered_the_ad(TicketUsingState state)
    {
        var zone = OpenOffer(state, tickets: 3);
        ClickTwice(state == TicketUsingState.Forced ? "RewardButton" : "TicketButton");
        World.RunUntilWindowsRest();
        // The first payment took two of three tickets, so the popup is shown again with less than
        // the price in the purse.
        zone.popup.Show(); // one is left
        Assert.Equal(("WATCH FOR FREE", true), (zone.rewardButton.tmpText!.Text, RewardOfferButtons.GroupOf(zone.rewardButton).Active));
    }

    [Fact]
    public void Whoever_has_enough_tickets_is_offered_the_ad_beside_them()
    {
        var zone = OpenOffer(TicketUsingState.ConditionalButton, tickets: 5);
        Assert.All([zone.rewardButton, zone.ticketButton], static button => Assert.True(button.Object.IsActiveInScene));
    }

    [Fact]
    public void Whoever_wants_to_pay_with_tickets_that_he_lacks_is_led_to_more()
    {
        int wanted = 0;
        RewardPopupZone.OnTicketsWanted += () => wanted++;
        OpenOffer(TicketUsingState.NonConditionalButton, tickets: 1);
        ClickTwice("TicketButton");
        // Both clicks ask for tickets, hence 2, while the single ticket stays and nothing is
        // given.
        Assert.Equal((2, 0, 1), (wanted, _rewards, IdleInventory.TotalTicket));
    }

    /// <summary>
    /// Without a given cost the price is two tickets. Level, state, price and purse are set before
    /// the popup is shown, and the windows must rest before a test taps a button.
    /// </summary>
    RewardPopupZone OpenOffer(TicketUsingState state, int tickets, int level = 1, RwPopupTicketCost? cost = null)
    {
        Scenes.Create("Counters", build: made => made.Add<CurrencyUIController>());
        PersistManager.Instance.GameLevel = level;
        LaundryRemoteConfig.Current.ticketUsingState = state;
        LaundryRemoteConfig.Current.rewardedTicketCosts["free_cash"] = cost ?? new() { amount = 2 };
        IdleInventory.EarnMoney(tickets, Currencies.Ticket);
        var zone = RewardOfferWindows.Add(Scenes.Create("Offer"), new("free_cash", "cash", "", "", "", Icons.Money));
        zone.onRewardComplete.Add(() => _rewards++);
        World.Step();
        zone.popup.Show();
        World.RunUntilWindowsRest();
        return zone;
    }

    void ClickTwice(string button)
    {
        for (int click = 0; click < 2; click++)
        {
            World.Tap(button);
            World.Step(4);
        }
    }
}
