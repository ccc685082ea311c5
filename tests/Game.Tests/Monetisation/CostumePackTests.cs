/*
 * Buys packs in the shop and checks what the player gets from them: costumes, pet, diamonds,
 * tickets and the end of ad breaks. BuyPack and BuyFairyPack start a game and make the purchase. A
 * costume pack is followed by a show that closes the shop, which WaitForEndOfShow sits out, while
 * the fairy pack goes on giving through its claim button as World.Now moves on. Purse lists money,
 * diamonds and tickets in that order.
 */
namespace Quenvar.Tests;

/// <summary>Packs of the shop that turn the player into somebody else.</summary>
public sealed class CostumePackTests : ShopRun
{
    /// <summary>
    /// Looked up anew at each use, so it is right even after the shop was opened again or the game
    /// restarted.
    /// </summary>
    static IAPBundleOffer Pack => (IAPBundleOffer)FindCard("barbie_and_ken_pack");

    static IAPSubscription FairyPack => (IAPSubscription)FindCard("fairy_pack");

    [Fact]
    public void A_pack_says_what_it_holds_and_costs()
    {
        Start(GenerousStore);
        OpenShop();
        // What a pack doesn't hold is hidden instead of being shown as zero.
        Assert.Equal((false, "3", false), (Pack.money.Ground.Object.Active, Pack.diamonds.Text.Text, Pack.tickets.Ground.Object.Active));
        Assert.Equal(Pack.iapProduct!.PriceString, Pack.price.Button.Text.Text);
    }

    [Fact]
    public void Whoever_buys_a_costume_pack_comes_out_of_the_shop_in_it_with_pet_and_diamonds_and_without_ad_breaks()
    {
        BuyPack();
        WaitForEndOfShow();
        Assert.Equal((SkinTypes.Ken, Pets.Disco.Id),
            (PersistManager.Instance.LastSelectedSkinType, GameManager.Instance.petController.currentPet?.id));
        Assert.Equal((0, 3, 0), Purse);
        Assert.True(AdsManager.Instance.IsAdsOff);
    }

    [Fact]
    public void A_pack_without_a_costume_gives_all_that_it_says()
    {
        Start(GenerousStore);
        OpenShop();
        Buy(FindCard("premium_pack_2"));
        World.Run(8); // until the shop has closed and all has flown to its counter
        Assert.Equal((150, 5, 2), Purse);
    }

    [Fact]
    public void Nothing_else_is_sold_while_a_pack_shows_what_it_does_but_afterwards()
    {
        BuyPack();
        World.WaitUntil(() => !CanWalk && Shop.IsTransforming, 3);
        PressCard("diamond_1"); // the shop is about to close
        WaitForEndOfShow();
        // Still the three diamonds of the pack: the press during the show has bought nothing.
        Assert.Equal(3, IdleInventory.TotalDiamond);
        OpenShop();
        Buy(FindCard("diamond_1"));
        World.RunUntilPaid();
        Assert.Equal(3 + 3, IdleInventory.TotalDiamond);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_of_the_show_keeps_what_he_has_bought()
    {
        BuyPack();
        World.WaitUntil(() => Shop.IsTransforming, 3);
        // The game is restarted without waiting for the end of the show, so the costumes and the
        // end of the ads must have been granted before it.
        World.RunUntilWindowsRest();
        Restart(GenerousStore);
        WaitForGame();
        Assert.All(["Barbie", "Ken"], item => Assert.True(Owns(item), item));
        Assert.True(AdsManager.Instance.IsAdsOff);
    }

    [Fact]
    public void A_costume_pack_is_sold_once_and_worn_the_next_day_too()
    {
        BuyPack();
        WaitForEndOfShow();
        Restart(GenerousStore);
        OpenShop();
        Assert.Equal(SkinTypes.Ken, GameManager.Instance.playerCharacter.CharacterSwitcher.ActiveSkin);
        Assert.True(Pack.ownedText.Object.Active);
        Assert.False(Pack.price.Button.Control.TryPress());
    }

    [Fact]
    public void Whoever_has_no_ad_breaks_does_not_pay_for_their_end()
    {
        Start(GenerousStore);
        OpenShop();
        Assert.True(FindCard("premium_pack_2").iapProduct!.ContainsNoAds);
        CloseShop();
        AdsManager.Instance.TurnAdsOff();
        // The shop is closed and opened again, so that the card picks its product with the ads
        // already off.
        OpenShop();
        Assert.False(FindCard("premium_pack_2").iapProduct!.ContainsNoAds);
    }

    [Fact]
    public void The_fairy_pack_gives_diamonds_and_a_ticket_with_the_purchase()
    {
        BuyFairyPack();
        Assert.Equal((0, 3, 1), Purse);
        Assert.False(FairyPack.claimButton.Control.TryPress());
        // The seconds are left out, since they run down while the fairy shows herself.
        Assert.StartsWith("23:59:", FairyPack.claimButton.Text.Text);
    }

    [Fact]
    public void The_fairy_pack_gives_the_same_again_once_a_day()
    {
        BuyFairyPack();
        World.Now = World.Now.AddDays(1);
        World.Run(1); // the card looks at the clock
        Assert.Equal("Claim", FairyPack.claimButton.Text.Text);
        Press(FairyPack.claimButton.Control);
        // The button must lock at once, before the gifts have arrived, or a second press could
        // fetch them twice.
        Assert.False(FairyPack.claimButton.Control.TryPress());
        World.RunUntilPaid();
        // Twice the first gift of (0, 3, 1).
        Assert.Equal((0, 6, 2), Purse);
    }

    [Fact]
    public void Days_on_which_nobody_fetched_the_gifts_of_the_fairy_pack_are_not_made_up_for()
    {
        BuyFairyPack();
        World.Now = World.Now.AddDays(5);
        World.Run(1); // the card looks at the clock
        Press(FairyPack.claimButton.Control);
        // Five days have passed but one claim uses them up. The button is tried again throughout a
        // second, and no try may succeed.
        World.AssertStays(() => !FairyPack.claimButton.Control.TryPress(), 1);
    }

    void BuyPack()
    {
        Start(GenerousStore);
        OpenShop();
        Buy(Pack);
    }

    void WaitForEndOfShow()
    {
        World.RunUntilWindowsRest();
        World.WaitUntil(() => CanWalk && !IsShopOpen, 16);
    }

    void BuyFairyPack()
    {
        Start(GenerousStore);
        OpenShop();
        // Before the purchase there is nothing to claim, so the button is hidden.
        Assert.False(FairyPack.claimButton.Control.Object.Active);
        Buy(FairyPack);
        World.Run(12); // the fairy shows herself
        // The show has taken the player out of the shop, and the tests go on at the card.
        OpenShop();
    }
}
