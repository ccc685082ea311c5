using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>
/// Finds out what each purchase is worth: is given the money for the cheapest thing on offer, buys it, and then measures what the business earns
/// while the player works and while he only stands at the money. Prints a line for each.
/// </summary>
/// <typeparam name="TPile">Where customers put their money.</typeparam>
/// <param name="money">The money that the business earns.</param>
/// <param name="habits">What the player does while his income is measured.</param>
/// <param name="measuredSeconds">How long each habit is measured, the longer the rarer customers are.</param>
abstract class IncomeBot<TPile>(Currency money, Habit[] habits, float measuredSeconds) : Bot where TPile : Component
{
    const float SettlingSeconds = 45;
    const int FramesBetweenLooks = 30;

    readonly List<string> _bought = [];
    readonly Dictionary<TPile, int> _piles = [];
    readonly float[] _incomes = new float[habits.Length];
    double _minutesToEarn, _phaseEnd;
    float _lastIncome;
    int _price, _moneyPaid, _workersSeen, _sleepersSeen, _habitIndex;
    bool _isMeasuring, _hasBegun;

    protected abstract WorkingBot Player { get; }

    /// <summary>For each worker, whether he sleeps.</summary>
    protected abstract IEnumerable<bool> AreWorkersAsleep { get; }

    public override bool MayRest => true;

    public override void Play(PlayerHands hands)
    {
        Player.Play(hands);
        if (!Player.IsThere) return;
        if (!_hasBegun) Begin();
        CountMoney();
        if (Player.Habit == Habit.Buying)
        {
            if (_bought.Count > 0) BeginHabit(0);
            return;
        }
        if (_isMeasuring && Clock.Frame % FramesBetweenLooks == 0) CountSleepers();
        if (Clock.GameTime < _phaseEnd) return;
        if (!_isMeasuring)
        {
            _isMeasuring = true;
            _moneyPaid = 0;
            _phaseEnd = Clock.GameTime + measuredSeconds;
            return;
        }
        _incomes[_habitIndex] = _moneyPaid * 60 / measuredSeconds;
        if (_habitIndex + 1 < habits.Length)
        {
            BeginHabit(_habitIndex + 1);
            return;
        }
        PrintLine();
        Buy();
    }

    /// <summary>Finds the price of the cheapest thing on offer; null when all is bought. What is free may be taken at once.</summary>
    protected abstract int? FindPrice();

    protected abstract int MoneyOn(TPile pile);

    /// <summary>Notes what was bought. What comes with something else wasn't.</summary>
    protected void Record(string id, string how)
    {
        if (how == LaundryLedger.Uninvited) return;
        if (!Buildings.All.Any(building => building.id == id && building.cost.costType == CostType.Free)) _bought.Add(id);
    }

    static string Format(double value, string form = "0") => value.ToString(form, CultureInfo.InvariantCulture);

    static void Print(string what, IEnumerable<string> figures) =>
        Console.WriteLine($"{what,-32}{string.Concat(figures.Select(figure => $"{figure,12}"))}");

    void Begin()
    {
        _hasBegun = true;
        Print("bought", ["price", "minute", .. habits.Reverse().Select(habit => $"{habit}".ToLowerInvariant()), "$ a minute", "added", "asleep"]);
        BeginHabit(0);
    }

    void BeginHabit(int turn)
    {
        _habitIndex = turn;
        Player.Habit = habits[turn];
        _isMeasuring = false;
        _phaseEnd = Clock.GameTime + SettlingSeconds;
    }

    void Buy()
    {
        _bought.Clear();
        if (FindPrice() is not { } price)
        {
            _phaseEnd = double.PositiveInfinity;
            return;
        }
        _price = price;
        if (_lastIncome > 0) _minutesToEarn += _price / _incomes.Max();
        IdleInventory.EarnMoney(Math.Max(0, _price - IdleInventory.Instance.state.GetCurrencyAmountBy(money)), money);
        Player.Habit = Habit.Buying;
    }

    /// <summary>Counts money as customers put it down: what is on its way into the wallet can't be seen.</summary>
    void CountMoney()
    {
        if (Clock.Frame % FramesBetweenLooks == 0)
            foreach (var pile in Scenes.FindAll<TPile>()) _piles.TryAdd(pile, MoneyOn(pile));
        foreach (var (pile, before) in _piles)
        {
            int now = MoneyOn(pile);
            _moneyPaid += Math.Max(0, now - before);
            _piles[pile] = now;
        }
    }

    void CountSleepers()
    {
        foreach (bool isAsleep in AreWorkersAsleep)
        {
            _workersSeen++;
            if (isAsleep) _sleepersSeen++;
        }
    }

    void PrintLine()
    {
        float income = _incomes.Average();
        Print(_bought.Count > 0 ? _bought[0] : "-",
        [
            $"{_price}", Format(_minutesToEarn, "0.0"), .. _incomes.Reverse().Select(each => Format(each)), Format(income),
            Format(_lastIncome > 0 ? income / _lastIncome - 1 : 0, "+0 %;-0 %"), Format((double)_sleepersSeen / Math.Max(1, _workersSeen), "0 %"),
        ]);
        _lastIncome = income;
        _workersSeen = 0;
        _sleepersSeen = 0;
    }
}
