/*
 * Checks the storages that hold pieces: how they stack, refuse, hand out, save and restore them. A
 * piece enters either at once through AddItemInstantly or by a flight through TryAdd; while it
 * flies it counts in ArrivingCount, and it joins items when it lands. Many tests therefore let the
 * world run until nothing is arriving before they look at items. The builders AddStorage and
 * TakePiece come from the base class.
 */
using PlovikStudio.ArcadeIdleSystem.Utils;
using static PlovikStudio.ArcadeIdleSystem.Storages.Storage;

namespace Quenvar.Tests;

public sealed class StorageTests : WorldWithStorages
{
    [Fact]
    public void Pieces_fill_the_columns_in_turn()
    {
        var storage = AddStorage<InputStorage>(capacity: 4, slots: 3);
        for (int i = 0; i < 4; i++) Assert.True(storage.TryAdd(TakePiece(), FlightSeconds));
        // items holds landed pieces, so the positions can be compared only after the last flight.
        World.WaitUntil(() => storage.ArrivingCount == 0, 1);
        // Three slots take one piece each, and the fourth piece starts a second layer on the first
        // slot, 0.1 higher.
        Assert.Equal([new(0, 0, 0), new(1, 0, 0), new(2, 0, 0), new Vector3(0, 0.1f, 0)], storage.items.Select(item => item.Position));
    }

    [Fact]
    public void A_storage_tells_how_full_it_is_and_its_sign_when_nothing_more_fits()
    {
        var sign = Scenes.Create("MAX");
        var storage = AddStorage<InputStorage>(capacity: 2, setFields: it => it.maxText = sign);
        // The sign has to be hidden from the start, not just after the first change of state.
        Assert.Equal((State.Empty, false), (storage.currentState, sign.Active));
        for (int i = 0; i < 2; i++) storage.AddItemInstantly(TakePiece());
        Assert.Equal((State.Full, true), (storage.currentState, sign.Active));
        storage.TakeFirstItem();
        Assert.Equal((State.Idle, false), (storage.currentState, sign.Active));
        storage.TakeFirstItem();
        Assert.Equal(State.Empty, storage.currentState);
        // Taking from an empty storage gives null and does not throw.
        Assert.Null(storage.TakeLastItem());
    }

    [Fact]
    public void Pieces_on_their_way_take_up_room_already()
    {
        var storage = AddStorage<InputStorage>(capacity: 2);
        for (int i = 0; i < 2; i++) storage.TryAdd(TakePiece(), FlightSeconds);
        // currentState goes by landed pieces and is still Empty, while isFullPotentially adds
        // those in the air: 0 + 2 reaches the capacity of 2.
        Assert.Equal((State.Empty, true), (storage.currentState, storage.isFullPotentially));
    }

    [Fact]
    public void What_a_full_storage_refuses_stays_where_it_was()
    {
        var storage = AddStorage<InputStorage>(capacity: 1);
        storage.AddItemInstantly(TakePiece());
        var late = TakePiece();
        Assert.False(storage.TryAdd(late, FlightSeconds));
        // The piece had no parent before, so a parent now would mean that the refused storage had
        // taken hold of it.
        Assert.Null(late.Object.Parent);
    }

    [Theory]
    [InlineData(true, "V2 V1 C B A")]
    [InlineData(false, "V2 V1 A B C")]
    public void Pieces_of_vips_are_taken_first(bool fromTheEnd, string order)
    {
        // VIP pieces come out newest first from either end, hence V2 before V1 in both cases. The
        // end asked for decides only the order of the others.
        var storage = AddStorage<OutputStorage>(capacity: 9, setFields: it => it.vipItemsPriority = true);
        foreach (string name in new[] { "A", "V1", "B", "V2", "C" })
        {
            var piece = TakePiece(isVip: name[0] == 'V');
            piece.Object.Name = name;
            storage.AddItemInstantly(piece);
        }
        // The query is lazy: the pieces are taken while string.Join runs through it, so going
        // through it twice would take from the storage again.
        var taken = Enumerable.Range(0, 5).Select(_ => (fromTheEnd ? storage.TakeLastItem() : storage.TakeFirstItem())!.Name);
        Assert.Equal(order, string.Join(' ', taken));
    }

