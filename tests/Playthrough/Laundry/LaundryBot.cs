/*
 * Plays frame by frame: it updates the books, then does the first thing that applies, from
 * declining a popup over shopping in an open window, walking to an affordable offer, waking a
 * sleeper and fetching money down to carrying. Sleeper, pile and offer are looked up every 0.4
 * seconds of real time and kept in fields in between. Habit narrows the choice: offers are sought
 * only while buying, and an idler leaves sleepers alone and stands at the money. Carry has a
 * memory of its own, the storage he is busy with and the time of the last trade.
 */
namespace Quenvar.Playthrough;

/// <summary>Plays the laundry like a sensible person: carries, wakes sleepers, collects the money and buys the cheapest thing on offer.</summary>
/// <param name="takesFreeOffers">Takes what costs only an ad, too.</param>
/// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
sealed class LaundryBot(bool takesFreeOffers = false, Action<string, string>? note = null) : WorkingBot
{
    const float ThinkSeconds = 0.4f, PatienceSeconds = 1.2f, LearnersPatienceSeconds = 6;
    const int MuchMoney = 5000;

    /// <summary>What costs nothing any more.</summary>
    public static readonly string[] FreeButtons = ["TakePrize", "FreeButton", "Spin"];

    readonly PathGuide _guide = new();
    readonly WorkWatch _watch = new();
    readonly PopupShopper _shopper = new(takesFreeOffers ? FreeButtons : []);
    readonly HeldControlsWatch _controls = new();
    LaundryLedger? _ledger;
    AvailableOffer? _offer;
    Storage? _storage;
    CurrencyStorage? _pile;
    LaundryIdleStack? _hands;
    SceneObject? _sleeper;
    double _nextThought, _lastTrade;
    int _carried;

    /// <summary>What he would rather buy than the cheapest thing.</summary>
    public Func<AvailableOffer?> Wish { get; init; } = static () => null;

    public override bool IsThere => _ledger is not null;

    public override IEnumerable<(string Name, float Value)> Figures => [.. _ledger?.Figures ?? [], ("controls_held_s", _controls.LongestSeconds)];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay || !Scenes.FindFirst<CustomerManager>())
        {
            hands.Stick = default;
            return;
        }
        (_ledger ??= new(note)).Update();
        if (Habit != Habit.Idling) _watch.Update(_ledger.Work);
        _controls.Update();
        if (!_hands) _hands = Scenes.FindFirst<LaundryIdleStack>();
        if (hands.IsTapping || PopupShopper.Decline(hands)) return;
        if (Clock.RealTime >= _nextThought)
        {
            _nextThought = Clock.RealTime + ThinkSeconds;
            _sleeper = Scenes.FindByTag(SelfServiceSlapper.SlapTag);
            _pile = Scenes.FindAll<CurrencyStorage>().MaxBy(pile => pile.totalMoneyInside);
            // The order is a ranking: free offers and free hires if he takes them, then the wish,
            // then the cheapest. With any other habit the offer is null, which also switches off
            // the walk to it below.
            _offer = Habit != Habit.Buying ? null
                : (takesFreeOffers ? AvailableOffers.FindFreeOffer() ?? AvailableOffers.FindFreeHire() : null) ?? Wish()
                ?? AvailableOffers.FindCheapest();
        }
        if (PopupShopper.OpenWindow is var window && window)
        {
            // Once Shop returns true the next frame thinks anew, instead of acting on the old
            // offer for up to 0.4 seconds.
            if (_shopper.Shop(hands, window, _offer, IdleInventory.TotalMoney)) _nextThought = 0;
        }
        else if (_offer is { } offer && offer.Price <= IdleInventory.TotalMoney) _guide.LeadToStop(hands, offer.Place);
        else if (_sleeper && Habit != Habit.Idling) _guide.Lead(hands, _sleeper.Position with { Y = 0 });
        else if (Habit == Habit.Idling || (Habit == Habit.Buying && IsWorthAWalk())) _guide.Lead(hands, _pile!.Position);
        else Carry(hands);
    }

    /// <summary>The money would pay for the next thing, or it is much.</summary>
    bool IsWorthAWalk()
    {
        int moneyOnPile = _pile!.totalMoneyInside;
        // With 500 in the wallet and an offer at 800, a pile of 300 is worth the walk and one of
        // 200 isn't. From 5000 on he goes whatever the price, and with no offer any money will do.
        return moneyOnPile > 0 && (_offer is null || moneyOnPile >= MuchMoney || moneyOnPile + IdleInventory.TotalMoney >= _offer.Price);
    }

    void Carry(PlayerHands hands)
    {
        var stack = _hands!;
        // Any change in the number of pieces, up or down, counts as a trade and starts his
        // patience afresh.
        if (stack.allResItems.Count != _carried)
        {
            _carried = stack.allResItems.Count;
            _lastTrade = Clock.GameTime;
        }
        // He keeps his storage until it stops being worthwhile; choosing the best one each frame
        // could make him turn back and forth between two.
        if (!_storage || !IsWorthStaying(_storage, stack))
        {
            _storage = stack.IsHolding ? FindInput(stack) : FindOutput();
            _lastTrade = Clock.GameTime;
        }
        // While Lead returns false the time of the last trade moves along, so patience is used up
        // only after he has arrived.
        if (!_storage) hands.Stick = default;
        else if (!_guide.Lead(hands, _storage.trigger!.Position with { Y = 0 })) _lastTrade = Clock.GameTime;
    }

    /// <summary>Whether there is more to take from a storage or to put there. Where nothing comes any more he soon leaves with what he has.</summary>
    bool IsWorthStaying(Storage storage, LaundryIdleStack stack)
    {
        if (storage is InputStorage) return stack.IsHolding && !storage.isFullPotentially && storage.HasCurrency(stack.ownedCurrencies);
        if (stack.CurrentStackState == StackStates.Full) return false;
        float patienceSeconds = PersistManager.Instance.IsOnboardingDone ? PatienceSeconds : LearnersPatienceSeconds;
        // With pieces in hand he leaves after 1.2 seconds without a trade, or 6 before onboarding
        // is done, and then looks for an input. With empty hands he stays on as long as something
        // lies there.
        return Clock.GameTime - _lastTrade <= patienceSeconds || (!stack.IsHolding && storage.items.Count > 0);
    }

    /// <summary>
    /// Takes the fullest output, but only one whose goods some input has room for at the moment,
    /// lest he stand there with pieces that nobody accepts.
    /// </summary>
    static Storage? FindOutput() =>
        UsableStorages<OutputStorage>().Where(storage => storage.items.Count > 0 && FindInput(storage.currencies))
            .MaxBy(storage => storage.items.Count);

    static Storage? FindInput(LaundryIdleStack stack) => FindInput(stack.ownedCurrencies);

    /// <summary>
    /// The input with the fewest items wins, which spreads the work over machines of the same kind.
    /// Null if all that accept these kinds are full.
    /// </summary>
    static Storage? FindInput(List<PlovikStudio.ArcadeIdleSystem.Items.Currency> kinds) =>
        UsableStorages<InputStorage>().Where(storage => !storage.isFullPotentially && storage.HasCurrency(kinds))
            .MinBy(storage => storage.items.Count);

    static IEnumerable<Storage> UsableStorages<T>() where T : Storage => Scenes.FindAll<T>().Where(storage =>
        !storage.isCashDesk && !storage.isSelfMachine && storage is not CurrencyStorage
        && !storage.unAcceptableCharacterTypes.Contains(CharacterType.Player));
}
