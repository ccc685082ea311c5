using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>Writes down what happens in a whole game: what is bought and claimed, what each business earns, and how long nothing happens.</summary>
sealed class Diary
{
    const double Page = 10 * 60, Echo = 1, LongWait = 150, ShortPresence = 120;

    readonly HashSet<PlovikStudio.RemoteConfigs.QuestItem> _claimed = [];
    readonly Dictionary<string, double> _written = [];
    readonly List<WalletLedger> _ledgers =
        [.. from business in Businesses.All where business != Businesses.Map select new WalletLedger(business)];
    double _page = Page, _last, _longestWait;

    /// <summary>In seconds without anything bought or claimed; the present one counts, too.</summary>
    public double LongestWait => Math.Max(_longestWait, Wait);

    /// <summary>The present one.</summary>
    public double Wait => Clock.GameTime - _last;

    public int Bought { get; private set; }

    /// <summary>Money a second while the player is there, of late.</summary>
    public double Income(Business business) => _ledgers.Find(ledger => ledger.Business == business)!.Income;

    public int Claimed => _claimed.Count;

    public Diary() => IdleInventory.onMoneyChange += () => _ledgers.ForEach(static ledger => ledger.Count());

    /// <summary>Called once a frame.</summary>
    public void Look()
    {
        foreach (var ledger in _ledgers)
            if (SceneController.activeSceneType == ledger.Business.Type) ledger.Presence += Clock.Delta;
        foreach (var (quest, progress) in QuestTracker.Instance.QuestProgressions)
            if (progress.hasClaimed && _claimed.Add(quest)) Note(quest.questDescription ?? "", "quest");
        if (Clock.GameTime < _page) return;
        Console.WriteLine($"income\t{string.Join('\t', _ledgers.Select(static ledger => ledger.Close()))}\t{Minute(_page)}");
        _page += Page;
    }

    /// <summary>Several books may tell of the same thing.</summary>
    public void Note(string id, string how)
    {
        if (_written.TryGetValue(how + id, out double before) && Clock.GameTime < before + Echo) return;
        _written[how + id] = Clock.GameTime;
        Console.WriteLine($"{how}\t{id}\t{Minute(Clock.GameTime)}");
        if (how == "bought") Bought++;
        else if (how is not ("quest" or "claimed")) return;
        double wait = Clock.GameTime - _last;
        if (wait > LongWait) Console.WriteLine($"waited\t{Minute(wait)}\t{Minute(Clock.GameTime)}");
        _longestWait = Math.Max(_longestWait, wait);
        _last = Clock.GameTime;
    }

    static string Minute(double seconds) => (seconds / 60).ToString("0.0", CultureInfo.InvariantCulture);

    /// <summary>What came into the wallet of one business.</summary>
    sealed class WalletLedger(Business business)
    {
        int _earned, _wallet, _earnedBefore;
        double _presenceBefore;

        public Business Business => business;

        /// <summary>In seconds, of the player.</summary>
        public double Presence { get; set; }

        public double Income => (_earned + _earnedBefore) / Math.Max(1, Presence + _presenceBefore);

        public void Count()
        {
            int now = IdleInventory.Instance.state.GetCurrencyAmountBy(business.Money);
            _earned += Math.Max(0, now - _wallet);
            _wallet = now;
        }

        /// <summary>Money for each minute that the player was there, and for how many.</summary>
        public string Close()
        {
            string line = $"{business.Key} {(Presence > 0 ? _earned / (Presence / 60) : 0):0} x {Minute(Presence)}";
            if (Presence < ShortPresence)
            {
                _earned += _earnedBefore; // a glance says nothing about a business
                Presence += _presenceBefore;
            }
            _earnedBefore = _earned;
            _presenceBefore = Presence;
            _earned = 0;
            Presence = 0;
            return line;
        }
    }
}
