using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>What the car wash keeps while the player is elsewhere or the game is closed.</summary>
public sealed class CarWashSavingTests() : BusinessRun(SceneType.Carwash)
{
    static int Money => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarWashMoney);

    static CurrencyStorage MoneySpot =>
        Scenes.FindAll<CurrencyStorage>(includesInactive: true).Single(spot => spot.keepKey == Buildings.CarWashingService2.id);

    [Fact]
    public void Visits_elsewhere_and_restarts_keep_purchases_and_uncollected_money()
    {
        BuildingItem[] bought =
            [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarRepairSection, Buildings.ToiletSection];
        Enter();
        foreach (var item in bought) CurrentScene.Unlock(item);
        World.Run(3);
        MoneySpot.AddMoneyOnInstant(40);
        World.Run(2);
        Visit(SceneType.SceneSelection, SceneType.Carwash);
        Assert.All(bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(40, MoneySpot.moneyAmount);

        IdleInventory.EarnMoney(777, Currencies.CarWashMoney);
        int money = Money;
        World.Run(1);
        Restart();
        Arrive();
        Assert.All(bought, item => Assert.True(CurrentScene.Find(item).IsUnlocked));
        Assert.Equal(money + 40, Money); // a quit pays what lies about
        MoneySpot.AddMoneyOnInstant(20);
        Visit(SceneType.SceneSelection);
        Restart();
        Arrive();
        Assert.Equal((money + 60, 0), (Money, MoneySpot.moneyAmount));
        World.WaitUntil(() => Scenes.FindAll<CarBarrier>().TrueForAll(barrier => barrier.redLight.Active), 20);
    }
}
