using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

/// <summary>Customers of the carpet shop, from the street to a chair, and home with a clean carpet.</summary>
public sealed class CarpetCustomerTests : CarpetRun
{
    static readonly int SittingFlag = NameHash.Of("IsSitting");

    static CarpetCheckout Checkout => FindBuilding<CarpetCheckout>(Buildings.CarpetCheckout);

    static List<CarpetCustomerBrain> Customers => Scenes.FindAll<CarpetCustomerBrain>();

    [Fact]
    public void A_customer_sits_down_without_his_carpet_and_goes_home_happy_once_it_is_clean()
    {
        Enter();
        CarpetCustomerController.Instance.StartSpawning();
        World.WaitUntil(() => Customers.Count > 0, 5);
        var customer = Customers[0];
        Assert.Equal((true, true, false), (customer.CustomerStacker.IsHolding, customer.sadFx.Active, customer.happyFx.Active));
        Checkout.OnCashierBought(popFx: false);
        World.WaitUntil(() => IsSitting(customer) && customer.model.LocalPosition.Z < -0.5f, 30);
        Assert.False(customer.CustomerStacker.IsHolding);
        var chair = customer.Dot!;
        Assert.Equal(CarpetLineDotType.ChairDot, chair.carpetLineDotType);

        HandOut(CarpetCustomerType.Normal);
        Assert.Equal((false, false, 0), (IsSitting(customer), chair.isOccupied, customer.model.LocalPosition.Z));
        Assert.Equal((false, true), (customer.sadFx.Active, customer.happyFx.Active));
        World.WaitUntil(() => customer.IsLeaving && customer.CustomerStacker.IsHolding, 20);
        World.WaitUntil(() => !customer.Object.IsActiveInScene, 20);

        HandOut(CarpetCustomerType.Normal); // whoever goes makes room for another one
        World.WaitUntil(() => customer.Object.IsActiveInScene, 5);
        Assert.Equal([Currencies.DirtyCarpets[0]], customer.CustomerStacker.allResItems.Select(static carpet => carpet.currency));
        Assert.Equal((true, false), (customer.sadFx.Active, customer.happyFx.Active));
    }

    [Fact]
    public void Customers_of_each_kind_come_for_their_chairs_and_go_when_a_carpet_of_their_kind_is_clean()
    {
        Enter();
        CurrentScene.Unlock(Buildings.CarpetArea1, Buildings.VipArea, Buildings.BugRoom, Buildings.RepairRoom);
        int[] full = [4, 2, 2, 2];
        World.WaitUntil(() => CountKinds().SequenceEqual(full), 60);
        World.AssertStays(() => CountKinds().SequenceEqual(full), 4);
        Assert.Equal(full.Sum(), Customers.Select(static customer => customer.Dot).Distinct().Count());

        // Three rooms came with a carpet: its owner brings none and doesn't queue.
        var owners = Customers.FindAll(static customer => !customer.CustomerStacker.IsHolding);
        Assert.Equal((3, true), (owners.Count, owners.TrueForAll(IsSitting)));
        Checkout.OnCashierBought(popFx: false);
        World.WaitUntil(() =>
        {
            Assert.True(owners.TrueForAll(IsSitting));
            return Customers.TrueForAll(IsSitting);
        }, 90);
        foreach (var kind in Enum.GetValues<CarpetCustomerType>())
        {
            var seated = Customers.FindAll(IsSitting);
            HandOut(kind);
            var called = Assert.Single(seated, static customer => !IsSitting(customer));
            Assert.Equal(kind, called.carpetCustomerType);
            World.WaitUntil(() => called.IsLeaving, 20);
        }
        World.WaitUntil(() => owners.TrueForAll(static owner => !owner.Object.IsActiveInScene), 20);
        HandOut(CarpetCustomerType.Vip);
        World.WaitUntil(() => owners.Exists(static owner => owner.Object.IsActiveInScene), 5);
        Assert.True(owners.Find(static owner => owner.Object.IsActiveInScene)!.CustomerStacker.IsHolding);

        // More carpets at once than customers have room at the counter.
        CarpetCustomerController.Instance.carpetCustomerRoad.pickUpDots.RemoveRange(2, 6);
        var last = Customers.FindAll(IsSitting);
        Assert.InRange(last.Count, 3, full.Sum());
        foreach (var customer in last) HandOut(customer.carpetCustomerType);
        World.WaitUntil(() => last.TrueForAll(static customer => customer.IsLeaving || !customer.Object.IsActiveInScene), 60);

        static int[] CountKinds() =>
            [.. Enum.GetValues<CarpetCustomerType>().Select(static kind => Customers.Count(customer => customer.carpetCustomerType == kind))];
    }

    static bool IsSitting(CarpetCustomerBrain customer) => customer.CharacterAnimatorController!.GetAnimBool(SittingFlag);

    static void HandOut(CarpetCustomerType kind) =>
        FindBuilding<CarpetPickUp>(Buildings.CarpetPickUp).checkOutInputStorage.AddItemInstantly(Pool.Take(Pieces.CleanCarpets[(int)kind]));
}
