/*
 * Runs rounds of settling and measuring, 45 and 120 seconds of game time, first with the player
 * carrying and then with him idling. After both, Tell prints the line and Buy hands out the
 * missing money and switches the player to buying. Note, called back by the player, fills _bought,
 * and that ends the buying and starts the next round through Work. Habit, _isMeasuring and _until
 * together say which phase is running.
 */
using System.Globalization;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Content;

namespace Quenvar.Playthrough;

/// <summary>
/// Finds out what each purchase is worth: is given the money for the cheapest thing on offer, buys it, and then measures what the laundry earns
/// while the player carries and while he only stands at the money. Prints a line for each.
/// </summary>
sealed class IncomeBot : Bot
{
    const float SettlingSeconds = 45, MeasuredSeconds = 120;
    const int FramesBetweenLooks = 30;

    readonly LaundryBot _player;
    readonly List<string> _bought = [];
    readonly Dictionary<CurrencyStorage, int> _piles = [];
    double _minute, _until;
    float _income, _best, _carrying;
    int _price, _paid, _looks, _asleep;
    bool _isMeasuring;

    public IncomeBot()
    {
        _player = new(note: Note) { Habit = Habit.Carrying };
        Print("bought", "price", "minute", "idling", "carrying", "$ a minute", "added", "asleep");
    }

    public override void Play(PlayerHands hands)
    {
        _player.Play(hands);
        if (_player.Count is null) return;
        CountMoney();
        if (_player.Habit == Habit.Buying)
        {
            // Carrying on starts only when Note has heard of a purchase; until then the player
            // keeps buying and nothing is timed.
            if (_bought.Count > 0) Work(Habit.Carrying);
            return;
        }
        if (_isMeasuring && Clock.Frame % FramesBetweenLooks == 0) CountSleepers();
        // Zero occurs only before the first round, which thus measures the laundry with nothing
        // bought yet.
        if (_until == 0) Work(Habit.Carrying);
        if (Clock.GameTime < _until) return;
        if (!_isMeasuring)
        {
            _isMeasuring = true;
            // CountMoney also runs while settling, so what was paid until now is dropped here.
            _paid = 0;
            _until = Clock.GameTime + MeasuredSeconds;
            return;
        }
        // Per minute: 900 paid in 120 seconds make 900 * 60 / 120 = 450.
        float income = _paid * 60 / MeasuredSeconds;
        if (_player.Habit == Habit.Carrying)
        {
            _carrying = income;
            Work(Habit.Idling);
            return;
        }
        Tell(income);
        Buy();
    }

    /// <summary>What comes with something else isn't bought.</summary>
    void Note(string id, string how)
    {
        if (how == LaundryCount.Uninvited) return;
        if (!Buildings.All.Any(building => building.id == id && building.cost.costType == CostType.Free)) _bought.Add(id);
    }

    void Work(Habit habit)
    {
        _player.Habit = habit;
        _isMeasuring = false;
        _until = Clock.GameTime + SettlingSeconds;
    }

    void Buy()
    {
        _bought.Clear();
        if (Offers.Cheapest() is not { } offer)
        {
            // With nothing left on offer the time check in Play holds for good, and no further
            // line is printed.
            _until = double.PositiveInfinity;
            return;
        }
        _price = offer.Price;
        // The minutes a player would need to earn the price at the better of the two incomes: a
        // price of 600 at 300 a minute adds 2. The floor of 1 keeps an income of 0 from dividing
        // by zero.
        _minute += _price / Math.Max(1, _best);
        IdleInventory.EarnMoney(Math.Max(0, _price - IdleInventory.TotalMoney), Currencies.Money);
        _player.Habit = Habit.Buying;
    }

    /// <summary>As customers put it down: what is on its way into the wallet can't be seen.</summary>
    void CountMoney()
    {
        // A new pile enters with what already lies on it, so that only later additions count as
        // income.
        if (Clock.Frame % FramesBetweenLooks == 0)
            foreach (var pile in Scenes.FindAll<CurrencyStorage>()) _piles.TryAdd(pile, pile.totalMoneyInside);
        foreach (var (pile, before) in _piles)
        {
            // A pile that goes from 50 to 80 and is then emptied adds 30 and 0; collecting the
            // money never lowers the sum.
            _paid += Math.Max(0, pile.totalMoneyInside - before);
            _piles[pile] = pile.totalMoneyInside;
        }
    }

    void CountSleepers()
    {
        foreach (var worker in Scenes.FindAll<AIWorkerBrain>())
        {
            _looks++;
            if (worker.CurrentState == AIStates.Sleeping) _asleep++;
        }
    }

    void Tell(float idling)
    {
        float income = (_carrying + idling) / 2;
        Print(_bought.Count > 0 ? _bought[0] : "-", $"{_price}", Write(_minute, "0.0"), Write(idling), Write(_carrying), Write(income),
            Write(_income > 0 ? income / _income - 1 : 0, "+0 %;-0 %"), Write((double)_asleep / Math.Max(1, _looks), "0 %"));
        // Replaced only after printing, since the line compares with the round before: 300 after
        // 240 shows +25 %. The first round has nothing to compare with and shows +0 %.
        _income = income;
        _best = MathF.Max(_carrying, idling);
        _looks = 0;
        _asleep = 0;
    }

    static string Write(double value, string form = "0") => value.ToString(form, CultureInfo.InvariantCulture);

    static void Print(string what, params string[] figures) =>
        Console.WriteLine($"{what,-32}{string.Concat(figures.Select(figure => $"{figure,12}"))}");
}
