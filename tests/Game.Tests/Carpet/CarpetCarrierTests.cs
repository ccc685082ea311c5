using _Game.Scripts.Carpet;
using _Game.Scripts.Carpet.CarpetWorker;

namespace Quenvar.Tests;

/// <summary>Workers who carry carpets between counters and stations.</summary>
public sealed class CarpetCarrierTests : CarpetRun
{
    [Fact]
    public void A_carrier_brings_carpets_even_if_there_is_only_one_station()
    {
        Enter();
        var station = OpenStation();
        CarpetCustomerController.Instance.StartSpawning();
        FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout).OnCashierBought(popFx: false);
        CarpetUpgradeController.Instance.OnCarpetUpgraded(CarpetUpgradeType.WorkerCount, CostType.Currency);
        World.WaitUntil(() => station.hasCarpet, 60);
    }

    [Fact]
    public void A_carrier_with_different_carpets_brings_each_where_it_belongs()
    {
        Enter();
        CarpetUpgradeController.Instance.OnCarpetUpgraded(CarpetUpgradeType.WorkerCount, CostType.Currency);
        var hands = Scenes.FindFirst<CarpetWorkerBrain>()!.IdleStack;
        foreach (var piece in new[] { Pieces.DirtyCarpets[0], Pieces.CleanCarpets[0] })
            hands.AddOneItem(Pool.Take(piece, hands.Object), isAnimated: false, beyondCapacity: true);
        var counter = FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).checkOutInputStorage;
        World.WaitUntil(() => counter.items.Count == 1, 20);
        var station = OpenStation();
        World.WaitUntil(() => station.hasCarpet && !hands.IsHolding, 30);
    }

    [Fact]
    public void A_strong_carrier_takes_only_one_precious_carpet_as_there_is_one_station_for_them()
    {
        Enter();
        foreach (var type in new[] { CarpetUpgradeType.WorkerCount, CarpetUpgradeType.WorkerCapacity })
            CarpetUpgradeController.Instance.OnCarpetUpgraded(type, CostType.Currency);
        var pile = FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout).checkOutVipInputStorage;
        for (int i = 0; i < 2; i++) pile.AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[(int)CarpetCustomerType.Vip]));
        var hands = Scenes.FindFirst<CarpetWorkerBrain>()!.IdleStack;
        World.WaitUntil(() => hands.IsHolding, 20);
        World.AssertStays(() => hands.allResItems.Count == 1, 3);
    }

    [Fact]
    public void Carriers_share_the_work_and_sleep_at_places_of_their_own_when_there_is_none()
    {
        Enter();
        for (int i = 0; i < 2; i++) CarpetUpgradeController.Instance.OnCarpetUpgraded(CarpetUpgradeType.WorkerCount, CostType.Currency);
        var carriers = Scenes.FindAll<CarpetWorkerBrain>();
        World.WaitUntil(AreAsleep, 5);
        var counter = FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout);
        foreach (var kind in new[] { CarpetCustomerType.Normal, CarpetCustomerType.Vip })
            counter.StorageOf(kind).AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[(int)kind]));
        World.WaitUntil(() => carriers.TrueForAll(static carrier => carrier.IdleStack.IsHolding), 20);
        Assert.DoesNotContain(carriers, static carrier => carrier.sleepingFx.Active);
        World.WaitUntil(AreAsleep, 20); // there is no station yet
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        var station = FindBuilding<CarpetArea>(Buildings.VipArea);
        World.WaitUntil(() => FindBuilding<CarpetArea>(Buildings.CarpetArea1).hasCarpet && station.hasCarpet, 20);
        station.OnCleaningFinished(); // the first one came with it: one carrier takes it away, the other brings his own
        World.WaitUntil(() => station.hasCarpet && carriers.TrueForAll(static carrier => !carrier.IdleStack.IsHolding), 30);
        Assert.Single(FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).checkOutInputStorage.items);
        World.WaitUntil(AreAsleep, 20);

        bool AreAsleep() => carriers.TrueForAll(static carrier =>
            carrier.sleepingFx.Active && Vector3.Distance(carrier.Position, carrier.waitingPoint.Position) < 0.6f)
            && carriers.Select(static carrier => carrier.waitingPoint).Distinct().Count() == carriers.Count;
    }
}
