/*
 * Runs the whole game to see how long reward offers stay, how they are paid and where they turn
 * up. The tests reach an offer through the static Offers property, which reads the laundry's
 * manager anew at each use, so the game must have been started first. The ride test hands its
 * reward to IapController instead, and the last test asks RoomSpawnPoint for a place directly.
 */
namespace Quenvar.Tests;

/// <summary>Offers that come and go near the player, in the laundry.</summary>
public sealed class RewardOfferTests : GameRun
{
    static RewardOfferManager Offers => LaundryManager.Instance.rewardOfferManager!;

    [Fact]
    public void An_offer_stays_for_as_long_as_it_is_being_read()
    {
        StartAndWalk();
        AdsManager.isSkippingRewardedAd = true;
        LaundryLesson.End();
        var bag = Offers._rewardOffers[RewardOfferType.MoneyBag];
        World.WaitUntil(() => bag.content.IsActiveInScene, 300);
        bag.rewardPopupZone.popup.Show();
        // The popup is left open for five seconds beyond rewardOfferHideTime, so an offer that
        // went away while it was being read would be noticed.
        World.AssertStays(() => bag.content.IsActiveInScene, LaundryRemoteConfig.Current.rewardOfferHideTime + 5);
    }

    [Fact]
    public void Whoever_pays_with_tickets_need_not_wait_for_an_ad()
    {
        StartInLaundry();
        LaundryRemoteConfig.Current.ticketUsingState = TicketUsingState.Forced;
        IdleInventory.EarnMoney(9, Currencies.Ticket);
        // From here no new ad can be had, and the one at hand is used up below, so only the nine
        // tickets can pay.
        Settings.Current.Services.Ads.Failing = true;
        AdsManager.Instance.DisplayRewardedAd(_ => { });
        World.Run(7); // that was the last one
        var bag = Offers._rewardOffers[RewardOfferType.MoneyBag];
        bag.Show(true);
        bag.rewardPopupZone.popup.Show();
        World.RunUntilWindowsRest();
        Press(bag.rewardPopupZone.rewardButton);
        World.RunUntilPaid();
        Assert.InRange(IdleInventory.TotalMoney, 1, int.MaxValue);
    }

    [Theory]
    [InlineData(RewardType.Hoverboard, RewardOfferType.Hoverboard)]
    [InlineData(RewardType.Broom, RewardOfferType.Broom)]
    [InlineData(RewardType.FlyingCarpet, RewardOfferType.FlyingCarpet)]
    public void A_ride_that_is_given_as_a_reward_is_the_promised_one_and_lasts_its_minutes(RewardType reward, RewardOfferType ride)
    {
        StartInLaundry();
        var rider = GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);
        IapController.Instance.ClaimReward(new() { RewardType = reward, Value = 2 }, default);
        // Value counts minutes: with 2 the ride must hold for 119 seconds and be over by about
        // 124.
        World.AssertStays(() => rider.currentRideable == rider.characterRideableSystem!.rideables[ride], 2 * 60 - 1);
        World.WaitUntil(() => !rider.IsOnRideable, 5);
    }

    /// <summary>Also not if he stands before it, where its sign would notice him.</summary>
    [Theory, InlineData(0), InlineData(2)]
    public void No_offer_comes_where_the_player_stands(float distanceToFront)
    {
        StartInLaundry();
        var places = Offers.roomSpawnPoint.GetPoints(RoomType.Laundry).ToList();
        // 0 puts him on the first place and 2 puts him two units before it, towards negative Z;
        // either must rule that place out.
        GameManager.Instance.playerMovement.Position = places[0].marker.Position - Vector3.UnitZ * distanceToFront;
        Assert.NotSame(places[0], RoomSpawnPoint.GetClosestAvailablePointFor(GameManager.Instance.playerMovement.Object, places));
    }
}
