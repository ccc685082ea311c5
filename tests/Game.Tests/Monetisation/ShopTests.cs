/*
 * Plays the shop from start to purchase: what a card costs and gives, how the store's question is
 * answered, how often a thing is sold and which ways lead to which part of the list. A test starts
 * the game, opens the shop, presses a card found by its offer key and lets the world run until it
 * is paid. Results are read from the IdleInventory totals and from the scroll position, which
 * grows the further down the shop has been led. TakeTickets and CloseAndGetPlace bundle steps that
 * are repeated.
 */
namespace Quenvar.Tests;

/// <summary>What the shop sells, and how one gets there.</summary>
public sealed class ShopTests : ShopRun
{
    [Fact]
    public void Each_visit_to_the_shop_sells_diamonds_once()
    {
        Start(GenerousStore);
        for (int visit = 1; visit <= 2; visit++)
        {
            OpenShop();
            PressCard("diamond_1");
            World.RunUntilPaid();
            // The purse is kept between visits, so three diamonds a visit make 3 and then 6.
            Assert.Equal(3 * visit, IdleInventory.TotalDiamond);
            Shop.Close();
            World.RunUntilWindowsRest();
        }
    }

    [Theory]
    [InlineData(SceneType.Laundry, "+200", 200, 0)]
    [InlineData(SceneType.Carpet, "+100", 0, 100)] // its own money is worth more
    public void Money_costs_diamonds_and_is_that_of_the_business(SceneType business, string said, int laundryMoney, int carpetMoney)
    {
        Start();
        // The business must be visited before the shop opens, since both the card's text and the
        // purse that is filled depend on it.
        WaitAndVisit(business);
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        OpenShop();
        var card = FindCard("money_1");
        Assert.Equal(said, card.valueText!.Text);
        Buy(card);
        World.RunUntilPaid();
        Assert.Equal((0, laundryMoney, carpetMoney), (IdleInventory.TotalDiamond, IdleInventory.TotalMoney, IdleInventory.TotalCarpetMoney));
    }

