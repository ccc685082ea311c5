/*
 * Makes the store fail, defer, hang or lag and checks that the shop neither stays locked nor loses
 * what was sold. Its behaviour is set through the settings, partly at the start and partly once
 * the shop is open. Times build on TooLongSeconds: 11 seconds outlast the shop's wait, while
 * StartWithSlowStore lets the store answer after 15. Other tests restart the game to follow
 * purchases that the store or the game has kept for later.
 */
using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

/// <summary>The shop when the store behind it is slow, broken or remembers more than the game.</summary>
public sealed class StoreTests : ShopRun
{
    /// <summary>Just longer than the shop waits for the store.</summary>
    const float TooLongSeconds = 11;

    [Theory]
    [InlineData("""{ "services": { "store": { "answers": ["failed"] } } }""", false)]
    [InlineData("""{ "services": { "store": { "answers": ["deferred"] } } }""", false)]
    [InlineData("""{ "services": { "store": { "present": false } } }""", false)]
    [InlineData(PlainSettings, true)]
    public void A_store_that_sells_nothing_leaves_nothing_locked(string settings, bool hangs)
    {
        Start(settings);
        // The error must be announced before the steps that may raise it; the other settings
        // announce none.
        if (settings.Contains("present")) World.ExpectError("The service is not there.");
        OpenShop();
        Settings.Current.Services.Store.Hanging = hangs;
        // The answer would be a sale, but a hanging store does not deliver it, so the shop has to
        // end its wait by itself.
        if (hangs) Settings.Current.Services.Store.Answers.Add("done");
        var card = FindCard("ticket_1");
        Buy(card);
        World.Run(TooLongSeconds);
        // ticket_1 was asked for, yet the lock is read from diamond_1: the wait for one card must
        // not leave another one locked.
        Assert.Equal((false, false, 0), (Shop.closeLock, FindCard("diamond_1").buttonLock, IdleInventory.TotalTicket));
        Shop.Close();
        World.WaitUntil(() => CanWalk, 5);
        Assert.False(Shop.panelFader.panel.Active);
    }

    [Fact]
    public void What_a_slow_store_sells_is_given_although_nobody_waits_any_more()
    {
        StartWithSlowStore();
        Buy(FindCard("premium_pack_2"));
        World.Run(TooLongSeconds);
        Shop.Close();
        // The store answers 15 seconds after the purchase and 11 are over, so about 4 remain and 7
        // leave room. Tickets and freedom from ads must both arrive with the shop closed.
        World.WaitUntil(() => IdleInventory.TotalTicket == 2 && AdsManager.Instance.IsAdsOff, 7);
    }

    [Fact]
    public void The_shop_stays_open_and_shows_for_how_long_it_waits_for_the_store()
    {
        StartWithSlowStore();
        var card = FindCard("premium_pack_2");
        Buy(card);
        // This attempt to close is refused while the shop waits; the one after 11 seconds gets
        // through, although the store still needs about 4 more.
        CloseShop();
        Assert.Equal((true, true), (IsShopOpen, card.activityIndicator.Active));
        World.Run(TooLongSeconds);
        Assert.False(card.activityIndicator.Active);
        CloseShop();
        Assert.False(IsShopOpen);
    }

    [Fact]
    public void While_the_store_is_asked_for_something_nothing_else_is_sold()
    {
        StartWithSlowStore();
        IdleInventory.EarnMoney(10, Currencies.Diamond);
        Buy(FindCard("premium_pack_2"));
        // The ten diamonds would pay for it, so only the pending purchase stands in the way.
        Buy(FindCard("money_1"));
        World.RunUntilPaid();
        Assert.Equal((0, 10, 0), Purse);
    }

    /// <summary>The store remembers it also where the answer came too late, or the game died before it was saved.</summary>
    [Fact]
    public void What_the_store_remembers_as_sold_is_given_at_the_next_start()
    {
        Start();
        WaitForGame();
        var prizes = GameManager.Instance.offerPrizeSettings;
        // Written as if the store had sold these in an earlier run, to be read at the restart. The
        // barbie_pack is taken as its noAds product, which is why ads must be off below.
        SaveStore.SaveSafely("store_owned", "store_owned", new List<string>
        {
            prizes.Of("nc_adopt_me").basicProductContainer!.productId, prizes.Of("fairy_pack").basicProductContainer!.productId,
            prizes.Of("barbie_pack").noAdsProductContainer!.productId, IAPProducts.WorkerBoost,
        });
        Restart();
        WaitForGame();
        var wardrobe = InventoryController.Instance.wearingData;
        Assert.All([Pets.Stray.Id, "Fairy", "Barbie"], item => Assert.True(wardrobe.HasBought(item), item));
        Assert.Equal((true, true), (WorkerBoostHandler.IsWorkerBoostBought, AdsManager.Instance.IsAdsOff));
    }

    /// <summary>Such as what the car wash sells, while the player is elsewhere.</summary>
    [Fact]
    public void What_cannot_be_given_yet_waits_over_a_restart_and_is_given_once()
    {
        Start();
        WaitForGame();
        // The restart that follows makes sure the product comes from the saves and not from
        // memory.
        IapController.Instance.KeepLatePurchase("drone");
        Restart();
        WaitForGame();
        List<string> given = [];
        // False refuses the product, which must then stay for a later visit.
        IapController.Instance.TakeLatePurchases(_ => false); // not here either
        // The first visit accepts the drone with true, which ends its wait; the second must find
        // nothing, so the list holds it once.
        for (int visit = 0; visit < 2; visit++)
            IapController.Instance.TakeLatePurchases(product =>
            {
                given.Add(product);
                return true;
            });
        Assert.Equal(["drone"], given);
    }

    void StartWithSlowStore()
    {
        Start(GenerousStore);
        OpenShop();
        // 11 + 4 = 15 seconds, set once the shop is open, so that the delay bears on the purchase
        // and not on the opening.
        Settings.Current.Services.Store.DelaySeconds = TooLongSeconds + 4;
    }
}
