namespace Quenvar.Tests;

public sealed class RewardPopupZoneTests : WorldWithStorages
{
    [Theory]
    [InlineData(TicketUsingState.Forced, 3, 1)]
    [InlineData(TicketUsingState.ConditionalButton, 3, 1)]
    [InlineData(TicketUsingState.NonConditionalButton, 3, 1)]
    [InlineData(TicketUsingState.NonConditionalButton, 0, 0)]
    public void Tickets_pay_once_however_fast_the_player_clicks(TicketUsingState state, int tickets, int left)
    {
        Scenes.Create("PersistManager", build: made => made.Add<PersistManager>());
        LaundryRemoteConfig.Current.ticketUsingState = state;
        LaundryRemoteConfig.Current.rewardedTicketCosts["free_cash"] = new() { amount = 2 };
        if (tickets > 0) IdleInventory.EarnMoney(tickets, Currencies.Ticket);
        int rewards = 0, wanted = 0;
        var zone = RewardOfferWindows.Add(Scenes.Create("Offer"), new("free_cash", "cash", "", "", "", Icons.Money));
        zone.onRewardComplete.Add(() => rewards++);
        RewardPopupZone.OnTicketsWanted += () => wanted++;
        World.Step();
        zone.popup.Show();
        World.RunUntilWindowsRest();
        string button = state == TicketUsingState.Forced ? "RewardButton" : "TicketButton";
        for (int click = 0; click < 2; click++)
        {
            World.Tap(button);
            World.Step(4);
        }
        // Whoever has too few left is offered the ad again.
        World.RunUntilWindowsRest();
        zone.popup.Show();
        Assert.Equal(("WATCH FOR FREE", state != TicketUsingState.NonConditionalButton),
            (zone.rewardButton.tmpText!.Text, RewardOfferButtons.GroupOf(zone.rewardButton).Active));
        Assert.Equal((left, tickets > 0 ? 1 : 0, tickets > 0 ? 0 : 2), (IdleInventory.TotalTicket, rewards, wanted));
    }
}
