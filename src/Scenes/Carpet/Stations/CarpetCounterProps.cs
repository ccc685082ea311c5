/*
 * Builds the two counters and the money piles that go with the shop. At the checkout carpets pass
 * from the customers' side to the hall, with a separate pile for each kind; at the pick-up counter
 * they pass from the hall to the customers, all kinds together. Both go through AddCounter, which
 * makes the building, blocks its ground and hands the slots to a callback that adds storages and
 * connects their events to the building.
 */
using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;
using static Quenvar.SceneBuilders.CarpetPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the counters where carpets and money change hands.</summary>
static class CarpetCounterProps
{
    const float StaffReach = 1.7f, CustomerReach = 1.7f, ZoneWidth = 1.8f, ZoneDepth = 1.1f;

    /// <summary>How far behind its mark serving counts: there stops who pushes a machine.</summary>
    const float MachineReach = 0.6f;

    /// <summary>Where the player stands to serve, seen from a counter.</summary>
    static readonly Vector3 ServingPlace = new(0, 0, -CarpetCounterBuilder.Depth / 2 - 0.8f);

    static readonly Vector3 CashierPlace = new(1.3f, 0, -1.15f);

    /// <summary>The ground on either side of a counter, the hall's and the customers', seen from the counter, which faces the customers.</summary>
    static readonly (Vector3 Middle, Vector2 Size) HallSide =
        (new(0, 0, -CarpetCounterBuilder.Depth / 2 - StaffReach / 2), new(CarpetCounterBuilder.Width - 1, StaffReach)),
        CustomersSide = (new(0, 0, CarpetCounterBuilder.Depth / 2 + CustomerReach / 2), new(CarpetCounterBuilder.Width, CustomerReach));

    public static CarpetCheckout AddCheckout(SceneObject shop) =>
        AddCounter<CarpetCheckout>(shop, Buildings.CarpetCheckout, CheckOutPlace, (checkout, counter, slots) =>
        {
            // The array makes sure each pile is built once; a lazy sequence would build them again
            // in the loop below. Enum values come sorted by number, so the four indexes that
            // follow depend on the order Normal, Vip, Bug, Repair.
            var piles = Enum.GetValues<CarpetCustomerType>().Select(kind => AddPile(counter, slots[(int)kind], kind)).ToArray();
            checkout.checkOutInputStorage = piles[0];
            checkout.checkOutVipInputStorage = piles[1];
            checkout.checkOutBugInputStorage = piles[2];
            checkout.checkOutRepairInputStorage = piles[3];
            // The checkout hears of a carpet when it is taken from the hall's side, not when a
            // customer puts it down.
            foreach (var pile in piles) pile.checkOutOutputStorage.onTakeItem.Add(checkout.OnItemRemoved);
            checkout.scalerZone = AddServingZone(counter);
            checkout.progressUI = ProgressBarProps.AddBar(counter, new(0, 2, 0), Style.Green);
            // The cashier stays switched off until something activates it. The confetti hangs on
            // the counter and not on the cashier, so it does not depend on that.
            checkout.cashier = Scenes.CreateInactive("Cashier", counter, cashier =>
            {
                cashier.LocalPosition = CashierPlace;
                Figure.BuildBelow(cashier, Townspeople.Cashier);
            });
            checkout.cashierPopFx = counter.AddEmpty("Confetti", CashierPlace + Vector3.UnitY)
                .Add<ParticleEmitter>(burst => burst.Look = ParticleLooks.Gleam);
        });

