/*
 * Gathers its numbers in two ways: handlers count finished services, earnings, rewards and
 * unlocked buildings as they happen, while Update compares levels with those last seen. The
 * constructor subscribes and takes the first snapshot, so Update can follow once a frame until
 * Close takes the handlers off the shared events. Figures and Work are worked out from these
 * counters whenever they are read. Purchases and rewards also go to the note callback, or to the
 * console without one.
 */
using System.Globalization;
using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Playthrough;

/// <summary>Keeps the car wash's books: which cars were served, what was earned and bought, and how the traffic went.</summary>
sealed class CarWashLedger
{
    readonly TrafficWatch _traffic = new();
    readonly StaffWatch _staff = new();
    readonly Dictionary<CarService.ServiceType, int> _served = [];
    /// <summary>
    /// Keyed by what was bought, so bays that came with the same section add up in one entry.
    /// </summary>
    readonly Dictionary<BuildingItem, int> _servedAt = [];
    /// <summary>
    /// Level last seen for each key. Update reads it by index, so a key that Levels yields later
    /// but not in the constructor would throw.
    /// </summary>
    readonly Dictionary<string, int> _levels = [];
    readonly List<CarBarrier> _barriers = Scenes.FindAll<CarBarrier>(includesInactive: true);
    readonly double _startTime = Clock.GameTime;
    readonly Action<string, string> _record;
    /// <summary>
    /// The wallet starts at the present balance, so money owned before the books were opened
    /// doesn't count as earned.
    /// </summary>
    int _wallet = Money, _earned, _offersTaken;

    /// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
    public CarWashLedger(Action<string, string>? note = null)
    {
        _record = note ?? Print;
        // Inactive bays are included so that those which only come into use later are counted as
        // well.
        foreach (var bay in Scenes.FindAll<CarService>(includesInactive: true))
        {
            var place = FindPlace(bay);
            _servedAt.TryAdd(place, 0);
            bay.OnServiceComplete += () =>
            {
                _served[bay.CarServiceType] = CountServed(bay.CarServiceType) + 1;
                _servedAt[place]++;
            };
        }
        IdleInventory.onMoneyChange += CountMoney;
        GameManager.Instance.activityTracker.onRewardedGrantRecorded += RecordOffer;
        BuildingEvents.onBuildingUnlocked += RecordBuilding;
        // Stores the starting levels without recording them; otherwise the first Update would find
        // no entry to compare with.
        foreach (var (key, level) in Levels) _levels[key] = level;
    }

    /// <summary>
    /// Money still lying on the piles counts as earned: 200 collected and 50 on the floor give 250.
    /// </summary>
    public IEnumerable<(string Name, float Value)> Figures =>
    [
        ("cars_washed", CountServed(CarService.ServiceType.CarWash)), ("cars_repaired", CountServed(CarService.ServiceType.CarRepair)),
        ("cars_self_washed", CountServed(CarService.ServiceType.AutoCarWash)), ("toilet_guests", CountServed(CarService.ServiceType.Toilet)),
        ("cars_alive", _traffic.CarCount), ("cars_touched", _traffic.TouchCount), ("longest_stand", _traffic.LongestStandSeconds),
        ("workers", _staff.WorkerCount), ("longest_job", _staff.LongestWaitSeconds), ("longest_idle", _staff.LongestStandSeconds),
        ("staff_pushed", _staff.PushCount),
        ("keys", GameManager.Instance.activityTracker.Load("collected_nitro_key", 0)), ("offers_taken", _offersTaken),
        ("money_earned", _earned + Scenes.FindAll<CurrencyStorage>().Sum(spot => spot.moneyAmount)),
    ];

    /// <inheritdoc cref="WorkWatch.Update"/>
    public IEnumerable<(BuildingItem Place, int Done)> Work => _servedAt.Select(static bay => (bay.Key, bay.Value));

    /// <summary>The levels of all that is bought step by step.</summary>
    IEnumerable<(string Key, int Level)> Levels =>
    [
        .. SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>().upgrades.All.Select(upgrade => (upgrade.upgradeKey, upgrade.Level)),
        .. Staff.workerContainers.Select(kind => (kind.workerKey, Staff.CarwashWorkerHireHandler.GetHiredWorkerCount(kind.workerKey))),
        .. _barriers.Select(barrier => (barrier.uniqueID + "_worker", barrier.IsWorkerPresent ? 1 : 0)),
    ];

    static CarWashWorkerManager Staff => CarWashSceneController.Current.CarWashWorkerManager;

    static int Money => IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.CarWashMoney);

    /// <summary>Ends the bookkeeping. Books that stay open keep the whole yard in memory.</summary>
    public void Close()
    {
        IdleInventory.onMoneyChange -= CountMoney;
        GameManager.Instance.activityTracker.onRewardedGrantRecorded -= RecordOffer;
        BuildingEvents.onBuildingUnlocked -= RecordBuilding;
    }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        _traffic.Update();
        _staff.Update();
        // Records the level reached, not each step: a rise from 1 to 3 between two calls gives one
        // entry ending in _3.
        foreach (var (key, level) in Levels)
        {
            if (_levels[key] == level) continue;
            _levels[key] = level;
            _record($"{key}_{level}", "bought");
        }
    }

    /// <summary>Finds what was bought to get a bay: the bay itself, or the section with which it came.</summary>
    static BuildingItem FindPlace(CarService bay) => Buildings.All.FirstOrDefault(item => item.id == bay.UniqueID) ?? bay.CarServiceType switch
    {
        CarService.ServiceType.CarRepair => Buildings.CarRepairSection,
        CarService.ServiceType.AutoCarWash => Buildings.AutoWashingSection,
        _ => Buildings.ToiletSection,
    };

    /// <summary>
    /// One call is one offer taken, whatever its count says.
    /// </summary>
    void RecordOffer(string reward, int count)
    {
        _offersTaken++;
        _record(reward, "taken");
    }

    void RecordBuilding(IBuilding building) => _record(building.BuildingKey, "bought");

    int CountServed(CarService.ServiceType kind) => _served.GetValueOrDefault(kind);

    /// <summary>
    /// Writes tab-separated columns with the minutes since the books were opened; 90 seconds give
    /// 1.5, with a point in every locale.
    /// </summary>
    void Print(string what, string how) =>
        Console.WriteLine($"{how}\t{what}\t{((Clock.GameTime - _startTime) / 60).ToString("0.0", CultureInfo.InvariantCulture)}");

    /// <summary>
    /// Adds only rises, while the wallet follows falls too, so spending never lowers the earnings.
    /// From 100 to 130, 80 and 90 the steps add 30, 0 and 10, which makes 40.
    /// </summary>
    void CountMoney()
    {
        _earned += Math.Max(0, Money - _wallet);
        _wallet = Money;
    }
}
