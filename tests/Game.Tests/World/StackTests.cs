/*
 * Sets carriers and storages down in an empty world and checks how pieces pass between them: pace,
 * capacity, refusals, interruptions, boosts and the height of a load. AddStorage puts a box
 * trigger somewhere on the x axis, AddCarrier builds a character with hands and a reach of its
 * own, and PutCarrier moves it along that axis. A storage at 0 is in reach from the start, one at
 * 10 only after such a move. Pieces change hands while the test lets the world run. Pocket,
 * Walker, Shelf and Bin are small implementations of the same roles, for tests of the bare
 * Stacker.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Quenvar.Tests;

/// <summary>Carriers and storages side by side, a step apart, on the ground of an empty world.</summary>
public sealed class StackTests : WorldWithWallet
{
    /// <summary>To take one piece, or to put it down.</summary>
    const float PieceSeconds = 0.35f;

    /// <summary>
    /// A kind starts with nothing but its id. TemplateOf adds the template on first use, and each
    /// test has kinds of its own.
    /// </summary>
    readonly Currency _shirt = new() { id = "shirt" }, _bag = new() { id = "bag" };

    [Fact]
    public void A_player_takes_one_piece_after_the_other_until_his_hands_are_full()
    {
        var basket = AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 12);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        World.Run(0.1f);
        Assert.Equal(1, player.currentCapacity);
        // This makes 1.45 seconds in all. A piece counts as soon as its taking begins, as the
        // check above shows, so the fifth one is in at 4 x 0.35 = 1.4 seconds.
        World.Run(0.3f + 3 * PieceSeconds);
        Assert.Equal((5, StackStates.Full), (player.currentCapacity, player.CurrentStackState));
        LetThemTrade();
        Assert.Equal(7, basket.items.Count);
    }

    [Fact]
    public void A_sign_above_full_hands_says_so_until_they_have_room_again()
    {
        AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 12);
        AddStorage<InputStorage>(10, _shirt, capacity: 60);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        var sign = player.maxMarker = Scenes.CreateInactive("MAX", player.Object);
        World.WaitUntil(() => sign.Active, 3);
        Assert.Equal(5, player.currentCapacity);
        Assert.True(sign.Position.Y > 1, "The sign stands above the items.");
        // The move takes him out of reach of the basket and to the input storage, so the sign has
        // to go as soon as pieces leave his hands, not when all five are down.
        PutCarrier(player, 10);
        World.WaitUntil(() => !sign.Active, 0.8f);
    }

    [Fact]
    public void A_player_puts_everything_down_and_then_rests()
    {
        var machine = AddStorage<InputStorage>(10, _shirt, capacity: 60);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        // Without animation the pieces are in his hands at once, so the test needs no basket and
        // no time to load him.
        for (int i = 0; i < 5; i++) player.AddOneItem(Pool.Take(TemplateOf(_shirt)), isAnimated: false, beyondCapacity: false);
        PutCarrier(player, 10);
        LetThemTrade();
        Assert.Equal((0, StackStates.Empty, 5), (player.allResItems.Count, player.CurrentStackState, machine.items.Count));
        PutCarrier(player, 20);
        World.Step(2);
        Assert.False(player.Enabled, "Nothing happens any more, so nothing needs to run.");
    }

    [Fact]
    public void Stepping_aside_for_one_frame_does_not_stop_taking_pieces()
    {
        AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 12);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        World.Step(3);
        // Each round notes the load, steps out of reach for one frame, comes back and must have
        // gained at least one piece within the time for one. The loop ends at the usual capacity
        // of five.
        for (int carried = player.allResItems.Count; carried < 5; carried = player.allResItems.Count)
        {
            PutCarrier(player, 20);
            World.Step();
            PutCarrier(player, 0);
            World.Run(PieceSeconds + 0.1f);
            Assert.True(player.allResItems.Count > carried);
        }
    }

    /// <summary>Or pieces would wander to and fro between neighbours.</summary>
    [Fact]
    public void Whoever_has_just_taken_a_piece_rests_before_he_gives_and_the_other_way_round()
    {
        const float restSeconds = 0.28f;
        var basket = AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 12);
        // Boxes of size 2 at 0 and at 0.5 overlap, so the carrier at 0 reaches both without
        // moving, and only the rest between taking and giving keeps the piece from going straight
        // on.
        var machine = AddStorage<InputStorage>(0.5f, _shirt, capacity: 60);
        AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        World.WaitUntil(() => basket.items.Count == 11, 1);
        World.AssertStays(() => machine.ArrivingCount == 0, restSeconds);
        // A piece on its way counts as arriving, which marks the moment of giving. From here the
        // same rest is checked in the other direction: nothing may leave the basket.
        World.WaitUntil(() => machine.ArrivingCount == 1, 0.2f);
        int left = basket.items.Count;
        World.AssertStays(() => basket.items.Count == left, restSeconds);
    }

    [Fact]
    public void No_piece_vanishes_when_carrier_or_storage_refuses_it()
    {
        var mixed = AddStorage<OutputStorage>(0, _shirt, capacity: 20, filled: 3);
        // The bag goes in last, on top of three shirts. The worker collects shirts only, so he has
        // to get past the bag and leave it where it is.
        AddPieces(mixed, _bag, 1);
        var full = AddStorage<InputStorage>(10, _shirt, capacity: 2, filled: 1);
        var worker = AddCarrier<LaundryWorkerStacker>(CharacterType.AI, Characters.DirtyClothesCarrier);
        worker.collectCapacity = 3;
        worker.WorkerTargetStorage = mixed;
        LetThemTrade();
        Assert.Equal((3, 1), (worker.allResItems.Count, mixed.items.Count));

        PutCarrier(worker, 10);
        // Standing at a storage is not enough for a worker: nothing moves until it is named as his
        // target.
        World.AssertStays(() => full.items.Count == 1, 1);
        worker.WorkerTargetStorage = full;
        LetThemTrade();
        // The storage holds 2 and had 1, so it accepts one of his three shirts and the other two
        // stay in his hands.
        Assert.Equal((2, 2), (worker.allResItems.Count, full.items.Count));
    }

    [Fact]
    public void A_piece_is_in_the_hands_of_a_carrier_who_is_switched_off_while_he_takes_it()
    {
        AddStorage<OutputStorage>(0, _shirt, capacity: 20, filled: 2);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        // The limit of 0.1 seconds is far below the 0.35 a piece takes, so the carrier is switched
        // off while the piece is still on its way to him.
        World.WaitUntil(() => player.allResItems.Count > 0, 0.1f);
        var item = Assert.Single(player.allResItems);
        player.FindInParents<Character>()!.Object.Active = false;
        // Local zero is the place of the first piece in the hands: switching off ends the flight
        // there instead of leaving the piece in the air.
        Assert.Equal(Vector3.Zero, item.Object.LocalPosition);
        player.FindInParents<Character>()!.Object.Active = true;
        World.WaitUntil(() => player.allResItems.Count == 2, 1);
    }

    [Fact]
    public void A_piece_arrives_though_its_carrier_is_switched_off_while_he_puts_it_down()
    {
        var machine = AddStorage<InputStorage>(10, _shirt, capacity: 20);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        for (int i = 0; i < 2; i++) player.AddOneItem(Pool.Take(TemplateOf(_shirt)), isAnimated: false, beyondCapacity: false);
        PutCarrier(player, 10);
        // Waits for the moment when one of the two pieces is between hands and machine. That one
        // must still arrive, while the other must stay with the carrier who is switched off.
        World.WaitUntil(() => machine.ArrivingCount > 0, 2);
        player.FindInParents<Character>()!.Object.Active = false;
        LetThemTrade();
        Assert.Equal((1, 1), (player.allResItems.Count, machine.items.Count));
    }

    [Fact]
    public void A_tall_load_is_pressed_together_and_springs_back_where_it_is_put()
    {
        AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 40);
        var machine = AddStorage<InputStorage>(10, _shirt, capacity: 60);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        player.collectCapacity = 40;
        World.WaitUntil(() => player.CurrentStackState == StackStates.Full, 60);
        World.Run(2); // until the load is still
        // Pieces are 0.1 high, so forty of them would stand about 4 high if they were not pressed
        // together. Here the top one is only about 1 above the hands.
        Assert.InRange(Vector3.Distance(player.allResItems[^1].Position, player.rootTransform.Position), 0.8f, 1.1f);

        PutCarrier(player, 10);
        // By the time further pieces have followed, the first one has had time to spring back to
        // its full height.
        World.WaitUntil(() => machine.items.Count > 3, 10);
        Assert.Equal(1, machine.items[0].Object.Scale.Y, 0.05f);
    }

    [Fact]
    public void Full_hands_take_more_as_soon_as_they_have_learnt_it()
    {
        AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 30);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        LetThemTrade();
        Assert.Equal(StackStates.Full, player.CurrentStackState);
        // The free upgrade raises the capacity from 5 to 7. The state has to leave Full within
        // this call, before the world runs again, or the carrier would not start to take the two
        // further pieces.
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.CollectCapacity, isFree: true));
        Assert.Equal(StackStates.Idle, player.CurrentStackState);
        LetThemTrade();
        Assert.Equal((7, 7), (player.CollectCapacity, player.allResItems.Count));
    }

    [Fact]
    public void A_boost_lets_a_worker_carry_more_but_a_second_one_no_more_than_that()
    {
        var basket = AddStorage<OutputStorage>(0, _shirt, capacity: 60, filled: 30);
        var worker = AddCarrier<LaundryWorkerStacker>(CharacterType.AI, Characters.DirtyClothesCarrier);
        worker.WorkerTargetStorage = basket;
        LetThemTrade();
        Assert.Equal(2, worker.allResItems.Count);
        // He carries 2 by himself. The first boost makes that 4, and the second must leave it at
        // 4.
        worker.EnhanceCapacity(2);
        worker.EnhanceCapacity(2);
        LetThemTrade();
        Assert.Equal(4, worker.allResItems.Count);
    }

    [Fact]
    public void Full_hands_take_only_what_does_not_count()
    {
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        // The three calls run from left to right on the same player, and each returns the running
        // total. Of 6 ordinary pieces 5 fit; of 31 beyond capacity 30 are accepted, which makes
        // 35; the VIP piece is added even then, which makes 36.
        Assert.Equal((5, 35, 36), (Add(6, beyondCapacity: false), Add(31, beyondCapacity: true), Add(1, beyondCapacity: false, isVip: true)));

        int Add(int pieces, bool beyondCapacity, bool isVip = false)
        {
            for (int i = 0; i < pieces; i++)
            {
                var piece = Pool.Take(TemplateOf(_shirt));
                piece.isVip = isVip;
                player.AddOneItem(piece, isAnimated: false, beyondCapacity);
            }
            return player.allResItems.Count;
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_player_leaves_alone_what_customers_do_for_themselves(bool isDesk)
    {
        // Each case sets exactly one of the two flags: true makes the storage a cash desk, false a
        // self machine. Either one alone must keep the player from taking anything.
        var handedOut = AddStorage<OutputStorage>(0, _shirt, capacity: 9, filled: 3);
        (handedOut.isCashDesk, handedOut.isSelfMachine) = (isDesk, !isDesk);
        var player = AddCarrier<IdleStack>(CharacterType.Player, Characters.Player);
        World.AssertStays(() => handedOut.items.Count == 3, 1);
        Assert.False(player.IsHolding);
    }

    [Fact]
    public void What_the_player_wears_makes_his_hands_larger_and_faster()
    {
        Scenes.Create("Wardrobe", build: made => made.Add<InventoryController>());
        var player = AddCarrier<LaundryIdleStack>(CharacterType.Player, Characters.Player);
        InventoryController.Instance.SetBonus(new() { extraStackCapacityNonPercent = 1, extraStackCapacity = 25, extraStackSpeed = 25 }, isOn: true);
        // The base of 5 with one more piece and a quarter on top comes to 7 once the fraction is
        // dropped. The time for a piece goes from 0.35 to 0.35 / 1.25 = 0.28 seconds.
        Assert.Equal((7, 0.28f), (player.CollectCapacity, player.StackDuration));
    }

    [Fact]
    public void Hands_take_as_much_from_a_container_as_they_can_hold()
    {
        var shelf = AddShelf(4);
        var pocket = AddPocket();
        LetThemTrade();
        Assert.Equal((2, 2), (pocket.CurrentCapacity, shelf.Items.Count));
        // Emptying the hands makes room for two again, so the second round takes the rest of the
        // four and leaves the shelf empty.
        pocket.Clear();
        LetThemTrade();
        Assert.Equal((2, 0), (pocket.CurrentCapacity, shelf.Items.Count));
    }

    [Fact]
    public void Whoever_walks_past_a_container_takes_nothing()
    {
        AddShelf(4);
        var pocket = AddPocket();
        // Both objects stand in the same place, so the reach is given, and only the movement keeps
        // the pocket from taking pieces.
        pocket.Find<Walker>()!.IsMoving = true;
        World.AssertStays(() => pocket.IsEmpty, 1);
    }

    [Fact]
    public void Emptied_hands_forget_whom_they_gave_to()
    {
        var pocket = AddPocket();
        pocket.AddOneItem(Pool.Take(TemplateOf(_bag)), isAnimated: false, beyondCapacity: false);
        var bin = GiveToBin(pocket);
        World.Step(2);
        pocket.Clear();
        // The test itself holds only a weak reference by now. If the bin outlives the collection,
        // the pocket must still be holding on to it.
        GC.Collect();
        Assert.False(bin.TryGetTarget(out _), "Or the hands would keep every scene that was ever left.");
    }

    /// <summary>
    /// The first case has equal bounds and leaves no choice. The second has its minimum above its
    /// maximum and beyond five, and must still give 4 or 5. In the third the tutorial overrides the
    /// configured 8 to 15 with exactly 2.
    /// </summary>
    [Theory]
    [InlineData(2, 2, false, 2, 2)]
    [InlineData(6, 4, false, 4, 5)]
    [InlineData(8, 15, true, 2, 2)]
    public void A_customer_brings_as_many_clothes_as_its_bounds_say(
        int configuredMin, int configuredMax, bool isTutorial, int expectedMin, int expectedMax)
    {
        var customer = AddCarrier<CustomerStacker>(CharacterType.AI, Characters.Customer);
        customer.spawnItem = _shirt.template;
        customer.isRandomCapacity = true;
        if (isTutorial) customer.SetShoeTutorialStats();
        // The number is drawn at random, so one draw would prove little. Each round empties the
        // hands first, since leftover clothes would be counted with the new ones, and sets the
        // bounds before collecting.
        for (int i = 0; i < 10; i++)
        {
            customer.Clear();
            customer.InitFields(configuredMin, configuredMax);
            customer.CollectInStart();
            Assert.InRange(customer.allResItems.Count, expectedMin, expectedMax);
            Assert.Equal((customer.CollectCapacity, StackStates.Full), (customer.allResItems.Count, customer.CurrentStackState));
        }
    }

    /// <summary>
    /// The only strong reference in the test lives in this method's frame. If it were inlined, the
    /// caller's frame could keep the bin alive through the collection and the test would fail for
    /// no reason.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference<Bin> GiveToBin(Pocket pocket)
    {
        var bin = new Bin(pocket);
        pocket.DropResourceItem(bin);
        Assert.True(pocket.IsEmpty);
        return new(bin);
    }

    /// <summary>
    /// Kinds has to name the bag, because HasCurrencyInStorage compares it with what the pocket
    /// collects. The pieces are pushed directly, so the shelf is stocked before the world runs on.
    /// </summary>
    Shelf AddShelf(int pieces)
    {
        var shelf = Scenes.Create("Rolls", build: made =>
        {
            made.Add<SphereCollider>(it => it.IsTrigger = true);
            made.Add<PhysicsBody>();
            made.Add<Shelf>(it => it.Kinds = [_bag]);
        }).Find<Shelf>()!;
        for (int i = 0; i < pieces; i++) shelf.Items.Push(Pool.Take(TemplateOf(_bag)));
        return shelf;
    }

    Pocket AddPocket()
    {
        var pocket = Scenes.Create("carrier", null, body =>
        {
            body.Add<PersistDataContainer>(it => it.characterItem = Characters.Player);
            body.Add<Walker>();
            return body.Add<Pocket>(it =>
            {
                it.trigger = body.Add<SphereCollider>();
                it.rootTransform = Scenes.Create("hands", body);
                it.collectibleCurrencies = [_bag];
            });
        });
        // Comes after the whole object is built, when the walker, the trigger and the hands are
        // all there to be found.
        pocket.ResolveDependencies();
        return pocket;
    }

    /// <summary>Long enough for everybody to take or give all that he can.</summary>
    void LetThemTrade() => World.Run(3);

    /// <summary>
    /// Builds the trigger before the storage that refers to it, and fills the storage instantly, so
    /// no time has passed when the test begins. Whatever is passed as filled goes in as pieces of
    /// the one kind.
    /// </summary>
    T AddStorage<T>(float x, Currency kind, int capacity, int filled = 0) where T : Storage, new()
    {
        var storage = Scenes.Create(typeof(T).Name, null, host =>
        {
            host.Position = new(x, 0, 0);
            var trigger = host.Add<BoxCollider>(box =>
            {
                box.Size = new(2);
                box.IsTrigger = true;
            });
            return host.Add<T>(it =>
            {
                it.capacity = capacity;
                it.currencies = [kind];
                it.trigger = trigger;
            });
        });
        AddPieces(storage, kind, filled);
        return storage;
    }

    void AddPieces(Storage storage, Currency kind, int count)
    {
        for (int i = 0; i < count; i++) storage.AddItemInstantly(Pool.Take(TemplateOf(kind)));
    }

    /// <summary>
    /// Makes one template per kind and keeps it in the kind, so later calls return the same one.
    /// The fixed item size gives all pieces the height of 0.1 with which the test of the tall load
    /// reckons.
    /// </summary>
    Template<ResourceItem> TemplateOf(Currency kind) => kind.template ??= new(kind.id, host =>
        host.Add<ResourceItem>(item =>
        {
            item.currency = kind;
            item.useCustomItemSize = true;
            item.itemSize = new(0.5f, 0.1f, 0.4f);
        }));

    T AddCarrier<T>(CharacterType type, CharacterItem kind) where T : IdleStack, new()
    {
        // Called only for its effect: a carrier may be the first to need the shirt's template, and
        // the customer test reads it from the field right after this method.
        TemplateOf(_shirt);
        T? stack = null;
        Scenes.Create(kind.id, build: body =>
        {
            Character character = type == CharacterType.Player ? body.Add<PlayerCharacter>() : body.Add<Character>();
            character.characterType = type;
            character.characterItem = kind;
            var hands = Scenes.Create("hands", body, it => it.LocalPosition = Vector3.UnitY);
            Scenes.Create("stack", body, host =>
            {
                var reach = host.Add<SphereCollider>(it => it.IsTrigger = true);
                stack = host.Add<T>(it =>
                {
                    it.col = reach;
                    it.rootTransform = hands;
                    it.collectibleCurrencies = [_shirt];
                });
                // The cast holds only for carriers made with CharacterType.Player. Asking for a
                // PlayerIdleStack with another type would throw here.
                if (stack is PlayerIdleStack player) player.playerCharacter = (PlayerCharacter)character;
            });
        });
        stack!.ResolveDependencies();
        return stack;
    }

    /// <summary>
    /// Moves the character at the root rather than the stack, so that the hands and the reach come
    /// along.
    /// </summary>
    static void PutCarrier(IdleStack stack, float x) => stack.FindInParents<Character>()!.Object.Position = new(x, 0, 0);

    /// <summary>
    /// Holds two pieces and agrees to every contact, so what the tests see comes from Stacker and
    /// not from rules of a particular carrier.
    /// </summary>
    sealed class Pocket : Stacker
    {
        public override int CollectCapacity => 2;
        protected override bool RequestApprovalToInteract(Collider other) => true;
        protected override void OnDroppingResourceItem(IInputContainer inputContainer) { }
    }

    sealed class Walker : Component, IMovingCharacter
    {
        public bool IsMoving { get; set; }
        public SceneObject Transform => Object;
        public Vector3 AppliedMovementVector => default;
        public Action<Vector3>? OnMovementTick { get; set; }
        public Action<float>? OnSpeedChange { get; set; }
        public float AnimationSpeed { get; set; }
    }

    /// <summary>
    /// Gives out the piece that was put in last. LastItem looks at the same piece that
    /// TryGettingItem would remove, and on an empty shelf the one is null and the other returns
    /// false.
    /// </summary>
    sealed class Shelf : Component, IOutputContainer
    {
        public readonly Stack<ResourceItem> Items = new();
        public List<Currency> Kinds = [];

        public ResourceItem? LastItem => Items.TryPeek(out var item) ? item : null;
        public Storage.State CurrentState => Items.Count == 0 ? Storage.State.Empty : Storage.State.Idle;
        public bool IsFullPotentially => false;
        public bool IsStackerTargetAvailable => true;
        public bool HasCurrencyInStorage(List<Currency> kinds) => kinds.Exists(Kinds.Contains);
        public bool TryGettingItem(IStacker stacker, [NotNullWhen(true)] out ResourceItem? item) => Items.TryPop(out item);
    }

    /// <summary>Takes everything and keeps nothing.</summary>
    sealed class Bin(Component owner) : IInputContainer
    {
        public Component Owner => owner;
        public List<Currency> Currencies { get; } = [];
        public Storage.State CurrentState => Storage.State.Idle;
        public bool IsFullPotentially => false;
        public bool IsStackerTargetAvailable => true;

        /// <summary>
        /// Adopts whatever kinds it is asked about and agrees, so a carrier is never turned away
        /// for the kind of its piece.
        /// </summary>
        public bool HasCurrency(List<Currency> kinds)
        {
            Currencies.AddRange(kinds);
            return true;
        }

        /// <summary>
        /// As an iterator it does nothing when called: the piece goes back to the pool when the
        /// caller first advances the result. The duration plays no part.
        /// </summary>
        public IEnumerator AddItem(ResourceItem item, float duration)
        {
            Pool.Return(item);
            yield break;
        }
    }
}
