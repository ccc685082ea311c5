using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;
using _Game.Scripts.WorkerSpeedBoostSystem;

namespace Quenvar.Tests;

/// <summary>Workers who carry carpets between counters and stations.</summary>
public sealed class CarpetCarrierTests : CarpetRun
{
    public CarpetCarrierTests() => Enter();

    static List<CarpetWorkerBrain> Carriers => Scenes.FindAll<CarpetWorkerBrain>();

    [Fact]
    public void A_carrier_brings_carpets_even_if_there_is_only_one_station()
    {
        var station = OpenStation();
        CarpetCustomerController.Instance.StartSpawning();
        Checkout.OnCashierBought(popFx: false);
        HireCarrier();
        World.WaitUntil(() => station.hasCarpet, 60);
    }

    [Fact]
    public void A_carrier_with_different_carpets_brings_each_where_it_belongs()
    {
        var hands = HireCarrier().IdleStack;
        foreach (var piece in new[] { Pieces.DirtyCarpets[0], Pieces.CleanCarpets[0] })
            hands.AddOneItem(Pool.Take(piece, hands.Object), isAnimated: false, beyondCapacity: true);
        World.WaitUntil(() => PickUp.checkOutInputStorage.items.Count == 1, 20);
        var station = OpenStation();
        World.WaitUntil(() => station.hasCarpet && !hands.IsHolding, 30);
    }

    [Fact]
    public void A_strong_carrier_takes_only_one_precious_carpet_as_there_is_one_station_for_them()
    {
        var hands = HireCarrier().IdleStack;
        Upgrade(CarpetUpgradeType.WorkerCapacity);
        for (int i = 0; i < 2; i++) AddDirtyCarpet(CarpetCustomerType.Vip);
        World.WaitUntil(() => hands.IsHolding, 20);
        World.AssertStays(() => hands.allResItems.Count == 1, 3);
    }

    [Fact]
    public void Carriers_without_work_sleep_at_places_of_their_own()
    {
        for (int i = 0; i < 2; i++) HireCarrier();
        World.WaitUntil(AreAsleep, 5);
        Assert.Distinct(Carriers.Select(static carrier => carrier.waitingPoint));
        AddDirtyCarpet(CarpetCustomerType.Normal);
        AddDirtyCarpet(CarpetCustomerType.Vip);
        World.WaitUntil(() => Carriers.TrueForAll(static carrier => carrier.IdleStack.IsHolding), 20);
        Assert.DoesNotContain(Carriers, static carrier => carrier.sleepingFx.Active);
        World.WaitUntil(AreAsleep, 20); // there is no station yet
    }

    [Fact]
    public void One_carrier_takes_a_clean_carpet_away_while_another_one_brings_the_next()
    {
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        var station = FindBuilding<CarpetArea>(Buildings.VipArea);
        World.WaitUntil(() => station.hasCarpet, 10); // the first one came with it
        for (int i = 0; i < 2; i++) HireCarrier();
        station.OnCleaningFinished();
        AddDirtyCarpet(CarpetCustomerType.Vip);
        World.WaitUntil(() => station.hasCarpet && Carriers.TrueForAll(static carrier => !carrier.IdleStack.IsHolding), 30);
        Assert.Single(PickUp.checkOutInputStorage.items);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Carriers_are_as_fast_and_strong_as_they_were_trained(bool isNextDay)
    {
        HireCarrier();
        Upgrade(CarpetUpgradeType.WorkerCapacity, CarpetUpgradeType.WorkerSpeed);
        if (isNextDay)
        {
            Restart();
            Arrive();
        }
        var carrier = Assert.Single(Carriers);
        Assert.Equal(CarpetUpgrades.ConfigurationOf(CarpetUpgradeType.WorkerSpeed)!.Value.valuesPerLevel[1], carrier.Agent.Speed);
        for (int i = 0; i < 3; i++) AddDirtyCarpet(CarpetCustomerType.Normal);
        World.WaitUntil(() => carrier.IdleStack.allResItems.Count == 2, 20);
        World.AssertStays(() => carrier.IdleStack.allResItems.Count == 2, 2);
    }

    [Fact]
    public void A_boost_makes_carriers_faster_and_lets_them_take_one_more()
    {
        var carrier = HireCarrier();
        float speed = carrier.Agent.Speed;
        for (int i = 0; i < 3; i++) AddDirtyCarpet(CarpetCustomerType.Normal);
        WorkerBoostHandler.OnBoostBought();
        Assert.True(carrier.Agent.Speed > speed);
        World.WaitUntil(() => carrier.IdleStack.allResItems.Count == 2, 20);
    }

    static bool AreAsleep() => Carriers.TrueForAll(static carrier =>
        carrier.sleepingFx.Active && Vector3.Distance(carrier.Position, carrier.waitingPoint.Position) < 0.6f);

    static CarpetWorkerBrain HireCarrier()
    {
        Upgrade(CarpetUpgradeType.WorkerCount);
        return Carriers[^1];
    }

    static void AddDirtyCarpet(CarpetCustomerType kind) => Checkout.StorageOf(kind).AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[(int)kind]));
}
