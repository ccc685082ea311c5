/*
 * Lists the numbers that testers can read and change in the running game, each as a pair of
 * functions. EditorPanel goes through the list to fill its rows when it opens and to apply changed
 * rows when its button is pressed, so nothing here touches the game before then. Some entries read
 * and write the current config; others, built by Of, search the open scenes for components at each
 * call. CapacityOf and SecondsOf narrow that search to the machine of one building.
 */
namespace Quenvar.DevTools;

/// <summary>All numbers that testers can tune, in the order of their rows.</summary>
public static class TunableNumbers
{
    /// <summary>Bounds of the shoes that a customer brings where a tester has written less than one. The order doesn't matter.</summary>
    const int UsualMinShoes = 6, UsualMaxShoes = 4;

    /// <summary>
    /// EditorPanel looks up each row by title, so an entry without a row of that title makes
    /// filling and applying throw. Rows read once keep their first initial value while they hold
    /// 0.1 or more, so a changed one is written again at each apply and also reaches customers who
    /// have come since.
    /// </summary>
    public static readonly TunableNumber[] All =
    [
        new("gameLevel", 1, 4, static () => PersistManager.Instance.GameLevel) { IsReadOnce = true },
        new("moneyMultiplier", 1, 20, static () => Configs.moneyValueMultiplier, static value => Configs.moneyValueMultiplier = (int)value),
        new("customerMinCloth", 0.1f, 3, static () => Configs.customerMinClothMultiplier, static value => Configs.customerMinClothMultiplier = value),
        new("customerMaxCloth", 0.1f, 3, static () => Configs.customerMaxClothMultiplier, static value => Configs.customerMaxClothMultiplier = value),
        Of<LaundryIdleStack>("stackDuration", 0.05f, 1, static hands => hands.StackDuration, static (hands, value) => hands.StackDuration = value),
        Of<CustomerStacker>(
            "customerStackDuration", 0.05f, 1, static hands => hands.StackDuration, static (hands, value) => hands.StackDuration = value),
        Of<MetalBar>("raySpeed", 0.5f, 10, static rail => rail.RailSpeed, static (rail, value) =>
        {
            // A written number may lie below the slider's range; zero or less leaves the rail's
            // speed as it is.
            if (value > 0) rail.UpdateRaySpeed(value);
        }),
        new("rayStackDuration", 0.1f, 3, static () => Configs.railJumpInterval, static value =>
        {
            // The number is read from the config but handed to the rails and trays found at this
            // moment.
            foreach (var rail in Scenes.FindAll<MetalBar>()) rail.UpdateJumpInterval(value);
            foreach (var tray in Scenes.FindAll<InputTransporter>()) tray.pause = Wait.Seconds(value);
        }),
        CapacityOf("machineInputCapacity", Buildings.FirstWashingMachine),
        CapacityOf("machine1InputCapacity", Buildings.SecondWashingMachine),
        CapacityOf("machine2InputCapacity", Buildings.ThirdWashingMachine),
        SecondsOf("machineProduceDuration", Buildings.FirstWashingMachine),
        SecondsOf("machine1ProduceDuration", Buildings.SecondWashingMachine),
        SecondsOf("machine2ProduceDuration", Buildings.ThirdWashingMachine),
        new("currencyStorageSentMaxItem", 1, 100, static () => Configs.currencyStorageSentMaxItem,
            static value => Configs.currencyStorageSentMaxItem = AtLeastOne(value)),
        Of<RewardOfferManager>("superWorkerSpawnDelay", 0, 600,
            static offers => offers.TryGetRewardOffer(RewardOfferType.SuperWorker, out var offer) ? offer.spawnDuration : null,
            static (offers, value) => offers.SetPause(RewardOfferType.SuperWorker, Math.Max(0, (int)value))),
        new("superWorkerMoveSpeed", 1, 40, static () => Configs.superWorkerMoveSpeed, static value =>
        {
            Configs.superWorkerMoveSpeed = value;
            // Workers that exist already have a speed of their own, so the config alone would not
            // reach them. Inactive ones are included so that they don't come back with the old
            // speed.
            foreach (var worker in Scenes.FindAll<AISuperWorkerBrain>(includesInactive: true)) worker.Agent.Speed = value;
        }),
        Of<ShoeCustomerBrain>("shoeCustomerMinShoe", 1, 10, static customer => customer.minCapacity,
            static (customer, value) => customer.ChangeCapacity(value < 1 ? UsualMinShoes : (int)value, customer.maxCapacity))
            with { IsReadOnce = true },
        Of<ShoeCustomerBrain>("shoeCustomerMaxShoe", 1, 10, static customer => customer.maxCapacity,
            static (customer, value) => customer.ChangeCapacity(customer.minCapacity, value < 1 ? UsualMaxShoes : (int)value))
            with { IsReadOnce = true },
        Of<CustomerManager>("maxShoeCustomerCount", 1, 20, static _ => null, static (queue, value) => queue.UpgradeCustomerCount((int)value),
            static queue => queue.cleanItem == Currencies.CleanShoes),
        Of<ShoeCheckOut>("cashDeskCapacity", 1, 100, static desk => desk.checkOutInputStorage.capacity,
            static (desk, value) => Resize(desk.checkOutInputStorage, value)) with { IsReadOnce = true },
        Of<ShoeMachine>("shoeCleanerMaxCapacity", 1, 100, static machine => machine.inputStorage.capacity,
            static (machine, value) => Resize(machine.inputStorage, value)) with { IsReadOnce = true },
    ];

