/*
 * Tests the customers who hand in a dirty carpet, sit down until a clean one of their kind is
 * ready, and take it home. The constructor enters the shop, customers come through StartSpawning
 * or an unlocked building, and OnCashierBought has the queue served without the player. HandOut
 * puts a clean carpet on the pick-up counter, which calls a seated customer. Figures are used
 * again: one who has gone home turns inactive and later returns as somebody else, so some tests
 * keep hold of a brain to follow it from one visit to the next.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

/// <summary>Customers of the carpet shop, from the street to a chair, and home with a clean carpet.</summary>
public sealed class CarpetCustomerTests : CarpetRun
{
    static readonly int SittingFlag = NameHash.Of("IsSitting");

    /// <summary>
    /// One station for each kind of customer, so that all four kinds come.
    /// </summary>
    static readonly BuildingItem[] AllStations = [Buildings.CarpetArea1, Buildings.VipArea, Buildings.BugRoom, Buildings.RepairRoom];

    public CarpetCustomerTests() => Enter();

    static List<CarpetCustomerBrain> Customers => Scenes.FindAll<CarpetCustomerBrain>();

    static List<CarpetCustomerBrain> Seated => Customers.FindAll(IsSitting);

    [Fact]
    public void A_customer_comes_with_a_dirty_carpet_and_sits_down_without_it()
    {
        CarpetCustomerController.Instance.StartSpawning();
        World.WaitUntil(() => Customers.Count > 0, 5);
        var customer = Customers[0];
        // Checked before the cashier is there, who would take the carpet from him.
        AssertComesWithDirtyCarpet(customer);
        Checkout.OnCashierBought(popFx: false);
        // The model is shifted back against its own figure to rest on the chair, so the flag alone
        // does not show that he has sat down properly.
        World.WaitUntil(() => IsSitting(customer) && customer.model.LocalPosition.Z < -0.5f, 30);
        Assert.False(customer.CustomerStacker.IsHolding);
        Assert.Equal(CarpetLineDotType.ChairDot, customer.Dot!.carpetLineDotType);
    }

    [Fact]
    public void A_customer_gets_up_happy_when_his_carpet_is_clean_and_takes_it_home()
    {
        var customer = SeatCustomer();
        var chair = customer.Dot!;
        HandOut(CarpetCustomerType.Normal);
        // Checked without any wait: the call itself must end the sitting, free the chair and undo
        // the shift of the model.
        Assert.Equal((false, false, 0), (IsSitting(customer), chair.isOccupied, customer.model.LocalPosition.Z));
        Assert.Equal((false, true), (customer.sadFx.Active, customer.happyFx.Active));
        World.WaitUntil(() => customer.IsLeaving && customer.CustomerStacker.IsHolding, 20);
        World.WaitUntil(() => !customer.Object.IsActiveInScene, 20);
    }

    /// <summary>Those that he left would fill the counter up.</summary>
    [Fact]
    public void Whoever_brings_several_carpets_takes_as_many_home()
    {
        // Must be set before he comes, as he brings that many carpets with him.
        LaundryRemoteConfig.Current.carpetCustomerStackCapacity = 2;
        var customer = SeatCustomer();
        HandOut(CarpetCustomerType.Normal);
        // One of two carpets is not enough to call him, so he stays seated until the second.
        Assert.True(IsSitting(customer));
        HandOut(CarpetCustomerType.Normal);
        World.WaitUntil(() => customer.IsLeaving && customer.CustomerStacker.allResItems.Count == 2, 20);
    }

    [Fact]
    public void Whoever_goes_makes_room_for_another_customer_with_a_dirty_carpet()
    {
        var customer = SeatCustomer();
        HandOut(CarpetCustomerType.Normal);
        World.WaitUntil(() => !customer.Object.IsActiveInScene, 40);
        // The second carpet calls another customer away, and the place that he leaves is filled
        // with the figure that has become idle meanwhile.
        HandOut(CarpetCustomerType.Normal);
        World.WaitUntil(() => customer.Object.IsActiveInScene, 5); // the same figure comes as somebody else
        AssertComesWithDirtyCarpet(customer);
    }

    [Fact]
    public void As_many_customers_of_each_kind_come_as_there_are_chairs_for_them()
    {
        CurrentScene.Unlock(AllStations);
        Checkout.OnCashierBought(popFx: false);
        // The numbers are in the order of CountKinds: four normal customers, and two each for
        // precious, bug and repair carpets.
        World.WaitUntil(() => CountKinds() == (4, 2, 2, 2), 60);
        World.AssertStays(() => CountKinds() == (4, 2, 2, 2), 4);
        Assert.Distinct(Customers.Select(static customer => customer.Dot));

        static (int, int, int, int) CountKinds() => (
            CountOf(CarpetCustomerType.Normal), CountOf(CarpetCustomerType.Vip), CountOf(CarpetCustomerType.Bug), CountOf(CarpetCustomerType.Repair));

        static int CountOf(CarpetCustomerType kind) => Customers.Count(customer => customer.carpetCustomerType == kind);
    }

    [Fact]
    public void The_owner_of_a_carpet_that_came_with_its_room_sits_down_without_queueing()
    {
        CurrentScene.Unlock(AllStations);
        // Without a cashier those in the queue cannot sit down, so the three seated are the owners
        // of the carpets that came with the rooms. The normal station brings no owner.
        World.WaitUntil(() => Seated.Count == 3, 60); // without anybody at the counter
        Assert.Equal([CarpetCustomerType.Vip, CarpetCustomerType.Bug, CarpetCustomerType.Repair],
            Seated.Select(static owner => owner.carpetCustomerType).Order());
        World.AssertStays(() => Seated.Count == 3, 4);
    }

    [Fact]
    public void Whoever_came_without_a_carpet_brings_one_the_next_time()
    {
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea);
        World.WaitUntil(() => Seated.Count == 1, 60);
        var owner = Seated[0];
        HandOut(CarpetCustomerType.Vip);
        World.WaitUntil(() => !owner.Object.IsActiveInScene, 40);
        // Bought only now, so that the one who sat alone before was surely the owner without a
        // carpet.
        Checkout.OnCashierBought(popFx: false);
        World.WaitUntil(() => Seated.Exists(static customer => customer.carpetCustomerType == CarpetCustomerType.Vip), 60);
        // Sends away the one who is seated now, so that the owner's idle figure is needed again.
        HandOut(CarpetCustomerType.Vip);
        World.WaitUntil(() => owner.Object.IsActiveInScene, 5);
        Assert.True(owner.CustomerStacker.IsHolding);
    }

    [Fact]
    public void A_clean_carpet_calls_a_customer_of_its_kind()
    {
        CurrentScene.Unlock(AllStations);
        Checkout.OnCashierBought(popFx: false);
        var kinds = Enum.GetValues<CarpetCustomerType>();
        World.WaitUntil(() => Array.TrueForAll(kinds, static kind => Seated.Exists(customer => customer.carpetCustomerType == kind)), 90);
        foreach (var kind in kinds)
        {
            // Seated builds a new list at each use, so this one keeps those who sat before the
            // call. Whoever is missing afterwards has got up, and that must be exactly one of the
            // right kind.
            var seated = Seated;
            HandOut(kind);
            Assert.Equal([kind], seated.Except(Seated).Select(static called => called.carpetCustomerType));
        }
    }

    [Fact]
    public void Everybody_gets_his_carpet_though_more_are_clean_than_customers_have_room_at_the_counter()
    {
        CurrentScene.Unlock(Buildings.CarpetArea1);
        Checkout.OnCashierBought(popFx: false);
        World.WaitUntil(() => Seated.Count == 4, 60);
        // Removes six places from the third on, to leave too few for four customers at once. It
        // throws if there are fewer than eight.
        CarpetCustomerController.Instance.carpetCustomerRoad.pickUpDots.RemoveRange(2, 6);
        // Kept because Seated shrinks as they get up, which would cut the loop short and lose
        // those to be watched.
        var seated = Seated;
        for (int i = 0; i < seated.Count; i++) HandOut(CarpetCustomerType.Normal);
        // The first may be home and inactive before the last is served, so either state counts.
        World.WaitUntil(() => seated.TrueForAll(static customer => customer.IsLeaving || !customer.Object.IsActiveInScene), 60);
    }

    static bool IsSitting(CarpetCustomerBrain customer) => customer.CharacterAnimatorController!.GetAnimBool(SittingFlag);

    static void HandOut(CarpetCustomerType kind) => PickUp.checkOutInputStorage.AddItemInstantly(Pool.Take(Pieces.CleanCarpets[(int)kind]));

    static void AssertComesWithDirtyCarpet(CarpetCustomerBrain customer)
    {
        // Expects exactly one carpet of the first kind, so it suits only normal customers with a
        // capacity of one.
        Assert.Equal([Currencies.DirtyCarpets[0]], customer.CustomerStacker.allResItems.Select(static carpet => carpet.currency));
        Assert.Equal((true, false), (customer.sadFx.Active, customer.happyFx.Active));
    }

    /// <summary>
    /// Gives back whoever is first in the list once somebody sits. More customers may follow, so a
    /// test must hold on to this one.
    /// </summary>
    CarpetCustomerBrain SeatCustomer()
    {
        CarpetCustomerController.Instance.StartSpawning();
        Checkout.OnCashierBought(popFx: false);
        World.WaitUntil(() => Seated.Count > 0, 30);
        return Seated[0];
    }
}
