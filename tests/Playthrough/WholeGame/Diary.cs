using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>Writes down what happens in a whole game: what is bought and claimed, what each business earns, and how long he saves.</summary>
sealed class Diary
{
    const double PageSeconds = 10 * 60, EchoSeconds = 1, LongWaitSeconds = 180, HopelessWaitSeconds = 20 * 60, ShortPresenceSeconds = 120;

    readonly HashSet<PlovikStudio.RemoteConfigs.QuestItem> _claimedQuests = [];
    readonly Dictionary<string, double> _entryTimes = [];
    readonly List<WalletLedger> _ledgers =
        [.. from business in Businesses.All where business != Businesses.Town select new WalletLedger(business)];
    double _pageEndTime = PageSeconds, _lastEntryTime, _lastPurchaseTime;

    /// <summary>Longest time from one useful purchase to the next: clothes and quests fill it, but don't shorten it.</summary>
    public double LongestWaitSeconds { get; private set; }

    /// <summary>How often that was longer than anybody likes.</summary>
    public int LongWaits { get; private set; }

    /// <summary>Time since something was last bought or claimed.</summary>
    public double WaitSeconds => Clock.GameTime - _lastEntryTime;

    public double SecondsSincePurchase => Clock.GameTime - _lastPurchaseTime;

    public int Purchases { get; private set; }

    /// <summary>Ids of all buildings that he doesn't have yet.</summary>
    public static IEnumerable<string> BuildingsLeft =>
        from building in Buildings.All where !BuildingUniqueKeyConnection.IsBuildingUnlocked(building.id) select building.id;

    /// <summary>Money a second while the player is there, of late.</summary>
    public double IncomePerSecond(Business business) => FindLedger(business).IncomePerSecond;

    public int ClaimedQuests => _claimedQuests.Count;

    public Diary() => IdleInventory.onMoneyChange += () => _ledgers.ForEach(static ledger => ledger.Count());

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        foreach (var ledger in _ledgers)
            if (SceneController.activeSceneType == ledger.Business.Type) ledger.PresenceSeconds += Clock.Delta;
        foreach (var (quest, progress) in QuestTracker.Instance.QuestProgressions)
            if (progress.hasClaimed && _claimedQuests.Add(quest))
            {
                Record(quest.questDescription ?? "", "quest");
                bool isDoneElsewhere = _ledgers.Exists(ledger => ledger.Business != Businesses.Laundry && ledger.Business.Money.id == quest.itemId);
                if (isDoneElsewhere && quest.rewardItem is { RewardType: RewardType.Money } reward)
                    FindLedger(Businesses.Laundry).LeaveOut(reward.Value);
            }
        if (Clock.GameTime < _pageEndTime) return;
        if (SecondsSincePurchase > HopelessWaitSeconds)
            Log.Error($"Nothing was bought for {FormatMinutes(SecondsSincePurchase)} minutes. Left are: {string.Join(", ", BuildingsLeft)}");
        Console.WriteLine($"income\t{string.Join('\t', _ledgers.Select(static ledger => ledger.ClosePage()))}\t{FormatMinutes(_pageEndTime)}");
        const int NightMinutes = 600;
        double night = OfflineEarning.GetPay(NightMinutes) / IncomePerSecond(Businesses.Laundry);
        Console.WriteLine($"night\tworth {FormatMinutes(night)} minutes of work in the laundry\t{FormatMinutes(_pageEndTime)}");
        _pageEndTime += PageSeconds;
    }

    /// <summary>Several books may tell of the same thing.</summary>
    public void Record(string id, string how)
    {
        if (_entryTimes.TryGetValue(how + id, out double timeBefore) && Clock.GameTime < timeBefore + EchoSeconds) return;
        _entryTimes[how + id] = Clock.GameTime;
        Console.WriteLine($"{how}\t{id}\t{FormatMinutes(Clock.GameTime)}");
        if (how == "bought") CountPurchase();
        if (how is "bought" or "dressed" or "quest" or "claimed") _lastEntryTime = Clock.GameTime;
    }

    WalletLedger FindLedger(Business business) => _ledgers.Find(ledger => ledger.Business == business)!;

    void CountPurchase()
    {
        Purchases++;
        double waitSeconds = SecondsSincePurchase;
        _lastPurchaseTime = Clock.GameTime;
        LongestWaitSeconds = Math.Max(LongestWaitSeconds, waitSeconds);
        if (waitSeconds <= LongWaitSeconds) return;
        LongWaits++;
        Console.WriteLine($"waited\t{FormatMinutes(waitSeconds)}\t{FormatMinutes(Clock.GameTime)}");
    }

    static string FormatMinutes(double seconds) => (seconds / 60).ToString("0.0", CultureInfo.InvariantCulture);

    /// <summary>What came into the wallet of one business by what was done there.</summary>
    sealed class WalletLedger(Business business)
    {
        int _earned, _wallet, _earnedBefore, _comingReward;
        double _presenceSecondsBefore;

        public Business Business => business;

        /// <summary>How long the player has been there since the last page.</summary>
        public double PresenceSeconds { get; set; }

        public double IncomePerSecond => (_earned + _earnedBefore) / Math.Max(1, PresenceSeconds + _presenceSecondsBefore);

        public void Count()
        {
            int now = IdleInventory.Instance.state.GetCurrencyAmountBy(business.Money);
            int income = Math.Max(0, now - _wallet), reward = Math.Min(income, _comingReward);
            _comingReward -= reward;
            _earned += income - reward;
            _wallet = now;
        }

        /// <summary>Doesn't count a reward that is on its way to the wallet.</summary>
        public void LeaveOut(int reward) => _comingReward += reward;

        /// <summary>Money for each minute that the player was there, and for how many.</summary>
        public string ClosePage()
        {
            string line = $"{business.Key} {(PresenceSeconds > 0 ? _earned / (PresenceSeconds / 60) : 0):0} x {FormatMinutes(PresenceSeconds)}";
            if (PresenceSeconds < ShortPresenceSeconds)
            {
                _earned += _earnedBefore; // a glance says nothing about a business
                PresenceSeconds += _presenceSecondsBefore;
            }
            _earnedBefore = _earned;
            _presenceSecondsBefore = PresenceSeconds;
            _earned = 0;
            PresenceSeconds = 0;
            return line;
        }
    }
}