    /// <summary>
    /// Looked up at each use, so the entries work on the config that is current when a row is
    /// filled or applied.
    /// </summary>
    static LaundryRemoteConfig Configs => LaundryRemoteConfig.Current;

    /// <summary>A number that each component of a kind has for itself.</summary>
    /// <param name="which">Which of the components are meant; all unless given.</param>
    static TunableNumber Of<T>(string title, float min, float max, Func<T, float?> read, Action<T, float> write, Func<T, bool>? which = null)
        where T : Component
    {
        return new(title, min, max, Read, Write);

        float? Read()
        {
            // One row stands for several components: with capacities 2, 5 and 7 found in that
            // order it shows 7, while a written 4 goes to all three.
            var last = FindOwners().LastOrDefault();
            // Null makes Fill leave the row untouched when the scene has no such component.
            return last ? read(last) : null;
        }

        void Write(float value)
        {
            foreach (var owner in FindOwners()) write(owner, value);
        }

        IEnumerable<T> FindOwners() => Scenes.FindAll<T>().Where(which ?? (static _ => true));
    }

    static TunableNumber CapacityOf(string title, BuildingItem building) => Of<Machine>(title, 1, 100,
        static machine => machine.persistData.inputCapacity,
        static (machine, value) =>
        {
            machine.persistData.inputCapacity = AtLeastOne(value);
            // Comes after the assignment, so that the update runs with the new capacity.
            machine.UpdateData();
        }, machine => machine.buildingItem == building);

    static TunableNumber SecondsOf(string title, BuildingItem building) => Of<Machine>(title, 1, 10,
        static machine => machine.persistData.produceDuration,
        static (machine, value) =>
        {
            // Only whole seconds get through: 2.7 becomes 2.
            machine.persistData.produceDuration = AtLeastOne(value);
            machine.UpdateData();
        }, machine => machine.buildingItem == building);

    /// <summary>
    /// The cast cuts towards zero before the limit applies: 7.9 gives 7, 0.6 and -3 give 1. Rows
    /// clamp their values to a billion either way, which fits an int.
    /// </summary>
    static int AtLeastOne(float value) => Math.Max(1, (int)value);

    /// <summary>Changes how much fits into a storage. One without any room would stand still for good.</summary>
    static void Resize(Storage storage, float capacity)
    {
        // Less than one is ignored rather than raised to one: 0.9 keeps the old capacity, 1.8 sets
        // 1.
        if (capacity >= 1) storage.SetCapacity((int)capacity);
    }
}
