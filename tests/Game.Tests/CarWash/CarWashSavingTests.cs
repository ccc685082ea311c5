using _Game.Scripts.CarWashSystems.CarBarrierSystem;

namespace Quenvar.Tests;

/// <summary>What the car wash keeps while the player is elsewhere or the game is closed.</summary>
public sealed class CarWashSavingTests : CarWashRun
{
    [Fact]
    public void Visits_elsewhere_and_restarts_keep_purchases_and_uncollected_money()
    {
        BuildingItem[] bought =
            [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarRepairSection, Buildings.ToiletSection];
        Enter();
        CurrentScene.Unlock(bought);
        World.WaitUntil(() => FindMoneySpot(Buildings.CarWashingService2).Object.IsActiveInScene, 5);
        FindMoneySpot(Buildings.CarWashingService2).AddMoneyOnInstant(40);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(40, FindMoneySpot(Buildings.CarWashingService2).moneyAmount);

        IdleInventory.EarnMoney(777, Currencies.CarWashMoney);
        int money = Money;
        Restart();
        Arrive();
        Assert.All(bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(money + 40, Money); // a quit pays what lies about
        FindMoneySpot(Buildings.CarWashingService2).AddMoneyOnInstant(20);
        Visit(SceneType.SceneSelection);
        Restart();
        Arrive();
        Assert.Equal((money + 60, 0), (Money, FindMoneySpot(Buildings.CarWashingService2).moneyAmount));
        World.WaitUntil(() => Scenes.FindAll<CarBarrier>().TrueForAll(barrier => barrier.redLight.Active), 20);
    }
}
