/*
 * Tries the shop of the car wash as a player would: opens it, presses buttons, and compares the
 * wallet with what the cards promise. EnterShop brings most tests to an open shop whose windows
 * have come to rest, and AssertGives does the comparison for one card. Other tests cover offers
 * that Proposer makes outside the shop, and the ways in which windows open, close and stay open.
 */
using System.Globalization;
using Popup = _Game.Scripts.CarWashSystems.CarWashUtilities.Popup;

namespace Quenvar.Tests;

/// <summary>The shop of the car wash: its cards, its window, and offers that are made by themselves.</summary>
public sealed class CarWashShopTests : CarWashShopRun
{
    /// <summary>
    /// Read anew at each use, so a copy taken before a purchase can be compared with the state
    /// after it, all three currencies at once.
    /// </summary>
    static (int Money, int Diamonds, int Tickets) Wallet => (Money, IdleInventory.TotalDiamond, IdleInventory.TotalTicket);

    [Fact]
    public void Cards_for_tickets_and_diamonds_give_what_they_say()
    {
        EnterShop();
        // The text on the card is what is expected, so a card that shows one amount and gives
        // another fails.
        foreach (var card in Scenes.FindAll<TicketCard>()) AssertGives(card.price, tickets: card.givenTicketText);
        foreach (var card in Scenes.FindAll<DiamondCard>()) AssertGives(card.price, diamonds: card.givenDiamondText);
    }

    [Fact]
    public void Money_costs_diamonds_and_nobody_gets_into_debt_for_it()
    {
        EnterShop();
        // Spends all diamonds, so that the loop below starts from a balance of 0.
        IdleInventory.SpendMoney(IdleInventory.TotalDiamond, Currencies.Diamond);
        // Without diamonds a press must change nothing: no texts and no cost are passed, so all
        // three currencies have to stay as they were.
        foreach (var card in Scenes.FindAll<MoneyCard>()) AssertGives(card.price);
        foreach (var card in Scenes.FindAll<MoneyCard>())
        {
            // Gives exactly the price. For a card that costs 50 the balance goes from 0 to 50 and
            // back to 0, so the next card starts from nothing again.
            IdleInventory.EarnMoney(card.diamondCostAmount, Currencies.Diamond);
            AssertGives(card.price, money: card.givenMoneyText, cost: card.diamondCostAmount);
        }
    }

    [Fact]
    public void The_big_box_gives_what_it_says_and_ends_ads_after_which_it_is_cheaper()
    {
        EnterShop();
        var box = Scenes.FindFirst<PremiumPackTwoCard>()!;
        Assert.True(box.noAdsTransform.Active);
        AssertGives(box.price, box.givenMoneyText, box.givenDiamondText, box.givenTicketText);
        Assert.True(AdsManager.Instance.IsAdsOff);
        Shop.Open();
        // The shop was opened again first. Now the box no longer shows the part about ads and is
        // sold under its basic product, because ads are already off.
        Assert.Equal((false, box.offerPrize.basicProductContainer), (box.noAdsTransform.Active, box.ProductIdContainer));
    }

    [Fact]
    public void Offers_of_the_car_wash_are_made_and_kept_there()
    {
        Enter(GenerousStore);
        AcceptProposal("potion_pack_1");
        // The pack has just been accepted, so up to 10 of the 180 may have run out while the
        // windows closed.
        Assert.InRange(Boosts.consumablePotion.LeftTime, 170, 180);
    }

    [Fact]
    public void Offers_of_the_car_wash_are_not_made_elsewhere()
    {
        Enter(GenerousStore);
        Visit(SceneType.SceneSelection);
        Proposer.ForceShowingProposal("potion_pack_2", "zone");
        // Watches for a whole second, so an offer that came some frames late would be noticed too.
        World.AssertStays(() => !Proposer.IsShowingProposal, 1);
    }

    [Fact]
    public void The_car_wash_makes_one_offer_by_itself_and_the_next_much_later()
    {
        // Up to 600 seconds may pass before the offer comes, and long frames need fewer steps for
        // them.
        Enter(frameSeconds: LongFrameSeconds);
        World.WaitUntil(() => Proposer.IsShowingProposal, 600);
        Assert.Same(Proposer.CarwashMiddlewarePopup, Proposer.ProposalPopup);
        Proposer.ProposalPopup!.CloseProposal();
        World.WaitUntil(() => !Proposer.IsShowingProposal, 2);
        World.AssertStays(() => !Proposer.IsBusy, 30);
    }

    [Fact]
    public void Whoever_lacks_tickets_has_them_before_him_in_the_shop()
    {
        Enter(GenerousStore);
        var bag = Boosts.moneybagRewarded;
        bag.ZoneRevealer.RevealZone();
        bag.OpenPopup();
        World.RunUntilWindowsRest();
        Press(bag.RewardedPopup.offerButtons.ticketButton);
        World.Run(2); // the shop opens and moves there
        // Taps a point on the screen instead of pressing the control directly, so that it only
        // works if the shop has really brought the ticket card into view.
        World.Tap(Scenes.FindFirst<TicketCard>()!.price.Button.Control.Rect.ScreenCentre);
        World.WaitUntil(() => IdleInventory.TotalTicket > 0, 10);
    }

