/*
 * Checks the proposal window itself: the order of offers, what they give, what they say and what
 * happens during and after a purchase. Propose queues offers that follow one another, while AskFor
 * shows one at once or, if it may not be sold, shows nothing. Accept and Decline press the
 * window's buttons and wait for the result, which is then read from ShownOffer, Purse or the texts
 * in the window. Tests that alter the configuration start through StartWithChange instead of
 * StartWithStore.
 */
namespace Quenvar.Tests;

/// <summary>What the game offers from the store in a window of its own.</summary>
public sealed class ProposalTests : ProposalRun
{
    [Fact]
    public void Proposals_take_turns()
    {
        StartWithStore();
        Propose("ticket_1", "premium_pack_2", "ticket_2");
        // The empty entry at the end stands for no offer, and checks that the queue has run out
        // after the third is declined.
        foreach (string offer in new[] { "ticket_1", "premium_pack_2", "ticket_2", "" })
        {
            Assert.Equal(offer, ShownOffer);
            if (offer != "") Decline();
        }
    }

    [Fact]
    public void Whoever_buys_a_proposal_gets_it_and_is_spared_the_others()
    {
        StartWithStore();
        Propose("premium_pack_2", "no_ads", "ticket_2");
        Accept();
        // Money, diamonds and tickets, in this order. The pack alone accounts for all three, so
        // nothing came from the offers behind it.
        Assert.Equal((150, 5, 2), Purse);
        Assert.Equal("", ShownOffer);
    }

    [Fact]
    public void Soon_after_a_proposal_there_is_another_one_only_for_who_asks_for_it()
    {
        StartWithStore();
        Propose("ticket_1");
        Decline();
        // Queued after the first window has closed. Had it been waiting already, it would have
        // followed at once, as in Proposals_take_turns.
        Propose("ticket_2");
        World.AssertStays(() => ShownOffer == "", 5);
        AskFor("ticket_2");
        Assert.Equal("ticket_2", ShownOffer);
    }

    [Fact]
    public void Nobody_is_offered_what_he_owns_even_if_he_asks()
    {
        StartWithStore();
        AskFor("premium_pack_2");
        Accept();
        AdsManager.Instance.TurnAdsOff(); // as some packs do
        foreach (string offer in new[] { "premium_pack_2", "no_ads" })
        {
            AskFor(offer);
            Assert.Equal("", ShownOffer);
        }
    }

    /// <summary>They may have come with something else, or for diamonds.</summary>
    [Theory]
    [InlineData("nc_adopt_me", false, "Dog3")]
    [InlineData("barbie_pack", false, "Barbie", "BarbiePet")]
    [InlineData("barbie_and_ken_pack", true, "Barbie", "BarbiePet")]
    public void No_pet_or_costume_is_offered_to_its_owner(string offer, bool isOffered, params string[] owned)
    {
        StartWithStore();
        // Makes him the owner without any purchase of the offer, so the refusal must rest on the
        // things he owns.
        foreach (string id in owned) InventoryController.Instance.wearingData.MarkBought(id);
        AskFor(offer);
        Assert.Equal(isOffered, Proposer.IsShowingProposal);
    }

    [Fact]
    public void What_the_player_asks_for_takes_the_place_of_what_was_proposed()
    {
        StartWithStore();
        Propose("ticket_1", "ticket_2");
        // "ticket_1" is showing and "ticket_2" is waiting; the request must get past both.
        AskFor("fairy_pack");
        World.RunUntilWindowsRest();
        Assert.Equal("fairy_pack", ShownOffer);
    }

    [Fact]
    public void A_proposal_says_what_it_gives_and_what_it_costs()
    {
        StartWithStore();
        AskFor("fairy_pack");
        Assert.Equal(["A costume of your own", "3 diamonds", "1 ticket"],
            Window.Object.FindAllInChildren<ProposalDescriptionRect>().Select(line => line.description.Text));
        string[] shown = [.. Window.Object.FindAllInChildren<UiText>().Select(text => text.Text)];
        Assert.Contains("FAIRY", shown);
        // Compares with the price that the store itself gives for the product, so the test holds
        // no price of its own.
        Assert.Contains(IAPManager.Instance.GetProduct(Window.ProductIdContainer.productId)!.PriceString, shown);
    }

