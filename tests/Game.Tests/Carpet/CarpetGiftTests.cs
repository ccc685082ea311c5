/*
 * Hands out carpet shop rewards and compares the wallet and the player's ForwardSpeed with values
 * from the remote configuration. The constructor enters the shop and notes the speed without
 * boots, which the boost tests use as their baseline. TakeGift grants an offer directly, then the
 * simulated world runs until the money or the boost has taken effect.
 */
namespace Quenvar.Tests;

/// <summary>What is given to the player in the carpet shop.</summary>
public sealed class CarpetGiftTests : CarpetRun
{
    readonly float _speed;

    public CarpetGiftTests()
    {
        // Brain is looked up through the scene, so the shop must be entered before the speed is
        // read.
        Enter();
        _speed = Brain.ForwardSpeed;
    }

    static LaundryRemoteConfig Configs => LaundryRemoteConfig.Current;

    [Fact]
    public void A_money_bag_is_paid_in_the_shops_own_money()
    {
        TakeGift(RewardOfferType.CarpetMoneyBag);
        World.RunUntilPaid();
        Assert.Equal(Configs.carpetMoneyBagEarnValue, IdleInventory.TotalCarpetMoney);
    }

    [Fact]
    public void Laundry_money_such_as_a_quest_gives_is_exchanged()
    {
        MenuManager.Instance.EarnCurrency(Brain.Object, 100);
        World.RunUntilPaid();
        // The cast drops a fraction: at a rate of 0.333, 100 would become 33.
        Assert.Equal((int)(100 * Configs.carpetMoneyExchangeRate), IdleInventory.TotalCarpetMoney);
    }

    [Fact]
    public void Boots_make_the_player_faster_until_their_time_is_over()
    {
        TakeGift(RewardOfferType.CarpetSpeedBoost);
        Assert.Equal(_speed * Configs.carpetSpeedBoostValue, Brain.ForwardSpeed);
        World.Stick = Vector2.UnitY;
        World.WaitUntil(() => GameManager.Instance.playerMovement.IsMoving, 3);
        Assert.Equal(Brain.ForwardSpeed, GameManager.Instance.playerMovement.AppliedMovementVector.Length(), 0.01f);
        World.Stick = default;
        // The walk above has used up to 3 seconds of the boost, so this check ends 4 seconds early
        // and the next line allows 5 for the rest.
        World.AssertStays(() => Brain.ForwardSpeed > _speed, Configs.carpetSpeedBoostDuration - 4);
        World.WaitUntil(() => Brain.ForwardSpeed == _speed, 5);
    }

    [Fact]
    public void Boots_are_seen_as_long_as_they_help()
    {
        TakeGift(RewardOfferType.CarpetSpeedBoost);
        Assert.True(Brain.speedBoostBoots!.Active);
        World.WaitUntil(() => Brain.ForwardSpeed == _speed, Configs.carpetSpeedBoostDuration + 1);
        Assert.False(Brain.speedBoostBoots!.Active);
    }

    [Fact]
    public void The_time_of_boots_begins_anew_with_the_next_ones()
    {
        TakeGift(RewardOfferType.CarpetSpeedBoost);
        World.Run(Configs.carpetSpeedBoostDuration / 2);
        TakeGift(RewardOfferType.CarpetSpeedBoost);
        // With a duration of 60, 30 seconds are gone and 59 more must be fast, which needs a fresh
        // start. The exact speed also rules out a factor applied twice.
        World.AssertStays(() => Brain.ForwardSpeed == _speed * Configs.carpetSpeedBoostValue, Configs.carpetSpeedBoostDuration - 1);
    }

    [Fact]
    public void Boots_stay_in_the_shop()
    {
        TakeGift(RewardOfferType.CarpetSpeedBoost);
        LeaveAndReturn();
        Assert.Equal(_speed, Brain.ForwardSpeed);
    }

    static void TakeGift(RewardOfferType gift) => Scenes.FindFirst<RewardOfferManager>(includesInactive: true)!.EarnRewardedForFree(gift);
}
