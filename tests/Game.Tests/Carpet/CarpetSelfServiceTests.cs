/*
 * Lets customers wash their own carpets and watches the queue, the first machine and the money
 * that gathers there. The constructor unlocks the self-service room, and from then on customers
 * come by themselves while the world runs. Amounts are compared through Price and CountMoney, so
 * the tests follow the remote configuration.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

/// <summary>The machines of the carpet shop that customers use by themselves.</summary>
public sealed class CarpetSelfServiceTests : CarpetRun
{
    public CarpetSelfServiceTests()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarpetSelfService);
    }

    static SelfCarpetMachine Machine => FindBuilding<SelfCarpetMachine>(Buildings.CarpetSelfMachine1);

    static SelfCustomerRoad Line => SelfCustomerController.Instance.selfCustomerRoad;

    /// <summary>
    /// What one wash brings: 5 pieces of money worth 10 each would make 50.
    /// </summary>
    static int Price => LaundryRemoteConfig.Current.moneyCountPerSelfCarpet * LaundryRemoteConfig.Current.moneyValueInSelfCarpetMachines;

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_washes_his_carpet_himself_pays_for_it(bool isNextDay)
    {
        // After a restart nothing is unlocked again here, so the room and its machine must come
        // back from the save.
        if (isNextDay)
        {
            Restart();
            Arrive();
        }
        World.WaitUntil(() => Machine.currencyStorage.totalMoneyInside == Price, 60);
    }

    [Fact]
    public void Customers_only_queue_for_machines_that_were_bought()
    {
        World.WaitUntil(() => Line.IsFull, 60);
        Assert.All(Scenes.FindAll<CarpetSelfCustomerBrain>(), static customer => Assert.True(customer.Dot!.isAvailable));
    }

    [Fact]
    public void Whoever_waits_goes_to_a_machine_as_soon_as_it_is_bought()
    {
        // The first machine must be busy and the line full, so that somebody is waiting who can go
        // nowhere else.
        World.WaitUntil(() => Line.IsFull && Machine.hasCarpet, 60);
        CurrentScene.Unlock(Buildings.CarpetSelfMachine2);
        var machine = FindBuilding<SelfCarpetMachine>(Buildings.CarpetSelfMachine2);
        // No time passes after the unlock, so the customer must be assigned during it.
        Assert.Contains(Scenes.FindAll<CarpetSelfCustomerBrain>(), customer => customer.Dot!.machine == machine);
    }

    [Fact]
    public void Whoever_goes_makes_room_for_another_customer()
    {
        World.WaitUntil(() => Line.IsFull, 60);
        int money = Machine.currencyStorage.totalMoneyInside;
        // Two more payments mean that at least two customers have been served since the line was
        // full; it must then fill again.
        World.WaitUntil(() => Machine.currencyStorage.totalMoneyInside >= money + 2 * Price, 90);
        World.WaitUntil(() => Line.IsFull, 10);
    }

    [Fact]
    public void Nobody_pays_again_when_the_player_leaves()
    {
        World.WaitUntil(() => Machine.currencyStorage.totalMoneyInside == Price, 60);
        LeaveAndReturn();
        World.RunUntilPaid();
        Assert.Equal(Price, CountMoney());
    }

    [Fact]
    public void A_better_machine_is_faster()
    {
        World.WaitUntil(() => Machine.hasCarpet, 40);
        float speed = Machine.cleaner.SpeedScale;
        // Earned beforehand so that the upgrade can be paid for.
        IdleInventory.EarnMoney(100_000, Currencies.CarpetMoney);
        Machine.UpgradeLevel();
        Assert.InRange(Machine.cleaner.SpeedScale, speed * 1.1f, speed * 5);
    }

    [Fact]
    public void Whoever_still_waits_for_his_carpet_when_the_player_leaves_pays_too()
    {
        World.WaitUntil(() => Machine.carpetSelfCustomerBrain, 40);
        // Counted while a customer is still at the machine, so his payment is exactly the
        // difference expected below.
        int before = CountMoney();
        LeaveAndReturn();
        World.RunUntilPaid();
        Assert.Equal(before + Price, CountMoney());
    }

    /// <summary>
    /// Money may lie at the machine or already be in the wallet; the sum stays the same when it is
    /// collected.
    /// </summary>
    static int CountMoney() => Machine.currencyStorage.totalMoneyInside + IdleInventory.TotalCarpetMoney;

}