    [Theory]
    [InlineData("hidden", 1)]
    [InlineData("carried off", 0)]
    [InlineData("given back", 0)]
    [InlineData("destroyed", 0)]
    public void An_item_that_is_disturbed_in_the_air_is_never_lost_and_never_a_ghost(string disturbance, int landed)
    {
        // Only the hidden storage still gets its piece, since nobody else has laid hands on it. In
        // the other three cases the piece has gone elsewhere, so it must neither land nor be
        // announced, and its place in ArrivingCount must be freed.
        var storage = AddStorage<InputStorage>(capacity: 5);
        var (piece, heard) = (TakePiece(), 0);
        storage.onAddItem.Add(_ => heard++);
        storage.TryAdd(piece, FlightSeconds, ProduceMethod.InPlace);
        // Halfway through, so that the disturbance meets a piece in the air.
        World.Run(FlightSeconds / 2);
        if (disturbance == "hidden") storage.Object.Active = false;
        else if (disturbance == "carried off") piece.Object.Parent = null;
        else if (disturbance == "given back") Pool.Return(piece);
        else Scenes.Destroy(piece.Object);
        World.Run(2 * FlightSeconds);
        storage.Object.Active = true;
        // Gives a flight that stood still while the storage was hidden time to end after it is
        // shown again.
        World.Run(2 * FlightSeconds);
        Assert.Equal((landed, landed, 0), (storage.items.Count, heard, storage.ArrivingCount));
        // A flight that was broken off must not leave the piece at some size in between.
        if (landed > 0) Assert.Equal(Vector3.One, piece.Object.Scale);
        Assert.True(storage.TryAdd(TakePiece(), FlightSeconds));
    }

    [Fact]
    public void A_storage_says_beforehand_what_it_would_refuse()
    {
        // A SplineFollower on its slot makes the storage choosier: it turns down a Sock, and a
        // second piece while the first is on its way, although its capacity is 5.
        var band = AddStorage<InputStorage>(capacity: 5, setFields: it => it.slots[0].Add<SplineFollower>());
        Assert.False(band.CanAccept(TakePiece(Sock)));
        Assert.True(band.TryAdd(TakePiece(), FlightSeconds));
        Assert.False(band.CanAccept(TakePiece()));
        World.WaitUntil(() => band.ArrivingCount == 0, 1);
        band.TakeLastItem();
        Assert.True(band.CanAccept(TakePiece()));
    }

    [Fact]
    public void What_lands_in_a_bin_makes_room_again()
    {
        var bin = AddStorage<TrashStorage>(capacity: 1);
        bin.TryAdd(TakePiece(), FlightSeconds);
        // Fullness has to be seen first, because items is empty before the piece lands as well as
        // after the bin has swallowed it.
        World.WaitUntil(() => bin.IsFull, 1);
        World.WaitUntil(() => bin.items.Count == 0, 3);
        Assert.True(bin.TryAdd(TakePiece(), FlightSeconds));
    }

    [Fact]
    public void What_is_put_on_a_counter_is_taken_from_its_other_half()
    {
        var output = AddStorage<CheckOutOutputStorage>(capacity: 5);
        var input = AddStorage<CheckOutInputStorage>(capacity: 5, setFields: it => it.checkOutOutputStorage = output);
        // The halves refer to each other, so the second link can be set only when both exist.
        output.checkOutInputStorage = input;
        for (int i = 0; i < 2; i++) input.TryAdd(TakePiece(), FlightSeconds);
        // A piece in the air can't be taken from the other half yet.
        Assert.Null(output.TakeLastItem());
        World.WaitUntil(() => input.ArrivingCount == 0, 1);
        // Both halves list the same two pieces; taking one from either side empties both.
        Assert.Equal((2, 2), (input.items.Count, output.items.Count));
        Assert.NotNull(output.TakeFirstItem());
        Assert.NotNull(input.TakeLastItem());
        Assert.Equal((State.Empty, State.Empty), (input.currentState, output.currentState));
    }

    [Fact]
    public void A_counter_remembers_what_its_first_half_holds_and_expects()
    {
        var input = AddStorage<CheckOutInputStorage>(capacity: 5);
        input.checkOutOutputStorage = AddStorage<CheckOutOutputStorage>(capacity: 5);
        input.TryAdd(TakePiece(), FlightSeconds);
        DataSaveManager.Instance.SaveWholeData();
        // The two halves leave a single entry, and its value of 1 is the piece that has not landed
        // yet.
        Assert.Equal(1, Assert.Single(DataSaveManager.Instance.savingObjects).Value);
    }

    [Fact]
    public void Pieces_in_a_storage_or_on_their_way_there_come_back_with_the_scene()
    {
        var left = AddStorage<InputStorage>(capacity: 9, x: 3.5f);
        for (int i = 0; i < 5; i++) left.TryAdd(TakePiece(), FlightSeconds);
        // These fly ten times as long, so they are still in the air when the first five have
        // landed and the data is saved.
        for (int i = 0; i < 2; i++) left.TryAdd(TakePiece(), 10 * FlightSeconds);
        World.WaitUntil(() => left.items.Count == 5, 1);
        DataSaveManager.Instance.SaveWholeData();
        Scenes.Destroy(left.Object);
        var back = AddStorage<InputStorage>(capacity: 9, x: 3.5f);
        // The new storage must exist before this call, as only subscribers are handed their data.
        // It gets all 5 + 2 pieces as landed ones.
        DataSaveManager.Instance.LoadDataForSubscribers();
        Assert.Equal(7, back.items.Count);
    }
}
