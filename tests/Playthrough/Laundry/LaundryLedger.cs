/*
 * Gathers the laundry's figures from four smaller ledgers, for clothes, pairs of shoes,
 * self-service and machines, which Update drives once a frame. Everything that is bought, taken or
 * shown arrives by events instead, subscribed to in the constructor, and ends in _record: the
 * caller's callback, or Print if there is none. Earned money is worked out here from the rises of
 * the wallet and the piles as they stand.
 */
using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>Keeps the laundry's books: who came, what went in and out, what was earned and bought.</summary>
sealed class LaundryLedger : IGameEventListener<object?>
{
    /// <summary>How a window opens that nobody asked for.</summary>
    public const string Uninvited = "shown";

    readonly HashSet<string> _shownProposals = [];
    readonly DeskLedger _clothes = new(LaundryRules.PieceTakenHome), _pairs = new(Currencies.CleanShoes);
    readonly SelfServiceLedger _selfService = new();
    readonly MachineLedger _machines = new();
    readonly Dictionary<string, int> _levels = [];
    readonly double _startTime = Clock.GameTime;
    readonly Action<string, string> _record;

    int _earned, _wallet;

    /// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
    public LaundryLedger(Action<string, string>? note = null)
    {
        _record = note ?? Print;
        // The mark must be set before CountMoney can be called, or the starting money would be
        // taken for earnings.
        _wallet = IdleInventory.TotalMoney;
        IdleInventory.onMoneyChange += CountMoney;
        BuildingEvents.onBuildingUnlocked += building => Record(building.BuildingKey);
        IdleInventory.onCharacterUnlock += kind => Record(kind.id);
        IdleInventory.onCharacterLevelUpgrade += RecordUpgrade;
        IdleInventory.Instance.events.onBuildingLevelUpgrade.RegisterListener(this);
        GameManager.Instance.activityTracker.onRewardedGrantRecorded += (id, _) => Record(id, "taken");
        // Notes the levels as they are and ignores the result, so that RecordUpgrade later reports
        // only what has risen since.
        foreach (var kind in Characters.All) UpdateLevels(kind);
        AnalyticsManager.Instance.EventPusher.onGAEventPushed += RecordProposal;
        GameManager.Instance.interPopupController.Popup.onWillShow += () => Record("break", Uninvited);
        MenuManager.Instance.ClaimPopup.onWillShow += () => Record("claim", Uninvited);
        MenuManager.Instance.DetergentClaimPopup.onWillShow += () => Record("claim", Uninvited);
    }

    public int ServedCustomers => _clothes.ServedCustomers;

    /// <summary>
    /// Sums up all piles in the scene at the time of asking. Collected money leaves this sum and
    /// comes back through the wallet's rise in _earned.
    /// </summary>
    public int MoneyEarned => _earned + Scenes.FindAll<CurrencyStorage>().Sum(pile => pile.totalMoneyInside);

    public IEnumerable<(string Name, float Value)> Figures =>
    [
        ("customers_served", _clothes.ServedCustomers), ("money_earned", MoneyEarned),
        ("garments_in", _clothes.PiecesIn), ("garments_out", _clothes.PiecesOut), ("garments_in_play", _clothes.PiecesInPlay),
        ("pairs_in", _pairs.PiecesIn), ("pairs_out", _pairs.PiecesOut), ("pairs_in_play", _pairs.PiecesInPlay),
        ("self_served", _selfService.ServedCustomers),
    ];

    /// <inheritdoc cref="WorkWatch.Update"/>
    public IEnumerable<(BuildingItem Place, int Done)> Work => _machines.Work;

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        _clothes.Update();
        _pairs.Update();
        _selfService.Update();
        _machines.Update();
    }

    /// <summary>A building has climbed a level.</summary>
    public void OnEventRaised(object? item)
    {
        // The name carries the stored level plus one, so a currentLevel of 0 is recorded as level
        // 1.
        if (item is Building building) Record($"{building.DataKey}_level_{building.persistData.currentLevel + 1}");
    }

    /// <summary>The dog asks by himself only once; later the player stands before him.</summary>
    void RecordProposal(string name)
    {
        // Only names of exactly five parts match, such as proposal:a:b:c:show, which gives the id
        // a. With the zone trigger an id is recorded the first time only, with other triggers each
        // time; those don't enter _shownProposals, as the check stops before Add.
        if (name.Split(':') is ["proposal", var id, var trigger, _, "show"] && (trigger != IAPTriggerEventKeys.Zone || _shownProposals.Add(id)))
            Record(id, Uninvited);
    }

    void CountMoney()
    {
        int now = IdleInventory.TotalMoney;
        // A purchase makes the difference negative and counts as 0. The wallet's mark still
        // follows it down, so the next income is measured from the lower sum.
        _earned += Math.Max(0, now - _wallet);
        _wallet = now;
    }

    /// <summary>Kinds that only rise with others cost nothing.</summary>
    void RecordUpgrade(CharacterItem kind)
    {
        // Has to run even if nothing is reported afterwards: otherwise _levels would fall behind
        // for kinds that rise with others.
        var raised = UpdateLevels(kind);
        if (!Characters.All.Any(other => other.mutualItems.Contains(kind))) raised.ForEach(Record);
    }

    /// <summary>The properties that have changed.</summary>
    List<string> UpdateLevels(CharacterItem kind)
    {
        var raised = new List<string>();
        foreach (var (type, list) in IdleInventory.GetCharacterData(kind).upgrades)
        {
            string id = $"{kind.id}_{type.ToLowerInvariant()}";
            // A property not seen before is compared with 0. Levels skipped in one go give one
            // entry, for the level reached.
            if (_levels.GetValueOrDefault(id) < list.currentLevel) raised.Add($"{id}_{list.currentLevel}");
            _levels[id] = list.currentLevel;
        }
        return raised;
    }

    void Record(string id) => Record(id, "bought");

    void Record(string id, string how) => _record(id, how);

    /// <summary>
    /// One line with tabs between the fields, how, id and minutes of game time since the ledger was
    /// made: after 90 seconds it says 1.5, with a point in any culture.
    /// </summary>
    void Print(string id, string how) =>
        Console.WriteLine($"{how}\t{id}\t{((Clock.GameTime - _startTime) / 60).ToString("0.0", CultureInfo.InvariantCulture)}");
}
