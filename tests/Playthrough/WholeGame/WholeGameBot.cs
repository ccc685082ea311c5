using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays all of the game like a sensible person: begins in the laundry, saves for the next business as soon as it is for sale, and from then on goes
/// where there is something to buy or to claim.
/// </summary>
sealed class WholeGameBot : Bot
{
    /// <summary>Nobody runs off at once, nor stays for ever where nothing happens.</summary>
    const double ShortestVisit = 5 * 60, Patience = 100;

    const float WorthOfAQuest = 1.5f;

    readonly Diary _diary = new();
    readonly Traveller _traveller = new();
    readonly QuestHand _quests = new();
    readonly LaundryBot _laundry;
    readonly Dictionary<Business, double> _lastVisits = new() { [Businesses.Laundry] = 0 };
    Business _place = Businesses.Laundry, _goal = Businesses.Laundry;
    CarpetBot? _carpets;
    CarWashBot? _yard;
    double _arrival;

    public WholeGameBot() => _laundry = new(takesGifts: true, _diary.Note) { Wish = FindWish };

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("bought", _diary.Bought), ("quests_claimed", _diary.Claimed), ("longest_wait_minutes", (float)(_diary.LongestWait / 60)),
    ];

    public override void Play(PlayerHands hands)
    {
        hands.Hold(Key.Space, false);
        if (!SceneController.Instance || SceneManager.Instance.isSceneChanging || !QuestTracker.Instance.HasBeenInitialized)
        {
            hands.Stick = default;
            return;
        }
        _diary.Look();
        if (Businesses.Of(SceneController.activeSceneType) is var place && place != _place) Arrive(place);
        if (_goal == _place) _goal = Choose();
        if (_goal != _place) _traveller.Travel(hands, _goal);
        else if (_place == Businesses.Carpet) _carpets!.Play(hands);
        else if (_place == Businesses.CarWash) _yard!.Play(hands);
        else if (_quests.IsWanted) _quests.Claim(hands);
        else _laundry.Play(hands);
    }

    void Arrive(Business place)
    {
        _place = place;
        if (place == Businesses.Map) return;
        Console.WriteLine($"opened\t{place.Key}\t{Clock.GameTime / 60:0.0}");
        _arrival = _lastVisits[place] = Clock.GameTime;
        _carpets = new(note: _diary.Note);
        _yard = new(note: _diary.Note);
    }

    /// <summary>Where to be now.</summary>
    Business Choose()
    {
        _lastVisits[_place] = Clock.GameTime;
        var next = NextHouse();
        bool canOpen = next is not null && IdleInventory.Instance.state.GetCurrencyAmountBy(next.House!.cost.currency!) >= next.House.cost.amount;
        _carpets?.Savings = next == Businesses.CarWash ? next.House!.cost.amount : 0;
        if (canOpen) return next!;
        if (next is not null && next.House!.cost.currency == _place.Money) return _place;
        if (Clock.GameTime < _arrival + ShortestVisit || Clock.GameTime < _diary.Last + Patience) return _place;
        return _lastVisits.MinBy(static visit => visit.Value).Key;
    }

    /// <summary>The business that is for sale.</summary>
    Business? NextHouse() =>
        !_lastVisits.ContainsKey(Businesses.Carpet) ? IsBought(Buildings.WashingMachine2) ? Businesses.Carpet : null
        : !_lastVisits.ContainsKey(Businesses.CarWash) && IsBought(Buildings.CarpetArea3) ? Businesses.CarWash : null;

    static bool IsBought(PlovikStudio.ArcadeIdleSystem.Items.BuildingItem building) => BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id);

    /// <summary>Whoever saves for a house buys nothing else. What a quest asks for is worth a little more than the cheapest thing.</summary>
    Offer? FindWish()
    {
        if (NextHouse() == Businesses.Carpet) return new(Buildings.CarpetHouse.cost.amount, default);
        var wish = QuestHand.FindWish();
        return wish is not null && wish.Price <= Offers.Cheapest()!.Price * WorthOfAQuest ? wish : null;
    }
}