    public static CarpetPickUp AddPickUp(SceneObject shop) =>
        AddCounter<CarpetPickUp>(shop, Buildings.CarpetPickUp, PickUpPlace, (pickUp, counter, slots) =>
        {
            // The sides are swapped compared with the checkout: filled from the hall, emptied
            // towards the customers. The first clean carpet only serves to set up the storages,
            // and the loop below then lets them hold every kind.
            var (input, output) = HandoverProps.Add(
                counter, slots, Currencies.CleanCarpets[0], Buildings.CarpetPickUp.inputCapacity, HallSide, CustomersSide);
            foreach (var storage in new Storage[] { input, output })
            {
                storage.currencies = [.. Currencies.CleanCarpets];
                storage.offset = CarpetRoll.RollHeight;
                storage.overrideQuitSave = true;
                storage.RefuseCustomers();
            }
            // Keeps the workers away: the staff's list of storages to take from leaves out cash
            // desks, so they do not carry finished carpets back into the hall.
            output.isCashDesk = true;
            input.onAddItem.Add(pickUp.OnItemAdded);
            output.onTakeItem.Add(pickUp.OnTakeItem);
            pickUp.checkOutInputStorage = input;
            // Only the sign is added here, without the trigger and the scaling zone that the
            // checkout has.
            AddMark(counter.AddEmpty("Serving zone", ServingPlace));
            pickUp.currencyStorage = StorageProps.AddMoneyPile<CurrencyStorage>(
                shop.AddEmpty("Earnings", EarningsPlace), Currencies.CarpetMoney, setFields: pile => pile.useCustomValue = true);
            pickUp.moneyJumpStartPos = counter.AddEmpty("Drawer", new(1.3f, 1, 0));
        });

    /// <summary>Adds the money that lies there at first: the price of the first station.</summary>
    public static StartingMoney AddStartingMoney(SceneObject shop, CarpetArea firstStation) =>
        StorageProps.AddMoneyPile<StartingMoney>(shop.AddEmpty("First money", FirstMoneyPlace), Currencies.CarpetMoney,
            setFields: pile => pile.openingObjectToCollect = firstStation);

    /// <summary>
    /// Turns the building by 180 degrees, so that its positive z faces the customers. The slots
    /// given to the callback come from the counter's model, whose form depends on whether the item
    /// is the pick-up counter.
    /// </summary>
    static T AddCounter<T>(SceneObject shop, BuildingItem item, Vector3 place, Action<T, SceneObject, List<SceneObject>> build)
        where T : Building, new() =>
        BuildingProps.Add<T>(item, place, 180, (building, content) =>
        {
            content.BlockGround(CarpetCounterBuilder.Width, CarpetCounterBuilder.Depth);
            build(building, content, CarpetCounterBuilder.Build(content, isPickUp: item == Buildings.CarpetPickUp));
        }, parent: shop);

    /// <summary>Adds a pile for carpets of one kind only, which people of the shop take away.</summary>
    static CheckOutInputStorage AddPile(SceneObject counter, SceneObject slot, CarpetCustomerType kind)
    {
        // Customers put carpets down on their side and the hall's people take them from the other.
        var (input, output) = HandoverProps.Add(
            counter, [slot], Currencies.DirtyCarpets[(int)kind], Buildings.CarpetCheckout.inputCapacity, CustomersSide, HallSide);
        foreach (var storage in new Storage[] { input, output })
        {
            storage.offset = CarpetRoll.RollHeight;
            storage.overrideQuitSave = true;
            storage.RefuseCustomers();
        }
        // Set after the loop, and as a whole new list, so the player ends up as the only type in
        // it. The staff's search relies on this entry to pass over these piles.
        input.unAcceptableCharacterTypes = [CharacterType.Player];
        output.bypassUserCapacity = kind is CarpetCustomerType.Bug or CarpetCustomerType.Repair;
        return input;
    }

    /// <summary>Adds a mark on the floor that shows where one stands, and what with. It is read from the customers' side.</summary>
    static SceneObject AddMark(SceneObject host) =>
        ZoneSignBuilder.Build(host.AddEmpty("Mark", default, new(0, 180, 0)), ZoneWidth, ZoneDepth, Icons.Carpet).Plate.Object;

    static ScalerZone AddServingZone(SceneObject counter)
    {
        var host = counter.AddEmpty("Serving zone", ServingPlace);
        var model = AddMark(host);
        // Makes the trigger 1.7 deep instead of 1.1 and moves its middle back by 0.3. It then runs
        // from -1.15 to 0.55: the edge at the counter stays in line with the mark, and all the
        // extra depth lies behind it.
        ZoneProps.AddTrigger(host, ZoneWidth, ZoneDepth + MachineReach).Centre -= new Vector3(0, 0, MachineReach / 2);
        return host.Add<ScalerZone>(zone =>
        {
            // The zone gets the sign as its model and not the host, so growing to 1.12 leaves the
            // trigger's size alone.
            zone.model = model;
            zone.activatedScale = new(1.12f);
            zone.deActivatedScale = Vector3.One;
        });
    }
}
