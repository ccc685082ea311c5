using System.Globalization;
using _Game.Scripts.Carpet;

namespace Quenvar.Playthrough;

/// <summary>
/// Keeps the carpet shop's books: who came, which carpets came and went, what was earned and bought. Carpets wait when the player goes elsewhere;
/// they are booked again as their owners come back.
/// </summary>
sealed class CarpetLedger : IGameEventListener<object?>
{
    readonly CouchCleaner _couches;
    readonly SelfServiceLedger _selfService = new();
    readonly MachineLedger _machines = new();
    readonly HashSet<CarpetCustomerBrain> _customersHere = [];
    readonly double _startTime = Clock.GameTime;
    readonly Action<string, string> _record;

    int _earned, _carpetsIn, _carpetsOut, _wallet;

    /// <param name="couches">Knows how many of them were cleaned.</param>
    /// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
    public CarpetLedger(CouchCleaner couches, Action<string, string>? note = null)
    {
        _record = note ?? Print;
        _couches = couches;
        _wallet = IdleInventory.TotalCarpetMoney;
        IdleInventory.onMoneyChange += CountMoney;
        GameManager.Instance.activityTracker.onRewardedGrantRecorded += RecordOffer;
        BuildingEvents.onBuildingUnlocked += RecordBuilding;
        CarpetUpgradeController.OnCarpetPlayerUpgraded += RecordUpgrade;
        SceneManager.onSceneChangeStarted += ForgetWaitingCarpets;
        IdleInventory.Instance.events.onBuildingLevelUpgrade.RegisterListener(this);
    }

    public IEnumerable<(string Name, float Value)> Figures =>
    [
        ("customers_served", _carpetsOut), ("money_earned", _earned), ("carpets_in", _carpetsIn), ("carpets_out", _carpetsOut),
        ("carpets_in_play", CountCarpets()),
        ("couches_cleaned", _couches.CleanedCount), ("self_served", _selfService.ServedCustomers),
    ];

    /// <inheritdoc cref="WorkWatch.Update"/>
    public IEnumerable<(BuildingItem Place, int Done)> Work => [.. _machines.Work, (Buildings.CouchRoom, _couches.CleanedCount)];

    /// <summary>Ends the bookkeeping. Books that stay open keep the whole shop in memory.</summary>
    public void Close()
    {
        IdleInventory.onMoneyChange -= CountMoney;
        GameManager.Instance.activityTracker.onRewardedGrantRecorded -= RecordOffer;
        BuildingEvents.onBuildingUnlocked -= RecordBuilding;
        CarpetUpgradeController.OnCarpetPlayerUpgraded -= RecordUpgrade;
        SceneManager.onSceneChangeStarted -= ForgetWaitingCarpets;
        IdleInventory.Instance.events.onBuildingLevelUpgrade.UnregisterListener(this);
    }

    /// <summary>A machine has climbed a level.</summary>
    public void OnEventRaised(object? item)
    {
        if (item is Building building) _record($"{building.DataKey}_level_{building.persistData.currentLevel + 1}", "bought");
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        _selfService.Update();
        _machines.Update();
        var controller = CarpetCustomerController.Instance;
        if (controller == null) return;
        foreach (var child in controller.carpetCustomerRoad.Object.Children)
        {
            var customer = child.Active ? child.Find<CarpetCustomerBrain>() : null;
            if (customer == null || customer.Dot == null) continue;
            bool isLeaving = customer.Dot.carpetLineDotType == CarpetLineDotType.EndDot;
            if (!isLeaving && _customersHere.Add(customer)) _carpetsIn++;
            else if (isLeaving && _customersHere.Remove(customer)) _carpetsOut++;
        }
    }

    /// <summary>Counts carpets in play. Those that lie open on a station are no pieces. Whoever washes for himself keeps his own carpet.</summary>
    int CountCarpets()
    {
        int open = Scenes.FindAll<CarpetStation>().Count(station => station.hasCarpet);
        var others = new HashSet<ResourceItem>();
        foreach (var customer in Scenes.FindAll<CarpetCustomerBrain>())
            if (!_customersHere.Contains(customer)) others.UnionWith(customer.CustomerStacker.allResItems);
        foreach (var customer in Scenes.FindAll<CarpetSelfCustomerBrain>()) others.UnionWith(customer.CustomerStacker.allResItems);
        foreach (var machine in Scenes.FindAll<SelfCarpetMachine>())
            others.UnionWith([.. machine.inputStorage.items, .. machine.outputStorage.items]);
        return open + Scenes.FindAll<ResourceItem>().Count(piece =>
            (Currencies.DirtyCarpets.Contains(piece.currency) || Currencies.CleanCarpets.Contains(piece.currency)) && !others.Contains(piece));
    }

    void ForgetWaitingCarpets(SceneType left)
    {
        _carpetsIn = _carpetsOut;
        _customersHere.Clear();
    }

    void CountMoney()
    {
        int now = IdleInventory.TotalCarpetMoney;
        _earned += Math.Max(0, now - _wallet);
        _wallet = now;
    }

    void RecordOffer(string reward, int count) => _record(reward, "taken");

    void RecordBuilding(IBuilding building) => _record(building.BuildingKey, "bought");

    void RecordUpgrade((CarpetUpgradeType Type, float Value) upgrade) =>
        _record($"{upgrade.Type}_{CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(upgrade.Type)}", "bought");

    void Print(string id, string how) =>
        Console.WriteLine($"{how}\t{id}\t{((Clock.GameTime - _startTime) / 60).ToString("0.0", CultureInfo.InvariantCulture)}");
}
