/*
 * Takes a snapshot of the player's progress as seven short strings of numbers, and turns it into a
 * line of text and back. TakeStock gathers the numbers from the running game, ToString writes them
 * with tabs between, and Read rebuilds the record in the program that receives the line. KillRun
 * then compares snapshots group by group, as plain text, so equal progress must always give equal
 * strings.
 */
using System.Globalization;

namespace Quenvar.Playthrough;

/// <summary>What the player owned and knew at one moment, in the groups in which it is written. Goes from program to program as a line.</summary>
sealed record Belongings(double Time, string[] Groups)
{
    const string LineStart = "owns";
    const char Separator = '\t';

    /// <summary>Ends a line that was written whole.</summary>
    const string LineEnd = ".";

    /// <summary>
    /// Each key gives one digit of the lessons group, in this order.
    /// </summary>
    static readonly string[] Tutorials =
    [
        "carwash_intro_boarding", "buy_car_washing_service", "wash_a_car_tutorial", "paint_a_car_tutorial", "hire_repair_worker",
        "toilet_paper_tutorial",
    ];

    /// <summary>
    /// Must keep the order of the array in TakeStock, as KillRun names a group by its index; Read
    /// also rejects a line whose number of groups differs from this length.
    /// </summary>
    public static string[] GroupNames { get; } = ["wallet", "buildings", "record", "lessons", "wardrobe", "store", "quests"];

    /// <summary>Looks what the player owns and knows now; null until that is loaded.</summary>
    public static Belongings? TakeStock()
    {
        if (!PersistManager.Instance || !IdleInventory.Instance || !GameManager.Instance) return null;
        // The managers may exist while the wardrobe is still empty, and that counts as not loaded.
        if (InventoryController.Instance.wearingData.inventoryData.Count == 0) return null;
        var (wallet, record, buildings) = (IdleInventory.Instance.Count(), PersistManager.Instance.data, IdleInventory.persistentBuildings.Values);
        var activities = GameManager.Instance.activityTracker;
        return new(Clock.RealTime,
        [
            Join(wallet.currencies.Values.Append(wallet.BoughtWorkersCount)),
            Join([buildings.Count(building => building.unlocked), buildings.Sum(building => building.cost.paidAmount + building.currentLevel)]),
            Join([record.onboardingDoneNumber, record.isOnboardingDone ? 1 : 0, record.claimedRewardCount, (int)record.lastSceneType]),
            Join(Tutorials.Select(key => activities.Load(key, defaultValue: false) ? 1 : 0)),
            Join([InventoryController.Instance.wearingData.inventoryData.Values.Count(item => item.hasBought)]),
            Join([Load("store_owned", new List<string>()).Count, Load("store_stock", new Dictionary<string, DateTime>()).Count]),
            Join([CountClaimed(activities), Load("DailyQuests", new DailyQuestController.DailyQuestData()).isDailyQuestsClaimed ? 1 : 0]),
        ]);
    }

    /// <summary>Reads a line that was written by <see cref="ToString"/>; null for any other.</summary>
    public static Belongings? Read(string line) =>
        line.Split(Separator) is [LineStart, var time, .. var groups, LineEnd] && groups.Length == GroupNames.Length
            ? new(double.Parse(time, CultureInfo.InvariantCulture), groups) : null;

    /// <summary>
    /// Seven groups make ten fields: the start, a time such as 12.50, the groups and the end mark.
    /// The invariant culture keeps the decimal point the same for Read.
    /// </summary>
    public override string ToString() => string.Join(Separator, [LineStart, Time.ToString("0.00", CultureInfo.InvariantCulture), .. Groups, LineEnd]);

    static T Load<T>(string file, T fallback) => SaveStore.KeepInMemory(file).Load(file, fallback);

    static int CountClaimed(ActivityTracker activities)
    {
        // Until the tracker is initialized its own progress is not used, and the stored one is
        // counted instead.
        var quests = QuestTracker.Instance.HasBeenInitialized
            ? QuestTracker.Instance.QuestProgressions
            : activities.Load("quest_progressions", new OrderedDictionary<QuestItem, Quest>());
        return quests.Values.Count(quest => quest.hasClaimed);
    }

    /// <summary>
    /// Separates with spaces, so that a group never contains the tab on which Read splits.
    /// </summary>
    static string Join(IEnumerable<int> numbers) => string.Join(' ', numbers);
}
