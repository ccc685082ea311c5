/*
 * Tests the workers who bring dirty carpets from the counter to free stations, and clean ones to
 * the pick-up counter. The constructor enters the shop, and HireCarrier buys a level of
 * WorkerCount. To save time, AddDirtyCarpet puts a carpet straight on the counter of its kind, and
 * OnCleaningFinished ends the cleaning at once. The tests then watch the stations, the counters
 * and the carriers' hands.
 */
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
        // The cashier takes the customers' carpets, so the player need not stand at the counter.
        Checkout.OnCashierBought(popFx: false);
        HireCarrier();
        World.WaitUntil(() => station.hasCarpet, 60);
    }

    [Fact]
    public void A_carrier_with_different_carpets_brings_each_where_it_belongs()
    {
        var hands = HireCarrier().IdleStack;
        // Beyond his capacity he gets a dirty and a clean carpet at once, which belong in
        // different places.
        foreach (var piece in new[] { Pieces.DirtyCarpets[0], Pieces.CleanCarpets[0] })
            hands.AddOneItem(Pool.Take(piece, hands.Object), isAnimated: false, beyondCapacity: true);
        // No station is open yet, so he must deliver the clean carpet although the dirty one has
        // nowhere to go.
        World.WaitUntil(() => PickUp.checkOutInputStorage.items.Count == 1, 20);
        var station = OpenStation();
        World.WaitUntil(() => station.hasCarpet && !hands.IsHolding, 30);
    }

    [Fact]
    public void A_lone_carrier_clears_the_station_that_the_player_has_served_first()
    {
        var station = OpenStation();
        var hands = HireCarrier().IdleStack;
        AddDirtyCarpet(CarpetCustomerType.Normal);
        World.WaitUntil(() => hands.IsHolding, 20);
        // The only station is now taken while the only carrier has his hands full. Unless he can
        // free them, nobody would ever clear the station.
        station.inputStorage.AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[0], station.Object));
        World.WaitUntil(() => station.hasCarpet, 5);
        station.OnCleaningFinished();
        World.WaitUntil(() => PickUp.checkOutInputStorage.items.Count == 1, 20);
    }

    [Theory, InlineData(CarpetCustomerType.Normal), InlineData(CarpetCustomerType.Vip)]
    public void A_strong_carrier_takes_no_more_carpets_than_there_are_free_stations_for_them(CarpetCustomerType kind)
    {
        var precious = OpenPreciousStation();
        var station = kind == CarpetCustomerType.Vip ? precious : FindBuilding<CarpetArea>(Buildings.CarpetArea1);
        // The station for precious carpets opens with one in it. That one has to be cleaned and
        // carried off first, so that both stations are free.
        precious.OnCleaningFinished();
        var hands = HireCarrier().IdleStack;
        Upgrade(CarpetUpgradeType.WorkerCapacity);
        World.WaitUntil(() => PickUp.checkOutInputStorage.items.Count == 1, 20);
        for (int i = 0; i < 2; i++) AddDirtyCarpet(kind);
        World.WaitUntil(() => station.hasCarpet, 20);
        // Of two carpets one is in the only station of its kind, so the other must wait on the
        // counter and not in his hands, though he could carry both.
        World.AssertStays(() => Checkout.StorageOf(kind).items.Count == 1 && !hands.IsHolding, 3);
    }

    [Fact]
    public void Carriers_keep_a_station_going_however_many_carpets_wait()
    {
        var station = OpenStation();
        for (int i = 0; i < 2; i++) HireCarrier();
        // Two more than the six rounds use up, so there are dirty carpets waiting to the end. If
        // both carriers held one, nobody could take the clean carpet away and the station would
        // stand still.
        for (int i = 0; i < 8; i++) AddDirtyCarpet(CarpetCustomerType.Normal);
        for (int i = 0; i < 6; i++)
        {
            World.WaitUntil(() => station.hasCarpet, 20);
            station.OnCleaningFinished();
        }
    }

    [Fact]
    public void Carriers_without_work_sleep_at_places_of_their_own()
    {
        for (int i = 0; i < 2; i++) HireCarrier();
        World.WaitUntil(AreAsleep, 5);
        Assert.Distinct(Carriers.Select(static carrier => carrier.waitingPoint));
        AddDirtyCarpet(CarpetCustomerType.Normal);
        World.AssertStays(AreAsleep, 2); // there is no station yet
        OpenStation();
        // They are still asleep just after the station opens, so the test waits for one at work
        // before it waits for sleep again.
        World.WaitUntil(() => Carriers.Exists(static carrier => carrier.IdleStack.IsHolding && !carrier.sleepingFx.Active), 20);
        World.WaitUntil(AreAsleep, 20);
    }

    [Fact]
    public void One_carrier_takes_a_clean_carpet_away_while_another_one_brings_the_next()
    {
        var station = OpenPreciousStation();
        int cleanCount = 0;
        // Counts arrivals and not what lies there, since a carpet may leave the counter again
        // before the check.
        PickUp.checkOutInputStorage.onAddItem.Add(_ => cleanCount++);
        for (int i = 0; i < 2; i++) HireCarrier();
        station.OnCleaningFinished();
        AddDirtyCarpet(CarpetCustomerType.Vip);
        World.WaitUntil(() => station.hasCarpet && Carriers.TrueForAll(static carrier => !carrier.IdleStack.IsHolding), 30);
        Assert.Equal(1, cleanCount);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Carriers_are_as_fast_and_strong_as_they_were_trained(bool isNextDay)
    {
        OpenAllStations();
        HireCarrier();
        Upgrade(CarpetUpgradeType.WorkerCapacity, CarpetUpgradeType.WorkerSpeed);
        if (isNextDay)
        {
            // The training must survive a restart, and the one carrier must come back with it.
            Restart();
            Arrive();
        }
        var carrier = Assert.Single(Carriers);
        // One level was bought, so the value at index 1 applies.
        Assert.Equal(CarpetUpgrades.ConfigurationOf(CarpetUpgradeType.WorkerSpeed)!.Value.valuesPerLevel[1], carrier.Agent.Speed);
        // Three carpets for three stations, so only his capacity can hold him to two.
        for (int i = 0; i < 3; i++) AddDirtyCarpet(CarpetCustomerType.Normal);
        World.WaitUntil(() => carrier.IdleStack.allResItems.Count == 2, 20);
        World.AssertStays(() => carrier.IdleStack.allResItems.Count <= 2, 2);
    }

    [Fact]
    public void A_boost_makes_carriers_faster_and_lets_them_take_one_more()
    {
        OpenAllStations();
        var carrier = HireCarrier();
        float speed = carrier.Agent.Speed;
        for (int i = 0; i < 3; i++) AddDirtyCarpet(CarpetCustomerType.Normal);
        WorkerBoostHandler.OnBoostBought();
        Assert.True(carrier.Agent.Speed > speed);
        // An untrained carrier takes one carpet, so two show the boost.
        World.WaitUntil(() => carrier.IdleStack.allResItems.Count == 2, 20);
    }

    /// <summary>
    /// Needs both the effect and a place near his own waiting point. It is also true if there are
    /// no carriers, so they must be hired first.
    /// </summary>
    static bool AreAsleep() => Carriers.TrueForAll(static carrier =>
        carrier.sleepingFx.Active && Vector3.Distance(carrier.Position, carrier.waitingPoint.Position) < 0.6f);

    static void OpenAllStations() => CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.CarpetArea2, Buildings.CarpetArea3);

    /// <summary>Opens the station for precious carpets and waits for the first one, which comes with it.</summary>
    CarpetArea OpenPreciousStation()
    {
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        var station = FindBuilding<CarpetArea>(Buildings.VipArea);
        World.WaitUntil(() => station.hasCarpet, 10);
        return station;
    }

    /// <summary>
    /// Gives back the last carrier found, which is certainly the new one only while he is alone.
    /// Tests with two of them ignore the result.
    /// </summary>
    static CarpetWorkerBrain HireCarrier()
    {
        Upgrade(CarpetUpgradeType.WorkerCount);
        return Carriers[^1];
    }

    /// <summary>
    /// The number of the kind is the index of its carpet, so the enum and the list must keep the
    /// same order.
    /// </summary>
    static void AddDirtyCarpet(CarpetCustomerType kind) => Checkout.StorageOf(kind).AddItemInstantly(Pool.Take(Pieces.DirtyCarpets[(int)kind]));
}
