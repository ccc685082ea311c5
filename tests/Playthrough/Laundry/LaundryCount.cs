/*
 * Follows each customer through three collections: _arriving when first seen on the road, _inRow
 * once he stands at a cash desk point, and _gone when he has left it. Look does this once a frame
 * and books the garments, in at the first sight and out at the leaving, by the customer's
 * capacity. Money and purchases come through the events that the constructor subscribes to, and
 * Note prints each purchase with the minutes of game time since the start. CountPieces counts the
 * pieces in the scene independently, as a check on the books.
 */
using System.Globalization;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using PlovikStudio.EventBroadcastSystem;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>
/// Keeps the laundry's books: who came, what went in and out, what was earned and bought. What comes and goes is noted as it is seen; what
/// is in play is counted piece by piece, so that nothing can be lost or doubled unnoticed.
/// </summary>
sealed class LaundryCount : IGameEventListener<object?>
{
    readonly HashSet<LaundryCustomerBrain> _arriving = [], _inRow = [];
    readonly List<LaundryCustomerBrain> _gone = [];
    readonly Dictionary<string, int> _levels = [];
    readonly double _since = Clock.GameTime;

    CustomerManager? _queue;
    CustomerRoad2? _road;
    CurrencyStorage? _pile;
    int _served, _earned, _in, _out, _wallet;

    public LaundryCount()
    {
        // Read before any change is heard, so that the money he starts with doesn't count as
        // earned.
        _wallet = IdleInventory.TotalMoney;
        IdleInventory.onMoneyChange += CountMoney;
        BuildingEvents.onBuildingUnlocked += building => Note(building.BuildingKey);
        IdleInventory.onCharacterUnlock += kind => Note(kind.id);
        IdleInventory.onCharacterLevelUpgrade += NoteTraining;
        IdleInventory.Instance.events.onBuildingLevelUpgrade.RegisterListener(this);
        // Only fills _levels; the returned list is dropped. Without this the first upgrade of a
        // kind would also report its levels from before.
        foreach (var kind in Characters.All) TakeLevels(kind);
    }

    public int Served => _served;

    /// <summary>
    /// Money still on the pile counts at once. When it is collected the pile falls and the wallet
    /// rises, which moves it to the other term.
    /// </summary>
    public int Earned => _earned + (_pile ? _pile.totalMoneyInside : 0);

    public IEnumerable<(string Name, float Value)> Figures =>
        [("customers_served", _served), ("money_earned", Earned), ("garments_in", _in), ("garments_out", _out), ("garments_in_play", CountPieces())];

    /// <summary>Called once a frame.</summary>
    public void Look()
    {
        if (!_queue) _queue = Scenes.FindFirst<CustomerManager>();
        if (!_road) _road = Scenes.FindFirst<CustomerRoad2>();
        if (!_pile) _pile = Scenes.FindFirst<CurrencyStorage>();
        if (!_queue || !_road) return;
        foreach (var walker in _road.customers)
        {
            var customer = walker.Find<LaundryCustomerBrain>()!;
            // Add returns false for a customer already noted, so his garments are booked once and
            // not in each frame.
            if (!_arriving.Add(customer)) continue;
            // A customer object can walk in again after it was served; were it still among the
            // gone, its pieces would be left out of play.
            _gone.Remove(customer);
            _in += customer.CustomerStacker.CollectCapacity;
        }
        foreach (var place in _queue.cashDeskPoints)
            if (place.customerInside is var waiting && waiting && _inRow.Add(waiting)) _arriving.Remove(waiting);
        foreach (var customer in _inRow)
        {
            if (_queue.cashDeskPoints.Exists(place => place.customerInside == customer)) continue;
            _inRow.Remove(customer);
            _gone.Add(customer);
            _served++;
            _out += customer.CustomerStacker.CollectCapacity;
            // The set has just been changed, so the loop ends here. If two leave in the same
            // frame, the second is booked in the next.
            break;
        }
    }

    /// <summary>A building has climbed a level.</summary>
    public void OnEventRaised(object? item)
    {
        // The stored level is raised by one for the name: a currentLevel of 1 is printed as level
        // 2.
        if (item is Building building) Note($"{building.DataKey}_level_{building.persistData.currentLevel + 1}");
    }

    int CountPieces()
    {
        var taken = new HashSet<ResourceItem>();
        // What a served customer still carries through the scene has been booked as out already.
        // Without these pieces the count can be held against garments_in minus garments_out: 12 in
        // and 8 out should leave 4.
        foreach (var customer in _gone)
            if (customer && customer.Object.ActiveInScene) taken.UnionWith(customer.CustomerStacker.allResItems);
        return Scenes.FindAll<ResourceItem>().Count(piece =>
            (piece.currency == Currencies.DirtyCloth || piece.currency == Currencies.CleanCloth) && !taken.Contains(piece));
    }

    void CountMoney()
    {
        int now = IdleInventory.TotalMoney;
        // Spending adds nothing but lowers the mark: from 100 to 40 gives 0, and from there to 70
        // gives 30.
        _earned += Math.Max(0, now - _wallet);
        _wallet = now;
    }

    /// <summary>Kinds that only rise with others cost nothing.</summary>
    void NoteTraining(CharacterItem kind)
    {
        // Comes before the check, so that _levels stays up to date for kinds that aren't reported,
        // too.
        var raised = TakeLevels(kind);
        if (!Characters.All.Any(other => other.mutualItems.Contains(kind))) raised.ForEach(Note);
    }

    /// <summary>The properties that have changed.</summary>
    List<string> TakeLevels(CharacterItem kind)
    {
        var raised = new List<string>();
        foreach (var (type, list) in IdleInventory.GetCharacterData(kind).upgrades)
        {
            string id = $"{kind.id}_{type.ToLowerInvariant()}";
            // An unknown property counts as level 0, so one that stands at 0 isn't reported. A
            // jump from 1 to 3 yields a single entry, ending in 3.
            if (_levels.GetValueOrDefault(id) < list.currentLevel) raised.Add($"{id}_{list.currentLevel}");
            _levels[id] = list.currentLevel;
        }
        return raised;
    }

    void Note(string id) =>
        Console.WriteLine($"bought\t{id}\t{((Clock.GameTime - _since) / 60).ToString("0.0", CultureInfo.InvariantCulture)}");
}