    [Fact]
    public void The_shop_opens_at_its_head_wherever_it_was_left()
    {
        EnterShop();
        Shop.Scroll(0, 0, ShopOfferType.TicketOffers);
        // Makes sure that the shop has left its head. Otherwise the last check would hold even if
        // opening reset nothing.
        World.WaitUntil(() => Shop.content.AnchoredPosition.Y > 0, 2);
        World.RunUntilWindowsRest();
        Shop.Close();
        World.RunUntilWindowsRest();
        Shop.Open();
        Assert.Equal(0, Shop.content.AnchoredPosition.Y);
    }

    [Fact]
    public void Workers_are_offered_only_while_there_is_room_for_some()
    {
        Enter();
        string product = CarWashOffers.Of("auto_gang").MakePrize().basicProductContainer!.productId;
        // The same product is asked for before and after BuyAll, so only what that changed can
        // turn the answer from yes to no.
        Assert.True(Proposer.ProcessShowRequest(product));
        SelfRunningCarWash.BuyAll();
        Assert.False(Proposer.ProcessShowRequest(product));
    }

    [Fact]
    public void The_shop_stays_open_while_the_store_is_asked()
    {
        EnterShop();
        // The answer takes 3 seconds. After 1 second the purchase is still open, and neither the
        // button nor Escape may close the shop; once the tickets are there, Escape must close it.
        Settings.Current.Services.Store.DelaySeconds = 3;
        Press(Scenes.FindFirst<TicketCard>()!.price.Button.Control);
        World.Run(1);
        Press(Shop.closeButton);
        World.Press(Key.Escape);
        Assert.True(Shop.IsOpen);
        World.WaitUntil(() => IdleInventory.TotalTicket > 0, 10);
        World.Press(Key.Escape);
        World.WaitUntil(() => !Shop.canvasGroup.Object.Active, 1);
    }

    [Fact]
    public void The_shop_closes_with_its_button()
    {
        EnterShop();
        Press(Shop.closeButton);
        World.WaitUntil(() => !Shop.canvasGroup.Object.Active, 1);
    }

    [Fact]
    public void Whoever_leaves_with_the_shop_open_can_walk_in_town()
    {
        EnterShop();
        // Leaves without closing the shop, which must not leave a window behind that keeps the
        // player from walking.
        Visit(SceneType.SceneSelection);
        Assert.False(Ui.HasWindow);
        AssertCanWalk();
    }

    /// <summary>Owners may show a window without its usual entrance.</summary>
    [Fact]
    public void Windows_that_are_there_at_once_can_be_used_and_closed_like_others()
    {
        Enter();
        var (upgrades, offer) = (CarWashSceneController.Current.PlayerUpgradeController.playerUpgradePopup, Boosts.potionRewarded.RewardedPopup);
        // Each entry holds a window, the group that fades it and one part inside it, so that the
        // same steps can be tried on all three.
        foreach (var (popup, group, part) in new (Popup, UiGroup, SceneObject)[]
        {
            (Shop, Shop.canvasGroup, Scenes.FindFirst<TicketCard>(includesInactive: true)!.Object),
            (upgrades, upgrades.canvasGroup, upgrades.carwashUpgradeRects[0].Object),
            (offer, offer.canvasGroup, offer.popupRect.Object),
        })
        {
            popup.SetOpen();
            // Checked without a step in between, so the part must be visible, in full size and
            // opaque as soon as SetOpen returns.
            Assert.Equal((true, 1, 1), (part.IsActiveInScene, part.LocalScale.X, group.Alpha));
            World.Press(Key.Escape);
            World.WaitUntil(() => !group.Object.IsActiveInScene, 1);
            popup.SetOpen();
            // Opened and closed with no frame between them: one step later nothing of the window
            // may be left, neither its object, its state nor its hold on the input.
            popup.SetClose();
            World.Step();
            Assert.Equal((false, false, false), (group.Object.IsActiveInScene, popup.IsOpen, Ui.HasWindow));
        }
    }

    void EnterShop()
    {
        Enter(GenerousStore);
        Shop.Open();
        World.RunUntilWindowsRest();
    }

    /// <summary>Presses a card's button, and compares what the player gets with what stands on the card.</summary>
    void AssertGives(PriceButtonParts price, UiText? money = null, UiText? diamonds = null, UiText? tickets = null, int cost = 0)
    {
        // Has to be read before the press, as Wallet shows the current amounts.
        var before = Wallet;
        Press(price.Button.Control);
        World.RunUntilPaid();
        // Currencies without a text count as 0 and must stay unchanged. With 50 diamonds, no
        // diamond text and a cost of 50, exactly 0 must remain.
        Assert.Equal((before.Money + Read(money), before.Diamonds + Read(diamonds) - cost, before.Tickets + Read(tickets)), Wallet);

        // Int.Parse takes digits only, without separators for thousands, so a card that showed
        // 1,000 would throw here and not be misread.
        static int Read(UiText? text) => text ? int.Parse(text.Text, CultureInfo.InvariantCulture) : 0;
    }
}