    [Fact]
    public void A_double_click_on_money_buys_it_once()
    {
        Start();
        WaitForGame();
        IdleInventory.EarnMoney(20, Currencies.Diamond);
        OpenShop();
        PressCard("money_1");
        // The first press must already have locked the card: TryPress says false, and of 20
        // diamonds only one price of 10 is gone.
        Assert.False(FindCard("money_1").FindInChildren<UiButton>()!.TryPress());
        Assert.Equal(10, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void Whoever_has_too_few_diamonds_for_money_is_led_to_more_of_them()
    {
        Start();
        WaitForGame();
        IdleInventory.EarnMoney(24, Currencies.Diamond);
        OpenShop();
        Buy(FindCard("money_2"));
        World.RunUntilPaid();
        // The price is above 24, so the purchase is refused as a whole: the diamonds stay and no
        // money comes.
        Assert.Equal((0, 24, 0), Purse);
        Assert.True(IsLedFurtherDown);
    }

    /// <summary>Whoever thinks better of it gets nothing and may come back.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_question_of_the_store_can_be_declined_by_key_and_by_button(bool isByKey)
    {
        Start();
        OpenShop();
        // The second round shows that declining left the card ready to be pressed again.
        for (int round = 0; round < 2; round++)
        {
            PressCard("ticket_1");
            World.WaitUntil(() => Scenes.FindByName("StoreDialog"), 1);
            if (isByKey) World.Press(Key.Escape);
            else Press(Scenes.FindByName("StoreDialog")!.FindInChildren<CloseButton>()!);
            World.RunUntilWindowsRest();
            Assert.False(Scenes.FindByName("StoreDialog"));
            // A visible price means that the card has stopped waiting for the store.
            Assert.True(FindCard("ticket_1").price.Button.Text.Object.IsActiveInScene);
        }
        Assert.Equal((0, 0, 0), Purse);
    }

    [Fact]
    public void Enter_takes_what_the_store_asks_about()
    {
        Start();
        OpenShop();
        PressCard("ticket_1");
        World.WaitUntil(static () => Scenes.FindByName("StoreDialog"), 1);
        World.Press(Key.Enter);
        World.RunUntilPaid();
        Assert.Equal(2, IdleInventory.TotalTicket);
    }

    [Fact]
    public void Of_tickets_and_the_like_the_store_gives_one_thing_a_day()
    {
        Start();
        OpenShop();
        TakeTickets(2, "TAKE IT");
        TakeTickets(2, "See you tomorrow");
        // The day's limit covers the other ticket offer too, which shows its owned text although
        // only ticket_1 was taken; premium_pack is not bound by it.
        Assert.Equal((true, false), (FindCard("ticket_2").ownedText.Object.Active, FindCard("premium_pack").ownedText.Object.Active));
        // The next day allows one more: 2 + 2 = 4.
        World.Now = World.Now.AddDays(1);
        TakeTickets(4);
    }

    /// <summary>Nor has anybody to wait for a clock that was years ahead.</summary>
    [Fact]
    public void What_was_sold_today_comes_no_earlier_by_a_restart_or_a_clock_that_is_set_back()
    {
        Start();
        OpenShop();
        TakeTickets(2, "TAKE IT");
        Restart();
        OpenShop();
        // Set back by three years, the clock must still count as the day of the sale. One day on
        // from there is enough for the next tickets, so the three years need not be waited out.
        World.Now = World.Now.AddYears(-3);
        TakeTickets(2, "See you tomorrow");
        World.Now = World.Now.AddDays(1);
        TakeTickets(4);
    }

    [Fact]
    public void What_the_configuration_withdraws_has_no_card()
    {
        Start();
        WaitForGame();
        // The offers are withdrawn before the shop opens; ticket_2 stays in the configuration and
        // shows that only the named cards go.
        foreach (string offer in (string[])["ticket_1", "fairy_pack"]) LaundryRemoteConfig.Current.shopOffers.Remove(offer);
        OpenShop();
        Assert.Equal((false, true), (FindCard("ticket_1").IsActiveAndEnabled, FindCard("ticket_2").IsActiveAndEnabled));
        var rows = Shop.Object.FindAllInChildren<IAPOfferItemView>(includesInactive: true);
        Assert.False(rows.Find(row => row.iapOffers.Contains(FindCard("fairy_pack")))!.Object.Active); // nor an empty row
    }

    [Fact]
    public void Whoever_lacks_tickets_is_led_to_them()
    {
        Start();
        WaitForGame();
        WaitForDoors();
        // Called on the type itself, so no offer needs to be open; the shop must then open and
        // scroll down without a press.
        PlovikStudio.ArcadeIdleSystem.Zones.RewardPopupZone.AskForTickets();
        World.WaitUntil(() => IsShopOpen && IsLedFurtherDown, 2);
        World.RunUntilWindowsRest();
        World.Press(Key.Escape);
        World.WaitUntil(() => !IsShopOpen, 1);
    }

    [Fact]
    public void Each_counter_leads_to_where_its_currency_is_sold_and_the_button_at_the_rim_to_the_shops_head()
    {
        StartInLaundry();
        LaundryLesson.End();
        IdleInventory.EarnMoney(1, Currencies.Ticket); // its counter comes with the first
        var places = new List<float>();
        foreach (var type in new[] { CurrencyType.Diamond, CurrencyType.Ticket, CurrencyType.Money })
        {
            Press(CurrencyUIController.Instance.currencyUis.Find(counter => counter.currencyType == type)!.FindInChildren<UiButton>()!);
            places.Add(CloseAndGetPlace());
        }
        // Diamonds, tickets and money must follow each other down the list, each more than 100
        // units below the one before. The joined places are the message if they do not.
        Assert.True(places[0] > 100 && places[1] > places[0] + 100 && places[2] > places[1] + 100, string.Join(' ', places));
        PressAtRim(ButtonType.Shop);
        // The shop was last led to the money far down, so 0 shows that this button takes it back
        // to the top.
        Assert.Equal(0, CloseAndGetPlace());
    }

    [Fact]
    public void Tickets_are_counted_on_the_screen_from_the_first_one_on()
    {
        StartInLaundry();
        var tickets = Scenes.FindFirst<TicketUI>()!;
        Assert.False(tickets.container.Active);
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        Assert.True(tickets.container.Active);
        // With its only ticket spent the purse holds 0 at the restart, yet the counter must still
        // be shown.
        IdleInventory.SpendMoney(1, Currencies.Ticket);
        RestartAndWalk();
        Assert.True(Scenes.FindFirst<TicketUI>()!.container.Active);
    }

    /// <param name="answer">What the player answers the store, which asks nothing more once he has taken something.</param>
    void TakeTickets(int expected, string? answer = null)
    {
        // The expected number is the total afterwards, not what this press adds.
        PressCard("ticket_1");
        // The button may not be on the screen yet, so the tap is tried for up to a second until it
        // hits.
        if (answer is not null) World.WaitUntil(() => World.Tap(answer), 1);
        World.RunUntilPaid();
        Assert.Equal(expected, IdleInventory.TotalTicket);
    }

    /// <summary>
    /// The place is read once the windows rest, as opening and scrolling take time, and before the
    /// shop is closed for the next press.
    /// </summary>
    float CloseAndGetPlace()
    {
        World.RunUntilWindowsRest();
        Assert.True(IsShopOpen);
        float place = Shop.scrollContent.AnchoredPosition.Y;
        CloseShop();
        return place;
    }
}
