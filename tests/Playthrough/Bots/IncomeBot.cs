using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>
/// Finds out what each purchase is worth: is given the money for the cheapest thing on offer, buys it, and then measures what the business earns
/// while the player works and while he only stands at the money. Prints a line for each.
/// </summary>
/// <typeparam name="TPile">Where customers put their money.</typeparam>
/// <param name="money">Of the business.</param>
/// <param name="habits">In which it is measured.</param>
/// <param name="measuredSeconds">In each of them, the longer the rarer customers are.</param>
abstract class IncomeBot<TPile>(Currency money, Habit[] habits, float measuredSeconds) : Bot where TPile : Component
{
    const float SettlingSeconds = 45;
    const int FramesBetweenLooks = 30;

    readonly List<string> _bought = [];
    readonly Dictionary<TPile, int> _piles = [];
    readonly float[] _incomes = new float[habits.Length];
    double _minute, _until;
    float _income;
    int _price, _paid, _looks, _asleep, _turn;
    bool _isMeasuring, _hasBegun;

    protected abstract WorkingBot Player { get; }

    /// <summary>For each worker, whether he sleeps.</summary>
    protected abstract IEnumerable<bool> Sleepers { get; }

    public override void Play(PlayerHands hands)
    {
        Player.Play(hands);
        if (!Player.IsThere) return;
        if (!_hasBegun) Begin();
        CountMoney();
        if (Player.Habit == Habit.Buying)
        {
            if (_bought.Count > 0) Turn(0);
            return;
        }
        if (_isMeasuring && Clock.Frame % FramesBetweenLooks == 0) CountSleepers();
        if (Clock.GameTime < _until) return;
        if (!_isMeasuring)
        {
            _isMeasuring = true;
            _paid = 0;
            _until = Clock.GameTime + measuredSeconds;
            return;
        }
        _incomes[_turn] = _paid * 60 / measuredSeconds;
        if (_turn + 1 < habits.Length)
        {
            Turn(_turn + 1);
            return;
        }
        Tell();
        Buy();
    }

    /// <summary>Of the cheapest thing on offer; null when all is bought. What is free may be taken at once.</summary>
    protected abstract int? FindPrice();

    protected abstract int MoneyOn(TPile pile);

    /// <summary>What comes with something else isn't bought.</summary>
    protected void Note(string id, string how)
    {
        if (how == LaundryLedger.Uninvited) return;
        if (!Buildings.All.Any(building => building.id == id && building.cost.costType == CostType.Free)) _bought.Add(id);
    }

    static string Write(double value, string form = "0") => value.ToString(form, CultureInfo.InvariantCulture);

    static void Print(string what, IEnumerable<string> figures) =>
        Console.WriteLine($"{what,-32}{string.Concat(figures.Select(figure => $"{figure,12}"))}");

    void Begin()
    {
        _hasBegun = true;
        Print("bought", ["price", "minute", .. habits.Reverse().Select(habit => $"{habit}".ToLowerInvariant()), "$ a minute", "added", "asleep"]);
        Turn(0);
    }

    void Turn(int turn)
    {
        _turn = turn;
        Player.Habit = habits[turn];
        _isMeasuring = false;
        _until = Clock.GameTime + SettlingSeconds;
    }

    void Buy()
    {
        _bought.Clear();
        if (FindPrice() is not { } price)
        {
            _until = double.PositiveInfinity;
            return;
        }
        _price = price;
        if (_income > 0) _minute += _price / _incomes.Max();
        IdleInventory.EarnMoney(Math.Max(0, _price - IdleInventory.Instance.state.GetCurrencyAmountBy(money)), money);
        Player.Habit = Habit.Buying;
    }

    /// <summary>As customers put it down: what is on its way into the wallet can't be seen.</summary>
    void CountMoney()
    {
        if (Clock.Frame % FramesBetweenLooks == 0)
            foreach (var pile in Scenes.FindAll<TPile>()) _piles.TryAdd(pile, MoneyOn(pile));
        foreach (var (pile, before) in _piles)
        {
            int now = MoneyOn(pile);
            _paid += Math.Max(0, now - before);
            _piles[pile] = now;
        }
    }

    void CountSleepers()
    {
        foreach (bool isAsleep in Sleepers)
        {
            _looks++;
            if (isAsleep) _asleep++;
        }
    }

    void Tell()
    {
        float income = _incomes.Average();
        Print(_bought.Count > 0 ? _bought[0] : "-",
        [
            $"{_price}", Write(_minute, "0.0"), .. _incomes.Reverse().Select(each => Write(each)), Write(income),
            Write(_income > 0 ? income / _income - 1 : 0, "+0 %;-0 %"), Write((double)_asleep / Math.Max(1, _looks), "0 %"),
        ]);
        _income = income;
        _looks = 0;
        _asleep = 0;
    }
}
