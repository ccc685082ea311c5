namespace Quenvar.Tests;

/// <summary>A visit to the car wash with what helps there for a while.</summary>
public abstract class BoostRun : CarWashRun
{
    protected static PotionRewarded Potion => Boosts.potionRewarded;

    protected static DoubleIncomeRewarded Tips => Boosts.doubleIncomeRewarded;

    protected static DroneRewarded Drone => Boosts.droneRewarded;

    protected static MoneybagRewarded MoneyBag => Boosts.moneybagRewarded;

    /// <summary>Lets a boost appear, and opens its offer.</summary>
    protected void Open(CarwashRewarded boost)
    {
        boost.ZoneRevealer.RevealZone();
        Assert.True(boost.IsZoneActive);
        boost.OpenPopup();
        World.RunUntilWindowsRest();
    }

    /// <summary>Lets a boost appear, and pays for it.</summary>
    protected void Take(CarwashRewarded boost)
    {
        IdleInventory.EarnMoney(1, Currencies.Ticket);
        Open(boost);
        Press(boost.RewardedPopup.offerButtons.ticketButton);
    }

    /// <summary>Waits for the end of a boost, which comes soon.</summary>
    protected void End(TimedBoost boost)
    {
        Assert.True(boost.IsEffectActive);
        boost.countdown.SecondsLeft = 2;
        World.WaitUntil(() => !boost.IsEffectActive, 3);
    }
}