    [Fact]
    public void Whoever_thinks_better_of_a_proposal_sees_its_price_again()
    {
        // Starts without GenerousStore, so that the purchase brings up a question to which "Not
        // now" is an answer.
        StartInLaundry();
        AskFor("ticket_1");
        Press(Window.buyButton);
        World.RunUntilWindowsRest();
        Assert.True(World.Tap("Not now"));
        World.RunUntilWindowsRest();
        Assert.Equal(("ticket_1", true), (ShownOffer, Window.costText.Object.IsActiveInScene));
    }

    [Fact]
    public void A_costume_that_was_proposed_is_put_on_at_once()
    {
        StartWithStore();
        AskFor("fairy_pack");
        Accept();
        World.WaitUntil(() => GameManager.Instance.playerCharacter.CharacterSwitcher.ActiveSkin == SkinTypes.Fairy, 6);
        Assert.Equal((0, 3, 1), Purse);
    }

    [Fact]
    public void The_configuration_can_change_what_an_offer_gives()
    {
        StartWithChange(configs =>
        {
            // One offer has a single value and the other a bundle of three, so both forms of
            // change are covered.
            configs.shopOffers["ticket_1"].Value = 7;
            configs.shopOffers["premium_pack_2"].Bundle = new() { money = 1, diamond = 2, ticket = 3 };
        });
        AskFor("ticket_1");
        Accept();
        Assert.Equal((0, 0, 7), Purse);
        AskFor("premium_pack_2");
        Accept();
        // The 7 tickets are left from the first purchase and the bundle adds 3, which makes 10.
        Assert.Equal((1, 2, 7 + 3), Purse);
    }

    [Fact]
    public void The_configuration_can_change_the_words_of_a_proposal()
    {
        // The texts are found by product id and not by offer key, so the id is taken from the
        // prize that "ticket_1" makes.
        StartWithChange(configs => configs.proposalTextConfigs[Products.Of("ticket_1").MakePrize().basicProductContainer!.productId] = new()
        {
            header = "LUCKY SEVEN", descriptions = [new() { text = "Seven at once" }],
        });
        AskFor("ticket_1");
        string[] shown = [.. Window.Object.FindAllInChildren<UiText>().Select(text => text.Text)];
        Assert.All(["LUCKY SEVEN", "Seven at once"], line => Assert.Contains(line, shown));
    }

    [Fact]
    public void A_proposal_that_is_being_bought_stays_until_the_store_has_answered()
    {
        StartWithStore();
        Settings.Current.Services.Store.DelaySeconds = 4;
        AskFor("ticket_1");
        World.RunUntilWindowsRest();
        // Each round tries to buy, to close and to replace the offer while the store is still
        // silent. None of this may move the window or begin a second purchase.
        for (int press = 0; press < 2; press++)
        {
            Press(Window.buyButton);
            World.RunUntilWindowsRest();
            Press(Window.closeButton!);
            AskFor("ticket_2");
        }
        Assert.Equal(("ticket_1", true), (ShownOffer, Window.activityIndicator.Active));
        World.WaitUntil(() => IdleInventory.TotalTicket == 2, 5);
        // Watches on for five seconds, longer than the store's delay of four, so that a second
        // delivery from the repeated press would show.
        World.AssertStays(() => IdleInventory.TotalTicket == 2, 5);
        Assert.False(Window.activityIndicator.Active);
    }

    [Fact]
    public void What_was_proposed_before_is_given_once_when_it_is_bought_in_the_shop()
    {
        StartWithStore();
        AskFor("ticket_1");
        Decline();
        int tickets = 0;
        // Shop, proposal, shop: each way of buying follows the other, so a handler left over from
        // the last one would give too much.
        foreach (bool isInShop in new[] { true, false, true })
        {
            Buy("ticket_1", isInShop);
            World.RunUntilPaid();
            // Raises the expected total within the check, so the rounds expect 2, 4 and 6 tickets.
            Assert.Equal(tickets += 2, IdleInventory.TotalTicket);
            IapController.Instance.IAPShop.Close();
            World.RunUntilWindowsRest();
            AskFor("ticket_1");
            Assert.Equal("", ShownOffer); // it is sold out
            World.Now = World.Now.AddDays(1); // there is more of it every day
        }
    }

    /// <summary>
    /// Changes the configuration before the game is ready, so that offers are made from the new
    /// values. It leaves AppOpenCount alone, unlike StartWithStore, and its tests ask for their
    /// offers with AskFor rather than queue them.
    /// </summary>
    void StartWithChange(Action<LaundryRemoteConfig> change)
    {
        Start(GenerousStore);
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        change(LaundryRemoteConfig.Current);
        WaitForGame();
        WaitForDoors();
    }
}
