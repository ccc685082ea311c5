/*
 * Runs 45 garments through a washer and a rail whose storages are too small for them, to see the
 * line jam and then clear. The constructor builds the line and runs it until it is stuck, and
 * xUnit constructs the class anew for each test, so both start from that jam. CarryOn has to be
 * called throughout, as it is what moves garments from the washer's table to the rail.
 */
using Quenvar.Art.Laundry;

namespace Quenvar.Tests;

/// <summary>Garments on their way from a washing machine over the rail to the shelf, with little room at each place.</summary>
public sealed class WashingLineTests : WorldWithWallet
{
    const int Garments = 45, ShelfCapacity = 5, TableCapacity = 3;

    readonly WashMachine _machine;
    readonly MetalBar _rail;
    readonly OutputStorage _shelf;

    public WashingLineTests()
    {
        _machine = TableMachineProps.AddWasher(Buildings.FirstWashingMachine, default);
        _rail = RailProps.Add(Buildings.Rail, new(8, 0, 0), [new(8, 0, 0), new(8, 0, 7)], []);
        _shelf = Scenes.Create("Shelf", build: made => made.Add<OutputStorage>(it => it.capacity = ShelfCapacity)).Find<OutputStorage>()!;
        _rail.isLastBar = true;
        _rail.lastStorage = _shelf;
        _machine.outputStorage.SetCapacity(TableCapacity);
        _rail.inputStorage.SetCapacity(TableCapacity);
        for (int i = 0; i < Garments; i++) _machine.inputStorage.AddItemInstantly(Pool.Take(Pieces.DirtyCloth));
        World.Run(240, CarryOn);
    }

    [Fact]
    public void A_full_shelf_stops_rail_table_and_band_without_losing_a_garment()
    {
        // The shelf and the two tables hold at most 5 + 3 + 3 = 11 garments, so at least 34 must
        // wait elsewhere in the line.
        Assert.Equal((ShelfCapacity, TableCapacity), (_shelf.items.Count, _machine.outputStorage.items.Count));
        Assert.NotEmpty(_machine.controllersOnBand);
        Assert.Equal(Garments, Scenes.FindAll<ResourceItem>().Count);
    }

    [Fact]
    public void All_garments_arrive_clean_once_there_is_room_again()
    {
        _shelf.SetCapacity(Garments);
        World.WaitUntil(() =>
        {
            // The condition also does the carrying; without it the rail would get no more garments
            // and the wait would run out.
            CarryOn();
            return _shelf.items.Count == Garments;
        }, 120, "all garments on the shelf");
        Assert.All(_shelf.items, item => Assert.Equal(LaundryRules.PieceTakenHome, item.currency));
        Assert.False(_machine.FindInChildren<WasherView>()!.IsWorking);
    }

    /// <summary>Like a worker between table and rail.</summary>
    void CarryOn()
    {
        // Room is checked before a garment is taken, because the result of TryAdd is ignored and a
        // refused garment would be left in no storage.
        if (_machine.outputStorage.items.Count > 0 && !_rail.inputStorage.isFullPotentially)
            _rail.inputStorage.TryAdd(_machine.outputStorage.TakeLastItem()!, 0.5f);
    }
}
